#include "engine/text/addresses.h"

#include <QUrl>

namespace Engine {

QString percentEncoded(const QString& text)
{
    // "." and ".." would leave the folder that the address names.
    if (text == u"." || text == u"..")
        return QString(text).replace(u'.', QStringLiteral("%2E"));
    return QString::fromLatin1(QUrl::toPercentEncoding(text));
}

QString hostOf(const QString& address) { return QUrl(address, QUrl::StrictMode).host().toLower(); }

}  // namespace Engine
