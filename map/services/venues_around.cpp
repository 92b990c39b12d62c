#include "map/services/venues_around.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/venues_service.h"
#include "ui/navigation/popup/failure.h"

namespace Map {

VenuesAround::VenuesAround(Whose whose) : whose(whose), portfolioService(service<Game::IPortfolioService>()) {}

void VenuesAround::Follow(const Engine::Behaviour* shownMap)
{
    map = shownMap;
    if (place)
        follow();
}

void VenuesAround::follow()
{
    following = record.Subscribe([this](const Found& found) { show(found); }).untilHidden(map.get());
}

void VenuesAround::SetPlace(std::optional<Core::Coordinates> newPlace)
{
    if (newPlace && place && newPlace->Latitude == place->Latitude && newPlace->Longitude == place->Longitude)
        return;
    place = newPlace;
    if (!place) {
        ++stay;
        following.clear();
        venues = Game::NearVenues();
        isLoading = false;
        return;
    }
    // At once: an answer for the place before may still be long in coming.
    record.Doubt();
    Load();
    if (!following.isActive())
        follow();
}

Engine::Task<> VenuesAround::Load()
{
    if (!place)
        co_return;
    ++loads;
    isLoading = true;
    const Answer answer = co_await record.Keep(fetch(*place));
    --loads;
    isFailureTold = !answer.Content;
    // Venues that could not be had are asked for again, so they are still on their way.
    isLoading = place && (loads > 0 || (!answer.Content && venues.value().empty()));
}

template <class Response>
bool VenuesAround::tellFailure(const Response& response)
{
    if (!response.HasNoErrors() && !isFailureTold)
        UI::showFailure(response.Error);
    return !response.HasNoErrors();
}

Engine::Task<VenuesAround::Answer> VenuesAround::fetch(Core::Coordinates around)
{
    const int asked = stay;
    const auto nearby = co_await service<Game::IVenuesService>()->SendGetNearby(around, {});
    Answer answer(nearby);
    if (tellFailure(nearby) || !nearby.Content)
        co_return answer;
    QStringList ids;
    for (const Game::Venues::Venue& venue : *nearby.Content)
        ids += venue.Id;
    if (ids.isEmpty()) {
        Engine::Log::info("No venues nearbuy");
        answer.Content = Found{asked, around, {}};
        co_return answer;
    }

    const auto sharesOnTheWay = portfolioService->GetShares(ids, {});
    const auto states = co_await portfolioService->GetPropertiesStateView(ids, {});
    const auto shares = co_await sharesOnTheWay;
    if (tellFailure(shares) || tellFailure(states))
        co_return answer;
    // Else the player's own venues would be offered to him.
    if (const auto portfolio = co_await Engine::firstOf(Engine::present(portfolioService->PortfolioModel())))
        SetOwned(**portfolio);

    answer.Content = Found{asked, around, {}};
    answer.Content->Venues.reserve(std::size_t(nearby.Content->size()));
    for (Game::Venues::Venue venue : *nearby.Content) {
        if (const auto* const state = states.Content ? states.Content->find(venue.Id) : nullptr)
            venue.SetVenueLevel(state->CurrentLevel().value_or(1));
        const auto* const found = shares.Content ? shares.Content->find(venue.Id) : nullptr;
        answer.Content->Venues.push_back(make(std::move(venue), found ? std::optional(*found) : std::nullopt));
    }
    co_return answer;
}

// An answer for a place that the player has left is not shown.
void VenuesAround::show(const Found& found)
{
    if (!place || found.Stay != stay)
        return;
    venuesPlace = found.Place;
    venues = marked(found.Venues);
}

Game::NearVenuePtr VenuesAround::make(Game::Venues::Venue venue, const std::optional<Game::Share>& share) const
{
    const bool isOwned = owned.contains(venue.Id);
    if (whose == Whose::Agent)
        return std::make_shared<Game::AgentNearVenue>(std::move(venue), share, isOwned);
    return std::make_shared<Game::PlayerNearVenue>(std::move(venue), share, isOwned);
}

void VenuesAround::SetOwned(const Game::IPortfolioService::Properties& portfolio)
{
    owned.clear();
    for (const Game::Portfolio::Property& property : portfolio)
        owned.insert(property.Venue.ID);
    if (const Game::NearVenues now = marked(venues.value()); now != venues.value())
        venues = now;
}

// With whether the player owns them now.
Game::NearVenues VenuesAround::marked(Game::NearVenues records) const
{
    for (Game::NearVenuePtr& known : records) {
        if (known->IsOwned != owned.contains(known->Venue.Id))
            known = make(known->Venue, known->Share);
    }
    return records;
}

}  // namespace Map
