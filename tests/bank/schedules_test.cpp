/*
 * Checks what the shop offers at a given moment: promotions chosen by triggers, levels and dates,
 * banners taken in turn, and interstitial adverts held back by caps. A test writes remote
 * configuration as JSON, moves the time or raises game events, and then asks the service what it
 * would show now. The promotion cache, the advert SDK, the clock and the platform are shared
 * instances that keep their state between steps, so the order within a test matters.
 */
#include "bank/offers/promo_cache.h"
#include "bank/services/ads_service.h"
#include "core/services/time_service.h"
#include "core/settings/settings_service.h"
#include "engine/async/clock.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "game/account/spending_events.h"
#include "game/bank/banners_service.h"
#include "game/bank/iap_banners_service.h"
#include "game/bank/iap_promo_service.h"
#include "game/bank/promo_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "tests/bank/shop_test.h"

#include <QJsonDocument>
#include <QJsonObject>

using Core::SettingsKey;
using TestSupport::expectLog;

namespace {

// A JSON object in which `members` replace their namesakes.
QString with(const QString& object, const QString& members)
{
    // Text that does not parse gives an empty object in Qt, so a typing error in `members` changes
    // nothing instead of failing. An empty string likewise means no difference.
    QJsonObject all = QJsonDocument::fromJson(object.toUtf8()).object();
    const QJsonObject others = QJsonDocument::fromJson("{" + members.toUtf8() + "}").object();
    for (auto member = others.begin(); member != others.end(); ++member)
        all[member.key()] = member.value();
    return QString::fromUtf8(QJsonDocument(all).toJson());
}

class ScheduleTest : public TestSupport::ShopTest {
protected:
    void leap(double seconds)
    {
        // Backend and game move by the same amount; otherwise a time fetched from the backend
        // later would undo the jump.
        backend.advance(seconds);
        frame(seconds);
    }
};

class PromoTest : public ScheduleTest {
protected:
    PromoTest()
    {
        setRemote("special_offer", "[]");
        finish(service<Core::ITimeService>()->UpdateTime({}));
        prepare();
    }

    // Each entry holds the members in which a promotion differs from one for everybody, open for an hour. Their names
    // are "a", "b" and so on, behind the number of the list.
    void list(const QStringList& entries)
    {
        // The new number gives new UUIDs, "1a" and then "2a", so what is remembered of an earlier
        // promotion does not touch its successor.
        ++lists;
        QStringList promos;
        for (const QString& entry : entries) {
            const QString name = QString::number(lists) + QChar('a' + int(promos.size()));
            promos += with(
                QString(R"({"UUID":"%1","bundleId":"%2","levelMax":99,"time":3600})").arg(name, product("promo.first")),
                entry);
        }
        setRemote("special_offer", "[" + promos.join(',') + "]");
    }

    // The letter of the current one; "-" for none.
    QString current()
    {
        // The choice is made anew first. The subscription is disposed of in the same statement, so
        // the reading relies on the present value arriving at once; otherwise the name would stay
        // empty, which is neither a letter nor "-".
        promos().ReloadCurrentOffer();
        QString name;
        promos().Offer().subscribe([&](const auto& promo) { name = promo ? promo->UUID.right(1) : "-"; }).dispose();
        return name;
    }

    static Game::IPromoService& promos() { return *service<Game::IPromoService>(); }
    int lists = 0;
};

TEST_F(PromoTest, TheFirstWhoseTriggerFiresIsChosen)
{
    SettingsKey::PROMO_CAMPAIGNS.SetValue(QStringList{"spring"});
    // The rows share one player and run from top to bottom, so they can't be reordered freely. The
    // gain of 600 fires in one row and must be spent in the next; X and Y are bought in the row
    // where the coins win and are still there for the row after it. In the row on levels, a range
    // from 1 to 1 is accepted, while levelMinP alone refuses the first entry.
    const struct {
        const char* what;
        QStringList promos;
        QList<qint64> changes;
        QStringList skills;
        const char* chosen;
    } cases[] = {
        {"own campaign first", {"", R"("campaignID":["spring"])"}, {}, {}, "b"},
        {"another campaign", {R"("campaignID":["other"])", ""}, {}, {}, "b"},
        {"gains do not add up", {R"("coinsBalanceChange":500)"}, {300, 300}, {}, "-"},
        {"one gain", {"", R"("coinsBalanceChange":500)"}, {600}, {}, "b"},
        {"the gain was used up", {R"("coinsBalanceChange":500)"}, {}, {}, "-"},
        {"a small loss", {R"("coinsBalanceChange":-200)"}, {-150}, {}, "-"},
        {"coins before skills", {R"("skillsBought":["X"])", R"("coinsBalanceChange":-200)"}, {-250}, {"X", "Y"}, "b"},
        {"skills are kept until they fire", {"", R"("skillsBought":["X","Y"])"}, {}, {}, "b"},
        {"both were used up", {R"("skillsBought":["Y"])"}, {}, {}, "-"},
        {"the earlier end",
         {"", R"("endDateTime":"2024-07-01T00:00:00Z")", R"("endDateTime":"2024-06-01T00:00:00Z")"},
         {},
         {},
         "c"},
        {"outside its dates",
         {R"("endDateTime":"2024-04-01T00:00:00Z")", R"("startDateTime":"2024-06-01T00:00:00Z")"},
         {},
         {},
         "-"},
        {"both ends of the levels count",
         {R"("levelMin":1,"levelMinP":0.5)", R"("levelMin":1,"levelMax":1)"},
         {},
         {},
         "b"},
    };
    for (const auto& one : cases) {
        list(one.promos);
        // Each change is measured by itself: 300 and 300 do not fire a trigger of 500, but 600
        // does. A negative trigger asks for a loss, so -150 misses -200 and -250 meets it.
        for (qint64 change : one.changes)
            Game::SpendingEvents::CoinsBalanceDidChange()(change);
        // In the row with both kinds of event, the skills promotion stands first in the list, yet
        // the coins decide: the kind of trigger outranks the place.
        for (const QString& skill : one.skills)
            Game::SpendingEvents::BoughtSkill()(skill);
        EXPECT_EQ(current(), one.chosen) << one.what;
    }
}

TEST_F(PromoTest, APromotionIsShownOnceLastsItsTimeAndComesBackAfterItsInterval)
{
    list({R"("intervalTime":86400)"});
    promos().MarkOfferAsSeen(promos().GetPromoAvailableToSpawn().value());
    EXPECT_FALSE(promos().GetPromoAvailableToSpawn());
    EXPECT_EQ(events("promo_offer_triggered").size(), 1);

    pass(0.2);
    leap(3500);
    Bank::PromoCache::Forget();  // as after a relaunch
    EXPECT_EQ(current(), "a");
    leap(200);
    EXPECT_EQ(current(), "-");
    Bank::PromoCache::Forget();
    // The interval counts from the end, not from the opening: 3500 + 200 + 86200 makes 89900
    // seconds, more than 86400 but less than 3600 + 86400 = 90000. The next 200 seconds cross that
    // line.
    leap(86200);
    EXPECT_EQ(current(), "-");
    leap(200);
    EXPECT_TRUE(promos().GetPromoAvailableToSpawn());

    // Its countdown begins anew also when the game slept through the pause.
    EXPECT_EQ(current(), "a");
    std::optional<Engine::DateTime> told;
    // The returning promotion is the same one, so `told` is renewed only if observers are called
    // again for it. Otherwise it would keep the end from a week ago.
    auto countdown = promos().Offer().subscribe([&](const auto&) { told = promos().OfferEnd(); });
    leap(7 * 86400);
    EXPECT_EQ(current(), "a");
    EXPECT_EQ(told, promos().OfferEnd());
    countdown.dispose();
}

TEST_F(PromoTest, ARunningOneIsNotLockedByAWrongClock)
{
    Engine::Clock& clock = Engine::Clock::instance();
    list({""});
    EXPECT_EQ(current(), "a");
    // As after a relaunch, on a device whose clock is a day ahead.
    Core::TimeService::isSynchronized = false;
    // A day ahead, the promotion's hour seems long over. It must merely be hidden until the time
    // is fetched: were its end recorded now, it could not return, as it has no interval.
    clock.set(clock.utcTicks() + Engine::TimeSpan::TicksPerDay);
    EXPECT_EQ(current(), "-");
    finish(service<Core::ITimeService>()->UpdateTime({}));
    EXPECT_EQ(current(), "a");
}

TEST_F(PromoTest, ItsEndDateCutsItsTimeAndABrokenListEndsNothing)
{
    list({R"("endDateTime":"2024-05-01T14:30:00+02:00")"});
    EXPECT_EQ(current(), "a");
    const auto& active = Bank::PromoCache::Instance()->ActivePromoData();
    // 14:30 at +02:00 is 12:30 in UTC.
    EXPECT_EQ(active->ActiveTillDateTime, Engine::DateTime(2024, 5, 1, 12, 30));

    expectLog("nonsense");
    setRemote("special_offer", R"([{"levelMin":"nonsense"}])");
    EXPECT_EQ(current(), "-");
    EXPECT_TRUE(active);
}

TEST_F(PromoTest, ABoughtOneMakesRoomAndWithoutAnIntervalNeverReturns)
{
    // Neither entry has an interval. One is closed by its purchase, the other by its single
    // second, and a million seconds, over eleven days, bring neither back.
    list({"", R"("time":1)"});
    const auto first = promos().GetPromoAvailableToSpawn().value();
    pass(0.2);  // for the store's record
    EXPECT_TRUE(resultOf(shop<Game::IAPPromoService>()->Purchase(first)));
    EXPECT_EQ(parameter(events("promo_offer_purchase").value(0), "uuid"), first.UUID);
    EXPECT_EQ(current(), "b");
    leap(1e6);
    EXPECT_EQ(current(), "-");
}

TEST_F(PromoTest, ItBelongsToThePlayerWhoseLevelAskedForIt)
{
    list({""});
    EXPECT_EQ(current(), "a");
    Core::SignInEvents::Registered().raise(
        {QStringLiteral("another"), QStringLiteral("token"), Core::SignInProvider::GUEST});
    EXPECT_EQ(current(), "-");  // his level is not known yet
}

TEST_F(ScheduleTest, BannersComeInTheirOrderUntilTheyAreUsedUp)
{
    const QString due = R"("startDateTime":"2024-01-01T00:00:00Z","endDateTime":"2025-01-01T00:00:00Z")";
    // The first three must be passed over: one has no end date, one ended in February, one has a
    // popup bitmap but no banner text. The others are due and come up in the order written here.
    setRemote("InfoSplashPopUp", QString(R"([
        {"UUID":"no end","bannerText":"t","startDateTime":"2024-01-01T00:00:00Z"},
        {"UUID":"over","bannerText":"t","startDateTime":"2024-01-01T00:00:00Z","endDateTime":"2024-02-01T00:00:00Z"},
        {"UUID":"popup only","promoBitmap":"p",%1},
        {"UUID":"news","bannerText":"t","action":"url","actionParam":"https://news.example/",%1},
        {"UUID":"rate","bannerText":"t","action":"rateus",%1},
        {"UUID":"sale","action":"bundle","actionBundleParam":{"bundleId":"%2","UUID":"s","permanent":true},%1}])")
                                     .arg(due, product("coinBundle7")));
    ASSERT_TRUE(prepare());
    auto* const banners = service<Game::IBannersService>();
    const auto next = [&] {
        banners->GetBanners();
        return banners->Banner().value().value_or(Game::DashboardBanner());
    };

    const auto news = next();
    EXPECT_EQ(news.UUID, "news");
    banners->HandleClick(news);
    EXPECT_EQ(Engine::Outside::instance().opened(), QStringList{"https://news.example/"});
    banners->MarkPopUpAsSeen(news);
    banners->MarkPopUpAsSeen(news);
    EXPECT_EQ(events("info_popup_triggered").size(), 1);

    // On iOS the rating banner is skipped but not used up: back in the editor it is next again.
    Engine::Platform::instance().system = Engine::Platform::System::Ios;
    EXPECT_EQ(next().UUID, "sale") << "there the game can't ask for a rating";
    Engine::Platform::instance().system = Engine::Platform::System::Editor;
    EXPECT_EQ(next().UUID, "rate");
    SettingsKey::RATE_US_RATED.SetValue(true);
    banners->MarkPopUpAsSeen(next());
    EXPECT_EQ(next().UUID, "sale");
    EXPECT_TRUE(resultOf(shop<Game::IAPBannersService>()->Purchase(next())));
    // Read without next(), so the purchase itself must have emptied the banner.
    EXPECT_FALSE(banners->Banner().value());
    EXPECT_EQ(parameter(events("info_popup_purchase").value(0), "banner_uuid"), "sale");
}

class InterstitialTest : public ScheduleTest {
protected:
    InterstitialTest()
    {
        Platform::AdSdk::Instance().Forget();
        Platform::AdMediationService::Configure("key", "key");
        Platform::AdMediationService::Init({});
        Platform::AdSdk::Instance().Initialize("key");
        Engine::FakeService::resetAll();  // a video is made ready anew
    }
    ~InterstitialTest() override { Platform::AdSdk::Instance().Forget(); }

    // A new launch, with the members that differ from rules that allow everything.
    void launch(const QString& rules)
    {
        const QString lenient =
            R"({"interstitial_enabled":true,"interstitial_max_rv_session":9,"interstitial_session_cap":9,
            "placement":[{"name":"Chest","interstitial_purchased_enabled":true},{"name":"Agent"}]})";
        setRemote("intersitial_ads", with(lenient, rules));
        // emplace() destroys the former service, so the caps start afresh with the new one. The
        // rules are set before it exists.
        ads.emplace().HookIntoEvents(*Core::GameSession::Game);
    }

    // The placement under which an advert was shown; it has closed by then.
    QString ask(const char* placement = "Chest", int level = 4)
    {
        Platform::AdMediationService::LoadIntersitial();
        pass(0.2);
        // Earlier calls are cut off by their number. An entry reads like "showInterstitial Chest",
        // and the part after the first space is kept; no entry gives an empty string, which means
        // refused.
        const qsizetype before = Platform::AdSdk::Instance().Asked().size();
        ads->ShowIntersitial(placement, level);
        const QString shown =
            Platform::AdSdk::Instance().Asked().mid(before).filter("showInterstitial").value(0).section(' ', 1);
        pass(shown.isEmpty() ? 0 : 6);
        return shown;
    }

    std::optional<Bank::AdsService> ads;
};

TEST_F(InterstitialTest, OneThatCouldNotBeLoadedIsAskedForAtTheNextBreak)
{
    launch({});
    // Nothing is loaded at the moment of either call, so the message comes both times. What
    // differs is the loading that the call sets off, which has succeeded 0.2 seconds after the
    // second.
    const auto breakWith = [this](Engine::FakeService::Manner manner) {
        TestSupport::expectLog(QStringLiteral("no interstitial to show"));
        Engine::FakeService::find(QStringLiteral("adverts"))->set(manner);
        ads->ShowIntersitial(QStringLiteral("Chest"), 4);
        pass(0.2);
        return Platform::AdSdk::Instance().IsInterstitialReady();
    };
    EXPECT_FALSE(breakWith(Engine::FakeService::Manner::Failing));
    EXPECT_TRUE(breakWith(Engine::FakeService::Manner::Ready));
}

TEST_F(InterstitialTest, EachCapRefuses)
{
    launch(R"("interstitial_enabled":false)");
    EXPECT_EQ(ask(), "");

    launch(R"("interstitial_min_level":4)");
    EXPECT_EQ(ask("Chest", 3), "");
    EXPECT_EQ(ask("Chest", 4), "Chest");

    launch(R"("interstitial_session_cap":1)");
    EXPECT_EQ(ask(), "Chest");
    EXPECT_EQ(ask(), "");

    launch(R"("interstitial_max_rv_session":1)");
    EXPECT_EQ(ask(), "Chest");
    Platform::AdMediationService::ShowRewardedVideo("FreeCoins", [] {});
    pass(6);
    EXPECT_EQ(ask(), "");

    launch(R"("interstitial_pacing":20)");
    EXPECT_EQ(ask(), "Chest");
    // With the 0.2 seconds of loading in ask(), the next attempt comes 10.2 seconds after the
    // first has ended, and the last one after 20.4, past the pacing of 20.
    pass(10);
    EXPECT_EQ(ask(), "");
    pass(10);
    EXPECT_EQ(ask(), "Chest");

    // The launch is not counted as the third session at once: the attempt after 12.2 seconds is
    // refused, the one after 15.4 succeeds. Twenty seconds later the count must still be 3.
    Engine::Preferences::instance().setInteger("session_count", 2);
    launch(R"("interstitial_min_session":3)");
    pass(12);
    EXPECT_EQ(ask(), "");
    pass(3);
    EXPECT_EQ(ask(), "Chest");
    pass(20);
    EXPECT_EQ(Engine::Preferences::instance().integer("session_count"), 3);
}

TEST_F(InterstitialTest, PlacementsDecideLastAndEmptyRulesAreReadAgain)
{
    launch(R"("interstitial_pacing":0)");
    const QString rules = Platform::RemoteConfigHandler::Text("intersitial_ads");
    setRemote("intersitial_ads", "");
    EXPECT_EQ(ask(), "");

    setRemote("intersitial_ads", rules);
    // Agent lacks the member interstitial_purchased_enabled that Chest has, and is refused. An
    // unknown name is shown under a default instead, and names are compared with their case.
    EXPECT_EQ(ask("Agent"), "");
    expectLog("Wrong placment name chest");
    EXPECT_EQ(ask("chest"), "DefaultInterstitial");
}

}  // namespace
