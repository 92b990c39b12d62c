/*
 * Fetches the venues around a place, adds shares, levels and ownership, and publishes them as
 * records for the map. SetPlace() starts Load(), which has fetch() ask the services and record
 * keep the answer; the subscription to record then passes it to show(), which builds the list.
 * Ownership comes in separately through SetOwned(). The counter stay ties an answer to the time in
 * which it was asked for, so that one from before the place was lost is dropped.
 */
#include "map/services/venues_around.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/map/venues_service.h"
#include "ui/navigation/popup/failure.h"

namespace Map {

// They follow the venues when they are late. Until then holds what was known before.
struct VenuesAround::Details {
    using Portfolio = Game::IPortfolioService;

    // Takes the ids that both requests below will send. The shares and states known before are
    // assumed for the time being, so venues that were already in the last list need not lose their
    // numbers while new ones load.
    Details(const QList<Game::Venues::Venue>& venues, const Details* before)
    {
        for (const Game::Venues::Venue& venue : venues)
            ids += venue.Id;
        if (!before)
            return;
        Shares.Assume(before->Shares.Value());
        States.Assume(before->States.Value());
    }

    QStringList ids;
    Core::BackendCalls::Mirror<Portfolio::SharesByVenue> Shares{
        [this] { return Shares.Keep(service<Portfolio>()->GetShares(ids, {})); }};
    Core::BackendCalls::Mirror<Portfolio::StateViewsByVenue> States{
        [this] { return States.Keep(service<Portfolio>()->GetPropertiesStateView(ids, {})); }};
};

VenuesAround::VenuesAround(Whose whose) : whose(whose), portfolioService(service<Game::IPortfolioService>())
{
    // Where nobody has asked before, the backend gathers them only now.
    record.TurnsAt([](const Found& found) { return found.Told ? std::nullopt : std::optional(Engine::DateTime()); });
}

// Without a place only the map is remembered, and SetPlace() subscribes later.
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
    // The comparison is exact, so any change of the coordinates counts as a new place and loads
    // again.
    if (newPlace && place && newPlace->Latitude == place->Latitude && newPlace->Longitude == place->Longitude)
        return;
    place = newPlace;
    if (!place) {
        // Makes every request still under way outdated. One asked for at stay 0 comes back with
        // Stay 0, finds stay at 1 and is dropped by show(), even if a new place has been set
        // meanwhile. Going straight from one place to another leaves the number alone, so a late
        // answer for the former is still shown.
        ++stay;
        following.clear();
        followedDetails.clear();
        venues = Game::NearVenues();
        isLoading = false;
        return;
    }
    // At once: an answer for the place before may still be long in coming.
    record.Doubt();
    Load();
    // The subscription is gone after a time without a place and has to be made anew.
    if (!following.isActive())
        follow();
}

// Fetches for the present place and keeps isLoading right while several loads overlap. Each load
// that is seen is counted: with two under way, the first to end brings loads from 2 to 1 and
// isLoading stays true, and only the second may end it.
Engine::Task<> VenuesAround::Load()
{
    if (!place)
        co_return;
    // An empty list stays in sight while it is asked for again.
    const bool isKnownEmpty = record.HasValue() && !record.Value().Told && record.Value().Place == *place;
    // While another load is shown, this one is counted as well, even for a place known to be
    // empty.
    const bool isSeen = isLoading.value() || !isKnownEmpty;
    if (isSeen) {
        ++loads;
        isLoading = true;
    }
    const Answer answer = co_await record.Keep(fetch(*place));
    // Set only after fetch() has read it. Of several failures in a row only the first can open a
    // popup, until an answer with content resets this.
    isFailureTold = !answer.Content;
    if (!isSeen)
        co_return;
    --loads;
    // Venues that could not be had are asked for again, so they are still on their way.
    isLoading = place && (loads > 0 || (!answer.Content && venues.value().empty()));
}

Engine::Task<VenuesAround::Answer> VenuesAround::fetch(Core::Coordinates around)
{
    // Noted before the first wait, since the place may be lost while the request is under way.
    const int asked = stay;
    const auto nearby = co_await service<Game::IVenuesService>()->SendGetNearby(around, {});
    Answer answer(nearby);
    // No popup if venues for this very place are already known, for those stay in sight.
    if (!nearby.HasNoErrors() && !isFailureTold && !(record.HasValue() && record.Value().Place == around))
        UI::showFailure(nearby.Error);
    if (!nearby.HasNoErrors() || !nearby.Content)
        co_return answer;
    // An empty list is content too. Its Told stays null, by which Load() and show() recognise a
    // place without venues, and it does not count as a failure.
    answer.Content = Found{asked, around, *nearby.Content, {}};
    if (nearby.Content->isEmpty()) {
        Engine::Log::info("No venues nearbuy");
        co_return answer;
    }
    answer.Content->Told = std::make_shared<Details>(*nearby.Content, record.Value().Told.get());
    // Shares are asked for first and awaited last, so that both requests run side by side. If
    // either fails, the venues are still returned.
    const auto sharesOnTheWay = Engine::orNothing(answer.Content->Told->Shares.Load());
    co_await Engine::orNothing(answer.Content->Told->States.Load());
    co_await sharesOnTheWay;
    // Ownership is brought up to date before the answer is returned, so that show() builds its
    // records with the right marks.
    if (const auto portfolio =
            co_await Engine::orNothing(Engine::firstOf(Engine::present(portfolioService->PortfolioModel()))))
        SetOwned(**portfolio);
    co_return answer;
}

// An answer for a place that the player has left is not shown.
void VenuesAround::show(const Found& found)
{
    if (!place || found.Stay != stay)
        return;
    // Set for an empty answer as well, so it names the place last answered for and not the last
    // one with venues.
    venuesPlace = found.Place;
    if (!found.Told) {
        followedDetails.clear();
        venues = Game::NearVenues();
        return;
    }
    const auto details = Engine::combineLatest(Engine::orNothing(found.Told->Shares.Stream(), 0),
                                               Engine::orNothing(found.Told->States.Stream(), 0));
    // Builds the whole list anew whenever shares or states change. The venues are captured by
    // value, since record may hold another answer by then.
    followedDetails =
        details
            .subscribe([this, around = found.Venues](const auto& told) {
                const auto& [shares, states] = told;
                Game::NearVenues records;
                for (Game::Venues::Venue venue : around) {
                    // Without a state the venue keeps the level it came with; a state that names
                    // no level counts as level 1.
                    if (const auto* const state = states ? states->find(venue.Id) : nullptr)
                        venue.SetVenueLevel(state->CurrentLevel().value_or(1));
                    const auto* const share = shares ? shares->find(venue.Id) : nullptr;
                    records.push_back(make(std::move(venue), share ? std::optional(*share) : std::nullopt));
                }
                venues = records;
            })
            .untilHidden(map.get());
}

// Looks ownership up at the moment of making, so a record made earlier does not follow later
// changes of owned. Those are left to marked().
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
    // marked() returns the same pointers for records whose ownership is unchanged, so the lists
    // differ only if a mark has changed, and subscribers are not woken for nothing.
    if (const Game::NearVenues now = marked(venues.value()); now != venues.value())
        venues = now;
}

// With whether the player owns them now.
Game::NearVenues VenuesAround::marked(Game::NearVenues records) const
{
    for (Game::NearVenuePtr& known : records) {
        // Replaced by a new record instead of changed in place, because the old one is shared with
        // whoever received the list.
        if (known->IsOwned != owned.contains(known->Venue.Id))
            known = make(known->Venue, known->Share);
    }
    return records;
}

}  // namespace Map
