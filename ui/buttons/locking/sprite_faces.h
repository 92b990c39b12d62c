#pragma once
#include "core/config/look/locking_names.h"
#include "ui/buttons/behaviours/button_behaviours.h"

#include <memory>

namespace Config {
class SpriteButtonConfig;
}

namespace UI::Buttons::Locking {

// The pictures that buttons have for their states.
struct SpriteFaces {
    // Nothing, with an error in the log, when the asset is missing.
    static const Config::SpriteButtonConfig* config();
    // An effect on the picture of the component's button; nothing, with an error in the log, when one has no picture.
    static std::unique_ptr<Animations::Behaviours::ChangeSpriteBehaviour>
    change(const Engine::Behaviour& component, const Config::SpriteButtonConfig& config, ButtonType base,
           ButtonType changed, const std::optional<QColor>& inactiveColor = {});
};

}  // namespace UI::Buttons::Locking
