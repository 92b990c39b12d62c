#pragma once
#include "engine/object/layout_part.h"
#include "game/portfolio/paperwork_section_payload.h"
#include "portfolio/progress/speed_up_panel.h"

namespace UI::New {

// On the card of a venue that was just bought: the wait, and the ways to shorten it. Finishing, and what follows the
// wait, are the card's. Its layout is PaperworkSection.
class PaperworkSectionInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::SpeedUpPanel, speedUps)
    LAYOUT_PART(Engine::Button, finishPaperwork)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, finishCostInCoins)
    LAYOUT_PART(UI::ExtendedText, durationText)

public:
    using Payload = PaperworkSectionPayload;

    using Behaviour::Behaviour;
    // For a section that is shown; hiding it ends the countdown.
    void Initialize(const Payload& payload);
    // A shorter wait may cost less.
    void UpdatePaperwork(const Engine::DateTime& newEndDate, std::optional<qint64> finishCost = {});

protected:
    void onCreated() override;

private:
    void bindPrice(qint64 coins);
    Engine::Task<> refreshPrice();
    Engine::Task<> finish();

    Payload m_payload;
    Countdown m_countdown;
    Engine::Slot m_price;
    Engine::Slot m_priceTicks;
    bool m_isFinishing = false;
};

}  // namespace UI::New
