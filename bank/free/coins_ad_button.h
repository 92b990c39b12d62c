#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"

#include <functional>

namespace UI::Screens::Bank {

// Plays one video after another for as long as its section offers them. It can be pressed while a video is offered and
// ready; until one is ready it shows a loader, and after some time that there is none. Its layout is VideoButton.
class CoinsAdButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, label)

public:
    static constexpr int WAIT_AD_TIMEOUT = 15;  // ticks of a second

    using Behaviour::Behaviour;

    // Binds it to a placement, until it is destroyed. Each call counts as a view of the offer.
    void Initialize(const QString& adsTopic);
    bool IsInitialized() const { return !currentPlacement.isEmpty(); }
    // While nothing is offered, the label is the section's to write.
    void SetOffered(bool offered);
    void Press() { button->click(); }

    Engine::Event<> OnAdFinished;  // also for a video that failed to show
    // The same for a video that is still to come when the button goes.
    std::function<void()> PayWithoutView;

protected:
    void onCreated() override;
    void onDestroyed() override;

private:
    void showAd();
    void waitForAd();
    void showState();
    void handleAdReady(bool isReady);
    void handleAdDone(bool isDone);
    void handleAdFail() { handleAdDone(true); }

    QString currentPlacement;
    bool isOffered = false;
    bool isPlaying = false;
    Engine::Slot timerSubscription;  // runs while it waits
};

}  // namespace UI::Screens::Bank
