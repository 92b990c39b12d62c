#include "engine/device/fake_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/remote/remote_config_handler.h"
#include "tests/ui/buttons/widget_test.h"
#include "ui/buttons/ad_button.h"

using Engine::FakeService;
using UI::Buttons::AdButton;

namespace {

class AdButtonTest : public WidgetTest {
protected:
    AdButtonTest()
    {
        video(FakeService::Manner::Absent);
        AdMediationService::Init({});
        frame();
        frame();
        // There is no player.
        TestSupport::expectLog(QStringLiteral("Skipped null parameter"));
        button = layout<AdButton>("AdvertButton { width: 600 }");
        button->OnAdFinished.add([this] { ++paid; });
    }
    ~AdButtonTest() override
    {
        Engine::Scene::instance().clear();
        FakeService::resetAll();
        EXPECT_TRUE(AdMediationService::CurrentPlacements().isEmpty());
    }
    static void video(FakeService::Manner manner) { FakeService::find(QStringLiteral("adverts"))->set(manner); }
    void offer() { button->Initialize({AdMediationService::DOUBLE_RENT, QStringLiteral("action_claim"), {}}); }
    QString text() const { return button->Button()->getBelow<Engine::Label>()->text(); }

    AdButton* button = nullptr;
    int paid = 0;
};

TEST_F(AdButtonTest, AWatchedVideoPaysOnceAndTheNextOfferBeginsAnew)
{
    video(FakeService::Manner::Ready);
    frame();
    frame();
    for (int i = 1; i <= 3; ++i) {
        offer();
        ASSERT_TRUE(button->Interactable());
        EXPECT_FALSE(text().isEmpty());
        tap(button->Button());
        EXPECT_FALSE(button->Interactable());
        pass(AdSdk::VIDEO_SECONDS + 1);
        EXPECT_EQ(paid, i);
        EXPECT_FALSE(button->Interactable()) << "though the next video is ready";
    }
}

TEST_F(AdButtonTest, WithoutAVideoItWaitsThenSaysSoAndStillTakesALateOne)
{
    offer();
    EXPECT_FALSE(button->Interactable());
    EXPECT_TRUE(text().isEmpty());
    double wait = 0;
    RemoteConfigHandler::GetValue(QStringLiteral("welcome_back_ad_wait_time"), wait);
    pass(std::max(wait, 1.0) + 0.5);
    EXPECT_FALSE(button->Interactable());
    EXPECT_EQ(button->buttonText->key(), AdButton::NO_ADS_AVAILABLE);
    video(FakeService::Manner::Ready);
    frame();
    frame();
    EXPECT_TRUE(button->Interactable());
    EXPECT_EQ(button->buttonText->key(), QStringLiteral("action_claim")) << "it follows the language again";
}

TEST_F(AdButtonTest, AVideoThatIsClosedEarlyPaysNothingAndFreesTheButton)
{
    video(FakeService::Manner::Ready);
    frame();
    frame();
    offer();
    tap(button->Button());
    pass(1);
    EXPECT_FALSE(button->Interactable());
    AdSdk::instance().close();
    pass(0.2);
    EXPECT_TRUE(button->Interactable());
    EXPECT_EQ(paid, 0);
}

TEST_F(AdButtonTest, AVideoThatBeginsWhenTheButtonIsGonePaysAllTheSame)
{
    video(FakeService::Manner::Ready);
    frame();
    frame();
    int paidWithoutView = 0;
    for (const bool isLeft : {false, true}) {
        button->Initialize(
            {AdMediationService::DOUBLE_RENT, QStringLiteral("action_claim"), {}, [&] { ++paidWithoutView; }});
        FakeService::find(QStringLiteral("adverts"))->set(FakeService::Manner::Late, 3);
        tap(button->Button());
        if (isLeft)
            button->destroy();
        pass(3 + AdSdk::VIDEO_SECONDS + 4);
        EXPECT_EQ(paid, 1);
        EXPECT_EQ(paidWithoutView, isLeft ? 1 : 0);
    }
}

TEST_F(AdButtonTest, AVideoThatCannotBeShownPaysAllTheSame)
{
    video(FakeService::Manner::Ready);
    frame();
    frame();
    offer();
    video(FakeService::Manner::Failing);
    tap(button->Button());
    pass(1);
    EXPECT_EQ(paid, 1);
    EXPECT_FALSE(button->Interactable());
}

}  // namespace
