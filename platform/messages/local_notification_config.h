/*
 * Carries the texts that LocalNotifications::Init copies for its notification channel, and reports
 * those that are empty or only blanks.
 */
#pragma once
#include "engine/config/config_file.h"
#include "platform/blank_fields.h"

namespace Platform {

// How the phone's settings name the game's notifications.
class LocalNotificationConfig : public Engine::ConfigFile {
public:
    QString ANDROID_NOTIFICATION_CHANNEL_ID;
    QString NOTIFICATION_NAME;
    QString NOTIFICATION_DESCRIPTION;

    void Check() const override
    {
        for (const QString& field : BlankFields::Of(*this))
            report(QStringLiteral("empty string defined for ") + field);
    }
    // Check finds the texts through this list, so a new one must be added here to be checked.
    static void Fields(auto& model, auto& field)
    {
        field("ANDROID_NOTIFICATION_CHANNEL_ID", model.ANDROID_NOTIFICATION_CHANNEL_ID);
        field("NOTIFICATION_NAME", model.NOTIFICATION_NAME);
        field("NOTIFICATION_DESCRIPTION", model.NOTIFICATION_DESCRIPTION);
    }
};

}  // namespace Platform
