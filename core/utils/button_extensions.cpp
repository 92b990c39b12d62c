#include "core/utils/button_extensions.h"

#include "engine/ui/input/button.h"
#include "engine/ui/text/label.h"

namespace Utils::Extensions::ButtonExtensions {
namespace {

bool isThere(const Engine::Button* button)
{
    if (!button)
        qCritical("No Button component found!");
    return button;
}

Engine::Label* labelOf(const Engine::Button* button)
{
    auto* const label = button->getBelow<Engine::Label>();
    if (!label) {
        const Engine::Behaviour* const object = button->object();
        const Engine::Behaviour* const parent = object->parentObject();
        qCritical("No text component inside button: %s, parent: %s, root: %s!", qPrintable(object->name()),
                  qPrintable(parent ? parent->name() : QString()), qPrintable(object->root()->name()));
    }
    return label;
}

// False when the button has no such look.
bool showLocked(Engine::Button* button, bool locked)
{
    if (auto* const look = button->get<UI::Buttons::Locking::ILockedLook>())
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
    if (!button->get<PriceAction>())
        button->object()->addComponent(new PriceAction);
    return *button->get<PriceAction>();
}

}  // namespace

void SubscribeBasedOnPrice(Engine::Button* button, const Engine::BigInteger& ownedResource,
                           const Engine::BigInteger& requiredPrice, const Engine::Action<>& enoughResourceAction,
                           const Engine::Action<>& notEnoughResourceAction)
{
    if (!isThere(button))
        return;
    const bool isTooDear = ownedResource < requiredPrice;
    if (!showLocked(button, isTooDear)) {
        qCritical("No CustomNotLockedButton component on button!");
        return;
    }
    button->onClick.remove(enoughResourceAction);
    button->onClick.remove(notEnoughResourceAction);
    Engine::Action<>& bound = priceActionOf(button).bound;
    button->onClick.remove(bound);
    bound = isTooDear ? notEnoughResourceAction : enoughResourceAction;
    button->onClick.add(bound);
    button->setTerms(requiredPrice.toString() + (isTooDear ? QStringLiteral(", not affordable") : QString()));
}

void StartLoading(Engine::Button* button, QString& content)
{
    content.clear();
    if (!isThere(button))
        return;
    if (Engine::Label* label = labelOf(button)) {
        content = label->text();
        if (auto* const translated = dynamic_cast<UI::Buttons::IPausableText*>(label))
            translated->PauseText();
        else
            label->setText(QString());
    }
}

void StopLoading(Engine::Button* button, const QString& content)
{
    if (!isThere(button))
        return;
    if (content.isEmpty()) {
        qCritical("Cant stop loading: %s since conent is null!", qPrintable(button->name()));
        return;
    }
    Engine::Label* const label = labelOf(button);
    if (auto* const translated = dynamic_cast<UI::Buttons::IPausableText*>(label))
        translated->ResumeText(content);
    else if (label)
        label->setText(content);
}

void SetDiscount(Engine::Button* button, const QString& resourceType, double oldPrice, double newPrice, bool isDiscount)
{
    if (!isThere(button))
        return;
    auto* const discountable = button->get<UI::Buttons::Locking::IDiscountable>();
    if (!discountable) {
        qCritical("No DiscountableButton component on button!");
    } else if (isDiscount) {
        discountable->SetDiscount(resourceType, oldPrice, newPrice);
        discountable->Play();
    } else {
        discountable->Stop();
    }
}

void Lock(Engine::Button* button, bool locked)
{
    if (!isThere(button) || showLocked(button, locked))
        return;
    qWarning("No specified button components!, locking interacatble flag");
    button->setInteractable(!locked);
}

}  // namespace Utils::Extensions::ButtonExtensions
