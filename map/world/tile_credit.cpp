#include "map/world/tile_credit.h"

#include "core/config/look/map_config.h"
#include "core/session/game_session.h"

void Map::TileCredit::onCreated()
{
    TextStyleLayout::onCreated();
    if (const auto* const config = GameSession::configs().GetConfig<Config::MapConfig>())
        setText(config->tileCredit);
}
