#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"

namespace Startup {

// Whose game a start is about, which has to be clear before anything of the game is set up. Asks the player, above the
// splash, when the phone does not give the stored keys, and when it gives them again after he has begun anew.
class StartQuestion : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, popup)
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::TranslatableText, text)
    LAYOUT_PART(Engine::Button, firstButton)
    LAYOUT_PART(UI::TranslatableText, firstText)
    LAYOUT_PART(Engine::Button, secondButton)
    LAYOUT_PART(UI::TranslatableText, secondText)

public:
    using Behaviour::Behaviour;
    // Opens the key store; over when it holds the keys of the player who goes on.
    static Engine::Task<> ReadKeys();

protected:
    void onCreated() override;

private:
    struct Wording {
        const char *title, *text, *first, *second;
    };
    // Whether he takes the first answer.
    Engine::Task<bool> ask(Wording wording);
    Engine::Task<bool> returnsToEarlier();

    std::optional<bool> answer;
};

}  // namespace Startup
