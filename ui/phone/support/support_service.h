#pragma once
#include "core/session/paced_load.h"
#include "platform/support/support_config.h"
#include "platform/support/support_sdk.h"

#include <memory>

namespace UI {

// Keeps the support desk ready in the player's language, and tells it who asks. Screens open it while SupportInitState
// is true, through SupportSdk()->Interface(). After a failed start it tries again.
class SupportService : public Engine::Owner {
public:
    static constexpr QLatin1String SDK{"sdk"};
    static constexpr QLatin1String ANDROID_TAG{"android"};
    static constexpr QLatin1String IOS_TAG{"ios"};
    static constexpr QLatin1String UNKNOWN_PLATFORM{"unknown_platform"};

    // Makes the one instance; the configuration must be there.
    static void Init();
    // Nothing, with an error in the log, before Init().
    static SupportService* Instance();
    // Separated by commas; every ticket bears them.
    static QString DefaultTags();

    // The player's id, at once and for every later object of the desk.
    void SetPlayerData(const QString& playerID);
    void SetJwtUniqueIdentifierToken(const QString& playerID);
    // Before a ticket.
    void ResetTagsToDefault();

    Engine::Property<bool> SupportInitState{false};
    Platform::SupportSdk* SupportSdk() const { return sdk.get(); }

private:
    SupportService();
    void onLanguageChanged(const QString& localeCode);
    void instantiateSupportSdk(const QString& localeCode);
    void onInitialised();
    Engine::Task<bool> startAgain();
    void setCustomFields();
    Platform::SupportInterface* supportUI() const { return sdk ? sdk->Interface() : nullptr; }

    static std::unique_ptr<SupportService>& one();
    const Platform::SupportConfig* config = nullptr;
    std::unique_ptr<Platform::SupportSdk> sdk;
    QString playerId;
    Engine::Slot onInitSubscription;
    Core::BackendCalls::PacedLoad restart;  // after a failed start
};

}  // namespace UI
