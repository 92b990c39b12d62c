/*
 * Fills a profile screen from several sources that arrive in no fixed order. OnEnter clears the
 * last visit and starts to follow the player, the achievements and the collections; each arrival
 * redraws its section once all that the section needs is there. The requests made through follow()
 * are also listed in records, which drives one shared failure notice with a retry. For another
 * player the subclass swaps followPlayer for requests by ID and restarts the visit when the player
 * changes.
 */
#include "account/screens/profile/profile_screen_canvas.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/achievement_service.h"
#include "game/account/collection_service.h"
#include "game/changes.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "game/property/portfolio_service.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

int ProfileScreenCanvas::Identifier() const { return Game::ScreenIdentifier::ProfileScreen; }

void ProfileScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    exitButton->onClick.add({this, &ProfileScreenCanvas::goBack});
}

void ProfileScreenCanvas::goBack()
{
    // The local copy keeps the payload alive while OpenScreen runs, as OnEnter replaces the
    // member.
    const auto visit = payload;  // the next screen may be this one again
    UI::ScreensController::Instance()->OpenScreen(visit->BackScreenIdentifier, visit->BackScreenPayload, false);
}

void ProfileScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    service<Core::IConfigsService>()
        ->Configs()
        .subscribe([this](const Core::BalanceConfig& latest) {
            // The balance may come before or after the player's data, so both sections are tried
            // here as well as on their own arrival; whichever comes last draws them.
            balance = latest;
            showAchievements();
            showCollections();
        })
        .untilHidden(this);
}

void ProfileScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& given)
{
    ScreenCanvas::OnEnter(given);
    payload = Game::payloadAs<Payload>(given);
    // Without a payload the screen shows the current player and leads back to the map, so goBack
    // has a target.
    if (!payload) {
        payload = std::make_shared<Payload>(
            service<Game::IPlayerService>()->CurrentPlayerID(), Game::ScreenIdentifier::MapScreen,
            std::make_shared<Game::MapScreenPayload>(Game::MapContext::None, std::nullopt));
    }
    // Must come before any follow(), which adds to the records that this clears.
    closeSections();
    scrolled->setAnchoredPosition({});
    loadFailed->Hide();
    followPlayer();
    follow(
        achievements, Core::BackendCalls::EVERYTHING,
        [id = payload->PlayerID] { return service<Game::IAchievementService>()->GetAchievements(id, {}); },
        [this] { showAchievements(); });
    profileCollectionInfo->loader->OnStart();
    follow(
        collections, Game::Holds::Shares,
        [id = payload->PlayerID] { return service<Game::ICollectionService>()->GetCollection(id, {}); },
        [this] { showCollections(); });
}

// Puts a new request into the given member, lists it for the failure notice and calls show at each
// value. The list holds a plain pointer into the optional, so the member must not be reset or
// filled again while its old entry is still listed.
template <class T, class Ask, class Show>
void ProfileScreenCanvas::follow(std::optional<UI::ViewMirror<T>>& record, Core::BackendCalls::Holdings holds, Ask ask,
                                 Show show)
{
    record.emplace(ask, holds);
    records.push_back(&*record);
    record->Subscribe([show](const T&) { show(); }).untilHidden(this);
    record->HasFailed().subscribe([this](bool) { showFailures(); }).untilHidden(this);
}

// One failed record is enough for the notice: if achievements fail and collections arrive, it
// shows, and it goes once the retry clears the failure.
void ProfileScreenCanvas::showFailures()
{
    const auto hasFailed = [](const Core::BackendCalls::Record* record) { return record->HasFailed().value(); };
    if (std::ranges::any_of(records, hasFailed))
        loadFailed->Show([this] { return tryAgain(); });
    else
        loadFailed->Hide();
}

// Asks again just for what has failed, so sections already filled are left alone. It awaits
// nothing: the outcome comes back through HasFailed.
Engine::Task<> ProfileScreenCanvas::tryAgain()
{
    for (Core::BackendCalls::Record* record : records) {
        if (record->HasFailed().value())
            record->Retry();
    }
    co_return;
}

void ProfileScreenCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    closeSections();
}

void ProfileScreenCanvas::closeSections()
{
    // The pointers go first, as they point into the optionals that are reset next.
    records.clear();
    achievements.reset();
    collections.reset();
    profilePlayerInfo->Close();
    propertiesValue->Close();
    profileAchievementInfo->Clear();
    profilePortfolioInfo->Close();
    profileCollectionInfo->Close();
}

// The player's own data come from live models rather than requests, so they are not in records and
// do not count for the failure notice.
void ProfileScreenCanvas::followPlayer()
{
    // Venues may have come from another phone.
    service<Game::IPortfolioService>()->UpdatePortfolio(CTS().token());
    const auto* const player = service<Game::IPlayerService>();
    player->PlayerSummaryModel()
        .subscribe([this](const Game::PlayerSummary& summary) { propertiesValue->SetData(summary); })
        .untilHidden(this);
    player->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& profile) {
            profilePlayerInfo->Set({.Profile = profile, .IsLocalizable = true, .IsInteractable = true});
        })
        .untilHidden(this);
    // The totals need profile and portfolio together, and a change in either sets them again.
    Engine::combineLatest(player->PlayerProfileModel(),
                          Engine::present(service<Game::IPortfolioService>()->PortfolioModel()))
        .subscribe([this](const auto& latest) {
            const auto& [profile, properties] = latest;
            profilePortfolioInfo->SetCurrent(profile, *properties);
        })
        .untilHidden(this);
}

void ProfileScreenCanvas::showAchievements()
{
    // Called on each arrival, so it returns quietly until both the achievements and their balance
    // are there.
    if (!achievements || !achievements->HasValue() || !balance || !balance->Achievements)
        return;
    // Read before Initialize sets the section up anew, so that an update does not close what the
    // player has opened.
    const bool wasOpen = profileAchievementInfo->IsExpanded();
    profileAchievementInfo->Initialize(achievements->Value(), *balance->Achievements);
    if (wasOpen)
        profileAchievementInfo->Open();
}

void ProfileScreenCanvas::showCollections()
{
    if (!collections || !collections->HasValue() || !balance)
        return;
    // Reached once collections and balance are both there, which ends the loader started in
    // OnEnter. A balance without collections gives an empty section rather than an endless wait.
    profileCollectionInfo->loader->OnStop();
    if (balance->Collections)
        profileCollectionInfo->SpawnCollections(collections->Value(), *balance->Collections);
    else
        profileCollectionInfo->SpawnCollections({}, {});
}

// --- Other players

int OtherProfileScreenCanvas::Identifier() const { return Game::ScreenIdentifier::OtherPlayerProfileScreen; }

// Reopening for the same player keeps the visit as it is. For another one the full cycle runs by
// hand, with OnExit first so that the old sections are cleared before the new payload is taken.
void OtherProfileScreenCanvas::OnReopened(const Game::ScreenPayloadPtr& given)
{
    ProfileScreenCanvas::OnReopened(given);
    const auto next = Game::payloadAs<Payload>(given);
    if (!next || next->PlayerID == payload->PlayerID)
        return;
    UI::ScreensController::Instance()->CloseFlyouts();
    OnExit();
    OnWillEnter(given);
    OnEnter(given);
}

// Both requests go through follow(), so unlike the own profile they take part in the failure
// notice and its retry.
void OtherProfileScreenCanvas::followPlayer()
{
    follow(
        profile, 0, [id = payload->PlayerID] { return service<Game::IPlayerService>()->GetPlayerProfileByID(id, {}); },
        [this] {
            // The two flags stay false, so country, city and the editing sections remain hidden
            // for another player.
            profilePlayerInfo->Set({.Profile = profile->Value()});
            showPortfolio();
        });
    follow(
        properties, 0,
        [id = payload->PlayerID] { return service<Game::IPortfolioService>()->GetPlayerPortfolio(id, {}); },
        [this] { showPortfolio(); });
}

void OtherProfileScreenCanvas::showPortfolio()
{
    if (!profile->HasValue() || !properties->HasValue())
        return;
    profilePortfolioInfo->SetOther(profile->Value(), properties->Value());
    // Adds up value times shares: 3 shares at 100 and 4 at 50 make 500. The sum is 64 bits wide to
    // hold large portfolios.
    qint64 value = 0;
    for (const Game::Portfolio::Property& property : properties->Value())
        value += property.ShareValue * property.Shares;
    propertiesValue->SetData(value);
}

}  // namespace Account
