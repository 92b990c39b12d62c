/*
 * Holds the sign-in event that the providers share, built on first use, and the check of whether a
 * provider has been initialised.
 */
#include "account/sign_in/service_provider.h"

#include "engine/text/enum_names.h"
#include "engine/text/logging.h"

namespace Account {

Engine::Event<const Game::ProviderSignInResult&>& ServiceProvider::OnSignedIn()
{
    static Engine::Event<const Game::ProviderSignInResult&> event;
    return event;
}

QString ServiceProvider::name() const { return Engine::enumName(signInProviderType); }

bool ServiceProvider::isReady() const
{
    if (!isInitialized)
        Engine::Log::info("You are trying to sign in via {0}, but it's not initialized!", name());
    return isInitialized;
}

void GuestSignInProvider::Initialize(std::function<void()> callback)
{
    // Set before the callback, which may ask for a sign-in at once.
    isInitialized = true;
    callback();
}

}  // namespace Account
