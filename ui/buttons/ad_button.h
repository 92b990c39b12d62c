#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "engine/ui/input/button.h"
#include "game/bank/video_rewards_service.h"
#include "ui/locale/translatable_text.h"

#include <functional>

namespace UI {

// Lets the player watch one video after the other for a reward. Until a video is ready, and while the last one is being
// paid, a loader stands in place of its text; after the time that the remote configuration allows it says that there is
// none. A video that comes later still makes it ready. The reward is claimed without the button's help.
class AdButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::TranslatableText, buttonText)

public:
    static constexpr QLatin1String NO_ADS_AVAILABLE{"no_ads_available"};

    struct Payload {
        Game::VideoReward Reward;
        QString TranslationKey;
        std::function<QString(const QString&)> Transformation;  // of the translated text; may be absent
    };

    using Engine::Behaviour::Behaviour;

    // Offers the reward. Each call counts as a view of the offer.
    void Initialize(const Payload& payload);
    // The button is off, and its text the owner's to write, until the next offer.
    void Withdraw();
    // The reward has come, also for a video that another button began.
    Engine::Event<> OnPaid;

    Engine::Button* Button() const { return button; }
    bool Interactable() const { return button->isInteractable(); }

protected:
    void onCreated() override;
    void onDestroyed() override;

private:
    void enterPlacement();
    void waitForVideo();
    void onReady(bool) { waitForVideo(); }
    void showState();
    void onNews(const Game::VideoNews& news);

    Game::IVideoRewardsService* videos = nullptr;
    Payload offer;
    bool isOffered = false;
    Engine::Slot wait;  // runs until it says that there is none
    Engine::Slot placement;
};

}  // namespace UI
