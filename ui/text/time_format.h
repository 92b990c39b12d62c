#pragma once
#include "engine/text/time_span.h"

namespace UI {

struct TimeFormat {
    // "2d 05:03:01" for the sign "d"; without whole days the time alone, and "00:00:00" below 0.
    static QString GetFormattedTimeFromTimeSpan(Engine::TimeSpan timeSpan, const QString& daysSign);
};

}  // namespace UI
