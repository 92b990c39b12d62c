#pragma once
#include <QString>

namespace App {

// From now on the log goes to this file, which holds one run, and the terminal hears only of what ends the program.
// Where the file cannot be written, the log stays on the terminal.
void logToFile(const QString& name);

}  // namespace App
