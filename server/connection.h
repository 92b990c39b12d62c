#pragma once
#include "engine/reactive/stream.h"
#include "server/client/http_client.h"
#include "server/models/error_response.h"

#include <memory>

namespace Server {

// What every service reaches the backend through: makes typed requests and holds the default headers.
//
//     const auto request = GameSession::ServerConnection->CreateGet<PlayerSummary>(address, token);
//     const Server::HttpResponsePtr response = co_await request->Send();
//
// The body of a POST or PUT is JSON text (Engine::writeJson); none sends "{}".
class Connection {
public:
    static constexpr qint64 MAX_DOWNLOAD_BYTES = 16 << 20;  // of a picture or a mesh

    explicit Connection(std::unique_ptr<IHttpClient> client);

    // Every final result and every retried failure, in the order in which they came, inside the raising call.
    Engine::Stream<const IHttpResponse*> OnResponseObservable() const { return observable; }
    Engine::Event<IHttpRequest&>& OnRequest() { return httpClient->OnRequest; }
    Engine::Event<const IHttpResponse&>& OnResponse() { return httpClient->OnResponse; }
    Engine::Event<const IHttpResponse&>& OnRetry() { return httpClient->OnRetry; }

    void SetDefaultHeader(const QString& key, const QString& value);
    void ClearHeaders();
    Engine::OrderedMap<QStringList> DefaultHeaders() const { return httpClient->DefaultRequestHeaders(); }

    template <class T, class U = ErrorResponse>
    HttpRequestPtr CreateGet(const QString& url, Engine::CancellationToken token)
    {
        return create("GET", url, std::nullopt, std::move(token), readJsonAnswer<T, U>);
    }
    template <class T = Engine::JsonValue, class U = ErrorResponse>
    HttpRequestPtr CreatePost(const QString& url, std::optional<QByteArray> body, Engine::CancellationToken token)
    {
        return create("POST", url, std::move(body), std::move(token), readJsonAnswer<T, U>);
    }
    template <class T = Engine::JsonValue, class U = ErrorResponse>
    HttpRequestPtr CreatePut(const QString& url, std::optional<QByteArray> body, Engine::CancellationToken token)
    {
        return create("PUT", url, std::move(body), std::move(token), readJsonAnswer<T, U>);
    }
    template <class T = Engine::JsonValue, class U = ErrorResponse>
    HttpRequestPtr CreateDelete(const QString& url, Engine::CancellationToken token)
    {
        return create("DELETE", url, std::nullopt, std::move(token), readJsonAnswer<T, U>);
    }
    // One attempt, whatever its outcome. A picture's content is decoded and within the limits for pictures.
    HttpRequestPtr CreateGetImage(const QString& url, Engine::CancellationToken token);
    HttpRequestPtr CreateGetByteArray(const QString& url, Engine::CancellationToken token);

private:
    HttpRequestPtr createDownload(const QString& url, Engine::CancellationToken token, ReadBody read);
    HttpRequestPtr create(const char* method, const QString& url, std::optional<QByteArray> body,
                          Engine::CancellationToken token, ReadBody read, bool once = false);
    std::shared_ptr<IHttpClient> httpClient;
    Engine::Stream<const IHttpResponse*> observable;
};

}  // namespace Server
