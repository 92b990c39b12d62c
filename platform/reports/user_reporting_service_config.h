/*
 * Holds the limits and switches that UserReportsService::Configure copies into the client of the
 * reporting SDK.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Platform {

// How much a problem report tells.
class UserReportingServiceConfig : public Engine::ConfigFile {
public:
    int MaximumEventCount = 100;
    int MaximumMeasureCount = 300;
    int FramesPerMeasure = 60;
    int MaximumScreenshotCount = 10;
    bool IsSelfReporting = true;
    bool SendEventsToAnalytics = true;

    // No value is refused here: a MaximumScreenshotCount of 0 passes, and TakeScreenshot then
    // drops each picture at once.
    void Check() const override {}
    static void Fields(auto& model, auto& field)
    {
        field("MaximumEventCount", model.MaximumEventCount);
        field("MaximumMeasureCount", model.MaximumMeasureCount);
        field("FramesPerMeasure", model.FramesPerMeasure);
        field("MaximumScreenshotCount", model.MaximumScreenshotCount);
        field("IsSelfReporting", model.IsSelfReporting);
        field("SendEventsToAnalytics", model.SendEventsToAnalytics);
    }
};

}  // namespace Platform
