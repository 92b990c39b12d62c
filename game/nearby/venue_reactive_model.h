#pragma once
#include "engine/reactive/stream.h"
#include "game/map/near_venue.h"

// A venue as properties that a view follows, so that it shows changed figures without being made anew. A property has
// no value until its part of the venue has come; a part that is absent later leaves the values as they were.

namespace Game {

struct LocationReactiveModel {
    Engine::Property<double> Latitude;
    Engine::Property<double> Longitude;

    void Update(const std::optional<Venues::Location>& location);
};

struct StatisticsReactiveModel {
    Engine::Property<qint32> UsersCount;
    Engine::Property<qint32> TipCount;
    Engine::Property<qint32> CheckinsCount;

    void Update(const std::optional<Venues::Statistics>& statistics);
};

struct CategoryReactiveModel {
    Engine::Property<QString> Id;
    Engine::Property<QString> FsCategoryID;
    Engine::Property<QString> CollectionID;
    Engine::Property<QString> NameID;
    Engine::Property<std::optional<qint32>> ValuationLevel;

    void Update(const std::optional<Venues::Category>& category);
};

struct ExtrasReactiveModel {
    Engine::Collection<QString> Tags;
    Engine::Property<qint32> Gdp;
    Engine::Property<qint32> Distance;
    Engine::Property<Engine::RawJson> Photo;
    Engine::Property<std::optional<qint32>> NftTier;
    Engine::Property<QString> CardUrl;

    void Update(const std::optional<Venues::Extras>& extras);
};

struct ShareReactiveModel {
    Engine::Property<std::optional<qint64>> MaxShares;
    Engine::Property<std::optional<qint64>> BoughtShares;
    Engine::Property<std::optional<qint64>> AvailableShares;

    // Without a share all three become absent.
    void Update(const std::optional<Share>& share);
};

struct BuyEstimationReactiveModel {
    Engine::Property<double> RentPerShare;
    Engine::Property<double> CostPerShare;
    Engine::Property<double> ProfitPerShare;
    Engine::Property<std::optional<double>> Guaranteed;
    Engine::Property<Profit::FactorsPercent> FactorsPercent;

    void Update(const std::optional<Profit::BuyEstimation>& estimation);
};

class VenueReactiveModel {
public:
    VenueReactiveModel(const std::optional<Venues::Venue>& venue, const std::optional<Game::Share>& share, bool isOwned,
                       const std::optional<Profit::BuyEstimation>& buyEstimation);

    // What is absent stays as it was, and so does IsOwned, which only the records of the surroundings tell.
    void Update(const std::optional<Venues::Venue>& venue, const std::optional<Game::Share>& share,
                const std::optional<Profit::BuyEstimation>& buyEstimation);
    bool IsValid() const { return !Id.value().isEmpty(); }
    // As it came last, for those who hand the venue on.
    const Venues::Venue& Venue() const { return m_venue; }

    Engine::Property<QString> Id;
    Engine::Property<QString> Name;
    Engine::Property<qint32> Gdp;
    Engine::Property<qint32> Distance;
    Engine::Property<Engine::RawJson> Photo;
    Engine::Property<bool> IsSpecial;
    Engine::Property<std::optional<qint32>> UnlockedByLevel;
    Engine::Property<bool> IsOwned;
    Engine::Property<std::optional<Venues::Address>> Address;
    Engine::Property<qint64> Level;
    LocationReactiveModel Location;
    StatisticsReactiveModel Statistics;
    CategoryReactiveModel Category;
    ExtrasReactiveModel Extras;
    ShareReactiveModel Share;
    BuyEstimationReactiveModel BuyEstimation;

private:
    Venues::Venue m_venue;
};

// The rows of the venues around the player and around the agent.
class NearVenuesViewModel {
public:
    using Rows = std::vector<std::shared_ptr<VenueReactiveModel>>;

    // Rows of venues that stay are updated in place and keep their order; new ones follow. True when a row came or
    // went, or its shares have become known: a filter may go by them.
    bool UpdatePlayerVenues(const NearVenues& records) { return merge(PlayerVenues, records); }
    bool UpdateAgentVenues(const NearVenues& records) { return merge(AgentVenues, records); }

    Rows PlayerVenues;
    Rows AgentVenues;

private:
    static bool merge(Rows& rows, const NearVenues& records);
};

}  // namespace Game
