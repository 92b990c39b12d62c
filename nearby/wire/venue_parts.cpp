#include "nearby/wire/venue_parts.h"

namespace VenueParts {

std::optional<Models::Venues::Extras> convert(const std::optional<Server::Models::Venues::Extras>& wire)
{
    if (!wire)
        return std::nullopt;
    return Models::Venues::Extras{
        wire->Tags.value_or(QStringList()), wire->Gdp, wire->Distance, wire->Photo, wire->NftTier, wire->CardUrl};
}

}  // namespace VenueParts
