/*
 * Checks three things for a signed-in player: another player's profile screen, the text about the
 * next level on the own profile, and the popup for deleting the account. One fixture serves them
 * all; the aliases merely give each group its own suite name in the test report. The screens are
 * copied straight from their layouts, so the tests themselves make the calls that a navigator
 * would.
 */
#include "account/screens/profile/profile_screen_canvas.h"
#include "dashboard/settings/account_delete_popup.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "tests/support/player_screens_test.h"

namespace {

class OtherProfile : public PlayerScreensTest {
protected:
    // Signs in before the test body runs, so that the player's data can be asked for from its
    // first line.
    OtherProfile() { signIn(); }

    static Game::ScreenPayloadPtr of(const char* playerID)
    {
        return std::make_shared<Game::ProfileScreenPayload>(playerID, Game::ScreenIdentifier::MapScreen, nullptr);
    }
};

TEST_F(OtherProfile, ASecondPlayerReplacesTheFirstWhoseLateAnswerIsDropped)
{
    auto* const screen = Engine::Scene::instance().copy<Account::OtherProfileScreenCanvas>(
        QUrl(QStringLiteral("qrc:/qt/qml/Account/Layouts/OtherPlayerProfileScreen.qml")), nullptr);
    const auto shownName = [screen] { return screen->profilePlayerInfo->playerName->text().toStdString(); };
    // No navigator opens this copy, so both steps of entering are called here, in their order and
    // with the same payload.
    screen->OnWillEnter(of("person-01"));
    screen->OnEnter(of("person-01"));
    pass(1);
    EXPECT_EQ(shownName(), "Mira Oakfield");
    // Opened again for the same player, the screen keeps the name without waiting.
    screen->OnReopened(of("person-01"));
    EXPECT_EQ(shownName(), "Mira Oakfield");

    backend.command(QStringLiteral("delay PLAYER_URL/profile/person-02 3"));
    screen->OnReopened(of("person-02"));
    pass(1);
    // While the second player's answer is held back, neither the first one's name nor a usable
    // portfolio button may be left.
    EXPECT_EQ(shownName(), "");
    EXPECT_FALSE(screen->profilePortfolioInfo->openPortfolioButton->isInteractable());
    screen->OnReopened(of("person-03"));
    // 1 + 4 = 5 passes the delay of 3, so the second player's answer has had time to arrive and
    // would have replaced the third one's name.
    pass(4);
    EXPECT_EQ(shownName(), "Yara Haddad");
    EXPECT_TRUE(screen->profilePortfolioInfo->openPortfolioButton->isInteractable());
}

using OwnProfile = OtherProfile;

TEST_F(OwnProfile, OnlyTheHighestLevelIsCalledSoHoweverMuchThePropertiesAreWorth)
{
    auto* const value = Engine::Scene::instance()
                            .copy(QUrl(QStringLiteral("qrc:/qt/qml/Account/Layouts/ProfileScreen.qml")), nullptr)
                            ->getBelow<Account::PropertiesValue>();
    Game::PlayerSummary summary;
    summary.PropertyValue = 250'000;
    // The worth of 250'000 lies above both thresholds in both rounds, so it can't be what decides.
    // With 50'000 and 100'000 there is a next level; with 50'000 twice there is none, and the text
    // says so.
    for (const auto& [next, isHighest] : {std::pair(100'000, false), {50'000, true}}) {
        summary.CurrentLevelThreshold = 50'000;
        summary.NextLevelThreshold = next;
        value->SetData(summary);
        EXPECT_EQ(value->nextLevelLeftValueText->text().contains("highest level"), isHighest);
    }
}

using AccountDeletion = OtherProfile;

TEST_F(AccountDeletion, AnotherAccountsRequestOnThisDeviceDoesNotCount)
{
    using Core::SettingsKey;
    // Set for every case, so the outcome depends on who made the request.
    SettingsKey::IS_DELETION_REQUESTED.SetValue(true);
    const std::pair<QString, bool> cases[] = {
        {"", false},  // stored by an older version
        {"person-01", true},
        {service<Game::IPlayerService>()->CurrentPlayerID(), false},
    };
    for (const auto& [requester, isAsked] : cases) {
        SettingsKey{QStringLiteral("account-deletion-requested-by"), false}.SetValue(requester);
        auto* const popup = dynamic_cast<Dashboard::AccountDeletePopup*>(
            navigator().EnqueuePopup(Game::PopupIdentifier::AccountDeletePopup));
        ASSERT_TRUE(popup);
        EXPECT_EQ(popup->yesButton->isActive(), isAsked) << requester.toStdString();
        popup->Close();
        pass(0.5);
    }
}

}  // namespace
