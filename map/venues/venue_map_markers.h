#pragma once
#include "game/map/map_marker.h"
#include "game/map/near_venue.h"
#include "game/property/purchase_context.h"
#include "map/venues/property_marker_data.h"

namespace Map {

// The model of a venue's marker. A tap centres the map on it and opens the marker popup, which leads to its card: the
// owned one for a venue of which the player holds shares.
class PropertyMapMarker : public Game::IMapMarker {
public:
    using Record = Game::NearVenuePtr;
    using Context = Game::PurchaseContext;

    PropertyMapMarker(Record record, Context purchaseContext);
    void OnClick() override;

    const PropertyMarkerData Data;
    const Context PurchaseContext;

private:
    const Record record;
};

class VenueMapMarker : public PropertyMapMarker, public Game::IIconMarker {
public:
    using PropertyMapMarker::PropertyMapMarker;
    float ScaleFactor() const override { return 7; }
    Game::VenueIconPayload GetIcon() const override { return Data.Icon(); }
};

class PremiumMapMarker : public PropertyMapMarker, public Game::IPremiumIconMarker {
public:
    using PropertyMapMarker::PropertyMapMarker;
    Game::PremiumVenueIconPayload GetIcon() const override { return Data.PremiumIcon(); }
};

// A city or a country.
class AreaMapMarker : public PremiumMapMarker {
public:
    using PremiumMapMarker::PremiumMapMarker;
};

// A premium venue without a record and a model.
class NonNftPremiumMapMarker : public PremiumMapMarker {
public:
    using PremiumMapMarker::PremiumMapMarker;
};

// A landmark.
class BuildingMapMarker : public PremiumMapMarker {
public:
    BuildingMapMarker(Record record, Context purchaseContext, bool isSpawnedFromNearby)
        : PremiumMapMarker(std::move(record), purchaseContext), IsSpawnedFromNearby(isSpawnedFromNearby)
    {
    }

    const bool IsSpawnedFromNearby;  // only then it stands as a model
};

}  // namespace Map
