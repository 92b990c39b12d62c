/*
 * Exercises the reward, inventory, chest and lootbox services against a scripted sandbox backend,
 * and two plain helpers, the chances of a lootbox and the unlocks of a level, on data built in
 * place. A service test scripts an answer or a refusal first, runs a task to its end, and then
 * compares the result, what a subscription heard and which requests reached the backend. Several
 * services send requests of their own accord as time goes by, so the order of scripting, sending,
 * passing time and counting is part of each check. The helpers at the end need neither sign-in nor
 * backend.
 */
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/rewards/chests_service.h"
#include "game/rewards/inventory_service.h"
#include "game/rewards/lootboxes_service.h"
#include "game/rewards/rewards_service.h"
#include "rewards/lootboxes/chances/reward_chances.h"
#include "rewards/popups/level_unlocks.h"
#include "server/models/lootboxes.h"
#include "tests/support/game.h"

#include <gmock/gmock.h>

namespace {

using Server::CardType;
using testing::ElementsAre;

class RewardServices : public TestSupport::GameTest {
protected:
    // The initializer of the pointer below runs before this body, so the service is obtained first
    // and the sign-in follows it.
    RewardServices() { signIn(); }

    // Takes a new player summary on each call and dereferences its content and balance unchecked,
    // so it may only be used where that summary succeeds.
    qint64 coins() { return resultOf(service<Game::IPlayerService>()->GetPlayerSummary({})).Content->Balance->Coins; }

    Game::IRewardsService* const rewards = service<Game::IRewardsService>();
};

TEST_F(RewardServices, EachChangeIsSentAndFollowedByItsRefreshWhateverTheOutcome)
{
    // Says what follows a change closely. With Balance the task itself waits for the player
    // request, with Portfolio a portfolio request is seen within 0.1 s, and with Nothing neither
    // happens. In the last two the player request still comes, but later.
    enum Refresh { Nothing, Balance, Portfolio };
    struct Case {
        const char* path;
        Refresh refresh;
        std::function<bool()> send;
    };
    const auto sent = [&](auto task) { return finish(task); };
    // Each path is compared exactly. The chest ID a/b has to arrive as a%2Fb, because an unescaped
    // slash would split it into two path segments.
    const Case cases[] = {
        {"/free-coins/ad-reward-token/claim", Nothing, [&] { return sent(rewards->PostClaimCoinsForAds("t", {})); }},
        {"/free-influence/ad-reward-token/claim", Balance,
         [&] { return sent(rewards->PostClaimInfluenceForAds("t", {})); }},
        {"/free-boost/claim", Balance, [&] { return sent(rewards->PostClaimFreeBoost({})); }},
        {"/levelup/claim", Balance, [&] { return sent(rewards->PostClaimLevelUpReward({})); }},
        {"/levelup/double", Balance, [&] { return sent(rewards->PostDoubleLevelUpReward({})); }},
        {"/double-chest/a%2Fb/double", Balance, [&] { return sent(rewards->PostDoubleChestReward("a/b", {})); }},
        {"/paperwork/v/duration", Portfolio, [&] { return sent(rewards->PostSpeedUpDuration("v", {})); }},
        {"/paperwork/v/percentage", Portfolio, [&] { return sent(rewards->PostSpeedUpPercent("v", {})); }},
        {"/property-levelup/v/duration", Portfolio,
         [&] { return sent(rewards->PostConstructionDurationSpeedUp("v", {})); }},
        {"/property-levelup/v/percentage", Portfolio,
         [&] { return sent(rewards->PostConstructionPercentSpeedUp("v", {})); }},
    };
    expectRefusal();  // only the boost is granted
    for (const Case& one : cases) {
        SCOPED_TRACE(one.path);
        // requests() hands out what has arrived since it was last called, so these calls empty the
        // three lists before the change is sent.
        for (const char* service : {"REWARDS_URL", "PLAYER_URL", "PORTFOLIO_URL"})
            requests(service);
        const double began = time();
        // A refused change also counts as finished here, so the refreshes checked below hold for
        // refusals as well as for the granted boost.
        ASSERT_TRUE(one.send());
        // The time spent inside send() shows whether the task waited for the second request: only
        // a Balance change takes longer than 0.24 s.
        EXPECT_EQ(time() - began > 0.24, one.refresh == Balance);
        EXPECT_EQ(requests("PLAYER_URL").size(), one.refresh == Balance);
        pass(0.1);
        EXPECT_THAT(requests("REWARDS_URL"), ElementsAre(QString("POST ") + one.path));
        EXPECT_EQ(!requests("PORTFOLIO_URL").isEmpty(), one.refresh == Portfolio);
        // What the result has not waited for follows by itself, once.
        pass(0.5);
        // For a Balance change the check above already took the one player request, so nothing may
        // be left or added now. For the others it arrives within this half second. A duplicate
        // refresh fails in either case.
        EXPECT_EQ(requests("PLAYER_URL").size(), one.refresh != Balance);
    }
}

TEST_F(RewardServices, AnAdvertTokenPaysOnceAndRefusalsHaveTheirOwnCodes)
{
    using namespace Game;
    const qint64 before = coins();
    const auto token = resultOf(rewards->GetFreeCoinsForAdsToken({})).Content.value();
    EXPECT_TRUE(resultOf(rewards->PostClaimCoinsForAds(token.Token, {})).HasNoErrors());
    // The expected sum comes from the token's own claim, so the test does not depend on how much
    // the sandbox pays.
    EXPECT_EQ(coins(), before + token.Claims.value().Data.value().Amount);

    expectRefusal();
    // The token is the one that was just paid out, so the refusal has to be told apart from other
    // failures by its code.
    EXPECT_EQ(resultOf(rewards->PostClaimCoinsForAds(token.Token, {})).ErrorCode,
              PostClaimFreeRewardForAdsError::InvalidOrUsedToken);
    EXPECT_TRUE(resultOf(rewards->PostClaimFreeBoost({})).HasNoErrors());
    // After the comma, PostClaimFreeBoost is the name in namespace Game that holds the error
    // codes, not the service method called before it.
    EXPECT_EQ(resultOf(rewards->PostClaimFreeBoost({})).ErrorCode, PostClaimFreeBoost::AlreadyBoosted);
    // The first entry spells out std::pair because the element type of the list cannot be deduced
    // from the bare braces of the second. Status 422 has a code of its own, while 404 ends as
    // Unspecified.
    for (const auto& [status, code] :
         {std::pair(422, GetFreeRewardForAdsError::NoMoreAdsToWatch), {404, GetFreeRewardForAdsError::Unspecified}}) {
        // The limit of one refusal keeps the 422 of the first round from answering the second.
        backend.command(QString("fail REWARDS_URL %1 times 1").arg(status));
        EXPECT_EQ(resultOf(rewards->GetFreeInfluenceForAdsToken({})).ErrorCode, code);
    }
}

TEST_F(RewardServices, AFailedReadOfTheAllowanceTakesNothingAway)
{
    // The reset date is unreadable on purpose: the count of 2 must still be taken over, with the
    // date left at its minimum.
    answer("GET", "REWARDS_URL", "/free-coins", R"({"leftToWatch":2,"dailyLimit":5,"reward":3,"resetDate":"soon"})");
    finish(rewards->GetCoinsForAdsConfig({}));
    std::vector<Game::IRewardsService::AdsConfig> heard;
    Engine::Slot slot;
    slot = rewards->CoinsAdsConfig().subscribe([&](const auto& config) { heard.push_back(config); });
    fail("REWARDS_URL/free-coins");
    finish(rewards->GetCoinsForAdsConfig({}));

    slot = rewards->CoinsAdsConfig().subscribe([&](const auto& config) { heard.push_back(config); });
    // Each subscription hears the value held at that moment, which makes one entry before the
    // failed read and one after it. Had the failure published anything, there would be a third.
    ASSERT_EQ(heard.size(), 2u);  // each listener's own
    for (const auto& config : heard) {
        EXPECT_EQ(config.value().LeftToWatch, 2);
        EXPECT_TRUE(config.value().ResetDate.isMinimum());
    }
}

TEST_F(RewardServices, UsedVideosAreAskedForUntilTheyComeBackButNotForDays)
{
    // Changes only what the backend will answer; the service learns of it with its next request. A
    // negative resetIn puts the reset into the past of the backend's clock.
    const auto tell = [this](int left, double resetIn) {
        answer("GET", "REWARDS_URL", "/free-coins",
               QString(R"({"leftToWatch":%1,"dailyLimit":5,"reward":3,"resetDate":"%2"})")
                   .arg(left)
                   .arg((backend.now() + Engine::TimeSpan::fromSeconds(resetIn)).toString())
                   .toUtf8());
    };
    // No answer gives -1, so a subscriber that was never called would show up in the checks.
    int left = -1;
    Engine::Slot slot;
    const auto askedWithin = [&](double seconds) {
        const int before = backend.countRequests("GET", "REWARDS_URL", "/free-coins");
        pass(seconds);
        return backend.countRequests("GET", "REWARDS_URL", "/free-coins") - before;
    };
    tell(2, 5);
    slot = rewards->CoinsAdsConfig().subscribe([&](const auto& config) { left = config->LeftToWatch; });
    pass(300);
    EXPECT_EQ(left, 2);
    // With 5 of 5 left nothing can come back, so once this answer has been read the requests stop,
    // although the reset lies 300 s in the past.
    tell(5, -300);  // the next count's end is named with its first video
    pass(121);
    EXPECT_EQ(left, 5);
    EXPECT_EQ(askedWithin(300), 0);

    // No videos are left, but the reset is 25 * 3600 = 90000 s old, more than a day, and such a
    // count is not asked for again. It has to be fetched by hand, because the full count before it
    // had ended the automatic requests.
    tell(0, -25 * 3600);
    finish(rewards->GetCoinsForAdsConfig({}));
    EXPECT_EQ(askedWithin(300), 0);
}

TEST_F(RewardServices, TheInventoryIsOrderedByExpiryAndAFailedKindStays)
{
    // The hour needs two digits, as arg() does not pad: 9 would give T9:00:00Z.
    const auto card = [](const char* id, const char* kind, int hour) {
        return QString(R"({"id":"%1","kind":"%2","usesLeft":1,"expiresAt":"2024-05-02T%3:00:00Z"})")
            .arg(id, kind)
            .arg(hour);
    };
    // Replaces all the cards that the player holds at the backend. The inventory service sees
    // nothing of it until it loads again.
    const auto hold = [&](const QStringList& cards) {
        ASSERT_EQ(backend.command("set player/cards [" + cards.join(',') + ']'), "ok");
    };
    hold({card("travel", "travel", 11), card("u12", "upgrade", 12), card("u11", "upgrade", 11),
          card("print", "printing", 10)});
    auto* const inventory = service<Game::IInventoryService>();
    QStringList ids;
    Engine::Slot slot;
    slot = inventory->Cards().subscribe([&](const auto& cards) {
        ids.clear();
        for (const auto& one : cards)
            ids += one->Id;
    });

    // Whoever listens gets all kinds, whatever is asked for.
    ASSERT_TRUE(finish(inventory->GetUpgrades({})));
    pass(0.5);
    // The hours are 10, 11, 11 and 12. At the tie the upgrade comes before the travel card,
    // although the travel card was put in first.
    EXPECT_THAT(ids, ElementsAre("print", "u11", "travel", "u12"));
    hold({card("late print", "printing", 13)});
    finish(inventory->GetFreePrinting({}));
    // Only the printing kind was read again. The other three cards stay listed though the backend
    // no longer has them.
    EXPECT_THAT(ids, ElementsAre("u11", "travel", "u12", "late print"));
    fail("UPGRADES_URL/cards", 9);  // it is asked for again at once
    finish(inventory->GetCards({}));
    // The travel cards were read successfully and there are none, so that card goes. The read of
    // the upgrades failed, so u11 and u12 stay.
    EXPECT_THAT(ids, ElementsAre("u11", "u12", "late print"));
}

TEST_F(RewardServices, EveryFetchedChestIsPublishedAndEveryKindOfRewardIsRead)
{
    auto* const chests = service<Game::IChestsService>();
    QStringList heard;
    Engine::Slot slot;
    slot = chests->Chest().subscribe([&](const auto& chest) { heard += chest->Id; });
    const auto chest = resultOf(chests->GetChest({})).Content.value();
    finish(chests->GetChest({}));
    fail("CHESTS_URL", 2);
    finish(chests->GetChest({}));
    finish(chests->GetChest({}));
    // Two fetches succeeded and two failed. The same chest is published again when it is fetched
    // again, and a failure publishes nothing.
    EXPECT_THAT(heard, ElementsAre(chest->Id, chest->Id));

    std::set<CardType> kinds;
    // Each round empties one chest, the first card for free and the later ones at the advert cost,
    // and then moves the backend's clock on by four hours.
    for (int round = 0; round < 3; ++round) {
        const auto next = resultOf(chests->GetChest({})).Content.value();
        const char* cost = "free-cost";
        for (const QString& id : next->HiddenRewards.value()) {
            kinds.insert(resultOf(chests->CollectReward(next->Id, id, cost, {})).Content.value()->Type);
            cost = "watch-ad-cost";
        }
        backend.advance(4 * 3600);
    }
    // The sandbox's chests hold no such card.
    answer("POST", "CHESTS_URL", "/multi/{chestId}", R"({"type":"chest-expiry-card","duration":"P3D"})");
    kinds.insert(resultOf(chests->CollectReward(chest->Id, "r", {}, {})).Content.value()->Type);
    // Six kinds come from the sandbox's chests, and the chest expiry card answered by hand is the
    // seventh.
    EXPECT_EQ(kinds.size(), 7u);

    answer("POST", "CHESTS_URL", "/multi/{chestId}", R"({"type":"pony"})");
    TestSupport::expectLog("Collect chest content is null!");
    const auto unknown = resultOf(chests->CollectReward(chest->Id, "r", {}, {}));
    // An unknown type is no error of the request: the result has no error code but also no
    // content, so callers have to check both.
    EXPECT_TRUE(unknown.HasNoErrors() && !unknown.Content);
    // A cost that is not given is sent as an explicit null instead of being left out.
    EXPECT_EQ(backend.arrivals("CHESTS_URL").last().request.body, R"({"rewardId":"r","claimCost":null})");
}

TEST_F(RewardServices, PromotedCasesFollowTheirPrioritiesAndSlots)
{
    using namespace Game::Lootboxes;
    auto* const lootboxes = service<Game::ILootboxesService>();
    // Waits for the fetch and then returns the first value that the published list gives, so the
    // groups have passed through the service's own ordering.
    const auto promote = [&](const QByteArray& groups) {
        answer("GET", "LOOTBOXES_URL", "/promoted", groups);
        finish(lootboxes->GetPromotedLootboxes({}));
        return resultOf(Engine::firstOf(lootboxes->PromotedLootboxes()));
    };
    // The IDs are single letters, so the joined string shows both the order and what is left out.
    const auto idsOf = [](const QList<LootboxBundle>& bundles) {
        QString ids;
        for (const LootboxBundle& bundle : bundles)
            ids += bundle.Id;
        return ids;
    };

    const auto groups =
        promote(R"([{"slot":"both","bundlePriorities":["b","a"],"bundles":[{"id":"c"},{"id":"a"},{"id":"b"}]},
        {"slot":"Bank","bundlePriorities":["d"],"bundles":[{"id":"d"}]},
        {"slot":"popup","bundlePriorities":["e"],"bundles":[{"id":"e"}]}])")
            .value();
    // The priorities put b before a. The bundle c has none and goes last, and the two lists below
    // leave it out. From the group whose slot is written Bank, d appears in neither of them.
    EXPECT_EQ(idsOf(groups[0].Bundles), "bac");
    EXPECT_EQ(idsOf(listedLootboxes(groups, PromotedLootboxData::SlotTypes::Bank)), "ba");
    EXPECT_EQ(idsOf(lootboxesForPopUp(groups)), "bae");
    // Without priorities, a popup group offers only its first bundle.
    EXPECT_EQ(idsOf(lootboxesForPopUp(promote(R"([{"slot":"popup","bundles":[{"id":"x"},{"id":"y"}]}])").value())),
              "x");
    EXPECT_TRUE(promote("[]")->isEmpty());

    const int asked = backend.countRequests("GET", "LOOTBOXES_URL", "/config");
    promote("[]");
    EXPECT_TRUE(lootboxes->LootboxesConfig());
    // The config is already known from the earlier fetches, so a further promotion must not ask
    // for it again.
    EXPECT_EQ(backend.countRequests("GET", "LOOTBOXES_URL", "/config"), asked);
}

TEST_F(RewardServices, AChestHoldsOnlyWhatWasSent)
{
    using Wire = Server::Lootboxes::LootboxReward;
    Wire wire{
        "box",
        {{{.Coins = 0}, {.PremiumShares = 3, .FreeUpgradeCard = {{2, "P1D"}}, .PrintingCard = {{{}, "never", {}}}}}},
        "tower"};
    const auto chests = service<Game::ILootboxesService>()->ToLootboxReward(wire).value().Rewards;
    // Amount() counts kinds of reward, not pieces. Coins that are present with the value 0 make 1,
    // while 3 shares, 2 upgrades and a printing card make 3.
    EXPECT_EQ(chests[0].Amount(), 1);
    EXPECT_EQ(chests[1].Amount(), 3);
    EXPECT_EQ(chests[1].PremiumVenue.value().VenueId, "tower");
    EXPECT_EQ(chests[1].FreeUpgrade.value().Duration.totalHours(), 24);
    // An unreadable duration becomes zero and does not drop the card, whereas P1D above is read as
    // 24 hours.
    EXPECT_EQ(chests[1].SharePrinting.value().Duration.ticks(), 0);

    wire.VenueId.clear();
    TestSupport::expectLog("venue ID is missed");
    // Premium shares need their venue. Without its ID only that reward is left out, and the
    // conversion still gives a value.
    EXPECT_FALSE(service<Game::ILootboxesService>()->ToLootboxReward(wire).value().Rewards[1].PremiumVenue);
}

TEST(RewardChances, FollowTheWeights)
{
    using namespace Game::Lootboxes;
    const ExpectedRewards premium{.PremiumShares = 1};
    // Coins that are set to 0 still count as a coin prize, because presence decides and not the
    // amount.
    const ExpectedRewards coins{.Coins = 0};
    const ExpectedRewards coinsAndCards{
        .Coins = 5, .InstantTravelCard = AgentTravelReward(), .FreeUpgradeCard = FreeUpgradeReward()};
    struct Case {
        QList<Loadout> loadouts;
        std::array<int, 3> premiumCoinsCard;
    };
    // A loadout counts for every prize it holds, so the three percentages may add up to more than
    // 100. In the first case the weights sum to 8: premium 1/8 = 12.5 gives 12, coins (3 + 4)/8 =
    // 87.5 gives 88, and cards 4/8 give 50. A loadout without expected rewards still adds to the
    // sum, so 1 of 4 gives 25. A sum of zero gives zeros.
    const Case cases[] = {
        {{{1, premium}, {3, coins}, {4, coinsAndCards}}, {12, 88, 50}},  // halves go to the even neighbour
        {{{1, premium}, {999, coins}}, {0, 100, 0}},
        {{{1, premium}, {3, std::nullopt}}, {25, 0, 0}},
        {{{0, premium}, {0, coins}}, {0, 0, 0}},
        {{}, {0, 0, 0}},
    };
    for (const Case& one : cases) {
        // The leading colons are needed because Game::Lootboxes, opened above, has a Rewards of
        // its own.
        const auto chances = ::Rewards::RewardChances::Of(one.loadouts);
        EXPECT_EQ((std::array{chances.Premium.Percent, chances.Coins.Percent, chances.PrizeCard.Percent}),
                  one.premiumCoinsCard);
    }
}

TEST(LevelUnlocks, AreThoseAboveTheOldLevelUpToTheNewOneEachOnce)
{
    Core::Config balance;
    balance.FeatureLock.emplace();
    for (const auto& [name, level] : {std::pair("late", 6), {"new", 5}, {"old", 3}})
        balance.FeatureLock->Features.insert(name, {name, level});
    balance.Levels.emplace().Id = {{.Level = 3, .CategoriesUnlocked = {"bar"}},
                                   {.Level = 4, .CategoriesUnlocked = {"zoo", "unknown"}},
                                   {.Level = 5, .CategoriesUnlocked = {"cafe", "zoo"}}};
    balance.Categories.emplace().Id = {{.NameID = "bar"}, {.NameID = "cafe"}, {.NameID = "zoo"}};

    // The old level is excluded and the new one included, so levels 4 and 5 count. That drops old
    // and bar at level 3 and late at level 6.
    const auto unlocks = Rewards::LevelUnlocks::Between(balance, 3, 5);
    EXPECT_THAT(unlocks.Features, ElementsAre("new"));
    // Of the four names unlocked at levels 4 and 5, the unknown one has no category and zoo
    // appears twice, which leaves two. They keep the order of the levels, zoo before cafe, not
    // that of the category list.
    ASSERT_EQ(unlocks.Categories.size(), 2);
    EXPECT_EQ(unlocks.Categories[0].NameID, "zoo");
    EXPECT_EQ(unlocks.Categories[1].NameID, "cafe");
}

}  // namespace
