#pragma once
#include <QByteArray>

namespace Sandbox {

// A file of the folder data, which is built into the program.
QByteArray dataFile(const char* name);

}  // namespace Sandbox
