#pragma once
#include "server/models/portfolio.h"

namespace Game::Portfolio {

using Server::Portfolio::Contract;
using Server::Portfolio::EstimatedEarnings;
using Server::Portfolio::Estimations;
using Server::Portfolio::Price;  // of one share
using Server::Portfolio::VenueDetails;

}  // namespace Game::Portfolio
