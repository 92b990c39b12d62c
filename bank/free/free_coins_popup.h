#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/popup/popup.h"
#include "ui/text/extended_text.h"

namespace Bank {

// The coins that a video has earned, and the time until the allowance is reset. It closes when that has come.
class FreeCoinsPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, rewardAmount)
    LAYOUT_PART(UI::ExtendedText, timer)
    LAYOUT_PART(Engine::Button, claimButton)

public:
    struct Payload : Game::IPopupPayload {
        Payload(qint64 coinsAmount, const Engine::DateTime& resetDate) : CoinsAmount(coinsAmount), ResetDate(resetDate)
        {
        }

        qint64 CoinsAmount;
        Engine::DateTime ResetDate;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onPopupClosed() override;

private:
    Engine::Task<> claim();

    UI::Countdown resetDateTimer;
    bool isClaimed = false;
};

}  // namespace Bank
