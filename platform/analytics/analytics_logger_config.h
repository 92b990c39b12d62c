/*
 * Holds the switch that AnalyticsLogger consults before each event; it is on by default.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Platform {

class AnalyticsLoggerConfig : public Engine::ConfigFile {
public:
    bool REPORT_EVENTS = true;
    void Check() const override {}
    static void Fields(auto& model, auto& field) { field("REPORT_EVENTS", model.REPORT_EVENTS); }
};

}  // namespace Platform
