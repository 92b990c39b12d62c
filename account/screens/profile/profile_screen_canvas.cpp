#include "account/screens/profile/profile_screen_canvas.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "game/account/achievement_service.h"
#include "game/account/collection_service.h"
#include "game/changes.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "game/property/portfolio_service.h"
#include "ui/navigation/popup/failure.h"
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
    isFailureTold = false;
    loadFailed->hide();
    followPlayer();
    loadMissing();
}

template <class Response>
bool ProfileScreenCanvas::hasArrived(const Response& response, const Engine::CancellationToken& token)
{
    if (token.isCancelled())
        return false;
    if (!response.HasNoErrors() && !std::exchange(isFailureTold, true))
        showFailure(response.Error);
    return response.Content.has_value();
}

Engine::Task<> ProfileScreenCanvas::loadMissing()
{
    const Engine::CancellationToken token = CTS().token();
    std::vector<Engine::Task<>> loads{loadPlayer(token)};
    if (!viewModel.Collections)
        loads.push_back(GetCollection(token));
    if (!viewModel.Achievements)
        loads.push_back(GetAchievements(token));
    co_await Engine::whenAll(std::move(loads));
    if (token.isCancelled())
        co_return;
    if (viewModel.Collections && viewModel.Achievements && viewModel.Properties && viewModel.PlayerProfile)
        loadFailed->hide();
    else
        loadFailed->showAndRepeat([this] { return loadMissing(); });
}

void ProfileScreenCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    closeSections();
}

void ProfileScreenCanvas::closeSections()
{
    viewModel = {};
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
            viewModel.PlayerProfile = profile;
            profilePlayerInfo->Set({.Profile = profile, .IsLocalizable = true, .IsInteractable = true});
        })
        .untilHidden(this);
    service<Services::IPortfolioService>()
        ->PortfolioModel()
        .subscribe([this](const auto& properties) {
            if (!properties)
                return;
            viewModel.Properties = *properties;
            profilePortfolioInfo->SetCurrent(viewModel.PlayerProfile.value_or(Models::Profile::PlayerProfile()),
                                             *properties);
        })
        .untilHidden(this);
    Engine::queued(BackendCalls::touchesOf(Holds::Shares))
        .subscribe([this](const auto&) { GetCollection(CTS().token()); })
        .untilHidden(this);
}

Engine::Task<> ProfileScreenCanvas::loadPlayer(Engine::CancellationToken token)
{
    hasArrived(co_await service<Services::IPortfolioService>()->GetPortfolio(token), token);
}

Engine::Task<> ProfileScreenCanvas::GetAchievements(Engine::CancellationToken token)
{
    const auto response = co_await service<Services::IAchievementService>()->GetAchievements(payload->PlayerID, token);
    if (!hasArrived(response, token))
        co_return;
    viewModel.Achievements = response.Content;
    showAchievements();
}

Engine::Task<> ProfileScreenCanvas::GetCollection(Engine::CancellationToken token)
{
    profileCollectionInfo->loader->OnStart();
    const auto response = co_await service<Services::ICollectionService>()->GetCollection(payload->PlayerID, token);
    if (token.isCancelled())
        co_return;
    profileCollectionInfo->loader->OnStop();
    if (!hasArrived(response, token))
        co_return;
    viewModel.Collections = response.Content;
    showCollections();
}

void ProfileScreenCanvas::showAchievements()
{
    if (viewModel.Achievements && balance && balance->Achievements)
        profileAchievementInfo->Initialize(*viewModel.Achievements, *balance->Achievements);
}

void ProfileScreenCanvas::showCollections()
{
    if (viewModel.Collections && balance && balance->Collections)
        profileCollectionInfo->SpawnCollections(*viewModel.Collections, *balance->Collections);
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

Engine::Task<> OtherProfileScreenCanvas::loadPlayer(Engine::CancellationToken token)
{
    std::vector<Engine::Task<>> loads;
    if (!viewModel.Properties)
        loads.push_back(GetPortfolioAndShares(token));
    if (!viewModel.PlayerProfile)
        loads.push_back(GetProfile(token));
    co_await Engine::whenAll(std::move(loads));
}

Engine::Task<> OtherProfileScreenCanvas::GetProfile(Engine::CancellationToken token)
{
    const auto response = co_await service<Services::IPlayerService>()->GetPlayerProfileByID(payload->PlayerID, token);
    if (!hasArrived(response, token))
        co_return;
    viewModel.PlayerProfile = response.Content;
    profilePlayerInfo->Set({.Profile = *response.Content});
    showPortfolio();
}

Engine::Task<> OtherProfileScreenCanvas::GetPortfolioAndShares(Engine::CancellationToken token)
{
    const auto response = co_await service<Services::IPortfolioService>()->GetPlayerPortfolio(payload->PlayerID, token);
    if (!hasArrived(response, token))
        co_return;
    viewModel.Properties = response.Content;
    showPortfolio();
}

void OtherProfileScreenCanvas::showPortfolio()
{
    if (!viewModel.PlayerProfile || !viewModel.Properties)
        return;
    profilePortfolioInfo->SetOther(*viewModel.PlayerProfile, *viewModel.Properties);
    qint64 value = 0;
    for (const Models::Portfolio::Property& property : std::as_const(*viewModel.Properties))
        value += property.ShareValue * property.Shares;
    propertiesValue->SetData(value);
}

}  // namespace UI::Screens::Profile
