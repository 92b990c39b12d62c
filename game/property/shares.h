#pragma once
#include <QtGlobal>

namespace Models::Shares {

struct Share {
    qint64 MaxShares = 0;
    qint64 BoughtShares = 0;  // by all players
};

struct PrintPricePerShare {
    double Coin = 0;
    qint64 CoinMinimalCost = 0;  // of one order
};

struct Restrictions {
    qint64 MinLevel = 0;
    bool Available = false;
};

// The offer to print new shares of a venue.
struct PrintShares {
    qint64 MinShares = 0;
    qint64 MaxShares = 0;
    Shares::PrintPricePerShare PrintPricePerShare;
    Shares::Restrictions Restrictions;
};

}  // namespace Models::Shares
