/*
 * Writes the problems of a configuration asset to the log as critical messages that carry its
 * name.
 */
#include "engine/config/config_file.h"

namespace Engine {

void ConfigFile::report(const QString& problem) const
{
    qCritical("Config/%s: %s", qPrintable(Name), qPrintable(problem));
}

void ConfigFile::reportEmpty(const QString& value, const char* field) const
{
    // Text of nothing but whitespace counts as empty.
    if (value.trimmed().isEmpty())
        report(QStringLiteral("NULL %1 specified in config!").arg(QLatin1String(field)));
}

void ConfigFile::reportDuplicates(const QStringList& keys) const
{
    QStringList seen;
    for (const QString& key : keys) {
        // Reports a key at its first occurrence only: a, b, a, a gives one message, with 3
        // entries.
        if (!seen.contains(key) && keys.count(key) > 1)
            report(QStringLiteral("Duplicate entry for %1: %2 entries in config").arg(key).arg(keys.count(key)));
        seen += key;
    }
}

}  // namespace Engine
