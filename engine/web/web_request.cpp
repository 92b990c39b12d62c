/*
 * Carries requests from the main thread to a worker thread and their answers back into tasks.
 * send() files an exchange under a new id, and transmit() checks it against the rules and gives
 * the worker a transfer. What comes back reaches arrived() through the main loop, and from there
 * either redirect(), which transmits again, or finish(), which sets the task. Refusals, time-outs
 * and aborts go through fail(), which leaves finish() to the next frame. The map of exchanges is
 * the shared state: an id no longer in it means that the request is over.
 */
#include "engine/web/web_request.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/web/web_thread.h"

#include <QCoreApplication>
#include <QUrl>

#include <map>

namespace Engine {
namespace {

constexpr int MAXIMUM_REDIRECTS = 10;
// A limit that comes due so late finds a program that the system had stopped.
constexpr std::chrono::seconds STOPPED{1};
constexpr double SECONDS_TO_READ = 0.5;

bool isSameName(const QByteArray& a, const QByteArray& b) { return a.compare(b, Qt::CaseInsensitive) == 0; }

bool isSecret(const WebHeader& header)
{
    return isSameName(header.name, "Authorization") || isSameName(header.name, "Cookie");
}

bool isSound(const WebHeader& header)
{
    // A line break inside a value would end the header and begin another: "a\r\nX: b" would go out
    // as two. An empty value is allowed.
    const auto breaks = [](char c) { return c == '\r' || c == '\n' || c == '\0'; };
    return !header.name.isEmpty() && !header.name.contains(':') && !header.name.contains(' ')
           && std::none_of(header.name.begin(), header.name.end(), breaks)
           && std::none_of(header.value.begin(), header.value.end(), breaks);
}

// What stands behind the host, byte for byte.
QByteArray targetOf(const QByteArray& address)
{
    const qsizetype authority = address.indexOf("://") + 3;
    qsizetype begin = authority;
    while (begin < address.size() && !strchr("/?#", address[begin]))
        ++begin;
    const qsizetype end = address.indexOf('#', begin);
    const QByteArray target = address.mid(begin, end < 0 ? -1 : end - begin);
    return target.startsWith('/') ? target : '/' + target;
}

WebAnswer failed(WebFailure failure, const QString& text)
{
    WebAnswer answer;
    answer.failure = failure;
    answer.failureText = text;
    return answer;
}

}  // namespace

std::optional<QByteArray> WebAnswer::header(QByteArrayView name) const
{
    for (const WebHeader& header : headers) {
        if (header.name.compare(name, Qt::CaseInsensitive) == 0)
            return header.value;
    }
    return {};
}

struct WebRequests::Private {
    struct Exchange {
        WebRequest request;
        // Set by the first transmit() and then left alone, so that every redirect is measured
        // against where the request began.
        WebOrigin origin;  // of the first address
        int redirects = 0;
        // Null between two hops and after fail(); arrived() finds the exchange by this pointer.
        WebThread::TransferPtr transfer;
        TaskSource<WebAnswer> source;
        MainLoop::Ticket timeOut;
        Life::Link cancelled;
        std::unique_ptr<Clock::Hold> hold;
    };
    using Id = std::uint64_t;

    explicit Private(WebRules& r) : rules(r) {}

    WebRules& rules;
    std::unique_ptr<WebThread> thread;
    std::map<Id, Exchange> exchanges;
    // Until the thread has hung up, a server that holds the answer back still counts it as awaited.
    std::map<WebThread::TransferPtr, std::unique_ptr<Clock::Hold>> aborting;
    Id lastId = 0;
    bool timeReleased = false;

    WebThread& worker()
    {
        if (!thread) {
            // The callback does nothing but post to the main loop, so the maps are touched on one
            // thread and need no lock.
            thread = std::make_unique<WebThread>([](const WebThread::TransferPtr& transfer) {
                MainLoop::instance().post([transfer] { instance().d->arrived(transfer); });
            });
        }
        return *thread;
    }

    // After a stop of the whole program what has arrived meanwhile is read first.
    void limit(Id id, double seconds)
    {
        const auto due = Clock::instance().steady() + std::chrono::duration<double>(seconds);
        exchanges.at(id).timeOut = MainLoop::instance().after(seconds, [this, id, due] {
            // With a limit of 30 seconds, a call at 30.2 fails the request; a call at 95 is 65
            // seconds late and grants another half second.
            if (Clock::instance().steady() - due > STOPPED)
                limit(id, SECONDS_TO_READ);
            else
                fail(id, WebFailure::TimedOut, QStringLiteral("Request timeout"));
        });
    }

    // Ends it in the next frame, and the transfer at once.
    void fail(Id id, WebFailure failure, const QString& text)
    {
        const auto found = exchanges.find(id);
        if (found == exchanges.end())
            return;
        // Once the pointer is taken out, an answer that still arrives finds no exchange and is
        // dropped. It is null when nothing has been sent, and then there is nothing to abort.
        if (const WebThread::TransferPtr transfer = std::exchange(found->second.transfer, nullptr)) {
            aborting[transfer] = std::make_unique<Clock::Hold>();
            worker().abort(transfer);
        }
        MainLoop::instance().nextFrame([this, id, answer = failed(failure, text)] { finish(id, answer); });
    }

    void finish(Id id, WebAnswer answer)
    {
        const auto found = exchanges.find(id);
        if (found == exchanges.end())
            return;
        // Leaves the map before the task is set, so that code reacting to the answer finds the
        // request gone and may send another. A second finish() for the same id ends at the check
        // above.
        Exchange exchange = std::move(found->second);
        exchanges.erase(found);
        exchange.timeOut.cancel();
        exchange.cancelled.cut();
        exchange.hold.reset();
        // The first address has taken the request, whatever became of the one that it led to.
        if (exchange.redirects > 0 && answer.failure == WebFailure::NotConnected)
            answer.failure = WebFailure::Lost;
        exchange.source.set(answer);
    }

    // Sends the request as it stands now, to its address as it stands now.
    void transmit(Id id)
    {
        Exchange& exchange = exchanges.at(id);
        WebRequest& request = exchange.request;
        const auto origin = WebOrigin::of(request.address);
        // Runs for every hop, so a redirect cannot lead to an address that send() itself would
        // refuse.
        if (!origin || !rules.mayFetch(*origin)) {
            const QByteArray like = origin ? origin->scheme + "://" + origin->host : "this";
            const QByteArray fetched = "only https without a user name, or http on a loopback that holds the backend";
            fail(id, WebFailure::Refused, QString::fromUtf8("Addresses like " + like + " are not fetched: " + fetched));
            return;
        }
        if (exchange.redirects == 0)
            exchange.origin = *origin;
        auto transfer = std::make_shared<WebTransfer>();
        transfer->method = request.method;
        transfer->origin = *origin;
        transfer->target = targetOf(request.address);
        transfer->body = request.body;
        transfer->maximumSize = request.maximumSize;
        transfer->saveTo = request.saveTo;
        transfer->authorities = instance().m_authorities;
        transfer->answer.address = request.address;
        // For good: who leads elsewhere may lead back, to an address of his choice.
        if (!rules.isBackend(*origin))
            request.backendHeaders.clear();
        if (*origin != exchange.origin)
            request.headers.removeIf(isSecret);
        transfer->headers = request.backendHeaders;
        for (const WebHeader& header : std::as_const(request.headers)) {
            // Takes out whatever has the same name so far: backend "X: 1" and own "X: 2" send just
            // "X: 2". Of namesakes within the request's own headers the last one wins.
            transfer->headers.removeIf([&](const WebHeader& other) { return isSameName(other.name, header.name); });
            transfer->headers.append(header);
        }
        if (!std::all_of(transfer->headers.begin(), transfer->headers.end(), isSound)) {
            fail(id, WebFailure::Refused, QStringLiteral("A header holds characters that headers cannot hold"));
            return;
        }
        exchange.transfer = transfer;
        worker().start(transfer);
    }

    void arrived(const WebThread::TransferPtr& transfer)
    {
        aborting.erase(transfer);
        const auto found = std::find_if(exchanges.begin(), exchanges.end(),
                                        [&](const auto& entry) { return entry.second.transfer == transfer; });
        if (found == exchanges.end())
            return;  // aborted meanwhile
        const WebAnswer& answer = transfer->answer;
        const auto location = answer.header("Location");
        const int status = answer.status;
        const bool leads = status == 301 || status == 302 || status == 303 || status == 307 || status == 308;
        // A redirect status without a Location is handed over as an ordinary answer.
        if (answer.isAnswer() && leads && location)
            redirect(found->first, status, *location);
        else
            finish(found->first, answer);
    }

    void redirect(Id id, int status, const QByteArray& location)
    {
        Exchange& exchange = exchanges.at(id);
        // This transfer is over; left in place, a fail() below would abort it and wait for it
        // again.
        exchange.transfer.reset();
        // Ten redirects are followed, the eleventh is refused.
        if (++exchange.redirects > MAXIMUM_REDIRECTS) {
            fail(id, WebFailure::Refused, QStringLiteral("Too many redirects"));
            return;
        }
        WebRequest& request = exchange.request;
        const QUrl asked = QUrl::fromEncoded(request.address);
        QUrl target = asked.resolved(QUrl::fromEncoded(location));
        // A server doesn't know of the https that a balancer before it ends.
        if (asked.scheme() == u"https" && target.scheme() == u"http" && target.host() == asked.host()) {
            target.setScheme(asked.scheme());
            target.setPort(asked.port());
        }
        request.address = target.toEncoded(QUrl::RemoveFragment);
        // As browsers do: the answer to a change lies elsewhere and is fetched; 307 and 308 repeat the change itself.
        if (status == 303 || (status < 303 && request.method == "POST")) {
            // A 302 turns POST into GET but lets PUT stay PUT, while 303 turns both into GET. HEAD
            // remains HEAD.
            request.method = request.method == "HEAD" ? "HEAD" : "GET";
            request.body.clear();
            request.headers.removeIf([](const WebHeader& header) { return isSameName(header.name, "Content-Type"); });
        } else if (const auto origin = WebOrigin::of(request.address);
                   !request.body.isEmpty() && origin && *origin != exchange.origin) {
            fail(id, WebFailure::Refused, QStringLiteral("A redirect would carry the upload to another host"));
            return;
        }
        // The time-out set in send() runs on and is not begun afresh for the new hop.
        transmit(id);
    }
};

WebRequests& WebRequests::instance()
{
    // Never deleted, so a callback that comes late in the program's end still finds it.
    static WebRequests* const requests = new WebRequests;
    return *requests;
}

WebRequests::WebRequests() : d(new Private(m_rules))
{
    qAddPostRoutine([] { instance().stop(); });
}

Task<WebAnswer> WebRequests::send(WebRequest request)
{
    const Private::Id id = ++d->lastId;
    Private::Exchange& exchange = d->exchanges[id];
    exchange.request = std::move(request);
    if (!d->timeReleased)
        exchange.hold = std::make_unique<Clock::Hold>();
    const Task<WebAnswer> task = exchange.source.task();
    const CancellationToken token = exchange.request.token;
    const auto abort = [this, id] { d->fail(id, WebFailure::Aborted, QStringLiteral("Request aborted")); };
    // Nothing is sent for a token cancelled beforehand, yet the task is still answered a frame
    // later.
    if (token.isCancelled()) {
        abort();
        return task;
    }
    exchange.cancelled = token.onCancel(abort);
    if (exchange.request.timeoutSeconds > 0)
        d->limit(id, exchange.request.timeoutSeconds);
    d->transmit(id);
    return task;
}

int WebRequests::underWay() const { return int(d->exchanges.size()); }

void WebRequests::releaseTime(bool released)
{
    d->timeReleased = released;
    for (auto& [id, exchange] : d->exchanges) {
        // Holds of transfers being aborted are not touched; they last until arrived() or stop().
        if (released)
            exchange.hold.reset();
        else if (!exchange.hold)
            exchange.hold = std::make_unique<Clock::Hold>();
    }
}

void WebRequests::stop()
{
    // Exchanges go without finish(). lastId keeps counting, so a callback left over from before
    // cannot hit a newer request.
    d->thread.reset();
    d->exchanges.clear();
    d->aborting.clear();
}

}  // namespace Engine
