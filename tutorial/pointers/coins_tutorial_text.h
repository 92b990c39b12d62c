#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "ui/locale/translatable_text.h"

namespace Tutorial {

// Fills the hint about coins, which calls the player by name.
class CoinsTutorialText : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, text)

public:
    static constexpr QLatin1String COINS_TUTORIAL_KEY{"tutorial_online_coins_01"};
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    Engine::Task<> fill();
};

}  // namespace Tutorial
