/*
 * Reads the offers and cards for printing new shares, and posts the two changes that print them:
 * one on demand, one by card. The reads go through a plain get with a converter. The changes go
 * through BackendCalls::change, which receives an order describing the change, the function that
 * sends it, and the steps that refresh the player's balance, profile and portfolio. The service
 * itself holds nothing but its base address, so its calls don't depend on one another.
 */
#include "property/services/shares_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/account/told_balance.h"
#include "game/changes.h"
#include "game/rewards/inventory_service.h"
#include "property/services/portfolio_transformations.h"

namespace Property {
namespace {

using Core::Conversion::failed;
using Core::Conversion::Maybe;

// The answer is accepted whole or not at all: without restrictions or a price per share there is
// nothing to offer, even if the share limits arrived.
std::optional<Game::PrintShares> ToPrintShares(Maybe<Server::Shares::PrintShares> w)
{
    if (!w)
        return failed("Failed to convert PrintShares server model to game model due to argument being null");
    // Both are dereferenced in the return below, so this test has to come before it.
    if (!w->Restrictions || !w->PrintPricePerShare)
        return failed("Failed to convert PrintPricePerShare server model to game model due to Restrictions or "
                      "PrintPricePerShare field being null");
    return Game::PrintShares{w->MinShares, w->MaxShares, *w->PrintPricePerShare, *w->Restrictions};
}

// Serves the list of cards as well as the answer to using one, so both describe a card alike. The
// backend's UsesLeft becomes Uses.
Game::PrintingCard printingCardOf(const Server::Shares::PrintingCard& w)
{
    Game::PrintingCard made;
    made.Id = w.Id;
    made.Shares = w.Shares;
    made.Uses = w.UsesLeft;
    made.ExpiresAt = Core::Conversion::instant(w.ExpiresAt);
    return made;
}

std::optional<Game::PrintingCard> ToPrintingCard(Maybe<Server::Shares::PrintingCard> card)
{
    if (!card)
        return failed("Failed to convert Printing Card server model to game model due to argument being null");
    return printingCardOf(*card);
}

std::optional<QList<Game::PrintingCard>> ToPrintingCards(Maybe<QList<Server::Shares::PrintingCard>> cards)
{
    // A missing list is a failure; an empty one is a valid answer for a player without cards.
    if (!cards)
        return failed("Failed to convert PrintingCards server model to game model due to argument being null");
    return Core::Conversion::each(*cards, printingCardOf);
}

}  // namespace

SharesService::SharesService() : SHARES_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::SHARES_URL)) {}

Engine::Task<Game::ISharesService::PrintSharesResponse> SharesService::GetPrintShares(QString venueID,
                                                                                      Engine::CancellationToken token)
{
    return Core::BackendCalls::get<PrintSharesResponse>(
        SHARES_URL + QStringLiteral("/ondemand/") + Engine::percentEncoded(venueID), token, ToPrintShares);
}

Engine::Task<Game::ISharesService::PrintAndBuyResponse>
SharesService::PostPrintAndBuyShares(QString venueID, qint64 shares, Core::BackendCalls::Order seen,
                                     Engine::CancellationToken token)
{
    // The id is encoded by itself before it is joined, so the slashes between the fixed parts stay
    // untouched.
    const QString address =
        SHARES_URL + QStringLiteral("/ondemand/") + Engine::percentEncoded(venueID) + QStringLiteral("/print");
    // The venue is in the address, so the body carries just the number of shares.
    const QByteArray body = Engine::writeJson(Server::Shares::Shares{shares});
    // The argument comes from change and is passed on to post. withToldBalance is wrapped around
    // the answer because ToBuyVenue brings a balance with it, unlike the card's answer below.
    const auto send = [&](auto sure) {
        return Game::withToldBalance(
            Core::BackendCalls::post<PrintAndBuyResponse>(address, body, sure, ModelTransformations::ToBuyVenue));
    };
    // The order consists of the kind of change, the venue, the amount and what the caller passed
    // as seen. Printing 5 and then 6 shares of one venue therefore makes two different orders, and
    // so does the same amount with a different seen.
    return Core::BackendCalls::change(
        Core::BackendCalls::Order{"print", venueID, shares} + seen, token, send,
        {.Steps = {{&Game::IPlayerService::UpdateBalance, &Game::IPlayerService::UpdateProfile,
                    &Game::IPortfolioService::UpdatePortfolio}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::PrintShares});
}

Engine::Task<Game::ISharesService::CardsResponse> SharesService::GetPrintingCards(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<CardsResponse>(SHARES_URL + QStringLiteral("/cards/printing"), token,
                                                  ToPrintingCards);
}

Engine::Task<Game::ISharesService::UseCardResponse> SharesService::PostUsePrintingCard(QString venueID, QString cardID,
                                                                                       Engine::CancellationToken token)
{
    // Card and venue are both part of the address, each encoded separately, which is why the body
    // sent below is empty.
    const QString address = SHARES_URL + QStringLiteral("/cards/printing/") + Engine::percentEncoded(cardID)
                            + QStringLiteral("/venue/") + Engine::percentEncoded(venueID);
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<UseCardResponse>(address, QByteArray(), sure, ToPrintingCard);
    };
    // The card's id belongs to the order, so two cards used on one venue are different orders.
    // Besides the three refreshes of a print on demand, this one reloads the free printing cards,
    // as a use changes what is left of them. Designated initializers have to stay in this order.
    return Core::BackendCalls::change(
        {"print by card", cardID, venueID}, token, send,
        {.Wait = 0.35,
         .Steps = {{&Game::IPlayerService::UpdateBalance, &Game::IPlayerService::UpdateProfile,
                    &Game::IPortfolioService::UpdatePortfolio, &Game::IInventoryService::GetFreePrinting}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::UsePrintingCard});
}

}  // namespace Property
