/*
 * Carries an order from the buy section to the backend and on to the certificate. showBuySection()
 * gives the section two callbacks: venueBought() buys or prints shares for payment, and
 * useFreeCard() prints them with a card. Both log only after an answer that succeeded.
 * venueBought() then queues the certificate and closes the card, while useFreeCard() leaves it
 * open and reports back whether the card was used.
 */
#include "property/buy/trading_flyout.h"

#include "core/session/game_session.h"
#include "core/session/order.h"
#include "engine/reactive/patience.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/certificate_payload.h"
#include "game/property/portfolio_service.h"
#include "game/property/shares_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace Property {
namespace {

// Carries the count of shares along with the answer, so that it reaches whoever shares the result
// of one order.
struct Purchase : Server::HttpResponse<> {
    Purchase(const HttpResponse<>& answer, qint64 ownShares) : HttpResponse<>(answer), OwnShares(ownShares) {}
    qint64 OwnShares;  // with those that were bought
};

// Brings the answers of the two services to one type, so that both branches of the order can be
// returned from the same function.
template <class Response>
Engine::Task<Purchase> purchase(Engine::Task<Response> answer, qint64 ownShares)
{
    co_return Purchase(co_await answer, ownShares);
}

}  // namespace

void TradingFlyout::showBuySection(const Game::Share& share, const Terms& terms,
                                   const std::optional<Game::Profit::BuyEstimation>& estimation)
{
    // The terms are copied into the callback. An order is therefore checked against the price the
    // section was given, even if the record has moved on.
    buyInfo->Init({.Share = share,
                   .Price = terms.Price,
                   .Estimation = estimation,
                   .Printing = record->Printing,
                   .VenueID = payload->ID,
                   .Name = payload->Name,
                   .OnBought = std::bind_front(&TradingFlyout::venueBought, this, terms),
                   .OnFreeCard = std::bind_front(&TradingFlyout::useFreeCard, this)});
}

PropertyInfo::Payload TradingFlyout::description(std::optional<qint64> level, qint64 shares, qint64 maxShares) const
{
    return {.Name = payload->Name,
            .Country = payload->Address.Country,
            .City = payload->Address.City,
            .Shares = Game::OwnedSharesData{shares, maxShares},
            .CollectionID = payload->CollectionID,
            .CategoryNameID = payload->CategoryName,
            .Level = level,
            .Latitude = payload->Lat,
            .Longitude = payload->Lon};
}

Engine::Task<> TradingFlyout::venueBought(Terms shown, qint64 shares, qint64 totalPrintingFee, bool printAndBuy)
{
    // Taken before the first wait, so that one token covers the entire order.
    const Engine::CancellationToken token = CTS().token();
    // If the price shown no longer holds, nothing is ordered.
    if (!co_await priceStillHolds(shown))
        co_return;
    // Counted before the order goes out. A player with 20 shares who buys 5 has 25; counted
    // afterwards, the record might include the 5 already and the sum would be 30.
    const qint64 ownShares = sharesOfPlayer() + shares;
    const Core::BackendCalls::Order seen{shown.Price.Cash, availableShares()};
    const auto buy = [&] {
        return printAndBuy
                   ? purchase(service<Game::ISharesService>()->PostPrintAndBuyShares(payload->ID, shares, seen, token),
                              ownShares)
                   : purchase(service<Game::IPortfolioService>()->PostBuyPropertyById(payload->ID, shares, 0,
                                                                                      channel().Context, seen, token),
                              ownShares);
    };
    // Whoever orders it again meanwhile is told the same count of shares: by then they may be booked.
    const Core::BackendCalls::Order counted{printAndBuy ? "count printed" : "count bought", payload->ID, shares};
    // The key joins the kind of order, the venue, the count, the price and the shares on offer, so
    // a change in one of them makes it a different order.
    const Purchase bought = co_await Core::BackendCalls::once(counted + seen, buy);
    if (!UI::succeeded(bought, token))
        co_return;
    // Logged before the next wait, so that a purchase is recorded even if the card is closed
    // meanwhile.
    logPurchase(printAndBuy ? Way::Printed : Way::Bought, shown, shares, totalPrintingFee);
    // On trend, shares may be worth more to their owner than they have cost him.
    const bool isWorthKnown =
        !shown.Price.OnTrend || (co_await Engine::orNothing(record->Price.Load())).value_or(false);
    // Checked again because loading the price may have outlasted the card.
    if (token.isCancelled())
        co_return;
    showCertificate(bought.OwnShares, isWorthKnown);
    Close();
}

Engine::Task<bool> TradingFlyout::useFreeCard(qint64 shares, QString cardID)
{
    const Engine::CancellationToken token = CTS().token();
    if (!UI::succeeded(co_await service<Game::ISharesService>()->PostUsePrintingCard(payload->ID, cardID, token),
                       token))
        co_return false;
    logPurchase(Way::PrintedByCard, record->Price.Value(), shares, 0);
    co_return true;
}

// The player's own holding goes first, then the list of shareholders is searched for his ID. Found
// in neither, he counts as owning 0.
qint64 TradingFlyout::sharesOfPlayer() const
{
    if (const auto holding = record->Owned.Value())
        return holding->Player.Shares;
    for (const auto& holder : record->Shareholders.Value()) {
        if (holder.Player.ID == service<Game::IPlayerService>()->CurrentPlayerID())
            return holder.Shares;
    }
    return 0;
}

void TradingFlyout::logPurchase(Way way, const Terms& terms, qint64 shares, qint64 printingFee) const
{
    const Engine::BigInteger count(shares);
    const Game::Portfolio::Price& price = terms.Price;
    // The printing fee is added once, not per share: 10 shares at 3 coins and a fee of 20 make 50.
    // The products are formed as big integers and narrowed only at the end.
    Parameters parameters{{Params::COINS_SPENT, (count * price.Coins + printingFee).toInt64()},
                          {Params::CASH_SPENT, (count * price.Cash).toInt64()},
                          {Params::INFLUENCE_SPENT, price.Influence * double(shares)},
                          {Params::VENUE_SHARES, way == Way::Printed ? shares : availableShares()},
                          {Params::VENUE_ID, payload->ID},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, record->LevelNow()},
                          {Params::VENUE_CATEGORY, payload->CategoryName}};
    parameters += placeParameters();
    parameters.append({Params::TREND_VALUE, terms.Trend.value_or(0)});
    if (way == Way::Bought)
        parameters.append({Params::INFLUENCE_FEE, price.InfluenceFee});
    parameters.append({Params::SOURCE_SCREEN, SOURCE_SCREEN});
    // Both ways of printing share one event, so a card is logged as printing with a fee of 0.
    Platform::AnalyticsLogger::LogEvent(way == Way::Bought ? channel().BuyEvent : channel().PrintEvent, parameters);
}

void TradingFlyout::showCertificate(qint64 ownShares, bool isWorthKnown) const
{
    const auto certificate = std::make_shared<Game::PropertyCertificatePayload>();
    certificate->ID = payload->ID;
    certificate->Name = payload->Name;
    certificate->CollectionID = payload->CollectionID;
    certificate->CategoryNameID = payload->CategoryName;
    certificate->CategoryName = payload->CategoryName;
    certificate->City = payload->Address.City;
    certificate->Country = payload->Address.Country;
    certificate->Level = record->LevelNow();
    certificate->Valuation = payload->ValuationLevel;
    // The worth covers the whole holding and not just the new shares: 25 shares at 400 make 10000.
    // If it is unknown, the field is left as it was created.
    if (isWorthKnown)
        certificate->NewValuation = (Engine::BigInteger(record->Price.Value().Price.Cash) * ownShares).toInt64();
    certificate->Shares = {ownShares, record->Share.Value().MaxShares};
    UI::ScreensController::Instance()->EnqueuePopupInTurn(Game::PopupIdentifier::PropertyCertificatePopup, certificate);
}

}  // namespace Property
