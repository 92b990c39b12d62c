#pragma once
#include <QString>
#include <optional>

namespace Property {

// Some shares of a venue, as the value section shows and sells them.
struct SharesData {
    QString Info;  // what they are worth, as it is shown
    qint64 Shares = 0;
    qint64 ShareValue = 0;
    std::optional<float> Trend;  // while the venue's category is the trend
    bool IsTrendKnown = true;    // false while it is, and what the bank takes for that hasn't come yet
    QString VenueID;
    bool IsExpandable = false;  // they can be sold from here
    std::optional<qint64> Level;
    qint32 Tier = 0;
    QString Country;
    QString City;
    double Latitude = 0;
    double Longitude = 0;
    QString CategoryName;
    bool OpenExpanded = false;
    bool IsUnderConstruction = false;
    std::optional<float> Tax;  // of the way to sell that the player has chosen, once it is known
};

struct MarketSharesPlaceEventArgs {
    qint64 Shares = 0;
    QString SelectedTime;  // as the game's balance writes it
    bool Featured = false;
    qint64 CoinsCost = 0;
};

}  // namespace Property
