#include "account/screens/profile/profile_screen_canvas.h"
#include "account/sign_in/provider_controller.h"
#include "tests/support/screens_test.h"
#include "ui/locale/localization_manager.h"

namespace {

using namespace UI::Screens::Profile;

class OtherProfile : public ScreensTest {
protected:
    OtherProfile()
    {
        ProviderController::Initialize();
        EXPECT_TRUE(finish(ProviderController::SignIn({}, Config::SignInProvider::GUEST)));
        EXPECT_TRUE(finish(UI::LocaleSystem::LocalizationManager::Init()));
        pass(1);
    }
    ~OtherProfile() override
    {
        ProviderController::Destroy();
        UI::LocaleSystem::LocalizationManager::Reset();
    }

    static ScreenPayloadPtr of(const char* playerID)
    {
        return std::make_shared<ProfileScreenPayload>(playerID, UI::ScreenIdentifier::MapScreen, nullptr);
    }
};

TEST_F(OtherProfile, ASecondPlayerReplacesTheFirstWhoseLateAnswerIsDropped)
{
    auto* const screen = Engine::Scene::instance().copy<OtherProfileScreenCanvas>(
        QUrl(QStringLiteral("qrc:/qt/qml/Account/Layouts/OtherPlayerProfileScreen.qml")), nullptr);
    const auto shownName = [screen] { return screen->profilePlayerInfo->playerName->text().toStdString(); };
    screen->OnWillEnter(of("person-01"));
    screen->OnEnter(of("person-01"));
    pass(1);
    EXPECT_EQ(shownName(), "Mira Oakfield");
    screen->OnReopened(of("person-01"));
    EXPECT_EQ(shownName(), "Mira Oakfield");

    backend.command(QStringLiteral("delay PLAYER_URL/profile/person-02 3"));
    screen->OnReopened(of("person-02"));
    pass(1);
    EXPECT_EQ(shownName(), "");
    EXPECT_FALSE(screen->profilePortfolioInfo->openPortfolioButton->isInteractable());
    screen->OnReopened(of("person-03"));
    pass(4);
    EXPECT_EQ(shownName(), "Yara Haddad");
    EXPECT_TRUE(screen->profilePortfolioInfo->openPortfolioButton->isInteractable());
}

}  // namespace
