/*
 * Drives the player service against the sandbox backend and checks what it sends, publishes and
 * raises. The fixture signs in, then empties the recorded requests and the published balances, so
 * that a test sees what it causes itself. Published coins and changes of the balance are gathered
 * in separate lists, as a balance can be published without any change being reported. Several
 * expectations rest on the 120 coins with which the signed-in player begins. pass() lets time go
 * by, and resultOf() waits for a task and gives its result.
 */
#include "account/services/player/player_service.h"
#include "account/services/quests/quests_service.h"
#include "core/session/backend_events.h"
#include "engine/reactive/operators.h"
#include "game/account/spending_events.h"
#include "tests/account/account.h"

using Game::IPlayerService;

namespace {

const QString PLAYER = QStringLiteral("PLAYER_URL");

class PlayerServiceTest : public AccountTest {
protected:
    PlayerServiceTest()
    {
        id = signIn()->Content->PlayerId;
        // Called for its side effect: reading the requests of an address also empties its record,
        // so those of the sign-in are not counted later.
        requests(PLAYER);
        requests(QStringLiteral("QUESTS_URL"));
        Game::SpendingEvents::CoinsBalanceDidChange().add(coinsHandler);
        // A new subscriber is given the current summary at once; the clear() below drops that
        // value.
        player->PlayerSummaryModel()
            .subscribe([this](const auto& summary) { published += summary.Balance->Coins; })
            .until(&owner);
        published.clear();
    }
    // The event outlives the fixture, so a handler left on it would be called after its lists are
    // gone.
    ~PlayerServiceTest() override { Game::SpendingEvents::CoinsBalanceDidChange().remove(coinsHandler); }

    Engine::Owner owner;
    IPlayerService* player = service<IPlayerService>();
    QString id;
    QList<qint64> changes, published;
    Engine::Action<qint64> coinsHandler{[this](qint64 change) { changes += change; }};
};

TEST_F(PlayerServiceTest, ASkillCostsCoinsAndAllIsUpToDateWhenThePurchaseReturns)
{
    QStringList bought;
    const Engine::Action<const QString&> handler([&](const QString& skill) { bought += skill; });
    Game::SpendingEvents::BoughtSkill().add(handler);
    const auto response = resultOf(player->BuySkill(QStringLiteral("Lawyer"), {}));
    Game::SpendingEvents::BoughtSkill().remove(handler);
    ASSERT_TRUE(response.HasNoErrors());
    const qint64 price = response.Content->Paid->Coin->Value;
    EXPECT_GT(price, 0);
    // The price is taken from the answer, so the test holds at any price. There is one change of
    // -price and one published balance of 120 - price, and both are already there when the
    // purchase returns.
    EXPECT_EQ(changes, QList<qint64>{-price});
    EXPECT_EQ(published, QList<qint64>{120 - price});
    EXPECT_EQ(bought, QStringList{"Lawyer"});
    const auto skills = resultOf(Engine::firstOf(player->PlayerSkillsModel()));
    // The other skills must still be at level 0, which shows that the refreshed list contains this
    // purchase and no more.
    for (const auto& skill : *skills)
        EXPECT_EQ(skill.Level, skill.Name == QLatin1String("Lawyer") ? 1 : 0) << skill.Name.toStdString();
}

// Each case makes one change and lists the requests that have to follow it, in their order. All
// cases run twice, first with the change refused and then with it accepted, and the same refreshes
// are expected both times: after a failure the client cannot know what the backend has done.
TEST_F(PlayerServiceTest, EveryChangeRefreshesWhatItTouchedAlsoAfterAFailure)
{
    const QString summary = QStringLiteral("GET /?playerId=") + id, profile = QStringLiteral("GET /profile/") + id,
                  skills = QStringLiteral("GET /skills"), tasks = QStringLiteral("GET /beginner");
    using Game::ProfilePart;
    const auto isFine = [this](const auto& task) { return resultOf(task).HasNoErrors(); };
    struct Case {
        QString request;
        QStringList refreshed;
        std::function<bool()> change;
        QStringList followed = {};  // by itself, as somebody listens to what was touched
    };
    const ProfilePart name{true, QStringLiteral("Ada")}, country{false, QStringLiteral("DE")};
    const QList<Case> cases{
        {QStringLiteral("/skills/buy"),
         {summary, skills, profile},
         [&] { return isFine(player->BuySkill(QStringLiteral("Zantho"), {})); }},
        {QStringLiteral("/refill"), {summary, tasks}, [&] { return isFine(player->PlayerCashRefill(3, {})); }},
        {QStringLiteral("/boost"), {summary, profile, tasks}, [&] { return isFine(player->PlayerBoostRent(1, {})); }},
        {QStringLiteral("/profile/update?&field=name"),
         {profile, summary},
         [&] { return isFine(player->PlayerProfileUpdate(name, country, {})); }},
        {QStringLiteral("/profile/update?field=avatar"),
         {profile},
         [&] { return isFine(player->PlayerAvatarProfileUpdate(QStringLiteral("fox"), {})); },
         {summary}},
    };
    // As they leave the client: they run side by side, so the server may see them in another order.
    QStringList sent;
    const auto note = [&](Server::IHttpRequest& request) {
        QString path = request.Req.Uri;
        // With the address of the service cut off, what is left can be compared with the short
        // texts of the cases, such as "POST /refill".
        path.remove(backend.address(PLAYER)).remove(backend.address(QStringLiteral("QUESTS_URL")));
        sent += QString::fromLatin1(request.Req.Method) + u' ' + path;
    };
    int answered = 0;
    Core::GameSession::ServerConnection->OnRequest().add({note});
    Core::GameSession::ServerConnection->OnResponse().add({[&](const Server::IHttpResponse&) { ++answered; }});
    for (const bool fails : {true, false}) {
        for (const Case& c : cases) {
            SCOPED_TRACE(c.request.toStdString());
            // The failure is set for the path without its query, so "/profile/update?&field=name"
            // becomes "/profile/update".
            if (fails)
                fail(qPrintable(QStringLiteral("PLAYER_URL") + c.request.section(u'?', 0, 0)));
            const double begun = time();
            EXPECT_EQ(c.change(), !fails);
            EXPECT_GT(time() - begun, c.request == QLatin1String("/boost") ? 0.39 : 0.24);
            // Taking the list with std::exchange also empties it, so the requests of this case do
            // not show up in the next comparison.
            EXPECT_EQ(std::exchange(sent, {}), QStringList(QStringLiteral("POST ") + c.request) + c.refreshed);
            EXPECT_EQ(std::exchange(answered, 0), 1 + c.refreshed.size()) << "all before the call returns";
            // Whatever is sent from here on was not waited for by the call. For the avatar that is
            // the summary, to which the fixture has subscribed; the other cases send nothing more.
            pass(0.5);
            EXPECT_EQ(std::exchange(sent, {}), c.followed);
            // The followers were answered too, and must not count for the next case.
            answered = 0;
        }
    }
}

TEST_F(PlayerServiceTest, AnEditedProfileIsSentWholeAndNamesItsChanges)
{
    std::ignore =
        resultOf(player->PlayerProfileUpdate({false, QStringLiteral("Ada")}, {true, QStringLiteral("SE")}, {}));
    const auto sent = backend.arrivals(PLAYER);
    // The arrivals also hold the GET requests of the refreshes, so the update is picked out by its
    // method.
    const auto update =
        std::find_if(sent.begin(), sent.end(), [](const auto& arrival) { return arrival.method == "POST"; });
    ASSERT_NE(update, sent.end());
    // The query names only the part flagged as changed, here the country, while the body carries
    // the unchanged name as well. The avatar was not given and goes out as null.
    EXPECT_EQ(update->path, QStringLiteral("/profile/update?&field=geoInfo"));
    EXPECT_EQ(update->request.body, QByteArray(R"({"name":"Ada","geoInfo":{"countryCode":"SE"},"avatarId":null})"));
    EXPECT_EQ(resultOf(Engine::firstOf(player->PlayerProfileModel()))->CountryCode, QStringLiteral("SE"));
}

TEST_F(PlayerServiceTest, APurchaseGoesOnWhenItsViewHasGone)
{
    // The purchase is held back for two seconds, so cancelling after one falls while it is under
    // way.
    backend.command(QStringLiteral("delay PLAYER_URL/skills/buy 2 times 1"));
    Engine::CancellationSource view;
    const auto purchase = player->BuySkill(QStringLiteral("Lawyer"), view.token());
    pass(1);
    view.cancel();
    // Cancelling the view does not abort a purchase that has been sent: its result arrives and the
    // new balance is published once.
    EXPECT_TRUE(resultOf(purchase).HasNoErrors());
    EXPECT_EQ(published.size(), 1);
    // Nothing is sent for a view that was gone before.
    requests(PLAYER);
    EXPECT_TRUE(resultOf(player->PlayerCashRefill(1, view.token())).IsAborted);
    EXPECT_FALSE(requests(PLAYER).contains(QStringLiteral("POST /refill")));
}

TEST_F(PlayerServiceTest, AFailedRefreshLeavesTheResultOfTheChange)
{
    // Only the refresh of the profile fails here. The purchase still counts as successful, and the
    // summary, refreshed beside it, is published.
    fail("PLAYER_URL/profile");
    EXPECT_TRUE(resultOf(player->BuySkill(QStringLiteral("Lawyer"), {})).HasNoErrors());
    EXPECT_EQ(published.size(), 1);
}

TEST_F(PlayerServiceTest, AnEmptyAnswerTakesNoMoneyAway)
{
    // Different from the 120 known so far, so a published 7 can only come from a new request.
    backend.command(QStringLiteral("set player/balance/coins 7"));
    // Status 200 makes this a success without content, which is a different path from a refused
    // request.
    backend.command(QStringLiteral("fail GET PLAYER_URL/ 200 times 1"));
    TestSupport::expectLog(QStringLiteral("Player Summary Balance is null!"));
    EXPECT_FALSE(resultOf(player->GetPlayerSummary({})).Content);
    EXPECT_TRUE(published.isEmpty());
    pass(5);
    EXPECT_EQ(published, QList<qint64>{7}) << "it is asked for again by itself";

    // The refill itself went well, so its result has no errors. The missing balance must not be
    // read as 0 and published.
    backend.command(QStringLiteral("fail POST PLAYER_URL/refill 200 times 1"));
    TestSupport::expectLog(QStringLiteral("It tells no balance"));
    EXPECT_TRUE(resultOf(player->PlayerCashRefill(3, {})).HasNoErrors());
    EXPECT_FALSE(published.contains(0));
}

TEST_F(PlayerServiceTest, AnAnswerThatIsOutOfDateCountsAsNoSpending)
{
    backend.command(QStringLiteral("delay PLAYER_URL/ 2 times 1"));
    // Asked first and answered last, this summary still tells the 120 coins from before the
    // balance was set to 400.
    const auto late = player->GetPlayerSummary({});
    pass(0.5);
    backend.command(QStringLiteral("set player/balance/coins 400"));
    std::ignore = resultOf(player->PostPlayerProfileCompleted({}));  // after a change nobody waits for older answers
    std::ignore = resultOf(player->GetPlayerSummary({}));
    EXPECT_EQ(resultOf(late).Content->Balance->Coins, 120);
    // One change is reported, 400 - 120 = 280. Had the late answer counted, a second one of -280
    // would look like spending.
    EXPECT_EQ(changes, QList<qint64>{280});
}

TEST_F(PlayerServiceTest, ACostThatIsBookedLaterIsShownAtOnce)
{
    resultOf(player->MockBalance(50, {}, 10, {}));
    // The summary is published with 120 and then with the cost taken off, 120 - 50 = 70.
    EXPECT_EQ(published, QList<qint64>({120, 70}));
    published.clear();
    // When the backend fails, the same cost leads to no published balance at all.
    fail("PLAYER_URL");
    resultOf(player->MockBalance(50, {}, {}, {}));
    EXPECT_TRUE(published.isEmpty());
}

TEST_F(PlayerServiceTest, WordsAreForbiddenFreeOrUnknown)
{
    // The pair tells whether the call went well, and whether the word is forbidden.
    const auto verdict = [this](const char* word) {
        const auto response = resultOf(player->CheckForBadWords(QString::fromLatin1(word), {}));
        return std::pair(response.HasNoErrors(), response.Content.value());
    };
    // The quotation marks also show that a word with characters special to JSON reaches the
    // backend whole.
    EXPECT_EQ(verdict("Scoundrel \"Joe\""), std::pair(true, true));
    EXPECT_EQ(verdict("Ada"), std::pair(true, false));
    backend.route("POST", PLAYER, QStringLiteral("/validate/bad-words"),
                  [](const Sandbox::Call&) { return Sandbox::Answer(Engine::JsonValue(QStringLiteral("maybe"))); });
    // An answer that is no verdict has the content false, just like an allowed word, so a caller
    // has to look at the errors as well.
    EXPECT_EQ(verdict("Ada"), std::pair(false, false));
}

TEST_F(PlayerServiceTest, ProfilesOfOthersAreReadAndNotPublished)
{
    int profiles = 0;
    player->PlayerProfileModel().subscribe([&](const auto&) { ++profiles; }).until(&owner);
    expectRefusal();
    // Left as they are, the slash would split the path and the question mark would begin a query.
    // They have to arrive as %2F and %3F within a single part of the path.
    const QString odd = QStringLiteral("a/b?c");
    EXPECT_TRUE(resultOf(player->GetPlayerProfileByID(odd, {})).IsContentError);
    EXPECT_EQ(requests(PLAYER), QStringList{"GET /profile/a%2Fb%3Fc"});
    EXPECT_TRUE(resultOf(player->GetPlayerProfileByIDWithoutAvatar(id, {})).HasNoErrors());
    // Even reading the player's own profile by its id publishes nothing to those who listen to the
    // model.
    EXPECT_EQ(profiles, 1);  // the one from the sign-in

    EXPECT_FALSE(resultOf(player->GetPlayerProfileCompleted({})).Content->ProfileCompleted);
    EXPECT_TRUE(resultOf(player->PostPlayerProfileCompleted({})).HasNoErrors());
    EXPECT_TRUE(resultOf(player->GetPlayerProfileCompleted({})).Content->ProfileCompleted);
    EXPECT_GT(resultOf(player->GetPlayerUpdateCost({})).Content->CoinsPrice, 0);
    EXPECT_FALSE(resultOf(player->GetContextualsCost({})).Content->Combined.ContextualsDict.isEmpty());
}

TEST_F(PlayerServiceTest, AFirstLoadThatFailsIsTriedAgainEverMoreSlowlyAndAtOnceWhenTheBackendIsBack)
{
    fail("PLAYER_URL", 1000);
    // The new session makes its first load while the backend fails. The service has to be fetched
    // again, since the earlier pointer belongs to the previous session.
    Core::GameSession::CreateSession(std::make_unique<Core::ServiceRegistry>(makeServices()));
    player = service<IPlayerService>();
    const QString profile = QStringLiteral("GET /profile/") + id;
    // Each pair is a span of time and the number of requests in it. There is one up to 1.5
    // seconds, one up to 3, none up to 5.5, one up to 7.5 and none up to 13.5, so the pauses grow.
    for (const auto& [seconds, asked] : {std::pair{1.5, 1}, {1.5, 1}, {2.5, 0}, {2.0, 1}, {6.0, 0}}) {
        pass(seconds);
        EXPECT_EQ(requests(PLAYER).count(profile), asked) << time();
    }
    // As long as no summary has come, the level is 0.
    EXPECT_EQ(player->CurrentPlayerLevel(), 0);

    backend.command(QStringLiteral("ok"));
    // The first signal loads at once, without waiting for the next try. The second finds nothing
    // missing and sends no request, and the level stays 1.
    for (const int expected : {1, 0}) {
        Core::BackendEvents::Retry().raise();
        pass(0.5);
        EXPECT_EQ(requests(PLAYER).count(profile), expected);
        EXPECT_EQ(player->CurrentPlayerLevel(), 1);
    }
}

TEST_F(PlayerServiceTest, AStoredPlayerIsLoadedAtTheNextStartAndALaterSignInCountsToo)
{
    // The old session goes before the new one is made, so the id can only come from what was
    // stored.
    Core::GameSession::Game.reset();
    Core::GameSession::CreateSession(std::make_unique<Core::ServiceRegistry>(makeServices()));
    pass(1);
    player = service<IPlayerService>();
    EXPECT_EQ(player->CurrentPlayerID(), id);
    EXPECT_EQ(player->CurrentPlayerLevel(), 1);
    expectRefusal();  // nobody has this id
    // Plays a later sign-in. The service and the analytics both take the new id immediately,
    // before any time passes or a request is answered.
    Core::GameSession::OnCredentialsChanged().raise({QStringLiteral("other")});
    EXPECT_EQ(player->CurrentPlayerID(), QStringLiteral("other"));
    EXPECT_EQ(Platform::AnalyticsSdk::Instance().UserId(), QStringLiteral("other"));
    // Gives the load for the new id time to be refused while the refusal is still expected.
    pass(1);
}

}  // namespace
