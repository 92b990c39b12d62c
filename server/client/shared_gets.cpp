/*
 * Lets GETs that ask for the same thing at the same time share one web request. Send looks up a
 * flight by a key made from the request, or starts one, and adds the caller to it; fly sends the
 * request and hands its answer to the callers still aboard. The coroutine of fly owns the flight
 * while the map holds weak pointers, so a finished flight expires by itself. Other methods pass
 * through change, which shuts the current flights to newcomers before and after sending.
 */
#include "server/client/shared_gets.h"

#include "engine/async/main_loop.h"

namespace Server {
namespace {

// All that decides about the answer.
QByteArray nameOf(const Engine::WebRequest& request)
{
    // The timeout is not part of the name, so a caller who joins waits under the timeout of the
    // request that started the flight.
    QByteArray name = request.address + '\n' + QByteArray::number(request.maximumSize);
    for (const auto* const headers : {&request.headers, &request.backendHeaders}) {
        // This line break keeps the two lists apart: A:1 gives "A:1\n\n" as an own header, but
        // "\nA:1\n" as a backend header.
        name += '\n';
        for (const Engine::WebHeader& header : *headers)
            name += header.name + ':' + header.value + '\n';
    }
    return name;
}

}  // namespace

struct SharedGets::Flight {
    struct Caller {
        Engine::TaskSource<Engine::WebAnswer> source;
        Engine::Life::Link leaving;
    };

    // Who has left hears of it in the next frame; with the last one the request ends.
    void Leave(int id)
    {
        const auto caller = callers.find(id);
        if (caller == callers.end())
            return;
        // The last caller stays in the map, so that fly still hands him the answer with which the
        // cancelled request ends. Closing the flight first keeps new GETs from joining it.
        if (callers.size() == 1) {
            isOpen = false;
            end.cancel();
            return;
        }
        Engine::MainLoop::instance().nextFrame([source = caller->second.source] {
            Engine::WebAnswer aborted;
            aborted.failure = Engine::WebFailure::Aborted;
            source.set(aborted);
        });
        callers.erase(caller);
    }

    bool isOpen = true;
    Engine::CancellationSource end;
    std::map<int, Caller> callers;
    int lastId = 0;
};

SharedGets& SharedGets::Instance()
{
    static SharedGets gets;
    return gets;
}

Engine::Task<Engine::WebAnswer> SharedGets::Send(Engine::WebRequest request)
{
    if (request.method != "GET")
        return change(std::move(request));
    if (request.token.isCancelled())
        return Engine::WebRequests::instance().send(std::move(request));

    // The caller's token is swapped for the flight's own, or one caller who cancels would end the
    // request for all who joined.
    const Engine::CancellationToken token = std::exchange(request.token, {});
    std::weak_ptr<Flight>& known = flights[nameOf(request)];
    std::shared_ptr<Flight> flight = known.lock();
    if (!flight || !flight->isOpen) {
        flight = std::make_shared<Flight>();
        known = flight;
        request.token = flight->end.token();
        fly(flight, std::move(request));
        // The new entry survives this sweep because the local pointer still holds its flight.
        std::erase_if(flights, [](const auto& entry) { return entry.second.expired(); });
    }
    const int id = ++flight->lastId;
    Flight::Caller& caller = flight->callers[id];
    caller.leaving = token.onCancel([joined = std::weak_ptr(flight), id] {
        if (const auto flight = joined.lock())
            flight->Leave(id);
    });
    return caller.source.task();
}

Engine::Task<Engine::WebAnswer> SharedGets::change(Engine::WebRequest request)
{
    CloseAll();
    const Engine::WebAnswer answer = co_await Engine::WebRequests::instance().send(std::move(request));
    CloseAll();
    co_return answer;
}

Engine::Task<> SharedGets::fly(std::shared_ptr<Flight> flight, Engine::WebRequest request)
{
    const Engine::WebAnswer answer = co_await Engine::WebRequests::instance().send(std::move(request));
    flight->isOpen = false;
    // The callers are moved out first, so that a Leave from code that an answer wakes can't change
    // the map during the loop.
    auto callers = std::exchange(flight->callers, {});
    for (auto& [id, caller] : callers) {
        caller.leaving.cut();
        caller.source.set(answer);
    }
}

// Flights under way go on and answer those who have already joined, since fly holds them.
void SharedGets::CloseAll() { flights.clear(); }

}  // namespace Server
