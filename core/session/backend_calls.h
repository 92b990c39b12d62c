#pragma once
#include "core/session/backend_change.h"
#include "core/session/game_session.h"
#include "engine/json/json.h"
#include "engine/json/json_value.h"
#include "server/config/server_connection_config.h"
#include "server/response/service_response.h"

// The way of nearly every call of a service: one request through the session's connection, its answer turned into the
// result that the service gives. Every failure has the code Unspecified and the backend's error body.
//
//     return BackendCalls::get<SkillsResponse>(PLAYER_URL + QStringLiteral("/skills"), token, ToSkills);
//
// Ids and texts in addresses go through Engine::percentEncoded. `convert` also hears of an answer without a body.
namespace Core::BackendCalls {

template <class TContent, class TWire>
using Convert = std::optional<TContent> (*)(const std::optional<TWire>&);

template <class TResult, class TContent, class TWire>
Engine::Task<TResult> send(Server::HttpRequestPtr request, Convert<TContent, TWire> convert)
{
    using Error = decltype(TResult::ErrorCode);
    const Server::HttpResponsePtr exchange = co_await request->Send();
    co_return Server::handleResponse<TContent, Error, TWire>(*exchange, Error::Unspecified, convert);
}

template <class TResult, class TContent, class TWire>
Engine::Task<TResult> get(const QString& address, const Engine::CancellationToken& token,
                          Convert<TContent, TWire> convert)
{
    return send<TResult>(GameSession::ServerConnection->CreateGet<TWire>(address, token), convert);
}

// Without a body, "{}" is sent; with an empty one, too, and its type is told.
template <class TResult, class TContent, class TWire>
Engine::Task<TResult> post(const QString& address, const std::optional<QByteArray>& body,
                           const Engine::CancellationToken& token, Convert<TContent, TWire> convert)
{
    return send<TResult>(GameSession::ServerConnection->CreatePost<TWire>(address, body, token), convert);
}

// For requests of which only the outcome counts.
template <class TResult>
Engine::Task<TResult> outcome(Server::HttpRequestPtr request)
{
    using Error = decltype(TResult::ErrorCode);
    const Server::HttpResponsePtr exchange = co_await request->Send();
    co_return Server::handleResponse<Error, Engine::JsonValue>(*exchange, Error::Unspecified);
}

template <class TResult>
Engine::Task<TResult> post(const QString& address, const std::optional<QByteArray>& body,
                           const Engine::CancellationToken& token)
{
    return outcome<TResult>(GameSession::ServerConnection->CreatePost(address, body, token));
}

// The base address of a service, as the configuration names it; empty without one.
inline QString address(QString Server::ServerConnectionConfig::*service)
{
    const auto* const config =
        GameSession::Configuration ? GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>() : nullptr;
    return config ? config->*service : QString();
}

}  // namespace Core::BackendCalls
