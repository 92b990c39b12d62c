#include "core/utils/string_format.h"

#include "engine/text/logging.h"

namespace Auxiliary {

QString Translations::StringFormat(const QString& format, const QList<Engine::TextArgument>& arguments)
{
    if (format.isEmpty()) {
        Engine::Log::error(QStringLiteral("Provided string to format was null or empty!"));
        return QString();
    }
    const Engine::FilledText filled = Engine::fillText(format, QList<Engine::TextArgument>{QString()} + arguments);
    if (!filled.fault.isEmpty())
        Engine::Log::error(QStringLiteral("Exception when formatting translation string with params: {0}"),
                           filled.fault);
    QString text = filled.text;
    text.replace(u'§', QStringLiteral("<sprite=\"ic_text_currencies\" index=0>"));
    text.replace(u'¤', QStringLiteral("<sprite=\"ic_text_currencies\" index=2>"));
    return text;
}

}  // namespace Auxiliary
