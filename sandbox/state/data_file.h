#pragma once
#include "sandbox/http/json_building.h"

#include <QByteArray>

namespace Sandbox {

// A file of the folder data, which is built into the program.
QByteArray dataFile(const char* name);
// The lists of skills, achievements and so on, as balance.json has them.
const Json& balanceData();

}  // namespace Sandbox
