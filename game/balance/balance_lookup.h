#pragma once
#include "core/balance/configs_service.h"

#include <QColor>

// What views look up in the game's balance. It may be missing, and so may any of its tables: then nothing is found.
namespace BalanceLookup {

// The one that was fetched last; null before the first.
Services::BalanceConfig current();

std::optional<Models::Configs::CategoryConfig> category(const Services::BalanceConfig& config, qint32 categoryId);
std::optional<QColor> collectionColour(const Services::BalanceConfig& config, const QString& collectionId);
// The level from which the marketplace is open, while the player is below it; else 0.
qint64 marketplaceLock(const Services::BalanceConfig& config, qint64 playerLevel);

}  // namespace BalanceLookup
