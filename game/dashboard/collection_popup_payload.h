#pragma once
#include "core/balance/balance_config.h"
#include "game/account/venue_collection.h"
#include "game/navigation/payload.h"

namespace UI::Popups {

struct CollectionPopupPayload : UI::Widget::IPopupPayload {
    CollectionPopupPayload(std::optional<Models::Collections::Collection> collection,
                           std::optional<Models::Configs::CollectionConfig> config)
        : Collection(std::move(collection)), Config(std::move(config))
    {
    }
    std::optional<Models::Collections::Collection> Collection;
    std::optional<Models::Configs::CollectionConfig> Config;
};

}  // namespace UI::Popups
