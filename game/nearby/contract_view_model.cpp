/*
 * Takes the contract counts out of a balance and looks one up by its tier, with zeros where there
 * is no balance or no such tier.
 */
#include "game/nearby/contract_view_model.h"

#include <array>

namespace Game {

ContractViewModel ContractViewModel::Of(const std::optional<PlayerBalance>& balance)
{
    if (!balance)
        return {};
    return {balance->Contract1, balance->Contract2, balance->Contract3, balance->Contract4, balance->Contract5};
}

qint64 ContractViewModel::Holding(qint32 tier) const
{
    const std::array byTier{Contract1, Contract2, Contract3, Contract4, Contract5};
    // Tier 5 reads index 4; the range test comes first, so that tier 0 never becomes index -1.
    return tier >= 1 && tier <= qint32(byTier.size()) ? byTier[std::size_t(tier - 1)] : 0;
}

}  // namespace Game
