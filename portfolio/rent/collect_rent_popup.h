/*
 * Declares the popup that collects waiting rent. Three flags steer it: whether the sum is doubled,
 * whether an order is running, and whether one has failed. The payload is shared with whoever
 * opened the popup, and its CashToCollect is updated as more rent comes in.
 */
#pragma once
#include "game/portfolio/collect_rent_payload.h"
#include "game/portfolio/rent_models.h"
#include "ui/buttons/ad_button.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

// Shows the rent that has waited, collects it, and offers to double it for a video.
class CollectRentPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, remainingRentText)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, descText)
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Engine::Button, collectRentButton)
    LAYOUT_PART(UI::AdButton, adButton)

public:
    using Payload = Game::CollectRentPayload;

    // These two go into the analytics event, not onto the screen.
    static constexpr QLatin1String DOUBLE_RENT_PARAMETER{"double"};
    static constexpr QLatin1String NOT_DOUBLED_RENT_PARAMETER{"single"};
    static constexpr QLatin1String DOUBLE_REWARD{"welcome_back_ad_profit_new"};
    // The WB texts greet a returning player, the DASH ones are used when the popup was opened from
    // the dashboard.
    static constexpr QLatin1String WB_TITLE{"welcome_back_title"};
    static constexpr QLatin1String WB_DESC{"welcome_back_desc"};
    static constexpr QLatin1String DASH_TITLE{"beginner_task_collect_income_title"};
    static constexpr QLatin1String DASH_DESC{"portfolio_rent_to_collect_label"};

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    Engine::Task<> collect();
    void showDoubled();
    void showAmount();
    void showAmount(const Engine::BigInteger& amount);
    // Takes over the last told amount, or closes if a failed attempt turns out to have worked.
    void followRent();
    void logCollection(const std::optional<Game::Profit::RentCollect>& collected) const;

    std::shared_ptr<Payload> rentPayload;
    // Empty until the team is known; it serves the analytics event alone.
    std::optional<QList<Game::Profit::Employee>> employees;
    bool isRewardDoubled = false;
    // Cleared after a failure, but not after a success.
    bool isCollecting = false;
    bool hasFailed = false;
    Engine::BigInteger toCollect;  // as last told
};

}  // namespace Portfolio
