// What the three cards of an owned venue have in common.
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "property/card/property_flyout.h"
#include "property/owned/profit_value_info.h"
#include "property/sale/shares_value_info.h"
#include "ui/text/amounts.h"

namespace UI::New::Property {
namespace {

Models::Portfolio::Estimation earningsOf(const std::optional<Models::Profit::Estimate>& estimate)
{
    const auto day = estimate && estimate->Estimations ? *estimate->Estimations : Models::Profit::Estimation();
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

std::optional<Models::Portfolio::ShareHolder> PropertyFlyout::GetCurrentShareholder()
{
    const bool isTold = portfolioPropertyCard && portfolioPropertyCard->Shareholders;
    if (isTold) {
        for (const Models::Portfolio::ShareHolder& holder : *portfolioPropertyCard->Shareholders) {
            if (holder.Player.ID == playerService->CurrentPlayerID()) {
                m_hasHeld = true;
                return holder;
            }
        }
    }
    if (!m_hasHeld)
        Engine::Log::error(QStringLiteral("No current player in portfolio property shareholdes!"));
    if (!isTold)
        return std::nullopt;
    // They went before the card was opened: what led to it shows too much, too.
    if (!m_hasHeld)
        BackendCalls::touch(Holds::Shares);
    Close();
    return std::nullopt;
}

PropertyFlyout::Levels PropertyFlyout::levels() const
{
    const auto level = portfolioPropertyCard ? portfolioPropertyCard->LevelUp : std::nullopt;
    if (level && level->InProgress) {
        const auto& building = *level->InProgress;
        return {building.From, building.To, building.NextTierValuation, std::nullopt, building.EndDate};
    }
    if (!level || !level->Finished)
        return {};
    const auto& built = *level->Finished;
    const std::optional<qint64> next = built.Tier ? std::optional(*built.Tier + 1) : std::nullopt;
    return {built.Tier, next, built.NextTierValuation, built.CostInCash, std::nullopt};
}

double PropertyFlyout::dailyProfitPerShare() const
{
    const auto& card = portfolioPropertyCard;
    return card && card->DailyEstimations ? card->DailyEstimations->Profit : 0;
}

void PropertyFlyout::fillSharesValue(SharesValueInfo* section, qint64 ownShares)
{
    section->Initialize({.Data = {.Info = Amounts::grouped(Engine::BigInteger(ownShares) * price().Cash),
                                  .Shares = ownShares,
                                  .ShareValue = price().Cash,
                                  .Trend = trend,
                                  .IsTrendKnown = trend || !price().OnTrend,
                                  .VenueID = payload->ID,
                                  .IsExpandable = true,
                                  .Level = venue ? std::optional(venue->Level) : std::nullopt,
                                  .Tier = qint32(levels().Current.value_or(0)),
                                  .Country = payload->Address.Country,
                                  .City = payload->Address.City,
                                  .Latitude = payload->Lat,
                                  .Longitude = payload->Lon,
                                  .CategoryName = payload->CategoryName,
                                  .OpenExpanded = true,
                                  .IsUnderConstruction = levels().BuiltUntil.has_value()},
                         .OnSold = [this] { return Refresh(); },
                         .OnClosed = [this] { Close(); },
                         .HoldsPrice = std::bind_front(&PropertyFlyout::priceStillHolds, this, shownPrice())});
}

void PropertyFlyout::fillProfitAndTiers(ProfitValueInfo* section)
{
    showTiers();
    const auto follow = [this, section](const Tiers& told) {
        tiers = told;
        if (!isGone())
            fillProfit(section);
    };
    m_tiers = tiersInfo->VenueTiers().subscribe(follow).untilHidden(this);
    if (!tiers)
        fillProfit(section);
}

void PropertyFlyout::fillProfit(ProfitValueInfo* section)
{
    const auto player = GetCurrentShareholder();
    if (!player)
        return;
    const qint64 ownShares = player->Shares;
    section->Initialize({.DailyProfit = dailyProfitPerShare() * double(ownShares),
                         .IsExpandable = true,
                         .Shares = ownShares,
                         .Earnings = earningsOf(dailyEstimations),
                         .ShareholdersTiers = tiers,
                         .PlayerID = playerService->CurrentPlayerID()});
}

void PropertyFlyout::logCardScreen(const Parameters& parameters)
{
    if (!std::exchange(m_isLogged, true))
        GameServices::AnalyticsLogger::LogEvent(GameServices::Analytics::Events::PROPERTY_CARD_SCREEN, parameters);
}

void PropertyFlyout::logOwnedCardScreen(const QString& sourceScreen)
{
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, levels().Current},
                          {Params::VENUE_CATEGORY, payload->CategoryID}};
    parameters += placeParameters();
    // Of whatever category is the trend.
    parameters.append(
        {Params::TREND_VALUE, trendModel && trendModel->Current ? trendModel->Current->Trend : std::nullopt});
    parameters.append({Params::SOURCE_SCREEN, sourceScreen});
    logCardScreen(parameters);
}

}  // namespace UI::New::Property
