#include "property/services/property_level_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/property_level.h"

namespace Services {
namespace {

Engine::TimeSpan durationOf(const QString& text)
{
    const auto duration = Engine::TimeSpan::parseIso(text);
    if (!duration)
        qCritical("The string '%s' is not a valid duration", qUtf8Printable(text));
    return duration.value_or(Engine::TimeSpan());
}

std::optional<Models::PropertyLevel::PropertyLevelInfo>
ToPropertyLevel(Conversion::Maybe<Server::Models::PropertyLevel::PropertyLevelInfo> info)
{
    if (!info || !info->ProgressionLevel)
        return Conversion::failed("Failed to convert PropertyLevelInfo model due to argument is null");
    Models::PropertyLevel::PropertyLevelInfo made;
    made.ProgressionLevel.Level = info->ProgressionLevel->Level;
    if (const auto& w = info->ProgressionLevel->NextInProgress)
        made.ProgressionLevel.NextInProgress = {Conversion::instant(w->Started), durationOf(w->Length)};
    if (const auto& w = info->ValuationLevel)
        made.ValuationLevel = {w->Valuation, w->LevelUpCostCash, w->LevelUpCostCoins, durationOf(w->LevelUpTime)};
    made.FinishCostCoins = info->FinishCostCoins;
    return made;
}

}  // namespace

PropertyLevelService::PropertyLevelService()
    : PROPERTY_LEVEL_URL(BackendCalls::address(&Config::ServerConnectionConfig::PROPERTY_LEVEL_URL))
{
}

Engine::Task<IPropertyLevelService::LevelResponse>
PropertyLevelService::GetPropertyLevel(QString venueID, Engine::CancellationToken token)
{
    return BackendCalls::get<LevelResponse>(PROPERTY_LEVEL_URL + u'/' + Engine::percentEncoded(venueID), token,
                                            ToPropertyLevel);
}

}  // namespace Services
