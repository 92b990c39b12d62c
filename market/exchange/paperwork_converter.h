#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/market/stock_exchange.h"
#include "ui/buttons/price_binding.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"
#include "ui/text/extended_text.h"

namespace Market {

// The broker's wait after an exchange, and the price of ending it now.
class PaperworkConverter : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::ExtendedText, coinsText)
    LAYOUT_PART(Engine::Button, speedUpButton)

public:
    using Behaviour::Behaviour;

    // It was paid for, and the broker has yet to say that he is free.
    Engine::Event<> OnEnded;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    struct Wait {
        Wait();
        UI::ViewMirror<Game::Broker::Paperwork> Paperwork;
        UI::ViewMirror<Game::Price> Price;
    };
    void showPrice(const UI::OwnBalance& balance, qint64 price);
    Engine::Task<> onSpeedUp();

    std::optional<Wait> wait;  // while it is shown
    UI::Countdown countdown;
};

}  // namespace Market
