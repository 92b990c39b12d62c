#pragma once
#include "engine/object/layout_part.h"
#include "game/property/buy_property_payload.h"
#include "property/buy/trading_flyout.h"
#include "property/header/trend_info.h"

namespace Property {

// The card of an ordinary venue whose shares the player may buy.
class BuyPropertyFlyout : public Property::TradingFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Property::TrendInfo, activeTrendInfo)

public:
    using Payload = Game::BuyPropertyPayload;

    using TradingFlyout::TradingFlyout;
    int Identifier() const override;

protected:
    void follow() override;
    Parameters openingParameters() const override;
    Channel channel() const override;
};

}  // namespace Property
