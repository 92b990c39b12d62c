#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/json/json.h"
#include "engine/text/type_name.h"
#include "server/request/request_message.h"
#include "server/response/http_response.h"

#include <functional>
#include <memory>

namespace Server {

// The bytes and the status line of an answer, before anybody has read them.
struct Exchange {
    std::shared_ptr<const RawHttpResponse> Raw;
    QByteArray Body;
};

// What became of a body: a response, or why it could not be read.
struct ReadResult {
    HttpResponsePtr Response;
    QString Failure;
    QString ContentType;  // of the expected content, for the log
};
using ReadBody = std::function<ReadResult(const Exchange&)>;

// One prepared request. It can be sent once.
class IHttpRequest {
public:
    virtual ~IHttpRequest() = default;
    virtual Engine::Task<HttpResponsePtr> Send() = 0;

    QString Id;  // random, 36 characters
    bool IsSent = false;
    bool IgnoreDefaultHeaders = false;
    qint64 MaximumSize = 32 << 20;  // a longer answer is stopped and counts as a network error
    int TimeoutSeconds = 0;         // for each attempt; 0 for that of all requests
    Engine::CancellationToken CancellationToken;
    RequestMessage Req;

protected:
    IHttpRequest(RequestMessage message, Engine::CancellationToken token);
};
using HttpRequestPtr = std::shared_ptr<IHttpRequest>;

class IHttpClient;

// A request whose answer `read` turns into a response. HttpRequest<T, U> below gives it its types.
class TypedRequest : public IHttpRequest, public std::enable_shared_from_this<TypedRequest> {
public:
    TypedRequest(RequestMessage message, IHttpClient* client, Engine::CancellationToken token, ReadBody read,
                 bool once);
    // Nothing when the request was sent before.
    Engine::Task<HttpResponsePtr> Send() override;

private:
    static Engine::Task<HttpResponsePtr> run(std::shared_ptr<TypedRequest> request);
    IHttpClient* httpClient;
    ReadBody read;
    bool once;  // no repetition, whatever the outcome
};

// Logs the warning that goes with every readable refusal.
void logRefusal(const Exchange& exchange);

template <class U>
ReadResult readRefusal(const Exchange& exchange, const std::function<HttpResponsePtr(std::optional<U>)>& make)
{
    Engine::JsonResult<U> error = Engine::readJson<U>(exchange.Body);
    if (error.error)
        return {nullptr, error.error->toString(), Engine::typeName<U>()};
    logRefusal(exchange);
    return {make(std::move(error.value)), {}, {}};
}

// JSON into T below status 400, into U from there on. An empty body is no failure: it reads as nothing.
template <class T, class U>
ReadResult readJsonAnswer(const Exchange& exchange)
{
    if (exchange.Raw->StatusCode >= 400) {
        return readRefusal<U>(exchange, [&](std::optional<U> error) {
            return std::make_shared<ParsedHttpResponse<T, U>>(exchange.Raw, std::nullopt, std::move(error));
        });
    }
    Engine::JsonResult<T> content = Engine::readJson<T>(exchange.Body);
    if (content.error)
        return {nullptr, content.error->toString(), Engine::typeName<T>()};
    // Some servers write an empty list as null.
    if constexpr (Engine::JsonList<T>) {
        if (!content.value && !exchange.Body.trimmed().isEmpty())
            content.value.emplace();
    }
    return {std::make_shared<ParsedHttpResponse<T, U>>(exchange.Raw, std::move(content.value), std::nullopt), {}, {}};
}

template <class U>
ReadResult readBytes(const Exchange& exchange)
{
    if (exchange.Raw->StatusCode >= 400) {
        return readRefusal<U>(exchange, [&](std::optional<U> error) {
            return std::make_shared<ParsedHttpResponse<QByteArray, U>>(exchange.Raw, std::nullopt, std::move(error));
        });
    }
    return {std::make_shared<ParsedHttpResponse<QByteArray, U>>(exchange.Raw, exchange.Body, std::nullopt), {}, {}};
}

// A picture: the content is an Engine::Texture, whose shorter side has at most so many pixels.
ReadResult readPicture(const Exchange& exchange, int mostPixels);

}  // namespace Server
