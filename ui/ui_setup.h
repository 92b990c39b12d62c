#pragma once

namespace UI {

// What the interface needs before the session is made: signs in texts, styles and particles.
void setUp();

}  // namespace UI
