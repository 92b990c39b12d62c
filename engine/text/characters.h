#pragma once
#include <QString>

namespace Engine {

// At most so many UTF-16 units from the front. A character that people see as one, such as an emoji, is never split.
QString cutText(const QString& text, qsizetype length);

}  // namespace Engine
