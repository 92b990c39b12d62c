/*
 * Holds the feedback mail's receiver and title and the folder for saved values. Fields pairs each
 * member with its name in the configuration.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Core {

class SettingsConfig : public Engine::ConfigFile {
public:
    QString feedbackMailTo;
    QString feedbackMailTitle = QStringLiteral("TarvenorGo feedback {0}");
    // SettingsService appends this to the persistent data folder; with another value, files saved
    // earlier are no longer found.
    QString settingsSavingPath = QStringLiteral(".saves");

    // Opens the player's mail program with the subject filled in.
    QString FeedbackUrl(const QString& playerId) const;
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("feedbackMailTo", model.feedbackMailTo);
        field("feedbackMailTitle", model.feedbackMailTitle);
        field("settingsSavingPath", model.settingsSavingPath);
    }
};

}  // namespace Core
