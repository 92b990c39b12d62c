/*
 * Keeps the slider, the texts and the warning in step with the holding; each change ends in
 * showValue, where the derived class shows the amount.
 */
#include "property/sale/sell_content.h"

#include "engine/text/rounding.h"
#include "ui/locale/filled_with.h"
#include "ui/text/amounts.h"

namespace Property {

void SellContent::setUI(const SharesData& data)
{
    // Sets the limits first, so that choosing all shares lies within them.
    Update(data);
    sharesSlider->OnValueChanged.add({this, &SellContent::valueChanged});
    sharesSlider->SetValue(data.Shares);
}

void SellContent::Update(const SharesData& data)
{
    m_holding = data;
    sharesSlider->SetLimits(1, data.Shares);
    // Called directly, because the figures may change while the chosen number does not. The
    // holding must be stored by then.
    valueChanged(chosenShares());
    taxText->setActive(data.Tax.has_value());
    showPercent(taxText, SELL_TAX_KEY, data.Tax.value_or(0));
}

void SellContent::showPercent(UI::TranslatableText* label, const QString& key, float fraction)
{
    // A fraction becomes a whole percentage: 0.25 is shown as 25.
    label->SetKey(key, UI::filledWith(UI::Amounts::withPercent(QString::number(Engine::toInt32(fraction * 100)))));
}

void SellContent::valueChanged(qint64 shares)
{
    sharesText->setText(QString::number(shares));
    // Selling 4 of 5 shares does not warn; selling all 5 does.
    constructionWarning->setActive(m_holding.IsUnderConstruction && shares == m_holding.Shares);
    showValue();
}

}  // namespace Property
