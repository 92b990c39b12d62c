/*
 * Turns colour texts into QColor and back, with alpha as the last pair of digits both ways.
 * parse() brings the shorter forms to eight digits before it reads them, and writes to the
 * caller's colour only once the text has passed.
 */
#include "engine/ui/look/colours.h"

namespace Engine::Colours {

bool parse(const QString& text, QColor& colour)
{
    const QString trimmed = text.trimmed();
    if (!trimmed.startsWith(u'#')) {
        // Only names: QColor reads digits in another order.
        const QColor named = trimmed.isEmpty() ? QColor() : QColor(trimmed.toLower());
        if (named.isValid())
            colour = named;
        return named.isValid();
    }
    QString digits = trimmed.mid(1);
    if (digits.size() == 3 || digits.size() == 4) {
        QString doubled;
        for (const QChar digit : std::as_const(digits))
            doubled += QString(2, digit);
        // "f80" becomes "ff8800" here and "ff8800ff" below, which is read as 255, 136, 0, 255.
        digits = doubled;
    }
    if (digits.size() == 6)
        digits += QStringLiteral("ff");
    // Checked digit by digit, as toUInt() with base 16 would also take "0x123456".
    const bool hexadecimal = std::all_of(digits.cbegin(), digits.cend(), [](QChar c) {
        return (c >= u'0' && c <= u'9') || (c >= u'a' && c <= u'f') || (c >= u'A' && c <= u'F');
    });
    if (digits.size() != 8 || !hexadecimal)
        return false;
    const uint value = digits.toUInt(nullptr, 16);
    colour = QColor(int(value >> 24), int(value >> 16 & 255), int(value >> 8 & 255), int(value & 255));
    return true;
}

QString toHex(const QColor& colour)
{
    const QColor rgb = colour.toRgb();
    const uint value = uint(rgb.red()) << 24 | uint(rgb.green()) << 16 | uint(rgb.blue()) << 8 | uint(rgb.alpha());
    // Padded with zeros, since a red below 16 would otherwise shorten the text.
    return QStringLiteral("%1").arg(value, 8, 16, QLatin1Char('0')).toUpper();
}

}  // namespace Engine::Colours
