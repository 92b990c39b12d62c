#pragma once

namespace Platform {

// Starts the library that tunes the game to an Android phone and uploads what it has measured. Its fake measures
// nothing: it starts and tells of one upload. `sdk tuner fail` and `absent` refuse the start.
struct AndroidPerformance {
    // Once; the outcome goes to the log, and the game runs either way.
    static void Init();
};

}  // namespace Platform
