#pragma once
#include "engine/object/layout_part.h"
#include "game/property/buy_property_payload.h"
#include "property/buy/trading_flyout.h"
#include "property/header/trend_info.h"

namespace UI::New {

// The card of an ordinary venue whose shares the player may buy.
class BuyPropertyFlyout : public UI::New::Property::TradingFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::TrendInfo, activeTrendInfo)

public:
    using Payload = UI::New::Property::BuyPropertyPayload;

    using TradingFlyout::TradingFlyout;
    int Identifier() const override;

protected:
    void Follow() override;
    Parameters OpeningParameters() const override;
    Channel channel() const override;
};

}  // namespace UI::New
