#pragma once
#include "engine/async/cancellation.h"
#include "engine/text/date_time.h"
#include "game/navigation/payload.h"

#include <QString>

#include <functional>
#include <optional>

namespace Game {

// What the next level of a property would bring.
struct PropertyLevelUpPayload {
    std::optional<qint64> CurrentLevel;
    std::optional<qint64> NextLevel;
    qint64 CurrentPropertyValue = 0;  // both of the player's shares
    std::optional<qint64> EstimatedPropertyValue;
    double CurrentProfit = 0;  // both of one share, for a day
    std::optional<double> EstimatedProfitPerShare;
    std::optional<qint64> CostInCash;
    std::optional<Engine::DateTime> BuiltUntil;  // while the next level is being built
    QString VenueID;
    QString Category;
    QString City;
    QString Country;
    double Latitude = 0;
    double Longitude = 0;
    float Trend = 0;
    qint64 Shares = 0;             // the player's
    Engine::CancellationToken CT;  // the card's
};

struct PropertyLevelPayload : IPopupPayload {
    std::optional<PropertyLevelUpPayload> LevelUpData;
    QString Name;
    QString Country;
    QString City;
    QString CollectionID;
    QString CategoryNameID;  // as the venue's icon takes it
    qint64 OwnedShares = 0;
    std::optional<qint64> Level;
    std::optional<qint32> Valuation;
    double Latitude = 0;
    double Longitude = 0;
    std::function<void()> OnClosed;  // after a level-up has begun, when the popup is gone; may be absent
};

}  // namespace Game
