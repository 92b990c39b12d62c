#pragma once
#include "account/screens/profile/profile_player_info.h"
#include "account/screens/profile/profile_portfolio_info.h"
#include "account/screens/profile/properties_value.h"
#include "account/screens/progress/profile_achievement_info.h"
#include "account/screens/progress/profile_collection_info.h"
#include "core/balance/configs_service.h"
#include "game/account/profile_payload.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI::Screens::Profile {

// The player's own profile. Every visit fetches all anew, and the sections fill as their answers arrive.
class ProfileScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Profile::ProfilePlayerInfo, profilePlayerInfo)
    LAYOUT_PART(UI::Screens::Menu::PropertiesValue, propertiesValue)
    LAYOUT_PART(UI::Screens::Profile::ProfilePortfolioInfo, profilePortfolioInfo)
    LAYOUT_PART(UI::Screens::Profile::ProfileAchievementInfo, profileAchievementInfo)
    LAYOUT_PART(UI::Screens::Profile::ProfileCollectionInfo, profileCollectionInfo)
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::Behaviour, scrolled)  // each visit begins at its top

public:
    using Payload = ProfileScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const ScreenPayloadPtr& given) override;
    void OnExit() override;

protected:
    void onCreated() override;
    void onEnabled() override;
    // Fills the head, the value and the portfolio from what the services keep.
    virtual void followPlayer();
    // The same from what is fetched for this visit, as far as it has not come yet.
    virtual Engine::Task<> loadPlayer(Engine::CancellationToken token);
    // Whether there is something to show. Of a run of failures the player hears once.
    template <class Response>
    bool hasArrived(const Response& response, const Engine::CancellationToken& token);

    std::shared_ptr<Payload> payload;
    struct ViewModel {
        std::optional<Models::Profile::PlayerProfile> PlayerProfile;
        std::optional<ProfilePortfolioInfo::Properties> Properties;
        std::optional<Models::Achievement::Achievements> Achievements;
        std::optional<QList<Models::Collections::Collection>> Collections;
    } viewModel;

private:
    Engine::Task<> loadMissing();
    Engine::Task<> GetAchievements(Engine::CancellationToken token);
    Engine::Task<> GetCollection(Engine::CancellationToken token);
    void showAchievements();
    void showCollections();
    void closeSections();

    Services::BalanceConfig balance;
    bool isFailureTold = false;
};

// Another player's profile: nothing to edit, no place and no level progress.
class OtherProfileScreenCanvas : public UI::Screens::Profile::ProfileScreenCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ProfileScreenCanvas::ProfileScreenCanvas;

    int Identifier() const override;
    void OnReopened(const ScreenPayloadPtr& given) override;

protected:
    void followPlayer() override {}
    Engine::Task<> loadPlayer(Engine::CancellationToken token) override;

private:
    Engine::Task<> GetProfile(Engine::CancellationToken token);
    Engine::Task<> GetPortfolioAndShares(Engine::CancellationToken token);
    void showPortfolio();
};

}  // namespace UI::Screens::Profile
