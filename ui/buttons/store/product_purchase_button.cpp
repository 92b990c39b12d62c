#include "ui/buttons/store/product_purchase_button.h"

#include "ui/loading/loadable.h"

namespace UI::Screens::Bank {

void ProductPurchaseButton::Init(const QString& price, Engine::Action<> newAction, Engine::Stream<bool> newBusy)
{
    action = std::move(newAction);
    busy = std::move(newBusy);
    priceText->setOutsideText(price);
    showLoading(!action);
    waitUntilIdle();
}

void ProductPurchaseButton::onEnabled()
{
    Behaviour::onEnabled();
    showLoading(!action);
    button->onClick.add({this, &ProductPurchaseButton::purchase});
}

// The shine begins by itself, after this object was enabled.
void ProductPurchaseButton::onStarted()
{
    Behaviour::onStarted();
    showLoading(!button->isInteractable());
}

void ProductPurchaseButton::onDisabled()
{
    button->onClick.remove({this, &ProductPurchaseButton::purchase});
    Behaviour::onDisabled();
}

void ProductPurchaseButton::purchase()
{
    showLoading(true);
    action();
    // An action that started no purchase ends the wait at once: the stream tells its value to a new subscriber.
    waitUntilIdle();
}

void ProductPurchaseButton::waitUntilIdle()
{
    const auto follow = [this](bool isBusy) {
        if (!isBusy)
            showLoading(!action);
    };
    busySubscription = busy.subscribe(follow).until(this);
}

void ProductPurchaseButton::showLoading(bool loading)
{
    button->setInteractable(!loading);
    priceText->setActive(!loading);
    loader->setActive(loading);
    if (!isLive())
        return;

    auto* const spinner = loader->getBelow<Loading::Behaviour::DefaultLoadable>();
    if (loading) {
        idleShimmerCompositeButton->Stop();
        spinner->ensureCreated();
        spinner->Play();
    } else {
        spinner->Stop();
        idleShimmerCompositeButton->Play();
    }
}

}  // namespace UI::Screens::Bank
