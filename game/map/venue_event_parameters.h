#pragma once
#include "platform/analytics/analytics_logger.h"

namespace GameServices {

// Where a venue is, as every event about one tells it. Lists of parameters are joined with +.
inline AnalyticsLogger::Parameters venuePlaceParameters(const AnalyticsValue& country, const AnalyticsValue& city,
                                                        const AnalyticsValue& latitude, const AnalyticsValue& longitude)
{
    using Params = AnalyticsLogger::EventParams;
    return {{Params::VENUE_COUNTRY, country},
            {Params::VENUE_CITY, city},
            {Params::VENUE_LAT, latitude},
            {Params::VENUE_LON, longitude}};
}

}  // namespace GameServices
