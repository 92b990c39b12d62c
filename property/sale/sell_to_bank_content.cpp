/*
 * Shows what the bank would pay for the chosen shares and sells them through the callback of the
 * payload. Amount and button both wait until the tax and the trend are known.
 */
#include "property/sale/sell_to_bank_content.h"

#include "ui/buttons/busy_button.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Property {

void SellPropertyToBankContent::SetData(const Payload& payload)
{
    // Stored before the button is connected, as sellShares calls it without a check.
    m_onSharesSold = payload.OnSharesSold;
    setUI(payload.Data);
    // SetData can run again; one click must still sell once.
    sellButton->onClick.removeAll();
    sellButton->onClick.add([this] { sellShares(); });
}

void SellPropertyToBankContent::Update(const SharesData& data)
{
    // The base stores the holding, which showButton reads below.
    SellContent::Update(data);
    if (data.Trend)
        showPercent(trendText, MARKET_TAX_KEY, *data.Trend);
    trendText->setActive(data.Trend.has_value());
    showButton();
    valueText->SetTextColor(data.Trend ? Core::TextColorStyle::Highlight : Core::TextColorStyle::Primary);
}

// Both parts are taken from the gross value, not one after the other: 3 shares at 1000 with tax
// 0.25 and trend 0.125 give 3000 - 750 - 375 = 1875. A missing fraction takes nothing.
Engine::BigInteger SellPropertyToBankContent::NetAmount(const SharesData& data, qint64 shares)
{
    const Engine::BigInteger gross = Engine::BigInteger(data.ShareValue) * shares;
    const auto partOf = [&](float fraction) {
        return Engine::BigInteger::fromDouble(fraction * float(gross.toDouble()));
    };
    return gross - partOf(data.Tax.value_or(0)) - partOf(data.Trend.value_or(0));
}

void SellPropertyToBankContent::showValue()
{
    const Engine::BigInteger amount = NetAmount(holding(), chosenShares());
    valueText->setText(isPaymentKnown() ? UI::Amounts::shortCash(amount) : UI::UNKNOWN);
    sellButton->setTerms(amount.toString());
}

void SellPropertyToBankContent::showButton() { sellButton->setInteractable(isPaymentKnown() && holding().Shares > 0); }

Engine::Task<> SellPropertyToBankContent::sellShares()
{
    // Held across the wait, so the button is busy until the sale has been answered.
    const UI::BusyButton busy(sellButton);
    co_await m_onSharesSold(chosenShares());
}

}  // namespace Property
