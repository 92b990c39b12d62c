#pragma once
#include "engine/async/task.h"
#include "engine/text/big_integer.h"
#include "property/sale/sell_content.h"

namespace Property {

// Selling to the bank, at once, as soon as it is known what the bank takes from the value. Its layout is BankSale.
class SellPropertyToBankContent : public Property::SellContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, trendText)
    LAYOUT_PART(Engine::Button, sellButton)

public:
    static constexpr QLatin1String MARKET_TAX_KEY{"sellproperty_trend_label"};

    struct Payload {
        SharesData Data;
        std::function<Engine::Task<bool>(qint64 shares)> OnSharesSold;
    };

    using SellContent::SellContent;

    void SetData(const Payload& payload);
    void Update(const SharesData& data) override;
    // An estimate: the backend decides what is paid. Tax and trend are each a part of the whole value.
    static Engine::BigInteger NetAmount(const SharesData& data, qint64 shares);

protected:
    void showValue() override;

private:
    bool isPaymentKnown() const { return holding().Tax && holding().IsTrendKnown; }
    void showButton();
    Engine::Task<> sellShares();

    std::function<Engine::Task<bool>(qint64 shares)> m_onSharesSold;
};

}  // namespace Property
