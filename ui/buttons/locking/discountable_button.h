#pragma once
#include "core/config/look/locking_names.h"
#include "core/config/look/style_ids.h"
#include "core/utils/button_extensions.h"
#include "ui/buttons/composite_selectable.h"

#include <optional>

namespace UI::Buttons::Animations::Composite {
class SelectableCompositeButton;
}

namespace UI::Buttons::Locking {

// Another picture and glow, and the old price struck through beside the new one, while a discount runs. The glow needs
// a SelectableCompositeButton on the same button.
class DiscountableButton : public UI::Buttons::Animations::Composite::CompositeButton, public IDiscountable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(UI::Buttons::Locking::ButtonType buttonType MEMBER buttonType FINAL)
    Q_PROPERTY(UI::Buttons::Locking::ButtonType promoType MEMBER promoType FINAL)
    Q_PROPERTY(Config::UI::ColorStyleID buttonHighlightStyle MEMBER buttonHighlightStyle FINAL)
    // The text stays as it is.
    Q_PROPERTY(bool isTextConst MEMBER isTextConst FINAL)

public:
    using CompositeButton::CompositeButton;

    // The prices for the next Play() and Stop(). resourceType is the sign that stands before each price.
    void SetDiscount(const QString& resourceType, double oldPrice, double newPrice) override;
    void Play() override;
    void Stop() override;

protected:
    void onCreated() override;

private:
    ButtonType buttonType = ButtonType::PositiveRectangle;
    ButtonType promoType = ButtonType::PromoRectangle;
    Config::UI::ColorStyleID buttonHighlightStyle = Config::UI::ColorStyleID::PromoButtonPressedHighlight;
    bool isTextConst = false;
    bool isDiscountShown = false;
    Animations::Composite::SelectableCompositeButton* compositeButton = nullptr;
    std::optional<Config::UI::ColorStyleID> oldStyle;
};

}  // namespace UI::Buttons::Locking
