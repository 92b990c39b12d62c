#pragma once
#include "sandbox/http/route_table.h"
#include "sandbox/state/data_file.h"
#include "sandbox/state/economy.h"

namespace Sandbox {

// What a service works with.
struct Backend {
    RouteTable& routes;
    GameState& state;
    QString bundleFolder;
    QString textFolder;
    QString appVersion;
};

// What has happened since the last call. Every call of a player begins with them, so that shares won at an auction are
// in the portfolio without a look at the marketplace.
void letAuctionsRun(GameState& state);
void letOffersAge(GameState& state);

// Adds the calls of one service. A handler takes the call, or what it needs of the shared state, the call and the
// player who made it, in this order.
class ServiceRoutes {
public:
    ServiceRoutes(Backend& backend, const char* service) : m_backend(backend), m_service(service) {}

    template <class F>
    void get(const QByteArray& pattern, F handler)
    {
        add("GET", pattern, std::move(handler));
    }
    template <class F>
    void post(const QByteArray& pattern, F handler)
    {
        add("POST", pattern, std::move(handler));
    }
    template <class F>
    void put(const QByteArray& pattern, F handler)
    {
        add("PUT", pattern, std::move(handler));
    }
    template <class F>
    void remove(const QByteArray& pattern, F handler)
    {
        add("DELETE", pattern, std::move(handler));
    }

private:
    template <class F>
    void add(const char* method, const QByteArray& pattern, F handler)
    {
        if constexpr (std::is_invocable_v<F, const Call&>)
            m_backend.routes.add(method, m_service, pattern, std::move(handler));
        else
            m_backend.routes.add(method, m_service, pattern,
                                 [&state = m_backend.state, handler](const Call& call) -> Answer {
                                     letAuctionsRun(state);
                                     letOffersAge(state);
                                     Player& player = state.players[call.playerId];
                                     finishDue(state, player);
                                     if constexpr (std::is_invocable_v<F, const Call&, Player&>)
                                         return handler(call, player);
                                     else if constexpr (std::is_invocable_v<F, GameState&, Player&>)
                                         return handler(state, player);
                                     else
                                         return handler(state, call, player);
                                 });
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
void addVenues(Backend& backend);
void addPortfolio(Backend& backend);
void addDevelopment(Backend& backend);
void addShares(Backend& backend);
void addProfit(Backend& backend);
void addAgent(Backend& backend);
void addTrends(Backend& backend);
void addQuests(Backend& backend);
void addChests(Backend& backend);
void addRewards(Backend& backend);
void addMarketplace(Backend& backend);
void addOffers(Backend& backend);
void addStockExchange(Backend& backend);
void addBank(Backend& backend);
void addStore(Backend& backend);
void addLootboxes(Backend& backend);
void addSocial(Backend& backend);

inline void addServices(Backend backend)
{
    for (auto* add : {addConfigs, addTranslations,  addBundles,   addAuthentication, addPlayer,    addPictures,
                      addTiles,   addVenues,        addPortfolio, addDevelopment,    addShares,    addProfit,
                      addAgent,   addTrends,        addQuests,    addChests,         addRewards,   addMarketplace,
                      addOffers,  addStockExchange, addBank,      addStore,          addLootboxes, addSocial})
        add(backend);
}

// "as PERSON DEED …": what a townsperson does to the player who signed in last. PERSON is an id, a first name, or
// "anybody". Each answers "ok", or what was wrong.
QString actAs(GameState& state, const QStringList& words);
// In the first auction that the player leads or sells in; without an amount, the least that is taken.
QString bidAs(GameState& state, const Player& player, const QString& personId, std::optional<qint64> amount);
// For a quarter of the player's first holding that is free; without an amount, a fifth above its value.
QString offerAs(GameState& state, Player& player, const QString& personId, std::optional<qint64> amount);
// "accept", "reject" or "counter" the player's offer that waits for this person; for whomever, without an id.
QString answerAs(GameState& state, Player& player, const QString& personId, const QString& deed,
                 std::optional<qint64> amount);

// The texts for the data: key -> [English, German, Arabic].
const Json& textData();

// An answer without content.
inline Answer done() { return {}; }
Answer noVenue(const QString& id);
Answer noPosition();
// None when the numbers are no position on the earth.
std::optional<Position> positionOf(const QString& latitude, const QString& longitude);
std::optional<Position> checked(const Position& position);
Answer noCard();
// The player's card, while it can still be used.
Card* usableCard(const GameState& state, Player& player, const QString& id, const QString& kind);
Answer notEnough(const QString& what);

}  // namespace Sandbox
