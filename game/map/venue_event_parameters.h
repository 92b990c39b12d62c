#pragma once
#include "platform/analytics/analytics_logger.h"

namespace Game {

// Where a venue is, as every event about one tells it. Lists of parameters are joined with +.
inline Platform::AnalyticsLogger::Parameters venuePlaceParameters(const Platform::AnalyticsValue& country,
                                                                  const Platform::AnalyticsValue& city,
                                                                  const Platform::AnalyticsValue& latitude,
                                                                  const Platform::AnalyticsValue& longitude)
{
    using Params = Platform::AnalyticsLogger::EventParams;
    return {{Params::VENUE_COUNTRY, country},
            {Params::VENUE_CITY, city},
            {Params::VENUE_LAT, latitude},
            {Params::VENUE_LON, longitude}};
}

}  // namespace Game
