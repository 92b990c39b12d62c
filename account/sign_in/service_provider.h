#pragma once
#include "engine/async/life.h"
#include "engine/reactive/event.h"
#include "game/account/authentication_service.h"

#include <functional>

// One way to sign in. The controller initialises a provider and then asks it to sign in; how that ended comes through
// OnSignedIn, perhaps more than once.
class ServiceProvider : public Engine::Owner {
public:
    static Engine::Event<const ProviderSignInResult&>& OnSignedIn();

    // Calls back once the provider is ready, at once or later. Does nothing but complain on another platform.
    virtual void Initialize(std::function<void()> callback) = 0;
    virtual void SignIn() = 0;
    Config::SignInProvider SIGN_IN_PROVIDER_TYPE() const { return signInProviderType; }
    bool IsInitialized() const { return isInitialized; }

protected:
    explicit ServiceProvider(Config::SignInProvider type) : signInProviderType(type) {}
    QString name() const;
    // Whether signing in can begin; logs why not.
    bool isReady() const;

    const Config::SignInProvider signInProviderType;
    bool isInitialized = false;
};

// Guests have an account of the backend and no identity: the controller registers them itself.
class GuestSignInProvider : public ServiceProvider {
public:
    GuestSignInProvider() : ServiceProvider(Config::SignInProvider::GUEST) {}
    void Initialize(std::function<void()> callback) override;
    void SignIn() override { isReady(); }
};
