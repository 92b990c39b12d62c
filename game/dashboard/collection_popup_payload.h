/*
 * Carries a collection and its configuration to the popup that is opened with them. Either may be
 * absent on its own, so check each before reading it.
 */
#pragma once
#include "core/balance/balance_config.h"
#include "game/account/venue_collection.h"
#include "game/navigation/payload.h"

namespace Game {

struct CollectionPopupPayload : IPopupPayload {
    CollectionPopupPayload(std::optional<Game::Collection> collection, std::optional<Core::CollectionConfig> config)
        : Collection(std::move(collection)), Config(std::move(config))
    {
    }
    std::optional<Game::Collection> Collection;
    std::optional<Core::CollectionConfig> Config;
};

}  // namespace Game
