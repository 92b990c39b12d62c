#pragma once
#include "game/portfolio/rent_models.h"
#include "server/models/profit.h"

// From the wire to the client. An answer without a body gives nothing, and an error in the log.
namespace Services::Profit::ModelTransformations {

namespace Wire = Server::Models::Profit;
namespace Client = Models::Profit;

std::optional<Client::RentAvailableToCollect> ToRent(const std::optional<Wire::RentAvailableToCollect>& wire);
std::optional<Client::RentCollect> ToRentCollect(const std::optional<Wire::RentCollect>& wire);
std::optional<Client::RentCollectionDate> ToRentCollectionDate(const std::optional<Wire::RentCollectionDate>& wire);
std::optional<Client::RentExtensions> ToRentExtensions(const std::optional<Wire::RentExtensions>& wire);
std::optional<Client::CashRecovery> ToCashRecovery(const std::optional<Wire::CashRecovery>& wire);
std::optional<Client::BuyEstimation> ToBuyEstimation(const std::optional<Wire::BuyEstimation>& wire);
std::optional<Client::Estimate> ToEstimate(const std::optional<Wire::Estimate>& wire);

// Names that the client does not know are left out.
QList<Client::Employee> ToEmployees(const Client::RentExtensions& extensions);

}  // namespace Services::Profit::ModelTransformations
