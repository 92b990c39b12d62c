#pragma once
#include "engine/ui/text/label.h"
#include "game/navigation/view_model.h"
#include "game/rewards/chest.h"
#include "map/markers/marker.h"
#include "ui/audio/audio_listeners.h"
#include "ui/countdown/countdown.h"

namespace Services::Map::Markers::Chests {

class ChestMapMarker : public IMapMarker {
public:
    static constexpr int MAX_CLAIMED_REWARDS = 3;

    ChestMapMarker(Models::Chests::ChestPtr chest, const Models::GPS::Coordinates& coordinates)
        : IMapMarker(coordinates), Data(std::move(chest))
    {
    }
    void OnClick() override { OnCollected(Data); }
    int claimedRewards() const { return Data->ClaimedRewards ? int(Data->ClaimedRewards->size()) : 0; }

    const Models::Chests::ChestPtr Data;
    Engine::Event<Models::Chests::ChestPtr> OnCollected;
};

}  // namespace Services::Map::Markers::Chests

namespace Map::Markers {

// Opens the popup of a chest, which flies in from that point of the screen.
void openChest(const Models::Chests::ChestPtr& chest, const QPointF& screenPosition);

struct ChestViewModel : UI::ViewModel {
    Engine::Subject<Models::Chests::ChestPtr> OnChestClicked;
    Engine::Subject<Models::Chests::ChestPtr> OnChestCollected;
};

// The chest beside the player. From its first claimed reward on it counts down to the next chest; with all claimed it
// stands open and takes no tap until then.
class ChestMarker : public Map::Markers::Marker {
    Q_OBJECT
    QML_NAMED_ELEMENT(ChestMarkerView)
    LAYOUT_PART(Engine::Behaviour, gifSprite)  // the closed chest
    LAYOUT_PART(Engine::Behaviour, openedSprite)
    LAYOUT_PART(Engine::Behaviour, timerLabel)
    LAYOUT_PART(Engine::Label, timerText)

public:
    using Marker::Marker;
    void Initialize(const Markers::Payload& given, bool isClickable) override;

    Markers::ChestViewModel ChestViewModel;

protected:
    void OnMarkerClicked() override;

private:
    bool isEmptied() const;
    void SetSpriteOnClaimedRewards();
    void OnChestCollected(Models::Chests::ChestPtr chest);

    std::shared_ptr<Services::Map::Markers::Chests::ChestMapMarker> chestData;
    UI::Countdown countdown;
};

}  // namespace Map::Markers

namespace Audio::Map {

// In the `components` of a ChestMarker.
class ChestAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

}  // namespace Audio::Map
