#include "game/property/property_state.h"

#include "core/services/time_service.h"

namespace Models::Portfolio::PropertyStateView {

bool InProgress::IsEndDateInFuture() const { return EndDate.toUtc() > Services::TimeService::UtcNow(); }

}  // namespace Models::Portfolio::PropertyStateView
