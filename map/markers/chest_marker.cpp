#include "map/markers/chest_marker.h"

#include "core/config/artwork/chests_config.h"
#include "core/config/look/audio_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/chest_payloads.h"
#include "ui/audio/audio_controller.h"
#include "ui/navigation/screens_controller.h"

using Map::ChestMapMarker;

namespace Map {

void openChest(const Game::ChestPtr& chest, const QPointF& screenPosition)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::ChestsConfig>();
    if (!config) {
        Engine::Log::error("Could not get ChestsConfig, will not setup ChestMarker!");
        return;
    }
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::ChestRewardPopup,
        std::make_shared<Game::ChestRewardPayload>(chest, screenPosition, config->ClosedTexture.ToString(),
                                                   config->OpenedTexture.ToString()));
}

void ChestMarker::Initialize(const Game::Payload& given, bool isClickable)
{
    Marker::Initialize(given, isClickable);
    countdown.Stop();
    chestData = std::dynamic_pointer_cast<ChestMapMarker>(given.Marker);
    if (!chestData) {
        Engine::Log::error("Wrong marker type for chest!");
        return;
    }
    chestData->OnCollected.add({this, &ChestMarker::onChestCollected});
    setSpriteOnClaimedRewards();
    if (timerLabel->isActive())
        countdown.Start(this, chestData->Data->ExpiresAt,
                        {.label = timerText, .atZero = [this] { setSpriteOnClaimedRewards(); }});
}

bool ChestMarker::isEmptied() const
{
    return chestData->ClaimedRewards() >= ChestMapMarker::MAX_CLAIMED_REWARDS
           && !UI::Countdown::IsOver(chestData->Data->ExpiresAt);
}

void ChestMarker::setSpriteOnClaimedRewards()
{
    openedSprite->setActive(isEmptied());
    gifSprite->setActive(!isEmptied());
    timerLabel->setActive(chestData->ClaimedRewards() > 0 && !UI::Countdown::IsOver(chestData->Data->ExpiresAt));
}

void ChestMarker::onMarkerClicked()
{
    if (!chestData || !IsClickable() || isEmptied()
        || UI::ScreensController::Instance()->HasPopup(Game::PopupIdentifier::ChestRewardPopup))
        return;
    ChestViewModel.OnChestClicked.publish(chestData->Data);
    Marker::onMarkerClicked();
}

void ChestMarker::onChestCollected(Game::ChestPtr chest)
{
    ChestViewModel.OnChestCollected.publish(chest);
    openChest(chest, markerIcon->screenPosition());
}

void ChestAudioListener::listen(const Core::AudioConfig& config)
{
    const auto playAt = [this](const Engine::Subject<Game::ChestPtr>& subject, const QString& clip) {
        subject
            .subscribe([clip](const Game::ChestPtr&) {
                if (UI::AudioController* const controller = UI::AudioController::Instance())
                    controller->PlayClip(QUrl(clip));
            })
            .until(this);
    };
    const ChestViewModel& chest = get<ChestMarker>()->ChestViewModel;
    playAt(chest.OnChestClicked, config.ChestClickClip);
    playAt(chest.OnChestCollected, config.ChestOpenClip);
}

}  // namespace Map
