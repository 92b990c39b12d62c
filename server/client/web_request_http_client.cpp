/*
 * Sends a request, repeats it after failures that allow it and turns the last web answer into a
 * typed response. SendRequest fixes the headers once, then goes through the waits and calls
 * attempt, which builds the web request, sorts the answer and runs the request's reader on it.
 * attempt tells by mayRepeat whether the failure permits another try; SendRequest decides whether
 * one is left and whether a change is still wanted. The unanswered addresses and the count of
 * departures are static, so all clients share them.
 */
#include "server/client/web_request_http_client.h"

#include "engine/async/background.h"
#include "engine/async/clock.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "server/client/shared_gets.h"
#include "server/models/error_response.h"
#include "server/request/exchange_text.h"

namespace Server {
namespace {

constexpr qsizetype MostReadInFrame = 100'000;    // bytes of an answer
constexpr int LastOfGateways = 429;               // of the statuses that gateways refuse with
// A second has 10,000,000 ticks of 100 ns, so this is 15 s.
constexpr qint64 LongestOrder = 15 * 10'000'000;  // ticks

// Counts on while the device sleeps, whoever sets its clock.
qint64 uptime() { return Engine::Clock::instance().utcTicks() - Engine::Clock::instance().beginTicks(); }

// Nobody knows what became of a change that was sent, whatever the answer says.
bool mayRepeat(const QByteArray& method, const Engine::WebAnswer& answer)
{
    // A DELETE isn't held back here and follows the rule below: it may be repeated after a 503,
    // but not after a 404.
    if (method == "POST" || method == "PUT")
        return answer.failure == Engine::WebFailure::NotConnected;
    return !answer.isAnswer() || answer.status >= 500;
}

std::shared_ptr<const RawHttpResponse> rawOf(const Engine::WebAnswer& answer, const RequestMessage& message)
{
    auto raw = std::make_shared<RawHttpResponse>();
    raw->StatusCode = answer.status;
    raw->ReasonPhrase = answer.reason.isEmpty() ? standardPhrase(answer.status) : QString::fromLatin1(answer.reason);
    raw->Request = message;
    // Names are put in lower case so that a lookup needs one spelling; of several headers with the
    // same name the last one stays.
    for (const Engine::WebHeader& header : answer.headers)
        raw->Headers[QString::fromLatin1(header.name.toLower())] = QString::fromLatin1(header.value);
    return raw;
}

void append(QList<Engine::WebHeader>& list, const Engine::OrderedMap<QString>& headers)
{
    for (const auto& [name, value] : headers) {
        // Blank names and values are left out. Trimming serves this test alone, and what is sent
        // keeps its spaces.
        if (!name.trimmed().isEmpty() && !value.trimmed().isEmpty())
            list += Engine::WebHeader{name.toUtf8(), value.toUtf8()};
    }
}

}  // namespace

WebRequestHttpClient::WebRequestHttpClient(qint64 timeoutMilliseconds, bool retry)
    : TimeoutMilliseconds(timeoutMilliseconds)
{
    // This clears the set for all clients, as it is static.
    ForgetFailures();
    // The number of waits is also the number of attempts: 0, 1, 2, 3, 5 with retry, and a single 0
    // without.
    for (int i = 0; i < (retry ? 5 : 1); ++i)
        waits.push_back(FibTimeSpanToSeconds(i));
}

int WebRequestHttpClient::FibTimeSpanToSeconds(int n)
{
    int seconds = 0;
    // For n = 4 the sums are 1 + 0, 1 + 1, 2 + 1 and 3 + 2, which gives 5. For n = 0 the loop
    // doesn't run and the wait is 0.
    for (int i = 0, last = 1, older = 0; i < n; ++i) {
        seconds = last + older;
        older = std::exchange(last, seconds);
    }
    return seconds;
}

Engine::OrderedMap<QStringList> WebRequestHttpClient::DefaultRequestHeaders() const
{
    Engine::OrderedMap<QStringList> copy;
    for (const auto& [name, value] : defaultHeaders)
        copy[name] = {value};
    return copy;
}

void WebRequestHttpClient::SetDefaultHeader(const QString& key, const QString& value)
{
    // An empty value that isn't null is stored, but append leaves it out when a request is sent.
    if (value.isNull()) {
        Engine::Log::error("Could not set header {0} value to null!", key);
        return;
    }
    defaultHeaders.remove(key);
    defaultHeaders[key] = value;
}

WebRequestHttpClient::Prepared WebRequestHttpClient::prepare(const IHttpRequest& request) const
{
    Prepared headers;
    if (!request.IgnoreDefaultHeaders)
        headers.defaults = defaultHeaders;
    // Takes the first value of each header and skips the header if that one is empty. The
    // content's headers come second, so they win over the message's headers of the same name.
    const auto take = [&](const Engine::OrderedMap<QStringList>& source) {
        for (const auto& [name, values] : source) {
            if (!values.isEmpty() && !values.first().isEmpty())
                headers.own[name] = values.first();
        }
    };
    take(request.Req.Headers);
    if (request.Req.Content)
        take(request.Req.Content->Headers);
    return headers;
}

Engine::Task<HttpResponsePtr> WebRequestHttpClient::SendRequest(HttpRequestPtr request, ReadBody read, bool skipPolicy)
{
    // Taken once for all attempts: a default header that changes during a wait doesn't reach the
    // repeats of this request.
    const Prepared headers = prepare(*request);
    const Engine::CancellationToken token = request->CancellationToken;
    const bool isChange = request->Req.Method != "GET";
    // Failures are kept by address without query, so /list?page=1 and /list?page=2 count as one.
    const QString asked = request->Req.Uri.section(u'?', 0, 0);
    const bool isSentOnce = skipPolicy || (!isChange && unanswered.contains(asked));
    const int attempts = isSentOnce ? 1 : int(waits.size());
    const qint64 orderedAt = uptime();
    const int departuresBefore = departures;
    HttpResponsePtr failed;
    for (int i = 0;; ++i) {
        if (!skipPolicy)
            co_await Engine::delay(waits[std::size_t(i)], token);
        if (token.isCancelled())
            co_return std::make_shared<AbortedHttpResponse>(request->Req.Uri);
        // Checked after the wait, right before sending. The first attempt passes, since nothing
        // has failed yet; later the caller gets the last failure. The waits alone add up to 1 + 2
        // + 3 + 5 = 11 s before the fifth attempt, so failed attempts that took more than 4 s
        // together end a change here.
        if (isChange && failed && (uptime() - orderedAt > LongestOrder || departures != departuresBefore))
            co_return failed;
        const Attempt attempted = co_await attempt(request, headers, read);
        // With five attempts, i = 4 is the last: its failure is returned and doesn't raise
        // OnRetry.
        if (attempted.mayRepeat && i + 1 < attempts) {
            failed = attempted.response;
            logOnRetry(*failed, waits[std::size_t(i) + 1], i);
            continue;
        }
        // A GET that has used up its attempts gets a single one next time. An aborted request says
        // nothing about the backend, so it leaves the set as it is.
        if (attempted.mayRepeat && !isChange)
            unanswered.insert(asked);
        else if (!attempted.response->IsAborted)
            unanswered.remove(asked);
        co_return attempted.response;
    }
}

Engine::Task<WebRequestHttpClient::Attempt> WebRequestHttpClient::attempt(HttpRequestPtr request, Prepared headers,
                                                                          ReadBody read) const
{
    // This reference stays valid across the waits below because the coroutine holds its own
    // pointer to the request.
    const RequestMessage& message = request->Req;
    Engine::WebRequest web;
    web.method = message.Method;
    web.address = message.Uri.toUtf8();
    append(web.headers, headers.own);
    append(web.backendHeaders, headers.defaults);
    // The request's own timeout goes first. The division drops the rest, so 2500 ms become 2 s.
    web.timeoutSeconds = request->TimeoutSeconds > 0 ? request->TimeoutSeconds : int(TimeoutMilliseconds / 1000);
    web.maximumSize = request->MaximumSize;
    web.token = request->CancellationToken;
    if (message.Content)
        web.body = message.Content->Bytes;
    if (web.body.isEmpty() && (web.method == "POST" || web.method == "PUT"))
        web.body = "{}";

    const Engine::WebAnswer answer = co_await SharedGets::Instance().Send(web);
    // A fired token outweighs whatever answer has come, and false keeps SendRequest from trying
    // again.
    if (request->CancellationToken.isCancelled())
        co_return Attempt{std::make_shared<AbortedHttpResponse>(message.Uri), false};
    const bool isRepeated = mayRepeat(message.Method, answer);
    if (!answer.isAnswer()) {
        Engine::Log::info("No answer from {0} ({1})", withoutSecrets(message.Uri), answer.failureText);
        co_return Attempt{std::make_shared<NetworkErrorHttpResponse>(answer.failureText, message.Uri), isRepeated};
    }

    const Exchange exchange{rawOf(answer, message), answer.body};
    // Nobody knows either what became of a change that a gateway refuses.
    if (message.Method != "GET" && answer.status >= 400 && answer.status <= LastOfGateways
        && !isRefusal(Engine::readJson<ErrorResponse>(answer.body).value)) {
        // An error that isRefusal recognises in the body goes on to the reader below. Without one,
        // a 403 to a POST becomes a network error that is not repeated, while a GET with the same
        // answer is read as usual.
        logRefusal(exchange);
        co_return Attempt{std::make_shared<NetworkErrorHttpResponse>(QStringLiteral("A gateway refused"), message.Uri),
                          false};
    }
    ReadResult result;
    const bool isPicture = answer.header("Content-Type").value_or("").startsWith("image/");
    // An answer of exactly 100,000 bytes that is no picture is still read at once, and so is every
    // answer of 400 or above. The background job gets copies of the reader and the exchange, so it
    // doesn't depend on this coroutine's variables.
    if (answer.status < 400 && (isPicture || answer.body.size() > MostReadInFrame)) {
        // Unpacking a picture or a long list takes longer than a frame.
        result = co_await Engine::background([read, exchange] { return read(exchange); });
        // The token may have fired while the reader was at work.
        if (request->CancellationToken.isCancelled())
            co_return Attempt{std::make_shared<AbortedHttpResponse>(message.Uri), false};
    } else {
        result = read(exchange);
    }
    // A reader that yields no response has failed. Whether to repeat still follows from the
    // status: an unreadable 200 is final, an unreadable 500 to a GET may be tried again.
    if (!result.Response) {
        Engine::Log::error(QStringLiteral("%1 deseralisation error: %2").arg(result.ContentType, result.Failure)
                           + describeExchange(exchange));
        result.Response = std::make_shared<ParsingErrorHttpResponse>(exchange.Raw, result.Failure, message.Uri);
    }
    co_return Attempt{result.Response, isRepeated};
}

void WebRequestHttpClient::logOnRetry(const IHttpResponse& response, int nextWait, int retryCount)
{
    const auto twoDigits = [](int number) { return QStringLiteral("%1").arg(number, 2, 10, QLatin1Char('0')); };
    // Written as hours, minutes and seconds: 5 gives 00:00:05 and 3725 gives 01:02:05.
    const QString wait =
        twoDigits(nextWait / 3600) + u':' + twoDigits(nextWait / 60 % 60) + u':' + twoDigits(nextWait % 60);
    Engine::Log::warning(QStringLiteral("Request %1 failed with %2. Waiting %3 before next retry. Retry attempt %4")
                             .arg(withoutSecrets(response.RequestUri),
                                  response.Response ? response.Response->ToString() : QString(), wait)
                             .arg(retryCount));
    // Listeners hear of the failure before the next wait begins. The count starts at 0 for the
    // first repeat.
    OnRetry.raise(response);
}

}  // namespace Server
