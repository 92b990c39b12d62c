#include "nearby/wire/venue_parts.h"

namespace VenueParts {

std::optional<Models::Venues::Address> convert(const std::optional<Server::Models::Venues::Address>& wire)
{
    if (!wire)
        return std::nullopt;
    return Models::Venues::Address{wire->Street, wire->City, wire->PostalCode, wire->Country, wire->CountryCode};
}

std::optional<Models::Venues::Location> convert(const std::optional<Server::Models::Venues::Location>& wire)
{
    if (!wire)
        return std::nullopt;
    return Models::Venues::Location{wire->Latitude, wire->Longitude};
}

std::optional<Models::Venues::Statistics> convert(const std::optional<Server::Models::Venues::Statistics>& wire)
{
    if (!wire)
        return std::nullopt;
    return Models::Venues::Statistics{wire->UsersCount, wire->TipCount, wire->CheckinsCount};
}

std::optional<Models::Venues::Category> convert(const std::optional<Server::Models::Venues::Category>& wire)
{
    if (!wire)
        return std::nullopt;
    return Models::Venues::Category{wire->Id, wire->FsCategoryID, wire->CollectionID, wire->NameID,
                                    wire->ValuationLevel};
}

std::optional<Models::Venues::Extras> convert(const std::optional<Server::Models::Venues::Extras>& wire)
{
    if (!wire)
        return std::nullopt;
    return Models::Venues::Extras{
        wire->Tags.value_or(QStringList()), wire->Gdp, wire->Distance, wire->Photo, wire->NftTier, wire->CardUrl};
}

}  // namespace VenueParts
