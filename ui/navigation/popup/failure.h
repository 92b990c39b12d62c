#pragma once
#include "engine/async/cancellation.h"
#include "server/response/service_response.h"

namespace UI {

// Tells the player why a request failed, as a toast.
void showFailure(const std::optional<Server::ErrorResponse>& error);

// What a view does first with an answer: false when it is no longer wanted, and false with a toast when it failed.
//
//     if (!succeeded(co_await service->Claim(id, token), token))
//         co_return;
template <class E>
bool succeeded(const Server::HttpResponse<E>& response, const Engine::CancellationToken& token)
{
    if (token.isCancelled())
        return false;
    if (!response.HasNoErrors())
        showFailure(response.Error);
    return response.HasNoErrors();
}

// The same, and false for an answer without content.
template <class T, class E>
bool hasContent(const Server::HttpResponseWithContent<T, E>& response, const Engine::CancellationToken& token)
{
    return succeeded(response, token) && response.Content;
}

}  // namespace UI
