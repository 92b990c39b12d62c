#pragma once
#include "http/route_table.h"
#include "state/economy.h"

namespace Sandbox {

// What a service works with.
struct Backend {
    RouteTable& routes;
    GameState& state;
    QString bundleFolder;
    QString textFolder;
    QString appVersion;
};

// Adds the calls of one service. A handler takes the call, and also the player who made it where it asks for one.
class ServiceRoutes {
public:
    ServiceRoutes(Backend& backend, const char* service) : m_backend(backend), m_service(service) {}

    template <class F> void get(const char* pattern, F handler) { add("GET", pattern, std::move(handler)); }
    template <class F> void post(const char* pattern, F handler) { add("POST", pattern, std::move(handler)); }
    template <class F> void put(const char* pattern, F handler) { add("PUT", pattern, std::move(handler)); }
    template <class F> void remove(const char* pattern, F handler) { add("DELETE", pattern, std::move(handler)); }

private:
    template <class F> void add(const char* method, const char* pattern, F handler)
    {
        if constexpr (std::is_invocable_v<F, const Call&, Player&>) {
            GameState& state = m_backend.state;
            m_backend.routes.add(method, m_service, pattern, [&state, handler](const Call& call) -> Answer {
                Player& player = state.players[call.playerId];
                finishDue(state, player);
                return handler(call, player);
            });
        } else {
            m_backend.routes.add(method, m_service, pattern, std::move(handler));
        }
    }

    Backend& m_backend;
    const char* m_service;
};

void addConfigs(Backend& backend);
void addTranslations(Backend& backend);
void addBundles(Backend& backend);
void addAuthentication(Backend& backend);
void addPlayer(Backend& backend);
void addPictures(Backend& backend);
void addTiles(Backend& backend);

inline void addServices(Backend backend)
{
    for (auto* add : {addConfigs, addTranslations, addBundles, addAuthentication, addPlayer, addPictures, addTiles})
        add(backend);
}

// The lists of skills, achievements and so on, as data/balance.json has them.
const Json& balanceData();

// An answer without content.
inline Answer done() { return {}; }
Answer noVenue(const QString& id);
Answer notEnough(const QString& what);

}  // namespace Sandbox
