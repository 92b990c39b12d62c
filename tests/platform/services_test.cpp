/*
 * Checks what the analytics, remote config and advert code hands to its SDKs, which remember the
 * events and calls they were given. Adverts and revenue report through analytics, so their tests
 * mostly read the event list. The fixture starts a session and then forgets what that left behind;
 * within a test, reported() empties the list as it reads it, while events() leaves it to grow.
 */
#include "core/config/remote/remote_config_key.h"
#include "core/services/current_player.h"
#include "engine/device/fake_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/adverts/ad_revenue.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/analytics_sdk.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "platform/remote/remote_config_sdk.h"
#include "tests/support/log.h"
#include "tests/support/session.h"

using Platform::AnalyticsLogger;
using Platform::AnalyticsSdk;

namespace {

// Puts the type in front of the value, so that a number sent as text is not mistaken for a number:
// true is written as "integer 1", 0.5F as "double 0.5". The QString around each sum is needed
// because visit wants the same return type from all alternatives.
QString written(const AnalyticsSdk::Value& value)
{
    return std::visit(
        [](const auto& v) {
            using T = std::decay_t<decltype(v)>;
            if constexpr (std::is_same_v<T, QString>)
                return QString(QStringLiteral("text ") + v);
            else if constexpr (std::is_same_v<T, double>)
                return QString(QStringLiteral("double ") + QString::number(v));
            else
                return QString(QStringLiteral("integer ") + QString::number(v));
        },
        value);
}

class PlatformTest : public TestSupport::SessionTest {
protected:
    // The order matters: starting the session may send events and set values, and the tests count
    // from an empty list.
    PlatformTest()
    {
        start();
        AnalyticsSdk::Instance().Forget();
        Platform::RemoteConfigSdk::Instance().Forget();
    }
    ~PlatformTest() override { Engine::FakeService::resetAll(); }
    // Subscriptions bound to it with until end with the fixture, before the locals they refer to
    // could be used again by a later event.
    Engine::Owner owner;
    // The events since the last call, each with all that it carries.
    static QStringList reported()
    {
        QStringList lines;
        // Leaves out the last parameter, so an event needs at least one. An event logged without
        // parameters has an empty list and must not be read through here.
        for (const AnalyticsSdk::Event& event : AnalyticsSdk::Instance().Events()) {
            QStringList parts(event.name);
            for (const auto& [name, value] : event.parameters.first(event.parameters.size() - 1))  // the environment
                parts += name + u'=' + written(value);
            lines += parts.join(QStringLiteral(", "));
        }
        AnalyticsSdk::Instance().Forget();
        return lines;
    }
    // Names only, and the list stays as it is, so counts add up over the whole test.
    static QStringList events()
    {
        QStringList names;
        for (const AnalyticsSdk::Event& event : AnalyticsSdk::Instance().Events())
            names += event.name;
        return names;
    }
};

// Stands for a type that the logger cannot turn into text or a number.
enum class Mood { Good };

TEST_F(PlatformTest, EventsKeepTheirParametersWithTypesAndOrder)
{
    TestSupport::expectLog(QStringLiteral("Skipped null parameter type of none "));
    TestSupport::expectLog(QStringLiteral("Skipped unexpected parameter type of mood, typeof param is "));
    // A bool goes out as an integer, a float as a double, and a number of 30 digits as text, since
    // it fits no 64-bit integer. The log speaks of skipped parameters, but the empty optional and
    // the Mood are still sent, with an error text in place of their value.
    AnalyticsLogger::LogEvent(
        QStringLiteral("x"),
        {{QStringLiteral("flag"), true},
         {QStringLiteral("int"), 7},
         {QStringLiteral("half"), 0.5F},
         {QStringLiteral("big"), Engine::BigInteger::parse(u"123456789012345678901234567890").value()},
         {QStringLiteral("none"), std::optional<int>()},
         {QStringLiteral("mood"), Mood::Good}});
    QStringList sent;
    for (const auto& [name, value] : AnalyticsSdk::Instance().Events().first().parameters)
        sent += name + u' ' + written(value).section(u"::"_qs, 0, 0);
    EXPECT_EQ(sent.mid(0, 5), QStringList({"flag integer 1", "int integer 7", "half double 0.5",
                                           "big text 123456789012345678901234567890", "none text ParameterNullError"}));
    // Only the beginning is compared, since the name of the type follows it.
    EXPECT_TRUE(sent[5].startsWith(QStringLiteral("mood text ParameterTypeError, typeof param is ")));
    EXPECT_EQ(sent[6], QStringLiteral("environment text prod"));

    AnalyticsLogger::LogEvent(QStringLiteral("y"), {});
    // Without parameters the environment is not added either, and the event also shows up among
    // the engine events, where "x" does not.
    EXPECT_TRUE(AnalyticsSdk::Instance().Events().last().parameters.isEmpty());
    EXPECT_EQ(AnalyticsSdk::Instance().EngineEvents(), QStringList({"y"}));
}

TEST_F(PlatformTest, ASignUpTellsOnlyWhatItsProviderKnows)
{
    using enum Core::SignInProvider;
    // The same address and id are given each time: a guest's event carries neither, Game Center's
    // only the address, Facebook's both.
    for (const Core::SignInProvider provider : {GUEST, GAME_CENTER, FACEBOOK})
        AnalyticsLogger::LogRegistered(provider, QStringLiteral("me@a.example"), QStringLiteral("7"));
    AnalyticsLogger::LogRegisteredFailed(GUEST, QStringLiteral("why"), {});
    EXPECT_EQ(reported(),
              QStringList({"sign_up, sign_up_service=text GUEST",
                           "sign_up, sign_up_service=text GAME_CENTER, sign_up_email=text me@a.example",
                           "sign_up, sign_up_service=text FACEBOOK, sign_up_email=text me@a.example, "
                           "sign_up_facebook_id=text 7",
                           "sign_up_failed, sign_up_service=text GUEST, error=text why, error_subcode=text "}));
    // The address belongs in the event but must not reach the log.
    EXPECT_FALSE(TestSupport::logLines().join(u' ').contains(QStringLiteral("me@a.example")));
}

TEST_F(PlatformTest, ALoadIsReportedOnceAndCountsAsFailedWhenItsTimeRanOut)
{
    const auto measurement = AnalyticsLogger::InitScreenPerformanceMeasurement(QStringLiteral("list"));
    measurement->StartLogging();
    pass(1);
    // Starting again restarts the clock: the load is reported as 2000 milliseconds, not 3000.
    measurement->StartLogging();
    pass(2);
    measurement->LogComplete();
    // Already reported, so this adds no second event.
    measurement->LogComplete();
    measurement->StartLogging();
    // Nobody completes this load; its time limit runs out within the 11 seconds and sends the
    // second event, with success 0.
    pass(11);
    ASSERT_EQ(events(), QStringList({"screen_load", "screen_load"}));
    EXPECT_EQ(written(*AnalyticsSdk::Instance().Events()[0].Find(QStringLiteral("time"))),
              QStringLiteral("integer 2000"));
    EXPECT_EQ(written(*AnalyticsSdk::Instance().Events()[0].Find(QStringLiteral("success"))),
              QStringLiteral("integer 1"));
    EXPECT_EQ(written(*AnalyticsSdk::Instance().Events()[1].Find(QStringLiteral("success"))),
              QStringLiteral("integer 0"));
}

TEST_F(PlatformTest, RemoteValuesReplaceTheDefaultsAfterAFetchAndEveryFetchIsTold)
{
    using Type = Core::RemoteConfigValue::ValueType;
    // Defaults are kept as text and converted when read, so "1.5" is accepted here and only fails
    // as an INT in GetValue, while "True" is read as a bool despite its capital.
    const QList<Core::RemoteConfigValue> defaults = {{QStringLiteral("i"), Type::INT, QStringLiteral("12")},
                                                     {QStringLiteral("bad"), Type::INT, QStringLiteral("1.5")},
                                                     {QStringLiteral("b"), Type::BOOL, QStringLiteral("True")}};
    int told = -1;  // the current value comes first
    Platform::RemoteConfigHandler::IsFetchCompleted().subscribe([&](bool) { ++told; }).until(&owner);
    ASSERT_TRUE(
        finish(Platform::RemoteConfigHandler::Configure(Platform::RemoteConfigHandler::CreateDefaults(defaults))));
    qint64 number = 5;
    EXPECT_TRUE(Platform::RemoteConfigHandler::GetValue(QStringLiteral("i"), number));
    EXPECT_EQ(number, 12);
    EXPECT_FALSE(Platform::RemoteConfigHandler::GetValue(QStringLiteral("bad"), number));
    // A failed read leaves the caller's variable as it was.
    EXPECT_EQ(number, 12);
    bool flag = false;
    EXPECT_TRUE(Platform::RemoteConfigHandler::GetValue(QStringLiteral("b"), flag));
    EXPECT_TRUE(flag);

    Platform::RemoteConfigSdk::Instance().SetRemote(QStringLiteral("i"), QStringLiteral("13"));
    ASSERT_TRUE(finish(Platform::RemoteConfigHandler::FetchAndActivateConfig()));
    Platform::RemoteConfigHandler::GetValue(QStringLiteral("i"), number);
    EXPECT_EQ(number, 13);
    pass(301);
    ASSERT_TRUE(finish(Platform::RemoteConfigHandler::FetchAndActivateConfig()));
    // Subscribing brought the counter from -1 to 0 and the two fetches to 2; Configure adds
    // nothing. The failed fetch below leaves it at 2.
    EXPECT_EQ(told, 2);

    TestSupport::expectLog(QStringLiteral("could not be fetched"));
    Engine::FakeService::find(QStringLiteral("remoteconfig"))->set(Engine::FakeService::Manner::Failing);
    pass(301);
    finish(Platform::RemoteConfigHandler::FetchAndActivateConfig());
    EXPECT_EQ(told, 2);
}

TEST_F(PlatformTest, ARewardedVideoIsLoadedWatchedAndFailsByItsPlacement)
{
    TestSupport::expectLog(QStringLiteral("Skipped null parameter"));
    TestSupport::expectLog(QStringLiteral("Trying to show AD, but it isn't available"));
    QStringList told;
    const QString placement = Platform::AdMediationService::FREE_COINS;
    Platform::AdMediationService::OnRewardedAdReady()[placement].add(
        Engine::Action<bool>([&](bool ready) { told += ready ? QStringLiteral("ready") : QStringLiteral("gone"); }));
    const auto pay = [&] { told += QStringLiteral("paid"); };
    Platform::AdMediationService::AddCurrentPlacement(placement);
    Platform::AdMediationService::AddCurrentPlacement(placement);
    EXPECT_EQ(Platform::AdMediationService::CurrentPlacements().size(), 1);
    // Nothing has been set up yet, so no video is there: the call returns false and pay is not
    // kept for later.
    EXPECT_FALSE(Platform::AdMediationService::ShowRewardedVideo(placement, pay));

    Platform::AdMediationService::Configure(QStringLiteral("a"), QStringLiteral("b"));
    Platform::AdMediationService::Init({});
    pass(0.2);
    EXPECT_TRUE(Platform::AdMediationService::ShowRewardedVideo(placement, pay));
    pass(Platform::AdSdk::VIDEO_SECONDS + 0.5);
    // The video loads, is used up by showing it, pays when it ends, and the next one is loaded
    // without being asked for. That is why ad_loaded is counted twice below and the other events
    // once.
    EXPECT_EQ(told, QStringList({"ready", "gone", "paid", "ready"}));
    for (const char* event :
         {"ad_loaded", "rewarded_video_completed", "ad_reward", "ad_finished", "Ad_Impression_Revenue"})
        EXPECT_EQ(events().count(QLatin1String(event)), QLatin1String(event) == QLatin1String("ad_loaded") ? 2 : 1)
            << event;
    Engine::FakeService::find(QStringLiteral("adverts"))->set(Engine::FakeService::Manner::Failing);
    // Even when the video fails, the call returns true and pays, so "paid" is there twice although
    // ad_failed is reported.
    EXPECT_TRUE(Platform::AdMediationService::ShowRewardedVideo(placement, pay));
    pass(0.2);
    EXPECT_EQ(told.count(QStringLiteral("paid")), 2);
    EXPECT_TRUE(events().contains(QStringLiteral("ad_failed")));
    Platform::AdMediationService::RemoveCurrentPlacement(placement);
    // The handler refers to the local list, so it must not stay in the static table.
    Platform::AdMediationService::OnRewardedAdReady().clear();
}

TEST_F(PlatformTest, AnInterstitialReportsEachStepAndLoadsTheNext)
{
    // Supplies the level 4 and the id "me" that turn up in the advert events below.
    struct Player : Core::IService, Core::ICurrentPlayer {
        int CurrentPlayerLevel() const override { return 4; }
        QString CurrentPlayerID() const override { return QStringLiteral("me"); }
        Engine::Task<> LogLevel() override { co_return; }
        void HookIntoEvents(Core::ServiceRegistry&) override {}
    };
    Core::ServiceRegistry::ServiceList services = makeServices();
    services.insert(services.begin(), std::make_shared<Player>());
    // Replaces the session made by the fixture, because the player has to be in the service list
    // when the registry is built.
    Core::GameSession::CreateSession(std::make_unique<Core::ServiceRegistry>(services));
    Platform::AdMediationService::Init({});
    Platform::AdMediationService::LoadIntersitial();
    pass(0.1);
    ASSERT_TRUE(Platform::AdMediationService::IsInterstitialAvailable());
    // Throws away the events of the first load, so that the next list begins with the showing.
    reported();

    Platform::AdSdk::Instance().impression = {.AdNetwork = QStringLiteral("net"), .Revenue = 0.25};
    Platform::AdMediationService::ShowIntersitial(Platform::AdMediationService::INTER_CHEST);
    pass(5);
    const char* const shown = "interstitial_displayed, placement=text Chest, ad_player_level=integer 4";
    // The display is reported twice, then the revenue, then the request and load of the next
    // advert. Fields not set in the impression come out as empty text.
    EXPECT_EQ(
        reported(),
        QStringList({shown, shown,
                     "Ad_Impression_Revenue, revenue=double 0.25, currency=text USD, ad_platform=text placeholder, "
                     "ad_source=text net, ad_unit_name=text , ad_format=text , value=double 0",
                     "ad_requested, placement=text Chest, format=text interstitial, ad_player_level=integer 4",
                     "ad_loaded, format=text interstitial, placement=text Chest, ad_player_level=integer 4, "
                     "id=text me"}));
    // The test asked only for the showing; the load after it is the service's own doing.
    EXPECT_EQ(Platform::AdSdk::Instance().Asked().last(2), QStringList({"showInterstitial Chest", "loadInterstitial"}));
    Platform::AdSdk::Instance().Forget();
}

TEST_F(PlatformTest, RevenueAddsUpToItsThreshold)
{
    // Sets the threshold directly as a default in the SDK, adds 0.25 the given number of times and
    // returns the events of this round alone. The sum itself lives on between rounds.
    const auto earn = [this](const char* threshold, int times) {
        Engine::OrderedMap<QString> values;
        values[Core::RemoteConfigKey::TAICHI_THRESHOLD()] = QString::fromLatin1(threshold);
        finish(Platform::RemoteConfigSdk::Instance().SetDefaults(values));
        for (int i = 0; i < times; ++i)
            Platform::AdRevenue::AddToThreshold(0.25F);
        return reported();
    };
    // A threshold that is no number reports nothing, and the 1.25 earned here is not carried over,
    // or the next round would pass 0.6 at once.
    EXPECT_EQ(earn("none", 5), QStringList());
    EXPECT_EQ(earn("0.6", 2), QStringList());
    // The 0.5 of the round before counts: the first 0.25 makes 0.75, which passes 0.6 and is
    // reported whole. The sum then starts from 0, and the other two reach only 0.5.
    EXPECT_EQ(earn("0.6", 3), QStringList("ad_revenue_with_threshold, value=double 0.75, currency=text USD"));
}

}  // namespace
