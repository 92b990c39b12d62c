/*
 * Follows rewarded videos from the watching to the payment, through lost answers, refusals and
 * restarts of the program. The fixture signs in, gets an advert service ready and collects the
 * service's news in a list. Tests give the backend an order for trouble, watch a video, let time
 * pass and compare the news with what is claimed or kept. A claimed video waits for the server to
 * pay it, while a kept one waits for the player to use it. The news are not cleared by a restart,
 * so tests that compare them later clear them first.
 */
#include "bank/services/video_rewards_service.h"
#include "core/services/time_service.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "tests/support/game.h"

using Engine::FakeService;
using Game::VideoNews;
using Game::VideoReward;
using Game::IVideoRewardsService;

namespace {

// Brings the adverts up late on purpose: mediation is initialised while they are absent, and they
// turn ready afterwards.
class VideoRewards : public TestSupport::GameTest {
protected:
    VideoRewards()
    {
        signIn();
        FakeService& adverts = *FakeService::find(QStringLiteral("adverts"));
        adverts.set(FakeService::Manner::Absent);
        Platform::AdMediationService::Init({});
        pass(0.1);
        adverts.set(FakeService::Manner::Ready);
        pass(0.1);
        listen();
    }

    static IVideoRewardsService& videos() { return *service<IVideoRewardsService>(); }
    void listen()
    {
        // The subscription belongs to one instance of the service. After a restart there is a new
        // one, which is why restart() has to call this again.
        videos().News().subscribe([this](const VideoNews& one) { news += one.Is; }).until(&owner);
    }
    void watch(const VideoReward& reward)
    {
        ASSERT_TRUE(videos().Watch(reward));
        // The extra 0.2 seconds leave room for the end of the video to be handled and the claim to
        // be sent.
        pass(Platform::AdSdk::VIDEO_SECONDS + 0.2);
    }
    // The program ends, and is started again.
    void restart()
    {
        // Dropping the session loses what is held in memory, so whatever the new session still
        // knows comes from storage or from the backend.
        Core::GameSession::Game.reset();
        start();
        listen();
    }

    // An hour's rent comes in, and a video is to double it.
    void doubleRent()
    {
        // The backend's clock moves first, then the client asks for the time; otherwise the client
        // would not know that an hour has gone by.
        backend.command("advance 3600");
        settled(service<Core::ITimeService>()->UpdateTime({}));
        watch(rent);
        EXPECT_TRUE(videos().IsKept(rent));
    }

    // Ends the program one second (0.1 + 0.9) after a collect whose answer is held back, then
    // tells whether the video is still kept once the rent has been read again. A test can order
    // more trouble beforehand, which decides whether the backend ever books the collect.
    bool isDoubledAfterEndingWhileCollecting()
    {
        backend.command("own 2 shares 100");
        doubleRent();
        backend.command("delay POST PROFIT_URL/rent 1000");
        service<Game::IProfitService>()->PostRentCollect({});
        pass(0.1);
        // The file is read from disk while the request is still under way: the mark has to be
        // stored before the answer, or a sudden end would lose the knowledge that a doubled
        // collect was sent.
        const auto stored = Engine::readFileNow(Engine::Folders::persistentData() + "/preferences.json");
        EXPECT_TRUE(stored.bytes.contains("doubled-rent-sent-at")) << "the program may end at any time";
        pass(0.9);
        restart();
        // Lifts the orders, so that the GetRent() after it can tell the client what became of the
        // collect.
        backend.command("ok");
        EXPECT_TRUE(resultOf(service<Game::IProfitService>()->GetRent({})).HasNoErrors());
        return videos().IsKept(rent);
    }

    const VideoReward rent{Platform::AdMediationService::DOUBLE_RENT};
    Engine::Owner owner;
    QList<VideoNews::What> news;
};

TEST_F(VideoRewards, AVideoPaysOnceThoughItsFirstClaimHadNoAnswer)
{
    const QString venue = backend.command("own 1 paperwork");
    auto& rewards = *service<Game::IRewardsService>();
    const auto leftIn = [&](const auto& task) { return int(resultOf(task).Content.value().LeftToWatch); };
    // The claim is the address that the troubles are aimed at, and left() reads how many videos
    // remain there. Paperwork also needs the venue, since its count belongs to one venue.
    const struct {
        const char* claim;
        VideoReward reward;
        std::function<int()> left;
    } cases[] = {
        {"REWARDS_URL/free-coins",
         {Platform::AdMediationService::FREE_COINS},
         [&] { return leftIn(rewards.GetCoinsForAdsConfig({})); }},
        {"REWARDS_URL/free-boost",
         {Platform::AdMediationService::FREE_BOOST},
         [&] { return leftIn(rewards.GetFreeBoost({})); }},
        {"REWARDS_URL/paperwork",
         {Platform::AdMediationService::PAPERWORK_SPEED_UP, venue, VideoReward::PAPERWORK_PERCENT},
         [&] { return leftIn(rewards.GetPaperWorkStatus(venue, {})); }},
    };
    TestSupport::expectLog("Request response code is");
    TestSupport::expectLog("deseralisation error");
    // Marks the backend's state, to which "recall" returns after each round. Without it the 18
    // rounds (3 rewards with 6 troubles each) would use up the videos that are left.
    backend.command("keep");
    for (const auto& one : cases) {
        // The request is lost before or after the backend has handled it, its answer is
        // unreadable, or it is refused with a status that allows another try. The last trouble
        // strikes the reading at that address, not the claim.
        for (const char* trouble :
             {"drop POST %1 times 1", "drop POST %1 afterwards times 1", "garbage POST %1 afterwards times 1",
              "fail POST %1 500 times 1", "fail POST %1 429 times 1", "fail GET %1 429 times 1"}) {
            SCOPED_TRACE(QString(trouble).arg(one.claim).toStdString());
            // Read before the order is given, because this reading could otherwise use up the one
            // failure meant for the claim.
            const int left = one.left();
            backend.command(QString(trouble).arg(one.claim));
            news.clear();
            watch(one.reward);
            EXPECT_TRUE(videos().IsClaimed(one.reward));
            EXPECT_FALSE(videos().Watch(one.reward)) << "a second video for what is paid already";
            pass(5);
            // Late tells that the first try brought no answer, Paid that a repeated one did. The
            // count below falls by exactly one, even where the first try had already been booked.
            EXPECT_EQ(news, QList({VideoNews::What::Watched, VideoNews::What::Late, VideoNews::What::Paid}));
            EXPECT_EQ(one.left(), left - 1);
            EXPECT_FALSE(videos().IsClaimed(one.reward));
            backend.command("recall");
        }
    }
}

TEST_F(VideoRewards, ARepeatedClaimIsPaidWhenTheErrorSaysThatItsTokenWasUsedWhateverTheStatus)
{
    // Builds the refusal with status 422 and then turns it into 400, so the error's code is what
    // must be recognised.
    backend.route("POST", "REWARDS_URL", "/free-coins/ad-reward-token/claim", [](const Sandbox::Call&) {
        Sandbox::Answer used = Sandbox::refusal(422, "INVALID_TOKEN", "It was used");
        used.status = 400;
        return used;
    });
    // The first claim is lost, so the refusal meets a repeated one. For that one a used token
    // means that the reward was paid, hence Paid and not Refused.
    backend.command("drop POST REWARDS_URL/free-coins times 1");
    TestSupport::expectLog("Request response code is");
    watch({Platform::AdMediationService::FREE_COINS});
    pass(5);
    EXPECT_EQ(news, QList({VideoNews::What::Watched, VideoNews::What::Late, VideoNews::What::Paid}));
}

TEST_F(VideoRewards, ARefusalEndsTheClaimAndFreesTheVideo)
{
    const VideoReward coins{Platform::AdMediationService::FREE_COINS};
    fail("POST REWARDS_URL/free-coins");
    watch(coins);
    pass(5);
    EXPECT_EQ(news, QList({VideoNews::What::Watched, VideoNews::What::Refused}));
    // A single request shows that a plain refusal is not tried again, unlike a lost answer.
    EXPECT_EQ(backend.countRequests("POST", "REWARDS_URL", "/free-coins"), 1);
    EXPECT_FALSE(videos().IsClaimed(coins));

    // Somebody has to be listening to the coins configuration here: the test expects the refused
    // token to be followed by a new reading of it.
    service<Game::IRewardsService>()->CoinsAdsConfig().subscribe([](const auto&) {}).until(&owner);
    fail("GET REWARDS_URL/free-coins/ad-reward-token");
    watch(coins);
    pass(1);
    EXPECT_EQ(requests("REWARDS_URL").last(), "GET /free-coins") << "another phone may have used up the day's last one";
}

TEST_F(VideoRewards, WhatIsOwedSurvivesARestart)
{
    const VideoReward coins{Platform::AdMediationService::FREE_COINS};
    const VideoReward card{Platform::AdMediationService::DOUBLE_CHEST_REWARD, "chest"};
    // With the rewards out of reach the coins stay claimed. The card and the rent are kept
    // instead, as they wait for their use.
    backend.command("drop REWARDS_URL");
    TestSupport::expectLog("before next retry");
    watch(coins);
    watch(card);
    watch(rent);
    restart();
    EXPECT_TRUE(videos().IsClaimed(coins));
    EXPECT_TRUE(videos().IsKept(card));
    EXPECT_TRUE(videos().IsKept(rent));
    EXPECT_FALSE(videos().Watch(card));

    news.clear();
    backend.command("ok");
    // Long enough for the stored claim to be tried again. The single Paid is for the coins; the
    // card and the rent bring no news.
    pass(31);
    EXPECT_EQ(news, QList({VideoNews::What::Paid}));
    EXPECT_FALSE(videos().IsClaimed(coins));
    // Using the card must be stored too, or the next restart would bring it back.
    videos().Use(card);
    restart();
    EXPECT_FALSE(videos().IsKept(card));
    EXPECT_TRUE(videos().IsKept(rent));
}

TEST_F(VideoRewards, ACollectedDoubledRentHasUsedNoVideoButItsOwn)
{
    backend.command("own 2 shares 100");
    doubleRent();
    EXPECT_TRUE(resultOf(service<Game::IProfitService>()->PostRentCollect({})).HasNoErrors());
    EXPECT_FALSE(videos().IsKept(rent));
    // A second video for the next hour's rent. The restart and the new reading must not take the
    // first collect, already settled, for a use of this one.
    doubleRent();
    restart();
    EXPECT_TRUE(resultOf(service<Game::IProfitService>()->GetRent({})).HasNoErrors());
    EXPECT_TRUE(videos().IsKept(rent));
}

TEST_F(VideoRewards, ADoubledRentOfWhichNobodyHeardHasUsedItsVideoOnceItsBookingIsTold)
{
    backend.command("own 2 shares 100");
    doubleRent();
    // The collect is booked but its answer is lost, and the reading that could reveal the booking
    // is held up. The client cannot know the outcome yet, so it keeps the video until GetRent()
    // succeeds.
    backend.command("drop POST PROFIT_URL/rent afterwards times 1");
    backend.command("delay GET PROFIT_URL 1000");
    EXPECT_FALSE(resultOf(service<Game::IProfitService>()->PostRentCollect({})).HasNoErrors());
    EXPECT_TRUE(videos().IsKept(rent));
    backend.command("ok");
    EXPECT_TRUE(resultOf(service<Game::IProfitService>()->GetRent({})).HasNoErrors());
    EXPECT_FALSE(videos().IsKept(rent));
}

TEST_F(VideoRewards, ADoubledRentThatWasBookedAsTheProgramEndedHasUsedItsVideo)
{
    EXPECT_FALSE(isDoubledAfterEndingWhileCollecting());
}

TEST_F(VideoRewards, ADoubledRentThatWasNotBookedAsTheProgramEndedIsStillDoubled)
{
    // This order stands beside the delay given later, so the collect never reaches the booking and
    // the video must still be there.
    backend.command("drop POST PROFIT_URL/rent");
    EXPECT_TRUE(isDoubledAfterEndingWhileCollecting());
}

}  // namespace
