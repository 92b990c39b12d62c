#pragma once
#include "core/session/touches.h"

// What the backend keeps for a player. Each Mirror names what it holds, each change what it touches.
namespace Game::Holds {
enum Held : Core::BackendCalls::Holdings {
    Money = 1 << 0,    // cash, coins, influence and contracts
    Shares = 1 << 1,   // venues with their shares, levels and works
    Rent = 1 << 2,     // to collect, to expect, and what raises it
    Level = 1 << 3,    // the player's, with the empire's value
    Profile = 1 << 4,  // name, country, picture
    Skills = 1 << 5,
    Cards = 1 << 6,
    Chest = 1 << 7,
    Tasks = 1 << 8,  // those of beginners and the challenges
    Auctions = 1 << 9,
    Offers = 1 << 10,
    Trends = 1 << 11,
    Agent = 1 << 12,
    Videos = 1 << 13,  // how many may still be watched
    Shop = 1 << 14,    // what is offered to this player alone
    Broker = 1 << 15,  // whether he can exchange, or until when not
};
}

// What each change of the backend's state touches. Here and nowhere else: a view refreshes nothing.
namespace Game::Touches {
using enum Holds::Held;
using Core::BackendCalls::Holdings;

// The player
constexpr Holdings BuySkill = Money | Skills | Rent | Profile;
constexpr Holdings RefillCash = Money | Tasks;
constexpr Holdings BoostRent = Money | Rent | Tasks;
constexpr Holdings UpdateProfile = Money | Profile;
constexpr Holdings ClaimBeginnersPrize = Money | Tasks;
constexpr Holdings ConfirmInvitation = Money | Shares | Cards | Level;

// Venues
constexpr Holdings BuyShares = Money | Shares | Rent | Level | Tasks;
constexpr Holdings PrintShares = BuyShares;
constexpr Holdings UsePrintingCard = BuyShares | Cards;
constexpr Holdings SellShares = Money | Shares | Rent | Level;
constexpr Holdings BuyUpgrade = Money | Shares | Rent;
constexpr Holdings UseUpgradeCard = Shares | Rent | Cards;
constexpr Holdings RaiseLevel = Money | Shares | Rent;
constexpr Holdings FinishLevel = RaiseLevel | Level;
constexpr Holdings FinishPaperwork = RaiseLevel;
constexpr Holdings HurryWorks = Shares | Videos | Tasks;  // for a video

// Rent
constexpr Holdings CollectRent = Money | Rent | Tasks;
constexpr Holdings DoubleRent = Money | Videos;
constexpr Holdings RecoverCash = Money | Rent;

// Rewards
constexpr Holdings CollectChest = Money | Cards | Chest | Tasks;
constexpr Holdings WatchForCoins = Money | Videos | Tasks;
constexpr Holdings WatchForInfluence = Money | Videos;
constexpr Holdings ClaimFreeBoost = Rent | Money | Videos | Tasks;
constexpr Holdings ClaimLevelReward = Money;
constexpr Holdings DoubleReward = Money | Videos;
constexpr Holdings ClaimChallenge = Tasks;
constexpr Holdings ClaimCheckpoint = Money | Shares | Rent | Level | Cards | Chest | Skills | Tasks;

// Trade
constexpr Holdings OfferAuction = Money | Shares | Auctions;
constexpr Holdings Bid = Money | Auctions;
constexpr Holdings MakeOffer = Money | Offers;
constexpr Holdings AcceptOffer = Money | Shares | Rent | Level | Offers;
constexpr Holdings AnswerOffer = Money | Offers;
constexpr Holdings ExchangeCurrency = Money | Broker;

// The agent and trends
constexpr Holdings SendAgent = Agent;
constexpr Holdings HurryAgent = Money | Agent;
constexpr Holdings HurryAgentByVideo = Agent | Videos | Tasks;
constexpr Holdings UseTravelCard = Agent | Cards;
constexpr Holdings UnlockTrend = Money | Trends;

// The bank
constexpr Holdings BuyContracts = Money;
constexpr Holdings BuyProduct = Money | Shares | Rent | Level | Skills | Cards | Shop;  // for real money

// What other players do to this one.
constexpr Holdings ByOthers = Money | Shares | Rent | Level | Auctions | Offers;
}  // namespace Game::Touches
