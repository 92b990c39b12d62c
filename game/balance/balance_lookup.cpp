/*
 * Finds single entries in the fetched balance for views. A caller takes the configuration from
 * current() and hands it to the other functions, which keep no state of their own. They test the
 * configuration and the table they need before reading it, so a missing one gives an empty result
 * or 0.
 */
#include "game/balance/balance_lookup.h"

#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/ui/look/colours.h"

namespace Game::BalanceLookup {

Core::BalanceConfig current() { return service<Core::IConfigsService>()->Configs().value(); }

std::optional<Core::CategoryConfig> category(const Core::BalanceConfig& config, qint32 categoryId)
{
    if (!config || !config->Categories)
        return std::nullopt;
    return Core::firstWith(config->Categories->Id, &Core::CategoryConfig::ID, categoryId);
}

std::optional<QColor> collectionColour(const Core::BalanceConfig& config, const QString& collectionId)
{
    if (!config || !config->Collections)
        return std::nullopt;
    const auto found = Core::firstWith(config->Collections->Id, &Core::CollectionConfig::NameId, collectionId);
    QColor colour;
    // A colour text that does not parse gives nothing, just as an unknown collection does.
    return found && Engine::Colours::parse(found->Colour, colour) ? std::optional(colour) : std::nullopt;
}

qint64 marketplaceLock(const Core::BalanceConfig& config, qint64 playerLevel)
{
    const QLatin1String feature(Core::FeatureLock::MARKETPLACE_FEATURE);
    const auto* const lock = config && config->FeatureLock ? config->FeatureLock->Features.find(feature) : nullptr;
    // With an unlock level of 5, a player at level 4 gets 5 and one at level 5 gets 0.
    return lock && playerLevel < lock->UnlockLevel ? lock->UnlockLevel : 0;
}

}  // namespace Game::BalanceLookup
