#pragma once
#include <QStringList>

namespace App {

// The texts in sight that are cut, larger than their place, or no texts at all but keys and placeholders: a line each.
QStringList flawsInSight();

}  // namespace App
