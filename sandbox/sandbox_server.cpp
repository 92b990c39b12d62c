/*
 * Answers HTTP calls from one shared state, while its owner steers the clock, the faults and the
 * state. A request passes through receive(), which records it, answer(), which applies an order to
 * fail, and serve(), which checks the token and runs the handler. The answer goes out at once or
 * waits in `held` until the clock reaches its time. Public functions that touch shared data take
 * the mutex and then call those of Private, which expect it to be held; only receive() takes it
 * itself. The state file is read at the start and written after changing calls and at the end.
 */
#include "sandbox/sandbox_server.h"

#include "sandbox/folders.h"
#include "sandbox/http/route_table.h"
#include "sandbox/misbehaviour.h"
#include "sandbox/services/services.h"
#include "sandbox/state/holdings_command.h"
#include "sandbox/state/progress.h"
#include <QDateTime>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QSaveFile>
#include <QUrl>

#include <mutex>

namespace Sandbox {

struct Server::Private {
    // An answer that is already worked out and waits for the clock to reach `until`. The call's
    // effects on the state have happened by then.
    struct Held {
        DateTime until;
        HttpServer::Reply reply;
        HttpAnswer answer;
    };

    void receive(HttpRequest request, const HttpServer::Reply& reply);
    HttpAnswer answer(const RouteTable::Match& match, HttpRequest request, const QString& query);
    Answer serve(const RouteTable::Match& match, HttpRequest request, const QString& query);
    void setNow(const DateTime& now);
    void advance(double seconds);
    void releaseDue();
    int awaited() const;
    void load();
    void save() const;
    QString run(const QString& name, const QStringList& words, const QString& rest);
    QList<Arrival> arrivalsOf(const QString& service) const;
    int count(const QByteArray& method, const QString& service, const QString& pathPrefix) const;

    mutable std::mutex mutex;  // guards all below but the HTTP server
    GameState state;
    RouteTable routes;
    Misbehaviour misbehaviour;
    QList<Arrival> arrivals;
    std::vector<Held> held;
    // Holds only the GameData part of the state; what GameState adds to it is neither kept nor
    // recalled.
    QMap<QString, GameData> kept;
    QString stateFile;
    // Set by the destructor, so that a request which gets the mutex afterwards leaves without
    // touching the state.
    bool closing = false;

    std::unique_ptr<HttpServer> http;
};

void Server::Private::receive(HttpRequest request, const HttpServer::Reply& reply)
{
    const std::lock_guard lock(mutex);
    if (closing)
        return;
    const QString target = QString::fromUtf8(request.target);
    const QString path = target.section('?', 0, 0), query = target.section('?', 1);
    const RouteTable::Match match = routes.find(request.method, request.host, path);
    const QString service = match.service ? match.service->name : QString();
    // Recorded before anything can go wrong, so dropped, failed and unknown calls are counted too.
    // A call to no known service has an empty service name.
    arrivals.append({request.method, service, query.isEmpty() ? match.path : match.path + '?' + query, request});

    // Taken before answer(), because the request is moved away there. The call is carried out now
    // and only its answer waits: with a delay of 2 at 12:00:00 it goes out once the clock shows
    // 12:00:02.
    const double delay = misbehaviour.takeDelay(request.method, service, match.path);
    HttpAnswer result = answer(match, std::move(request), query);
    if (delay > 0)
        held.push_back({state.now + TimeSpan::fromSeconds(delay), reply, std::move(result)});
    else
        reply.send(std::move(result));
}

HttpAnswer Server::Private::answer(const RouteTable::Match& match, HttpRequest request, const QString& query)
{
    using Kind = Misbehaviour::Kind;
    Answer answer;
    QByteArray reason;
    const QString service = match.service ? match.service->name : QString();
    if (const auto order = misbehaviour.takeFailure(request.method, service, match.path)) {
        // The call does its work on the state, but its own answer is thrown away and replaced
        // below.
        if (order->afterwards)
            serve(match, std::move(request), query);
        if (order->kind == Kind::Drop)
            return {.hangUp = true};
        if (order->kind == Kind::Garbage) {
            answer.body = "{\"unreadable\": [1, 2";
        } else {
            // Without a reason, as from a gateway.
            reason = order->reason;
            // The reason is used for the status line as well as for the refusal, so "fail
            // PLAYER_URL 503 MAINTENANCE" shows MAINTENANCE in both.
            answer = refusal(order->status, QString::fromLatin1(reason), QString::fromLatin1(reason));
        }
    } else {
        answer = serve(match, std::move(request), query);
    }
    if (!answer.body.isEmpty())
        answer.headers.append({"Content-Type", answer.type});
    return {answer.status, reason, std::move(answer.headers), std::move(answer.body)};
}

Answer Server::Private::serve(const RouteTable::Match& match, HttpRequest request, const QString& query)
{
    // The order of the checks decides the status: an unknown address is 404 even without a token,
    // while a known call that is not built answers 401 before it can answer 501.
    if (!match.route)
        return refusal(404, "NOT_FOUND", "No service has the address " + QString::fromUtf8(request.target));
    Call call;
    if (!match.service->open) {
        const QByteArray authorization = request.header("authorization");
        // "Bearer " has seven characters, so mid(7) is the token. An unknown token gives an empty
        // player id, which is refused like a missing one.
        if (authorization.startsWith("Bearer "))
            call.playerId = state.tokens.value(QString::fromUtf8(authorization.mid(7)));
        if (call.playerId.isEmpty())
            return refusal(401, "REQUEST_IS_MISSING_AUTHORIZED_HEADER", "The request carries no valid token");
    }
    if (!match.route->handler)
        return refusal(501, "NOT_IMPLEMENTED", "The sandbox has not built " + QString::fromUtf8(request.target));
    call.method = request.method;
    call.service = match.service->name;
    call.path = match.path;
    call.places = match.places;
    // Split before decoding, so that an encoded "&" or "=" stays part of its value. "a=1&b" gives
    // a with "1" and b with an empty text, as left(-1) keeps the whole pair.
    for (const QString& pair : query.split('&', Qt::SkipEmptyParts)) {
        const qsizetype equals = pair.indexOf('=');
        const auto decode = [](const QString& text) { return QUrl::fromPercentEncoding(text.toUtf8()); };
        call.query.append({decode(pair.left(equals)), equals < 0 ? QString() : decode(pair.mid(equals + 1))});
    }
    call.request = std::move(request);
    if (match.service->stateless) {
        // Drawing takes a while; the owner's clock must not wait for it.
        const Handler handler = match.route->handler;
        mutex.unlock();
        Answer answer = handler(call);
        mutex.lock();
        return answer;
    }
    // Runs with the mutex held. A handler that called a locking function of Server would lock it a
    // second time, which std::mutex does not allow.
    Answer answer = match.route->handler(call);
    // What commands and clock moves change is not written at once; it reaches the file with the
    // next such call or when the server ends.
    if (call.method != "GET")
        save();
    return answer;
}

void Server::Private::load()
{
    QFile file(stateFile);
    // Without a file name, or with a file that cannot be opened, the state begins anew in silence.
    // Only a file with unusable content gives a warning.
    if (!stateFile.isEmpty() && file.open(QIODevice::ReadOnly) && !state.restore(file.readAll()))
        qWarning("The sandbox begins anew: %s holds no state of it", qPrintable(stateFile));
}

void Server::Private::save() const
{
    if (stateFile.isEmpty())
        return;
    QDir().mkpath(QFileInfo(stateFile).path());
    QSaveFile file(stateFile);
    // QSaveFile writes beside the target and replaces it in commit(), so a failed write leaves the
    // previous state file whole. The permissions are narrowed before the content goes in.
    if (file.open(QIODevice::WriteOnly) && file.setPermissions(QFile::ReadOwner | QFile::WriteOwner)) {
        file.write(state.save());
        if (file.commit())
            return;
    }
    qWarning("The sandbox could not keep its state in %s: %s", qPrintable(stateFile), qPrintable(file.errorString()));
}

void Server::Private::setNow(const DateTime& now)
{
    // With 3600 seconds skipped, setting 12:00 gives 13:00. Only the command "advance" adds to
    // `skipped`; time moved by Server::advance() is not in it, so the next setNow() replaces that.
    state.now = now.toUtc() + TimeSpan::fromSeconds(state.skipped);
    releaseDue();
}

void Server::Private::advance(double seconds)
{
    state.now = state.now + TimeSpan::fromTicks(qRound64(seconds * TimeSpan::TicksPerSecond));
    releaseDue();
}

void Server::Private::releaseDue()
{
    // Stable, so that answers due at the same moment go out in the order in which they were held.
    // One due exactly now goes out too.
    std::stable_sort(held.begin(), held.end(), [](const Held& a, const Held& b) { return a.until < b.until; });
    auto next = held.begin();
    for (; next != held.end() && next->until <= state.now; ++next)
        next->reply.send(std::move(next->answer));
    held.erase(held.begin(), next);
}

int Server::Private::awaited() const
{
    return int(std::ranges::count_if(held, [](const Held& one) { return one.reply.isAwaited(); }));
}

QList<Server::Arrival> Server::Private::arrivalsOf(const QString& service) const
{
    QList<Arrival> list;
    std::copy_if(arrivals.begin(), arrivals.end(), std::back_inserter(list),
                 [&](const Arrival& arrival) { return service.isEmpty() || arrival.service == service; });
    return list;
}

int Server::Private::count(const QByteArray& method, const QString& service, const QString& pathPrefix) const
{
    // The recorded path includes the query, so a prefix may reach into it, as "/skills?id=". An
    // empty prefix fits every path.
    return int(std::count_if(arrivals.begin(), arrivals.end(), [&](const Arrival& arrival) {
        return (method.isEmpty() || arrival.method == method) && (service.isEmpty() || arrival.service == service)
               && arrival.path.startsWith(pathPrefix);
    }));
}

QString Server::Private::run(const QString& name, const QStringList& words, const QString& rest)
{
    using Kind = Misbehaviour::Kind;
    const auto order = [&](Kind kind) {
        const QString fault = misbehaviour.add(kind, words);
        return fault.isEmpty() ? QString("ok") : "error: " + fault;
    };
    if (name == "delay")
        return order(Kind::Delay);
    if (name == "fail")
        return order(Kind::Fail);
    if (name == "drop")
        return order(Kind::Drop);
    if (name == "garbage")
        return order(Kind::Garbage);
    if (name == "ok") {
        misbehaviour.clear();
        // Makes every held answer due now, so that releaseDue() sends them all without moving the
        // clock.
        for (Held& waiting : held)
            waiting.until = state.now;
        releaseDue();
        return "ok";
    }
    if (name == "advance") {
        bool isNumber = false;
        const double seconds = words.value(0).toDouble(&isNumber);
        if (!isNumber || !(seconds >= 0) || seconds > 1e10)
            return "error: 'advance' needs its seconds";
        // Noted as well as applied: without it the owner's next setNow() would take the skipped
        // time back.
        state.skipped += seconds;
        advance(seconds);
        return state.now.toString();
    }
    if (name == "set") {
        // Cut from the raw text and not from the words, because JSON may hold spaces that
        // splitting would lose.
        const QString fault = state.set(words.value(0), rest.section(' ', 1).trimmed().toUtf8());
        return fault.isEmpty() ? QString("ok") : "error: " + fault;
    }
    if (name == "keep") {
        kept.insert(words.value(0), state);
        return "ok";
    }
    if (name == "recall") {
        if (!kept.contains(words.value(0)))
            return "error: nothing was kept";
        // A copy, so that the same note can be recalled again. The current time and the skipped
        // seconds are put into it first; otherwise the clock would jump back, away from what the
        // held answers wait for.
        GameData back = kept[words.value(0)];
        back.now = state.now;
        back.skipped = state.skipped;
        static_cast<GameData&>(state) = std::move(back);
        return "ok";
    }
    if (name == "as")
        return actAs(state, words);
    if (name == "did")
        return countActions(state, words);
    if (name == "own")
        return ownVenues(state, words);
    if (name == "books")
        return books(state);
    if (name == "requests") {
        QString service, prefix;
        // Without words both texts stay empty, and every arrival is listed.
        if (QStringList place = words; !place.isEmpty() && !takeServicePath(place, service, prefix))
            return "error: no such service";
        QStringList lines;
        for (const Arrival& arrival : arrivalsOf(service)) {
            if (!arrival.path.startsWith(prefix))
                continue;
            lines.append(
                QString("%1 %2 %3 %4")
                    .arg(arrival.method, arrival.service, arrival.path, QString::fromUtf8(arrival.request.body))
                    .trimmed());
        }
        return lines.join('\n');
    }
    if (name == "count") {
        QString service, prefix;
        // Success means that a service followed the method, so words[0] below exists.
        if (QStringList place = words.mid(1); !takeServicePath(place, service, prefix))
            return "error: 'count' needs a method and a service";
        return QString::number(count(words[0].toUtf8(), service, prefix));
    }
    if (name == "held")
        return QString::number(awaited());
    if (name == "help")
        return "delay [METHOD] SERVICE[/PATH] SECONDS [times N]\n"
               "fail [METHOD] SERVICE[/PATH] STATUS [REASON] [afterwards] [times N]   without a reason, as a gateway "
               "fails\n"
               "drop [METHOD] SERVICE[/PATH] [afterwards] [times N]\n"
               "garbage [METHOD] SERVICE[/PATH] [afterwards] [times N]   afterwards: the call is carried out first\n"
               "ok                      behave again, and let go of what is held\n"
               "advance SECONDS         skip time; the owner's clock goes on from there\n"
               "set PATH JSON           as: set player/balance/cash 5\n"
               "set balance/PATH JSON   the game's configuration, as: set balance/refill/id/0/cash_refill_cost_divider "
               "500\n"
               "keep, recall [NAME]     note the state; go back to it, but not in time\n"
               "own N [shares S] [premium] [paperwork]   give the player the nearest venues\n"
               "books                   the player's money and shares\n"
               "did ACTION...           count for the player's tasks, as: did collectIncome useBoost\n"
               "as PERSON bid|offer|counter [AMOUNT]   what a townsperson does: an id, a first name or anybody\n"
               "as PERSON accept|reject\n"
               "requests [SERVICE[/PATH]]\n"
               "count METHOD SERVICE [PATH]\n"
               "held                    how many answers wait for the clock";
    return "error: no command '" + name + "'; try 'help'";
}

Server::Server() : Server(Options()) {}

Server::Server(const Options& options) : d(std::make_unique<Private>())
{
    // Requests wait until all is in place.
    const std::lock_guard lock(d->mutex);
    // The state is loaded before the clock is set, because setNow() adds state.skipped and must
    // have the last word on state.now.
    d->stateFile = options.stateFile;
    d->load();
    d->setNow(options.now.value_or(DateTime::fromUnixMilliseconds(QDateTime::currentMSecsSinceEpoch())));
    d->http = std::make_unique<HttpServer>(options.port, [this](HttpRequest request, const HttpServer::Reply& reply) {
        d->receive(std::move(request), reply);
    });
    // Needs the HTTP server, whose port is part of the address. address() and port() take no lock,
    // so they can be called while the constructor holds the mutex.
    d->state.pictures = address("PICTURES");
    const QString texts = options.textFolder.isEmpty() ? QString(Folders::TEXTS) : options.textFolder;
    addServices({d->routes, d->state, options.bundleFolder, texts, options.appVersion});
}

Server::~Server()
{
    {
        // Held answers are dropped unsent, and the state is saved while no request can change it.
        const std::lock_guard lock(d->mutex);
        d->closing = true;
        d->held.clear();
        d->save();
    }
    // Outside the lock, so that a request still waiting in receive() can get the mutex, see
    // `closing` and return.
    d->http.reset();
}

// Needs no lock: the HTTP server is set in the constructor and stays until the destructor.
quint16 Server::port() const { return d->http->port(); }

QString Server::address(const QString& service) const
{
    const Service* found = findService(service);
    return found ? QString("http://%1.localhost:%2%3").arg(found->host).arg(port()).arg(found->basePath) : QString();
}

QMap<QString, QString> Server::addresses() const
{
    QMap<QString, QString> table;
    for (const Service& service : services())
        table[service.name] = address(service.name);
    return table;
}

void Server::route(const QByteArray& method, const QString& service, const QString& pattern, Handler handler)
{
    const std::lock_guard lock(d->mutex);
    d->routes.add(method, service, pattern, std::move(handler));
}

QStringList Server::unbuiltCalls() const
{
    const std::lock_guard lock(d->mutex);
    return d->routes.unbuilt();
}

QString Server::command(const QString& line)
{
    const QString rest = line.trimmed();
    const QStringList words = rest.split(' ', Qt::SkipEmptyParts);
    const std::lock_guard lock(d->mutex);
    // Passes the words for simple arguments and the text after the name, with its inner spaces,
    // for those that need it.
    return d->run(words.value(0), words.mid(1), rest.section(' ', 1).trimmed());
}

DateTime Server::now() const
{
    const std::lock_guard lock(d->mutex);
    return d->state.now;
}

void Server::setNow(const DateTime& now)
{
    const std::lock_guard lock(d->mutex);
    d->setNow(now);
}

void Server::advance(double seconds)
{
    const std::lock_guard lock(d->mutex);
    d->advance(seconds);
}

QList<Server::Arrival> Server::arrivals(const QString& service) const
{
    const std::lock_guard lock(d->mutex);
    return d->arrivalsOf(service);
}

int Server::countRequests(const QByteArray& method, const QString& service, const QString& pathPrefix) const
{
    const std::lock_guard lock(d->mutex);
    return d->count(method, service, pathPrefix);
}

int Server::heldRequests() const
{
    const std::lock_guard lock(d->mutex);
    return d->awaited();
}

}  // namespace Sandbox
