#pragma once
#include "server/models/shares.h"

namespace Game {

using Server::Shares::PrintPricePerShare;
using Server::Shares::Restrictions;
using Server::Shares::Share;

// The offer to print new shares of a venue.
struct PrintShares {
    qint64 MinShares = 0;
    qint64 MaxShares = 0;
    Game::PrintPricePerShare PrintPricePerShare;
    Game::Restrictions Restrictions;
};

}  // namespace Game
