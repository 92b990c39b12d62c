#pragma once
#include "engine/ui/text/label.h"
#include "game/navigation/view_model.h"
#include "game/rewards/chest.h"
#include "map/markers/marker.h"
#include "ui/audio/audio_listeners.h"
#include "ui/countdown/countdown.h"

namespace Map {

class ChestMapMarker : public Game::IMapMarker {
public:
    static constexpr int MAX_CLAIMED_REWARDS = 3;

    ChestMapMarker(Game::ChestPtr chest, const Core::Coordinates& coordinates)
        : IMapMarker(coordinates), Data(std::move(chest))
    {
    }
    void OnClick() override { OnCollected(Data); }
    int ClaimedRewards() const { return Data->ClaimedRewards ? int(Data->ClaimedRewards->size()) : 0; }

    const Game::ChestPtr Data;
    Engine::Event<Game::ChestPtr> OnCollected;
};

// Opens the popup of a chest, which flies in from that point of the screen.
void openChest(const Game::ChestPtr& chest, const QPointF& screenPosition);

struct ChestViewModel : Game::ViewModel {
    Engine::Subject<Game::ChestPtr> OnChestClicked;
    Engine::Subject<Game::ChestPtr> OnChestCollected;
};

// The chest beside the player. From its first claimed reward on it counts down to the next chest; with all claimed it
// stands open and takes no tap until then.
class ChestMarker : public Map::Marker {
    Q_OBJECT
    QML_NAMED_ELEMENT(ChestMarkerView)
    LAYOUT_PART(Engine::Behaviour, gifSprite)  // the closed chest
    LAYOUT_PART(Engine::Behaviour, openedSprite)
    LAYOUT_PART(Engine::Behaviour, timerLabel)
    LAYOUT_PART(Engine::Label, timerText)

public:
    using Marker::Marker;
    void Initialize(const Game::Payload& given, bool isClickable) override;

    Map::ChestViewModel ChestViewModel;

protected:
    void onMarkerClicked() override;

private:
    bool isEmptied() const;
    void setSpriteOnClaimedRewards();
    void onChestCollected(Game::ChestPtr chest);

    std::shared_ptr<ChestMapMarker> chestData;
    UI::Countdown countdown;
};

// In the `components` of a ChestMarker.
class ChestAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

}  // namespace Map
