#pragma once
#include "app/desktop/remote_control/objects.h"

namespace App {

// What a player reads in each part of that name that shows: its texts in one line, group by group, from left to right
// and down. " (green)" or " (red)" follows a text that is written in that colour or on it.
QStringList readingsOf(const Sight& sight, const QString& name);

}  // namespace App
