/*
 * Turns what the backend sent into the models of the game. A missing body is logged and becomes
 * nullopt, which a caller can tell from a model with empty fields. Where a list or the factors
 * inside a body are missing, empty ones take their place, so that this alone does not make the
 * conversion fail. toEmployees stands apart: it takes a model that is already converted and
 * flattens it into one list.
 */
#include "portfolio/services/profit_transformations.h"

#include "engine/text/logging.h"

namespace Portfolio {
namespace {

// Returns nullopt_t and not an optional, so that converters with different result types can log
// and give up in a single return statement.
std::nullopt_t noArgument(const char* wireModel, const char* clientModel)
{
    Engine::Log::error("Failed to convert {0} server model to {1} game model due to argument was null", wireModel,
                       clientModel);
    return std::nullopt;
}

std::nullopt_t noData(const char* model)
{
    Engine::Log::error("Failed to convert {0} model due to data is null", model);
    return std::nullopt;
}

}  // namespace

std::optional<Game::Profit::RentAvailableToCollect>
toRent(const std::optional<Server::Profit::RentAvailableToCollect>& wire)
{
    if (!wire)
        return noArgument("Rent", "Rent");
    // The optional converts its content if the two types differ, and otherwise passes it on
    // unchanged.
    return wire;
}

std::optional<Game::Profit::RentCollect> toRentCollect(const std::optional<Server::Profit::RentCollect>& wire)
{
    if (!wire)
        return noArgument("RentCollect", "RentCollect");
    return wire;
}

std::optional<Game::Profit::RentCollectionDate>
toRentCollectionDate(const std::optional<Server::Profit::RentCollectionDate>& wire)
{
    if (!wire)
        return noArgument("RentCollect", "RentCollectionDate");
    return wire;
}

std::optional<Game::Profit::RentExtensions> toRentExtensions(const std::optional<Server::Profit::RentExtensions>& wire)
{
    if (!wire)
        return noData("RentExtensions");
    // A missing list of current names means that nobody is hired, which is no error.
    return Game::Profit::RentExtensions{wire->Current.value_or(QStringList()), wire->Next};
}

std::optional<Game::Profit::CashRecovery> toCashRecovery(const std::optional<Server::Profit::CashRecovery>& wire)
{
    if (!wire)
        return noData("CashRecovery");
    return wire;
}

std::optional<Game::Profit::BuyEstimation> toBuyEstimation(const std::optional<Server::Profit::BuyEstimation>& wire)
{
    if (!wire)
        return noArgument("BuyEstimation", "BuyEstimation");
    // Only the factors get a default; the four amounts are taken as they came.
    return Game::Profit::BuyEstimation{wire->Rent, wire->Costs, wire->Profit, wire->Guaranteed,
                                       wire->FactorsPercent.value_or(Game::Profit::FactorsPercent())};
}

std::optional<Game::Profit::Estimate> toEstimate(const std::optional<Server::Profit::Estimate>& wire)
{
    if (!wire)
        return noArgument("Estimation", "Estimation");
    return wire;
}

// If Current has A and B and Next is C, all of them known, the list is A and B as hired, followed
// by C as not hired.
QList<Game::Profit::Employee> toEmployees(const Game::Profit::RentExtensions& extensions)
{
    QList<Game::Profit::Employee> employees;
    const auto add = [&](const QString& name, bool isHired) {
        const auto& types = Core::EmployeesTypes::Keys;
        // Checked before the lookup, since an entry cannot be made without its type.
        if (types.contains(name))
            employees.append({types[name], name, isHired});
    };
    for (const QString& name : extensions.Current)
        add(name, true);
    add(extensions.Next, false);
    return employees;
}

}  // namespace Portfolio
