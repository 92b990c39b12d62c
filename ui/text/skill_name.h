#pragma once
#include <QString>

namespace UI {

// A skill as the list of skills calls it in the player's language, safe to be shown.
QString skillName(const QString& name);

}  // namespace UI
