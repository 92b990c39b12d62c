#pragma once
#include "engine/text/date_time.h"

namespace Core {

// Countdowns and durations in few letters, those of the player's language.
struct DateAndTime {
    struct ToTwoSignificantOptions {
        bool EnforceLowerBoundZeroSeconds = false;  // never show a negative time
    };

    static QString ToOneSignificant(Engine::TimeSpan span);  // "1d", "2h", "3m", "4s"
    static QString ToTwoSignificant(Engine::TimeSpan span);  // "1d 2h", "2h 3m", "3m 4s", "4s"
    static QString ToTwoSignificant(Engine::TimeSpan span, ToTwoSignificantOptions options);
    static QString ToThreeSignificant(Engine::TimeSpan span);  // "1d 2h 3m", "2h 3m 4s"
    static QString ToHHMMSS(Engine::TimeSpan span);            // "02:03:04", without the days
    static QString ToDDHHMMSS(Engine::TimeSpan span);          // "1d 02:03:04"
};

}  // namespace Core
