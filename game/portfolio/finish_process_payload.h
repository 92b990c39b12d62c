#pragma once
#include "game/navigation/payload.h"
#include "game/portfolio/portfolio_view_model.h"

#include <functional>

namespace Game {

// The paperwork or construction that a popup offers to shorten.
struct FinishProcessPayload : IPopupPayload {
    std::function<void(qint64 coins)> OnCompleteCallback;  // finishes it at this price, when the popup is gone
    PropertyPtr Property;
    Engine::DateTime EndDate;
    float TrendValue = 0;
};

}  // namespace Game
