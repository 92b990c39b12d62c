/*
 * Shows one card with a button that claims it. InventoryController calls Initialize for each card
 * it offers, on the same panel, so the fields hold whichever card came last. A click runs claim,
 * which waits for the owner's callback and, if that agrees, enqueues the popup for the used card.
 */
#include "rewards/inventory/inventory_usable_popup.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/inventory_service.h"
#include "rewards/cards/card_factory.h"
#include "rewards/inventory/inventory_popups.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/screens_controller.h"

namespace Rewards {

void InventoryUsablePopup::onCreated()
{
    Behaviour::onCreated();
    freeClaimButton->onClick.add([this] { claim(this); });
}

void InventoryUsablePopup::Initialize(const Game::UsableDataPtr& model,
                                      const Game::InventoryControllerPayload& newPayload,
                                      Core::ReloadSchedule::Reload onRefreshed)
{
    payload = newPayload;
    Card = CardFactory::CreateUsableCard(model->Id, model);
    const Game::FrontViewModel front = Card->GetFront();
    claimableText->SetKey(front.Info.Key, front.Transformation);
    if (!Card->Asset.IsEmpty())
        cardPicture->LoadSprite(Card->Asset);
    expiry.Start(this, model->ExpiresAt, {.reload = std::move(onRefreshed)});
    // Left out, the panel keeps the position it has, be it the template's or that of an earlier
    // Initialize.
    if (payload.Position)
        setAnchoredPosition(*payload.Position);
    if (payload.Size)
        setSizeDelta(*payload.Size);
}

Engine::Task<> InventoryUsablePopup::claim(Engine::Ref<InventoryUsablePopup> panel)
{
    // Copied before the wait, since by the time the callback answers the panel may be gone or hold
    // another card.
    const Game::InventoryControllerPayload owner = panel->payload;
    const Game::CardPtr card = panel->Card;

    service<Game::IInventoryService>()->ReleaseCard();
    const UI::BusyButton busy(panel->freeClaimButton);
    // ClaimedCallback has to be set. When it answers false, no InventoryUsedPopup follows.
    if (!co_await owner.ClaimedCallback(card))
        co_return;
    const auto usable = std::dynamic_pointer_cast<Game::IUsable>(card);
    const Game::CardPtr used = CardFactory::CreateUsableCard(card->Id, usable->Data()->AfterUse());
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::InventoryUsedPopup,
        std::make_shared<InventoryUsedPopup::Payload>(used, owner.OnConfirmed, owner.OnClosed, owner.Transformation));
}

}  // namespace Rewards
