/*
 * Shows the usable cards as a grid of tiles and keeps it in step with the service's list. Entering
 * the screen calls load, which clears the grid, subscribes showCards to the list and its failure
 * flag, and asks for the cards. Each list then goes through showCards, which drops the tiles whose
 * card has gone and has makeTiles reuse or build the rest, over several frames if there are many.
 * A list number tells a makeTiles that is waiting for a frame that its list is out of date.
 */
#include "rewards/inventory/inventory_screen_canvas.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/async/waits.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/rewards/inventory_service.h"
#include "rewards/cards/card_factory.h"
#include "rewards/inventory/inventory_popups.h"
#include "ui/loading/show_loader.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/string_utils.h"

namespace Rewards {

// Also runs on a tile that makeTiles keeps, so its countdown starts again from the expiry in the
// new list.
void InventoryCard::Set(const Game::CardPtr& card)
{
    usableCard->Set(card);
    usableCard->Show(false);
    button->onClick.add({this, &InventoryCard::openCard});
    if (const auto expirable = std::dynamic_pointer_cast<Game::IExpirable>(card))
        timer.Start(this, expirable->Expiration(), {.onTick = [this](Engine::TimeSpan left) { tick(left); }});
}

void InventoryCard::tick(Engine::TimeSpan remaining)
{
    // With 59 seconds left the tile turns urgent; with exactly 60 it is not yet.
    const bool isUrgent = remaining.totalSeconds() < REDOUT_TIMER_OFFSET;
    timerText->setText((isUrgent ? UI::StringUtils::IconTimeDown : UI::StringUtils::IconTime) + u' '
                       + Core::DateAndTime::ToTwoSignificant(remaining));
    // The tile stays when its card is prolonged.
    using Style = Core::ColorStyleID;
    timerStyle->SetStyle(isUrgent ? Style::BgBarNegative : Style::DarkBox);
    backgroundStyle->SetStyle(isUrgent ? Style::BgBarNegative : Style::BgLayer01);
}

void InventoryCard::openCard()
{
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::InventoryCardPopup,
                                                    std::make_shared<InventoryCardPopup::Payload>(usableCard->Card));
}

namespace {

constexpr qsizetype MOST_ON_A_SCREEN = 18;

auto showing(const Game::CardPtr& card)
{
    // The cast needs every child of gridParent to be an InventoryCard, and reading its Card needs
    // Set to have run. makeTiles keeps to this by calling Set right after the copy, with no wait
    // in between.
    return [card](const Engine::Behaviour* tile) {
        return static_cast<const InventoryCard*>(tile)->usableCard->Card->Equals(*card);
    };
}

}  // namespace

int InventoryScreenCanvas::Identifier() const { return Game::ScreenIdentifier::InventoryScreen; }

void InventoryScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    // Connected here and not in OnEnter, which may run many times for one screen.
    closeButton->onClick.add({this, &InventoryScreenCanvas::goBack});
}

void InventoryScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    scroll->setVerticalNormalizedPosition(1);
    load();
}

void InventoryScreenCanvas::load()
{
    auto* const inventoryService = service<Game::IInventoryService>();
    // Also raises shownList, so a makeTiles left over from an earlier load stops instead of
    // filling the cleared grid.
    removeTiles();
    disposable.clear();
    emptyObj->setActive(false);
    loadFailed->Hide();
    UI::showLoader(loader, true);
    disposable = Engine::combineLatest(inventoryService->Cards(), inventoryService->HasFailed())
                     .subscribe([this](const auto& known) { showCards(std::get<0>(known), std::get<1>(known)); })
                     .untilHidden(this);
    inventoryService->GetCards(CTS().token());
}

Engine::Task<bool> InventoryScreenCanvas::refresh()
{
    // The new list reaches the screen through the subscription made in load; the result is true
    // whatever the request brought.
    co_await service<Game::IInventoryService>()->GetCards(CTS().token());
    co_return true;
}

void InventoryScreenCanvas::showCards(const QList<Game::UsableDataPtr>& items, bool isKindMissing)
{
    UI::showLoader(loader, false);
    // Counted before removeTiles, so that a grid already built past the first screenful is redone
    // in one go and does not grow again frame by frame.
    const qsizetype shown = gridParent->childObjects().size();
    emptyObj->setActive(items.isEmpty() && !isKindMissing);
    // Failure is shown only when there is nothing else to show: an empty list with a kind missing
    // offers a retry, an empty one with none missing shows emptyObj, and a list with cards hides
    // both.
    if (items.isEmpty() && isKindMissing)
        loadFailed->Show([this] { return service<Game::IInventoryService>()->GetCards(CTS().token()); });
    else
        loadFailed->Hide();
    std::optional<Engine::DateTime> earliest;
    QList<Game::CardPtr> cards;
    for (const auto& item : items) {
        if (const auto card = CardFactory::CreateUsableCard(item->Id, item))
            cards += card;
        // The first item is compared with itself, as `earliest` is still empty. An item that gave
        // no card counts here too.
        earliest = std::min(earliest.value_or(item->ExpiresAt.toUtc()), item->ExpiresAt.toUtc());
    }
    // Counts the cards and not the items, since CreateUsableCard may give none for an item.
    gridSizeFitter->SetItemsCount(int(cards.size()));
    removeTiles(cards);
    makeTiles(cards, std::max<qsizetype>(shown, MOST_ON_A_SCREEN));

    // The screen paces the reloads: tiles come and go with every list, and would each begin again.
    if (earliest)
        nextExpiry.Start(this, *earliest, {.reload = [this](bool) { return refresh(); }});
    else
        nextExpiry.Stop();
}

// A tile whose card stays is kept, as a finger may lie on it. Those off the screen come in the frames after.
Engine::Task<> InventoryScreenCanvas::makeTiles(QList<Game::CardPtr> cards, qsizetype atOnce)
{
    constexpr int IN_A_FRAME = 6;
    const Engine::CancellationToken token = CTS().token();
    // Raising the number makes this run the current one. If run 4 is waiting when a list comes,
    // removeTiles makes it 5 and the new run takes 6, so the old one wakes, finds 4 is not 6 and
    // ends.
    const int list = ++shownList;
    for (qsizetype i = 0; i < cards.size(); ++i) {
        // With atOnce 18, cards 0 to 17 come at once, then 18 to 23 after one frame and 24 to 29
        // after the next. With atOnce 20 the first wait is at 24, the next multiple of 6. A false
        // nextFrame ends the run before shownList is read.
        if (i >= atOnce && i % IN_A_FRAME == 0 && (!co_await Engine::nextFrame(token) || list != shownList))
            co_return;
        const std::vector<Behaviour*> tiles = gridParent->childObjects();
        // Children before i already hold cards 0 to i - 1, so the search starts at i. Two equal
        // cards thus get a tile each. The children are read anew each round because the last one
        // moved or added a tile.
        const auto kept = std::find_if(tiles.begin() + i, tiles.end(), showing(cards[i]));
        auto* const tile = kept == tiles.end()
                               ? Engine::Scene::instance().copy<InventoryCard>(inventoryCard, gridParent)
                               : static_cast<InventoryCard*>(*kept);
        tile->setSiblingIndex(int(i));
        tile->Set(cards[i]);
    }
    // What is left showed a card that has gone, though another has its id.
    const std::vector<Behaviour*> tiles = gridParent->childObjects();
    // Each round put one tile in front, so there are at least as many children as cards and the
    // start of this range is valid.
    std::for_each(tiles.begin() + cards.size(), tiles.end(), std::mem_fn(&Behaviour::destroy));
}

void InventoryScreenCanvas::removeTiles(const QList<Game::CardPtr>& except)
{
    ++shownList;
    for (Behaviour* tile : gridParent->childObjects()) {
        // With the default empty list none_of holds for each tile, so all are destroyed.
        if (std::ranges::none_of(except, [=](const Game::CardPtr& card) { return showing(card)(tile); }))
            tile->destroy();
    }
}

void InventoryScreenCanvas::goBack()
{
    // The payload names the screen to return to; without one the way back is the map.
    if (const auto back = Game::payloadAs<Payload>(ScreenPayload()))
        UI::ScreensController::Instance()->OpenScreen(back->BackScreenIdentifier, back->BackScreenPayload, false);
    else
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen);
}

}  // namespace Rewards
