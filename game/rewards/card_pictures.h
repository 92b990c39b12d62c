/*
 * Holds the sprite names of reward cards and turns such a name into a sprite asset. All of them go
 * through one place, so the bundle name is written only once.
 */
#pragma once

#include "core/assets/asset_types.h"

// The sprites of reward cards.
namespace Game::CardPictures {

inline constexpr QLatin1String COINS_CARD{"card_coin_01"};
inline constexpr QLatin1String CASH_CARD{"card_cash_01"};
inline constexpr QLatin1String INFLUENCE_CARD{"card_influence"};
// Only the beginning of a name: the rest must be appended before it is passed to asset().
inline constexpr QLatin1String CARD_SKILL_PREFIX{"card_skill_"};
inline constexpr QLatin1String SHARES_CARD{"card_unlock_marketplace"};
inline constexpr QLatin1String CARD_UPGRADE{"card_freeUpgrade"};
inline constexpr QLatin1String CARD_PRINT_SHARE{"card_freePrintShares"};
inline constexpr QLatin1String CARD_AGENT_TRAVEL{"card_freeAgentJump"};
inline constexpr QLatin1String COVERED{"card_random_reverse"};
inline constexpr QLatin1String COVERED_BLOCKED{"card_random_reverse_off"};

// For example, CASH_CARD gives the sprite card_cash_01 of assets_cards.
inline Core::AssetType asset(const QString& sprite)
{
    return Core::AssetType::Sprite(QStringLiteral("assets_cards"), sprite);
}

}  // namespace Game::CardPictures
