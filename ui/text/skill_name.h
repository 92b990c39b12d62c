#pragma once
#include <QString>

namespace UI {

// A skill as the player's language calls it, safe to be shown. English has the name that the backend uses.
QString skillName(const QString& name);

}  // namespace UI
