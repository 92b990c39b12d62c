#pragma once
#include "engine/text/date_time.h"

#include <QString>

namespace Game {

// The wait that follows a purchase.
struct PaperworkInfo {
    QString VenueID;
    Engine::DateTime Since;
    Engine::DateTime Until;
    QString Length;  // both as the backend writes them
    QString TimeToEnd;
    qint64 FinishCost = 0;  // coins
};

}  // namespace Game
