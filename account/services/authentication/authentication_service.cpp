#include "account/services/authentication/authentication_service.h"

#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "engine/text/digests.h"
#include "server/models/authentication.h"

namespace Services {
namespace {

std::optional<Models::Auth::UserInfo> ToUser(const std::optional<Server::Models::Auth::UserInfo>& user)
{
    if (!user || user->PlayerId.isEmpty() || user->Token.isEmpty())
        return std::nullopt;
    return user;
}

}  // namespace

AuthenticationService::AuthenticationService()
    : AUTHENTICATION_SVC_URL(BackendCalls::address(&Config::ServerConnectionConfig::AUTHENTICATION_SVC_URL))
{
}

Engine::Task<UserInfoResponse> AuthenticationService::post(QString address, Engine::CancellationToken token,
                                                           int timeoutSeconds)
{
    const auto request = GameSession::ServerConnection->CreatePost<Server::Models::Auth::UserInfo>(address, {}, token);
    request->TimeoutSeconds = timeoutSeconds;
    UserInfoResponse response = co_await BackendCalls::send<UserInfoResponse>(request, ToUser);
    // An answer without an account would sign nobody in and say that all went well.
    if (response.HasNoErrors() && !response.Content)
        response.IsContentParsingError = true;
    co_return response;
}

Engine::Task<UserInfoResponse> AuthenticationService::RegisterGuest(Engine::CancellationToken token)
{
    return post(AUTHENTICATION_SVC_URL + QStringLiteral("/guest/register?device=") + Engine::newUuid(), token,
                GUEST_TIMEOUT_SECONDS);
}

Engine::Task<UserInfoResponse> AuthenticationService::RegisterWithProvider(Engine::CancellationToken token,
                                                                           ProviderSignInResult result,
                                                                           QString anonymousToken)
{
    const bool isMigration = !anonymousToken.isEmpty() && anonymousToken != result.Token;
    QString address =
        AUTHENTICATION_SVC_URL
        + (isMigration ? QStringLiteral("/firebase/migrate?token=") : QStringLiteral("/firebase/register?token="))
        + Engine::percentEncoded(result.Token);
    if (isMigration)
        address += QStringLiteral("&anonymousToken=") + Engine::percentEncoded(anonymousToken);
    if (!result.Success)
        co_return Authentication::AuthenticationResponseHandler::HandleProviderLoginFailed({result.Message, address});
    co_return co_await post(address, token);
}

UserInfoResponse Authentication::AuthenticationResponseHandler::HandleProviderLoginFailed(
    const Server::Response::NetworkErrorHttpResponse& failure)
{
    UserInfoResponse response(failure);
    response.SetError(CallError::Unspecified, failure.Message);
    return response;
}

UserInfoResponse Authentication::AuthenticationResponseHandler::HandleProviderIsLogged(const QString& playerID,
                                                                                       const QString& playerToken)
{
    UserInfoResponse response;
    response.SetContent(Models::Auth::UserInfo{playerID, playerToken});
    return response;
}

}  // namespace Services
