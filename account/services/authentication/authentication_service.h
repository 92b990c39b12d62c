#pragma once
#include "game/account/authentication_service.h"

namespace Services {

class AuthenticationService : public IAuthenticationService {
public:
    AuthenticationService();
    Engine::Task<UserInfoResponse> RegisterGuest(Engine::CancellationToken token) override;
    Engine::Task<UserInfoResponse> RegisterWithProvider(Engine::CancellationToken token, ProviderSignInResult result,
                                                        QString anonymousToken) override;
    void HookIntoEvents(Game&) override {}

private:
    static Engine::Task<UserInfoResponse> post(QString address, Engine::CancellationToken token);
    QString AUTHENTICATION_SVC_URL;
};

}  // namespace Services
