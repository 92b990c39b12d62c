#pragma once
#include "engine/object/layout_part.h"
#include "game/changes.h"
#include "game/portfolio/finish_process_payload.h"
#include "portfolio/progress/speed_up_panel.h"
#include "ui/buttons/busy_button.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Screens::Portfolio {

// What both finish popups show. Its layout is FinishFrame.
class FinishProcessView : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::SpeedUpPanel, speedUps)
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Engine::Button, finishLevelUpButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, finishCostInCoins)
    LAYOUT_PART(UI::ExtendedText, durationText)
    LAYOUT_PART(UI::ExtendedText, venueName)

public:
    using Behaviour::Behaviour;
};

// Offers to shorten a wait by an advert, or to end it for coins. It closes with either, and when the wait is over.
class FinishProcessPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the finish popups")
    LAYOUT_PART(UI::Screens::Portfolio::FinishProcessView, view)

public:
    using Payload = FinishProcessPayload;

    using Popup::Popup;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    virtual New::Process process() const = 0;
    virtual Engine::Task<HttpResponseWithContent<qint64>> GetRequiredCoins() = 0;

    std::shared_ptr<Payload> m_payload;

private:
    void showPrice(qint64 coins);
    void finish(qint64 coins);
    void spedUp(New::SpeedUpType type);

    Countdown m_countdown;
    // On another phone the player may have ended this wait and begun a longer one, and the order names no price.
    UI::ViewMirror<qint64> m_coins{[this] { return GetRequiredCoins(); }, Holds::Shares};
    std::optional<Buttons::BusyButton> m_pricing;  // until the first price is there
    Engine::Slot m_price;
};

class FinishPaperworkPopup : public UI::Screens::Portfolio::FinishProcessPopup {
    Q_OBJECT
    QML_ELEMENT

public:
    using FinishProcessPopup::FinishProcessPopup;
    int Identifier() const override;

protected:
    New::Process process() const override { return New::Process::Paperwork; }
    Engine::Task<HttpResponseWithContent<qint64>> GetRequiredCoins() override;
};

class FinishLevelUpPopup : public UI::Screens::Portfolio::FinishProcessPopup {
    Q_OBJECT
    QML_ELEMENT

public:
    using FinishProcessPopup::FinishProcessPopup;
    int Identifier() const override;

protected:
    New::Process process() const override { return New::Process::Construction; }
    Engine::Task<HttpResponseWithContent<qint64>> GetRequiredCoins() override;
};

}  // namespace UI::Screens::Portfolio
