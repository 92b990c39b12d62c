#pragma once
#include "property/sale/holding_data.h"
#include "ui/buttons/stepped_slider.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// What both ways to sell have: the choice of one share up to all, and the tax.
class SellContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the ways to sell")
    LAYOUT_PART(UI::SteppedSlider, sharesSlider)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::ExtendedText, valueText)
    LAYOUT_PART(UI::TranslatableText, taxText)
    LAYOUT_PART(Engine::Behaviour, constructionWarning)  // what is being built goes with the last share

public:
    static constexpr QLatin1String SELL_TAX_KEY{"sellproperty_taxation_label"};

    using Behaviour::Behaviour;

    // New figures. The player's choice stays, as far as there are shares for it.
    virtual void Update(const SharesData& data);

protected:
    // Begins with all shares.
    void setUI(const SharesData& data);
    virtual void showValue() = 0;

    static void showPercent(UI::TranslatableText* label, const QString& key, float fraction);
    const SharesData& holding() const { return m_holding; }
    qint64 chosenShares() const { return sharesSlider->Value(); }

private:
    void valueChanged(qint64 shares);

    SharesData m_holding;
};

}  // namespace Property
