/*
 * Declares the stateless converters between the backend's answers and the game's property records.
 * The methods are static and take their input as a reference to an optional, so they can be passed
 * straight to the backend calls as the conversion step, as SharesService does with ToBuyVenue. For
 * the property list, ToPortfolio comes first, and its result goes through Complete together with
 * the estimations and state views.
 */
#pragma once
#include "game/property/portfolio_service.h"
#include "server/models/ad_rewards.h"
#include "server/models/portfolio_card.h"
#include "server/models/shares.h"

namespace Property {

// From the backend's records to those that the game reads. A missing record is logged and gives nothing; dates come out
// in UTC.
struct ModelTransformations {
    // Binds to the caller's optional without copying it; a converter that returns its argument
    // makes the copy at that point.
    template <class T>
    using Maybe = const std::optional<T>&;
    using Properties = Game::IPortfolioService::Properties;
    using StateViews = Game::IPortfolioService::StateViewsByVenue;
    using RentEstimations = Engine::OrderedMap<Game::Portfolio::RentEstimation>;

    // Still without estimations and state views.
    static std::optional<Properties> ToPortfolio(Maybe<QList<Server::Portfolio::Property>> properties);
    // With what is known of each; the others are the player's all the same.
    static Properties Complete(Properties properties, Maybe<RentEstimations> estimations, Maybe<StateViews> stateViews);
    static std::optional<RentEstimations>
    ToRentEstimations(Maybe<QList<Server::Portfolio::RentEstimation>> estimations);
    // Keyed by venue id. An entry may hold a null level and an empty owned view, so both need a
    // test before use.
    static std::optional<StateViews> ToPropertyStateView(Maybe<Server::PropertyStateView::Root> views);
    static std::optional<Game::IPortfolioService::SharesByVenue>
    ToShares(Maybe<Engine::OrderedMap<Server::Shares::Share>> shares);
    static std::optional<QList<Game::Portfolio::LevelValuation>>
    ToPropertyLevels(Maybe<Engine::OrderedMap<qint32>> levels);
    // Returns a plain value, not an optional: text that it doesn't know means None.
    static Game::Portfolio::ShareholderTier ToShareholderTier(const QString& tier);

    static std::optional<Game::Portfolio::VenueDetails> ToVenueDetails(Maybe<Server::Portfolio::VenueDetails> details);
    static std::optional<QList<Game::Portfolio::ShareHolder>>
    ToShareholders(Maybe<QList<Server::Portfolio::ShareHolder>> holders);
    static std::optional<Game::ShareholdersTiers> ToShareholdersTiers(Maybe<Server::ShareholdersTiers> tiers);
    // Also gives nothing when the record is there but its tiers config is not.
    static std::optional<Game::Portfolio::PortfolioConfig>
    ToPortfolioConfig(Maybe<Server::Portfolio::PortfolioConfig> config);
    static std::optional<QList<Game::Portfolio::Upgrade>> ToUpgrades(Maybe<QList<Server::Portfolio::Upgrade>> upgrades);
    // The card's parts can be empty one by one; a present card doesn't mean that all of them
    // arrived.
    static std::optional<Game::GetPortfolioCard> ToGetPortfolioCard(Maybe<Server::GetPortfolioCard::Root> card);
    static std::optional<Game::Portfolio::PropertyDetails>
    ToPropertyInfo(Maybe<Server::Portfolio::PropertyDetails> details);

    static std::optional<Game::Portfolio::BuyVenue> ToBuyVenue(Maybe<Server::Portfolio::BuyVenue> answer);
    static std::optional<Game::Sell> ToSell(Maybe<Server::Sell> answer);
    static std::optional<Game::Portfolio::BuyUpgrade> ToBuyUpgrade(Maybe<Server::Portfolio::BuyUpgrade> answer);
    // Leaves the length as text.
    static std::optional<Game::PostLevelUp::LevelUp> ToLevelUp(Maybe<Server::PostLevelUp::LevelUp> answer);
    static std::optional<Game::Portfolio::DoubleRent> ToDoubleRent(Maybe<Server::Portfolio::DoubleRent> answer);
    static std::optional<Game::Portfolio::PostDoubleRent> ToPostDoubleRent(Maybe<Server::AdRewardAnswer> answer);
};

}  // namespace Property
