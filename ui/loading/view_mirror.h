#pragma once
#include "core/session/mirror.h"
#include "ui/navigation/popup/failure.h"

namespace UI {

// The outcome of an answer, with what `part` takes from its content.
template <class T, class Response, class Part>
Server::HttpResponseWithContent<T> partOf(const Response& answer, Part part)
{
    Server::HttpResponseWithContent<T> result(answer);
    result.Error = answer.Error;
    if (answer.Content)
        result.SetContent(part(*answer.Content));
    return result;
}

// What a view alone shows of the backend. It asks while somebody listens, until it knows, and again when it may have
// changed; of a run of failures the player is told of the first, unless something is known that stays in sight.
//
//     UI::ViewMirror<BusyBroker> broker{[] { return service<IStockExchangeService>()->GetBrokerBusyStatus(…); },
//                                       Holds::Broker};
//     …
//     broker.Subscribe([this](const BusyBroker& now) { show(now); }).untilHidden(this);
template <class T>
class ViewMirror : public Core::BackendCalls::Mirror<T> {
public:
    template <class Ask>
    explicit ViewMirror(Ask ask, Core::BackendCalls::Holdings holds = 0)
        : Core::BackendCalls::Mirror<T>([this, ask] { return take(ask()); }, holds)
    {
    }
    // For a part of the answer. Where `part` finds none, the answer counts as a failure.
    template <class Ask, class Part>
        requires(!std::convertible_to<Part, Core::BackendCalls::Holdings>)
    ViewMirror(Ask ask, Part part, Core::BackendCalls::Holdings holds = 0)
        : Core::BackendCalls::Mirror<T>([this, ask, part] { return take(only(ask(), part)); }, holds)
    {
    }

private:
    template <class Response, class Part>
    Engine::Task<Server::HttpResponseWithContent<T>> only(Engine::Task<Response> answer, Part part)
    {
        co_return partOf<T>(co_await answer, part);
    }
    template <class Response>
    Engine::Task<> take(Engine::Task<Response> answer)
    {
        const Response response = co_await this->Keep(answer);
        const bool hadFailed = std::exchange(m_fails, !response.HasNoErrors());
        if (m_fails && !hadFailed && !response.IsAborted && !this->HasValue())
            showFailure(response.Error);
    }

    bool m_fails = false;
};

}  // namespace UI
