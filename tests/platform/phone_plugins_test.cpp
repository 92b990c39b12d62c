/*
 * Runs the phone plugins against fake device services and checks what they report back. A test
 * picks how a named service behaves (ready, failing or absent), calls the plugin, and lets the
 * test loop run on where the answer comes later. The fake services, the scene and the platform
 * outlive a single test, so the fixture puts them back; a handler hung on a static plugin event is
 * taken off by the test itself.
 */
#include "core/native/safe_area.h"
#include "engine/device/fake_service.h"
#include "engine/device/native_calls.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "platform/plugins/keyboard_height_plugin.h"
#include "platform/plugins/venue_service_login_plugin.h"
#include "platform/reports/user_reporting_service_config.h"
#include "platform/reports/user_reports_service.h"
#include "platform/store/rate_app_flow.h"
#include "platform/support/support_plugin.h"
#include "platform/surveys/survey_sdk.h"
#include "platform/surveys/survey_service.h"
#include "platform/tiers/device_tier_service.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QGuiApplication>
#include <QScreen>

using Manner = Engine::FakeService::Manner;

namespace {

class Plugins : public TestSupport::LoopTest {
protected:
    // Done here rather than in the test bodies, so that it also happens when an ASSERT leaves a
    // body early.
    ~Plugins() override
    {
        Engine::FakeService::resetAll();
        Engine::Scene::instance().clear();
        Engine::Platform::instance().reset();
    }
    static void set(const char* service, Manner manner)
    {
        Engine::FakeService::find(QString::fromLatin1(service))->set(manner);
    }
};

TEST_F(Plugins, TheKeyboardTellsEachNewHeight)
{
    QList<int> heights;
    Platform::KeyboardHeightPlugin::OnKeyboardSizeChanged = [&](int height) { heights += height; };
    Platform::KeyboardHeightPlugin::Init();
    TestSupport::expectLog(QStringLiteral("KeyboardHeightPlugin is already initialized!"));
    Platform::KeyboardHeightPlugin::Init();
    Platform::KeyboardHeightPlugin::ListenForKeyboardSizeChange();
    // Neither the first 0, which is no change from the start, nor the repeated 300 is told, so
    // this loop adds just 300 and 0.
    for (const int height : {0, 300, 300, 0}) {
        Engine::ScreenFacts::instance().keyboardHeight.force(height);
        frame();
    }
    Platform::KeyboardHeightPlugin::StopListeningForKeyboardSizeChange();
    Engine::Platform::instance().system = Engine::Platform::System::Ios;
    // On iOS the heights come as text in native messages, heard even though the listening has
    // stopped. Here "100" is told as 300 and "what", which is no number, as 0: the second half of
    // the list.
    for (const char* value : {"100", "what"}) {
        Engine::NativeMessages::instance().send(QStringLiteral("KeyboardHeight"),
                                                QStringLiteral("onKeyboardSizeChanged"), QString::fromLatin1(value));
        frame();
    }
    EXPECT_EQ(heights, QList<int>({300, 0, 300, 0}));
    // The handler refers to the local list but sits in a static member, so it has to go before the
    // list does.
    Platform::KeyboardHeightPlugin::OnKeyboardSizeChanged = {};
}

TEST_F(Plugins, TheSafeAreaIsMeasuredOnce)
{
    Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
    screen.safeMargins = QMarginsF(0, 90, 0, 30);
    const Core::SafeArea::Rect area = Core::SafeArea::GetArea();
    // Bottom is counted from the top of the screen: at a height of 800 it would be 770, and adding
    // the margin of 30 gives the full height back.
    EXPECT_EQ(QSize(area.Right - area.Left, area.Bottom + 30), QGuiApplication::primaryScreen()->size());
    screen.safeMargins = QMarginsF();
    EXPECT_EQ(Core::SafeArea::GetArea().Top, 90);
    Core::SafeArea::KeepClear();
    EXPECT_EQ(screen.safeMargins.value(), QMarginsF(0, 90, 0, 30));
    screen.safeMargins = QMarginsF();
}

TEST_F(Plugins, TheSupportLibraryIsReadyOnlyWhereItAnswers)
{
    int ready = 0;
    const auto initialize = [&] { Platform::SupportPlugin::Initialize({}, {}, {}, {}, [&] { ++ready; }); };
    initialize();
    set("supportplugin", Manner::Absent);
    // No frame runs between the calls, so the one callback comes from within the first Initialize.
    EXPECT_THROW(initialize(), Engine::Error);
    EXPECT_EQ(ready, 1);
}

TEST_F(Plugins, OneLoginRunsAtATimeAndItsSecretsStayOutOfTheLog)
{
    using Plugin = Platform::VenueServiceLoginPlugin;
    QStringList answers;
    Plugin::Pending().OnMessageReceived = [&](bool success, const QString& message) {
        answers += QStringLiteral("%1 %2").arg(success).arg(message);
    };
    Plugin::Init();
    const auto login = [] {
        Plugin::Login(QStringLiteral("a"), QStringLiteral("b"), QStringLiteral("c"), QStringLiteral("d"));
    };
    set("venuelogin", Manner::Absent);
    // The throw must not leave a login pending, or the next one would be turned away and "0
    // refused" would be missing below.
    EXPECT_THROW(login(), Engine::Error);
    set("venuelogin", Manner::Failing);
    login();
    // Comes while the one before is still waiting, so it gets no answer of its own; after the pass
    // the plugin is free again.
    login();
    pass(0.1);
    set("venuelogin", Manner::Ready);
    login();
    pass(0.1);
    EXPECT_EQ(answers, QStringList({"0 refused", "1 venue-token"}));
    EXPECT_FALSE(TestSupport::logLines().join(u' ').contains(QStringLiteral("venue-token")));
    Plugin::Pending().OnMessageReceived = {};
}

TEST_F(Plugins, OnlyAPromptThatWasShownCountsAsAReview)
{
    int reviews = 0;
    const Platform::RateAppFlow flow([&] { ++reviews; });
    // A failing or absent service moves neither counter, and the same flow can still ask
    // afterwards.
    for (const Manner manner : {Manner::Failing, Manner::Absent, Manner::Ready}) {
        set("review", manner);
        flow.RequestReviewFlow();
        pass(0.1);
    }
    EXPECT_EQ(reviews, 1);
    EXPECT_EQ(Platform::ReviewManager::launched, 1);
    EXPECT_TRUE(TestSupport::logLines().join(u' ').contains(
        QStringLiteral("RequestReviewFlow failed with error: RequestFailed")));
}

TEST_F(Plugins, ASurveyIsThereUntilItIsDoneOrRefused)
{
    Platform::SurveyService::Configure(QStringLiteral("a"), QStringLiteral("i"));
    Platform::SurveyService::Init({});
    pass(0.1);
    EXPECT_TRUE(Platform::SurveyService::IsSurveyAvailable());
    int forgotten = 0, refused = 0, initialised = 0;
    Platform::SurveyService::OnServiceUserRejectedSurveyEvent.add({[&] { ++forgotten; }});
    // A second Init drops the handlers added before it, so forgotten stays 0 and only the handler
    // added afterwards hears the refusal.
    Platform::SurveyService::Init([&] { ++initialised; });
    Platform::SurveyService::OnServiceUserRejectedSurveyEvent.add({[&] { ++refused; }});
    set("surveys", Manner::Failing);
    Platform::SurveyService::Show();
    pass(1);
    EXPECT_TRUE(Platform::SurveyService::IsSurveyAvailable());
    pass(Platform::SurveySdk::SURVEY_SECONDS);
    EXPECT_FALSE(Platform::SurveyService::IsSurveyAvailable());
    EXPECT_EQ((QList<int>{forgotten, refused, initialised}), QList<int>({0, 1, 1}));
    ASSERT_EQ(Platform::SurveySdk::Instance().Starts().size(), 1);
    EXPECT_EQ(Platform::SurveySdk::Instance().Starts().first().first, QStringLiteral("a"));
    Platform::SurveyService::OnServiceUserRejectedSurveyEvent.removeAll();
}

TEST_F(Plugins, AReportIsMadeAndSentOneAtATime)
{
    using Service = Platform::UserReportsService;
    TestSupport::expectLog(QStringLiteral("Another report is already being created!"));
    TestSupport::expectLog(QStringLiteral("Another report is already being submitted!"));
    Service::Configure({});
    frame();
    EXPECT_EQ(Platform::UserReportingSdk::Instance().Pings(), QList<QByteArray>({"\"Ping\""}));
    EXPECT_FALSE(Service::SubmitReport().result());
    const Service::ReportData data{QStringLiteral("It broke"), QStringLiteral("Map"), {}, {}};
    const auto first = Service::SendReport(data, 100, 100);
    // SendReport is still creating its report, so this one is refused at once, without a pass of
    // the loop, and the first goes on.
    EXPECT_FALSE(Service::CreateReport(data, 100, 100).result());
    pass(0.1);
    EXPECT_TRUE(first.result());
    const auto& report = Platform::UserReportingSdk::Instance().Received().first();
    EXPECT_EQ(report.Summary, QStringLiteral("It broke"));
    EXPECT_EQ(report.Dimensions.last(),
              (Platform::UserReportingSdk::NamedValue{QStringLiteral("Category"), QStringLiteral("Map")}));
    set("reports", Manner::Failing);
    const auto second = Service::SendReport(data, 100, 100);
    pass(0.1);
    EXPECT_FALSE(second.result() || Service::CurrentUserReport());
}

TEST_F(Plugins, PhonesAreSortedByTheirModel)
{
    using Service = Platform::DeviceTierService;
    // Rows may end in \r\n, \n or a lone \r, and a quoted field may hold a comma. The second row
    // has no category and is left out; "many" is no number, so the third is kept with an empty
    // Tier. Two rows remain.
    const auto rows =
        Service::Parse(QStringLiteral("device_category,device_mobile_brand_name,device_mobile_model_name,tier\r\n"
                                      "mobile,\"Good, Ltd\",One,1\n,skipped,Two,2\rmobile,Good,Three,many"));
    ASSERT_EQ(rows->size(), 2);
    EXPECT_EQ(rows->first().DeviceMobileBrandName, QStringLiteral("Good, Ltd"));
    EXPECT_EQ(rows->first().Tier, 1);
    EXPECT_FALSE(rows->last().Tier);
    EXPECT_THROW(Service::Parse(QStringLiteral("tier\n1")), Engine::Error);

    EXPECT_EQ(Service::GetDeviceTier(), QString()) << "a desktop has none";
    Engine::Platform::instance().system = Engine::Platform::System::Android;
    // The longer name gets its own tier, not that of the shorter name it begins with, and an
    // unheard of model still gets one.
    for (const auto& [model, tier] :
         {std::pair("sandbox phone", "1"), {"Sandbox Phone Mini", "2"}, {"unheard of", "3"}}) {
        Engine::Platform::instance().deviceModel = QString::fromLatin1(model);
        EXPECT_EQ(Service::GetDeviceTier(), QString::fromLatin1(tier));
    }
}

}  // namespace
