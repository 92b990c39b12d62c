#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/scroll_view.h"
#include "game/rewards/inventory_screen_payload.h"
#include "rewards/cards/runtime_card.h"
#include "ui/countdown/countdown.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/screen/screen_canvas.h"
#include "ui/styles/fitting/grid_size_fitter.h"
#include "ui/styles/image_style_layout.h"

namespace Inventory::Core {

// A tile of the inventory: a card and its time left.
class InventoryCard : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Inventory::Cards::UsableCard, usableCard)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::Styles::StyledPanel, timerStyle)
    LAYOUT_PART(UI::Styles::StyledPanel, backgroundStyle)
    LAYOUT_PART(Engine::Button, button)
public:
    static constexpr int REDOUT_TIMER_OFFSET = 60;  // seconds

    using Behaviour::Behaviour;

    void Set(const Models::CardPtr& card);

private:
    void Tick(Engine::TimeSpan remaining);
    void openCard();

    UI::Countdown timer;
};

}  // namespace Inventory::Core

namespace UI::Screens {

// Every card that the player can use.
class InventoryScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Behaviour, emptyObj)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::ScrollView, scroll)
    LAYOUT_PART(UI::Widget::GridSizeFitter, gridSizeFitter)
    LAYOUT_PART(Engine::Behaviour, gridParent)
    LAYOUT_TEMPLATE(inventoryCard)
public:
    using Payload = InventoryScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    void load();
    Engine::Task<bool> refresh();
    void showCards(const QList<::Inventory::UsableDataPtr>& items, bool isKindMissing);
    Engine::Task<> makeTiles(QList<::Inventory::Models::CardPtr> cards, qsizetype atOnce);
    void removeTiles();
    void goBack() override;

    Engine::Slot disposable;
    int shownList = 0;  // its number
    UI::Countdown nextExpiry;
};

}  // namespace UI::Screens
