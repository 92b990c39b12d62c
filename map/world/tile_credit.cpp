/*
 * Sets the credit line once, on creation; without a MapConfig the label's own text decides whether
 * the panel shows.
 */
#include "map/world/tile_credit.h"

#include "core/config/look/map_config.h"
#include "core/session/game_session.h"

namespace Map {

void TileCredit::onCreated()
{
    StyledPanel::onCreated();
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::MapConfig>())
        line->setText(config->tileCredit);
    setActive(!line->text().isEmpty());
}

}  // namespace Map
