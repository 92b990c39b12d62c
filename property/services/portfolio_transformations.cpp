/*
 * Turns the backend's records into the game's, one static converter for each kind of answer. A
 * converter first tests whether its record is there, logs and returns an empty optional if not,
 * and otherwise copies the fields, handing nested records to the small helpers in the unnamed
 * namespace. Nothing is kept between calls. The property list is built in two stages: ToPortfolio
 * makes it, then Complete adds the rent estimations and state views that ToRentEstimations and
 * ToPropertyStateView have keyed by venue id.
 */
#include "property/services/portfolio_transformations.h"

#include "account/conversions/money_conversions.h"
#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"
#include "engine/text/logging.h"
#include "nearby/wire/venue_parts.h"

namespace Property {
namespace {

using Core::Conversion::each;
using Core::Conversion::failed;
using Core::Conversion::instant;
using Core::Conversion::Maybe;
using Core::Conversion::missing;

// ---- Venues and their properties ----

std::optional<Game::Venues::Address> ToAddress(Maybe<Server::Venues::Address> w)
{
    // The whole optional goes to convert, but only once it is known to hold something; otherwise
    // the gap is logged under the record's name. The three helpers below work the same way.
    return w ? Nearby::VenueParts::convert(w) : missing("Address");
}

std::optional<Game::Venues::Location> ToLocation(Maybe<Server::Venues::Location> w)
{
    return w ? Nearby::VenueParts::convert(w) : missing("Location");
}

std::optional<Game::Venues::Category> ToCategory(Maybe<Server::Venues::Category> w)
{
    return w ? Nearby::VenueParts::convert(w) : missing("Category");
}

std::optional<Game::Venues::Extras> ToExtras(Maybe<Server::Venues::Extras> w)
{
    return w ? Nearby::VenueParts::convert(w) : missing("Extras");
}

// Needs a venue that is there, which ToPortfolio checks first. A missing address, location,
// category or extras leaves that field empty and doesn't cost the venue its place in the list.
Game::Portfolio::Venue ToVenue(const Server::Portfolio::Venue& w)
{
    return {.ID = w.ID,
            .Name = w.Name,
            .Address = ToAddress(w.Address),
            .Location = ToLocation(w.Location),
            .Category = ToCategory(w.Category),
            .Extras = ToExtras(w.Extras),
            .IsSpecial = w.IsSpecial,
            .CategoryID = w.CategoryID};
}

// Takes its own copy, so the date can be rewritten in place without touching the backend's record.
std::optional<Game::Portfolio::Purchase> ToPurchase(std::optional<Game::Portfolio::Purchase> purchase)
{
    if (!purchase)
        return missing("Purchase");
    purchase->Date = instant(purchase->Date);
    return purchase;
}

// Most properties have none, so nothing is logged then.
std::optional<Game::Portfolio::Paperwork> ToPaperwork(std::optional<Game::Portfolio::Paperwork> paperwork)
{
    // The date is touched only when there is a record; an empty optional goes back as it came.
    if (paperwork)
        paperwork->EndDate = instant(paperwork->EndDate);
    return paperwork;
}

// ---- Levels ----

Game::Finished ToFinished(const Server::PropertyStateView::Finished& w)
{
    // Shared by ToLevel, which wraps the result in a pointer, and ToCardLevel, which stores it by
    // value.
    Game::Finished made;
    made.Tier = w.Tier;
    made.NextTierValuation = w.NextTierValuation;
    made.CostInCash = w.CostInCash;
    made.CostInCoin = w.CostInCoin;
    return made;
}

// Of the values here, just the end date is converted; the levels and costs are copied as they are.
Game::InProgress ToInProgress(const Server::PropertyStateView::InProgress& w)
{
    Game::InProgress made;
    made.From = w.From;
    made.To = w.To;
    made.EndDate = instant(w.EndDate);
    made.CostInCoin = w.CostInCoin;
    made.NextTierValuation = w.NextTierValuation;
    return made;
}

// Picks one kind of level-up, and Finished wins if the backend sends both. The result is null when
// the record is missing or holds neither kind, so users of a state view have to test the pointer.
std::shared_ptr<const Game::ILevelUp> ToLevel(Maybe<Server::PropertyStateView::LevelUp> w)
{
    // The results of missing and failed are dropped here because this method returns a pointer,
    // not an optional; both branches fall through to the null at the end.
    if (!w)
        missing("LevelUp", "ILevelUp");
    else if (w->Finished)
        return std::make_shared<Game::Finished>(ToFinished(*w->Finished));
    else if (w->InProgress)
        return std::make_shared<Game::InProgress>(ToInProgress(*w->InProgress));
    else
        failed("There was no finished or in progress information when parsing "
               "Server.Models.Portfolio.PropertyStateView.LevelUp!");
    return nullptr;
}

// Unlike ToLevel, this keeps both parts side by side. A record with neither part gives a present
// but blank LevelUp and logs nothing, so being present doesn't mean that a level-up is running.
std::optional<Game::Portfolio::LevelUp> ToCardLevel(Maybe<Server::Portfolio::LevelUpState> w)
{
    if (!w)
        return failed("Failed to convert LevelUpState server model");
    Game::Portfolio::LevelUp made;
    if (w->Finished)
        made.Finished = ToFinished(*w->Finished);
    if (w->InProgress)
        made.InProgress = ToInProgress(*w->InProgress);
    return made;
}

std::optional<Game::OwnedView> ToOwnedView(Maybe<Server::PropertyStateView::OwnedView> w)
{
    if (!w)
        return missing("OwnedView");
    // Filled by position: bought shares first, then the maximum.
    return Game::OwnedView{w->BoughtShares, w->MaxShares};
}

// ---- Parts of a card ----

Game::Portfolio::Upgrade ToUpgrade(const Server::Portfolio::Upgrade& w)
{
    // Also used for the answer to a bought upgrade, so a card and a purchase describe an upgrade
    // in the same way.
    Game::Portfolio::Upgrade made;
    made.ID = w.ID;
    made.Price = w.Price;
    made.IsBought = w.IsBought;
    made.PriceDetails = Account::toPrice(w.PriceDetails);
    return made;
}

// Can't fail: a missing profile, or a profile without a player, is replaced by a default one, and
// nothing is logged. The shareholder thus stays in the tiers even when little is known about them.
Game::ShareholderProfile ToShareholderProfile(const Server::ShareholderInfo& info)
{
    const auto profile = info.ShareholderProfile.value_or(Server::ShareholderProfile());
    return {profile.Player.value_or(Game::ShareholderPlayer()), profile.Shares, profile.SharesValue};
}

}  // namespace

// ---- The portfolio ----

std::optional<ModelTransformations::Properties>
ModelTransformations::ToPortfolio(Maybe<QList<Server::Portfolio::Property>> properties)
{
    // No list and an empty list differ: the first gives an empty optional, the second a present
    // list without properties.
    if (!properties)
        return missing("Property");
    Properties made;
    for (const Server::Portfolio::Property& w : *properties) {
        // A property without a venue has no id, and Complete finds the other parts by that id, so
        // it is logged and left out. Of three records whose second lacks a venue, two come out,
        // and the answer as a whole still counts.
        if (!w.Venue) {
            missing("Venue");
            continue;
        }
        // Designated initializers have to keep the order in which the fields are declared.
        // Estimation and StateView aren't named here and are filled in by Complete.
        made += {.Venue = ToVenue(*w.Venue),
                 .ShareValue = w.ShareValue,
                 .Shares = w.Shares,
                 .TotalShares = w.TotalShares,
                 .BoughtShares = w.BoughtShares,
                 .Purchase = ToPurchase(w.Purchase),
                 .Paperwork = ToPaperwork(w.Paperwork),
                 .Auction = w.Auction,
                 .ShareholderTier = ToShareholderTier(w.ShareholderTier)};
    }
    return made;
}

// Works on its own copy of the list and returns that copy, so the caller's list keeps its old
// values until it takes the result.
ModelTransformations::Properties
ModelTransformations::Complete(Properties properties, Maybe<RentEstimations> estimations, Maybe<StateViews> stateViews)
{
    for (Game::Portfolio::Property& property : properties) {
        const QString& id = property.Venue.ID;
        // Both a missing map and a venue that isn't in the map give a null pointer, and the
        // property then keeps what it had. Called with new estimations but no state views, this
        // replaces the estimations it finds and leaves earlier state views in place.
        if (const auto* const estimation = estimations ? estimations->find(id) : nullptr)
            property.Estimation = *estimation;
        if (const auto* const stateView = stateViews ? stateViews->find(id) : nullptr)
            property.StateView = *stateView;
    }
    return properties;
}

std::optional<ModelTransformations::RentEstimations>
ModelTransformations::ToRentEstimations(Maybe<QList<Server::Portfolio::RentEstimation>> estimations)
{
    if (!estimations)
        return missing("RentEstimation");
    RentEstimations made;
    // Each server record is read through a reference to the game's type, so the one has to stay
    // convertible to the other. The key is the estimation's own ID, which Complete compares with
    // the venue's ID.
    for (const Game::Portfolio::RentEstimation& estimation : *estimations)
        made.insert(estimation.ID, estimation);
    return made;
}

std::optional<ModelTransformations::StateViews>
ModelTransformations::ToPropertyStateView(Maybe<Server::PropertyStateView::Root> views)
{
    if (!views)
        return missing("Root", "Dictionary");
    StateViews made;
    // A venue gets an entry even if both of its parts are missing: the level is then null and the
    // owned view empty. Finding a venue in the map therefore doesn't promise either part.
    for (const auto& [venueId, w] : *views)
        made.insert(venueId, {ToLevel(w.LevelUp), ToOwnedView(w.OwnedView)});
    return made;
}

std::optional<Game::IPortfolioService::SharesByVenue>
ModelTransformations::ToShares(Maybe<Engine::OrderedMap<Server::Shares::Share>> shares)
{
    if (!shares)
        return missing("Share", "Dictionary");
    return shares;
}

std::optional<QList<Game::Portfolio::LevelValuation>>
ModelTransformations::ToPropertyLevels(Maybe<Engine::OrderedMap<qint32>> levels)
{
    if (!levels)
        return failed("Failed to convert server model to LevelValuation game model due to object provided being null");
    QList<Game::Portfolio::LevelValuation> made;
    // Makes one valuation for each entry, in the order in which the map is walked.
    for (const auto& level : *levels)
        made += Game::Portfolio::LevelValuation{level};
    return made;
}

// The comparison is exact and respects case: "majority" and "top" are known, while "Top" or a new
// tier from the backend gives None without a log entry.
Game::Portfolio::ShareholderTier ModelTransformations::ToShareholderTier(const QString& tier)
{
    if (tier == QLatin1String("majority"))
        return Game::Portfolio::ShareholderTier::MajorShareholder;
    return tier == QLatin1String("top") ? Game::Portfolio::ShareholderTier::TopShareholder
                                        : Game::Portfolio::ShareholderTier::None;
}

// ---- One venue ----

std::optional<Game::Portfolio::VenueDetails>
ModelTransformations::ToVenueDetails(Maybe<Server::Portfolio::VenueDetails> details)
{
    // The check is there for the log entry; the content passes through without changes to its
    // fields.
    if (!details)
        return missing("VenueDetails");
    return details;
}

std::optional<QList<Game::Portfolio::ShareHolder>>
ModelTransformations::ToShareholders(Maybe<QList<Server::Portfolio::ShareHolder>> holders)
{
    if (!holders)
        return missing("ShareHolder");
    return each(*holders, [](const Server::Portfolio::ShareHolder& w) {
        // A holder without a player is kept with a default player, so the shares still appear in
        // the list.
        Game::Leaderboards::Player player{w.Player.value_or(Server::Leaderboards::Player())};
        // Normalized here, the one place where shareholders are made, so cards and property
        // details get the same form of avatar address.
        player.Avatar = Core::AvatarUrlNormalizer::Normalize(player.Avatar);
        return Game::Portfolio::ShareHolder{player, w.Shares};
    });
}

std::optional<Game::ShareholdersTiers> ModelTransformations::ToShareholdersTiers(Maybe<Server::ShareholdersTiers> tiers)
{
    using Game::ShareholderInfo;
    if (!tiers)
        return missing("ShareholdersTiers");
    // The three parts are independent, and one that is missing is left at its default without a
    // log entry. An empty list of big shareholders is treated like a missing one, so
    // BigShareholder is not set to an empty list.
    Game::ShareholdersTiers made;
    // The majority flag is read from the backend for this holder; the others below get a fixed
    // false.
    if (const auto& top = tiers->TopShareholder)
        made.TopShareholder = {ToShareholderProfile(*top), top->Majority};
    // Only the top shareholder can hold the majority.
    if (const auto& big = tiers->BigShareholder; big && !big->isEmpty())
        made.BigShareholder = each(*big, [](const auto& w) { return ShareholderInfo{ToShareholderProfile(w), false}; });
    if (const auto& w = tiers->Thresholds)
        made.Thresholds = *w;
    return made;
}

std::optional<Game::Portfolio::PortfolioConfig>
ModelTransformations::ToPortfolioConfig(Maybe<Server::Portfolio::PortfolioConfig> config)
{
    // The config is useless without its tiers, so a record lacking them fails like a missing one.
    // The test of config has to come first, since the second test reads through it.
    if (!config || !config->ShareholdersTiersConfig)
        return failed(
            "Failed to convert PortfolioConfig server model to PortfolioConfig game model due to object being null");
    return Game::Portfolio::PortfolioConfig{*config->ShareholdersTiersConfig};
}

std::optional<QList<Game::Portfolio::Upgrade>>
ModelTransformations::ToUpgrades(Maybe<QList<Server::Portfolio::Upgrade>> upgrades)
{
    if (!upgrades)
        return missing("Upgrade");
    // A missing list has been turned away above, so an empty result here means that the backend
    // sent no upgrades.
    return each(*upgrades, ToUpgrade);
}

std::optional<Game::GetPortfolioCard>
ModelTransformations::ToGetPortfolioCard(Maybe<Server::GetPortfolioCard::Root> card)
{
    if (!card)
        return missing("GetPortfolioCard");
    // The fields are filled by position, so a new or moved field in the game's record has to be
    // matched here; two neighbours of one type could be swapped without a compile error. A missing
    // level, upgrade list or shareholder list is logged by its own converter, and the card is
    // still returned.
    return Game::GetPortfolioCard{
        card->DailyEstimations,     card->NextTierDailyEstimations,     ToCardLevel(card->LevelUp),
        ToUpgrades(card->Upgrades), ToShareholders(card->Shareholders), card->TotalShares,
        card->PurchaseAllowed};
}

std::optional<Game::Portfolio::PropertyDetails>
ModelTransformations::ToPropertyInfo(Maybe<Server::Portfolio::PropertyDetails> details)
{
    if (!details)
        return missing("PropertyDetails");
    // Uses the same three part converters as the card, so a property's details and its card agree
    // on levels, upgrades and shareholders.
    return Game::Portfolio::PropertyDetails{details->Earnings,
                                            details->DailyEarnings,
                                            ToCardLevel(details->LevelUp),
                                            ToUpgrades(details->Upgrades),
                                            ToShareholders(details->ShareHolders),
                                            details->TotalShares};
}

// ---- Answers to changes ----

std::optional<Game::Portfolio::BuyVenue> ModelTransformations::ToBuyVenue(Maybe<Server::Portfolio::BuyVenue> answer)
{
    if (!answer)
        return missing("BuyVenue");
    // SharesService uses this for printed shares as well. Paperwork may be absent without a log
    // entry, and the balance is handed on with it.
    return Game::Portfolio::BuyVenue{ToPaperwork(answer->Paperwork), answer->Balance};
}

std::optional<Game::Sell> ModelTransformations::ToSell(Maybe<Server::Sell> answer)
{
    if (!answer)
        return missing("Sell");
    return answer;
}

std::optional<Game::Portfolio::BuyUpgrade>
ModelTransformations::ToBuyUpgrade(Maybe<Server::Portfolio::BuyUpgrade> answer)
{
    if (!answer)
        return missing("BuyUpgrade");
    // The explicit optional gives both branches one type, as a plain Upgrade and nullopt have none
    // in common. A missing upgrade is not logged, and the player's balance is returned all the
    // same.
    return Game::Portfolio::BuyUpgrade{answer->Upgrade ? std::optional(ToUpgrade(*answer->Upgrade)) : std::nullopt,
                                       answer->PlayerBalance};
}

std::optional<Game::PostLevelUp::LevelUp> ModelTransformations::ToLevelUp(Maybe<Server::PostLevelUp::LevelUp> answer)
{
    if (!answer)
        return missing("LevelUp");
    // The start becomes an instant, but the length stays the text that the backend sent, so
    // whoever needs a time span has to parse it.
    return Game::PostLevelUp::LevelUp{answer->From, answer->To, instant(answer->Started), answer->Length};
}

std::optional<Game::Portfolio::DoubleRent>
ModelTransformations::ToDoubleRent(Maybe<Server::Portfolio::DoubleRent> answer)
{
    if (!answer)
        return missing("DoubleRent");
    return answer;
}

std::optional<Game::Portfolio::PostDoubleRent>
ModelTransformations::ToPostDoubleRent(Maybe<Server::AdRewardAnswer> answer)
{
    // The record is the general answer to an ad reward, so the log entry names the use made of it
    // here and not the record's type.
    if (!answer)
        return missing("PostDoubleRent");
    return answer;
}

}  // namespace Property
