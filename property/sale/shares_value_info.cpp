/*
 * Shows in a card section what some shares are worth and runs the two trades that begin there.
 * Initialize fills it and follows the profile, the level and the balance config, which decide
 * whether the auction button is locked. Opening a content hides the buttons, puts a copy of a
 * layout into the body and hands it a callback; that callback sends the trade, logs it, closes the
 * section and tells the owner how many shares are left. The payload is shared by all of this and
 * can be refilled at any wait, so each trade works on a copy of it.
 */
#include "property/sale/shares_value_info.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/balance/balance_lookup.h"
#include "game/map/venue_event_parameters.h"
#include "game/market/marketplace_service.h"
#include "game/property/portfolio_service.h"
#include "platform/analytics/analytics_logger.h"
#include "property/sale/sell_to_bank_content.h"
#include "property/sale/sell_to_market_content.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace Property {
namespace {

using Platform::AnalyticsLogger;
using SaleParams = AnalyticsLogger::EventParams;

// The product is formed as a BigInteger and narrowed to qint64 only at the end. A share value of
// 1500 and 4 shares give 6000, with no tax taken off.
qint64 grossValue(const SharesData& data, qint64 shares)
{
    return (Engine::BigInteger(data.ShareValue) * shares).toInt64();
}

AnalyticsLogger::Parameters whereItIs(const SharesData& data)
{
    return AnalyticsLogger::Parameters{{SaleParams::VENUE_CATEGORY, data.CategoryName}}
           + Game::venuePlaceParameters(data.Country, data.City, data.Latitude, data.Longitude);
}

// VENUE_SHARES is the holding before the sale, not the number sold; that number shows only in the
// cash, which is gross.
void logSale(const SharesData& data, qint64 shares)
{
    AnalyticsLogger::Parameters parameters{{SaleParams::CASH_EARNED, grossValue(data, shares)},
                                           {SaleParams::VENUE_SHARES, data.Shares},
                                           {SaleParams::VENUE_ID, data.VenueID},
                                           {SaleParams::VENUE_CURRENT_LVL, data.Level}};
    parameters += whereItIs(data);
    parameters.append({SaleParams::TREND_VALUE, data.Trend});
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::PROPERTY_BANK_SELL, parameters);
}

// Unlike logSale, this writes 0 for a trend that is missing, and the level goes out under two
// keys.
void logListing(const SharesData& data, const MarketSharesPlaceEventArgs& args, const QString& auctionId)
{
    AnalyticsLogger::Parameters parameters{
        {SaleParams::COINS_SPENT, args.CoinsCost}, {SaleParams::VENUE_CASH_ASKING_PRICE, grossValue(data, args.Shares)},
        {SaleParams::VENUE_SHARES, data.Shares},   {SaleParams::VENUE_TRANSACTION_ID, auctionId},
        {SaleParams::VENUE_ID, data.VenueID},      {SaleParams::VENUE_CURRENT_LVL, data.Level},
        {SaleParams::VENUE_TIER_LVL, data.Level}};
    parameters += whereItIs(data);
    parameters.append({SaleParams::TREND_VALUE, data.Trend.value_or(0)});
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::MARKETPLACE_LIST_EVENT, parameters);
}

}  // namespace

void SharesValueInfo::onCreated()
{
    CardSection::onCreated();
    sellButton->onClick.add({this, &SharesValueInfo::openSellContent});
    marketButton->onClick.add({this, &SharesValueInfo::openMarketContent});
}

void SharesValueInfo::Initialize(const Payload& newPayload)
{
    // The tax is set by followTax, not by the caller. It is carried over a refill, since an open
    // content would otherwise be without it until the config is published again.
    const std::optional<float> tax = payload.Data.Tax;
    payload = newPayload;
    payload.Data.Tax = tax;
    if (currentView)
        currentView->Update(payload.Data);
    title->SetKey(TITLE_KEY, UI::filledWith(payload.Data.Shares));
    info->setText(UI::StringUtils::IconCash + u' ' + payload.Data.Info);
    // Shown before followLocks, because the subscriptions made there last only until the section
    // is hidden.
    setActive(true);
    setExpandable(payload.Data.IsExpandable);
    updateMarketButton();
    followLocks();
}

// Runs the other overload without callbacks, so a sale from here has no price check and nobody is
// told afterwards. The title which that overload sets is then replaced.
void SharesValueInfo::Initialize(const SharesData& data, Heading heading)
{
    Initialize(Payload{.Data = data});
    title->SetKey(heading == Heading::Generic ? VALUE_LABEL : PORTFOLIO_VALUE_LABEL,
                  UI::filledWith(UI::Amounts::shares(data.Shares)));
    // Opened last, when payload and title are in place. Data that asks to be opened but is not
    // expandable stays closed.
    if (data.OpenExpanded && data.IsExpandable)
        setExpanded(true);
}

void SharesValueInfo::followLocks()
{
    auto* const playerService = service<Game::IPlayerService>();
    auto* const configsService = service<Core::IConfigsService>();
    const auto followProfile = [this](const Game::Profile::PlayerProfile& profile) {
        isGuest = profile.IsGuest;
        updateMarketButton();
    };
    // The lock depends on the level and on the config, so it is worked out again when either
    // changes. A result of 0 means that no level is missing.
    const auto followLevel = [this](const std::tuple<Game::PlayerSummary, Core::BalanceConfig>& latest) {
        const auto& [summary, config] = latest;
        offersLockLevel = Game::BalanceLookup::marketplaceLock(config, summary.Level);
        updateMarketButton();
    };
    // Each refill comes through here; without the clearing, the subscriptions of the earlier ones
    // would pile up.
    locks.clear();
    locks += playerService->PlayerProfileModel().subscribe(followProfile).untilHidden(this);
    locks += Engine::combineLatest(playerService->PlayerSummaryModel(), configsService->Configs().stream())
                 .subscribe(followLevel)
                 .untilHidden(this);
}

void SharesValueInfo::updateMarketButton() { Core::ButtonExtensions::setLocked(marketButton, AreOffersLocked()); }

void SharesValueInfo::expand()
{
    // openContent has hidden the buttons, so each opening starts again with the choice between the
    // two trades.
    buttons->setActive(true);
    CardSection::expand();
}

void SharesValueInfo::collapse()
{
    // This also ends the tax subscription, which lives as long as the view.
    if (currentView)
        currentView->destroy();
    CardSection::collapse();
}

template <class Content>
Content* SharesValueInfo::openContent(QQmlComponent* layout)
{
    buttons->setActive(false);
    Content* const content = Engine::Scene::instance().copy<Content>(layout, body);
    currentView = content;
    return content;
}

void SharesValueInfo::openSellContent()
{
    // SetData comes before followTax, whose subscription calls Update on the same content as soon
    // as a config is delivered.
    openContent<SellPropertyToBankContent>(bankSellContent)
        ->SetData({payload.Data, std::bind_front(&SharesValueInfo::sellShares, this)});
    followTax(&Core::PortfolioConfig::SellToBankTax);
}

void SharesValueInfo::openMarketContent()
{
    // The lock is checked at the click too, and answered with a tip: a guest gets the one about
    // registering, anyone else the level that is needed.
    if (AreOffersLocked()) {
        UI::showTip(isGuest ? GUEST_TIP_KEY : LEVEL_TIP_KEY, UI::filledWith(offersLockLevel), marketButton,
                    {{600, 110}, {0, 90}});
        return;
    }
    openContent<SellPropertyToMarketContent>(marketSellContent)
        ->SetData({payload.Data, std::bind_front(&SharesValueInfo::placeSharesOnMarket, this)});
    followTax(&Core::PortfolioConfig::SellToMarketplaceTax);
}

// The member pointer picks the rate of the bank or of the marketplace. Without a config the tax
// stays empty, meaning not known yet; a config without a portfolio part gives 0.
void SharesValueInfo::followTax(float Core::PortfolioConfig::*tax)
{
    const auto follow = [this, tax](const Core::BalanceConfig& config) {
        payload.Data.Tax.reset();
        if (config)
            payload.Data.Tax = config->Portfolio ? *config->Portfolio.*tax : 0;
        currentView->Update(payload.Data);
    };
    // The subscription must not outlive the view, because follow uses currentView without checking
    // it.
    service<Core::IConfigsService>()->Configs().subscribe(follow).until(currentView);
}

void SharesValueInfo::setTrading(bool trading)
{
    sellButton->setInteractable(!trading);
    marketButton->setInteractable(!trading);
}

Engine::Task<bool> SharesValueInfo::sellShares(qint64 shares)
{
    // Price, holding and callbacks stay those the player saw, even if Initialize replaces the
    // payload during a wait.
    const Payload sold = payload;
    const Engine::CancellationToken token = CTS().token();
    if (sold.HoldsPrice && !co_await sold.HoldsPrice())
        co_return false;
    setTrading(true);
    // The share value and the holding go along as what was seen and become part of the order.
    const auto response = co_await service<Game::IPortfolioService>()->SellSharesVenue(
        sold.Data.VenueID, shares, {sold.Data.ShareValue, sold.Data.Shares}, token);
    if (!isCardOpen())
        co_return false;
    if (!response.HasNoErrors()) {
        setTrading(false);
        if (!token.isCancelled())
            UI::showFailure(response.Error);
        co_return false;
    }

    // Cancelling drops only the log entry here. The sale has happened, so the section still closes
    // and the owner still hears of it.
    if (!token.isCancelled())
        logSale(sold.Data, shares);
    setExpanded(false);
    // The buttons stay blocked until the owner is done, since the payload may still hold the old
    // count. With 25 shares and 10 sold, the owner is told 15.
    if (sold.OnTraded)
        co_await sold.OnTraded(sold.Data.Shares - shares);
    setTrading(false);
    co_return true;
}

Engine::Task<bool> SharesValueInfo::placeSharesOnMarket(MarketSharesPlaceEventArgs args)
{
    const Payload card = payload;
    // Refers to the copy above, which lives as long as this coroutine, and not to the member.
    const SharesData& listed = card.Data;
    const Engine::CancellationToken token = CTS().token();
    setTrading(true);
    const auto response = co_await service<Game::IMarketplaceService>()->PlaceAuction(
        listed.VenueID, args.Shares, args.SelectedTime, args.Featured, {listed.Shares}, token);
    setTrading(false);
    if (token.isCancelled())
        co_return false;
    if (!response.HasNoErrors()) {
        UI::showFailure(response.Error);
        co_return false;
    }
    // A listing whose answer brings no auction id is logged with an empty one.
    logListing(listed, args, response.Content.value_or(QString()));
    UI::showToastOfKey(LISTED_KEY);
    setExpanded(false);
    // Listed shares count as gone from the holding: 25 with 10 listed leave 15.
    if (card.OnTraded)
        co_await card.OnTraded(listed.Shares - args.Shares);
    co_return true;
}

}  // namespace Property
