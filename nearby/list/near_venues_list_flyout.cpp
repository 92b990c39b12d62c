/*
 * Drives the nearby list, which shows the venues around the player or the agent according to the
 * focus. A change of focus clears the rows and replaces the one venue subscription with that of
 * the other side. Its values pass through takeVenues, which handles loading and failure, merges
 * the venues and tells whether a redraw is due; ShowContent then filters, sorts and draws.
 * Emptiness, loading and location trouble are kept as reactive values, from which followEmptiness
 * decides on the empty message.
 */
#include "nearby/list/near_venues_list_flyout.h"

#include "core/session/game_session.h"
#include "core/utils/list_extensions.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/map/venues_controller.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/nearby/running_trend.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "ui/lists/pool/row_stack.h"

namespace Nearby {

using Platform::AnalyticsLogger;

Game::PopupIdentifier NearVenuesListFlyout::SortingFlyoutIdentifier() const
{
    return Game::PopupIdentifier::SortNearVenues;
}

int NearVenuesListFlyout::Identifier() const { return Game::FlyoutIdentifier::NearVenuesListFlyout; }

void NearVenuesListFlyout::onCreated()
{
    using Core::SettingsKey;
    FlyoutContent::onCreated();
    // Each side has its own measurement of the loading time; a switch of focus disposes of one and
    // starts the other.
    playerListLoad =
        AnalyticsLogger::InitScreenPerformanceMeasurement(AnalyticsLogger::Param::SCREEN_LOAD_PROPERTY_NEARBY_LIST);
    agentListLoad =
        AnalyticsLogger::InitScreenPerformanceMeasurement(AnalyticsLogger::Param::SCREEN_LOAD_PROPERTY_AGENT_LIST);
    // Changed sorting or filter options redraw through ShowContent directly, so the scroll
    // position is not restored as it is in renewContent.
    const Engine::Action<> refill(this, &NearVenuesListFlyout::ShowContent);
    sortingOptions = SortingOptionsData::GetData(SettingsKey::NEARBUY_SORTING, refill);
    filteringOptions = UI::FilteringOptionsController::getData(SettingsKey::NEARBUY_LIST_FILTER, refill);
    agentService = service<Game::IAgentService>();
    gpsService = service<Game::IGPSService>();
    objectPool->SetPoolElement(venueItemPrefab, 1);
}

void NearVenuesListFlyout::onEnabled()
{
    FlyoutContent::onEnabled();
    // Paired with the removal in onDisabled, so that repeated showings do not stack up handlers.
    relocateButton->onClick.add({this, &NearVenuesListFlyout::relocateButtonClick});
}

void NearVenuesListFlyout::onDisabled()
{
    relocateButton->onClick.remove({this, &NearVenuesListFlyout::relocateButtonClick});
    rxSubscriptions.clear();
    // Held apart from rxSubscriptions because it is replaced at each switch of focus, while the
    // others stay.
    focusedSubscription.clear();
    playerListLoad->Dispose();
    agentListLoad->Dispose();
    FlyoutContent::onDisabled();
}

void NearVenuesListFlyout::onDestroyed()
{
    // The options were given a callback bound to this object, which is taken back before the
    // object goes.
    filteringOptions->RemoveCallback({this, &NearVenuesListFlyout::ShowContent});
    FlyoutContent::onDestroyed();
}

void NearVenuesListFlyout::onOpened()
{
    FlyoutContent::onOpened();
    // Opening again without a disable in between would otherwise double the subscriptions.
    rxSubscriptions.clear();
    followEmptiness();
    rxSubscriptions += Engine::combineLatest(gpsService->GpsResponse(), agentService->AgentState().stream(),
                                             agentService->IsFocusOnAgent())
                           .subscribe([this](const auto& latest) {
                               const auto& [response, state, isOnAgent] = latest;
                               onGPSResponseUpdated(response, state, isOnAgent);
                           });
    rxSubscriptions += service<Game::IPlayerService>()->PlayerProfileModel().subscribe(
        [this](const Game::Profile::PlayerProfile& profile) {
            // Kept for the filter in ShowContent, which takes the level as an argument.
            playerLevel = profile.Level;
            playerAvatar->LoadAvatar(profile.PrimaryAvatarUrl(), CTS().token(), profile.Level);
        });
    agentToggle->Init([this] { tellMap(&Payload::OnAgentSwitch); }, [this] { tellMap(&Payload::OnPlayerSwitch); });
    subscribeShimmeringButtons(rxSubscriptions);
    // A turn of the trend redraws the rows in place, without moving the player's scroll position.
    rxSubscriptions += Game::RunningTrend::turns().subscribe([this](bool) { renewContent(); });
    // Without a controller there are no venues to follow, and the focus handlers below dereference
    // the payload.
    if (!payload() || !payload()->NearVenuesController)
        return ShowContent();
    // The map tells the focus once more when it centres; that is no second switch.
    rxSubscriptions += Engine::distinct(agentService->IsFocusOnAgent()).subscribe([this](bool isOnAgent) {
        // The pool is emptied on the next line, so the first venues after a switch must be drawn
        // even if the merge finds nothing new. Without the flag, returning to a side whose venues
        // are unchanged would leave the list blank.
        forceReload = true;
        objectPool->Clear();
        isOnAgent ? focusOnAgent() : focusOnPlayer();
    });
}

// Takes a pointer to the payload's member, so one method serves the three callbacks. The payload
// is looked up at the time of the call, and a missing payload or an unset callback is passed over.
void NearVenuesListFlyout::tellMap(std::function<void()> Payload::*action) const
{
    if (const auto given = payload(); given && (*given).*action)
        ((*given).*action)();
}

void NearVenuesListFlyout::relocateButtonClick()
{
    if (!payload())
        Engine::Log::error("Failed to relocate agent due to flyout payload is null");
    tellMap(&Payload::RelocateButtonClickCallback);
}

void NearVenuesListFlyout::followEmptiness()
{
    rxSubscriptions +=
        Engine::combineLatest(isListEmpty.stream(), shouldShowEmptyListInfo.stream(), areVenuesLoading.stream(),
                              agentService->AgentState().stream(), agentService->IsFocusOnAgent())
            .subscribe([this](const auto& latest) {
                const auto& [isEmpty, isAllowed, isLoading, state, isOnAgent] = latest;
                // A travelling agent's rows are emptied on purpose by
                // hideContentForTravelingAgent, so the empty message would be out of place.
                const bool watchesJourney = isOnAgent && state && state->IsTraveling();
                emptyListInfo->setActive(isEmpty && isAllowed && !isLoading && !watchesJourney);
            });
}

void NearVenuesListFlyout::focusOnPlayer()
{
    agentListLoad->Dispose();
    playerListLoad->StartLogging();
    const auto source = payload()->NearVenuesController;
    // One slot serves both sides, so assigning here ends the subscription to the agent's venues.
    focusedSubscription = Engine::combineLatest(source->IsPlayerVenuesLoading(), source->HavePlayerVenuesFailed(),
                                                source->PlayerVenuesToDisplay())
                              .subscribe([this](const auto& latest) {
                                  const auto& [isLoading, hasFailed, venues] = latest;
                                  // Undoes what the agent's side may have hidden during a journey.
                                  hideContentForTravelingAgent(false);
                                  if (!takeVenues(isLoading, hasFailed, venues, venuesViewModel.PlayerVenues,
                                                  &Game::NearVenuesViewModel::UpdatePlayerVenues, *playerListLoad))
                                      return;
                                  // An unknown position is reported as default coordinates; the
                                  // list itself does not depend on it.
                                  const Game::GPSResponsePtr position = gpsService->GetLocation();
                                  reportList(false, position ? position->Coordinates : Core::Coordinates());
                                  renewContent();
                              });
}

void NearVenuesListFlyout::focusOnAgent()
{
    playerListLoad->Dispose();
    agentListLoad->StartLogging();
    const auto source = payload()->NearVenuesController;
    focusedSubscription = Engine::combineLatest(agentService->AgentState().stream(), source->IsAgentVenuesLoading(),
                                                source->HaveAgentVenuesFailed(), source->AgentVenuesToDisplay())
                              .subscribe([this](const auto& latest) {
                                  const auto& [state, isLoading, hasFailed, venues] = latest;
                                  // Until it is known, the player's rows must not pass for the agent's.
                                  if (!state) {
                                      // With loading set and no rows, showLoading clears the pool
                                      // and puts up the loader, or the retry after a failure.
                                      showLoading(true, hasFailed, {});
                                      return;
                                  }
                                  // Comes before takeVenues because it may empty the agent's rows,
                                  // which takeVenues then reads by reference.
                                  hideContentForTravelingAgent(state->IsTraveling());
                                  if (!takeVenues(isLoading, hasFailed, venues, venuesViewModel.AgentVenues,
                                                  &Game::NearVenuesViewModel::UpdateAgentVenues, *agentListLoad))
                                      return;
                                  reportList(true, state->Location.value_or(Core::Coordinates()));
                                  renewContent();
                              });
}

// Returns true when the list has to be reported and drawn again. Loading counts only while no
// venues came with it: with 12 venues and isLoading set, they are merged at once. With none, rows
// from before stay on screen, and only an empty list waits.
bool NearVenuesListFlyout::takeVenues(bool isLoading, bool hasFailed, const Game::NearVenues& venues,
                                      const VenueRows::Rows& rows, Merge merge,
                                      Platform::ScreenLoadAnalyticLogger& load)
{
    // On a fast ride newer ones are always on their way.
    if (!showLoading(isLoading && venues.empty(), hasFailed, rows))
        return false;
    // The merge stands first so that it runs even when forceReload is set; the other way round,
    // the new venues would be skipped.
    if (!(venuesViewModel.*merge)(venues) && !forceReload)
        return false;
    // Resets the flag while reading it, so the measurement is completed by the first list after a
    // switch and not by later updates.
    if (std::exchange(forceReload, false))
        load.LogComplete();
    return true;
}

bool NearVenuesListFlyout::showLoading(bool isLoading, bool hasFailed, const VenueRows::Rows& rows)
{
    const bool waits = isLoading && rows.empty();
    // Set before isListEmpty below, so that on the way into waiting followEmptiness does not meet
    // an empty list that seems to have finished loading. ShowContent also goes by it.
    areVenuesLoading = waits;
    if (waits) {
        objectPool->Clear();
        isListEmpty = true;
    }
    if (waits && !hasFailed)
        Core::ListExtensions::startLoading(objectPool);
    else
        Core::ListExtensions::stopLoading(objectPool);
    // A failure matters to the player only while there is nothing to show; with rows present it
    // stays unmentioned.
    if (waits && hasFailed)
        loadFailed->Show([this] { return payload()->NearVenuesController->ReloadVenues(); });
    else
        loadFailed->Hide();
    return !waits;
}

void NearVenuesListFlyout::hideContentForTravelingAgent(bool shouldHideContent)
{
    auto* const scroll = objectPool->ScrollRectElement();
    functionalButtons->setActive(!shouldHideContent);
    scroll->vertical = !shouldHideContent;
    scroll->content->setActive(!shouldHideContent);
    // The rows belong to the place the agent has left; once emptied, they cannot be drawn again by
    // a later ShowContent.
    if (shouldHideContent)
        venuesViewModel.UpdateAgentVenues({});
}

void NearVenuesListFlyout::ShowContent()
{
    using Game::PurchaseContext;
    // Sorting, filters and the trend can call this at any time. During a wait the pool belongs to
    // the loader, and the venues that end the wait bring their own redraw.
    if (areVenuesLoading.value())
        return;
    const bool isOnAgent = agentService->IsAgentEnabled();
    const VenueRows::Rows& all = isOnAgent ? venuesViewModel.AgentVenues : venuesViewModel.PlayerVenues;
    // Works on a result of its own and leaves the view model whole, so loosening a filter brings
    // rows back without a new load.
    const VenueRows::Rows rows = VenueRows::sortProperties(
        VenueRows::getFilteredProperties(all, *filteringOptions, playerLevel), *sortingOptions);
    // A list emptied by the filter counts as empty too, and may bring up the empty message.
    isListEmpty = rows.empty();
    VenueRows::show(*objectPool, venueItemPrefab, rows, isOnAgent ? PurchaseContext::Agent : PurchaseContext::Player);

    auto* const scroll = objectPool->ScrollRectElement();
    UI::addRoomBelow(*objectPool, POOL_LIST_BOTTOM_PADDING);
    scrollSteps.Follow(scroll);
    functionalButtons->Initialize(scrollSteps.OnScrolledY, scroll, [this] { ShowContent(); });
}

// For changes the player did not ask for, such as new venues on a walk. The offset has to be read
// before ShowContent replaces the rows.
void NearVenuesListFlyout::renewContent()
{
    const double scrolled = objectPool->ScrollRectElement()->content->anchoredPosition().y();
    ShowContent();
    UI::returnTo(*objectPool, scrolled);
}

void NearVenuesListFlyout::reportList(bool ofAgent, const Core::Coordinates& at) const
{
    using Events = AnalyticsLogger::Events;
    using Params = AnalyticsLogger::EventParams;
    // Counts what was merged, before the player's filter, so the figures do not depend on the
    // chosen options.
    const VenueRows::Rows& rows = ofAgent ? venuesViewModel.AgentVenues : venuesViewModel.PlayerVenues;
    // An unknown number of shares is read as 1 and does not count as sold out; a known 0 does.
    const qint64 soldOut =
        std::ranges::count_if(rows, [](const auto& row) { return row->Share.AvailableShares.value().value_or(1) < 1; });
    const qint64 onTrend = std::ranges::count_if(
        rows, [](const auto& row) { return Game::RunningTrend::covers(row->Category.Id.value()); });
    AnalyticsLogger::LogEvent(ofAgent ? Events::AGENT_VENUES_NEARBY_LIST : Events::VENUES_NEARBY_LIST,
                              {{ofAgent ? Params::AGENT_LAT : Params::PLAYER_LAT, at.Latitude},
                               {ofAgent ? Params::AGENT_LON : Params::PLAYER_LON, at.Longitude},
                               {Params::PROPERTY_COUNT, qint64(rows.size())},
                               {Params::PROPERTY_COUNT_NO_SHARES, soldOut},
                               {Params::PROPERTY_COUNT_ON_TREND, onTrend}});
}

void NearVenuesListFlyout::onGPSResponseUpdated(const Game::GPSResponsePtr& response,
                                                const Game::AgentStatePtr& agentState, bool isFocusOnAgent)
{
    // Closed first, so an error from an earlier response disappears once a new one is in order.
    locationDialogs->CloseAll();
    if (!response)
        Engine::Log::warning("OnGPSResponseUpdated: gpsResponse is null");
    // The agent's venues need no position of the player.
    const bool isInTheWay =
        response && !response->HasNoErrors() && !(isFocusOnAgent && agentState && agentState->IsPlaced());
    // A response with errors blocks the empty message and opens a dialog while the player's side
    // is shown. The same response is ignored when the focus is on a placed agent, and a missing
    // response is merely logged.
    shouldShowEmptyListInfo = !isInTheWay;
    if (isInTheWay)
        locationDialogs->SetError(*response);
}

}  // namespace Nearby
