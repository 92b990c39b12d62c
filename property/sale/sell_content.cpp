#include "property/sale/sell_content.h"

#include "engine/text/rounding.h"
#include "ui/locale/filled_with.h"
#include "ui/text/amounts.h"

namespace UI::Flyout::OCS::Value {

void SellContent::SetUI(const SharesData& data)
{
    Update(data);
    sharesSlider->OnValueChanged.add({this, &SellContent::ValueChanged});
    sharesSlider->SetValue(data.Shares);
}

void SellContent::Update(const SharesData& data)
{
    m_holding = data;
    sharesSlider->SetLimits(1, data.Shares);
    ValueChanged(chosenShares());
    taxText->setActive(data.Tax.has_value());
    showPercent(taxText, SELL_TAX_KEY, data.Tax.value_or(0));
}

void SellContent::showPercent(UI::LocaleSystem::TranslatableText* label, const QString& key, float fraction)
{
    label->SetKey(key, filledWith(Amounts::withPercent(QString::number(Engine::toInt32(fraction * 100)))));
}

void SellContent::ValueChanged(qint64 shares)
{
    sharesText->setText(QString::number(shares));
    constructionWarning->setActive(m_holding.IsUnderConstruction && shares == m_holding.Shares);
    showValue();
}

}  // namespace UI::Flyout::OCS::Value
