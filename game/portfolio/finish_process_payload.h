#pragma once
#include "game/navigation/payload.h"
#include "game/portfolio/portfolio_view_model.h"

#include <functional>

namespace UI::Screens::Portfolio {

// The paperwork or construction that a popup offers to shorten.
struct FinishProcessPayload : UI::Widget::IPopupPayload {
    std::function<void(qint64 coins)> OnCompleteCallback;  // finishes it at this price, when the popup is gone
    Model::PropertyPtr Property;
    Engine::DateTime EndDate;
    float TrendValue = 0;
};

}  // namespace UI::Screens::Portfolio
