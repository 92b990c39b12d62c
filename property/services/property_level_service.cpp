/*
 * Fetches the level of one venue from the backend and converts it to the game's record. The
 * address is read once, in the constructor, and GetPropertyLevel adds the encoded venue id to it
 * and passes ToPropertyLevel along as the conversion step. Durations arrive as ISO 8601 text and
 * are parsed on the way.
 */
#include "property/services/property_level_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"
#include "server/models/property_level.h"

namespace Property {
namespace {

// "PT1H30M" gives ninety minutes. Text that can't be parsed is logged and becomes a default time
// span, so one bad duration doesn't cost the caller the whole answer.
Engine::TimeSpan durationOf(const QString& text)
{
    const auto duration = Engine::TimeSpan::parseIso(text);
    if (!duration)
        Engine::Log::error("The string '{0}' is not a valid duration", text);
    return duration.value_or(Engine::TimeSpan());
}

std::optional<Game::PropertyLevelInfo> ToPropertyLevel(Core::Conversion::Maybe<Server::PropertyLevelInfo> info)
{
    // The progression level is the one part that has to be there; the next level in progress and
    // the valuation level may be missing, and their fields then keep their defaults.
    if (!info || !info->ProgressionLevel)
        return Core::Conversion::failed("Failed to convert PropertyLevelInfo model due to argument is null");
    Game::PropertyLevelInfo made;
    made.ProgressionLevel.Level = info->ProgressionLevel->Level;
    if (const auto& w = info->ProgressionLevel->NextInProgress)
        made.ProgressionLevel.NextInProgress = {Core::Conversion::instant(w->Started), durationOf(w->Length)};
    // Filled by position, with the cash cost before the coin cost.
    if (const auto& w = info->ValuationLevel)
        made.ValuationLevel = {w->Valuation, w->LevelUpCostCash, w->LevelUpCostCoins, durationOf(w->LevelUpTime)};
    made.FinishCostCoins = info->FinishCostCoins;
    return made;
}

}  // namespace

PropertyLevelService::PropertyLevelService()
    : PROPERTY_LEVEL_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PROPERTY_LEVEL_URL))
{
}

Engine::Task<Game::IPropertyLevelService::LevelResponse>
PropertyLevelService::GetPropertyLevel(QString venueID, Engine::CancellationToken token)
{
    return Core::BackendCalls::get<LevelResponse>(PROPERTY_LEVEL_URL + u'/' + Engine::percentEncoded(venueID), token,
                                                  ToPropertyLevel);
}

}  // namespace Property
