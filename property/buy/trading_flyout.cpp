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

BuyInfo::Payload TradingFlyout::buyPayload()
{
    return {.Share = *shareModel,
            .Price = price(),
            .Estimation = *buyEstimation,
            .CategoryID = payload->CategoryID,
            .VenueID = payload->ID,
            .Name = payload->Name,
            .OnBought = std::bind_front(&TradingFlyout::VenueBought, this, shownPrice()),
            .OnFreeCard = std::bind_front(&TradingFlyout::UseFreeCard, this)};
}

Engine::Task<> TradingFlyout::VenueBought(ShownPrice shown, qint64 shares, qint64 totalPrintingFee, bool printAndBuy)
{
    const Engine::CancellationToken token = CTS().token();
    if (!co_await priceStillHolds(shown))
        co_return;
    const qint64 ownShares = sharesOfPlayer() + shares;
    const auto buy = [&] {
        return printAndBuy
                   ? purchase(service<Services::ISharesService>()->PostPrintAndBuyShares(payload->ID, shares, token),
                              ownShares)
                   : purchase(portfolioService->PostBuyPropertyById(payload->ID, shares, 0, channel().Context, token),
                              ownShares);
    };
    const BackendCalls::Order order{printAndBuy ? "print" : "buy", payload->ID, shares, price().Cash,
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
    Refresh();
    co_return true;
}

qint64 TradingFlyout::sharesOfPlayer() const
{
    for (const auto& holder : shareholders.value_or(QList<Models::Portfolio::ShareHolder>())) {
        if (holder.Player.ID == playerService->CurrentPlayerID())
            return holder.Shares;
    }
    return 0;
}

void TradingFlyout::logPurchase(Way way, qint64 shares, qint64 printingFee) const
{
    const Engine::BigInteger count(shares);
    Parameters parameters{{Params::COINS_SPENT, (count * price().Coins + printingFee).toInt64()},
                          {Params::CASH_SPENT, (count * price().Cash).toInt64()},
                          {Params::INFLUENCE_SPENT, price().Influence * double(shares)},
                          {Params::VENUE_SHARES, way == Way::Printed ? shares : availableShares()},
                          {Params::VENUE_ID, payload->ID},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, venue ? venue->Level : 0},
                          {Params::VENUE_CATEGORY, payload->CategoryName}};
    parameters += placeParameters();
    parameters.append({Params::TREND_VALUE, trend.value_or(0)});
    if (way == Way::Bought)
        parameters.append({Params::INFLUENCE_FEE, price().InfluenceFee});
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
    certificate->Level = venue ? std::optional(venue->Level) : std::nullopt;
    certificate->Valuation = payload->ValuationLevel;
    certificate->NewValuation = (Engine::BigInteger(price().Cash) * ownShares).toInt64();
    certificate->Shares = {ownShares, shareModel ? shareModel->MaxShares : 0};
    ScreensController::Instance()->EnqueuePopupInTurn(PopupIdentifier::PropertyCertificatePopup, certificate);
}

}  // namespace UI::New::Property
