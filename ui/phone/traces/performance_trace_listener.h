#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

#include <QString>

#include <set>

class ScreensController;
namespace Server {
class Connection;
}
namespace Server::Request {
class IHttpRequest;
}
namespace Server::Response {
struct IHttpResponse;
}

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
    void OnRequest(Server::Request::IHttpRequest& request);
    void OnResponse(const Server::Response::IHttpResponse& response);
    void OnNavigator(ScreensController* navigator);
    void OnScreenWillOpen(int screen);
    void OnScreenWillClose(int screen);
    void onPause(bool paused);

    Server::Connection* _connection = nullptr;
    Engine::Ref<PerformanceTraceStateReporter> _stateReporter;
    std::set<QString> measuredRequests;  // by id; others were sent before anybody listened
};
