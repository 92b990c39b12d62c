#pragma once
#include "core/session/sign_in_events.h"
#include "engine/config/config_file.h"

#include <QList>

// Values that a deployment sets; what the program ships serves the fake services.
namespace Account {

class GoogleSignInConfig : public Engine::ConfigFile {
public:
    QString CLIENT_ID;
    void Check() const override;
    static void Fields(auto& model, auto& field) { field("CLIENT_ID", model.CLIENT_ID); }
};

class AppleSignInConfig : public Engine::ConfigFile {
public:
    QString RAW_DATA;  // not read: every sign-in makes a nonce of its own
    void Check() const override;
    static void Fields(auto& model, auto& field) { field("RAW_DATA", model.RAW_DATA); }
};

class SignInProvidersConfig : public Engine::ConfigFile {
public:
    struct Provider {
        Core::SignInProvider ProviderType = Core::SignInProvider::GOOGLE_PLAY_GAMES;
        QString ProviderRegisterSuffix;
        QString ProviderMigrationSuffx;  // sic
        QString ProviderAnalyticsName;
        static void Fields(auto& model, auto& field)
        {
            field.text("ProviderType", model.ProviderType);
            field("ProviderRegisterSuffix", model.ProviderRegisterSuffix);
            field("ProviderMigrationSuffx", model.ProviderMigrationSuffx);
            field("ProviderAnalyticsName", model.ProviderAnalyticsName);
        }
    };
    QList<Provider> providers = QList<Provider>(6);
    void Check() const override;
    static void Fields(auto& model, auto& field) { field("providers", model.providers); }
};

}  // namespace Account
