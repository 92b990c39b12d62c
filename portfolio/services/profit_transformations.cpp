#include "portfolio/services/profit_transformations.h"

#include "engine/text/logging.h"

namespace Services::Profit::ModelTransformations {
namespace {

std::nullopt_t noArgument(const char* wireModel, const char* clientModel)
{
    Engine::Log::error(QStringLiteral("Failed to convert {0} server model to {1} game model due to argument was null"),
                       wireModel, clientModel);
    return std::nullopt;
}

std::nullopt_t noData(const char* model)
{
    Engine::Log::error(QStringLiteral("Failed to convert {0} model due to data is null"), model);
    return std::nullopt;
}

}  // namespace

std::optional<Client::RentAvailableToCollect> ToRent(const std::optional<Wire::RentAvailableToCollect>& wire)
{
    if (!wire)
        return noArgument("Rent", "Rent");
    return wire;
}

std::optional<Client::RentCollect> ToRentCollect(const std::optional<Wire::RentCollect>& wire)
{
    if (!wire)
        return noArgument("RentCollect", "RentCollect");
    return wire;
}

std::optional<Client::RentCollectionDate> ToRentCollectionDate(const std::optional<Wire::RentCollectionDate>& wire)
{
    if (!wire)
        return noArgument("RentCollect", "RentCollectionDate");
    return wire;
}

std::optional<Client::RentExtensions> ToRentExtensions(const std::optional<Wire::RentExtensions>& wire)
{
    if (!wire)
        return noData("RentExtensions");
    return Client::RentExtensions{wire->Current.value_or(QStringList()), wire->Next};
}

std::optional<Client::CashRecovery> ToCashRecovery(const std::optional<Wire::CashRecovery>& wire)
{
    if (!wire)
        return noData("CashRecovery");
    return Client::CashRecovery{wire->CashToRecover, wire->RecoveryCost};
}

std::optional<Client::BuyEstimation> ToBuyEstimation(const std::optional<Wire::BuyEstimation>& wire)
{
    if (!wire)
        return noArgument("BuyEstimation", "BuyEstimation");
    return Client::BuyEstimation{wire->Rent, wire->Costs, wire->Profit, wire->Guaranteed,
                                 wire->FactorsPercent.value_or(Client::FactorsPercent())};
}

std::optional<Client::Estimate> ToEstimate(const std::optional<Wire::Estimate>& wire)
{
    if (!wire)
        return noArgument("Estimation", "Estimation");
    return wire;
}

QList<Client::Employee> ToEmployees(const Client::RentExtensions& extensions)
{
    QList<Client::Employee> employees;
    const auto add = [&](const QString& name, bool isHired) {
        const auto& types = Config::ServerTypes::EmployeesTypes::Keys;
        if (types.contains(name))
            employees.append({types[name], name, isHired});
    };
    for (const QString& name : extensions.Current)
        add(name, true);
    add(extensions.Next, false);
    return employees;
}

}  // namespace Services::Profit::ModelTransformations
