#pragma once

#include "core/balance/balance_config.h"

namespace UI::Popups {

// What the levels above `from`, up to and with `to`, open; in the order of the game's balance.
struct LevelUnlocks {
    static LevelUnlocks between(const Models::Configs::Config& balance, qint32 from, qint32 to);

    QStringList Features;
    QList<Models::Configs::CategoryConfig> Categories;  // each once
};

}  // namespace UI::Popups
