#pragma once
#include "engine/text/big_integer.h"

#include <optional>

namespace Models::Profit {

struct RentAvailableToCollect {
    Engine::BigInteger AvailableToCollect;
    Engine::BigInteger Lost;  // because it was left lying
    std::optional<qint32> RecoveryCostCoins;
};

// The offer to get lost rent back for coins.
struct CashRecovery {
    qint64 Cash = 0;
    std::optional<qint64> RecoveryCost;
};

}  // namespace Models::Profit
