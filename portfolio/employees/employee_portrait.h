/*
 * Shows an employee's picture over its background, and hides itself when no look is given.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/config/artwork/employees_config.h"
#include "engine/object/layout_part.h"

namespace Portfolio {

class EmployeePortrait : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, loader)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, backgroundLoader)

public:
    using Behaviour::Behaviour;

    void Show(const std::optional<Core::EmployeeConfig>& look)
    {
        // Set in both cases, so a portrait hidden by an earlier call comes back when a look is
        // given.
        setActive(look.has_value());
        if (look) {
            backgroundLoader->LoadSprite(look->BackgroundNameKey);
            loader->LoadSprite(look->SpriteNameKey);
        }
    }
};

}  // namespace Portfolio
