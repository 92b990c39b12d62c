#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

#include <QString>

#include <set>

namespace UI {

class ScreensController;

}  // namespace UI
namespace Server {
class Connection;
}
namespace Server {
class IHttpRequest;
}
namespace Server {
struct IHttpResponse;
}

namespace UI {

// Tells when the program is paused, from a hidden object of its own.
class PerformanceTraceStateReporter : public Engine::Behaviour {
    Q_OBJECT

public:
    using Engine::Behaviour::Behaviour;
    Engine::Event<bool> OnPause;

protected:
    void onPauseChanged(bool paused) override { OnPause.raise(paused); }
};

// Measures every request to the backend and how long each screen stays open. A pause ends all measurements.
class PerformanceTraceListener : public Engine::Owner {
public:
    static PerformanceTraceListener& Instance();

    // Follows the session's connection, and the navigator from its first moment.
    void Initialize();
    void Dispose();

private:
    void onRequest(Server::IHttpRequest& request);
    void onResponse(const Server::IHttpResponse& response);
    void onNavigator(ScreensController* navigator);
    void onScreenWillOpen(int screen);
    void onScreenWillClose(int screen);
    void onPause(bool paused);

    Server::Connection* _connection = nullptr;
    Engine::Ref<PerformanceTraceStateReporter> _stateReporter;
    std::set<QString> measuredRequests;  // by id; others were sent before anybody listened
};

}  // namespace UI
