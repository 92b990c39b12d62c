/*
 * Runs a visit to the map from entry to exit. enter() cancels what an earlier entry left running,
 * chooses the step to take once the map stands, and then follows the position. The GPS handler and
 * the location model both lead to initMap, which works once until OnExit lowers the loaded flag,
 * and then runs the chosen step. The subscriptions in disposables belong to one visit and are
 * cleared by the next entry or by OnExit. isUIContentWanted remembers whether the buttons should
 * show, even while there is no map to show them on.
 */
#include "map/screen/map_screen_canvas.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "game/account/rate_us_service.h"
#include "game/changes.h"
#include "game/dashboard/quests_screen_payload.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/map/location_service.h"
#include "game/map/map_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/rewards/lootboxes_service.h"
#include "map/services/near_venues_controller.h"
#include "map/services/owned_venues_controller.h"
#include "map/venues/venues_marker_spawner.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/bars/navigation_bar.h"
#include "ui/navigation/screens_controller.h"

using Engine::Log;
using Core::Coordinates;
using Game::ResponseError;

namespace Map {
namespace {

constexpr double SECONDS_BETWEEN_NEWS = 60;  // while the player stays on the map

// An exact 0 is what a receiver says that knows nothing.
bool isUsable(const Coordinates& place) { return place.Latitude != 0 && place.Longitude != 0; }

void fadeNavigationBar(bool visible)
{
    const auto* const bar = UI::ScreensController::Instance()->getBelow<UI::NavigationBar>();
    if (auto* const fading = bar ? bar->get<UI::FadingTransition>() : nullptr)
        fading->SetVisibility(visible);
}

}  // namespace

int MapScreenCanvas::Identifier() const { return Game::ScreenIdentifier::MapScreen; }

void MapScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    mapService = service<Game::IMapService>();
    agentService = service<Game::IAgentService>();
    gpsService = service<Game::IGPSService>();
    locationService = service<Game::ILocationService>();

    // Hidden with a duration of 0, so nothing fades at the start; initMap brings the content in
    // later.
    mapFadingUIContainer->SetVisibility(false, 0);
    UI::FilteringOptionsController::initialize();
    nearVenuesController = std::make_shared<NearVenuesController>(this);
    ownedVenuesController = std::make_shared<OwnedVenuesController>(this);
    // The spawner takes the venues of both controllers, so these have to exist first. Its
    // condition lets it ask whether the screen is live and the map set up.
    venuesMarkerSpawner =
        std::make_shared<VenuesMarkerSpawner>([this] { return isLive() && isMapScreenCanvasLoaded; },
                                              nearVenuesController->Venues(), ownedVenuesController->Venues());
    agentRelocateUI->Init([this](bool visible) { setUIContentVisibility(visible); });
    bindButtons();
    if (!Platform::AdMediationService::IsInterstitialAvailable())
        Platform::AdMediationService::LoadIntersitial();
}

void MapScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    // These subscriptions end when the screen is hidden, so they are made again each time it is
    // enabled.
    followWidgets();
}

Game::ScreenPayloadPtr MapScreenCanvas::BackPayload()
{
    const bool isAtAgent = service<Game::IAgentService>()->IsAgentEnabled();
    return std::make_shared<Payload>(Game::MapContext::None,
                                     isAtAgent ? Game::FocusTarget::Agent : Game::FocusTarget::Player);
}

// --- A visit

void MapScreenCanvas::OnWillEnter(const Game::ScreenPayloadPtr& given)
{
    askForNews();
    enter(given);
}

void MapScreenCanvas::enter(const Game::ScreenPayloadPtr& given)
{
    // An entry that is still on its way ends here.
    CTS().cancel();
    const auto own = Game::payloadAs<Payload>(given);
    const bool isSingleUse = own && own->IsSingleUsePayload();
    // The base class is handed a neutral payload in place of a single-use one, while this visit
    // still works from the original.
    ScreenCanvas::OnWillEnter(isSingleUse ? std::make_shared<Payload>(Game::MapContext::None, std::nullopt) : given);
    // A payload of another type leaves the earlier one in place, and chooseFirstStep and
    // finishEntry go on reading that.
    if (own)
        payload = own;
    else
        Log::error("Wrong type of payload!");

    // A reopening can come without OnExit, and the old subscriptions would then run beside the new
    // ones and handle each position twice.
    disposables.clear();
    // Before the position is followed: it may be there at once, and set the map up.
    chooseFirstStep(given);
    mapService->SetupPositionMarkersUpdating(disposables);
    locationService->Initialize();
    followPosition();

    Engine::Replay<bool>& isRateUsAwaiting = service<Game::IRateUsService>()->IsRateUsAwaiting();
    disposables += isRateUsAwaiting.subscribe([&isRateUsAwaiting](bool isAwaiting) {
        if (!isAwaiting)
            return;
        UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::RateUsPopup);
        // Publishing false takes the request back so that it is not answered twice; the call this
        // causes returns at the check above.
        isRateUsAwaiting.publish(false);
    });

    // Without a wish of its own, as after the registration, a visit opens no list of an earlier one.
    if (own)
        initFlyout();
    gpsService->StartLocationUpdate();
    // On a reopened screen the map may still stand, and initMap then returns early without running
    // the step. If the map was set up during this entry, the step has already been taken and this
    // does nothing.
    if (isMapScreenCanvasLoaded)
        runOnMapOpened();
    // A visit that sends the agent is not held up by greetings: they wait for the next one.
    finishEntry(payload && payload->MapContext == Game::MapContext::None && !isSingleUse, CTS().token());
}

void MapScreenCanvas::chooseFirstStep(const Game::ScreenPayloadPtr& given)
{
    // Entering without a payload drops a step that is still pending, though the focus kept from an
    // earlier payload may choose a new one below.
    if (!given)
        onMapOpenedCallback = nullptr;
    const std::optional<Game::FocusTarget> focus = payload ? payload->FocusOnTarget : std::nullopt;
    // A relocation comes before any focus, so the two cannot both move the map on opening.
    if (const auto relocation = Game::payloadAs<Game::RelocateToVenuePayload>(given)) {
        // The venue is captured by value because the step may run long after this entry, once a
        // position is known. Without a location the relocation starts with no place given.
        onMapOpenedCallback = [this, venue = relocation->VenueData] {
            if (venue && venue->Location)
                agentRelocateUI->RelocateAgentToPosition(*venue->Location);
            else
                agentRelocateUI->SetAgentRelocate();
            resetFilters();
        };
    } else if (Game::payloadAs<Game::SetRelocationPayload>(given)) {
        onMapOpenedCallback = [this] {
            agentRelocateUI->SetAgentRelocate();
            resetFilters();
        };
    } else if (focus == Game::FocusTarget::Player) {
        onMapOpenedCallback = [this] { mapService->CenterOnPlayer(false); };
    } else if (focus == Game::FocusTarget::Agent) {
        onMapOpenedCallback = [this] { mapService->CenterOnAgent(false); };
    }
}

void MapScreenCanvas::resetFilters() const
{
    // The player's own venues share it.
    auto* const filter = nearVenuesController->FilteringOptions();
    filter->ResetToDefault();
    // Resetting alone is not enough here: the callbacks are raised by hand so that listeners take
    // up the default filter.
    filter->OnFilterChangesCallbacks.raise();
}

Engine::Task<> MapScreenCanvas::finishEntry(bool greets, Engine::CancellationToken token)
{
    initializeARButton(token);
    // Who presses it has left the list that the visit began with.
    const auto map = std::make_shared<Payload>(Game::MapContext::None, payload ? payload->FocusOnTarget : std::nullopt);
    tasksButton->Initialize(this, std::make_shared<Game::QuestsScreenPayload>(Game::ScreenIdentifier::MapScreen, map));
    if (greets)
        co_await beginSequence->OpenBeginScreens(token);
    // The greetings may have lasted until another entry cancelled the token, and that entry asks
    // for the promotions itself.
    if (!token.isCancelled())
        service<Game::ILootboxesService>()->GetPromotedLootboxes(token);
}

// What others have done meanwhile. The first entry loads everything anyway.
void MapScreenCanvas::askForNews()
{
    // The time is stored in any case, and the exchange returns the earlier one. On the first call
    // that is empty, so nothing is marked as changed.
    if (std::exchange(newsAskedAt, Core::TimeService::UtcNow()))
        Core::BackendCalls::touch(Game::Touches::ByOthers);
}

void MapScreenCanvas::OnReopened(const Game::ScreenPayloadPtr& given)
{
    agentRelocateUI->ResetState();
    // Its lists and hints open it anew, often within seconds.
    const Engine::TimeSpan pause = Engine::TimeSpan::fromSeconds(SECONDS_BETWEEN_NEWS);
    // With the last request at 10:00:00, a reopening at 10:00:40 asks for nothing, and one at
    // 10:01:00 asks again, as exactly 60 seconds is enough.
    if (!newsAskedAt || Core::TimeService::UtcNow() - *newsAskedAt >= pause)
        askForNews();
    enter(given);
    OnEnter(given);
}

void MapScreenCanvas::OnWillExit()
{
    ScreenCanvas::OnWillExit();
    closeSpawnedFlyout();
    if (isMapScreenCanvasLoaded)
        mapService->Destroy();
}

void MapScreenCanvas::OnExit()
{
    agentRelocateUI->ResetState();
    // Sets isUIContentWanted back to true, so that buttons hidden while the agent was being moved
    // do not stay hidden when the next visit sets up its map.
    setUIContentVisibility(true);
    onMapOpenedCallback = nullptr;
    ScreenCanvas::OnExit();
    // From here on initMap accepts a position again, and the next visit builds the map anew.
    isMapScreenCanvasLoaded = false;
    disposables.clear();
    locationService->End();
}

// --- The position

void MapScreenCanvas::followPosition()
{
    // A change in any of the three sources calls the handler with the latest value of each, so a
    // change of the agent alone also brings the last GPS response round again.
    disposables += Engine::combineLatest(gpsService->GpsResponse(), agentService->AgentState().stream(),
                                         agentService->IsFocusOnAgent())
                       .subscribe([this](const std::tuple<Game::GPSResponsePtr, Game::AgentStatePtr, bool>& now) {
                           onGPSResponseUpdated(std::get<0>(now), std::get<1>(now), std::get<2>(now));
                       });
    // A second way to the same setup; whichever source has a usable place first wins, and initMap
    // ignores the other.
    disposables += Engine::distinct(locationService->PlayerLocationModel(), Game::LocationDataComparer())
                       .subscribe([this](const Game::LocationData& place) { initMap(place.Coordinates); });
}

// The parameters are taken by value because the coroutine can wait, and the tuple they come from
// may be gone by then.
Engine::Task<> MapScreenCanvas::onGPSResponseUpdated(Game::GPSResponsePtr response, Game::AgentStatePtr agentState,
                                                     bool isFocusOnAgent)
{
    // Numbers the calls so that one which has waited can tell whether it is still the latest. If
    // call 7 waits and call 8 arrives, the counter reads 8, and call 7 ends without showing its
    // outdated error.
    const int report = ++positionReports;
    Log::info("OnGPSResponseUpdated: GPSResponse - {0}, AgentState - {1}, isFocusOnAgent - {2}",
              response ? Engine::enumName(response->Error) : QString(),
              agentState ? Engine::enumName(agentState->State) : QString(), isFocusOnAgent);
    locationDialogs->CloseAll();
    setMarkersClickable(!agentRelocateUI->IsPicking());
    landPopupButton->setActive(!agentState || !agentState->IsTraveling());
    if (!response)
        co_return;
    lastHandledGpsResponse = response->Error;
    isAgentInitialized = agentState && agentState->IsPlaced();
    if (response->HasNoErrors()) {
        initMap(response->Coordinates);
        co_return;
    }

    const bool isSwitchedOff =
        response->Error == ResponseError::LocationDisabled || response->Error == ResponseError::ProviderDisabled;
    // With no map yet, the agent's place can stand in for the player's. An unknown agent is asked
    // for first, and its arrival can call this handler again with the state filled in.
    if ((isFocusOnAgent || isSwitchedOff) && !isMapScreenCanvasLoaded) {
        const Engine::CancellationToken token = CTS().token();
        if (!agentState) {
            co_await agentService->UpdateAgentState(token);
        } else if (isAgentInitialized && agentState->Location && isUsable(*agentState->Location)) {
            // A wish to see the player cannot be met, and would take the focus back.
            if (payload && payload->FocusOnTarget == Game::FocusTarget::Player)
                onMapOpenedCallback = nullptr;
            // The map is set up before the focus changes, because the focus is one of the
            // handler's own sources and may call it again; by then the loaded flag keeps it out of
            // this branch.
            initMap(*agentState->Location);
            agentService->SetFocusOnAgent(true);
            co_return;
        }
        // A newer report has had its say.
        if (token.isCancelled() || report != positionReports)
            co_return;
    }
    // With the focus on a placed agent the player's own position is not needed, so its error is
    // not shown and the markers stay as set above.
    if (isFocusOnAgent && isAgentInitialized)
        co_return;
    setMarkersClickable(false);
    setError(*response);
}

void MapScreenCanvas::setError(const Game::GPSResponse& response)
{
    QString what = QStringLiteral("GPS response error: ") + response.Reason();
    if (response.Error == ResponseError::PermissionPostponed)
        what = QStringLiteral("Permission postponed");
    else if (response.Error == ResponseError::PermissionDenied)
        what = QStringLiteral("Permission denied");
    else if (response.Error == ResponseError::LocationDisabled)
        what = QStringLiteral("Location disabled");
    else if (response.Error == ResponseError::LocationNull)
        what = QStringLiteral("Location null");
    Log::info(QStringLiteral("OnGPSResponseUpdated: ") + what);
    locationDialogs->SetError(response);
}

void MapScreenCanvas::initMap(const Coordinates& coordinates)
{
    if (isMapScreenCanvasLoaded || !isUsable(coordinates))
        return;
    // Raised before the work starts: setUIContentVisibility and the spawner's condition read it,
    // and a position that arrives during the setup has to find it set.
    isMapScreenCanvasLoaded = true;
    mapService->Initialize(coordinates);
    nearVenuesController->Initialize();
    ownedVenuesController->Initialize();
    chestsController.Initialize(this);
    venuesMarkerSpawner->SpawnNearby();
    agentService->UpdateAgentState(CTS().token());
    loadingScreen->SetLoading(false);
    setUIContentVisibility(isUIContentWanted);
    // Last, because the steps centre the map or move the agent and need the map and the venue
    // controllers initialized.
    runOnMapOpened();
}

void MapScreenCanvas::runOnMapOpened()
{
    // Emptied before the call, so a step runs once even if it leads back here.
    if (const auto step = std::exchange(onMapOpenedCallback, nullptr))
        step();
}

void MapScreenCanvas::setMarkersClickable(bool areClickable) const
{
    // Until the map service reports an updated map the request is dropped, not stored; the next
    // position report sets it again.
    if (mapService->OnMapUpdated().value())
        mapService->SetMarkersClickable(areClickable);
}

void MapScreenCanvas::setUIContentVisibility(bool visible)
{
    isUIContentWanted = visible;
    // Asked to show before the map stands, the container stays hidden while the navigation bar
    // already appears; initMap later repeats the call with the remembered wish.
    mapFadingUIContainer->SetVisibility(visible && isMapScreenCanvasLoaded);
    fadeNavigationBar(visible);
}

}  // namespace Map
