#pragma once
#include "core/config/look/locking_names.h"
#include "core/config/look/style_ids.h"
#include "core/utils/button_extensions.h"
#include "ui/buttons/composite_selectable.h"

#include <optional>

namespace UI {
class SelectableCompositeButton;
}

namespace UI::Locking {

// Another picture and glow, and the old price struck through beside the new one, while a discount runs. The glow needs
// a SelectableCompositeButton on the same button.
class DiscountableButton : public UI::CompositeButton, public Core::Locking::IDiscountable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::Locking::ButtonType buttonType MEMBER buttonType FINAL)
    Q_PROPERTY(Core::Locking::ButtonType promoType MEMBER promoType FINAL)
    Q_PROPERTY(Core::ColorStyleID buttonHighlightStyle MEMBER buttonHighlightStyle FINAL)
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
    Core::Locking::ButtonType buttonType = Core::Locking::ButtonType::PositiveRectangle;
    Core::Locking::ButtonType promoType = Core::Locking::ButtonType::PromoRectangle;
    Core::ColorStyleID buttonHighlightStyle = Core::ColorStyleID::PromoButtonPressedHighlight;
    bool isTextConst = false;
    bool isDiscountShown = false;
    SelectableCompositeButton* compositeButton = nullptr;
    std::optional<Core::ColorStyleID> oldStyle;
};

}  // namespace UI::Locking
