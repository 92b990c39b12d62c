#pragma once
#include "account/screens/profile/profile_player_info.h"
#include "account/screens/profile/profile_portfolio_info.h"
#include "account/screens/profile/properties_value.h"
#include "account/screens/progress/profile_achievement_info.h"
#include "account/screens/progress/profile_collection_info.h"
#include "core/balance/configs_service.h"
#include "game/account/profile_payload.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Account {

// The player's own profile. The sections fill as their answers arrive.
class ProfileScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Account::ProfilePlayerInfo, profilePlayerInfo)
    LAYOUT_PART(Account::PropertiesValue, propertiesValue)
    LAYOUT_PART(Account::ProfilePortfolioInfo, profilePortfolioInfo)
    LAYOUT_PART(Account::ProfileAchievementInfo, profileAchievementInfo)
    LAYOUT_PART(Account::ProfileCollectionInfo, profileCollectionInfo)
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::Behaviour, scrolled)  // each visit begins at its top

public:
    using Payload = Game::ProfileScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& given) override;
    void OnExit() override;

protected:
    void goBack() override;
    void onCreated() override;
    void onEnabled() override;
    // Fills the head, the value and the portfolio from what the services keep.
    virtual void followPlayer();
    // Shows a record of this visit whenever it is told. While one cannot be had, the page offers to try again.
    template <class T, class Ask, class Show>
    void follow(std::optional<UI::ViewMirror<T>>& record, Core::BackendCalls::Holdings holds, Ask ask, Show show);

    std::shared_ptr<Payload> payload;

private:
    void showFailures();
    Engine::Task<> tryAgain();
    void showAchievements();
    void showCollections();
    void closeSections();

    Core::BalanceConfig balance;
    std::optional<UI::ViewMirror<Game::Achievements>> achievements;
    std::optional<UI::ViewMirror<QList<Game::Collection>>> collections;
    std::vector<Core::BackendCalls::Record*> records;
};

// Another player's profile: nothing to edit, no place and no level progress.
class OtherProfileScreenCanvas : public Account::ProfileScreenCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ProfileScreenCanvas::ProfileScreenCanvas;

    int Identifier() const override;
    void OnReopened(const Game::ScreenPayloadPtr& given) override;

protected:
    void followPlayer() override;

private:
    void showPortfolio();

    std::optional<UI::ViewMirror<Game::Profile::PlayerProfile>> profile;
    std::optional<UI::ViewMirror<ProfilePortfolioInfo::Properties>> properties;
};

}  // namespace Account
