#include "map/world/town_view.h"

#include "core/config/look/map_config.h"
#include "core/session/game_session.h"

namespace Map {

void TownView::onCreated()
{
    MapView::onCreated();
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::MapConfig>())
        setSource(std::make_shared<Engine::AddressTileSource>(
            config->tileAddress, &Engine::AddressTileSource::fetchFromWeb, config->tileMaximumZoom));
    // With a trigger a building notices the model of a landmark, and makes way for it.
    addModifier([](Engine::MapFeature& feature) { feature.trigger = feature.bounds(); });
}

}  // namespace Map
