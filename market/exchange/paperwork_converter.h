#pragma once
#include "core/utils/retry.h"
#include "engine/async/cancellation.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/popup/failure_run.h"
#include "ui/text/extended_text.h"

namespace UI::Flyout::Influence {

// The broker's wait after an exchange, and the price of ending it now. It hides itself when the wait is over.
class PaperworkConverter : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::ExtendedText, coinsText)
    LAYOUT_PART(Engine::Button, speedUpButton)

public:
    using Behaviour::Behaviour;

    // Half a second after the wait has ended or was paid off.
    Engine::Event<> OnPaperworkFinished;
    // The broker may be free all the same.
    Engine::Event<> OnSpeedUpFailed;

    Engine::Task<> Initialize();

protected:
    void onDisabled() override;

private:
    // Whether the wait's end is known.
    Engine::Task<bool> load(bool showError);
    Engine::Task<> showPrice(qint64 coins);
    Engine::Task<> OnSpeedUp();
    Engine::Task<> Close();

    Engine::CancellationSource CTS;
    Auxiliary::Retry missingPaperwork;
    Engine::Slot following;
    UI::FailureRun priceLoads;
    UI::Countdown countdown;
    bool isPaying = false;
};

}  // namespace UI::Flyout::Influence
