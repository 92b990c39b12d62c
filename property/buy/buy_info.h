#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/portfolio/rent_models.h"
#include "game/property/shares.h"
#include "property/buy/buyvenue_view_model.h"
#include "property/card/card_section.h"
#include "rewards/inventory/inventory_controller.h"
#include "ui/buttons/stepped_slider.h"
#include "ui/locale/translatable_text.h"
#include "ui/styles/image_style_layout.h"

namespace Property {

// Where the player chooses how many shares to buy; of a venue that is sold out, how many to print. It buys nothing
// itself: the card does. Where the player cannot pay, the button leads to what is missing. Its layout is BuySection.
class BuyInfo : public Property::CardSection, public Game::IFreeClaimable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, buyPrintLabel)
    LAYOUT_PART(UI::TranslatableText, buyPrintLabelText)
    LAYOUT_PART(UI::SteppedSlider, sharesSlider)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::TranslatableText, sharesPriceOrPrintAmount)
    LAYOUT_PART(UI::ExtendedText, notDiscountedPrice)
    LAYOUT_PART(UI::ExtendedText, notDiscountedPriceForPrint)
    LAYOUT_PART(Engine::Behaviour, otherCosts)  // the row of coins and contracts
    LAYOUT_PART(UI::ExtendedText, coinsCost)
    LAYOUT_PART(UI::ExtendedText, contractsCost)
    LAYOUT_PART(Engine::Behaviour, infoTooltip)  // the row of the fee
    LAYOUT_PART(UI::TranslatableText, additionalInfluenceFee)
    LAYOUT_PART(Engine::Button, infoToolTipBtn)
    LAYOUT_PART(Engine::Behaviour, printFeeTitle)  // the row of the printing fee
    LAYOUT_PART(UI::ExtendedText, printFee)
    LAYOUT_PART(UI::TranslatableText, buyProfitOrPrintPriceText)
    LAYOUT_PART(UI::ExtendedText, dailyProfitOrPrintPrice)
    LAYOUT_PART(UI::TranslatableText, categoryBoost)
    LAYOUT_PART(UI::TranslatableText, tierBoost)
    LAYOUT_PART(Engine::Button, buyButton)
    LAYOUT_PART(UI::StyledPanel, buyButtonImage)
    LAYOUT_PART(UI::TranslatableText, buyButtonText)
    LAYOUT_PART(Engine::Behaviour, freeCardPlace)
    LAYOUT_PART(Engine::Behaviour, comingSoonLayer)

public:
    static constexpr QLatin1String TIER_BOOST_LABEL_KEY{"buy_tier_boost_info"};
    static constexpr QLatin1String CATEGORY_BOOST_LABEL_KEY{"buy_category_boost_info"};
    static constexpr QLatin1String BUY_MORE_SHARES_LABEL_KEY{"buy_shares_label"};
    static constexpr QLatin1String BUY_PRINT_SHARES_LABEL_KEY{"print_buy_shares_label"};
    static constexpr QLatin1String PORTFOLIO_PROFIT_LABEL_KEY{"portfolio_estimated_profit_label"};
    static constexpr QLatin1String PRINT_PRICE_LABEL_KEY{"print_price_label"};
    static constexpr QLatin1String ADDITIONAL_FEE{"additional_fee"};
    static constexpr QLatin1String TOOL_TIP_INFO{"additional_fee_explanation"};
    static constexpr QLatin1String BUY_INFO_PRICE{"buy_info_price"};
    static constexpr qint64 SLIDER_STEP_SIZE = 10;  // shares are printed in tens

    struct Payload {
        Game::Share Share;
        Game::Portfolio::Price Price;
        std::optional<Game::Profit::BuyEstimation> Estimation;
        Engine::Stream<Game::PrintShares> Printing;  // listened to when all shares are taken
        bool IsSpecial = false;                      // not for sale here
        QString VenueID;
        QString Name;
        std::function<Engine::Task<>(qint64 shares, qint64 totalPrintingFee, bool printAndBuy)> OnBought;
        std::function<Engine::Task<bool>(qint64 shares, QString cardID)> OnFreeCard;
    };

    using CardSection::CardSection;

    // The first call opens the section. Later ones bring new figures: what the player has chosen, opened or closed
    // stays so. It hides when there are no shares for sale and none may be printed.
    void Init(const Payload& payload);
    // Until the next Init().
    void Hide();

    Server::CardType FreeClaimType() const override { return Server::CardType::FREE_PRINTING; }
    Game::IInventoryController& InventoryController() override { return inventory; }

protected:
    void collapse() override;
    void onExpanded() override;
    void onCreated() override;

private:
    void follow();
    void offerPrinting(const Game::PrintShares& offer, qint64 level);
    // With the limits of the slider and where it starts, in its units.
    void open(qint64 min, qint64 max, qint64 start);
    void onSliderChanged(qint64 value);

    void setUI();
    void showMode();
    void updateCostOnSlider();
    QString dailyProfit() const;
    void updateTextCosts();
    void setUpButton();
    void redraw();

    void onBuyButton();
    QString refusal() const;
    Engine::Task<> buyClick();
    Engine::Task<bool> onCardClaimed(Game::CardPtr card);
    void withdrawCard();
    void displayToolTip();

    Payload payload;
    BuyvenueViewModel buyvenueViewModel;
    Rewards::InventoryController inventory;
    Engine::Bag subscriptions;
    bool isBuyAndPrint = false;
    bool isBalanceKnown = false;
    std::optional<bool> offered;   // isBuyAndPrint of what is shown
    bool closesAfterCard = false;  // with the figures that follow a used card
    qint64 printedByCard = 0;
};

}  // namespace Property
