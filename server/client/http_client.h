#pragma once
#include "engine/reactive/event.h"
#include "engine/text/ordered_map.h"
#include "server/request/http_request.h"

#include <QStringList>

namespace Server {

// The one road to the network for all requests to the backend.
class IHttpClient {
public:
    virtual ~IHttpClient() = default;

    Engine::Event<IHttpRequest&> OnRequest;          // once a request, before its first attempt
    Engine::Event<const IHttpResponse&> OnResponse;  // once a request, with its final result
    Engine::Event<const IHttpResponse&> OnRetry;     // for each failed attempt that another one follows

    virtual Engine::OrderedMap<QStringList> DefaultRequestHeaders() const = 0;
    virtual void ResetDefaultHeaders() = 0;
    virtual void SetDefaultHeader(const QString& key, const QString& value) = 0;
    // With skipPolicy there is exactly one attempt.
    virtual Engine::Task<HttpResponsePtr> SendRequest(HttpRequestPtr request, ReadBody read, bool skipPolicy) = 0;
};

}  // namespace Server
