#include "map/markers/chest_marker.h"

#include "core/config/artwork/chests_config.h"
#include "core/config/look/audio_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/chest_payloads.h"
#include "ui/audio/audio_controller.h"
#include "ui/navigation/screens_controller.h"

using Services::Map::Markers::Chests::ChestMapMarker;

namespace Map::Markers {

void openChest(const Models::Chests::ChestPtr& chest, const QPointF& screenPosition)
{
    const auto* const config = GameSession::configs().GetConfig<Config::ChestsConfig>();
    if (!config) {
        Engine::Log::error(QStringLiteral("Could not get ChestsConfig, will not setup ChestMarker!"));
        return;
    }
    ScreensController::Instance()->EnqueuePopup(
        UI::PopupIdentifier::ChestRewardPopup,
        std::make_shared<UI::Popups::ChestRewardPayload>(chest, screenPosition, config->ClosedTexture.ToString(),
                                                         config->OpenedTexture.ToString()));
}

void ChestMarker::Initialize(const Markers::Payload& given, bool isClickable)
{
    Marker::Initialize(given, isClickable);
    countdown.stop();
    chestData = std::dynamic_pointer_cast<ChestMapMarker>(given.Marker);
    if (!chestData) {
        Engine::Log::error(QStringLiteral("Wrong marker type for chest!"));
        return;
    }
    chestData->OnCollected.add({this, &ChestMarker::OnChestCollected});
    SetSpriteOnClaimedRewards();
    if (timerLabel->isActive())
        countdown.start(this, chestData->Data->ExpiresAt,
                        {.label = timerText, .atZero = [this] { SetSpriteOnClaimedRewards(); }});
}

bool ChestMarker::isEmptied() const
{
    return chestData->claimedRewards() >= ChestMapMarker::MAX_CLAIMED_REWARDS
           && !UI::Countdown::isOver(chestData->Data->ExpiresAt);
}

void ChestMarker::SetSpriteOnClaimedRewards()
{
    openedSprite->setActive(isEmptied());
    gifSprite->setActive(!isEmptied());
    timerLabel->setActive(chestData->claimedRewards() > 0 && !UI::Countdown::isOver(chestData->Data->ExpiresAt));
}

void ChestMarker::OnMarkerClicked()
{
    if (!chestData || !IsClickable() || isEmptied()
        || ScreensController::Instance()->HasPopup(UI::PopupIdentifier::ChestRewardPopup))
        return;
    ChestViewModel.OnChestClicked.publish(chestData->Data);
    Marker::OnMarkerClicked();
}

void ChestMarker::OnChestCollected(Models::Chests::ChestPtr chest)
{
    ChestViewModel.OnChestCollected.publish(chest);
    openChest(chest, markerIcon->screenPosition());
}

}  // namespace Map::Markers

void Audio::Map::ChestAudioListener::listen(const Config::AudioConfig& config)
{
    const auto playAt = [this](const Engine::Subject<Models::Chests::ChestPtr>& subject, const QString& clip) {
        subject
            .subscribe([clip](const Models::Chests::ChestPtr&) {
                if (AudioController* const controller = AudioController::Instance())
                    controller->PlayClip(QUrl(clip));
            })
            .until(this);
    };
    const ::Map::Markers::ChestViewModel& chest = get<::Map::Markers::ChestMarker>()->ChestViewModel;
    playAt(chest.OnChestClicked, config.ChestClickClip);
    playAt(chest.OnChestCollected, config.ChestOpenClip);
}
