#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/stream.h"
#include "engine/ui/input/button.h"
#include "platform/store/product.h"
#include "ui/buttons/composite_selectable.h"
#include "ui/text/extended_text.h"

namespace UI {

// The price of something that is sold for money. Its layout is StoreButton.
//
//     buyButton->Init(product, [this] { shop->Purchase(id); }, shop->OnPendingPurchase());
//
// It shows a loader and cannot be pressed until it has an action, and from a press until the shop is no longer busy;
// nor when the shop is busy already while it is drawn.
class ProductPurchaseButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::ExtendedText, priceText)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(UI::IdleShimmerCompositeButton, idleShimmerCompositeButton)

public:
    using Behaviour::Behaviour;

    void Init(const Platform::Product& product, Engine::Action<> action, Engine::Stream<bool> busy)
    {
        Init(product.LocalizedPriceString, std::move(action), std::move(busy));
    }
    void Init(const QString& price, Engine::Action<> action, Engine::Stream<bool> busy);

protected:
    void onEnabled() override;
    void onStarted() override;
    void onDisabled() override;

private:
    void purchase();
    void showState();
    void waitUntilIdle();

    Engine::Action<> action;
    Engine::Stream<bool> busy;
    Engine::Slot busySubscription;
    bool isWaiting = false;  // for the shop
};

}  // namespace UI
