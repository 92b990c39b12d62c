#include "core/config/texts/download_content_config.h"

namespace Core {

void DownloadContentConfig::checkContent(const QString& kind) const
{
    const QList<Content>& entries = GetContent();
    if (entries.isEmpty())
        return report(QStringLiteral("No %1s defined in config!").arg(kind));
    QStringList names;
    for (qsizetype i = 0; i < entries.size(); ++i) {
        names += entries[i].contentName;
        if (entries[i].contentName.isEmpty())
            report(QStringLiteral("%1 registered at index %2 has empty contentName").arg(kind).arg(i));
    }
    reportDuplicates(names);
}

}  // namespace Core
