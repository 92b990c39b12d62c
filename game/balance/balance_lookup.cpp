#include "game/balance/balance_lookup.h"

#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/ui/look/colours.h"

namespace BalanceLookup {

Services::BalanceConfig current() { return service<Services::IConfigsService>()->Configs().value(); }

std::optional<Models::Configs::CategoryConfig> category(const Services::BalanceConfig& config, qint32 categoryId)
{
    if (!config || !config->Categories)
        return std::nullopt;
    return Auxiliary::firstWith(config->Categories->Id, &Models::Configs::CategoryConfig::ID, categoryId);
}

std::optional<QColor> collectionColour(const Services::BalanceConfig& config, const QString& collectionId)
{
    if (!config || !config->Collections)
        return std::nullopt;
    const auto found =
        Auxiliary::firstWith(config->Collections->Id, &Models::Configs::CollectionConfig::NameId, collectionId);
    QColor colour;
    return found && Engine::Colours::parse(found->Colour, colour) ? std::optional(colour) : std::nullopt;
}

qint64 marketplaceLock(const Services::BalanceConfig& config, qint64 playerLevel)
{
    const QLatin1String feature(Models::Configs::FeatureLock::MARKETPLACE_FEATURE);
    const auto* const lock = config && config->FeatureLock ? config->FeatureLock->Features.find(feature) : nullptr;
    return lock && playerLevel < lock->UnlockLevel ? lock->UnlockLevel : 0;
}

}  // namespace BalanceLookup
