#pragma once
#include "engine/reactive/event.h"
#include "engine/text/big_integer.h"

namespace Engine {
class Button;
}

namespace Core::Locking {

// A component that shows a button's old and new price.
class IDiscountable {
public:
    virtual ~IDiscountable() = default;
    virtual void SetDiscount(const QString& resourceType, double oldPrice, double newPrice) = 0;
    virtual void Play() = 0;
    virtual void Stop() = 0;
};

// A component with which a button looks locked and still can be clicked.
class ILockedLook {
public:
    virtual ~ILockedLook() = default;
    virtual void ShowLocked(bool locked) = 0;
};

}  // namespace Core::Locking

// What screens do with their buttons again and again. Without a button each logs an error and does nothing.
namespace Core::ButtonExtensions {

// Locks the look of a button whose price is too high, and lets exactly one of the two actions follow a click. Another
// call exchanges the action, whatever was bound before.
void subscribeBasedOnPrice(Engine::Button* button, const Engine::BigInteger& ownedResource,
                           const Engine::BigInteger& requiredPrice, const Engine::Action<>& enoughResourceAction,
                           const Engine::Action<>& notEnoughResourceAction);

void setDiscount(Engine::Button* button, const QString& resourceType, double oldPrice, double newPrice,
                 bool isDiscount);

// The locked look, with which it still can be clicked; a button without such a look cannot be clicked then.
void setLocked(Engine::Button* button, bool locked);

}  // namespace Core::ButtonExtensions
