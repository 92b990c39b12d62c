#include "core/session/backend_change.h"

#include "core/session/calling_player.h"
#include "core/session/second_look.h"
#include "engine/reactive/patience.h"
#include "server/client/shared_gets.h"

namespace Core::BackendCalls {
namespace {

constexpr double SECONDS_TO_BOOK = 0.25;
constexpr double SECONDS_TO_BOOK_SLOWLY = 3;

// What orders without an answer may still touch.
Holdings awaited = 0;

Engine::Task<> touchLater(Holdings what, quint64 since, double seconds)
{
    co_await Engine::delay(seconds);
    touch(what, std::min(since, lastQuestion()));
    if (!looksTwice())
        co_return;
    // Whoever asked right away may have heard of the time before. What was asked for later is left alone.
    const Engine::Task<bool> slowly = Engine::delay(SECONDS_TO_BOOK_SLOWLY);
    co_await Engine::delay(1);
    const quint64 early = lastQuestion();
    co_await slowly;
    touch(what, early);
}

Engine::Task<> runSteps(Afterwards afterwards)
{
    const Engine::Clock& clock = Engine::Clock::instance();
    const std::chrono::duration<double> begun = clock.steady();
    co_await Engine::delay(afterwards.Wait);
    // The steps join no answer that still tells of the time before: a purchase in the store goes past the connection,
    // which would see to it.
    Server::SharedGets::Instance().CloseAll();
    // What the steps read is up to date; without steps, only what is read after the backend has booked it.
    const quint64 since = afterwards.Steps.empty() ? std::numeric_limits<quint64>::max() : lastQuestion();
    for (const std::vector<Refresh>& step : afterwards.Steps) {
        std::vector<Engine::Task<>> running;
        for (const Refresh& one : step)
            running.push_back(one.Run());
        co_await Engine::whenAll(std::move(running));
    }
    const std::chrono::duration<double> passed = clock.steady() - begun;
    touchLater(afterwards.Touched, since, SECONDS_TO_BOOK - passed.count());
}

}  // namespace

bool& looksTwice()
{
    static bool looks = true;
    return looks;
}

Server::ErrorResponse noAnswer()
{
    Server::ErrorResponse error(QStringLiteral("No answer came"));
    error.Subcode = QStringLiteral("NO_ANSWER");
    return error;
}

Engine::Task<> lookOn(Holdings what)
{
    static int latest = 0;
    if (!looksTwice())
        co_return;
    awaited |= what;
    const int own = ++latest;
    const QString player = callingPlayer().value();
    for (const double pause : {10, 20, 30}) {
        co_await Engine::delay(pause);
        if (own != latest)
            co_return;
        if (player == callingPlayer().value())
            touch(awaited);
    }
    awaited = 0;
}

void lookNow()
{
    if (awaited)
        touch(awaited);
}

Engine::Task<> Refresh::Run() const
{
    try {
        co_await start();
    } catch (const std::exception&) {
        Engine::MainLoop::logError("refreshing after a change", std::current_exception());
    }
}

Refresh soon(const Refresh& fetch)
{
    return [fetch] { return Engine::endsWithin(fetch.Run(), Afterwards::SHORT_PATIENCE); };
}

Engine::Task<> refresh(Afterwards afterwards)
{
    const std::optional<double> patience = afterwards.Patience;
    const Holdings touched = afterwards.Touched;
    const quint64 since = lastQuestion();
    const Engine::Task<> steps = runSteps(std::move(afterwards));
    if (patience)
        co_await Engine::endsWithin(steps, *patience);
    else
        co_await steps;
    // What is shown next need not wait for the steps that a slow one holds up.
    if (!steps.isDone())
        touch(touched, since);
}

}  // namespace Core::BackendCalls
