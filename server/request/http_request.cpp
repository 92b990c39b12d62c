/*
 * Sends a prepared request once through its client and turns picture answers and refusals into
 * responses. Send passes control to a coroutine, which raises the client's events around the
 * exchange and hands over the function that reads the body.
 */
#include "server/request/http_request.h"

#include "engine/picture/texture.h"
#include "engine/text/http_status.h"
#include "engine/text/logging.h"
#include "server/client/http_client.h"
#include "server/models/error_response.h"
#include "server/request/exchange_text.h"

#include <QUuid>

namespace Server {

IHttpRequest::IHttpRequest(RequestMessage message, Engine::CancellationToken token)
    : Id(QUuid::createUuid().toString(QUuid::WithoutBraces)),
      CancellationToken(std::move(token)),
      Req(std::move(message))
{
}

// The client is a plain pointer that is not owned, so it must outlive the request and any send
// under way.
TypedRequest::TypedRequest(RequestMessage message, IHttpClient* client, Engine::CancellationToken token,
                           ReadBody readBody, bool sendOnce)
    : IHttpRequest(std::move(message), std::move(token)), httpClient(client), read(std::move(readBody)), once(sendOnce)
{
}

// Needs a request held by a shared_ptr; otherwise shared_from_this throws. The coroutine keeps its
// own copy, so the caller may drop the request meanwhile.
Engine::Task<HttpResponsePtr> TypedRequest::Send() { return run(shared_from_this()); }

Engine::Task<HttpResponsePtr> TypedRequest::run(std::shared_ptr<TypedRequest> request)
{
    // The flag is set before the first suspension, so a second call gets null even while the first
    // is still waiting.
    if (std::exchange(request->IsSent, true))
        co_return nullptr;
    IHttpClient* const client = request->httpClient;
    client->OnRequest.raise(*request);
    const HttpResponsePtr response = co_await client->SendRequest(request, request->read, request->once);
    // Set before the event, so that handlers can match the answer to its request.
    response->RequestId = request->Id;
    client->OnResponse.raise(*response);
    co_return response;
}

ReadResult readPicture(const Exchange& exchange, int mostPixels)
{
    using Answer = ParsedHttpResponse<Engine::Texture, ErrorResponse>;
    // Status 399 is still decoded as a picture, 400 is read as an ErrorResponse.
    if (exchange.Raw->StatusCode >= 400) {
        return readRefusal<ErrorResponse>(exchange, [&](std::optional<ErrorResponse> error) {
            return std::make_shared<Answer>(exchange.Raw, std::nullopt, std::move(error));
        });
    }
    QString failure;
    const Engine::Texture texture = Engine::Texture::fromEncoded(exchange.Body, &failure, mostPixels);
    if (texture.isNull())
        return {nullptr, failure, QStringLiteral("Texture")};
    return {std::make_shared<Answer>(exchange.Raw, texture, std::nullopt), {}, {}};
}

void logRefusal(const Exchange& exchange)
{
    const int status = exchange.Raw->StatusCode;
    // Arguments are filled in before the description is appended, so a "%1" within a body stays
    // untouched.
    Engine::Log::warning(QStringLiteral("Request response code is: %1 - %2")
                             .arg(status)
                             .arg(Engine::enumName(Engine::HttpStatus(status)))
                         + describeExchange(exchange));
}

}  // namespace Server
