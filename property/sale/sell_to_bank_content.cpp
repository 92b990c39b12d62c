#include "property/sale/sell_to_bank_content.h"

#include "ui/buttons/busy_button.h"
#include "ui/text/amounts.h"

namespace UI::Flyout::OCS::Value {

void SellPropertyToBankContent::SetData(const Payload& payload)
{
    m_onSharesSold = payload.OnSharesSold;
    SetUI(payload.Data);
    sellButton->onClick.removeAll();
    sellButton->onClick.add([this] { SellShares(); });
}

void SellPropertyToBankContent::Update(const SharesData& data)
{
    SellContent::Update(data);
    if (data.Trend)
        showPercent(trendText, MARKET_TAX_KEY, *data.Trend);
    trendText->setActive(data.Trend.has_value());
    showButton();
    valueText->setTextColor(data.Trend ? Config::UI::TextColorStyle::Highlight : Config::UI::TextColorStyle::Primary);
}

Engine::BigInteger SellPropertyToBankContent::netAmount(const SharesData& data, qint64 shares)
{
    const Engine::BigInteger gross = Engine::BigInteger(data.ShareValue) * shares;
    const auto partOf = [&](float fraction) {
        return Engine::BigInteger::fromDouble(fraction * float(gross.toDouble()));
    };
    return gross - partOf(data.Tax.value_or(0)) - partOf(data.Trend.value_or(0));
}

void SellPropertyToBankContent::showValue()
{
    const Engine::BigInteger amount = netAmount(holding(), chosenShares());
    valueText->setText(isPaymentKnown() ? Amounts::shortCash(amount) : QStringLiteral("–"));
    sellButton->setTerms(amount.toString());
}

void SellPropertyToBankContent::showButton()
{
    sellButton->setInteractable(!m_isSelling && isPaymentKnown() && holding().Shares > 0);
}

Engine::Task<> SellPropertyToBankContent::SellShares()
{
    m_isSelling = true;
    {
        const Buttons::BusyButton busy(sellButton);
        co_await m_onSharesSold({chosenShares(), chosenShares() == holding().Shares});
    }
    m_isSelling = false;
    showButton();
}

}  // namespace UI::Flyout::OCS::Value
