/*
 * Lets the player choose a bid between the auction's limits and his means, and place it. A reload,
 * the end of the auction, a new balance or a changed bid updates its own piece of state and then
 * calls showControls(), which works out from all of it what can be used. Before Bind() there is
 * neither balance nor view model, and showControls() stops halfway, so Initialize() may come
 * first.
 */
#include "market/card/auction_info.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "game/account/own_balance.h"
#include "game/account/player_service.h"
#include "game/property/own_portfolio.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/text/amounts.h"

using Engine::BigInteger;

namespace Market {

void AuctionInfo::Initialize(const Game::Auction& loaded)
{
    const QString player = service<Game::IPlayerService>()->CurrentPlayerID();
    const Game::Bid* const highest = loaded.HighestBid();
    venueID = loaded.VenueID;
    isOwn = loaded.UserID == player;
    isLeading = highest && highest->Bidder == player;
    // With a bid on the auction the text is for its highest bidder, with none it is for the
    // auction's owner.
    lockedPlaceButtonText->SetKey(
        QLatin1String(highest ? "propertybid_is_highest_bidder" : "propertybid_is_own_bidder"));
    lockedPlaceButtonText->setActive(highest ? isLeading : isOwn);
    taxText->SetKey(QLatin1String("sellproperty_taxation_label"), UI::filledWith(UI::Amounts::percent(TAX_VALUE)));
    setActive(true);
    showControls();
}

void AuctionInfo::Bind(std::shared_ptr<AuctionViewModel> model, std::function<Engine::Task<>()> onBidPlaced)
{
    viewModel = std::move(model);
    OnBidPlaced = std::move(onBidPlaced);
    priceInputWithButtons->SetInitValue(viewModel->BidValue.value());

    viewModel->BidPrice.subscribe([this](qint64 coins) { priceText->setText(UI::Amounts::coins(coins)); }).until(this);
    priceInputWithButtons->InputValue.subscribe([this](const BigInteger& bid) { viewModel->BidValue = bid; })
        .until(this);
    // The only place that sets balance. The view model is there by then, so code behind a check of
    // balance may use it.
    Engine::combineLatest(Game::ownBalance(), viewModel->BidValue.stream(), viewModel->BidPrice.stream())
        .subscribe([this](const auto& latest) {
            balance = std::get<0>(latest);
            showControls();
        })
        .until(this);
}

void AuctionInfo::Tick(Engine::TimeSpan time)
{
    isOver = time <= Engine::TimeSpan();
    timeLeft->setText(Core::DateAndTime::ToTwoSignificant(std::max(time, Engine::TimeSpan())));
    if (isOver)
        showControls();
}

// No more than the player has, but at least the lowest bid: the bank has what is missing.
qint64 AuctionInfo::highestBid(const BigInteger& cash) const
{
    // With limits of 100 and 500, cash of 300 gives 300, cash of 50 gives 100 and cash of 900
    // gives 500. Cash is narrowed to 64 bits only when it is below the maximum, so a huge amount
    // does not overflow.
    const qint64 maximum = viewModel->MaximumBid.value();
    return cash >= maximum ? maximum : std::max(cash.toInt64(), viewModel->MinimumBid.value());
}

// A rival has bid, or the player has spent what he had. What is on its way stays as it was sent. Under a player who
// types, the digits stay: the end of typing brings them within the limits.
void AuctionInfo::keepWithinLimits()
{
    if (UI::isPaying(placeButton))
        return;
    const BigInteger chosen = viewModel->BidValue.value();
    const BigInteger lowest = viewModel->MinimumBid.value(), highest = highestBid(balance->Cash);
    const BigInteger bid = std::max(std::min(chosen, highest), lowest);
    // A bid that is already within the limits ends here, so the pass that a corrected value sets
    // off changes nothing more.
    if (bid == chosen || priceInputWithButtons->priceInputField->isEditing())
        return;
    placeButton->renewTerms();
    priceInputWithButtons->SetInitValue(bid);
}

// While the player types, the bid may lie beyond them.
bool AuctionInfo::isWithinLimits() const
{
    const BigInteger bid = viewModel->BidValue.value();
    return bid >= viewModel->MinimumBid.value() && bid <= highestBid(balance->Cash);
}

void AuctionInfo::showControls()
{
    if (balance)
        keepWithinLimits();
    UI::awaitBalance(placeButton, balance);
    // The check of balance must come first: isWithinLimits() reads both it and the view model, and
    // neither is there before Bind().
    placeButton->setInteractable(balance && isWithinLimits() && !isOwn && !isLeading && !isOver);
    priceInputWithButtons->priceInputField->setInteractable(balance && !isOver);
    if (!balance)
        return priceInputWithButtons->Toggle(false);

    const qint64 minimum = viewModel->MinimumBid.value();
    const qint64 maximum = viewModel->MaximumBid.value();
    const BigInteger& cash = balance->Cash;
    priceInputWithButtons->SetValueLimits(minimum, highestBid(cash));
    const bool isShort = balance->Coins < viewModel->BidPrice.value() || cash < viewModel->BidValue.value();
    priceInputWithButtons->Toggle(cash > minimum && cash != maximum && (isOwn || !isShort));
    if (!isOwn)
        bindPrice();
}

// Missing coins come before missing cash.
void AuctionInfo::bindPrice()
{
    const BigInteger bid = viewModel->BidValue.value();
    const qint64 fee = viewModel->BidPrice.value();
    const Engine::Action<> place = [this] { placeBid(); };
    // The lambda reads isOver when it is called, so an auction that ends after the button was
    // bound is still refused as ended.
    const Game::Shortfall::Refusal refusal = [this] {
        return isOver ? QStringLiteral("message_error_bidding_failed_auction_ended") : Game::refusalToBid(venueID);
    };
    // With a fee of 5 and 3 coins the button asks for coins, whatever the cash. From 5 coins on it
    // asks for the bid in cash and carries the fee along.
    if (balance->Coins < fee)
        UI::bindCoinPrice(placeButton, balance, fee, place, Game::Shortfall::Report::None, refusal);
    else
        UI::bindCashPrice(placeButton, balance, bid, place, fee, refusal);
    placeButton->setTerms(bid.toString());
}

Engine::Task<> AuctionInfo::placeBid()
{
    {
        // The inner block ends busy before showControls() runs. While the button is still paying,
        // keepWithinLimits() would return without adjusting the bid.
        const UI::BusyButton busy(placeButton);
        co_await OnBidPlaced();
    }
    showControls();
}

}  // namespace Market
