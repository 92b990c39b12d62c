#include "rewards/inventory/inventory_usable_popup.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/inventory_service.h"
#include "rewards/cards/card_factory.h"
#include "rewards/inventory/inventory_popups.h"
#include "ui/navigation/screens_controller.h"

namespace Inventory {

void InventoryUsablePopup::onCreated()
{
    Behaviour::onCreated();
    freeClaimButton->onClick.add([this] { claim(this); });
}

void InventoryUsablePopup::Initialize(const UsableDataPtr& model, const InventoryControllerPayload& newPayload,
                                      Auxiliary::ReloadSchedule::Reload onRefreshed)
{
    payload = newPayload;
    Card = CardFactory::CreateUsableCard(model->Id, model);
    const Models::FrontViewModel front = Card->GetFront();
    claimableText->SetKey(front.Info.Key, front.Transformation);
    if (!Card->Asset.isEmpty())
        cardPicture->LoadSprite(Card->Asset);
    expiry.start(this, model->ExpiresAt, {.reload = std::move(onRefreshed)});
    if (payload.Position)
        setAnchoredPosition(*payload.Position);
    if (payload.Size)
        setSizeDelta(*payload.Size);
}

Engine::Task<> InventoryUsablePopup::claim(Engine::Ref<InventoryUsablePopup> panel)
{
    namespace Buttons = ::Utils::Extensions::ButtonExtensions;
    const InventoryControllerPayload owner = panel->payload;
    const Models::CardPtr card = panel->Card;

    service<Services::IInventoryService>()->ReleaseCard();
    QString label;
    panel->freeClaimButton->setInteractable(false);
    Buttons::StartLoading(panel->freeClaimButton, label);

    if (co_await owner.ClaimedCallback(card)) {
        const auto usable = std::dynamic_pointer_cast<Models::IUsable>(card);
        const Models::CardPtr used = CardFactory::CreateUsableCard(card->Id, usable->Data()->AfterUse());
        ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::InventoryUsedPopup,
                                                    std::make_shared<InventoryUsedPopup::Payload>(
                                                        used, owner.OnConfirmed, owner.OnClosed, owner.Transformation));
    } else if (panel) {
        Buttons::StopLoading(panel->freeClaimButton, label);
        panel->freeClaimButton->setInteractable(true);
    }
}

}  // namespace Inventory
