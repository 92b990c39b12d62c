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

namespace UI::Screens::Profile {

// The player's own profile. The sections fill as their answers arrive.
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
    // Shows a record of this visit whenever it is told. While one cannot be had, the page offers to try again.
    template <class T, class Ask, class Show>
    void follow(std::optional<UI::ViewMirror<T>>& record, BackendCalls::Holdings holds, Ask ask, Show show);

    std::shared_ptr<Payload> payload;

private:
    void showFailures();
    Engine::Task<> tryAgain();
    void showAchievements();
    void showCollections();
    void closeSections();

    Services::BalanceConfig balance;
    std::optional<UI::ViewMirror<Models::Achievement::Achievements>> achievements;
    std::optional<UI::ViewMirror<QList<Models::Collections::Collection>>> collections;
    std::vector<BackendCalls::Record*> records;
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
    void followPlayer() override;

private:
    void showPortfolio();

    std::optional<UI::ViewMirror<Models::Profile::PlayerProfile>> profile;
    std::optional<UI::ViewMirror<ProfilePortfolioInfo::Properties>> properties;
};

}  // namespace UI::Screens::Profile
