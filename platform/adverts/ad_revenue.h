#pragma once
#include "platform/adverts/ad_sdk.h"

// What adverts earn: told to analytics for each impression, and once more each time the sum since the last time has
// reached a threshold of the remote configuration. The sum survives restarts.
struct AdRevenue {
    static void logImpression(const AdSdk::Impression& impression);
    static void addToThreshold(float revenue);
    static void reportToAttribution(const AdSdk::Impression& impression, const QString& placement);
};
