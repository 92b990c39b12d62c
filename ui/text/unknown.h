#pragma once
#include <QString>

namespace UI {

// Stands where a number is not known yet.
inline const QString UNKNOWN = QStringLiteral("–");

}  // namespace UI
