#pragma once
#include "game/map/venue.h"
#include "game/property/property_state.h"
#include "server/models/portfolio.h"

namespace Game::Portfolio {

struct Venue {
    QString ID;
    QString Name;
    std::optional<Venues::Address> Address;
    std::optional<Venues::Location> Location;
    std::optional<Venues::Category> Category;
    std::optional<Venues::Extras> Extras;
    bool IsSpecial = false;
    QString CategoryID;
};

// Their dates are UTC here. The paperwork runs after a purchase.
using Server::Portfolio::Paperwork;
using Server::Portfolio::Purchase;
using Server::Portfolio::RentEstimation;

enum class ShareholderTier { None = 0, MajorShareholder = 1, TopShareholder = 2 };

// One entry of a portfolio.
struct Property {
    Portfolio::Venue Venue;
    qint64 ShareValue = 0;
    qint64 Shares = 0;  // of the portfolio's owner
    qint64 TotalShares = 0;
    qint64 BoughtShares = 0;  // by all players
    std::optional<Portfolio::Purchase> Purchase;
    std::optional<Portfolio::Paperwork> Paperwork;
    QString Auction;
    std::optional<RentEstimation> Estimation;  // none in another player's portfolio
    PropertyStateView StateView;
    Portfolio::ShareholderTier ShareholderTier = Portfolio::ShareholderTier::None;
};

}  // namespace Game::Portfolio
