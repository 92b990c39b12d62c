/*
 * Builds sign-in responses locally, without a request: a network failure becomes an Unspecified
 * error with its message, and a known ID and token become the content.
 */
#include "game/account/authentication_service.h"

namespace Game {

UserInfoResponse
AuthenticationResponseHandler::HandleProviderLoginFailed(const Server::NetworkErrorHttpResponse& failure)
{
    UserInfoResponse response(failure);
    response.SetError(Server::CallError::Unspecified, failure.Message);
    return response;
}

UserInfoResponse AuthenticationResponseHandler::HandleProviderIsLogged(const QString& playerID,
                                                                       const QString& playerToken)
{
    UserInfoResponse response;
    response.SetContent(UserInfo{playerID, playerToken});
    return response;
}

}  // namespace Game
