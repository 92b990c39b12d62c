/*
 * Runs the small account services against a sandbox backend and checks what they publish, when
 * they ask again and what a failure leaves behind. A test usually subscribes to a service's model
 * or counts the requests that arrived, then lets time pass so that work in the background is done
 * before the expectations are read. Failures and special answers are set on the backend ahead of
 * the call they are meant for. State that outlives a fixture, such as the device token or the
 * loaded translations, is cleared in the fixture's destructor.
 */
#include "account/services/achievements/achievement_service.h"
#include "account/services/announcements/announcement_service.h"
#include "account/services/collections/collection_service.h"
#include "account/services/leaderboard/leaderboard_service.h"
#include "account/services/player/player_service.h"
#include "account/services/quests/quests_service.h"
#include "account/services/rate_us/rate_us_service.h"
#include "account/services/referral/referral_service.h"
#include "core/services/push_messages.h"
#include "engine/object/scene.h"
#include "platform/remote/remote_config_sdk.h"
#include "tests/account/account.h"
#include "ui/locale/localization_manager.h"
#include "ui/locale/translation_service.h"

using Core::SettingsKey;

namespace {

class SmallServicesTest : public AccountTest {
protected:
    ~SmallServicesTest() override
    {
        // Both are reached statically, so a token or a rule set by one test would still be there
        // when the next one begins.
        Core::PushMessages::Token().set({});
        Platform::RemoteConfigSdk::Instance().Forget();
    }
    // Bounds the subscriptions made with until, whose callbacks write into variables of the test.
    Engine::Owner owner;
};

TEST_F(SmallServicesTest, AnnouncementsComeAtTheStartAfterEachSignInAndAtAReturnToTheGame)
{
    // Takes the length of each published list, so {2, 2} below means two publications of two
    // announcements, one at the start and one for the sign-in.
    QList<qsizetype> published;
    service<Game::IAnnouncementService>()
        ->AnnouncementModel()
        .subscribe([&](const auto& list) { published += list.size(); })
        .until(&owner);
    pass(0.1);
    signIn();
    fail("ANOUNCEMENT_URL");
    std::ignore = resultOf(service<Game::IAnnouncementService>()->GetAnnouncements({}));
    EXPECT_EQ(published, QList<qsizetype>({2, 2})) << "a failure takes nothing away";
    Core::GameSession::SignOut();
    pass(3);
    // Counts from the start of the test: the two requests that were published, the one that failed
    // and one more in the three seconds after the sign-out make four.
    const auto requests = [this] { return backend.countRequests("GET", QStringLiteral("ANOUNCEMENT_URL")); };
    EXPECT_EQ(requests(), 4) << "and is asked about once more";

    Core::BackendCalls::touch(Game::Touches::BuyShares);
    pass(3);
    EXPECT_EQ(requests(), 4) << "no purchase changes them";
    // Touching everything is what a return to the game does, and it leads to the fifth request.
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);
    pass(3);
    EXPECT_EQ(requests(), 5);
}

class NewsTest : public AccountTest {
protected:
    NewsTest() : AccountTest([](SessionTest& session) { session.supply<UI::TranslationService>(); }) {}
    ~NewsTest() override { UI::LocalizationManager::Reset(); }
    void publish(const char* service, const char* path, const QByteArray& body)
    {
        // The handler runs after publish has returned, so it keeps its own copy of the body.
        // Routing the same path again replaces the earlier answer, which the test below relies on.
        backend.route("GET", QLatin1String(service), QLatin1String(path),
                      [body](const auto&) { return Sandbox::Answer::bytes(body, "application/json"); });
    }
    // Asks for the announcements and then looks whether the translations have the key. The result
    // of the request is dropped, because what counts is the words that came along with it.
    bool areRead(const char* key = "fair")
    {
        std::ignore = resultOf(service<Game::IAnnouncementService>()->GetAnnouncements({}));
        return UI::LocalizationManager::Translations().Has(QLatin1String(key));
    }
};

TEST_F(NewsTest, WhatIsNewComesWithItsWords)
{
    const auto downloads = [this] {
        return backend.countRequests("GET", QStringLiteral("TRANSLATIONS_URL"), QStringLiteral("/translation-file"));
    };
    publish("ANOUNCEMENT_URL", "/", "[]");
    publish("TRANSLATIONS_URL", "/translation-file/en", R"({"action_ok":"OK"})");
    ASSERT_TRUE(finish(UI::LocalizationManager::Init()));
    // An empty list of news needs no words, so the download made by Init remains the only one.
    EXPECT_FALSE(areRead());
    EXPECT_EQ(downloads(), 1);

    publish("ANOUNCEMENT_URL", "/", R"([{"id":"fair","title":"fair","content":"","published":"2024-05-02"}])");
    publish("TRANSLATIONS_URL", "/translation-file/en", R"({"fair":"The fair is in town"})");
    // The title "fair" is missing from the loaded words, so the first request fetches them again
    // and the count goes from 1 to 2. The second request finds the key and fetches nothing.
    EXPECT_TRUE(areRead());
    EXPECT_TRUE(areRead());
    EXPECT_EQ(downloads(), 2) << "once";

    publish("TRANSLATIONS_URL", "/translation-file/en", R"({"parade":"The parade begins"})");
    publish("ANOUNCEMENT_URL", "/", R"([{"id":"parade","title":"parade","content":"","published":"2024-05-03"}])");
    pass(3601);
    // Pausing and resuming the scene is a return to the game. The request for the news follows at
    // once, yet the count rises by just one, from 2 to 3.
    Engine::Scene::instance().setPaused(true);
    Engine::Scene::instance().setPaused(false);
    EXPECT_TRUE(areRead("parade"));
    EXPECT_EQ(downloads(), 3) << "those that are on their way have it";
}

TEST_F(SmallServicesTest, OnlyTheOwnAchievementsArePublished)
{
    const QString id = signIn()->Content->PlayerId;
    auto* const service = SessionTest::service<Game::IAchievementService>();
    int published = 0;
    // Subscribing is enough to make the service load the player's own achievements; no request is
    // made by hand.
    service->AchievementsModel().subscribe([&](const auto&) { ++published; }).until(&owner);
    pass(0.2);
    EXPECT_EQ(published, 1) << "loaded for its listener";
    const auto board = resultOf(SessionTest::service<Game::ILeaderboardService>()->GetLeaderboard(
        Game::ILeaderboardService::TypeParameter::All(), {}));
    // Rows of other players are answered without touching the model, while the own row raises the
    // count to 2. The walk has to stop there, because a later row would expect 1 and find 2.
    for (const auto& row : *board.Content->Ranking) {
        const auto other = resultOf(service->GetAchievements(row.Player.ID, {}));
        ASSERT_TRUE(other.HasNoErrors());
        EXPECT_FALSE(other.Content->List.isEmpty());
        EXPECT_EQ(published, row.Player.ID == id ? 2 : 1);
        if (published > 1)
            break;
    }
    fail("ACHIEVEMENT_URL");
    EXPECT_TRUE(resultOf(service->GetAchievements(id, {})).IsContentError);
    // The failure has published nothing. The number also proves that the player was in the
    // ranking, since without the own row it would still be 1.
    EXPECT_EQ(published, 2);

    const auto collections = resultOf(SessionTest::service<Game::ICollectionService>()->GetCollection(id, {}));
    ASSERT_FALSE(collections.Content->isEmpty());
    EXPECT_EQ(collections.Content->first().ProgressCurrent, 0);
}

TEST_F(SmallServicesTest, ARefusedRankingSaysWhy)
{
    signIn();
    auto* const service = SessionTest::service<Game::ILeaderboardService>();
    const auto all = resultOf(service->GetLeaderboard(Game::ILeaderboardService::TypeParameter::Cities(), {}));
    EXPECT_TRUE(all.HasNoErrors() && !all.Error);
    EXPECT_EQ(all.Content->Unit, QStringLiteral("cash"));
    // A type can be made from any text, so an unknown ranking gets as far as the backend. The
    // refusal leaves Content empty and puts the reason into Error.
    const auto refused = resultOf(service->GetLeaderboard({QStringLiteral("planets")}, {}));
    EXPECT_FALSE(refused.Content);
    EXPECT_EQ(refused.Error->Reason, QStringLiteral("There is no such ranking"));
    // This failure brings no reason of its own, so the service fills in a fixed text and callers
    // can still read Error.
    fail("LEADERBOARDS");
    EXPECT_EQ(resultOf(service->GetLeaderboard({QStringLiteral("all")}, {})).Error->Reason,
              QStringLiteral("No error response received"));
}

TEST_F(SmallServicesTest, AClaimAnswersItselfAndRefreshesTheTasksAlsoAfterAFailure)
{
    signIn();
    auto* const quests = service<Game::IQuestsService>();
    QList<Game::BeginnerTask> published;
    quests->Quests().subscribe([&](const auto& tasks) { published += tasks; }).until(&owner);
    pass(0.2);
    // Drops what the first load published, so that the count below belongs to the claim alone.
    published.clear();
    expectRefusal();
    const auto refused = resultOf(quests->PostClaimPrize({}));
    EXPECT_TRUE(refused.IsContentError);
    ASSERT_EQ(published.size(), 1);
    // Quest holds the goal and State the progress towards it, under the same field name: a new
    // player has a goal above 0 and a progress of 0.
    const auto& beginner = *published[0].Beginner;
    EXPECT_GT(beginner.Quest.CollectIncome, 0);
    EXPECT_EQ(beginner.State.CollectIncome, 0);
    EXPECT_GT(beginner.Quest.Prize.Cash, 0);

    fail("QUESTS_URL");
    EXPECT_TRUE(resultOf(quests->GetBeginnerTasks({})).IsContentError);
    EXPECT_EQ(published.size(), 1);
    backend.route("GET", QStringLiteral("QUESTS_URL"), QStringLiteral("/beginner"),
                  [](const Sandbox::Call&) { return Sandbox::Answer(Engine::JsonValue::record()); });
    // An empty record is a valid answer and is published without a Beginner. Had it been ignored,
    // last() would still be the earlier entry, which has one.
    std::ignore = resultOf(quests->GetBeginnerTasks({}));
    EXPECT_FALSE(published.last().Beginner);
}

TEST_F(SmallServicesTest, AnInvitationsRewardsAreSortedByWhatTheyCarry)
{
    signIn();
    auto* const referral = service<Game::IReferralService>();
    expectRefusal();
    using Error = Game::ReferralLinkConfirmationError;
    // A refusal with a known reason gets its own error code; the plain failure after it ends as
    // Unspecified.
    EXPECT_EQ(resultOf(referral->ReferralLinkOpen(QStringLiteral("p"), QStringLiteral("expired"), {})).ErrorCode,
              Error::LinkExpired);
    fail("REFERRAL_URL");
    EXPECT_EQ(resultOf(referral->ReferralLinkOpen(QStringLiteral("p"), QStringLiteral("c"), {})).ErrorCode,
              Error::Unspecified);

    // One entry may carry several rewards: the one with upgrades, uses and shares becomes both an
    // upgrade card and a share print card. Coins without an amount are kept, gold is left out, and
    // an entry whose duration cannot be read is dropped with a line in the log, without spoiling
    // the rest.
    const QByteArray rewards =
        R"([{"currency": "cash", "amount": 5}, {"currency": "coins"}, {"currency": "gold", "amount": 1},
        {"skill": "Lawyer", "levels": 2}, {"skill": "Zantho"}, {"avatar": "x/avatars/a1"},
        {"upgrades": 1, "uses": 2, "shares": 3, "duration": "P1DT2H"}, {"upgrades": 1, "duration": "soon"}])";
    const auto list = *Engine::readJson<Engine::JsonValue>(rewards).value;
    backend.route("PUT", QStringLiteral("REFERRAL_URL"), QStringLiteral("/link/open"), [list](const Sandbox::Call&) {
        Engine::JsonValue answer = Engine::JsonValue::record();
        answer.set(QStringLiteral("rewards"), list);
        return Sandbox::Answer(answer);
    });
    TestSupport::expectLog(QStringLiteral("A reward's duration cannot be read: soon"));
    const auto confirmed = resultOf(referral->ReferralLinkOpen(QStringLiteral("p"), QStringLiteral("c"), {}));
    ASSERT_TRUE(confirmed.Content);
    using Game::Referral::CurrencyReward;
    ASSERT_EQ(confirmed.Content->CurrencyRewards.size(), 2);
    EXPECT_EQ(confirmed.Content->CurrencyRewards[0].Currency, CurrencyReward::CurrencyType::Cash);
    EXPECT_EQ(confirmed.Content->CurrencyRewards[1].Currency, CurrencyReward::CurrencyType::Coins);
    EXPECT_EQ(confirmed.Content->SkillRewards.size(), 1);
    EXPECT_EQ(confirmed.Content->AvatarRewards.first().Avatar, QStringLiteral("x/avatars/a1"));
    ASSERT_EQ(confirmed.Content->UpgradeCardRewards.size(), 1);
    ASSERT_EQ(confirmed.Content->SharePrintCardRewards.size(), 1);
    // P1DT2H is one day and two hours, 24 + 2 = 26.
    EXPECT_EQ(confirmed.Content->SharePrintCardRewards.first().Duration.totalHours(), 26);
    // The answer held nothing but rewards, so the referrer stays empty and the confirmation still
    // succeeds.
    EXPECT_FALSE(confirmed.Content->ReferrerPlayer);
}

TEST_F(SmallServicesTest, TheDevicesTokenIsRegisteredForThePlayerAndNeverLogged)
{
    const QString push = QStringLiteral("PUSH_NOTIFICATION_URL"), token = QStringLiteral("device-secret");
    const QString id = signIn()->Content->PlayerId;
    // Signing in registers nothing as long as the device has no token.
    EXPECT_TRUE(requests(push).isEmpty());
    Core::PushMessages::Token().set(token);
    pass(0.2);
    const auto sent = backend.arrivals(push);
    ASSERT_EQ(sent.size(), 1);
    EXPECT_EQ(QString::fromUtf8(sent[0].request.body),
              QStringLiteral("{\"playerID\":\"%1\",\"token\":\"%2\"}").arg(id, token));
    fail("PUSH_NOTIFICATION_URL");
    TestSupport::expectLog(QStringLiteral("The backend was not told of this device: status 404"));
    // A changed token is sent anew, and repeated while the backend fails. It begins with the first
    // token, so the search through the log below finds either of them.
    Core::PushMessages::Token().set(token + u'2');
    pass(5);
    EXPECT_EQ(requests(push).size(), 3) << "it is told again until it has been booked";
    EXPECT_TRUE(resultOf(service<Core::ICloudMessagingService>()->UnregisterDevice({})).HasNoErrors());
    for (const QString& line : TestSupport::logLines())
        EXPECT_FALSE(line.contains(token)) << line.toStdString();
}

TEST_F(SmallServicesTest, TheStoreRatingIsAskedForAtChosenLevelsOnceEach)
{
    auto* const rateUs = service<Game::IRateUsService>();
    TestSupport::expectLog(QStringLiteral("The value of rate_us_config is null or empty"));
    EXPECT_FALSE(rateUs->IsRateUsAvailable(5));
    auto& remote = Platform::RemoteConfigSdk::Instance();
    Engine::OrderedMap<QString> values;
    // Stores the text as a default of the remote configuration. The service reads the new rule at
    // its next question, without being set up again.
    const auto setRule = [&](const char* rule) {
        values[QStringLiteral("rate_us_config")] = QString::fromLatin1(rule);
        resultOf(remote.SetDefaults(values));
    };
    setRule("{broken");
    TestSupport::expectLog(QStringLiteral("The value of rate_us_config cannot be read"));
    EXPECT_FALSE(rateUs->IsRateUsAvailable(5));
    setRule(R"({"initial_level": 5, "repeat_period": 3, "repeat_count": 2})");
    // Asks for levels 0 to 19, far enough to show that the repeats end: a third one would fall on
    // level 14.
    const auto levels = [&] {
        QList<int> available;
        for (int level = 0; level < 20; ++level) {
            if (rateUs->IsRateUsAvailable(level))
                available += level;
        }
        return available;
    };
    // The first level is 5, and two repeats three levels apart follow: 5 + 3 = 8 and 8 + 3 = 11.
    EXPECT_EQ(levels(), QList<int>({5, 8, 11}));
    SettingsKey::RATE_US_SHOWN_ON_LEVEL.SetValue(8);
    // Levels up to the last one shown are used up, so 5 and 8 are both gone.
    EXPECT_EQ(levels(), QList<int>({11}));
    SettingsKey::RATE_US_RATED.SetValue(true);
    EXPECT_EQ(levels(), QList<int>());

    Core::PushMessages::OnCloudMessageReceived().raise({{}, QStringLiteral("news"), {}, {}});
    // A message of another kind leaves the value unset, which is not the same as false. The right
    // one sets it, even though the rating was marked as done above.
    EXPECT_FALSE(rateUs->IsRateUsAwaiting().hasValue());
    Core::PushMessages::OnCloudMessageReceived().raise({{}, QStringLiteral("rateus"), {}, {}});
    EXPECT_TRUE(rateUs->IsRateUsAwaiting().value());
}

}  // namespace
