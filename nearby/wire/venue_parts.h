#pragma once
#include "game/map/venue.h"
#include "server/models/venues.h"

// The parts that venues have in the answers of several services, as the game's models. What is absent stays absent.
namespace VenueParts {

std::optional<Models::Venues::Address> convert(const std::optional<Server::Models::Venues::Address>& wire);
std::optional<Models::Venues::Location> convert(const std::optional<Server::Models::Venues::Location>& wire);
std::optional<Models::Venues::Statistics> convert(const std::optional<Server::Models::Venues::Statistics>& wire);
std::optional<Models::Venues::Category> convert(const std::optional<Server::Models::Venues::Category>& wire);
std::optional<Models::Venues::Extras> convert(const std::optional<Server::Models::Venues::Extras>& wire);

}  // namespace VenueParts
