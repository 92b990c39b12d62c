/*
 * Takes a rewarded video button through its states: offered, watched, paid, closed early, and
 * without a video. The adverts service is a fake whose manner the test sets, and Videos stands in
 * for the game's reward service. A tap leads to Videos::Watch, a finished video publishes Watched,
 * and the test itself publishes Paid, so the time between the two can be examined.
 */
#include "core/session/game_session.h"
#include "engine/device/fake_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/remote/remote_config_handler.h"
#include "tests/ui/buttons/widget_test.h"
#include "ui/buttons/ad_button.h"

using Engine::FakeService;
using Game::VideoNews;
using Game::VideoReward;
using UI::AdButton;

namespace {

const VideoReward REWARD{Platform::AdMediationService::DOUBLE_RENT};

// Pays when the test says so.
struct Videos : Game::IVideoRewardsService {
    void HookIntoEvents(Core::ServiceRegistry&) override {}
    // Returns whether the video could be shown, as the mediation service reports it. The callback
    // holds this object, which must therefore outlive a running video; the fixture keeps it in a
    // shared pointer.
    bool Watch(const VideoReward& reward) override
    {
        return Platform::AdMediationService::ShowRewardedVideo(reward.Placement,
                                                               [this] { tell(VideoNews::What::Watched); });
    }
    bool IsClaimed(const VideoReward&) const override { return isClaimed; }
    bool IsAwaited(const VideoReward&) const override { return isClaimed; }
    bool IsKept(const VideoReward&) const override { return false; }
    void Use(const VideoReward&) override {}
    Engine::Stream<VideoNews> News() const override { return news; }
    void tell(VideoNews::What what)
    {
        // Set before the news goes out, so that a listener asking IsClaimed gets the new state.
        // News other than Watched clears it, which is how Paid ends the claim.
        isClaimed = what == VideoNews::What::Watched;
        news.publish({REWARD, what});
    }

    bool isClaimed = false;
    Engine::Subject<VideoNews> news;
};

class AdButtonTest : public WidgetTest {
protected:
    AdButtonTest()
    {
        Core::GameSession::Game = std::make_unique<Core::ServiceRegistry>(Core::ServiceRegistry::ServiceList{videos});
        // Made absent before Init, so that the button is built while no video is available.
        video(FakeService::Manner::Absent);
        Platform::AdMediationService::Init({});
        frame();
        frame();
        // There is no player.
        TestSupport::expectLog(QStringLiteral("Skipped null parameter"));
        button = layout<AdButton>("AdvertButton { width: 600 }");
        button->OnPaid.add([this] { ++paid; });
    }
    ~AdButtonTest() override
    {
        // The scene goes first, so that the button is removed while the session and the service
        // still exist. The last check then fails if a placement is left over.
        Engine::Scene::instance().clear();
        Core::GameSession::Game.reset();
        FakeService::resetAll();
        EXPECT_TRUE(Platform::AdMediationService::CurrentPlacements().isEmpty());
    }
    void video(FakeService::Manner manner)
    {
        // The new manner is given two frames to reach the mediation service and the button.
        FakeService::find(QStringLiteral("adverts"))->set(manner);
        frame();
        frame();
    }
    void offer() { button->Initialize({REWARD, QStringLiteral("action_claim"), {}}); }
    QString text() const { return button->Button()->getBelow<Engine::Label>()->text(); }

    const std::shared_ptr<Videos> videos = std::make_shared<Videos>();
    AdButton* button = nullptr;
    int paid = 0;
};

TEST_F(AdButtonTest, TheNextVideoIsOfferedWhenTheLastOneHasBeenPaid)
{
    video(FakeService::Manner::Ready);
    EXPECT_FALSE(button->Interactable());
    offer();
    // The offer is made once, before the loop. The second round therefore proves that the button
    // offers the next video by itself after Paid.
    for (int i = 1; i <= 2; ++i) {
        ASSERT_TRUE(button->Interactable());
        EXPECT_FALSE(text().isEmpty());
        tap(button->Button());
        EXPECT_FALSE(button->Interactable());
        // Long enough for the video to end, which publishes Watched but not Paid; until then the
        // button stays blocked and without text.
        pass(Platform::AdSdk::VIDEO_SECONDS + 1);
        EXPECT_FALSE(button->Interactable()) << "though the next video is ready";
        EXPECT_TRUE(text().isEmpty());
        videos->tell(VideoNews::What::Paid);
        EXPECT_EQ(paid, i);
    }
    button->Withdraw();
    EXPECT_FALSE(button->Interactable());
}

TEST_F(AdButtonTest, WithoutAVideoItWaitsThenSaysSoAndStillTakesALateOne)
{
    offer();
    EXPECT_FALSE(button->Interactable());
    EXPECT_TRUE(text().isEmpty());
    double wait = 0;
    Platform::RemoteConfigHandler::GetValue(QStringLiteral("welcome_back_ad_wait_time"), wait);
    // Waits at least a second, and half a second beyond the limit: a configured 0 gives 1.5
    // seconds, 4 gives 4.5.
    pass(std::max(wait, 1.0) + 0.5);
    EXPECT_FALSE(button->Interactable());
    EXPECT_EQ(button->buttonText->Key(), AdButton::NO_ADS_AVAILABLE);
    video(FakeService::Manner::Ready);
    EXPECT_TRUE(button->Interactable());
    EXPECT_EQ(button->buttonText->Key(), QStringLiteral("action_claim")) << "it follows the language again";
}

TEST_F(AdButtonTest, AVideoThatIsClosedEarlyPaysNothingAndFreesTheButton)
{
    video(FakeService::Manner::Ready);
    offer();
    tap(button->Button());
    // The video is still running when it is closed, so its reward callback must not have run.
    pass(1);
    EXPECT_FALSE(button->Interactable());
    Platform::AdSdk::Instance().Close();
    pass(0.2);
    EXPECT_TRUE(button->Interactable());
    EXPECT_FALSE(videos->isClaimed);
}

TEST_F(AdButtonTest, AVideoWhoseStartWasNeverToldFreesTheButtonAtItsEnd)
{
    video(FakeService::Manner::Ready);
    offer();
    FakeService::find(QStringLiteral("adverts"))->set(FakeService::Manner::Late, 2);
    pass(1);
    tap(button->Button());
    pass(1.5);
    // Shows that a video is there, so the button is blocked by the one being watched and not by a
    // lack of videos.
    ASSERT_TRUE(Platform::AdMediationService::IsRewardedAdAvailable()) << "the next one";
    EXPECT_FALSE(button->Interactable());
    // Raised by hand, so that the button has nothing but this signal to free it.
    Platform::AdSdk::Instance().RewardedClosed.raise();
    EXPECT_TRUE(button->Interactable());
    // Lets the length of a video go by before the destructor tears everything down.
    pass(Platform::AdSdk::VIDEO_SECONDS + 1);
}

}  // namespace
