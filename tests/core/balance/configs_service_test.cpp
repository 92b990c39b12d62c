/*
 * Runs the balance configuration service against a sandbox backend and checks what it answers,
 * keeps, publishes and asks for again. The fixture subscribes before a test body begins, so a test
 * can compare the answers to its own calls with the series of published states and with the number
 * of requests the backend has counted. The tests move time by hand instead of waiting for it. The
 * last test leaves the service out and feeds JSON straight to the transformation from wire records
 * to game records.
 */
#include "core/balance/balance_transformations.h"
#include "core/balance/configs_service.h"
#include "core/settings/settings_key.h"
#include "engine/async/waits.h"
#include "engine/device/platform.h"
#include "server/models/configs.h"
#include "tests/support/log.h"
#include "tests/support/session.h"

namespace {

using Core::BalanceConfig;
using Core::IConfigsService;

class ConfigsServiceTest : public TestSupport::SessionTest {
protected:
    ConfigsServiceTest()
    {
        supply<Core::ConfigsService>();
        start();
        // Subscribing delivers the current state at once. The list therefore starts with false,
        // for a configuration that is not there yet, and the tests below count on that first
        // entry.
        service<IConfigsService>()
            ->Configs()
            .subscribe([this](const BalanceConfig& c) { published += bool(c); })
            .until(&owner);
    }
    // Waits for the end of the task, not for success: a refused request comes back as a result
    // too, and the caller has to look at HasNoErrors() or Content.
    Core::BalanceResponse fetch()
    {
        const auto task = service<IConfigsService>()->GetConfigs({});
        EXPECT_TRUE(finish(task));
        return task.result();
    }
    int sent() const { return backend.countRequests("GET", QStringLiteral("CONFIGS_URL")); }
    Engine::Owner owner;
    QList<bool> published;
};

TEST_F(ConfigsServiceTest, IsThereBeforeItsPicturesWhichAreLoadedOnce)
{
    const auto hasPicture = [](const BalanceConfig& config) { return !config->Achievements->Id.first().Icon.isNull(); };
    const auto first = fetch();
    ASSERT_TRUE(first.HasNoErrors() && first.Content);
    EXPECT_FALSE((*first.Content)->Levels->Id.isEmpty());
    EXPECT_FALSE(hasPicture(*first.Content));
    EXPECT_TRUE(finish(Engine::until([&] { return hasPicture(service<IConfigsService>()->Configs().value()); })));
    // The false comes from subscribing, the first true from the configuration without pictures,
    // the second from the one that has them.
    EXPECT_EQ(published, QList<bool>({false, true, true}));
    EXPECT_TRUE(hasPicture(*fetch().Content));
    EXPECT_EQ(sent(), 1);

    const int pictures = backend.countRequests("GET", QStringLiteral("PICTURES"));
    // Forgetting costs a second request for the configuration but none for the pictures: the next
    // answer has them at once, and their count stays the same during the three seconds that
    // follow.
    service<IConfigsService>()->ForgetConfigs();
    EXPECT_TRUE(hasPicture(*fetch().Content));
    EXPECT_EQ(sent(), 2);
    pass(3);
    EXPECT_EQ(backend.countRequests("GET", QStringLiteral("PICTURES")), pictures);
}

TEST_F(ConfigsServiceTest, WhatIsKnownIsAnsweredAtOnceAndAfterAnHourRenewedBehind)
{
    std::ignore = fetch();
    TestSupport::expectLog(QStringLiteral("Request response code is: 404"));
    // Set after the first fetch has ended, so that the single 404 hits the renewal.
    backend.command(QStringLiteral("fail CONFIGS_URL 404 times 1"));
    frame(3601);
    // The backend's clock has to follow the program's, one second past the hour of 3600.
    backend.advance(3601);
    const auto task = service<IConfigsService>()->GetConfigs({});
    // No frame has run since the call, so the old configuration was handed out without waiting for
    // the backend.
    ASSERT_TRUE(task.isDone());
    EXPECT_TRUE(task.result().Content);
    pass(3);
    EXPECT_TRUE(finish(Engine::until([this] { return sent() == 2; })));
    // A failed renewal leaves the old configuration in place; the third request below is the next
    // attempt.
    EXPECT_TRUE(fetch().Content) << "the renewal has failed";
    pass(5);
    EXPECT_TRUE(finish(Engine::until([this] { return sent() == 3; })));
    pass(60);
    std::ignore = fetch();
    // The renewal that succeeded counts as fresh, so a fetch a minute later sends nothing.
    EXPECT_EQ(sent(), 3);
}

TEST_F(ConfigsServiceTest, AFailureIsNeitherKeptNorPublished)
{
    TestSupport::expectLog(QStringLiteral("Request response code is: 404"));
    backend.command(QStringLiteral("fail CONFIGS_URL 404 times 1"));
    const auto refused = fetch();
    EXPECT_FALSE(refused.HasNoErrors());
    EXPECT_TRUE(refused.Error);
    EXPECT_EQ(published, QList<bool>({false}));
    // Nobody need ask again.
    pass(3);
    EXPECT_TRUE(finish(Engine::until([this] { return published.contains(true); })));
    EXPECT_TRUE(fetch().HasNoErrors());
    // One refused request and one repeated by the service itself; the fetch just above was
    // answered from what is kept.
    EXPECT_EQ(sent(), 2);
}

TEST_F(ConfigsServiceTest, AnAnswerOfNoUseIsNeitherKeptNorPublished)
{
    TestSupport::expectLog(QStringLiteral("Failed to parse"));
    const auto answerWith = [&](const QByteArray& body) {
        backend.route("GET", QStringLiteral("CONFIGS_URL"), QStringLiteral("/"),
                      [body](const auto&) { return Sandbox::Answer::bytes(body, "application/json"); });
    };
    // Left without its closing brace so that each case can append a section and close the object
    // itself.
    const QByteArray begin = R"({"activity":{"id":[]},"achievements":{"id":[]})";
    const QByteArray least = begin + R"(,"upgrades":{"id":[]})";
    // In order: no object, a section missing, a null entry, a picture address that is not
    // absolute, a section without its list, and the same level twice.
    const QByteArray bodies[] = {
        "null",
        begin + '}',
        begin + R"(,"upgrades":{"id":[null]}})",
        begin + R"(,"upgrades":{"id":[{"icon_url":"icons/wifi.png"}]}})",
        least + R"(,"collections_v2":{}})",
        least + R"(,"boost":{"id":[{"level":1},{"level":1}]}})",
    };
    for (const QByteArray& body : bodies) {
        answerWith(body);
        EXPECT_FALSE(fetch().HasNoErrors()) << body.constData();
    }
    EXPECT_EQ(published, QList<bool>({false}));
    // An entry without a picture is of use, and a demand for a newer version that is gone no longer counts.
    Core::SettingsKey::MINIMUM_VERSION.SetValue(99);
    TestSupport::expectLog(QStringLiteral("Failed to check an app version"));
    answerWith(begin + R"(,"upgrades":{"id":[{"icon_url":""}]}})");
    EXPECT_TRUE(fetch().HasNoErrors());
    pass(3);
    EXPECT_EQ(published, QList<bool>({false, true})) << "no picture is on its way";
    // The answer states no minimum version, so the 99 set above is replaced by 0.
    EXPECT_EQ(Core::SettingsKey::MINIMUM_VERSION.GetValue(-1), 0);
}

TEST(BalanceTransformations, DeriveWhatTheWireDoesNotSay)
{
    TestSupport::expectLog(QStringLiteral("Failed to parse Skills config due to argument is null"));
    TestSupport::expectLog(QStringLiteral("due to argument is null"));
    const auto wire = Engine::readJson<Server::Configs::Config>(R"({
        "boost":{"id":[{"level":4,"1":10,"2":20,"3":30,"4":40,"5":50,"6":60,"7":70}]},
        "collections_v2":{"id":[{"name_id":"a"},null,{"name_id":"b"}]},
        "bank":{"bundles":[{"bundle":"Com.Coins"}]},
        "avatars":{"id":[{"icon_url":"https://a.b/avatars/cat"},{"icon_url":"https://a.b/cat"},{"icon_url":" "}]},
        "venues_leveling":{"leveling_time":[{"level":1},{"level":5},{"level":3}]}})");
    ASSERT_TRUE(wire.value);
    Engine::Platform::instance().poseAs(QStringLiteral("android"));
    const auto config = Core::ModelTransformations::ToConfig(wire.value);
    // Put back before the ASSERT below, which would leave the test early and let the pose reach
    // later tests through the shared instance.
    Engine::Platform::instance().reset();
    ASSERT_TRUE(config);
    EXPECT_FALSE(config->Skills);
    // The wire key "7" ends up at index 6: its value 70 becomes the price and the key itself the
    // duration.
    EXPECT_EQ(config->Boosts->Id.Levels.at(4).at(6).Price, 70);
    EXPECT_EQ(config->Boosts->Id.Levels.at(4).at(6).DurationTime, 7);
    // Two of three, since the null entry is dropped.
    EXPECT_EQ(config->Collections->Id.size(), 2);
    EXPECT_EQ(config->Bank->Bundles.first().ID, QStringLiteral("com.coins"));
    // An address under avatars/ gets a folder put in front of it as well as the ending, the next
    // one gets the ending alone, and a blank one stays as it is.
    EXPECT_EQ(config->Avatars->Id[0].IconUrl, QStringLiteral("https://a.b/tarvenor-go/avatars/cat.png"));
    EXPECT_EQ(config->Avatars->Id[1].IconUrl, QStringLiteral("https://a.b/cat.png"));
    EXPECT_EQ(config->Avatars->Id[2].IconUrl, QStringLiteral(" "));
    // The highest level, not the last in the list, which is 3.
    EXPECT_EQ(config->LevelingTimes->MaxLevel(), 5);
}

}  // namespace
