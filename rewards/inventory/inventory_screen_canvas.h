/*
 * Declares the inventory screen and its tile, where the screen alone asks for new lists and a tile
 * only counts down and opens its card's popup.
 */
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

namespace Rewards {

// A tile of the inventory: a card and its time left.
class InventoryCard : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::UsableCard, usableCard)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::StyledPanel, timerStyle)
    LAYOUT_PART(UI::StyledPanel, backgroundStyle)
    LAYOUT_PART(Engine::Button, button)
public:
    static constexpr int REDOUT_TIMER_OFFSET = 60;  // seconds

    using Behaviour::Behaviour;

    void Set(const Game::CardPtr& card);

private:
    // Called by the timer, which Set starts only for a card that is IExpirable.
    void tick(Engine::TimeSpan remaining);
    void openCard();

    UI::Countdown timer;
};

// Every card that the player can use.
class InventoryScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Behaviour, emptyObj)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::ScrollView, scroll)
    LAYOUT_PART(UI::GridSizeFitter, gridSizeFitter)
    LAYOUT_PART(Engine::Behaviour, gridParent)
    LAYOUT_TEMPLATE(inventoryCard)
public:
    using Payload = Game::InventoryScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    void load();
    Engine::Task<bool> refresh();
    // Called for each change of the list or of the failure flag, so it must cope with the same
    // cards coming again.
    void showCards(const QList<Game::UsableDataPtr>& items, bool isKindMissing);
    // Takes the list by value, as the coroutine may wait for frames after showCards and its local
    // list are gone.
    Engine::Task<> makeTiles(QList<Game::CardPtr> cards, qsizetype atOnce);
    void removeTiles(const QList<Game::CardPtr>& except = {});
    void goBack() override;

    // Holds the one subscription to the cards; load clears it before it subscribes again.
    Engine::Slot disposable;
    // Raised by both removeTiles and makeTiles. A makeTiles that wakes to another number than its
    // own stops.
    int shownList = 0;  // its number
    // Set to the earliest expiry in the list, and stopped when the list is empty.
    UI::Countdown nextExpiry;
};

}  // namespace Rewards
