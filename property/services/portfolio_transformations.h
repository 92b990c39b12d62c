#pragma once
#include "game/property/portfolio_service.h"
#include "server/models/ad_rewards.h"
#include "server/models/portfolio_card.h"
#include "server/models/shares.h"

namespace Services::Portfolio {

// From the backend's records to those that the game reads. A missing record is logged and gives nothing; dates come out
// in UTC.
struct ModelTransformations {
    template <class T>
    using Maybe = const std::optional<T>&;
    using Properties = IPortfolioService::Properties;
    using StateViews = IPortfolioService::StateViewsByVenue;

    // A property whose venue has no estimation or no state view is logged and left out.
    static std::optional<Properties> ToPortfolio(Maybe<QList<Server::Models::Portfolio::Property>> properties,
                                                 Maybe<QList<Models::Portfolio::RentEstimation>> estimations,
                                                 Maybe<StateViews> stateViews);
    static std::optional<Properties> ToPortfolio(Maybe<QList<Server::Models::Portfolio::Property>> properties,
                                                 Maybe<StateViews> stateViews);
    static std::optional<QList<Models::Portfolio::RentEstimation>>
    ToRentEstimations(Maybe<QList<Server::Models::Portfolio::RentEstimation>> estimations);
    static std::optional<StateViews>
    ToPropertyStateView(Maybe<Server::Models::Portfolio::PropertyStateView::Root> views);
    static std::optional<IPortfolioService::SharesByVenue>
    ToShares(Maybe<Engine::OrderedMap<Server::Models::Shares::Share>> shares);
    static std::optional<QList<Models::Portfolio::LevelValuation>>
    ToPropertyLevels(Maybe<Engine::OrderedMap<qint32>> levels);
    static Models::Portfolio::ShareholderTier ToShareholderTier(const QString& tier);

    static std::optional<Models::Portfolio::VenueDetails>
    ToVenueDetails(Maybe<Server::Models::Portfolio::VenueDetails> details);
    static std::optional<QList<Models::Portfolio::ShareHolder>>
    ToShareholders(Maybe<QList<Server::Models::Portfolio::ShareHolder>> holders);
    static std::optional<Models::Portfolio::ShareholdersTiers::ShareholdersTiers>
    ToShareholdersTiers(Maybe<Server::Models::Portfolio::ShareholdersTiers::ShareholdersTiers> tiers);
    static std::optional<Models::Portfolio::PortfolioConfig>
    ToPortfolioConfig(Maybe<Server::Models::Portfolio::PortfolioConfig> config);
    static std::optional<QList<Models::Portfolio::Upgrade>>
    ToUpgrades(Maybe<QList<Server::Models::Portfolio::Upgrade>> upgrades);
    static std::optional<Models::Portfolio::GetPortfolioCard::GetPortfolioCard>
    ToGetPortfolioCard(Maybe<Server::Models::Portfolio::GetPortfolioCard::Root> card);
    static std::optional<Models::Portfolio::PropertyDetails>
    ToPropertyInfo(Maybe<Server::Models::Portfolio::PropertyDetails> details);

    static std::optional<Models::Portfolio::BuyVenue> ToBuyVenue(Maybe<Server::Models::Portfolio::BuyVenue> answer);
    static std::optional<Models::Portfolio::Sell::Sell> ToSell(Maybe<Server::Models::Portfolio::Sell::Sell> answer);
    static std::optional<Models::Portfolio::BuyUpgrade>
    ToBuyUpgrade(Maybe<Server::Models::Portfolio::BuyUpgrade> answer);
    static std::optional<Models::Portfolio::PostLevelUp::LevelUp>
    ToLevelUp(Maybe<Server::Models::Portfolio::PostLevelUp::LevelUp> answer);
    static std::optional<Models::Portfolio::DoubleRent>
    ToDoubleRent(Maybe<Server::Models::Portfolio::DoubleRent> answer);
    static std::optional<Models::Portfolio::PostDoubleRent>
    ToPostDoubleRent(Maybe<Server::Models::AdRewardAnswer> answer);
};

}  // namespace Services::Portfolio
