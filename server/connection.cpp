#include "server/connection.h"

namespace Server {

Connection::Connection(std::unique_ptr<Client::IHttpClient> client) : httpClient(std::move(client))
{
    using Handler = Engine::Handler<const Response::IHttpResponse*>;
    observable = Engine::Stream<const Response::IHttpResponse*>([client = httpClient](Handler handler) {
        const Engine::Action<const Response::IHttpResponse&> action(
            [handler](const Response::IHttpResponse& response) { handler(&response); });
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
    qInfo("Set default header: %s", qPrintable(key));
    httpClient->SetDefaultHeader(key, value);
}

void Connection::ClearHeaders() { httpClient->ResetDefaultHeaders(); }

Request::HttpRequestPtr Connection::CreateGetImage(const QString& url, Engine::CancellationToken token)
{
    return createDownload(url, std::move(token), Request::readPicture);
}

Request::HttpRequestPtr Connection::CreateGetByteArray(const QString& url, Engine::CancellationToken token)
{
    return createDownload(url, std::move(token), Request::readBytes<Models::ErrorResponse>);
}

Request::HttpRequestPtr Connection::createDownload(const QString& url, Engine::CancellationToken token, ReadBody read)
{
    const Request::HttpRequestPtr request = create("GET", url, std::nullopt, std::move(token), std::move(read), true);
    request->MaximumSize = MAX_DOWNLOAD_BYTES;
    return request;
}

Request::HttpRequestPtr Connection::create(const char* method, const QString& url, std::optional<QByteArray> body,
                                           Engine::CancellationToken token, ReadBody read, bool once)
{
    RequestMessage message;
    message.Method = method;
    message.Uri = url;
    if (body) {
        message.Content.emplace();
        message.Content->Bytes = std::move(*body);
        message.Content->Headers[QStringLiteral("Content-Type")] = {QStringLiteral("application/json; charset=utf-8")};
    }
    return std::make_shared<Request::TypedRequest>(std::move(message), httpClient.get(), std::move(token),
                                                   std::move(read), once);
}

}  // namespace Server
