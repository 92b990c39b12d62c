#include "rewards/inventory/inventory_controller.h"

#include "core/config/artwork/inventory_config.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/rewards/inventory_service.h"
#include "rewards/inventory/inventory_usable_popup.h"
#include "ui/navigation/config/layout_reference.h"

namespace Rewards {

void InventoryController::Set(const Payload& newPayload)
{
    payload = newPayload;
    disposable.clear();
    // A card may be won, or its list come, while the screen is open.
    disposable = service<Game::IInventoryService>()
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

void InventoryController::onCards(const QList<Game::UsableDataPtr>& cards)
{
    if (!payload)
        return;
    const auto first = std::ranges::find(cards, payload->Type, &Game::IUsableData::Type);
    if (first == cards.end()) {
        if (ClaimablePopup)
            ClaimablePopup->destroy();
        return;
    }
    if (!IsOpened()) {
        // A pick may be old: the card was spent on another phone since, or belongs to who played before.
        const std::optional<Game::Pick> pick = service<Game::IInventoryService>()->Card();
        const auto picked = std::ranges::find_if(cards, [&](const Game::UsableDataPtr& card) {
            return pick && pick->Data && card->Type() == payload->Type && card->Id == pick->Data->Id;
        });
        return open(picked == cards.end() ? *first : *picked);
    }
    // The card on offer may have been spent in the meantime, in part or in whole.
    const auto same = std::ranges::find(cards, offered->Id, &Game::IUsableData::Id);
    if (same != cards.end() && !UI::Countdown::IsOver(offered->ExpiresAt))
        open(*same);
    else if ((*first)->Id != offered->Id)
        open(*first);
}

void InventoryController::open(const Game::UsableDataPtr& item)
{
    if (!item) {
        Engine::Log::error("Card is null for type: {0}", payload->Type);
        return Close();
    }
    if (!ClaimablePopup) {
        const UI::LayoutFile file{Core::GameSession::Configs().GetConfig<Core::InventoryConfig>()->PopupTemplate};
        ClaimablePopup = Engine::Scene::instance().copy(file.ToTemplate(), payload->Transform);
    }
    offered = item;
    if (auto* const panel = ClaimablePopup ? ClaimablePopup->get<InventoryUsablePopup>() : nullptr)
        panel->Initialize(item, *payload, [this](bool) { return refresh(); });
}

Engine::Task<bool> InventoryController::refresh()
{
    if (payload)
        co_await service<Game::IInventoryService>()->GetCards(payload->Token);
    co_return true;
}

}  // namespace Rewards
