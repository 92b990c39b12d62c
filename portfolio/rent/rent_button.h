#pragma once
#include "engine/object/layout_part.h"
#include "engine/text/big_integer.h"
#include "ui/countdown/countdown.h"
#include "ui/locale/translatable_text.h"

namespace Portfolio {

// A component with which a button counts down to the next collection of rent, and can be clicked when there is some.
class RentButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, caption)

public:
    using Behaviour::Behaviour;

protected:
    void onEnabled() override;

private:
    void countDownTo(const std::optional<Engine::DateTime>& date);
    Engine::Task<bool> reloadRent(bool showError);
    void show();

    Engine::BigInteger rent;
    std::optional<Engine::DateTime> nextCollection;  // absent while it is waited for
    UI::Countdown countdown;
};

}  // namespace Portfolio
