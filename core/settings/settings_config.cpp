/*
 * Builds the address of a feedback mail and reports settings that were left empty.
 */
#include "core/settings/settings_config.h"

#include <QUrl>

namespace Core {

QString SettingsConfig::FeedbackUrl(const QString& playerId) const
{
    QString subject = feedbackMailTitle;
    // The player is filled in before encoding, which would turn the braces into %7B and %7D and
    // hide the placeholder.
    subject.replace(QLatin1String("{0}"), playerId);
    return QStringLiteral("mailto:") + feedbackMailTo + QStringLiteral("?subject=")
           + QString::fromLatin1(QUrl::toPercentEncoding(subject));
}

void SettingsConfig::Check() const
{
    reportEmpty(feedbackMailTo, "feedbackMailTo");
    reportEmpty(feedbackMailTitle, "feedbackMailTitle");
    reportEmpty(settingsSavingPath, "settingsSavingPath");
}

}  // namespace Core
