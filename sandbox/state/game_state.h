#pragma once
#include "sandbox/http/json_building.h"
#include "sandbox/state/player.h"
#include "sandbox/state/venues.h"

#include <QMap>

namespace Sandbox {

struct Bid {
    QString id;
    QString bidder;
    qint64 amount = 0;
    DateTime at;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("bidder", model.bidder);
        field("amount", model.amount);
        field("at", model.at);
    }
};

struct Auction {
    QString id;
    bool featured = false;
    QString sellerId;
    QString venueId;
    qint64 shares = 0;
    int level = 1;  // to which the seller has built the venue
    DateTime start;
    DateTime end;
    qint64 minimumBid = 0;
    QList<Bid> bids;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("featured", model.featured);
        field("sellerId", model.sellerId);
        field("venueId", model.venueId);
        field("shares", model.shares);
        field("level", model.level);
        field("start", model.start);
        field("end", model.end);
        field("minimumBid", model.minimumBid);
        field("bids", model.bids);
    }
};

struct Offer {
    QString id;
    QString sellerId;
    QString buyerId;
    QString venueId;
    qint64 shares = 0;
    qint64 amount = 0;
    bool isCounterOffer = false;
    DateTime made;
    DateTime activeUntil;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("sellerId", model.sellerId);
        field("buyerId", model.buyerId);
        field("venueId", model.venueId);
        field("shares", model.shares);
        field("amount", model.amount);
        field("isCounterOffer", model.isCounterOffer);
        field("made", model.made);
        field("activeUntil", model.activeUntil);
    }
};

// Everything that calls can change, and the time: what is saved, and what commands may set.
struct GameData {
    DateTime now;
    double skipped = 0;  // seconds that commands moved the clock ahead of its owner's
    OrderedMap<Player> players;
    QString currentPlayer;                 // who signed in last: "player" in commands
    std::optional<Position> lastPosition;  // where venues were last asked for
    OrderedMap<qint64> printedShares;      // by venue, beside those it had from the start
    OrderedMap<qint64> townShares;         // by venue: what townspeople bought at auctions, less what they sold there
    OrderedMap<OrderedMap<qint64>> offeredShares;  // the same for offers, by venue and townsperson
    QList<Auction> auctions;
    QList<Offer> offers;
    QStringList blueprints = {"offer_trio",
                              "offer_single"};  // templates of the personal offers that the bank is told to show
    QStringList withdrawnProducts;              // that the store has no record of, beside those without a price
    QStringList unlistedPacks;                  // starter packs whose content is not told
    OrderedMap<QString> grantedPurchases;       // the store's, with what was answered
    bool newProfilesComplete = false;           // for scripts: new accounts skip the registration
    int minimumVersion = 1;                     // of the client that the backend still serves
    OrderedMap<Json> balance;                   // changes to the game's configuration, by the way to each value
    double venuesReach = 450;                   // metres around the player in which venues are told
    double density = 1;                         // how many times nearer to the town's centre they are said to be
    int townAuctions = 6;                       // of townspeople, at any time
    QMap<QString, QString> tokens;              // token -> player
    QMap<QString, QString> identities;          // an identity provider's token -> player
    static void Fields(auto& model, auto& field)
    {
        field("now", model.now);
        field("skipped", model.skipped);
        field("players", model.players);
        field("currentPlayer", model.currentPlayer);
        field("lastPosition", model.lastPosition);
        field("printedShares", model.printedShares);
        field("townShares", model.townShares);
        field("offeredShares", model.offeredShares);
        field("auctions", model.auctions);
        field("offers", model.offers);
        field("blueprints", model.blueprints);
        field("withdrawnProducts", model.withdrawnProducts);
        field("unlistedPacks", model.unlistedPacks);
        field("grantedPurchases", model.grantedPurchases);
        field("newProfilesComplete", model.newProfilesComplete);
        field("minimumVersion", model.minimumVersion);
        field("balance", model.balance);
        field("venuesReach", model.venuesReach);
        field("density", model.density);
        field("townAuctions", model.townAuctions);
        field("tokens", model.tokens);
        field("identities", model.identities);
    }
};

// The world that all services share. Whoever uses it holds the server's lock.
class GameState : public GameData {
public:
    const Venues venues;
    QString pictures;  // address of the pictures' host

    // A new guest, with what a new player starts with.
    Player& addPlayer();
    // A new token for the player.
    QString signIn(const QString& playerId);

    // Changes one value by its path, as "player/balance/cash". Answers what was wrong, or nothing.
    QString set(const QString& path, const QByteArray& json);
    // The game's configuration with what "set balance/..." has changed.
    Json changed(Json configuration) const;

    QByteArray save() const;
    // False when the text is no saved state; nothing changes then.
    bool restore(const QByteArray& text);
};

// A new random id: 32 hexadecimal digits.
QString randomId();

}  // namespace Sandbox
