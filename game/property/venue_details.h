#pragma once
#include "server/models/portfolio.h"

namespace Models::Portfolio {

using Server::Models::Portfolio::Contract;
using Server::Models::Portfolio::EstimatedEarnings;
using Server::Models::Portfolio::Estimations;
using Server::Models::Portfolio::Price;  // of one share
using Server::Models::Portfolio::VenueDetails;

}  // namespace Models::Portfolio
