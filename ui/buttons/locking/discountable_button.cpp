/*
 * Switches a button between its normal and its promotion look. SetDiscount() notes the present
 * glow style and prepares the price text; Play() and Stop() then change glow, picture and text
 * together. SetDiscount() has to come before Play(), because Stop() can only put back a glow style
 * that was noted.
 */
#include "ui/buttons/locking/discountable_button.h"

#include "engine/text/text_format.h"
#include "ui/buttons/behaviours/button_behaviours.h"
#include "ui/buttons/locking/sprite_faces.h"
#include "ui/buttons/selectable_composite_button.h"
#include "ui/text/extended_text.h"

namespace UI::Locking {

void DiscountableButton::onCreated()
{
    CompositeButton::onCreated();
    compositeButton = get<SelectableCompositeButton>();
    const auto* const faces = SpriteFaces::Config();
    if (!faces)
        return;
    if (auto swap = SpriteFaces::Change(*this, *faces, buttonType, promoType))
        AddBehaviour(std::move(swap));
    // Starts with the base picture. No glow style is noted yet, so the glow is left as it is.
    Stop();
}

void DiscountableButton::SetDiscount(const QString& resourceType, double oldPrice, double newPrice)
{
    // While a discount shows, the glow already has the promotion's colour.
    if (compositeButton && !isDiscountShown)
        oldStyle = compositeButton->ButtonHighlightStyle.value();
    if (isTextConst)
        return;
    // AddBehaviour() only appends, so the effect with the former prices has to go first, or both
    // would write the text. For the sign "R", an old price of 10 and a new one of 7, Stop() shows
    // "R10" and Play() shows "R7" followed by a struck-through 10.
    RemoveBehaviour<TextReplaceBehaviour>();
    const QString old = Engine::filled(QStringLiteral("{0}{1}"), resourceType, oldPrice);
    AddBehaviour(std::make_unique<TextReplaceBehaviour>(getBelow<ExtendedText>(), old, [=] {
        return Engine::filled(QStringLiteral("{0}{1} <s><color=#FFFFFFFF><alpha=#80>{2}</color></s>"), resourceType,
                              newPrice, oldPrice);
    }));
}

void DiscountableButton::Play()
{
    isDiscountShown = true;
    if (compositeButton)
        compositeButton->ButtonHighlightStyle = buttonHighlightStyle;
    CompositeButton::Play();
}

void DiscountableButton::Stop()
{
    isDiscountShown = false;
    if (compositeButton && oldStyle)
        compositeButton->ButtonHighlightStyle = *oldStyle;
    CompositeButton::Stop();
}

}  // namespace UI::Locking
