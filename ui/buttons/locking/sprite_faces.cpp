/*
 * Looks up the sprite button config and builds from it the behaviour that swaps a button's picture
 * between two types. A caller fetches the config first, checks it for null and passes it on, since
 * Change takes it by reference.
 */
#include "ui/buttons/locking/sprite_faces.h"

#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/config/look/sprite_button_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "ui/buttons/locking/locked_button.h"

namespace UI::Locking {

const Core::SpriteButtonConfig* SpriteFaces::Config()
{
    Engine::Configs& configs = Core::GameSession::Configs();
    const auto* const config = configs.GetConfig<Core::SpriteButtonConfig>();
    if (!config)
        Engine::Log::error("No SpriteButtonConfig config specified!");
    return config;
}

std::unique_ptr<ChangeSpriteBehaviour> SpriteFaces::Change(const Engine::Behaviour& component,
                                                           const Core::SpriteButtonConfig& config,
                                                           Core::Locking::ButtonType base,
                                                           Core::Locking::ButtonType changed,
                                                           const std::optional<QColor>& inactiveColor)
{
    const auto& types = config.Types();
    // Both types are checked before either is indexed, so one absent entry yields null and callers
    // must test the result.
    if (!types.contains(base) || !types.contains(changed)) {
        Engine::Log::error("No button textures inside SpriteButtonConfig config");
        return nullptr;
    }
    Engine::Graphic* const image = ColorEffects::ImageOf(component);
    // A button without a graphic still gets a behaviour, built with a null loader.
    auto* const loader = image ? image->get<ChangeSpriteBehaviour::Loader>() : nullptr;
    return std::make_unique<ChangeSpriteBehaviour>(loader, types[base], types[changed], inactiveColor);
}

}  // namespace UI::Locking
