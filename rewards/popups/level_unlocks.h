#pragma once

#include "core/balance/balance_config.h"

namespace Rewards {

// What the levels above `from`, up to and with `to`, open; in the order of the game's balance.
struct LevelUnlocks {
    static LevelUnlocks Between(const Core::Config& balance, qint32 from, qint32 to);

    QStringList Features;
    QList<Core::CategoryConfig> Categories;  // each once
};

}  // namespace Rewards
