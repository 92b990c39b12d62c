#pragma once
#include "game/account/authentication_service.h"

namespace Account {

class AuthenticationService : public Game::IAuthenticationService {
public:
    // Each request makes a player at the backend, and nobody knows whether one that has timed out did: it is waited for
    // until no answer can be expected any more.
    static constexpr int GUEST_TIMEOUT_SECONDS = 120;

    AuthenticationService();
    Engine::Task<Game::UserInfoResponse> RegisterGuest(Engine::CancellationToken token) override;
    Engine::Task<Game::UserInfoResponse> RegisterWithProvider(Engine::CancellationToken token,
                                                              Game::ProviderSignInResult result,
                                                              QString anonymousToken) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    static Engine::Task<Game::UserInfoResponse> post(QString address, Engine::CancellationToken token,
                                                     int timeoutSeconds = 0);
    QString AUTHENTICATION_SVC_URL;
};

}  // namespace Account
