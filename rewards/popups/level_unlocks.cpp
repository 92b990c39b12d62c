/*
 * Collects from the game's balance the features and categories that a range of levels opens.
 * Features are read straight from the lock table, while categories are gathered by name from the
 * levels and then looked up.
 */
#include "rewards/popups/level_unlocks.h"

namespace Rewards {

LevelUnlocks LevelUnlocks::Between(const Core::Config& balance, qint32 from, qint32 to)
{
    // From 3 to 5 takes levels 4 and 5; equal bounds take none.
    const auto isNew = [=](qint64 level) { return level > from && level <= to; };
    LevelUnlocks unlocks;
    if (balance.FeatureLock) {
        for (const auto& [key, feature] : balance.FeatureLock->Features) {
            if (isNew(feature.UnlockLevel))
                unlocks.Features += feature.Feature;
        }
    }
    // Features found so far are still returned when the level or category table is missing.
    if (!balance.Levels || !balance.Categories)
        return unlocks;

    QStringList names;
    for (const Core::LevelConfig& level : balance.Levels->Id) {
        if (isNew(level.Level))
            names += level.CategoriesUnlocked;
    }
    names.removeDuplicates();
    const auto& categories = balance.Categories->Id;
    for (const QString& name : std::as_const(names)) {
        // A name without a category of its own is left out.
        if (const auto found = std::ranges::find(categories, name, &Core::CategoryConfig::NameID);
            found != categories.end())
            unlocks.Categories += *found;
    }
    return unlocks;
}

}  // namespace Rewards
