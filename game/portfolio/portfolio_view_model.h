#pragma once
#include "game/property/property.h"

#include <memory>
#include <vector>

namespace Game {

// One property as lists show it. It never changes: each publication of a portfolio makes new ones. What the backend has
// left out is empty or 0.
struct PropertyViewModel {
    explicit PropertyViewModel(const Portfolio::Property& property);

    // Nothing until it is known.
    std::optional<double> DailyProfit() const;
    qint64 SharesForSale() const { return TotalShares - BoughtShares; }
    // By the backend's clock.
    bool IsInPaperwork() const;
    // Also when its time is over, until the player completes it.
    const InProgress* Construction() const { return StateView.AsInProgress(); }

    Portfolio::Venue Venue;  // as the backend sent it
    Portfolio::ShareholderTier ShareholderTier;
    QString VenueID;
    QString CollectionID;
    QString CategoryID;
    QString Name;
    QString CategoryNameID;
    Venues::Address Address;
    qint64 OwnedSharesValue = 0;
    qint64 Shares = 0;
    qint64 TotalShares = 0;
    qint64 BoughtShares = 0;  // by all players
    qint64 ShareValue = 0;
    std::optional<double> Profit;  // of one share, for a day
    qint64 PaperworkCost = 0;      // coins
    Engine::DateTime PaperworkEndDate;
    PropertyStateView StateView;
    std::optional<qint64> Level;
    std::optional<qint64> NextLevel;  // under construction
    std::optional<qint32> CategoryValuationLevel;
    Engine::DateTime PurchaseDate;
    double Latitude = 0;
    double Longitude = 0;
    bool IsSpecial = false;
    std::optional<qint32> NftTier;
    QString CardUrl;
};

using PropertyPtr = std::shared_ptr<const PropertyViewModel>;

struct PortfolioViewModel {
    // Leaves out entries without a venue.
    explicit PortfolioViewModel(const QList<Portfolio::Property>& properties);

    // Of those whose profit is known; nothing when there are none but others.
    std::optional<double> DailyProfit() const;
    // Null when the venue is not among them.
    PropertyPtr Find(const QString& venueID) const;

    std::vector<PropertyPtr> Properties;
};

}  // namespace Game
