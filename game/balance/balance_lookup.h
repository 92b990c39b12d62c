#pragma once
#include "core/balance/configs_service.h"

#include <QColor>

// What views look up in the game's balance. It may be missing, and so may any of its tables: then nothing is found.
namespace Game::BalanceLookup {

// The one that was fetched last; null before the first.
Core::BalanceConfig current();

std::optional<Core::CategoryConfig> category(const Core::BalanceConfig& config, qint32 categoryId);
std::optional<QColor> collectionColour(const Core::BalanceConfig& config, const QString& collectionId);
// The level from which the marketplace is open, while the player is below it; else 0.
qint64 marketplaceLock(const Core::BalanceConfig& config, qint64 playerLevel);

}  // namespace Game::BalanceLookup
