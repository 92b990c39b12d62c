/*
 * Checks signing in and out, the lookup of services and the correction of the device's clock by
 * the backend's time. A sign-in is started by raising Registered; its effects are then read from
 * the settings, the key store and the headers of the connection. The clock tests set the simulated
 * device clock or TimeService::delta and compare what UtcNow() gives. Much of this is static state
 * shared by the whole session, so the order of steps within a test matters.
 */
#include "core/session/touches.h"
#include "engine/device/key_store.h"
#include "tests/support/log.h"
#include "tests/support/session.h"

using Core::SettingsKey;

namespace {

class SessionTest : public TestSupport::SessionTest {
protected:
    SessionTest()
    {
        supply<Core::TimeService>();
        start();
    }
};

TEST_F(SessionTest, ASignInStoresCredentialsSetsHeadersAndThenTellsEverybody)
{
    QStringList told;
    // Records the number of headers at the moment of the event. "player 3" therefore shows that
    // the headers were set before anybody was told.
    Core::GameSession::OnCredentialsChanged().add(Engine::Action<const Core::GameSession::CredentialsEventArgs&>(
        [&](const Core::GameSession::CredentialsEventArgs& args) {
            told +=
                args.PlayerID + u' ' + QString::number(Core::GameSession::ServerConnection->DefaultHeaders().size());
        }));
    // Puts the backend 90 seconds ahead of the device, which the sign-in has to find out by
    // itself: delta is near 90 shortly afterwards.
    backend.command(QStringLiteral("advance 90"));
    Core::SignInEvents::Registered().raise(
        {QStringLiteral("player"), QStringLiteral("token"), Core::SignInProvider::GUEST});
    EXPECT_EQ(told, QStringList({"player 3"}));
    EXPECT_TRUE(settings()->GetValue(SettingsKey::IS_GUEST_KEY, false));
    EXPECT_EQ(Engine::KeyStore::instance().read(SettingsKey::PLAYER_TOKEN_KEY.Key), QStringLiteral("token"));
    EXPECT_EQ(Core::GameSession::ServerConnection->DefaultHeaders().value(QStringLiteral("Authorization")),
              QStringList({"Bearer token"}));
    pass(0.1);
    EXPECT_NEAR(Core::TimeService::delta, 90, 1);
    // The token's text is the word "token", so a log line that merely mentions that word would
    // fail here too.
    for (const QString& line : TestSupport::logLines())
        EXPECT_FALSE(line.contains(QStringLiteral("token"))) << line.toStdString();

    Core::GameSession::SignOut();
    // An empty player and no headers: they are cleared before the event, as they are set before it
    // at sign-in.
    EXPECT_EQ(told.last(), QStringLiteral(" 0"));
    EXPECT_FALSE(Engine::KeyStore::instance().read(SettingsKey::PLAYER_TOKEN_KEY.Key));
    // The default comes back, so the stored id has been removed and not just emptied.
    EXPECT_EQ(settings()->GetValue(SettingsKey::PLAYER_ID_KEY, QStringLiteral("gone")), QStringLiteral("gone"));
    EXPECT_TRUE(Engine::Outside::instance().isQuitting());
}

TEST_F(SessionTest, ASignInWithoutATokenSetsOnlyTheCluster)
{
    settings()->SetValue(SettingsKey::HAS_SIGNED_OUT, true);
    Core::SignInEvents::Registered().raise({QStringLiteral("player"), QString(), Core::SignInProvider::FACEBOOK});
    EXPECT_EQ(Core::GameSession::ServerConnection->DefaultHeaders().size(), 1);
    // The defaults here are the opposite of what is expected, so a missing entry would fail: false
    // must really have been stored for both keys.
    EXPECT_FALSE(settings()->GetValue(SettingsKey::IS_GUEST_KEY, true));
    EXPECT_FALSE(settings()->GetValue(SettingsKey::HAS_SIGNED_OUT, true)) << "his game is asked for again";
}

TEST_F(SessionTest, WhatOnePlayerHasSeenIsNewToTheNext)
{
    const auto& claimed = SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD;
    const auto signIn = [](const char* player) {
        Core::SignInEvents::Registered().raise({QString(player), QStringLiteral("token"), Core::SignInProvider::GUEST});
    };
    signIn("guest");
    settings()->SetValue(claimed, 6);
    // The same player signing in again keeps what was stored; a different one gets the default 0.
    signIn("guest");
    EXPECT_EQ(settings()->GetValue(claimed, 0), 6);
    signIn("account");
    EXPECT_EQ(settings()->GetValue(claimed, 0), 0);
}

TEST_F(SessionTest, TheFirstServiceOfATypeIsTheOneThatEverybodyGets)
{
    struct INamed : virtual Core::IService {
        virtual int number() const = 0;
    };
    struct Named : INamed {
        explicit Named(int n) : n(n) {}
        int number() const override { return n; }
        void HookIntoEvents(Core::ServiceRegistry&) override {}
        int n;
    };
    // Both fit INamed, and the one listed first is returned. A type that nobody provides gives
    // nullptr and a log line, which has to be announced beforehand.
    const Core::ServiceRegistry game({std::make_shared<Named>(1), std::make_shared<Named>(2)});
    EXPECT_EQ(game.GetService<INamed>()->number(), 1);
    TestSupport::expectLog(QStringLiteral("Service: Core.ITimeService is not defined in IInitializable.Services"));
    EXPECT_EQ(game.GetService<Core::ITimeService>(), nullptr);
}

TEST_F(SessionTest, TheBackendsTimeHoldsWhenTheDevicesClockIsSet)
{
    Engine::Clock& clock = Engine::Clock::instance();
    const auto now = [] { return Core::TimeService::UtcNow().ticks(); };
    int touches = 0;
    const auto touched = Core::BackendCalls::touches().subscribe([&](const auto&) { ++touches; });
    settled(Core::GameSession::Game->GetService<Core::ITimeService>()->UpdateTime({}));
    const qint64 told = now();
    // The device clock jumps 5 hours ahead and then 9 back. The time given out must not move by a
    // single tick, so a jump is made up for without asking the backend.
    for (const qint64 set : {5LL, -9LL}) {
        clock.set(clock.utcTicks() + set * Engine::TimeSpan::TicksPerHour);
        EXPECT_EQ(now(), told);
    }
    // Also while the backend is being asked.
    const auto asked = Core::GameSession::Game->GetService<Core::ITimeService>()->UpdateTime({});
    // The clock is set between question and answer. Measuring the journey by the device clock
    // alone would put the result off by a day.
    clock.set(clock.utcTicks() - Engine::TimeSpan::TicksPerDay);
    settled(asked);
    EXPECT_NEAR(double(now()), double(told), double(Engine::TimeSpan::TicksPerSecond));
    // The same to the backend's word.
    touches = 0;
    settled(Core::GameSession::Game->GetService<Core::ITimeService>()->UpdateTime({}));
    EXPECT_NEAR(double(now()), double(told), double(Engine::TimeSpan::TicksPerSecond));
    EXPECT_EQ(touches, 0);
    backend.command(QStringLiteral("advance 90"));
    settled(Core::GameSession::Game->GetService<Core::ITimeService>()->UpdateTime({}));
    EXPECT_EQ(touches, 1) << "all dates were measured by a wrong clock";
}

TEST_F(SessionTest, AClockAheadIsPutRightAndOneALittleBehindIsLeftAlone)
{
    // Read once for all cases, which works because the simulated clock stands still between them.
    const qint64 device = Engine::Clock::instance().utcTicks();
    // Delta is backend minus device, in seconds. A device ahead is corrected in full, even by half
    // a second: -0.5 gives -5,000,000 ticks. One that is behind by 0.6 is left as it is, but by
    // 3.5 it is corrected.
    for (const auto& [delta, expected] :
         std::vector<std::pair<double, double>>{{0.6, 0}, {-0.5, -0.5}, {-3.5, -3.5}, {3.5, 3.5}}) {
        Core::TimeService::delta = delta;
        EXPECT_EQ(Core::TimeService::UtcNow().ticks() - device, qint64(expected * 1e7));
    }
}

}  // namespace
