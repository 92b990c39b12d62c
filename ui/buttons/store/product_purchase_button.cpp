#include "ui/buttons/store/product_purchase_button.h"

#include "ui/loading/loadable.h"

namespace UI {

void ProductPurchaseButton::Init(const QString& price, Engine::Action<> newAction, Engine::Stream<bool> newBusy)
{
    action = std::move(newAction);
    busy = std::move(newBusy);
    priceText->SetOutsideText(price);
    button->setTerms(price);
    // One that is drawn anew during its purchase waits, too.
    isWaiting = true;
    showState();
    waitUntilIdle();
}

void ProductPurchaseButton::onEnabled()
{
    Behaviour::onEnabled();
    showState();
    button->onClick.add({this, &ProductPurchaseButton::purchase});
}

// The shine begins by itself, after this object was enabled.
void ProductPurchaseButton::onStarted()
{
    Behaviour::onStarted();
    showState();
}

void ProductPurchaseButton::onDisabled()
{
    button->onClick.remove({this, &ProductPurchaseButton::purchase});
    Behaviour::onDisabled();
}

void ProductPurchaseButton::purchase()
{
    isWaiting = true;
    showState();
    action();
    // An action that started no purchase ends the wait at once: the stream tells its value to a new subscriber.
    waitUntilIdle();
}

void ProductPurchaseButton::waitUntilIdle()
{
    const auto follow = [this](bool isBusy) {
        if (isBusy)
            return;
        isWaiting = false;
        showState();
    };
    busySubscription = busy.subscribe(follow).until(this);
}

void ProductPurchaseButton::showState()
{
    const bool loading = !action || isWaiting;
    button->setInteractable(!loading);
    priceText->setActive(!loading);
    loader->setActive(loading);
    if (!isLive())
        return;

    auto* const spinner = loader->getBelow<DefaultLoadable>();
    if (loading) {
        idleShimmerCompositeButton->Stop();
        spinner->ensureCreated();
        spinner->Play();
    } else {
        spinner->Stop();
        idleShimmerCompositeButton->Play();
    }
}

}  // namespace UI
