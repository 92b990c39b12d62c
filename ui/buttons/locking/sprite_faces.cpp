#include "ui/buttons/locking/sprite_faces.h"

#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/config/look/sprite_button_config.h"
#include "core/session/game_session.h"
#include "ui/buttons/locking/locked_button.h"

namespace UI::Buttons::Locking {

using Animations::Behaviours::ChangeSpriteBehaviour;

const Config::SpriteButtonConfig* SpriteFaces::config()
{
    Configs& configs = GameSession::configs();
    const auto* const config = configs.GetConfig<Config::SpriteButtonConfig>();
    if (!config)
        qCritical("No SpriteButtonConfig config specified!");
    return config;
}

std::unique_ptr<ChangeSpriteBehaviour> SpriteFaces::change(const Engine::Behaviour& component,
                                                           const Config::SpriteButtonConfig& config, ButtonType base,
                                                           ButtonType changed,
                                                           const std::optional<QColor>& inactiveColor)
{
    const auto& types = config.Types();
    if (!types.contains(base) || !types.contains(changed)) {
        qCritical("No button textures inside SpriteButtonConfig config");
        return nullptr;
    }
    Engine::Graphic* const image = ColorEffects::imageOf(component);
    auto* const loader = image ? image->get<ChangeSpriteBehaviour::Loader>() : nullptr;
    return std::make_unique<ChangeSpriteBehaviour>(loader, types[base], types[changed], inactiveColor);
}

}  // namespace UI::Buttons::Locking
