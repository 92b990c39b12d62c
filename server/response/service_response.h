#pragma once
#include "server/models/error_response.h"
#include "server/response/http_response.h"

// What services give their callers: the outcome of the exchange with the client's own model, or the error code of the
// call and the backend's error body. E is the call's error enumeration. There is a content only after a success, so
// whoever needs it asks for nothing else; whoever needs only the outcome asks HasNoErrors().

namespace Server {

// Of the calls that tell no kinds of failure apart.
enum class CallError { Unspecified = 0 };

template <class E = CallError>
struct [[nodiscard]] HttpResponse : IHttpResponse {
    HttpResponse() = default;
    explicit HttpResponse(const Server::IHttpResponse& exchange) { copyOutcome(exchange); }
    void SetError(E errorCode) { ErrorCode = errorCode; }
    void SetError(E errorCode, std::optional<ErrorResponse> error)
    {
        ErrorCode = errorCode;
        Error = std::move(error);
    }
    E ErrorCode{};
    std::optional<ErrorResponse> Error;
};

template <class T, class E = CallError>
struct [[nodiscard]] HttpResponseWithContent : HttpResponse<E> {
    using HttpResponse<E>::HttpResponse;
    void SetContent(std::optional<T> content) { Content = std::move(content); }
    using HttpResponse<E>::SetError;
    void SetError(E errorCode, const QString& message)
    {
        this->ErrorCode = errorCode;
        this->Error = ErrorResponse(message);
    }
    std::optional<T> Content;
};

// The outcome alone.
struct PlainHttpResponse : IHttpResponse {
    PlainHttpResponse() = default;
    explicit PlainHttpResponse(const Server::IHttpResponse& exchange) { copyOutcome(exchange); }
};

// The answer to a call whose content is a TWire, if there was a readable one.
template <class TWire>
const ParsedHttpResponse<TWire, ErrorResponse>* parsed(const IHttpResponse& exchange)
{
    return dynamic_cast<const ParsedHttpResponse<TWire, ErrorResponse>*>(&exchange);
}

// The steps that every response handler shares: the outcome, then the converted content, or the code with the error
// body. A `convert` that takes an optional model is asked about an answer without a body, too.
template <class T, class E, class TWire, class F>
HttpResponseWithContent<T, E> handleResponse(const IHttpResponse& exchange, E errorCode, F convert)
{
    HttpResponseWithContent<T, E> result(exchange);
    const auto* const answer = parsed<TWire>(exchange);
    if (!result.HasNoErrors())
        result.SetError(errorCode, answer ? answer->Error : std::nullopt);
    else if constexpr (std::is_invocable_v<F, const std::optional<TWire>&>)
        result.SetContent(convert(answer ? answer->Content : std::nullopt));
    else if (answer && answer->Content)
        result.SetContent(convert(*answer->Content));
    return result;
}

template <class E, class TWire>
HttpResponse<E> handleResponse(const IHttpResponse& exchange, E errorCode)
{
    HttpResponse<E> result(exchange);
    const auto* const answer = parsed<TWire>(exchange);
    if (!result.HasNoErrors())
        result.SetError(errorCode, answer ? answer->Error : std::nullopt);
    return result;
}

}  // namespace Server
