#include "property/services/shares_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/account/told_balance.h"
#include "game/changes.h"
#include "game/rewards/inventory_service.h"
#include "property/services/portfolio_transformations.h"

namespace Services {
namespace {

using Conversion::failed;
using Conversion::Maybe;

std::optional<Models::Shares::PrintShares> ToPrintShares(Maybe<Server::Models::Shares::PrintShares> w)
{
    if (!w)
        return failed("Failed to convert PrintShares server model to game model due to argument being null");
    if (!w->Restrictions || !w->PrintPricePerShare)
        return failed("Failed to convert PrintPricePerShare server model to game model due to Restrictions or "
                      "PrintPricePerShare field being null");
    return Models::Shares::PrintShares{w->MinShares, w->MaxShares, *w->PrintPricePerShare, *w->Restrictions};
}

Models::Shares::PrintingCard printingCardOf(const Server::Models::Shares::PrintingCard& w)
{
    Models::Shares::PrintingCard made;
    made.Id = w.Id;
    made.Shares = w.Shares;
    made.Uses = w.UsesLeft;
    made.ExpiresAt = Conversion::instant(w.ExpiresAt);
    return made;
}

std::optional<Models::Shares::PrintingCard> ToPrintingCard(Maybe<Server::Models::Shares::PrintingCard> card)
{
    if (!card)
        return failed("Failed to convert Printing Card server model to game model due to argument being null");
    return printingCardOf(*card);
}

std::optional<QList<Models::Shares::PrintingCard>>
ToPrintingCards(Maybe<QList<Server::Models::Shares::PrintingCard>> cards)
{
    if (!cards)
        return failed("Failed to convert PrintingCards server model to game model due to argument being null");
    return Conversion::each(*cards, printingCardOf);
}

}  // namespace

SharesService::SharesService() : SHARES_URL(BackendCalls::address(&Config::ServerConnectionConfig::SHARES_URL)) {}

Engine::Task<ISharesService::PrintSharesResponse> SharesService::GetPrintShares(QString venueID,
                                                                                Engine::CancellationToken token)
{
    return BackendCalls::get<PrintSharesResponse>(
        SHARES_URL + QStringLiteral("/ondemand/") + Engine::percentEncoded(venueID), token, ToPrintShares);
}

Engine::Task<ISharesService::PrintAndBuyResponse> SharesService::PostPrintAndBuyShares(QString venueID, qint64 shares,
                                                                                       Engine::CancellationToken token)
{
    const QString address =
        SHARES_URL + QStringLiteral("/ondemand/") + Engine::percentEncoded(venueID) + QStringLiteral("/print");
    const QByteArray body = Engine::writeJson(Server::Models::Shares::Shares{shares});
    const auto send = [&](auto sure) {
        return withToldBalance(
            BackendCalls::post<PrintAndBuyResponse>(address, body, sure, Portfolio::ModelTransformations::ToBuyVenue));
    };
    return BackendCalls::change(token, send,
                                {.Steps = {{&IPlayerService::UpdateBalance, &IPlayerService::UpdateProfile,
                                            &IPortfolioService::UpdatePortfolio}},
                                 .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                 .Touched = Touches::PrintShares});
}

Engine::Task<ISharesService::CardsResponse> SharesService::GetPrintingCards(Engine::CancellationToken token)
{
    return BackendCalls::get<CardsResponse>(SHARES_URL + QStringLiteral("/cards/printing"), token, ToPrintingCards);
}

Engine::Task<ISharesService::UseCardResponse> SharesService::PostUsePrintingCard(QString venueID, QString cardID,
                                                                                 Engine::CancellationToken token)
{
    const QString address = SHARES_URL + QStringLiteral("/cards/printing/") + Engine::percentEncoded(cardID)
                            + QStringLiteral("/venue/") + Engine::percentEncoded(venueID);
    const auto send = [&](auto sure) {
        return BackendCalls::post<UseCardResponse>(address, std::nullopt, sure, ToPrintingCard);
    };
    return BackendCalls::change(token, send,
                                {.Wait = 0.35,
                                 .Steps = {{&IPlayerService::UpdateBalance, &IPlayerService::UpdateProfile,
                                            &IPortfolioService::UpdatePortfolio, &IInventoryService::GetFreePinting}},
                                 .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                 .Touched = Touches::UsePrintingCard});
}

}  // namespace Services
