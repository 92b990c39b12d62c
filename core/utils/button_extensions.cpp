/*
 * Shows price, discount and lock states on buttons through whatever components they carry. Each
 * function checks the button first, then looks for a fitting component. Price actions also need a
 * memory on the button itself, a PriceAction component, so that a later call can unbind what an
 * earlier one has bound.
 */
#include "core/utils/button_extensions.h"

#include "engine/text/logging.h"
#include "engine/ui/input/button.h"

namespace Core::ButtonExtensions {
namespace {

bool isThere(const Engine::Button* button)
{
    if (!button)
        Engine::Log::error("No Button component found!");
    return button;
}

// False when the button has no such look.
bool showLocked(Engine::Button* button, bool locked)
{
    // A component's own look comes before the button's built-in one; only one of them is changed.
    if (auto* const look = button->get<Locking::ILockedLook>())
        look->ShowLocked(locked);
    else if (button->lockedLook)
        button->setLocked(locked);
    else
        return false;
    return true;
}

// Remembers what a price has bound to its button: a lambda made anew does not equal the last one.
struct PriceAction : Engine::Behaviour {
    Engine::Action<> bound;
};

PriceAction& priceActionOf(Engine::Button* button)
{
    // Added on the first call and found again afterwards, so the bound action lasts as long as the
    // component.
    if (!button->get<PriceAction>())
        button->object()->addComponent(new PriceAction);
    return *button->get<PriceAction>();
}

}  // namespace

void subscribeBasedOnPrice(Engine::Button* button, const Engine::BigInteger& ownedResource,
                           const Engine::BigInteger& requiredPrice, const Engine::Action<>& enoughResourceAction,
                           const Engine::Action<>& notEnoughResourceAction)
{
    if (!isThere(button))
        return;
    // Having exactly the price is enough: 80 owned against 80 is affordable, 79 is not.
    const bool isTooDear = ownedResource < requiredPrice;
    // Also applies the look. When there is none, the click actions stay as they were.
    if (!showLocked(button, isTooDear)) {
        Engine::Log::error("No CustomNotLockedButton component on button!");
        return;
    }
    button->onClick.remove(enoughResourceAction);
    button->onClick.remove(notEnoughResourceAction);
    Engine::Action<>& bound = priceActionOf(button).bound;
    // Must come before the assignment below, which overwrites the only handle to the earlier
    // action.
    button->onClick.remove(bound);
    bound = isTooDear ? notEnoughResourceAction : enoughResourceAction;
    button->onClick.add(bound);
    // At a price of 80 the terms read "80, not affordable" with 50 owned, and "80" with 100.
    button->setTerms(requiredPrice.toString() + (isTooDear ? QStringLiteral(", not affordable") : QString()));
}

void setDiscount(Engine::Button* button, const QString& resourceType, double oldPrice, double newPrice, bool isDiscount)
{
    if (!isThere(button))
        return;
    auto* const discountable = button->get<Locking::IDiscountable>();
    if (!discountable) {
        Engine::Log::error("No DiscountableButton component on button!");
    } else if (isDiscount) {
        discountable->SetDiscount(resourceType, oldPrice, newPrice);
        discountable->Play();
    } else {
        discountable->Stop();
    }
}

void setLocked(Engine::Button* button, bool locked)
{
    // showLocked() does the work within the condition; only when it finds no look does the
    // interactable flag change.
    if (!isThere(button) || showLocked(button, locked))
        return;
    Engine::Log::warning("No specified button components!, locking interacatble flag");
    button->setInteractable(!locked);
}

}  // namespace Core::ButtonExtensions
