/*
 * Tells whether a construction is still running; an end equal to the current moment counts as
 * over.
 */
#include "game/property/property_state.h"

#include "core/services/time_service.h"

namespace Game {

bool InProgress::IsEndDateInFuture() const { return EndDate.toUtc() > Core::TimeService::UtcNow(); }

}  // namespace Game
