#pragma once
#include "core/config/look/locking_names.h"
#include "ui/buttons/behaviours/button_behaviours.h"

#include <memory>

namespace Core {
class SpriteButtonConfig;
}

namespace UI::Locking {

// The pictures that buttons have for their states.
struct SpriteFaces {
    // Nothing, with an error in the log, when the asset is missing.
    static const Core::SpriteButtonConfig* Config();
    // An effect on the picture of the component's button; nothing, with an error in the log, when one has no picture.
    static std::unique_ptr<ChangeSpriteBehaviour>
    Change(const Engine::Behaviour& component, const Core::SpriteButtonConfig& config, Core::Locking::ButtonType base,
           Core::Locking::ButtonType changed, const std::optional<QColor>& inactiveColor = {});
};

}  // namespace UI::Locking
