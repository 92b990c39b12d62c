#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "game/portfolio/paperwork_service.h"
#include "portfolio/progress/speed_up_panel.h"

namespace Portfolio {

// On the card of a venue that was just bought: the wait, and the ways to shorten it. Finishing, and what follows the
// wait, are the card's. Its layout is PaperworkSection.
class PaperworkSectionInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Portfolio::SpeedUpPanel, speedUps)
    LAYOUT_PART(Engine::Button, finishPaperwork)
    LAYOUT_PART(UI::TranslatableText, finishCostInCoins)
    LAYOUT_PART(UI::ExtendedText, durationText)

public:
    struct Payload {
        Game::PaperworkInfo Paperwork;
        std::function<void()> Refresh;           // now and then, since a shorter wait may cost less
        std::function<Engine::Task<>()> Finish;  // for coins
        std::function<void()> OnOver;
    };

    using Behaviour::Behaviour;
    // For a section that is shown; hiding it ends the countdown. Later calls bring a shorter wait.
    void Initialize(const Payload& payload);

protected:
    void onCreated() override;

private:
    Engine::Task<> finish();

    Payload m_payload;
    UI::Countdown m_countdown;
    Engine::Slot m_price;
    Engine::Slot m_refreshes;
};

}  // namespace Portfolio
