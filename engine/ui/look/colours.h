#pragma once
#include <QColor>
#include <QString>

namespace Engine::Colours {

// "#" with 3, 4, 6 or 8 hexadecimal digits (red, green, blue, alpha) or a name. A text that is none leaves the colour
// as it was and answers false.
bool parse(const QString& text, QColor& colour);
// Eight digits without "#": red, green, blue, alpha.
QString toHex(const QColor& colour);

}  // namespace Engine::Colours
