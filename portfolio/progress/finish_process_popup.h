#pragma once
#include "engine/object/layout_part.h"
#include "game/changes.h"
#include "game/portfolio/finish_process_payload.h"
#include "portfolio/progress/speed_up_panel.h"
#include "ui/buttons/busy_button.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

// What both finish popups show. Its layout is FinishFrame.
class FinishProcessView : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Portfolio::SpeedUpPanel, speedUps)
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Engine::Button, finishLevelUpButton)
    LAYOUT_PART(UI::TranslatableText, finishCostInCoins)
    LAYOUT_PART(UI::ExtendedText, durationText)
    LAYOUT_PART(UI::ExtendedText, venueName)

public:
    using Behaviour::Behaviour;
};

// Offers to shorten a wait by an advert, or to end it for coins. It closes with either, and when the wait is over.
class FinishProcessPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the finish popups")
    LAYOUT_PART(Portfolio::FinishProcessView, view)

public:
    using Payload = Game::FinishProcessPayload;

    using Popup::Popup;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    virtual Process process() const = 0;
    virtual Engine::Task<Server::HttpResponseWithContent<qint64>> getRequiredCoins() = 0;

    std::shared_ptr<Payload> m_payload;

private:
    void showPrice(qint64 coins);
    void finish(qint64 coins);
    void spedUp(SpeedUpType type);

    UI::Countdown m_countdown;
    // On another phone the player may have ended this wait and begun a longer one, and the order names no price.
    UI::ViewMirror<qint64> m_coins{[this] { return getRequiredCoins(); }, Game::Holds::Shares};
    std::optional<UI::BusyButton> m_pricing;  // until the first price is there
    Engine::Slot m_price;
};

class FinishPaperworkPopup : public Portfolio::FinishProcessPopup {
    Q_OBJECT
    QML_ELEMENT

public:
    using FinishProcessPopup::FinishProcessPopup;
    int Identifier() const override;

protected:
    Process process() const override { return Process::Paperwork; }
    Engine::Task<Server::HttpResponseWithContent<qint64>> getRequiredCoins() override;
};

class FinishLevelUpPopup : public Portfolio::FinishProcessPopup {
    Q_OBJECT
    QML_ELEMENT

public:
    using FinishProcessPopup::FinishProcessPopup;
    int Identifier() const override;

protected:
    Process process() const override { return Process::Construction; }
    Engine::Task<Server::HttpResponseWithContent<qint64>> getRequiredCoins() override;
};

}  // namespace Portfolio
