#include "rewards/inventory/inventory_controller.h"

#include "core/config/artwork/inventory_config.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/rewards/inventory_service.h"
#include "rewards/inventory/inventory_usable_popup.h"
#include "ui/navigation/config/layout_reference.h"

namespace Inventory {

void InventoryController::Set(const Payload& newPayload)
{
    payload = newPayload;
    disposable.clear();
    // A card may be won, or its list come, while the screen is open.
    disposable = service<Services::IInventoryService>()
                     ->Cards()
                     .subscribe([this](const auto& cards) { onCards(cards); })
                     .untilHidden(newPayload.Transform);
}

void InventoryController::Close()
{
    disposable.clear();
    payload.reset();
    if (ClaimablePopup)
        ClaimablePopup->destroy();
}

void InventoryController::onCards(const QList<UsableDataPtr>& cards)
{
    if (!payload)
        return;
    const auto first = std::ranges::find(cards, payload->Type, &IUsableData::Type);
    if (first == cards.end()) {
        if (ClaimablePopup)
            ClaimablePopup->destroy();
        return;
    }
    if (!IsOpened()) {
        // A pick may be old: the card was spent on another phone since, or belongs to who played before.
        const std::optional<Pick> pick = service<Services::IInventoryService>()->Card();
        const auto picked = std::ranges::find_if(cards, [&](const UsableDataPtr& card) {
            return pick && pick->Data && card->Type() == payload->Type && card->Id == pick->Data->Id;
        });
        return open(picked == cards.end() ? *first : *picked);
    }
    // The card on offer may have been spent in the meantime, in part or in whole.
    const auto same = std::ranges::find(cards, offered->Id, &IUsableData::Id);
    if (same != cards.end() && !UI::Countdown::isOver(offered->ExpiresAt))
        open(*same);
    else if ((*first)->Id != offered->Id)
        open(*first);
}

void InventoryController::open(const UsableDataPtr& item)
{
    if (!item) {
        Engine::Log::error(QStringLiteral("Card is null for type: {0}"), payload->Type);
        return Close();
    }
    if (!ClaimablePopup) {
        const Config::LayoutFile file{GameSession::configs().GetConfig<Config::InventoryConfig>()->PopupTemplate};
        ClaimablePopup = Engine::Scene::instance().copy(file.toTemplate(), payload->Transform);
    }
    offered = item;
    if (auto* const panel = ClaimablePopup ? ClaimablePopup->get<InventoryUsablePopup>() : nullptr)
        panel->Initialize(item, *payload, [this](bool) { return refresh(); });
}

Engine::Task<bool> InventoryController::refresh()
{
    if (payload)
        co_await service<Services::IInventoryService>()->GetCards(payload->Token);
    co_return true;
}

}  // namespace Inventory
