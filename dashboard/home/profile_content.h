/*
 * Declares the home tab, its layout parts and the state it keeps between openings. The view model,
 * the last player's id and the last avatar url let a new opening go on from what is already shown,
 * and the two optionals hold the halves of the skill flyout's payload.
 */
#pragma once
#include "core/balance/balance_config.h"
#include "dashboard/home/long_press.h"
#include "dashboard/home/profile_view_model.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/account/player_skills.h"
#include "ui/avatars/player_avatar.h"
#include "ui/tabs/tab.h"

namespace Game {
class IPlayerService;
class IProfitService;
}  // namespace Game

namespace Dashboard {

// The home tab: who the player is, what the empire is worth, and the rent that waits. Every opening loads all of it
// anew.
class ProfileContent : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerAvatar, profileImage)
    LAYOUT_PART(UI::EmojiExtendedText, profileName)
    LAYOUT_PART(UI::ExtendedText, countryText)
    LAYOUT_PART(UI::ExtendedText, empireValueText)
    LAYOUT_PART(UI::ExtendedText, portfolioAmountText)
    LAYOUT_PART(Engine::Button, takeCash)  // with a RentButton
    LAYOUT_PART(UI::ExtendedText, leftToTaken)
    LAYOUT_PART(Engine::Button, profileOpen)  // with a LongPress
    LAYOUT_PART(Engine::Button, portfolioSkill)

public:
    static constexpr int SKILL_CONFIG_ID = 2;
    // Matched against Game::Skill::Name, while SKILL_CONFIG_ID picks the config by its ID. The two
    // are looked up separately, so they must be changed together to keep meaning the same skill.
    static constexpr QLatin1String SKILL_NAME_ID{"Zantho"};
    static constexpr int COPY_PLAYER_ID_DURATION = 2;  // seconds
    static constexpr QLatin1String PLAYER_ID_COPY_TO_CLIPBOARD{"player_id_copy_to_clipboard"};
    static constexpr QLatin1String MAX_LEVEL_REACHED_KEY{"skill_maxed"};
    static constexpr QSizeF TIP_SIZE{400, 80};
    static constexpr QPointF TIP_OFFSET{0, -100};

    using Tab::Tab;

    void OnTabOpen() override;
    const ProfileViewModel& ProfileView() const { return profileView; }

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void bindWidgets();
    void showAvatar(const QString& url, int level);

    Engine::Task<> getPlayerSummary();
    Engine::Task<> getRent();
    void loadBundleItems();

    void collectRent();
    void openProfile();
    void copyPlayerId();
    void onPortfolioSkillOpened();

    // Both services are fetched in onCreated(); OnTabOpen() and the button handlers use them
    // without a check.
    Game::IPlayerService* playerService = nullptr;
    Game::IProfitService* profitService = nullptr;
    ProfileViewModel profileView;
    // The url last given to showAvatar(), kept so that an unchanged picture is not loaded again.
    QString currentUrl;
    QString shownPlayer;  // the last one's id
    std::optional<Game::Skill> skill;
    std::optional<Core::SkillConfig> skillConfig;
};

}  // namespace Dashboard
