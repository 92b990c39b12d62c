#pragma once
#include "engine/web/web_request.h"

#include <map>
#include <memory>

namespace Server {

// Sends requests; who asks for the same thing at the same time gets the same answer. A GET joins an equal one that is
// under way, unless that one may tell of the time before a change: one that was sent or answered since, or that
// somebody has heard of.
class SharedGets {
public:
    static SharedGets& Instance();

    Engine::Task<Engine::WebAnswer> Send(Engine::WebRequest request);
    // Something has changed at the backend: nobody joins what is under way.
    void CloseAll();

private:
    SharedGets() = default;
    struct Flight;
    Engine::Task<Engine::WebAnswer> change(Engine::WebRequest request);
    static Engine::Task<> fly(std::shared_ptr<Flight> flight, Engine::WebRequest request);

    std::map<QByteArray, std::weak_ptr<Flight>> flights;
};

}  // namespace Server
