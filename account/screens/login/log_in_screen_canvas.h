#pragma once
#include "core/session/sign_in_events.h"
#include "engine/async/task.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/screen/screen_canvas.h"

#include <optional>

namespace Account {

// How a player signs in: with an account of the phone's platform, or as a guest. One sign-in at a time: taps during it
// do nothing. After a failure the player can try again.
class LogInScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Button, gamesAccountLogin)
    OPTIONAL_PART(Engine::Button, deviceAccountLogin)
    OPTIONAL_PART(Engine::Button, gameCentreLogin)
    OPTIONAL_PART(Engine::Button, systemAccountLogin)
    OPTIONAL_PART(Engine::Button, socialAccountLogin)
    OPTIONAL_PART(Engine::Button, guestLogin)
    LAYOUT_PART(Engine::Behaviour, loadersParent)  // with a loader in it
    LAYOUT_PART(Engine::Behaviour, ui)

public:
    static constexpr QLatin1String SOURCE{"app_start"};
    static constexpr QLatin1String SCREEN{"map"};

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnWillEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    struct Provider {
        Engine::Button* button;
        Core::SignInProvider provider;
        bool isOffered;
    };
    std::vector<Provider> providers() const;
    static bool isKnownGuest();
    void goBack() override;
    void loginAsGuest();
    Engine::Task<> registerAccount(Core::SignInProvider provider);
    Engine::Task<bool> signIn(Core::SignInProvider provider, Engine::CancellationToken token);
    Engine::Task<bool> leavesGuest(Core::SignInProvider provider);
    // Nothing when the backend did not say.
    Engine::Task<std::optional<bool>> isProfileCompleted(Core::SignInProvider provider,
                                                         Engine::CancellationToken token);
    void onRegistered(const Core::SignInResultEventArgs& player);
    void handleGuest();
    void handleReturningPlayer();
    void reportMap() const;
    void openMap();

    bool isSigningIn = false;
    std::optional<Core::SignInProvider> unanswered;  // whose last sign-in here has failed
};

}  // namespace Account
