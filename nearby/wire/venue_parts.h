#pragma once
#include "core/session/conversion.h"
#include "game/map/venue.h"

// The parts that venues have in the answers of several services, as the game's models. What is absent stays absent.
namespace VenueParts {

inline auto convert(const std::optional<Server::Models::Venues::Address>& wire)
{
    return Services::Conversion::as<Models::Venues::Address>(wire);
}

inline auto convert(const std::optional<Server::Models::Venues::Location>& wire)
{
    return Services::Conversion::as<Models::Venues::Location>(wire);
}

inline auto convert(const std::optional<Server::Models::Venues::Category>& wire)
{
    return Services::Conversion::as<Models::Venues::Category>(wire);
}

std::optional<Models::Venues::Extras> convert(const std::optional<Server::Models::Venues::Extras>& wire);

}  // namespace VenueParts
