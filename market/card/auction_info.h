#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "game/account/player_summary.h"
#include "game/market/auction.h"
#include "game/market/auction_view_models.h"
#include "ui/buttons/price_input_with_buttons.h"
#include "ui/locale/translatable_text.h"

namespace Market {

// Where the player bids: the time left, the amount and the button. What can be used follows from the auction, the
// player's money and a bid on its way, in one place, so a reload frees nothing by accident. Its layout is BidSection.
class AuctionInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, timeLeft)
    LAYOUT_PART(UI::TranslatableText, taxText)
    LAYOUT_PART(UI::ExtendedText, priceText)
    LAYOUT_PART(UI::TranslatableText, lockedPlaceButtonText)
    LAYOUT_PART(Engine::Button, placeButton)
    LAYOUT_PART(UI::PriceInputWithButtons, priceInputWithButtons)

public:
    using AuctionViewModel = Game::AuctionViewModel;

    static constexpr int TAX_VALUE = 10;

    using Behaviour::Behaviour;

    // After every load. What the player has typed stays.
    void Initialize(const Game::Auction& loaded);
    // Once: until then no bid can be placed. The button is off until the task has ended.
    void Bind(std::shared_ptr<AuctionViewModel> model, std::function<Engine::Task<>()> onBidPlaced);
    void Tick(Engine::TimeSpan time);

private:
    qint64 highestBid(const Engine::BigInteger& cash) const;
    bool isWithinLimits() const;
    void keepWithinLimits();
    void showControls();
    void bindPrice();
    Engine::Task<> placeBid();

    std::shared_ptr<AuctionViewModel> viewModel;
    std::function<Engine::Task<>()> OnBidPlaced;
    std::optional<Game::PlayerBalance> balance;  // none before Bind(), nor while it is not known
    QString venueID;
    bool isOwn = false;
    bool isLeading = false;
    bool isOver = false;
};

}  // namespace Market
