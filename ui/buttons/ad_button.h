#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"

#include <functional>

namespace Services {
class ICurrentPlayer;
}

namespace UI::Buttons {

// Lets the player watch a video for a reward. Whoever shows it names the placement by Initialize and pays in
// OnAdFinished. Until a video is ready it waits, with a loader in place of its text; after the time that the remote
// configuration allows it says that there is none. A video that comes later still makes it ready.
class AdButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, buttonText)

public:
    static constexpr QLatin1String NO_ADS_AVAILABLE{"no_ads_available"};
    static constexpr int TICK_INTERVAL = 1000;  // milliseconds

    struct Payload {
        QString AdsTopic;  // the placement
        QString TranslationKey;
        std::function<QString(const QString&)> Transformation;  // of the translated text; may be absent
        // In place of OnAdFinished for a video that is still to come when the button goes; may be absent.
        std::function<void()> PayWithoutView = {};
    };

    using Engine::Behaviour::Behaviour;

    void Initialize(const Payload& payload);
    Engine::Event<> OnAdFinished;

    Engine::Button* Button() const { return button; }
    bool Interactable() const { return button->isInteractable(); }
    void SetInteractable(bool interactable) { button->setInteractable(interactable); }

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onDestroyed() override;

private:
    void InitDoubleRewardButton();
    void Tick();
    void showOffer();
    void HandleButton(bool isAdAvailable);
    void HandleRewardAdReady(bool isAdAvailable);
    void HandleRewardAdDone(bool isDone);
    void handleRewardAdFail();
    void OnDoubleReward();
    void leavePlacement();

    const Services::ICurrentPlayer* playerService = nullptr;
    QString currentPlacement;
    Payload payload;
    bool isAdWatched = false;
    bool isPlaying = false;
    int tickCount = 0;
    double waitAdTimeout = 0;  // ticks
    Engine::Slot timerSubscription;
    Engine::Bag adsUpdateDisposable;
};

}  // namespace UI::Buttons
