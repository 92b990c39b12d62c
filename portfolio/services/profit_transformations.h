#pragma once
#include "game/portfolio/rent_models.h"
#include "server/models/profit.h"

// From the wire to the client. An answer without a body gives nothing, and an error in the log.
namespace Portfolio {

std::optional<Game::Profit::RentAvailableToCollect>
toRent(const std::optional<Server::Profit::RentAvailableToCollect>& wire);
std::optional<Game::Profit::RentCollect> toRentCollect(const std::optional<Server::Profit::RentCollect>& wire);
std::optional<Game::Profit::RentCollectionDate>
toRentCollectionDate(const std::optional<Server::Profit::RentCollectionDate>& wire);
std::optional<Game::Profit::RentExtensions> toRentExtensions(const std::optional<Server::Profit::RentExtensions>& wire);
std::optional<Game::Profit::CashRecovery> toCashRecovery(const std::optional<Server::Profit::CashRecovery>& wire);
std::optional<Game::Profit::BuyEstimation> toBuyEstimation(const std::optional<Server::Profit::BuyEstimation>& wire);
std::optional<Game::Profit::Estimate> toEstimate(const std::optional<Server::Profit::Estimate>& wire);

// Names that the client does not know are left out.
QList<Game::Profit::Employee> toEmployees(const Game::Profit::RentExtensions& extensions);

}  // namespace Portfolio
