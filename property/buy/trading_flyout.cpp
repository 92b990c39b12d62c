#include "property/buy/trading_flyout.h"

#include "core/session/game_session.h"
#include "core/session/order.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/certificate_payload.h"
#include "game/property/portfolio_service.h"
#include "game/property/shares_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace UI::New::Property {
namespace {

struct Purchase : HttpResponse<> {
    Purchase(const HttpResponse<>& answer, qint64 ownShares) : HttpResponse<>(answer), OwnShares(ownShares) {}
    qint64 OwnShares;  // with those that were bought
};

template <class Response>
Engine::Task<Purchase> purchase(Engine::Task<Response> answer, qint64 ownShares)
{
    co_return Purchase(co_await answer, ownShares);
}

}  // namespace

void TradingFlyout::ShowBuySection(const Models::Shares::Share& share, const Terms& terms,
                                   const Models::Profit::BuyEstimation& estimation)
{
    buyInfo->Init({.Share = share,
                   .Price = terms.Price,
                   .Estimation = estimation,
                   .CategoryID = payload->CategoryID,
                   .VenueID = payload->ID,
                   .Name = payload->Name,
                   .OnBought = std::bind_front(&TradingFlyout::VenueBought, this, terms),
                   .OnFreeCard = std::bind_front(&TradingFlyout::UseFreeCard, this)});
}

PropertyInfo::Payload TradingFlyout::description(qint64 level, qint64 shares, qint64 maxShares) const
{
    return {.Name = payload->Name,
            .Country = payload->Address.Country,
            .City = payload->Address.City,
            .Shares = OwnedSharesData{shares, maxShares},
            .CollectionID = payload->CollectionID,
            .CategoryID = payload->CategoryName,
            .Level = level,
            .Latitude = payload->Lat,
            .Longitude = payload->Lon};
}

Engine::Task<> TradingFlyout::VenueBought(Terms shown, qint64 shares, qint64 totalPrintingFee, bool printAndBuy)
{
    const Engine::CancellationToken token = CTS().token();
    if (!co_await priceStillHolds(shown))
        co_return;
    const qint64 ownShares = sharesOfPlayer() + shares;
    const auto buy = [&] {
        return printAndBuy
                   ? purchase(service<Services::ISharesService>()->PostPrintAndBuyShares(payload->ID, shares, token),
                              ownShares)
                   : purchase(service<Services::IPortfolioService>()->PostBuyPropertyById(payload->ID, shares, 0,
                                                                                          channel().Context, token),
                              ownShares);
    };
    const BackendCalls::Order order{printAndBuy ? "print" : "buy", payload->ID, shares, shown.Price.Cash,
                                    availableShares()};
    const Purchase bought = co_await BackendCalls::once(order, buy);
    if (!succeeded(bought, token))
        co_return;
    logPurchase(printAndBuy ? Way::Printed : Way::Bought, shares, totalPrintingFee);
    showCertificate(bought.OwnShares);
    Close();
}

Engine::Task<bool> TradingFlyout::UseFreeCard(qint64 shares, QString cardID)
{
    const Engine::CancellationToken token = CTS().token();
    auto* const sharesService = service<Services::ISharesService>();
    const auto print = [&] { return sharesService->PostUsePrintingCard(payload->ID, cardID, token); };
    if (!succeeded(co_await BackendCalls::once({"print by card", cardID, payload->ID}, print), token))
        co_return false;
    logPurchase(Way::PrintedByCard, shares, 0);
    co_return true;
}

qint64 TradingFlyout::sharesOfPlayer() const
{
    if (const auto holding = record->Owned.value())
        return holding->Player.Shares;
    for (const auto& holder : record->Shareholders.value()) {
        if (holder.Player.ID == service<Services::IPlayerService>()->CurrentPlayerID())
            return holder.Shares;
    }
    return 0;
}

void TradingFlyout::logPurchase(Way way, qint64 shares, qint64 printingFee) const
{
    const Engine::BigInteger count(shares);
    const Terms terms = record->Price.value();
    const Models::Portfolio::Price& price = terms.Price;
    Parameters parameters{{Params::COINS_SPENT, (count * price.Coins + printingFee).toInt64()},
                          {Params::CASH_SPENT, (count * price.Cash).toInt64()},
                          {Params::INFLUENCE_SPENT, price.Influence * double(shares)},
                          {Params::VENUE_SHARES, way == Way::Printed ? shares : availableShares()},
                          {Params::VENUE_ID, payload->ID},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, record->Venue.value().Level},
                          {Params::VENUE_CATEGORY, payload->CategoryName}};
    parameters += placeParameters();
    parameters.append({Params::TREND_VALUE, terms.Trend.value_or(0)});
    if (way == Way::Bought)
        parameters.append({Params::INFLUENCE_FEE, price.InfluenceFee});
    parameters.append({Params::SOURCE_SCREEN, SOURCE_SCREEN});
    GameServices::AnalyticsLogger::LogEvent(way == Way::Bought ? channel().BuyEvent : channel().PrintEvent, parameters);
}

void TradingFlyout::showCertificate(qint64 ownShares) const
{
    const auto certificate = std::make_shared<Popups::PropertyCertificatePayload>();
    certificate->ID = payload->ID;
    certificate->Name = payload->Name;
    certificate->CollectionID = payload->CollectionID;
    certificate->CategoryID = payload->CategoryName;
    certificate->CategoryName = payload->CategoryName;
    certificate->City = payload->Address.City;
    certificate->Country = payload->Address.Country;
    certificate->Level = record->Venue.hasValue() ? std::optional(record->Venue.value().Level) : std::nullopt;
    certificate->Valuation = payload->ValuationLevel;
    certificate->NewValuation = (Engine::BigInteger(record->Price.value().Price.Cash) * ownShares).toInt64();
    certificate->Shares = {ownShares, record->Share.value().MaxShares};
    ScreensController::Instance()->EnqueuePopupInTurn(PopupIdentifier::PropertyCertificatePopup, certificate);
}

}  // namespace UI::New::Property
