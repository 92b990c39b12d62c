// What the three cards of an owned venue have in common.
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/changes.h"
#include "game/nearby/categories_service.h"
#include "property/card/property_flyout.h"
#include "property/owned/profit_value_info.h"
#include "property/sale/shares_value_info.h"
#include "ui/text/amounts.h"

namespace Property {
namespace {

Game::Portfolio::Estimation earningsOf(const Game::Profit::Estimate& estimate)
{
    // Without estimations, a default one stands in for the day.
    const auto day = estimate.Estimations.value_or(Game::Profit::Estimation());
    // Both rent fields take the same revenue, since the estimate carries no separate base; boost
    // and the other parts are handed over on their own.
    return {.RentBase = day.Revenue,
            .Rent = day.Revenue,
            .Boost = day.Boost,
            .Costs = day.Costs,
            .Profit = day.Profit,
            .RentCollection = day.Collection,
            .Tarvenor = day.Tarvenor,
            .Innovator = day.Innovator,
            .RentUpgrades = day.Upgrades,
            .Tier = day.Tier,
            .Category = day.Category,
            .SpecialVenue = day.SpecialVenue,
            .Guaranteed = day.Guaranteed,
            .ShareholderTier = day.ShareholderTier};
}

}  // namespace

Engine::Stream<std::optional<VenueRecord::Holding>> PropertyFlyout::owned()
{
    // The sections built on this stream dereference the holding unchecked, so an empty one must
    // not get through.
    return Engine::present(record->Owned.Stream());
}

void PropertyFlyout::followHolding(SharesValueInfo* value, ProfitValueInfo* profit)
{
    // Listens to the record itself and not to owned(), because it is the empty holding that has to
    // be noticed here.
    const auto follow = [this](const std::optional<Holding>& holding) {
        if (holding) {
            // Tells a holding that was sold while the card was open from one that was missing from
            // the start. Both close the card, but only the latter is logged as an error.
            m_hasHeld = true;
            return;
        }
        if (!m_hasHeld) {
            // They went before the card was opened: what led to it shows too much, too.
            Engine::Log::error("No current player in portfolio property shareholdes!");
            Core::BackendCalls::touch(Game::Holds::Shares);
        }
        Close();
    };
    record->Owned.Subscribe(follow).until(this);
    section([=, this](const auto& holding, const Terms& terms) { showShares(value, *holding, terms); }, owned(),
            record->Price.Stream());
    // The tiers are not among the needs, so the profit appears without waiting for them.
    // showProfit() takes them if they are there, and is called again when they change.
    section([=, this](const auto&, const auto&) { showProfit(profit); }, owned(), record->DailyEstimation.Stream());
    // Who the top shareholder is names but one line of the profit.
    record->Tiers.Subscribe([=, this](const auto&) { showProfit(profit); }).until(this);
}

PropertyFlyout::Levels PropertyFlyout::levelsOf(const Holding& holding)
{
    const auto& level = holding.Card.LevelUp;
    if (level && level->InProgress) {
        const auto& building = *level->InProgress;
        // During construction the current level is the one being left: from 2 to 3, Current is 2
        // and Next is 3. The cost stays empty, and the end date is what showShares() reads as
        // being under construction.
        return {building.From, building.To, building.NextTierValuation, std::nullopt, building.EndDate};
    }
    // With neither a level in progress nor a finished one, all fields stay empty.
    if (!level || !level->Finished)
        return {};
    const auto& built = *level->Finished;
    // A finished tier 4 gives 5 as the next. Without a tier there is no next level either, though
    // the valuation and cost are still passed on.
    const std::optional<qint64> next = built.Tier ? std::optional(*built.Tier + 1) : std::nullopt;
    return {built.Tier, next, built.NextTierValuation, built.CostInCash, std::nullopt};
}

double PropertyFlyout::dailyProfitPerShare(const Holding& holding)
{
    // A holding without daily estimations counts as earning 0, so showProfit() then shows a daily
    // profit of 0.
    return holding.Card.DailyEstimations ? holding.Card.DailyEstimations->Profit : 0;
}

void PropertyFlyout::showShares(SharesValueInfo* section, const Holding& holding, const Terms& terms)
{
    const Levels level = levelsOf(holding);
    const qint64 ownShares = holding.Player.Shares;
    // The trend counts as unknown only when the price is on trend and no trend came with it.
    // HoldsPrice binds a copy of the terms drawn here, so a trade is checked against what the
    // player saw, not against what the record holds by then; a change of price draws the section
    // anew with new terms.
    section->Initialize({.Data = {.Info = UI::Amounts::grouped(Engine::BigInteger(ownShares) * terms.Price.Cash),
                                  .Shares = ownShares,
                                  .ShareValue = terms.Price.Cash,
                                  .Trend = terms.Trend,
                                  .IsTrendKnown = terms.Trend || !terms.Price.OnTrend,
                                  .VenueID = payload->ID,
                                  .IsExpandable = true,
                                  .Level = level.Current,
                                  .Tier = qint32(level.Current.value_or(0)),
                                  .Country = payload->Address.Country,
                                  .City = payload->Address.City,
                                  .Latitude = payload->Lat,
                                  .Longitude = payload->Lon,
                                  .CategoryName = payload->CategoryName,
                                  .OpenExpanded = true,
                                  .IsUnderConstruction = level.BuiltUntil.has_value()},
                         .OnTraded = std::bind_front(&PropertyFlyout::keepShares, this),
                         .HoldsPrice = std::bind_front(&PropertyFlyout::priceStillHolds, this, terms)});
}

// What is left is known, whatever becomes of the question for the rest.
Engine::Task<> PropertyFlyout::keepShares(qint64 left)
{
    std::optional<Holding> holding = record->Owned.Value();
    // Nothing left means no holding at all. Assuming that lets followHolding() close the card, so
    // there is nothing to load again.
    if (!holding || left <= 0)
        co_return record->Owned.Assume(std::nullopt);
    // Only the count is replaced: after selling 30 of 100 shares the card goes on with 70, while
    // level and daily profit remain those of the old holding until the load brings new ones.
    holding->Player.Shares = left;
    record->Owned.Assume(holding);
    co_await record->Owned.Load();
}

void PropertyFlyout::showProfit(ProfitValueInfo* section)
{
    const std::optional<Holding> holding = record->Owned.Value();
    // The tiers may arrive before the holding or the estimation. Such a call does nothing, and the
    // section's own first drawing picks the tiers up.
    if (!holding || !record->DailyEstimation.HasValue())
        return;
    const qint64 ownShares = holding->Player.Shares;
    // The total comes from the holding's profit per share, so 0.5 a share and 40 shares make 20 a
    // day. Its breakdown comes from the separately loaded daily estimation.
    section->Initialize(
        {.DailyProfit = dailyProfitPerShare(*holding) * double(ownShares),
         .IsExpandable = true,
         .Shares = ownShares,
         .Earnings = earningsOf(record->DailyEstimation.Value()),
         .ShareholdersTiers = record->Tiers.HasValue() ? std::optional(record->Tiers.Value()) : std::nullopt,
         .PlayerID = holding->Player.Player.ID});
}

PropertyFlyout::Parameters PropertyFlyout::ownedParameters(const QString& sourceScreen) const
{
    const auto trends = service<Game::ICategoriesService>()->CurrentTrend();
    // The holding is dereferenced unchecked, so this may be called only while the record has one.
    // VENUE_SHARES carries the shares still unsold, not the player's own.
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, levelsOf(*record->Owned.Value()).Current},
                          {Params::VENUE_CATEGORY, payload->CategoryID}};
    parameters += placeParameters();
    // Of whatever category is the trend.
    parameters.append({Params::TREND_VALUE, trends && trends->Current ? trends->Current->Trend : std::nullopt});
    parameters.append({Params::SOURCE_SCREEN, sourceScreen});
    return parameters;
}

}  // namespace Property
