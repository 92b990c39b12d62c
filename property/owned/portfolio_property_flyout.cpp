/*
 * Connects what the record knows of an owned venue to the sections of its card. The follow method
 * pairs each section with the streams it needs, and the show methods redraw a section when those
 * bring something new. Paperwork and buying share one place, so the two are kept from appearing
 * together. Actions on the paperwork change the record rather than the layout, and the sections
 * then follow the record.
 */
#include "property/owned/portfolio_property_flyout.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/property/portfolio_service.h"
#include "property/header/gradient.h"
#include "ui/navigation/popup/failure.h"

namespace Property {

int PortfolioPropertyFlyout::Identifier() const { return Game::FlyoutIdentifier::PortfolioPropertyFlyout; }

PortfolioPropertyFlyout::Channel PortfolioPropertyFlyout::channel() const
{
    using Platform::Events;
    return {Game::PurchaseContext::Portfolio, Events::PROPERTY_BUY_PORTFOLIO, Events::SHARE_PRINTING_PORTFOLIO};
}

void PortfolioPropertyFlyout::follow()
{
    TradingFlyout::follow();
    const auto share = record->Share.Stream();
    const auto price = record->Price.Stream();
    followHolding(sharesInfo, profitInfo);
    section([this](const auto& holding, const auto&... known) { showVenue(*holding, known...); }, owned(), share,
            price);
    // showUpgrades takes a reference to the config, so the stream passes through present before it
    // is dereferenced.
    section([this](const auto& holding, const auto& config) { showUpgrades(*holding, *config); }, owned(),
            Engine::present(service<Core::IConfigsService>()->Configs().stream()));
    section([this](const auto& now) { showPaperwork(now); }, record->Paperwork.Stream());
    // Share and price have to be known, while the paperwork and the estimation may still be
    // missing, so neither holds the buy section back.
    section(
        [this](const auto& isWaiting, const auto&... known) {
            // Without this check, a new price would bring the buy section back while paperwork is
            // running.
            if (!isWaiting)
                showBuySection(known...);
        },
        Engine::orNothing(record->Paperwork), share, price, Engine::orNothing(record->BuyEstimation));
}

PortfolioPropertyFlyout::Parameters PortfolioPropertyFlyout::openingParameters() const
{
    return ownedParameters(Engine::enumName(payload->OpenedFrom));
}

void PortfolioPropertyFlyout::showVenue(const Holding& holding, const Game::Share& share, const Terms& terms)
{
    const qint64 ownShares = holding.Player.Shares;
    // The product is formed as a BigInteger, so the multiplication itself cannot overflow. A price
    // of 1200 and 50 shares give 60000.
    const auto valueAt = [&](qint64 sharePrice) { return (Engine::BigInteger(sharePrice) * ownShares).toInt64(); };
    const Levels level = levelsOf(holding);
    const auto& next = holding.Card.NextTierDailyEstimations;
    // An unknown level is described as 1 here, but stays empty in the level-up data below.
    PropertyInfo::Payload venue = description(level.Current.value_or(1), ownShares, share.MaxShares);
    // The level popup receives this callback and may outlast the card, hence the guard.
    venue.OnClosed = Engine::guard(this, [this] { Close(); });
    // Has to be set before Initialize, which enables the level button only if it is there. Without
    // a next valuation the estimated value stays empty, and PropertyInfo then treats the level as
    // the last.
    venue.LevelUpData = {.CurrentLevel = level.Current,
                         .NextLevel = level.Next,
                         .CurrentPropertyValue = valueAt(terms.Price.Cash),
                         .EstimatedPropertyValue =
                             level.NextValuation ? std::optional(valueAt(*level.NextValuation)) : std::nullopt,
                         .CurrentProfit = dailyProfitPerShare(holding),
                         .EstimatedProfitPerShare = next ? std::optional(next->Profit) : std::nullopt,
                         .CostInCash = level.CostInCash,
                         .BuiltUntil = level.BuiltUntil,
                         .VenueID = payload->ID,
                         .Category = payload->CategoryName,
                         .City = payload->Address.City,
                         .Country = payload->Address.Country,
                         .Latitude = payload->Lat,
                         .Longitude = payload->Lon,
                         .Trend = terms.Trend.value_or(0),
                         .Shares = ownShares,
                         .CT = CTS().token()};
    propertyInfo->Initialize(venue, true);
}

void PortfolioPropertyFlyout::showUpgrades(const Holding& holding, const Core::Config& config)
{
    // The popup that buys an upgrade may outlive the card.
    const auto refresh = [card = Engine::Ref(this)] {
        // If the card is gone, waiting for an empty list gives the caller a task that has nothing
        // to wait for.
        return card ? card->refreshUpgrades() : Engine::whenAll(std::vector<Engine::Task<>>());
    };
    upgradesInfo->setActive(true);
    upgradesInfo->Initialize({.Configs = config.Upgrades ? std::optional(config.Upgrades->ID) : std::nullopt,
                              .Upgrades = holding.Card.Upgrades,
                              .Data = payload,
                              .Level = levelsOf(holding).Current.value_or(1),
                              .Color = scrolledGradient->CollectionColor(),
                              .Shareholder = holding.Player,
                              .OnRefreshed = refresh});
}

// The loading state spans the whole request. The new holding reaches the upgrades through the
// section set up in follow, not from here.
Engine::Task<> PortfolioPropertyFlyout::refreshUpgrades()
{
    upgradesInfo->StartLoading();
    co_await record->Owned.Load();
    upgradesInfo->StopLoading();
}

// Without paperwork this only hides its own section. Showing the buy section again is left to the
// section in follow that listens to the same paperwork.
void PortfolioPropertyFlyout::showPaperwork(const std::optional<Game::PaperworkInfo>& paperwork)
{
    paperworkSection->setActive(paperwork.has_value());
    if (!paperwork)
        return;
    buyInfo->Hide();
    // Refresh puts the paperwork in doubt so that it is asked for again, whereas OnOver records at
    // once that there is none, without asking.
    paperworkSection->Initialize({.Paperwork = *paperwork,
                                  .Refresh = [this] { record->Paperwork.Doubt(); },
                                  .Finish = [this] { return finishPaperwork(); },
                                  .OnOver = [this] { record->Paperwork.Assume({}); }});
}

Engine::Task<> PortfolioPropertyFlyout::finishPaperwork()
{
    // Taken once before the wait, so the request and the check of its result use the same token.
    const Engine::CancellationToken token = CTS().token();
    // The paperwork is dropped from the record only after success; otherwise its section stays as
    // it is.
    if (UI::succeeded(co_await service<Game::IPortfolioService>()->PostCompletePaperwork(payload->ID, token), token))
        record->Paperwork.Assume({});
}

}  // namespace Property
