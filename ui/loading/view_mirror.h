#pragma once
#include "core/session/mirror.h"
#include "ui/navigation/popup/failure.h"

namespace UI {

// What a view alone shows of the backend. It asks while somebody listens, until it knows, and again when it may have
// changed; of a run of failures the player is told of the first.
//
//     UI::ViewMirror<BusyBroker> broker{[] { return service<IStockExchangeService>()->GetBrokerBusyStatus(…); },
//                                       Holds::Broker};
//     …
//     broker.subscribe([this](const BusyBroker& now) { show(now); }).untilHidden(this);
template <class T>
class ViewMirror : public BackendCalls::Mirror<T> {
public:
    template <class Ask>
    explicit ViewMirror(Ask ask, BackendCalls::Holdings holds = 0)
        : BackendCalls::Mirror<T>([this, ask] { return take(ask()); }, holds)
    {
    }

private:
    template <class Response>
    Engine::Task<> take(Engine::Task<Response> answer)
    {
        const Response response = co_await this->keep(answer);
        const bool hadFailed = std::exchange(m_fails, !response.HasNoErrors());
        if (m_fails && !hadFailed && !response.IsAborted)
            showFailure(response.Error);
    }

    bool m_fails = false;
};

}  // namespace UI
