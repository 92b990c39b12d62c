#pragma once
#include "core/session/backend_events.h"
#include "core/session/game_session.h"
#include "core/session/order.h"
#include "core/session/touches.h"
#include "engine/async/task.h"
#include "server/models/error_response.h"

#include <functional>
#include <optional>
#include <vector>

namespace Core::BackendCalls {

// A fetch that brings a model up to date: a method of any service that takes only a token, or a function that starts
// one.
class Refresh {
public:
    template <class Service, class T>
    Refresh(Engine::Task<T> (Service::*fetch)(Engine::CancellationToken))
        : start([fetch] {
              Service* const service = GameSession::Game->GetService<Service>();
              return service ? outcomeOf((service->*fetch)({})) : nothing();
          })
    {
    }
    template <class F>
        requires requires(F f) { f().isDone(); }
    Refresh(F fetch) : start([fetch] { return outcomeOf(fetch()); })
    {
    }

    // What goes wrong is told to the log alone: the change has its own result.
    Engine::Task<> Run() const;

private:
    template <class T>
    static Engine::Task<> outcomeOf(Engine::Task<T> task)
    {
        static_cast<void>(co_await task);
    }
    static Engine::Task<> nothing() { co_return; }
    std::function<Engine::Task<>()> start;
};

// What follows the answer to a change.
struct Afterwards {
    enum class When { Always, AfterSuccess };
    // For what is the player's already: he need not watch a loader until a slow backend has told his balance.
    static constexpr double SHORT_PATIENCE = 3;

    double Wait = 0.25;  // seconds that the backend needs to book it
    // One step after the other; the refreshes of a step run side by side, started in their order.
    std::vector<std::vector<Refresh>> Steps;
    When Only = When::Always;
    // Seconds after which the result comes although the steps go on.
    std::optional<double> Patience;
    // What the change may have touched, whatever became of its answer. Whoever holds or shows it and was not refreshed
    // by the steps loads it again.
    Holdings Touched = 0;
};

// A refresh that holds up the next step and the result for a short while only, in a step whose others they need.
Refresh soon(const Refresh& fetch);

// The wait and the steps, and then the word of what was touched.
Engine::Task<> refresh(Afterwards afterwards);

// What a player reads about a change of which nobody knows whether it was carried out.
Server::ErrorResponse noAnswer();
// An overloaded backend may book it after all: what it touches is looked at for another minute. The next such change
// begins that minute anew, for both.
Engine::Task<> lookOn(Holdings what);
// Within that minute, for a player who goes to see whether it went through.
void lookNow();

namespace Detail {
template <class Send>
auto carryOut(Engine::CancellationToken token, Send send, Afterwards afterwards) -> decltype(send(token))
{
    auto response = co_await send(token.asOfNow());
    if (response.IsAborted)  // nothing was sent, for a caller that had gone before
        afterwards.Touched = 0;
    // It may have been carried out: a player who is told to try again would pay twice.
    else if (!response.HasNoErrors() && (!response.Error || response.StatusCode() >= 500)) {
        response.Error = noAnswer();
        lookOn(afterwards.Touched);
    }
    if (afterwards.Only == Afterwards::When::Always || response.HasNoErrors())
        co_await refresh(std::move(afterwards));
    else
        refresh({.Wait = 0, .Touched = afterwards.Touched});
    // Together with the result, so that it is told once though another view waits for the same order.
    if (!response.HasNoErrors() && !response.IsAborted && token.isCancelled())
        BackendEvents::Untold().raise(response.Error);
    co_return response;
}
}  // namespace Detail

// The one way to send what spends or moves something: once for each order, however often the player presses for it
// meanwhile. Once sent, the request runs to its end whatever happens to the token; then come the wait and the
// refreshes, and only then the result. What else it has touched follows by itself. When the token fires meanwhile, a
// failure is told all the same. `send` is called at once, with the token to use.
//
//     return BackendCalls::change(
//         {"refill", coins}, token,
//         [&](auto sure) { return BackendCalls::post<RefillResponse>(address, body, sure, ToBalance); },
//         {.Steps = {{&IPlayerService::UpdateBalance, &IQuestsService::GetBeginnerTasks}, {[this] { return GetRent({});
//         }}}});
template <class Send>
auto change(const Order& order, const Engine::CancellationToken& token, Send send, const Afterwards& afterwards,
            Keep keep = Keep::Nothing)
{
    const auto make = [&] { return Detail::carryOut(token, send, afterwards); };
    return order.isEmpty() ? make() : once(order, make, keep);
}

}  // namespace Core::BackendCalls
