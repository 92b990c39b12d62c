#pragma once
#include "game/account/player_summary.h"

namespace Game {

// The player's contracts, by tier.
struct ContractViewModel {
    qint64 Contract1 = 0;
    qint64 Contract2 = 0;
    qint64 Contract3 = 0;
    qint64 Contract4 = 0;
    qint64 Contract5 = 0;

    // None of any tier without a balance.
    static ContractViewModel Of(const std::optional<PlayerBalance>& balance);
    // 0 for a tier that there is not.
    qint64 Holding(qint32 tier) const;
};

}  // namespace Game
