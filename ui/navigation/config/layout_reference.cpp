/*
 * Turns a layout entry into an address and tells whether its file exists, among the resources or
 * on disk.
 */
#include "ui/navigation/config/layout_reference.h"

#include <QFile>

namespace UI {

QUrl LayoutFile::Address() const
{
    if (layout.isEmpty())
        return QUrl();
    // A colon marks a whole address. Without one, "Bank/Layouts/BankFlyout.qml" becomes
    // "qrc:/qt/qml/Bank/Layouts/BankFlyout.qml".
    return QUrl(layout.contains(u':') ? layout : QStringLiteral("qrc:/qt/qml/") + layout);
}

bool LayoutFile::Exists() const
{
    const QUrl url = Address();
    // QFile knows a resource as ":/path" and not as "qrc:/path". An empty address or one that is
    // neither a resource nor a local file counts as not existing.
    if (url.scheme() == QLatin1String("qrc"))
        return QFile::exists(u':' + url.path());
    return url.isLocalFile() && QFile::exists(url.toLocalFile());
}

}  // namespace UI
