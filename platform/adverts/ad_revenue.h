#pragma once
#include "platform/adverts/ad_sdk.h"

namespace Platform {

// What adverts earn: told to analytics for each impression, and once more each time the sum since the last time has
// reached a threshold of the remote configuration. The sum survives restarts.
struct AdRevenue {
    static void LogImpression(const AdSdk::Impression& impression);
    static void AddToThreshold(float revenue);
    static void ReportToAttribution(const AdSdk::Impression& impression, const QString& placement);
};

}  // namespace Platform
