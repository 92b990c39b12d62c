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

namespace Inventory::Core {

void InventoryCard::Set(const Models::CardPtr& card)
{
    usableCard->Set(card);
    usableCard->Show(false);
    button->onClick.add({this, &InventoryCard::openCard});
    if (const auto expirable = std::dynamic_pointer_cast<Models::IExpirable>(card))
        timer.start(this, expirable->Expiration(), {.onTick = [this](Engine::TimeSpan left) { Tick(left); }});
}

void InventoryCard::Tick(Engine::TimeSpan remaining)
{
    namespace StringUtils = UI::Utils::StringUtils;
    const bool isUrgent = remaining.totalSeconds() < REDOUT_TIMER_OFFSET;
    timerText->setText((isUrgent ? StringUtils::IconTimeDown : StringUtils::IconTime) + u' '
                       + Auxiliary::DateAndTime::ToTwoSignificant(remaining));
    if (isUrgent) {
        timerStyle->SetStyle(Config::UI::ColorStyleID::BgBarNegative);
        backgroundStyle->SetStyle(Config::UI::ColorStyleID::BgBarNegative);
    }
}

void InventoryCard::openCard()
{
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::InventoryCardPopup,
                                                std::make_shared<InventoryCardPopup::Payload>(usableCard->Card));
}

}  // namespace Inventory::Core

namespace UI::Screens {

namespace {

constexpr qsizetype MOST_ON_A_SCREEN = 18;

}  // namespace

int InventoryScreenCanvas::Identifier() const { return UI::ScreenIdentifier::InventoryScreen; }

void InventoryScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeButton->onClick.add({this, &InventoryScreenCanvas::goBack});
}

void InventoryScreenCanvas::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    scroll->setVerticalNormalizedPosition(1);
    load();
}

void InventoryScreenCanvas::load()
{
    auto* const inventoryService = service<Services::IInventoryService>();
    removeTiles();
    disposable.clear();
    emptyObj->setActive(false);
    loadFailed->hide();
    UI::showLoader(loader, true);
    disposable = Engine::combineLatest(inventoryService->Cards(), inventoryService->HasFailed())
                     .subscribe([this](const auto& known) { showCards(std::get<0>(known), std::get<1>(known)); })
                     .untilHidden(this);
    inventoryService->GetCards(CTS().token());
}

Engine::Task<bool> InventoryScreenCanvas::refresh()
{
    co_await service<Services::IInventoryService>()->GetCards(CTS().token());
    co_return true;
}

void InventoryScreenCanvas::showCards(const QList<::Inventory::UsableDataPtr>& items, bool isKindMissing)
{
    UI::showLoader(loader, false);
    const qsizetype shown = gridParent->childObjects().size();
    removeTiles();
    emptyObj->setActive(items.isEmpty() && !isKindMissing);
    if (items.isEmpty() && isKindMissing)
        loadFailed->show([this] { return service<Services::IInventoryService>()->GetCards(CTS().token()); });
    else
        loadFailed->hide();
    std::optional<Engine::DateTime> earliest;
    QList<::Inventory::Models::CardPtr> cards;
    for (const auto& item : items) {
        if (const auto card = ::Inventory::CardFactory::CreateUsableCard(item->Id, item))
            cards += card;
        earliest = std::min(earliest.value_or(item->ExpiresAt.toUtc()), item->ExpiresAt.toUtc());
    }
    gridSizeFitter->SetItemsCount(int(cards.size()));
    makeTiles(cards, std::max<qsizetype>(shown, MOST_ON_A_SCREEN));

    // The screen paces the reloads: tiles are made anew with every list, and would each begin again.
    if (earliest)
        nextExpiry.start(this, *earliest, {.reload = [this](bool) { return refresh(); }});
    else
        nextExpiry.stop();
}

// The others come in the frames after.
Engine::Task<> InventoryScreenCanvas::makeTiles(QList<::Inventory::Models::CardPtr> cards, qsizetype atOnce)
{
    constexpr int IN_A_FRAME = 6;
    const Engine::CancellationToken token = CTS().token();
    const int list = ++shownList;
    for (qsizetype i = 0; i < cards.size(); ++i) {
        if (i >= atOnce && i % IN_A_FRAME == 0 && (!co_await Engine::nextFrame(token) || list != shownList))
            co_return;
        Engine::Scene::instance().copy<::Inventory::Core::InventoryCard>(inventoryCard, gridParent)->Set(cards[i]);
    }
}

void InventoryScreenCanvas::removeTiles()
{
    ++shownList;
    for (Behaviour* tile : gridParent->childObjects())
        tile->destroy();
}

void InventoryScreenCanvas::goBack()
{
    if (const auto back = payloadAs<Payload>(ScreenPayload()))
        ScreensController::Instance()->OpenScreen(back->BackScreenIdentifier, back->BackScreenPayload, false);
    else
        ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::MapScreen);
}

}  // namespace UI::Screens
