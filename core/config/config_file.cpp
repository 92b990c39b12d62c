/*
 * Logs configuration problems as critical messages prefixed with the file's Name; reportEmpty goes
 * through report and counts blank-only text as empty.
 */
#include "config_file.h"

namespace Config {

void ConfigFile::report(const QString& problem) const
{
    qCritical("Config/%s: %s", qPrintable(Name), qPrintable(problem));
}

void ConfigFile::reportEmpty(const QString& value, const char* field) const
{
    if (value.trimmed().isEmpty())
        report(QStringLiteral("NULL %1 specified in config!").arg(QLatin1String(field)));
}

}  // namespace Config
