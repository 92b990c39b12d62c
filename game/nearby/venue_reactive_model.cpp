/*
 * Copies venue records into reactive models and matches a list of such models with freshly fetched
 * records. VenueReactiveModel::Update spreads a venue over its parts; most of them keep their last
 * values when their record is absent, but the share part clears itself. NearVenuesViewModel::merge
 * builds on this: it updates the rows of known venues in place, so they keep their identity, and
 * reports whether the list itself has changed.
 */
#include "game/nearby/venue_reactive_model.h"

#include <QSet>

namespace Game {

void LocationReactiveModel::Update(const std::optional<Venues::Location>& location)
{
    if (!location)
        return;
    Latitude = location->Latitude;
    Longitude = location->Longitude;
}

void StatisticsReactiveModel::Update(const std::optional<Venues::Statistics>& statistics)
{
    if (!statistics)
        return;
    UsersCount = statistics->UsersCount;
    TipCount = statistics->TipCount;
    CheckinsCount = statistics->CheckinsCount;
}

void CategoryReactiveModel::Update(const std::optional<Venues::Category>& category)
{
    if (!category)
        return;
    Id = category->Id;
    FsCategoryID = category->FsCategoryID;
    CollectionID = category->CollectionID;
    NameID = category->NameID;
    ValuationLevel = category->ValuationLevel;
}

void ExtrasReactiveModel::Update(const std::optional<Venues::Extras>& extras)
{
    if (!extras)
        return;
    // Cleared first, so that tags which the new record no longer has disappear.
    Tags.clear();
    for (const QString& tag : extras->Tags)
        Tags.add(tag);
    // A missing Gdp or distance becomes 0 and can't be told from a real 0 afterwards.
    Gdp = extras->Gdp.value_or(0);
    Distance = extras->Distance.value_or(0);
    Photo = extras->Photo;
    NftTier = extras->NftTier;
    CardUrl = extras->CardUrl;
}

// Unlike the other parts, an absent share empties all three numbers, which differs from 0 shares
// left. With 100 shares at most and 30 bought, 70 are available.
void ShareReactiveModel::Update(const std::optional<Share>& share)
{
    MaxShares = share ? std::optional(share->MaxShares) : std::nullopt;
    BoughtShares = share ? std::optional(share->BoughtShares) : std::nullopt;
    AvailableShares = share ? std::optional(share->MaxShares - share->BoughtShares) : std::nullopt;
}

void BuyEstimationReactiveModel::Update(const std::optional<Profit::BuyEstimation>& estimation)
{
    if (!estimation)
        return;
    RentPerShare = estimation->RentPerShare;
    CostPerShare = estimation->CostsPerShare;
    ProfitPerShare = estimation->ProfitPerShare;
    Guaranteed = estimation->Guaranteed;
    FactorsPercent = estimation->FactorsPercent;
}

VenueReactiveModel::VenueReactiveModel(const std::optional<Venues::Venue>& venue,
                                       const std::optional<Game::Share>& share, bool isOwned,
                                       const std::optional<Profit::BuyEstimation>& buyEstimation)
{
    if (venue)
        IsOwned = isOwned;
    // Called directly because the general Update() skips an absent share; this way the numbers are
    // explicitly empty from the start. The share is then left out of the next call, as it has
    // already been written.
    Share.Update(share);
    Update(venue, std::nullopt, buyEstimation);
}

void VenueReactiveModel::Update(const std::optional<Venues::Venue>& venue, const std::optional<Game::Share>& share,
                                const std::optional<Profit::BuyEstimation>& buyEstimation)
{
    if (venue) {
        m_venue = *venue;
        Address = venue->Address;
        Location.Update(venue->Location);
        Statistics.Update(venue->Statistics);
        Category.Update(venue->Category);
        Extras.Update(venue->Extras);
        Id = venue->Id;
        Name = venue->Name;
        Gdp = venue->Gdp.value_or(0);
        Distance = venue->Distance.value_or(0);
        Photo = venue->Photo;
        IsSpecial = venue->IsSpecial;
        UnlockedByLevel = venue->UnlockedByLevel;
        Level = venue->Level;
    }
    // An absent share must not reach the share part, which would wipe the numbers known so far.
    if (share)
        Share.Update(share);
    BuyEstimation.Update(buyEstimation);
}

// Rows that stay keep their places and new ones go to the end, so the order can differ from that
// of the records. Rows A, B merged with records C, B become B, C.
bool NearVenuesViewModel::merge(Rows& rows, const NearVenues& records)
{
    QSet<QString> ids;
    for (const auto& record : records)
        ids.insert(record->Venue.Id);
    bool changed = std::erase_if(rows, [&](const auto& row) { return !ids.contains(row->Id.value()); }) > 0;

    // Built after the removal, so it holds only rows that are still in the list.
    QHash<QString, std::shared_ptr<VenueReactiveModel>> byId;
    for (const auto& row : rows)
        byId.insert(row->Id.value(), row);
    for (const auto& record : records) {
        // An unknown id inserts a null entry. The reference lets the new row be stored there
        // below, so a second record with the same id updates that row instead of adding another.
        auto& row = byId[record->Venue.Id];
        if (row) {
            // Must be read before Update() fills the numbers in. Only a row's first share counts
            // as a change; a known 0 is a value, so 0 turning into 5 does not.
            changed |= record->Share && !row->Share.AvailableShares.value();
            row->Update(record->Venue, record->Share, record->BuyEstimation);
            row->IsOwned = record->IsOwned;
            continue;
        }
        row =
            std::make_shared<VenueReactiveModel>(record->Venue, record->Share, record->IsOwned, record->BuyEstimation);
        rows.push_back(row);
        changed = true;
    }
    // New values in a kept row, its ownership included, are not reported here; they reach watchers
    // through the row's own properties.
    return changed;
}

}  // namespace Game
