/*
 * Converts the optional extras of a venue; a missing tag list becomes an empty one, the other
 * fields pass unchanged.
 */
#include "nearby/wire/venue_parts.h"

namespace Nearby::VenueParts {

std::optional<Game::Venues::Extras> convert(const std::optional<Server::Venues::Extras>& wire)
{
    if (!wire)
        return std::nullopt;
    return Game::Venues::Extras{
        wire->Tags.value_or(QStringList()), wire->Gdp, wire->Distance, wire->Photo, wire->NftTier, wire->CardUrl};
}

}  // namespace Nearby::VenueParts
