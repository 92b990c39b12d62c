/*
 * Builds refusals for the services; notEnough turns "coins" into the code NOT_ENOUGH_COINS.
 */
#include "sandbox/services/services.h"

namespace Sandbox {

Answer noVenue(const QString& id) { return refusal(404, "VENUE_NOT_FOUND", "There is no venue " + id); }

Answer notEnough(const QString& what) { return refusal(409, "NOT_ENOUGH_" + what.toUpper(), "Not enough " + what); }

}  // namespace Sandbox
