#pragma once
#include "core/session/mirror.h"
#include "engine/object/behaviour.h"
#include "game/changes.h"
#include "game/map/near_venue.h"
#include "game/property/portfolio_service.h"

namespace Map {

// The venues around one place, each with its shares, its level and whether the player owns it. They are fetched for as
// long as there is a place and the map shows, and again when shares have changed hands.
class VenuesAround : public Engine::Owner {
public:
    enum class Whose { Player, Agent };
    explicit VenuesAround(Whose whose);

    const Engine::Property<Game::NearVenues>& Venues() const { return venues; }
    const Engine::Property<bool>& IsLoading() const { return isLoading; }
    const Engine::Property<bool>& HasFailed() const { return record.HasFailed(); }

    // Until the map is hidden; then what is known stays as it is.
    void Follow(const Engine::Behaviour* shownMap);
    // What is known stays until newer venues have come, though they be those of a place that was left meanwhile: on a
    // fast ride no others come in time. Without a place there are none.
    void SetPlace(std::optional<Core::Coordinates> place);
    const std::optional<Core::Coordinates>& Place() const { return place; }
    // That of the venues which are known.
    const Core::Coordinates& VenuesPlace() const { return venuesPlace; }
    void SetOwned(const Game::IPortfolioService::Properties& portfolio);
    // Nothing without a place.
    Engine::Task<> Load();

private:
    struct Details;
    struct Found {
        int Stay = 0;
        Core::Coordinates Place;
        QList<Game::Venues::Venue> Venues;
        std::shared_ptr<Details> Told;  // of them by other services; null without venues
    };
    struct Answer : Server::PlainHttpResponse {
        using Server::PlainHttpResponse::PlainHttpResponse;
        std::optional<Found> Content;
    };
    Engine::Task<Answer> fetch(Core::Coordinates around);
    void follow();
    void show(const Found& found);
    Game::NearVenues marked(Game::NearVenues records) const;
    Game::NearVenuePtr make(Game::Venues::Venue venue, const std::optional<Game::Share>& share) const;

    const Whose whose;
    Game::IPortfolioService* portfolioService;
    Engine::Ref<const Engine::Behaviour> map;
    std::optional<Core::Coordinates> place;
    Core::Coordinates venuesPlace;
    int stay = 0;  // goes on until there is no place
    QSet<QString> owned;
    int loads = 0;
    bool isFailureTold = false;
    Engine::Property<Game::NearVenues> venues{Game::NearVenues()};
    Engine::Property<bool> isLoading{false};
    Core::BackendCalls::Mirror<Found> record{[this] { return Load(); }, Game::Holds::Shares};
    Engine::Slot following;
    Engine::Slot followedDetails;
};

}  // namespace Map
