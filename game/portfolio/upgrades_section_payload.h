#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "game/property/property_payload.h"
#include "game/property/shareholders.h"
#include "game/property/upgrade.h"

#include <QColor>

#include <functional>

namespace Game {

// What the card of an owned venue hands to its upgrades section.
struct UpgradesSectionPayload {
    std::optional<QList<Core::UpgradeConfig>> Configs;
    std::optional<QList<Portfolio::Upgrade>> Upgrades;
    std::shared_ptr<const PropertyPayload> Data;
    qint64 Level = 0;
    QColor Color;                                       // of the venue's collection
    std::optional<Portfolio::ShareHolder> Shareholder;  // the player
    std::function<Engine::Task<>()> OnRefreshed;        // reloads the card after a purchase
};

}  // namespace Game
