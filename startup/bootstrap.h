#pragma once
#include "core/services/push_messages.h"
#include "core/session/sign_in_events.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "startup/boot_loader.h"
#include "startup/start_loads.h"

#include <memory>

namespace UI {
class ScreensController;
}

namespace Startup {
class ResponseStatusHandler;
}
namespace Core {
class ISettingsService;
}

namespace Startup {

class IInitializable;

// Turns the bare process into the running client, from the boot object of the first scene.
//
//   created   staging switch, configuration, settings, headers, services, error popups, sign-in, log
//   started   first artwork, services of the phone, what a signed-in player needs, then the screens scene, whose
//             navigator opens the first screen
//
// A failure of one step is logged and the start goes on, but without the player's keys or the phone's own services
// there is no game: then the player is told to start it anew. Every later sign-in and every return to the program
// refresh what belongs to them.
class Bootstrap : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString screensControllerScenePath MEMBER screensControllerScenePath FINAL)
    LAYOUT_PART(Startup::BootLoader, bootLoader)
    LAYOUT_PART(Engine::Behaviour, splashCanvas)
    LAYOUT_PART(Engine::Behaviour, relaunchNotice)  // hidden until the game cannot start

public:
    static constexpr double REMOTE_CONFIG_PERIOD = 300;

    explicit Bootstrap(QQuickItem* parent = nullptr);
    ~Bootstrap() override;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onStarted() override;
    void onDisabled() override;
    void onDestroyed() override;
    void onFocusChanged(bool focused) override;
    void onPauseChanged(bool paused) override;

private:
    void configureOnAwake();
    void initializeConfiguration();
    void setHeaders(const Core::ISettingsService& settings) const;
    void initializeGameSession();

    Engine::Task<> startAsync();
    Engine::Task<> configureOnStart();
    Engine::Task<> resolveCloudSuite();
    void initializeConfigs() const;
    Engine::Task<> onCredentialsUpdated();
    Engine::Task<bool> updateTime();
    void watchLoads();
    Engine::Task<bool> loadNFT();
    Engine::Task<> initializeRemoteConfig();
    void restartRemoteConfigTimer();
    void initializeAssetsAndScene();
    void subscribeHealthCheck();
    void onNavigator(UI::ScreensController* navigator);
    void checkHealth() const;
    void onRegistered(const Core::SignInResultEventArgs& result);
    void onPushMessage(const Core::PushMessages::MessageData&);
    void nameNotifications();
    void askForRelaunch(const QString& reason);

    QString screensControllerScenePath;
    IInitializable* initializer = nullptr;
    std::unique_ptr<ResponseStatusHandler> responseStatus;
    Engine::CancellationSource CTS;
    Engine::Slot remoteConfigTimer;
    Engine::Subscription healthCheck;
    bool isCloudSuiteReady = false;
    bool isNavigatorReady = false;
    StartLoads startLoads;
    bool hasSignedIn = false;
    bool hasPremiumVenues = false;
    bool cannotStart = false;
};

}  // namespace Startup
