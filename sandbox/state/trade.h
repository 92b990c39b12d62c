#pragma once
#include "sandbox/http/call.h"
#include "sandbox/state/economy.h"

// Shares and rewards that change hands.
namespace Sandbox {

const Bid* topBid(const Auction& auction);
// Whether the portfolio has a place for the venue. Auctions that the player leads keep theirs.
std::optional<Answer> refuseVenue(const GameState& state, const Player& player, const QString& venueId);
// Why the player cannot get these shares of the venue, leaving the price aside.
std::optional<Answer> refuseShares(const GameState& state, const Player& player, const Venue& venue, qint64 shares);
// Takes the price of the shares, or answers what is short and takes nothing.
std::optional<Answer> payForShares(const GameState& state, Player& player, const Venue& venue, qint64 shares,
                                   qint64 extraCoins = 0);
// Gives the shares and starts the paperwork.
Holding& giveShares(GameState& state, Player& player, const Venue& venue, qint64 shares, qint64 paidCash = 0,
                    bool withPaperwork = true);
void takeShares(GameState& state, Player& player, const QString& venueId, qint64 shares);

// "cash", "coins" or "coin", and "influence"; false for anything else.
bool grantCurrency(Player& player, const QString& currency, qint64 amount);
// A card of the inventory: "travel", "upgrade" or "printing". Its duration, such as "P7D", is the one the player is
// told.
void grantCard(const GameState& state, Player& player, const QString& kind, int uses, const QString& duration,
               qint64 shares = 0);

// An entry of the player's activity feed.
void note(const GameState& state, Player& player, const QString& type, const OrderedMap<QString>& params);
void noteShares(const GameState& state, Player& player, const QString& type, const Venue& venue, qint64 shares,
                qint64 cash);

Json paperworkRecord(const GameState& state, const Holding& holding);

}  // namespace Sandbox
