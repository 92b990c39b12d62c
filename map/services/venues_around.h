#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/map/near_venue.h"
#include "game/property/portfolio_service.h"

namespace UI::Screens::Map::Controllers {

// The venues around one place, each with its shares, its level and whether the player owns it. They are fetched for as
// long as there is a place and the map shows, and again when shares have changed hands.
class VenuesAround : public Engine::Owner {
public:
    enum class Whose { Player, Agent };
    explicit VenuesAround(Whose whose);

    const Engine::Property<Data::NearVenues>& Venues() const { return venues; }
    const Engine::Property<bool>& IsLoading() const { return isLoading; }
    const Engine::Property<bool>& HasFailed() const { return record.hasFailed(); }

    // Until the map is hidden; then what is known stays as it is.
    void Follow(const Engine::Behaviour* shownMap);
    // What is known stays until newer venues have come, though they be those of a place that was left meanwhile: on a
    // fast ride no others come in time. Without a place there are none.
    void SetPlace(std::optional<Models::GPS::Coordinates> place);
    const std::optional<Models::GPS::Coordinates>& Place() const { return place; }
    // That of the venues which are known.
    const Models::GPS::Coordinates& VenuesPlace() const { return venuesPlace; }
    void SetOwned(const Services::IPortfolioService::Properties& portfolio);
    // Nothing without a place.
    Engine::Task<> Load();

private:
    struct Found {
        int Stay = 0;
        Models::GPS::Coordinates Place;
        Data::NearVenues Venues;
    };
    struct Answer : Server::PlainHttpResponse {
        using Server::PlainHttpResponse::PlainHttpResponse;
        std::optional<Found> Content;
    };
    Engine::Task<Answer> fetch(Models::GPS::Coordinates around);
    template <class Response>
    bool tellFailure(const Response& response);
    void follow();
    void show(const Found& found);
    Data::NearVenues marked(Data::NearVenues records) const;
    Data::NearVenuePtr make(Models::Venues::Venue venue, const std::optional<Models::Shares::Share>& share) const;

    const Whose whose;
    Services::IPortfolioService* portfolioService;
    Engine::Ref<const Engine::Behaviour> map;
    std::optional<Models::GPS::Coordinates> place;
    Models::GPS::Coordinates venuesPlace;
    int stay = 0;  // goes on until there is no place
    QSet<QString> owned;
    int loads = 0;
    bool isFailureTold = false;
    Engine::Property<Data::NearVenues> venues{Data::NearVenues()};
    Engine::Property<bool> isLoading{false};
    BackendCalls::Mirror<Found> record{[this] { return Load(); }, Holds::Shares};
    Engine::Slot following;
};

}  // namespace UI::Screens::Map::Controllers
