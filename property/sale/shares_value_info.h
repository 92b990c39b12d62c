#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "property/card/card_section.h"
#include "property/sale/sell_content.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// What some shares are worth; opened, it sells them to the bank or lists them at an auction. A sale that was sent is
// seen through even when the section is closed meanwhile. Its layout is SharesValueSection, hidden until it is filled.
class SharesValueInfo : public Property::CardSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::ExtendedText, info)
    LAYOUT_PART(Engine::Behaviour, buttons)
    LAYOUT_PART(Engine::Button, sellButton)
    LAYOUT_PART(Engine::Button, marketButton)
    LAYOUT_TEMPLATE(bankSellContent)
    LAYOUT_TEMPLATE(marketSellContent)

public:
    static constexpr QLatin1String LISTED_KEY{"venue_card_listed"};
    static constexpr QLatin1String TITLE_KEY{"propertycard_owned_value_label"};
    static constexpr QLatin1String VALUE_LABEL{"propertycard_price_label"};
    static constexpr QLatin1String PORTFOLIO_VALUE_LABEL{"portfolio_value_of_shares"};
    static constexpr QLatin1String LEVEL_TIP_KEY{"marketplace_locked_label"};
    static constexpr QLatin1String GUEST_TIP_KEY{"registration_marketplace_reminder"};

    using SharesData = Property::SharesData;

    struct Payload {
        SharesData Data;
        std::function<Engine::Task<>(qint64 left)> OnTraded;  // after a sale or listing; may be absent
        std::function<Engine::Task<bool>()> HoldsPrice;       // before a sale; where it doesn't, the new one is shown
    };
    // "Value", or "Value of 25" with the sign of shares.
    enum class Heading { Generic, Portfolio };

    using CardSection::CardSection;

    void Initialize(const Payload& payload);
    // For a place that need not hear of a sale. It opens at once where the data says so.
    void Initialize(const SharesData& data, Heading heading);

    bool AreOffersLocked() const { return isGuest || offersLockLevel > 0; }

protected:
    void expand() override;
    void collapse() override;
    void onCreated() override;

private:
    void followLocks();
    void updateMarketButton();
    void openSellContent();
    void openMarketContent();
    void followTax(float Core::PortfolioConfig::*tax);
    template <class Content>
    Content* openContent(QQmlComponent* layout);
    Engine::Task<bool> sellShares(qint64 shares);
    Engine::Task<bool> placeSharesOnMarket(MarketSharesPlaceEventArgs args);
    // While one is on its way no second can be begun, also after closing and opening the section.
    void setTrading(bool trading);

    Payload payload;
    Engine::Ref<SellContent> currentView;
    Engine::Bag locks;
    bool isGuest = false;
    qint64 offersLockLevel = 0;  // while the player is below it
};

}  // namespace Property
