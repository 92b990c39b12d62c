#pragma once
#include "game/account/player_summary.h"

// The player's contracts, by tier.
struct ContractViewModel {
    qint64 Contract1 = 0;
    qint64 Contract2 = 0;
    qint64 Contract3 = 0;
    qint64 Contract4 = 0;
    qint64 Contract5 = 0;

    // None of any tier without a balance.
    static ContractViewModel of(const std::optional<Models::Summary::PlayerBalance>& balance);
    // 0 for a tier that there is not.
    qint64 holding(qint32 tier) const;
};
