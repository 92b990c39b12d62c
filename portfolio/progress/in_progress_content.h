#pragma once
#include "engine/object/layout_part.h"
#include "portfolio/progress/finishing.h"

namespace Portfolio {

// The part of a row that counts down paperwork or a construction and offers to finish it. A construction whose time is
// over waits for the player to complete it.
class InProgressContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, progressedContent)
    LAYOUT_PART(Engine::Behaviour, completeLevelUp)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::TranslatableText, noProfitText)
    LAYOUT_PART(Engine::Button, finishNowButton)
    LAYOUT_PART(Engine::Button, completeLevelUpButton)

public:
    struct Payload {
        FinishOrder Order;
        Engine::DateTime EndDate;
        std::function<void()> OnTimerEndCallback;
    };

    using Behaviour::Behaviour;
    // For a content that is shown; hiding it ends the countdown.
    void Initialize(const Payload& payload);

protected:
    void onCreated() override;

private:
    void updateTimer(Engine::TimeSpan left);
    void showButtons();
    void openFinishPopup();

    Payload m_payload;
    UI::Countdown m_countdown;
};

// "1.2K a day"
void showDailyProfit(UI::TranslatableText* text, std::optional<double> profit);

}  // namespace Portfolio
