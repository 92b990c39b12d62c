#pragma once
#include <QString>

namespace App {

// Says why the game does not start: on the terminal, and in a window for whoever started it without one. Returns the
// program's result when the window has been closed.
int refuse(const QString& reason, bool inWindow);

}  // namespace App
