#pragma once
#include "engine/async/life.h"
#include "engine/reactive/event.h"
#include "game/account/authentication_service.h"

#include <functional>

namespace Account {

// One way to sign in. The controller initialises a provider and then asks it to sign in; how that ended comes through
// OnSignedIn, perhaps more than once.
class ServiceProvider : public Engine::Owner {
public:
    static Engine::Event<const Game::ProviderSignInResult&>& OnSignedIn();

    // Calls back once the provider is ready, at once or later. Does nothing but complain on another platform.
    virtual void Initialize(std::function<void()> callback) = 0;
    virtual void SignIn() = 0;
    Core::SignInProvider SIGN_IN_PROVIDER_TYPE() const { return signInProviderType; }
    bool IsInitialized() const { return isInitialized; }

protected:
    explicit ServiceProvider(Core::SignInProvider type) : signInProviderType(type) {}
    QString name() const;
    // Whether signing in can begin; logs why not.
    bool isReady() const;

    const Core::SignInProvider signInProviderType;
    bool isInitialized = false;
};

// Guests have an account of the backend and no identity: the controller registers them itself.
class GuestSignInProvider : public ServiceProvider {
public:
    GuestSignInProvider() : ServiceProvider(Core::SignInProvider::GUEST) {}
    void Initialize(std::function<void()> callback) override;
    void SignIn() override { isReady(); }
};

}  // namespace Account
