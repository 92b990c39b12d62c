#pragma once
#include "server/models/shares.h"

namespace Models::Shares {

using Server::Models::Shares::PrintPricePerShare;
using Server::Models::Shares::Restrictions;
using Server::Models::Shares::Share;

// The offer to print new shares of a venue.
struct PrintShares {
    qint64 MinShares = 0;
    qint64 MaxShares = 0;
    Shares::PrintPricePerShare PrintPricePerShare;
    Shares::Restrictions Restrictions;
};

}  // namespace Models::Shares
