#pragma once
#include "core/services/service.h"
#include "core/session/sign_in_events.h"
#include "engine/async/task.h"
#include "game/account/user_info.h"
#include "server/response/service_response.h"

namespace Game {

using UserInfoResponse = Server::HttpResponseWithContent<UserInfo>;

// How an identity provider's sign-in ended: with its token, or with what went wrong.
struct ProviderSignInResult {
    bool Success = false;
    QString Token;
    Core::SignInProvider SignInProvider = Core::SignInProvider::GUEST;
    QString Message;
};

// Turns a provider's identity, or nothing at all, into an account of the backend.
class IAuthenticationService : public virtual Core::IService {
public:
    virtual Engine::Task<UserInfoResponse> RegisterGuest(Engine::CancellationToken token) = 0;
    // With the token of a guest, the guest's account goes on under the identity. A failed result is answered as a
    // failure without a request.
    virtual Engine::Task<UserInfoResponse>
    RegisterWithProvider(Engine::CancellationToken token, ProviderSignInResult result, QString anonymousToken) = 0;
};

// Results that need no exchange.
struct AuthenticationResponseHandler {
    static UserInfoResponse HandleProviderLoginFailed(const Server::NetworkErrorHttpResponse& failure);
    static UserInfoResponse HandleProviderIsLogged(const QString& playerID, const QString& playerToken);
};

}  // namespace Game
