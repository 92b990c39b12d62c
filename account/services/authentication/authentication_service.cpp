/*
 * Registers a guest, or a player who has signed in with a provider, and hands back the account
 * from the backend. Both ways build an address and end in post, which sends it and lets ToUser
 * check the answer. A failed provider sign-in becomes an error response before any request is
 * made.
 */
#include "account/services/authentication/authentication_service.h"

#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "engine/text/digests.h"
#include "server/models/authentication.h"

namespace Account {
namespace {

std::optional<Game::UserInfo> ToUser(const std::optional<Server::UserInfo>& user)
{
    // An account is of no use without both an id and a token, so such an answer counts as having
    // no content, which post then turns into a parsing error.
    if (!user || user->PlayerId.isEmpty() || user->Token.isEmpty())
        return std::nullopt;
    return user;
}

}  // namespace

AuthenticationService::AuthenticationService()
    : AUTHENTICATION_SVC_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::AUTHENTICATION_SVC_URL))
{
}

Engine::Task<Game::UserInfoResponse> AuthenticationService::post(QString address, Engine::CancellationToken token,
                                                                 int timeoutSeconds)
{
    const auto request = Core::GameSession::ServerConnection->CreatePost<Server::UserInfo>(address, {}, token);
    request->TimeoutSeconds = timeoutSeconds;
    Game::UserInfoResponse response = co_await Core::BackendCalls::send<Game::UserInfoResponse>(request, ToUser);
    // An answer without an account would sign nobody in and say that all went well.
    if (response.HasNoErrors() && !response.Content)
        response.IsContentParsingError = true;
    co_return response;
}

Engine::Task<Game::UserInfoResponse> AuthenticationService::RegisterGuest(Engine::CancellationToken token)
{
    // Each call sends a fresh id as the device, so repeating it asks for another guest.
    return post(AUTHENTICATION_SVC_URL + QStringLiteral("/guest/register?device=") + Engine::newUuid(), token,
                GUEST_TIMEOUT_SECONDS);
}

Engine::Task<Game::UserInfoResponse> AuthenticationService::RegisterWithProvider(Engine::CancellationToken token,
                                                                                 Game::ProviderSignInResult result,
                                                                                 QString anonymousToken)
{
    // A migration needs a guest token that differs from the provider's. With g1 as guest token and
    // t1 from the provider the address ends in /firebase/migrate?token=t1&anonymousToken=g1; with
    // no guest token, or t1 for both, it ends in /firebase/register?token=t1.
    const bool isMigration = !anonymousToken.isEmpty() && anonymousToken != result.Token;
    QString address =
        AUTHENTICATION_SVC_URL
        + (isMigration ? QStringLiteral("/firebase/migrate?token=") : QStringLiteral("/firebase/register?token="))
        + Engine::percentEncoded(result.Token);
    if (isMigration)
        address += QStringLiteral("&anonymousToken=") + Engine::percentEncoded(anonymousToken);
    // Checked only after the address is built, because the failure response carries it.
    if (!result.Success)
        co_return Game::AuthenticationResponseHandler::HandleProviderLoginFailed({result.Message, address});
    co_return co_await post(address, token);
}

}  // namespace Account
