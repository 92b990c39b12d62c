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

namespace UI::Screens::Profile {

int ProfileScreenCanvas::Identifier() const { return UI::ScreenIdentifier::ProfileScreen; }

void ProfileScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    exitButton->onClick.add([this] {
        const auto visit = payload;  // the next screen may be this one again
        ScreensController::Instance()->OpenScreen(visit->BackScreenIdentifier, visit->BackScreenPayload, false);
    });
}

void ProfileScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    service<Services::IConfigsService>()
        ->Configs()
        .subscribe([this](const Services::BalanceConfig& latest) {
            balance = latest;
            showAchievements();
            showCollections();
        })
        .untilHidden(this);
}

void ProfileScreenCanvas::OnEnter(const ScreenPayloadPtr& given)
{
    ScreenCanvas::OnEnter(given);
    payload = payloadAs<Payload>(given);
    if (!payload) {
        payload = std::make_shared<Payload>(
            service<Services::IPlayerService>()->CurrentPlayerID(), UI::ScreenIdentifier::MapScreen,
            std::make_shared<Map::MapScreenPayload>(Map::MapContext::None, std::nullopt));
    }
    closeSections();
    scrolled->setAnchoredPosition({});
    loadFailed->hide();
    followPlayer();
    follow(
        achievements, 0,
        [id = payload->PlayerID] { return service<Services::IAchievementService>()->GetAchievements(id, {}); },
        [this] { showAchievements(); });
    profileCollectionInfo->loader->OnStart();
    follow(
        collections, Holds::Shares,
        [id = payload->PlayerID] { return service<Services::ICollectionService>()->GetCollection(id, {}); },
        [this] { showCollections(); });
}

template <class T, class Ask, class Show>
void ProfileScreenCanvas::follow(std::optional<UI::ViewMirror<T>>& record, BackendCalls::Holdings holds, Ask ask,
                                 Show show)
{
    record.emplace(ask, holds);
    records.push_back(&*record);
    record->subscribe([show](const T&) { show(); }).untilHidden(this);
    record->hasFailed().subscribe([this](bool) { showFailures(); }).untilHidden(this);
}

void ProfileScreenCanvas::showFailures()
{
    const auto hasFailed = [](const BackendCalls::Record* record) { return record->hasFailed().value(); };
    if (std::ranges::any_of(records, hasFailed))
        loadFailed->show([this] { return tryAgain(); });
    else
        loadFailed->hide();
}

Engine::Task<> ProfileScreenCanvas::tryAgain()
{
    for (BackendCalls::Record* record : records) {
        if (record->hasFailed().value())
            record->retry();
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
    records.clear();
    achievements.reset();
    collections.reset();
    profilePlayerInfo->Close();
    propertiesValue->Close();
    profileAchievementInfo->Clear();
    profilePortfolioInfo->Close();
    profileCollectionInfo->Close();
}

void ProfileScreenCanvas::followPlayer()
{
    const auto* const player = service<Services::IPlayerService>();
    player->PlayerSummaryModel()
        .subscribe([this](const Models::Summary::PlayerSummary& summary) { propertiesValue->SetData(summary); })
        .untilHidden(this);
    player->PlayerProfileModel()
        .subscribe([this](const Models::Profile::PlayerProfile& profile) {
            profilePlayerInfo->Set({.Profile = profile, .IsLocalizable = true, .IsInteractable = true});
        })
        .untilHidden(this);
    Engine::combineLatest(player->PlayerProfileModel(),
                          Engine::present(service<Services::IPortfolioService>()->PortfolioModel()))
        .subscribe([this](const auto& latest) {
            const auto& [profile, properties] = latest;
            profilePortfolioInfo->SetCurrent(profile, *properties);
        })
        .untilHidden(this);
}

void ProfileScreenCanvas::showAchievements()
{
    if (achievements && achievements->hasValue() && balance && balance->Achievements)
        profileAchievementInfo->Initialize(achievements->value(), *balance->Achievements);
}

void ProfileScreenCanvas::showCollections()
{
    if (!collections || !collections->hasValue() || !balance || !balance->Collections)
        return;
    profileCollectionInfo->loader->OnStop();
    profileCollectionInfo->SpawnCollections(collections->value(), *balance->Collections);
}

// --- Other players

int OtherProfileScreenCanvas::Identifier() const { return UI::ScreenIdentifier::OtherPlayerProfileScreen; }

void OtherProfileScreenCanvas::OnReopened(const ScreenPayloadPtr& given)
{
    ProfileScreenCanvas::OnReopened(given);
    const auto next = payloadAs<Payload>(given);
    if (!next || next->PlayerID == payload->PlayerID)
        return;
    ScreensController::Instance()->CloseFlyouts();
    OnExit();
    OnWillEnter(given);
    OnEnter(given);
}

void OtherProfileScreenCanvas::followPlayer()
{
    follow(
        profile, 0,
        [id = payload->PlayerID] { return service<Services::IPlayerService>()->GetPlayerProfileByID(id, {}); },
        [this] {
            profilePlayerInfo->Set({.Profile = profile->value()});
            showPortfolio();
        });
    follow(
        properties, 0,
        [id = payload->PlayerID] { return service<Services::IPortfolioService>()->GetPlayerPortfolio(id, {}); },
        [this] { showPortfolio(); });
}

void OtherProfileScreenCanvas::showPortfolio()
{
    if (!profile->hasValue() || !properties->hasValue())
        return;
    profilePortfolioInfo->SetOther(profile->value(), properties->value());
    qint64 value = 0;
    for (const Models::Portfolio::Property& property : properties->value())
        value += property.ShareValue * property.Shares;
    propertiesValue->SetData(value);
}

}  // namespace UI::Screens::Profile
