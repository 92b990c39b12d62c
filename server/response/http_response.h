#pragma once
#include "engine/text/ordered_map.h"
#include "server/request/request_message.h"

#include <QString>
#include <QStringList>

#include <memory>
#include <optional>

namespace Server {

// The answer as the server sent it; the phrase of its status line is kept exactly.
struct RawHttpResponse {
    int StatusCode = 0;
    QString ReasonPhrase;
    RequestMessage Request;
    Engine::OrderedMap<QString> Headers;  // names in lower case

    QString ToString() const;
};

// The outcome of one exchange. Failures are values: read a content only after HasNoErrors().
struct IHttpResponse {
    IHttpResponse() = default;
    virtual ~IHttpResponse() = default;
    IHttpResponse(const IHttpResponse&) = default;
    IHttpResponse& operator=(const IHttpResponse&) = default;

    bool HasNoErrors() const
    {
        return !IsContentError && !IsContentParsingError && !IsNetworkError && !IsAborted && !IsTimeout;
    }
    int StatusCode() const { return Response ? Response->StatusCode : 0; }

    bool IsContentError = false;         // the server answered with a status of 400 or above
    bool IsContentParsingError = false;  // the body did not read as the expected model
    bool IsNetworkError = false;         // nothing usable came back
    bool IsAborted = false;
    bool IsTimeout = false;
    bool IsFromCache = false;
    int RetryCount = 0;
    QString RequestId;
    QString RequestUri;
    std::shared_ptr<const RawHttpResponse> Response;  // none without an answer

protected:
    // What a service's result takes over from the exchange: not the request's id, the count or the cache mark.
    void copyOutcome(const IHttpResponse& exchange)
    {
        IsContentError = exchange.IsContentError;
        IsContentParsingError = exchange.IsContentParsingError;
        IsNetworkError = exchange.IsNetworkError;
        IsAborted = exchange.IsAborted;
        IsTimeout = exchange.IsTimeout;
        RequestUri = exchange.RequestUri;
        Response = exchange.Response;
    }
};

using HttpResponsePtr = std::shared_ptr<IHttpResponse>;

// An answer that was read: a content below status 400, an error body from there on.
template <class T, class U>
struct ParsedHttpResponse : IHttpResponse {
    ParsedHttpResponse(std::shared_ptr<const RawHttpResponse> raw, std::optional<T> content, std::optional<U> error)
        : Content(std::move(content)), Error(std::move(error))
    {
        IsContentError = raw && raw->StatusCode >= 400;
        RequestUri = raw ? raw->Request.Uri : QString();
        Response = std::move(raw);
    }
    std::optional<T> Content;
    std::optional<U> Error;
};

struct ParsingErrorHttpResponse : IHttpResponse {
    ParsingErrorHttpResponse(std::shared_ptr<const RawHttpResponse> raw, const QString& message, const QString& uri)
        : Message(message)
    {
        IsContentParsingError = true;
        RequestUri = uri;
        Response = std::move(raw);
    }
    QString Message;
};

struct NetworkErrorHttpResponse : IHttpResponse {
    NetworkErrorHttpResponse(const QString& message, const QString& uri) : Message(message)
    {
        IsNetworkError = true;
        RequestUri = uri;
    }
    QString Message;
};

struct TimeoutHttpResponse : IHttpResponse {
    explicit TimeoutHttpResponse(const QString& uri)
    {
        IsTimeout = true;
        RequestUri = uri;
    }
};

struct AbortedHttpResponse : IHttpResponse {
    explicit AbortedHttpResponse(const QString& uri)
    {
        IsAborted = true;
        RequestUri = uri;
    }
};

}  // namespace Server
