/*
 * Describes the paperwork on a venue: when it runs, given both as points in time and as lengths,
 * and what finishing it costs.
 */
#pragma once
#include "engine/text/date_time.h"

#include <QString>

namespace Server {

struct PaperworkInfo {
    QString VenueID;
    Engine::DateTime Since;
    Engine::DateTime Until;
    QString Length;  // ISO 8601, as TimeToEnd
    // Held as received, such as PT1H30M for 90 minutes; it doesn't count down.
    QString TimeToEnd;
    qint64 FinishCost = 0;  // coins
    static void Fields(auto& model, auto& field)
    {
        field("venueId", model.VenueID);
        field("since", model.Since);
        field("until", model.Until);
        field("length", model.Length);
        field("timeToEnd", model.TimeToEnd);
        field("finishCost", model.FinishCost);
    }
};

}  // namespace Server
