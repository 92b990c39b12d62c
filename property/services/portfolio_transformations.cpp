#include "property/services/portfolio_transformations.h"

#include "account/conversions/money_conversions.h"
#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"
#include "nearby/wire/venue_parts.h"

#include <QHash>

namespace Services::Portfolio {
namespace {

namespace Wire = Server::Models::Portfolio;
namespace Client = Models::Portfolio;
using Conversion::each;
using Conversion::failed;
using Conversion::instant;
using Conversion::Maybe;
using Conversion::missing;

// ---- Venues and their properties ----

std::optional<Models::Venues::Address> ToAddress(Maybe<Server::Models::Venues::Address> w)
{
    return w ? VenueParts::convert(w) : missing("Address");
}

std::optional<Models::Venues::Location> ToLocation(Maybe<Server::Models::Venues::Location> w)
{
    return w ? VenueParts::convert(w) : missing("Location");
}

std::optional<Models::Venues::Category> ToCategory(Maybe<Server::Models::Venues::Category> w)
{
    if (!w)
        return missing("Category");
    return Models::Venues::Category{w->Id, QStringLiteral(""), w->CollectionID, w->NameID, w->ValuationLevel};
}

std::optional<Models::Venues::Extras> ToExtras(Maybe<Server::Models::Venues::Extras> w)
{
    if (!w)
        return missing("Extras");
    return Models::Venues::Extras{w->Tags.value_or(QStringList()), w->Gdp, w->Distance, {}, w->NftTier, w->CardUrl};
}

Client::Venue ToVenue(const Wire::Venue& w)
{
    return {w.ID,
            w.Name,
            ToAddress(w.Address),
            ToLocation(w.Location),
            ToCategory(w.Category),
            ToExtras(w.Extras),
            w.IsSpecial,
            w.CategoryID};
}

std::optional<Client::Purchase> ToPurchase(std::optional<Client::Purchase> purchase)
{
    if (!purchase)
        return missing("Purchase");
    purchase->Date = instant(purchase->Date);
    return purchase;
}

// Most properties have none, so nothing is logged then.
std::optional<Client::Paperwork> ToPaperwork(std::optional<Client::Paperwork> paperwork)
{
    if (paperwork)
        paperwork->EndDate = instant(paperwork->EndDate);
    return paperwork;
}

// Without `estimations` none is asked for.
ModelTransformations::Properties merged(const QList<Wire::Property>& properties,
                                        const QHash<QString, Client::RentEstimation>* estimations,
                                        const ModelTransformations::StateViews& stateViews)
{
    ModelTransformations::Properties made;
    for (const Wire::Property& w : properties) {
        if (!w.Venue) {
            missing("Venue");
            continue;
        }
        const QString& id = w.Venue->ID;
        const auto* const stateView = stateViews.find(id);
        if (!stateView || (estimations && !estimations->contains(id))) {
            qCritical("No estimation or state view for property with id: %s", qUtf8Printable(id));
            continue;
        }
        made += {ToVenue(*w.Venue),
                 w.ShareValue,
                 w.Shares,
                 w.TotalShares,
                 w.BoughtShares,
                 ToPurchase(w.Purchase),
                 ToPaperwork(w.Paperwork),
                 w.Auction,
                 estimations ? std::optional(estimations->value(id)) : std::nullopt,
                 *stateView,
                 ModelTransformations::ToShareholderTier(w.ShareholderTier)};
    }
    return made;
}

// ---- Levels ----

Client::PropertyStateView::Finished ToFinished(const Wire::PropertyStateView::Finished& w)
{
    Client::PropertyStateView::Finished made;
    made.Tier = w.Tier;
    made.NextTierValuation = w.NextTierValuation;
    made.CostInCash = w.CostInCash;
    made.CostInCoin = w.CostInCoin;
    return made;
}

Client::PropertyStateView::InProgress ToInProgress(const Wire::PropertyStateView::InProgress& w)
{
    Client::PropertyStateView::InProgress made;
    made.From = w.From;
    made.To = w.To;
    made.EndDate = instant(w.EndDate);
    made.CostInCoin = w.CostInCoin;
    made.NextTierValuation = w.NextTierValuation;
    return made;
}

std::shared_ptr<const Client::PropertyStateView::ILevelUp> ToLevel(Maybe<Wire::PropertyStateView::LevelUp> w)
{
    if (!w)
        missing("LevelUp", "ILevelUp");
    else if (w->Finished)
        return std::make_shared<Client::PropertyStateView::Finished>(ToFinished(*w->Finished));
    else if (w->InProgress)
        return std::make_shared<Client::PropertyStateView::InProgress>(ToInProgress(*w->InProgress));
    else
        failed("There was no finished or in progress information when parsing "
               "Server.Models.Portfolio.PropertyStateView.LevelUp!");
    return nullptr;
}

std::optional<Client::LevelUp> ToCardLevel(Maybe<Wire::LevelUpState> w)
{
    if (!w)
        return failed("Failed to convert LevelUpState server model");
    Client::LevelUp made;
    if (w->Finished)
        made.Finished = ToFinished(*w->Finished);
    if (w->InProgress)
        made.InProgress = ToInProgress(*w->InProgress);
    return made;
}

std::optional<Client::PropertyStateView::OwnedView> ToOwnedView(Maybe<Wire::PropertyStateView::OwnedView> w)
{
    if (!w)
        return missing("OwnedView");
    return Client::PropertyStateView::OwnedView{w->BoughtShares, w->MaxShares};
}

// ---- Parts of a card ----

Client::Upgrade ToUpgrade(const Wire::Upgrade& w)
{
    Client::Upgrade made;
    made.ID = w.ID;
    made.Price = w.Price;
    made.IsBought = w.IsBought;
    made.PriceDetails = MoneyConversions::ToPrice(w.PriceDetails);
    return made;
}

Client::ShareholdersTiers::ShareholderProfile ToShareholderProfile(const Wire::ShareholdersTiers::ShareholderInfo& info)
{
    const auto profile = info.ShareholderProfile.value_or(Wire::ShareholdersTiers::ShareholderProfile());
    return {profile.Player.value_or(Client::ShareholdersTiers::ShareholderPlayer()), profile.Shares,
            profile.SharesValue};
}

}  // namespace

// ---- The portfolio ----

std::optional<ModelTransformations::Properties>
ModelTransformations::ToPortfolio(Maybe<QList<Wire::Property>> properties,
                                  Maybe<QList<Client::RentEstimation>> estimations, Maybe<StateViews> stateViews)
{
    if (!properties)
        return missing("Property");
    if (!estimations)
        return failed("Failed to convert RentEstimation game model due to object provided being null");
    if (!stateViews)
        return failed("Failed to convert PropertyStateView game model due to object provided being null");
    QHash<QString, Client::RentEstimation> byVenue;
    for (const Client::RentEstimation& estimation : *estimations)
        byVenue.insert(estimation.ID, estimation);
    return merged(*properties, &byVenue, *stateViews);
}

std::optional<ModelTransformations::Properties>
ModelTransformations::ToPortfolio(Maybe<QList<Wire::Property>> properties, Maybe<StateViews> stateViews)
{
    if (!properties)
        return missing("Property");
    if (!stateViews)
        return failed("Failed to convert Dictionary game model due to object provided being null");
    return merged(*properties, nullptr, *stateViews);
}

std::optional<QList<Client::RentEstimation>>
ModelTransformations::ToRentEstimations(Maybe<QList<Wire::RentEstimation>> estimations)
{
    if (!estimations)
        return missing("RentEstimation");
    return estimations;
}

std::optional<ModelTransformations::StateViews>
ModelTransformations::ToPropertyStateView(Maybe<Wire::PropertyStateView::Root> views)
{
    if (!views)
        return missing("Root", "Dictionary");
    StateViews made;
    for (const auto& [venueId, w] : *views)
        made.insert(venueId, {ToLevel(w.LevelUp), ToOwnedView(w.OwnedView)});
    return made;
}

std::optional<IPortfolioService::SharesByVenue>
ModelTransformations::ToShares(Maybe<Engine::OrderedMap<Server::Models::Shares::Share>> shares)
{
    if (!shares)
        return missing("Share", "Dictionary");
    return shares;
}

std::optional<QList<Client::LevelValuation>>
ModelTransformations::ToPropertyLevels(Maybe<Engine::OrderedMap<qint32>> levels)
{
    if (!levels)
        return failed("Failed to convert server model to LevelValuation game model due to object provided being null");
    QList<Client::LevelValuation> made;
    for (const auto& level : *levels)
        made += Client::LevelValuation{level};
    return made;
}

Client::ShareholderTier ModelTransformations::ToShareholderTier(const QString& tier)
{
    if (tier == QLatin1String("majority"))
        return Client::ShareholderTier::MajorShareholder;
    return tier == QLatin1String("top") ? Client::ShareholderTier::TopShareholder : Client::ShareholderTier::None;
}

// ---- One venue ----

std::optional<Client::VenueDetails> ModelTransformations::ToVenueDetails(Maybe<Wire::VenueDetails> details)
{
    if (!details)
        return missing("VenueDetails");
    return details;
}

std::optional<QList<Client::ShareHolder>> ModelTransformations::ToShareholders(Maybe<QList<Wire::ShareHolder>> holders)
{
    if (!holders)
        return missing("ShareHolder");
    return each(*holders, [](const Wire::ShareHolder& w) {
        Models::Leaderboards::Player player{w.Player.value_or(Server::Models::Leaderboards::Player())};
        player.Avatar = AvatarUrlNormalizer::Normalize(player.Avatar);
        return Client::ShareHolder{player, w.Shares};
    });
}

std::optional<Client::ShareholdersTiers::ShareholdersTiers>
ModelTransformations::ToShareholdersTiers(Maybe<Wire::ShareholdersTiers::ShareholdersTiers> tiers)
{
    using Client::ShareholdersTiers::ShareholderInfo;
    if (!tiers)
        return missing("ShareholdersTiers");
    Client::ShareholdersTiers::ShareholdersTiers made;
    if (const auto& top = tiers->TopShareholder)
        made.TopShareholder = {ToShareholderProfile(*top), top->Majority};
    // Only the top shareholder can hold the majority.
    if (const auto& big = tiers->BigShareholder; big && !big->isEmpty())
        made.BigShareholder = each(*big, [](const auto& w) { return ShareholderInfo{ToShareholderProfile(w), false}; });
    if (const auto& w = tiers->Thresholds)
        made.Thresholds = *w;
    return made;
}

std::optional<Client::PortfolioConfig> ModelTransformations::ToPortfolioConfig(Maybe<Wire::PortfolioConfig> config)
{
    if (!config || !config->ShareholdersTiersConfig)
        return failed(
            "Failed to convert PortfolioConfig server model to PortfolioConfig game model due to object being null");
    return Client::PortfolioConfig{*config->ShareholdersTiersConfig};
}

std::optional<QList<Client::Upgrade>> ModelTransformations::ToUpgrades(Maybe<QList<Wire::Upgrade>> upgrades)
{
    if (!upgrades)
        return missing("Upgrade");
    return each(*upgrades, ToUpgrade);
}

std::optional<Client::GetPortfolioCard::GetPortfolioCard>
ModelTransformations::ToGetPortfolioCard(Maybe<Wire::GetPortfolioCard::Root> card)
{
    if (!card)
        return missing("GetPortfolioCard");
    return Client::GetPortfolioCard::GetPortfolioCard{
        card->DailyEstimations,     card->NextTierDailyEstimations,     ToCardLevel(card->LevelUp),
        ToUpgrades(card->Upgrades), ToShareholders(card->Shareholders), card->TotalShares,
        card->PurchaseAllowed};
}

std::optional<Client::PropertyDetails> ModelTransformations::ToPropertyInfo(Maybe<Wire::PropertyDetails> details)
{
    if (!details)
        return missing("PropertyDetails");
    return Client::PropertyDetails{details->Earnings,
                                   details->DailyEarnings,
                                   ToCardLevel(details->LevelUp),
                                   ToUpgrades(details->Upgrades),
                                   ToShareholders(details->ShareHolders),
                                   details->TotalShares};
}

// ---- Answers to changes ----

std::optional<Client::BuyVenue> ModelTransformations::ToBuyVenue(Maybe<Wire::BuyVenue> answer)
{
    if (!answer)
        return missing("BuyVenue");
    return Client::BuyVenue{ToPaperwork(answer->Paperwork), answer->Balance};
}

std::optional<Client::Sell::Sell> ModelTransformations::ToSell(Maybe<Wire::Sell::Sell> answer)
{
    if (!answer)
        return missing("Sell");
    return answer;
}

std::optional<Client::BuyUpgrade> ModelTransformations::ToBuyUpgrade(Maybe<Wire::BuyUpgrade> answer)
{
    if (!answer)
        return missing("BuyUpgrade");
    return Client::BuyUpgrade{answer->Upgrade ? std::optional(ToUpgrade(*answer->Upgrade)) : std::nullopt,
                              answer->PlayerBalance};
}

std::optional<Client::PostLevelUp::LevelUp> ModelTransformations::ToLevelUp(Maybe<Wire::PostLevelUp::LevelUp> answer)
{
    if (!answer)
        return missing("LevelUp");
    return Client::PostLevelUp::LevelUp{answer->From, answer->To, instant(answer->Started), answer->Length};
}

std::optional<Client::DoubleRent> ModelTransformations::ToDoubleRent(Maybe<Wire::DoubleRent> answer)
{
    if (!answer)
        return missing("DoubleRent");
    return answer;
}

std::optional<Client::PostDoubleRent>
ModelTransformations::ToPostDoubleRent(Maybe<Server::Models::AdRewardAnswer> answer)
{
    if (!answer)
        return missing("PostDoubleRent");
    return answer;
}

}  // namespace Services::Portfolio
