/*
 * Turns a translation with numbered places into the text to show: the currency signs become
 * sprites, values are set apart where their direction differs, and faults are logged.
 */
#include "core/utils/string_format.h"

#include "engine/text/logging.h"

namespace Core {

QString Translations::Apart(const QString& value, const QString& words)
{
    // U+2068 and U+2069 isolate the value, so its direction does not reorder the words around it.
    // Where the words run from right to left too, it stays bare.
    return value.isRightToLeft() && !words.isRightToLeft() ? QChar(0x2068) + value + QChar(0x2069) : value;
}

QString Translations::StringFormat(const QString& format, const QList<Engine::TextArgument>& arguments)
{
    if (format.isEmpty()) {
        Engine::Log::error("Provided string to format was null or empty!");
        return QString();
    }
    // Before the places are filled: in a player's name the signs are letters like all others.
    QString text = format;
    text.replace(u'§', QStringLiteral("<sprite=\"ic_text_currencies\" index=0>"));
    text.replace(u'¤', QStringLiteral("<sprite=\"ic_text_currencies\" index=2>"));
    QList<Engine::TextArgument> values{QString()};
    for (const Engine::TextArgument& argument : arguments) {
        const QString value = argument.toString().value_or(QString());
        // Other arguments are handed on as they are, not as the text made for this test.
        values += value.isRightToLeft() ? Engine::TextArgument(Apart(value, format)) : argument;
    }
    const Engine::FilledText filled = Engine::fillText(text, values);
    if (!filled.fault.isEmpty())
        Engine::Log::error("Exception when formatting translation string with params: {0}", filled.fault);
    return filled.text;
}

}  // namespace Core
