/*
 * Builds typed requests for one HTTP client and joins the client's final results and retried
 * failures into one stream. The makers of requests end in create, which packs message, token and
 * reader into an object and sends nothing itself. Downloads take the way through createDownload,
 * which adds a size limit and allows one attempt.
 */
#include "server/connection.h"

#include "engine/device/screen_facts.h"
#include "engine/text/logging.h"

namespace Server {

Connection::Connection(std::unique_ptr<IHttpClient> client) : httpClient(std::move(client))
{
    using Handler = Engine::Handler<const IHttpResponse*>;
    // The stream captures a shared pointer, so the client lives as long as the stream or a
    // subscription needs it.
    observable = Engine::Stream<const IHttpResponse*>([client = httpClient](Handler handler) {
        // One action is added to both events and kept by the subscription, so that the same one
        // can be removed from both.
        const Engine::Action<const IHttpResponse&> action(
            [handler](const IHttpResponse& response) { handler(&response); });
        client->OnResponse.add(action);
        client->OnRetry.add(action);
        return Engine::Subscription([client, action] {
            client->OnResponse.remove(action);
            client->OnRetry.remove(action);
        });
    });
}

void Connection::SetDefaultHeader(const QString& key, const QString& value)
{
    // The value carries the player's token.
    Engine::Log::info("Set default header: {0}", key);
    httpClient->SetDefaultHeader(key, value);
}

void Connection::ClearHeaders() { httpClient->ResetDefaultHeaders(); }

HttpRequestPtr Connection::CreateGetImage(const QString& url, Engine::CancellationToken token)
{
    // One that covers the whole width of a phone is as sharp as it can be, and takes a fraction of the memory.
    const QSize display = Engine::ScreenFacts::displaySize();
    // The shorter side is the width however the device is held: 1080 x 2400 and 2400 x 1080 both
    // give 1080.
    return createDownload(url, std::move(token),
                          [most = std::min(display.width(), display.height())](const auto& exchange) {
                              return readPicture(exchange, most);
                          });
}

HttpRequestPtr Connection::CreateGetByteArray(const QString& url, Engine::CancellationToken token)
{
    return createDownload(url, std::move(token), readBytes<ErrorResponse>);
}

HttpRequestPtr Connection::createDownload(const QString& url, Engine::CancellationToken token, ReadBody read)
{
    const HttpRequestPtr request = create("GET", url, std::nullopt, std::move(token), std::move(read), true);
    // 16 << 20 is 16,777,216 bytes. The client passes the limit on with the web request.
    request->MaximumSize = MAX_DOWNLOAD_BYTES;
    return request;
}

HttpRequestPtr Connection::create(const char* method, const QString& url, std::optional<QByteArray> body,
                                  Engine::CancellationToken token, ReadBody read, bool once)
{
    RequestMessage message;
    message.Method = method;
    message.Uri = url;
    // A body that is present but empty still gets content and its JSON type; no body means no
    // content at all.
    if (body) {
        message.Content.emplace();
        message.Content->Bytes = std::move(*body);
        message.Content->Headers[QStringLiteral("Content-Type")] = {QStringLiteral("application/json; charset=utf-8")};
    }
    // The request gets a bare pointer that doesn't keep the client alive, so the client must
    // outlive its use.
    return std::make_shared<TypedRequest>(std::move(message), httpClient.get(), std::move(token), std::move(read),
                                          once);
}

}  // namespace Server
