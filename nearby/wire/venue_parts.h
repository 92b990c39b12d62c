#pragma once
#include "core/session/conversion.h"
#include "game/map/venue.h"

// The parts that venues have in the answers of several services, as the game's models. What is absent stays absent.
namespace Nearby::VenueParts {

inline auto convert(const std::optional<Server::Venues::Address>& wire)
{
    return Core::Conversion::as<Game::Venues::Address>(wire);
}

inline auto convert(const std::optional<Server::Venues::Location>& wire)
{
    return Core::Conversion::as<Game::Venues::Location>(wire);
}

inline auto convert(const std::optional<Server::Venues::Category>& wire)
{
    return Core::Conversion::as<Game::Venues::Category>(wire);
}

std::optional<Game::Venues::Extras> convert(const std::optional<Server::Venues::Extras>& wire);

}  // namespace Nearby::VenueParts
