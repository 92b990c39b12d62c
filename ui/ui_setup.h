#pragma once

namespace UI {

// What the interface needs before the session is made: signs in texts, words of scripts, styles and particles.
void setUp();

}  // namespace UI
