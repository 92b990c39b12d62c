/*
 * Drives the reward popups, cards and buttons as a player would, by presses, taps and holds,
 * against the same kind of scripted backend. A shared fixture signs in and offers the helpers; the
 * fixtures derived from it bring a chest to its first pick, offer inventory cards in a panel, or
 * deliver lootboxes. A test scripts the backend, acts, lets animations and answers run by passing
 * time, and then looks at pictures, texts, open popups, requests and analytics events. The waiting
 * times matter, since many checks look at a state between a press and its answer.
 */
#include "core/cache/cache_service.h"
#include "core/session/touches.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "game/map/nft_service.h"
#include "game/map/venues_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/chests_service.h"
#include "game/rewards/inventory_service.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_sdk.h"
#include "portfolio/certificates/certificate_popup.h"
#include "rewards/cards/card_factory.h"
#include "rewards/chests/chest_reward_popup.h"
#include "rewards/chests/chest_reward_popup_base.h"
#include "rewards/inventory/inventory_controller.h"
#include "rewards/inventory/inventory_usable_popup.h"
#include "rewards/lootboxes/cards/show_all_rewards_step.h"
#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"
#include "rewards/lootboxes/promotion/open_promoted_lootboxes_button.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "rewards/popups/level_up_popup.h"
#include "rewards/popups/reward_popup.h"
#include "tests/support/player_screens_test.h"
#include "ui/locale/localization_manager.h"

#include <gmock/gmock.h>

namespace {

using Server::CardType;
using Rewards::LootboxRewardPopUp;
using testing::ElementsAre;
using Game::PopupIdentifier;

class RewardViews : public PlayerScreensTest {
protected:
    // The events are forgotten last, after the sign-in and the start of the adverts have had time
    // to report theirs, so countEvents() sees only what the test itself causes.
    RewardViews()
    {
        signIn();
        Platform::AdMediationService::Init({});
        pass(0.1);
        Platform::AnalyticsSdk::Instance().Forget();
    }

    // A task that does not finish is reported but does not stop the helper, and a result without
    // content makes value() fail.
    template <class T>
    auto contentOf(const Engine::Task<T>& task)
    {
        EXPECT_TRUE(finish(task));
        return task.result().Content.value();
    }
    // Builds the popup's own payload type from the arguments and shows it through the navigator.
    // The cast gives null for a popup of another type. Tests keep the reference because it turns
    // false once the popup has gone, which is how they see it close.
    template <class T, class... Arguments>
    Engine::Ref<T> open(int id, const Arguments&... arguments)
    {
        return dynamic_cast<T*>(navigator().EnqueuePopup(id, std::make_shared<typename T::Payload>(arguments...)));
    }
    // Adds the imports, so that a test writes only the component itself.
    template <class T>
    T* place(const QByteArray& text)
    {
        return make<T>("import Rewards\nimport Rewards.Layouts\n" + text);
    }
    void order(const QString& line) { ASSERT_EQ(backend.command(line), "ok"); }
    // Lets the next matching request fail with a 404. The expected log text stops after the 4, so
    // it fits any status in the four hundreds.
    void refuseOnce(const char* call)
    {
        order(QString("fail %1 404 times 1").arg(call));
        TestSupport::expectLog("Request response code is: 4");
    }
    // Clicks only a button that a player could use. The assertion leaves this helper and not the
    // test, so later lines still run after a failure. With seconds of 0 the caller sees the state
    // right after the click.
    void press(Engine::Button* button, double seconds = 0.1)
    {
        ASSERT_TRUE(button->isLive() && button->isUsable());
        button->click();
        pass(seconds);
    }
    // Stays a little longer than the video lasts, so that the reward for watching it has arrived
    // on return.
    void watch(const UI::AdButton* button) { press(button->Button(), Platform::AdSdk::VIDEO_SECONDS + 0.5); }
    static int countEvents(const char* name)
    {
        return int(std::ranges::count(Platform::AnalyticsSdk::Instance().Events(), name,
                                      &Platform::AnalyticsSdk::Event::name));
    }
    // Finds cards of one class only, so other things in the same container are not in the list.
    static QStringList picturesOf(const Engine::Behaviour* cards)
    {
        QStringList names;
        for (const auto* card : cards->getAllBelow<Rewards::LootboxRewardCard>())
            names += card->cardImage->get<Engine::Image>()->sprite().name;
        return names;
    }
};

// --- The chest of the map

class ChestPicking : public RewardViews {
protected:
    // Fetches a chest, opens its popup and taps it open, so each test starts with the cards laid
    // out and the first, free pick still to be made. The waits let the popup and then the chest
    // finish their animations.
    ChestPicking()
    {
        popup = open<Rewards::ChestRewardPopup>(
            PopupIdentifier::ChestRewardPopup, contentOf(service<Game::IChestsService>()->GetChest({})), QPointF(),
            "Bundles/assets_chests/chest_closed", "Bundles/assets_chests/chest_opened");
        stage = popup->pickStage;
        pass(0.6);
        tapAt({540, 1000});
        pass(1.1);
    }

    // Looked up anew on each call, since a picked card moves to the claim stage and another one
    // becomes the first.
    Engine::Button* firstCard() { return stage->chestRewardsParent->getBelow<Rewards::ChestRewardCard>()->button; }
    // Takes one card all the way through. Afterwards the next pick has a price, and the prompt
    // with the advert and coin buttons is up.
    void pickAndClaim()
    {
        press(firstCard(), 1.1);
        press(stage->claimStage->claimButton, 5);
    }
    // Fetches of the chest go to the same service, so only the POST requests count as picks. At
    // least one pick must have been made.
    QByteArray lastPick()
    {
        auto picks = backend.arrivals("CHESTS_URL");
        picks.removeIf([](const auto& arrival) { return arrival.method != "POST"; });
        return picks.last().request.body;
    }

    Engine::Ref<Rewards::ChestRewardPopup> popup;
    Rewards::PickRewardChestStage* stage = nullptr;
};

TEST_F(ChestPicking, AFailedPickRestoresTheCardsAndKeepsTheWatchedAdvert)
{
    pickAndClaim();
    // The free pick is spent, so the cards stay locked until the next one is paid for.
    EXPECT_FALSE(firstCard()->isInteractable());
    watch(stage->adButton);
    // Marks all data as out of date, as a return to the game does. The advert already watched must
    // survive the reload that follows.
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);  // back in the game
    pass(1);

    // The trailing slash aims the refusal at the pick, not at the fetch of the chest.
    refuseOnce("CHESTS_URL/multi/");
    press(firstCard(), 0.5);
    // The prompt stays hidden because the advert has not been used up by the refused pick.
    EXPECT_FALSE(stage->buttonsParent->isLive());
    pickAndClaim();
    // The second attempt still pays with the advert, and no other video was watched in between.
    EXPECT_TRUE(lastPick().contains("watch-ad-cost"));
    EXPECT_EQ(stage->PickedCards->size(), 2u);
    EXPECT_TRUE(stage->buttonsParent->isLive());
}

TEST_F(ChestPicking, ACardWhoseAnswerWasLostIsNotOfferedAgain)
{
    const QString chestId = stage->CurrentChest->Id;
    // Claims the first card behind the popup's back, as if the answer to its pick had been lost.
    // The popup's own pick of it is then refused.
    finish(service<Game::IChestsService>()->CollectReward(chestId, "reward-0", "free-cost", {}));
    TestSupport::expectLog("Request response code is: 4");
    press(firstCard(), 0.5);
    // The card that was already claimed leaves the table, and since the free pick went with it,
    // the prompt for a paid one appears.
    EXPECT_EQ(stage->chestRewardsParent->childObjects().size(), 2u);
    EXPECT_TRUE(stage->buttonsParent->isLive());
}

TEST_F(ChestPicking, ACardOfAnUnknownKindStaysCoveredAndIsKept)
{
    // The claim is stored at the backend as well as given in the answer, so a later fetch of the
    // chest tells of the same unknown card.
    order(R"(set player/chestClaims [{"id":"reward-0","type":"pet","value":3}])");
    answer("POST", "CHESTS_URL", "/multi/{chestId}", R"({"type":"pet","value":3})");
    TestSupport::expectLog("Collect chest content is null!");
    press(firstCard(), 1.1);
    const auto* const card = stage->claimStage->claimRewardSpot->getBelow<Rewards::ChestRewardCard>();
    ASSERT_TRUE(card);
    // With nothing to show for the kind, the card keeps its back turned up.
    EXPECT_EQ(shown(card->loader), "card_random_reverse");
    press(stage->claimStage->claimButton, 5);
    // The unknown card still counts as picked after the claim, so it is not offered once more.
    EXPECT_EQ(stage->PickedCards->size(), 1u);
}

TEST_F(ChestPicking, TooFewCoinsLeadToTheBankAndPayingKeepsThePrompt)
{
    pickAndClaim();
    order("set player/balance/coins 2");
    // The popup goes by the balance the client holds, so a change at the backend has to be fetched
    // before the press.
    finish(service<Game::IPlayerService>()->UpdateBalance({}));
    press(stage->coinsButton);
    // Two coins do not cover the price, so the press opens the bank and does not pay.
    ASSERT_TRUE(navigator().HasPopup(PopupIdentifier::BankPopup));
    navigator().CurrentPopupReference()->Close();

    order("set player/balance/coins 50");
    finish(service<Game::IPlayerService>()->UpdateBalance({}));
    press(stage->coinsButton, 1);
    // Now 50 coins cover it: the text asks for a card to be tapped, and the cards can be pressed
    // again.
    EXPECT_EQ(stage->openText->Key(), "pick_reward_chest_tap_to_open_label");
    EXPECT_TRUE(firstCard()->isInteractable());
}

TEST_F(ChestPicking, ClosingDuringAPickShowsWhatWasClaimedAndIgnoresTheLateAnswer)
{
    pickAndClaim();
    watch(stage->adButton);
    // The answer takes 2 s and the popup is closed 0.1 s after the press. The 3 s that follow
    // include its arrival, which must not add a card to the preview.
    order("delay CHESTS_URL/multi/ 2");
    press(firstCard());
    press(popup->closeButton, 3);

    // This local hides the helper shown() for the rest of the test.
    const auto shown = popup->previewStage->getAllBelow<Rewards::ChestRewardCard>();
    ASSERT_EQ(shown.size(), 1u);
    EXPECT_EQ(shown[0]->cardImage->alpha(), 1);
    EXPECT_TRUE(popup->closeButton->isLive());
    // The preview is left alone here, and the popup closes by itself.
    pass(7.1);
    EXPECT_FALSE(popup);
}

TEST_F(ChestPicking, APickThatIsBookedAfterThePopupHasClosedIsFetched)
{
    // As the map does beneath the popup.
    Engine::Owner owner;
    service<Game::IChestsService>()->Chest().subscribe([](const auto&) {}).until(&owner);
    service<Game::IInventoryService>()->Cards().subscribe([](const auto&) {}).until(&owner);
    order("delay CHESTS_URL/multi/ 2");
    press(firstCard());
    press(popup->closeButton, 1);
    // Nothing had been claimed yet, so there is no preview and the popup is gone within a second.
    ASSERT_FALSE(popup);
    const auto fetches = [&] {
        return std::pair(backend.countRequests("GET", "CHESTS_URL", "/multi"),
                         backend.countRequests("GET", "UPGRADES_URL", "/cards"));
    };
    // Counted after the popup has closed, so that only the requests caused by the late answer make
    // a difference: one for the chest and one for the cards.
    const auto [chests, cards] = fetches();
    pass(2);
    EXPECT_EQ(fetches(), std::pair(chests + 1, cards + 1));
}

TEST_F(ChestPicking, TheNextPriceIsAskedForUntilItIsKnown)
{
    press(firstCard(), 1.1);
    // The pick has already been answered at this point, so the refusal hits the fetch that should
    // bring the next price.
    refuseOnce("CHESTS_URL/multi");
    // The wait is longer than in pickAndClaim(), because the price comes only with a repeated
    // request.
    press(stage->claimStage->claimButton, 9);
    EXPECT_TRUE(stage->buttonsParent->isLive());
}

TEST_F(ChestPicking, AChestOpenedAfterAFailedFetchCanStillBePicked)
{
    // Keeps the chest object as a marker on the map would, because the fetch refused next brings
    // no newer one.
    const Game::ChestPtr onTheMarker = stage->CurrentChest;
    refuseOnce("CHESTS_URL/multi");
    press(popup->closeButton, 1);

    popup = open<Rewards::ChestRewardPopup>(PopupIdentifier::ChestRewardPopup, onTheMarker, QPointF(),
                                            "Bundles/assets_chests/chest_closed", "Bundles/assets_chests/chest_opened");
    ASSERT_TRUE(popup);
    stage = popup->pickStage;
    pass(0.6);
    tapAt({540, 1000});
    pass(1.6);
    // No card was taken before the popup was closed, so the old object must still allow the free
    // pick.
    EXPECT_TRUE(firstCard()->isInteractable());
}

TEST_F(ChestPicking, ItClosesWhenTheChestExpires)
{
    // Moves the client's clock ahead by exactly the time the chest has left. The popup then has
    // about a second to notice.
    Core::TimeService::delta = (stage->CurrentChest->ExpiresAt.toUtc() - Core::TimeService::UtcNow()).totalSeconds();
    pass(1.1);
    EXPECT_FALSE(popup);
}

TEST_F(RewardViews, AChallengeChestOpensAndShowsAllButShares)
{
    // This popup is built from markup and not by the navigator, so the test has to call
    // OnInstantiated() itself before any tap.
    auto* const popup = place<Rewards::ChestRewardPopupBase>(
        R"(ChestRewardPopupBase { caseArea: chest; titleText: title.text; closeButton: close
        Backdrop { id: dim; alpha: 0 } ChestArea { id: chest; background: dim; bottomTextTrigger: tap }
        TapArea { id: tap } StageTitle { id: title } StageCloseButton { id: close } AllRewardsStep {} stretch: true })");
    popup->OnInstantiated(std::make_shared<Game::ChestRewardBasePayload>("assets_challenges", "challenge_open_chest",
                                                                         "challenge_locked_chest", "chest", QPointF()),
                          20);
    pass(0.6);
    tapAt({540, 1000});
    EXPECT_EQ(shown(popup->caseArea->chestTextureBundleLoader), "challenge_open_chest");

    using Extras = Game::QuestsChallenges::Extras;
    // Four rewards, of which the shares and the one without extras are left out. The 500 coins and
    // the printing card remain.
    const Game::QuestsChallenges::ChallengeCheckpoint checkpoint{
        .CheckPointRewards = {{{}, Extras{.Amount = 500, .Type = "grant-currency", .Currency = "coin"}},
                              {{}, Extras{.Type = "grant-shares", .Currency = "coin"}},
                              {{}, std::nullopt},
                              {{}, Extras{.Type = "grant-printing-card", .Duration = "P1D"}}}};
    popup->getBelow<Rewards::ShowAllRewardsStep>()->Init(checkpoint, "Daily");
    EXPECT_THAT(picturesOf(popup), ElementsAre("card_coin_01", "card_freePrintShares"));
    // One event for each card shown. This must hold before the last event is read below, and that
    // event belongs to the printing card.
    ASSERT_EQ(countEvents("tasks_open_chest"), 2);
    EXPECT_EQ(std::get<qint64>(*Platform::AnalyticsSdk::Instance().Events().last().Find("printing_card")), 1);
}

// --- Popups

TEST_F(RewardViews, RewardsAreShownOneAfterAnotherByEitherButton)
{
    using namespace Game;
    const RewardPayload texts{
        .TitleKey = "reward_popup_header", .LabelText = "<B>ADA</B>", .ButtonTextKey = "action_claim"};
    const auto popup = open<::Rewards::RewardPopup>(
        PopupIdentifier::RewardPopup,
        QList<RewardPayload>{CurrencyPayload(texts, RewardType::Coins, 1500), SkillPayload(texts, "Lawyer")});
    EXPECT_EQ(popup->amountText->text(), UI::StringUtils::IconCoins + "1500");
    // The markup must appear as typed, because the label contains text that a player chose.
    EXPECT_EQ(popup->labelText->shownText(), "<B>ADA</B>") << "a friend's name";
    // The popup is still open, so this reward joins its queue and no second popup appears. The
    // presses below then go from the coins to the skill and on to the printing card, whose 26
    // hours read 1d 2h.
    open<::Rewards::RewardPopup>(PopupIdentifier::RewardPopup,
                                 QList<RewardPayload>{PrintSharesPayload(texts, Engine::TimeSpan::fromHours(26))});
    press(popup->closeButton);
    EXPECT_EQ(shown(popup->icon), "card_skill_lawyer");
    press(popup->claimButton);
    EXPECT_EQ(popup->amountText->text(), "1d 2h");
    press(popup->closeButton);
    EXPECT_FALSE(popup);

    // Without a payload there is nothing to show, so the navigator gives no popup back.
    TestSupport::expectLog("Data to show is null");
    EXPECT_FALSE(navigator().EnqueuePopup(PopupIdentifier::RewardPopup));
}

TEST_F(RewardViews, ALevelIsClaimedOrDoubledButNeverBoth)
{
    order("set player/leastLevel 2");
    const auto popup = open<Rewards::LevelUpPopup>(PopupIdentifier::LevelUpPopup,
                                                   contentOf(service<Game::IRewardsService>()->GetLevelUp({})));
    pass(0.2);
    refuseOnce("REWARDS_URL/levelup/claim");
    press(popup->claimButton, 1);
    // The refused claim leaves the popup open with its button usable, so the player can try again.
    ASSERT_TRUE(popup);

    // No time passes, so both buttons are seen while the claim is under way. Both have to be
    // locked, or the level could be claimed and doubled.
    press(popup->claimButton, 0);
    EXPECT_FALSE(popup->claimButton->isUsable() || popup->doubleRewardButton->Button()->isUsable());
    pass(1);
    EXPECT_FALSE(popup);
    // Two claims were sent, but only the one that succeeded is reported.
    EXPECT_EQ(countEvents("level_up"), 1);
}

// --- Cards

TEST_F(RewardViews, CardsSayWhatTheyGive)
{
    using namespace Game;
    // Builds the front as a card would show it: the translation of its key run through its
    // transformation, then the line for the time left, which is empty if there is none.
    const auto says = [](const Game::Reward& reward) {
        const auto front = ::Rewards::CardFactory::CreateRewardCard("id", reward)->GetFront();
        return QStringList{front.Transformation(UI::LocalizationManager::Translations().GetTranslation(front.Info.Key)),
                           front.Expiration.Key};
    };
    // Coins are written out in full, while 12340 in cash is shortened to 12.34K. Printing(2, 25,
    // ...) gives two cards of 25 free shares each. A duration that cannot be read, such as the one
    // of the upgrade, leaves the time line empty.
    EXPECT_THAT(says(Currency(CardType::COINS, 12000)), ElementsAre(UI::StringUtils::IconCoins + " 12000", ""));
    EXPECT_THAT(says(Currency(CardType::CASH, 12340)), ElementsAre(UI::StringUtils::IconCash + " 12.34K", ""));
    EXPECT_THAT(says(Printing(2, 25, "P1DT2H")), ElementsAre("2 × " + UI::StringUtils::IconShares + "25 free",
                                                             UI::StringUtils::IconTimeDown + " 1d 2h"));
    EXPECT_THAT(says(FreeUpgrade(3, "a while")), ElementsAre("3 × free upgrade", ""));
}

class CardUse : public RewardViews {
protected:
    // Cards named by the seconds that they have left.
    void hold(std::initializer_list<int> secondsLeft)
    {
        QStringList cards;
        for (const int seconds : secondsLeft) {
            cards += QString(R"({"id":"%1","kind":"upgrade","usesLeft":1,"expiresAt":"%2"})")
                         .arg(seconds)
                         .arg((backend.now() + Engine::TimeSpan::fromSeconds(seconds)).toString());
        }
        order("set player/cards [" + cards.join(',') + ']');
        // Loads the new cards into the inventory at once, so the panel is up to date when hold()
        // returns.
        finish(inventory->GetCards({}));
    }
    // Each use starts a new answer and returns its task. The panel then waits until the test calls
    // answer.set(), which lets a test act while a use is still open.
    void offer()
    {
        controller.Set({.Type = CardType::FREE_UPGRADE, .Transform = slot, .ClaimedCallback = [this](auto) {
                            return (answer = {}).task();
                        }});
    }
    // Null while the controller has no card to offer, so tests use it as a check too.
    Rewards::InventoryUsablePopup* panel() { return slot->getBelow<Rewards::InventoryUsablePopup>(); }

    Game::IInventoryService* const inventory = service<Game::IInventoryService>();
    Engine::Behaviour* const slot = make("Node { width: 900; height: 168 }");
    Rewards::InventoryController controller;
    Engine::TaskSource<bool> answer;
};

TEST_F(CardUse, ThePickedCardIsOfferedAndItsUseIsConfirmedThoughThePanelIsGone)
{
    hold({});
    offer();
    EXPECT_FALSE(panel());

    hold({100, 200});
    // The offer made without cards still stands: the panel appears when cards arrive, without
    // another call of offer().
    EXPECT_TRUE(panel());
    controller.Close();
    pass(0.1);
    Engine::Slot listening;
    // A new subscriber hears the present cards at once, and they are ordered by expiry, so
    // cards[1] is the one named 200.
    listening = inventory->Cards().subscribe([&](const auto& cards) {
        inventory->PickCard({{cards[1], CardType::FREE_UPGRADE}});
    });
    // Has to end before the next hold(), which leaves a single card: the callback would then read
    // cards[1] beyond the end.
    listening.clear();
    hold({100});
    offer();
    EXPECT_EQ(panel()->Card->Id, "100");  // the picked one was spent elsewhere
    controller.Close();
    pass(0.1);
    hold({100, 200});
    offer();
    // With 200 back in the inventory it is offered again although 100 expires sooner, so the pick
    // outlived its absence.
    EXPECT_EQ(panel()->Card->Id, "200");

    press(panel()->freeClaimButton);
    // While the answer is open the button is locked, and the pick is already given up.
    EXPECT_FALSE(panel()->freeClaimButton->isUsable() || inventory->Card());
    answer.set(false);
    EXPECT_FALSE(navigator().HasPopup(PopupIdentifier::InventoryUsedPopup));

    // The refused use has unlocked the button; press() checks that it is usable.
    press(panel()->freeClaimButton);
    // Empties the inventory while the second use is open, which removes the panel before its
    // answer arrives.
    hold({});
    pass(0.1);
    EXPECT_FALSE(panel());
    answer.set(true);
    EXPECT_TRUE(navigator().HasPopup(PopupIdentifier::InventoryUsedPopup));
}

TEST_F(CardUse, ALoadThatIsGivenUpTakesNoCardAway)
{
    hold({100});
    order("delay UPGRADES_URL/cards 2");
    Engine::CancellationSource visit;
    const auto load = inventory->GetCards(visit.token());
    // Half a second is within the delay of 2 s, so the load is cancelled before it has an answer.
    // The card held before must stay.
    pass(0.5);
    visit.cancel();
    finish(load);
    offer();
    EXPECT_TRUE(panel());
}

TEST_F(CardUse, ATravelCardThatEndsAJourneyIsSentOnceAndDoesNotStayPicked)
{
    auto* const agent = service<Game::IAgentService>();
    finish(agent->PostDispatchAgent({48.8, 2.3}, std::nullopt, {}));
    finish(agent->PostDispatchAgent({49.8, 2.3}, std::nullopt, {}));
    // After the second dispatch the agent is under way, so there is a journey for the card to end.
    ASSERT_TRUE(agent->AgentState().value()->IsTraveling());
    const auto card = std::make_shared<Game::Agent::AgentTravelCard>();
    // The backend knows no card with this ID, so it refuses the use.
    card->Id = "used up";
    inventory->PickCard({{card, card->Type()}});
    TestSupport::expectLog("Request response code is: 4");
    // Each round makes a new card object, so the guard against a double tap cannot rely on the
    // state of a single one.
    for (int tap = 0; tap < 2; ++tap)
        dynamic_cast<Game::IUsable&>(*Rewards::CardFactory::CreateUsableCard(card->Id, card)).Use();
    pass(1);
    EXPECT_EQ(backend.countRequests("POST", "AGENT_V1_URL", "/cards"), 1);
    // The pick is dropped although the use was refused.
    EXPECT_FALSE(inventory->Card());
}

TEST_F(CardUse, AnExpiredCardGivesWayToTheNext)
{
    hold({2, 100});
    offer();
    // The first card had 2 s left, so after 4 s the panel must have moved on by itself.
    pass(4);
    EXPECT_EQ(panel()->Card->Id, "100");
}

TEST_F(CardUse, TheInventoryAsksEverMoreSlowlyAboutACardThatOutlivesItsExpiry)
{
    hold({100});
    // The client's clock runs 200 s ahead, so the card with 100 s left looks expired to it while
    // the backend goes on listing it.
    Core::TimeService::delta = 200;
    auto* const screen = place<UI::ScreenCanvas>("InventoryScreen {}");
    screen->OnWillEnter({});
    screen->OnEnter({});
    pass(0.1);
    const int before = backend.countRequests("GET", "UPGRADES_URL", "/cards");
    pass(12);
    // Two requests in 12 s show that the screen does ask again, but not at a steady short
    // interval.
    EXPECT_EQ(backend.countRequests("GET", "UPGRADES_URL", "/cards") - before, 2);
}

// --- Lootboxes

class LootboxViews : public RewardViews {
protected:
    // Takes the player's first venue, so that its ID, picture and shares are known to the tests
    // that need a real one.
    LootboxViews()
    {
        contentOf(service<Game::IVenuesService>()->SendGetNearby({51.5074, -0.1278}, {}));
        record = contentOf(service<Game::INFTService>()->GetAllVenues({})).first();
    }

    Engine::Ref<LootboxRewardPopUp> deliver(const QList<Game::Lootboxes::Rewards>& chests)
    {
        return open<LootboxRewardPopUp>(PopupIdentifier::LootboxRewardPopup,
                                        Game::Lootboxes::LootboxReward{"sold out", chests, record.VenueID});
    }
    // Sends the press and the release as separate events, because the time between them decides.
    // The wait afterwards lets the step that follows appear.
    void holdFor(const Engine::Behaviour* button, double seconds)
    {
        button->get<Engine::PointerDownReceiver>()->onPointerDown({});
        pass(seconds);
        button->get<Engine::PointerUpReceiver>()->onPointerUp({});
        pass(1.5);
    }

    Game::NFT::Venue record;
};

TEST_F(LootboxViews, OnlyAFullHoldOpensAllAndKindsKeepTheirOrder)
{
    using namespace Game::Lootboxes;
    const Game::Lootboxes::Rewards everything{CurrencyReward(),
                                              CurrencyReward{CurrencyReward::CurrencyType::Influence},
                                              PremiumVenueReward{record.VenueID, 2},
                                              SkillReward{"Lawyer", 1},
                                              VenueReward{"never loaded", 1},
                                              AgentTravelReward(),
                                              FreeUpgradeReward(),
                                              SharePrintingReward()};
    const auto popup = deliver({everything, {.Coins = CurrencyReward()}});
    pass(1);
    const auto* const summary = popup->lootboxStepRewardsSummary;
    // Released at 2.8 s, the hold must not open anything, while 3.1 s is enough.
    holdFor(popup->lootboxStepShowChest->openAllProgressionButton, 2.8);
    EXPECT_FALSE(summary->isLive());
    holdFor(popup->lootboxStepShowChest->openAllProgressionButton, 3.1);

    // The order is the summary's own and not that of the payload: the travel card was given before
    // the upgrade and comes after the printing card. The second chest's coins follow only after
    // all of the first chest.
    EXPECT_THAT(picturesOf(summary),
                ElementsAre("card_coin_01", "card_influence", "card_skill_lawyer", "card_freeUpgrade",
                            "card_freePrintShares", "card_freeAgentJump", "card_unlock_marketplace", "card_coin_01"));
    // Eight cards have a picture in the list above; the premium shares are shown by the ninth.
    EXPECT_EQ(summary->cardsContainer->childObjects().size(), 9u);
    EXPECT_FALSE(summary->purchaseSection->isLive());
    // One event for each of the two chests, although a single hold opened both.
    EXPECT_EQ(countEvents("premium_lootbox_open"), 2);
}

TEST_F(LootboxViews, APrizeOfAnUnknownKindIsACoveredCard)
{
    // Rewards with no field set stand for a kind that the client could not read.
    const auto popup = deliver({{}});
    pass(1);
    tapAt({540, 1000});
    pass(2);
    EXPECT_EQ(popup->lootboxStepShowChest->getAllBelow<Rewards::ChestRewardCard>().size(), 1u);
    tapAt({540, 1700});
    pass(3);
    // The covered card goes through the same steps as any prize, and the summary has to show it as
    // well.
    EXPECT_THAT(picturesOf(popup->lootboxStepRewardsCollection), ElementsAre("card_random_reverse"));
    press(popup->lootboxStepRewardsCollection->claimRewardButton, 1);
    EXPECT_THAT(picturesOf(popup->lootboxStepRewardsSummary), ElementsAre("card_random_reverse"));
}

TEST_F(LootboxViews, CertificatesComeOneAfterAnother)
{
    const auto shares = [&](int count) { return Game::Lootboxes::Rewards{.PremiumVenue = {{record.VenueID, count}}}; };
    // The empty chest in the middle must not produce a certificate or break the row.
    const auto popup = deliver({shares(2), {}, shares(5)});
    pass(1);
    holdFor(popup->lootboxStepShowChest->openAllProgressionButton, 3.1);
    press(popup->lootboxStepRewardsSummary->closeButton, 0.6);
    // The certificates are queued, so one popup is open at a time, and only the last offers the
    // way to the portfolio.
    for (const bool isLast : {false, true}) {
        ASSERT_THAT(navigator().OpenPopups(), ElementsAre(PopupIdentifier::PremiumPropertyCertificatePopup));
        EXPECT_EQ(
            navigator().CurrentPopupReference()->getBelow<Portfolio::CertificateView>()->portfolioButton->isLive(),
            isLast);
        navigator().CurrentPopupReference()->Close();
        pass(0.1);
    }
    EXPECT_TRUE(navigator().OpenPopups().empty());
}

TEST_F(LootboxViews, ClosingReleasesThePictureAndOpensACaseThatCameMeanwhile)
{
    // After 130 s a picture that nobody holds has left the cache, so true means that a popup still
    // keeps it.
    const auto isKept = [&] {
        pass(130);
        return bool(service<Core::ICacheService>()->Cache().GetFromCache<Core::CachedSprite>(record.CardURL));
    };
    const auto first = deliver({{}});
    EXPECT_TRUE(isKept());

    deliver({{}, {}});
    // A case delivered while another is open waits its turn and does not replace what the first
    // one shows.
    EXPECT_EQ(first->Purchase.Rewards.size(), 1);
    first->Close();

    // This one is closed while it still loads.
    auto* const second = dynamic_cast<LootboxRewardPopUp*>(navigator().CurrentPopupReference().Object.get());
    ASSERT_TRUE(second);
    EXPECT_EQ(second->Purchase.Rewards.size(), 2);
    press(second->loadingCloseButton, 1);
    EXPECT_TRUE(navigator().OpenPopups().empty());
    // Closing during loading must let go of the picture too, or it would stay in memory.
    EXPECT_FALSE(isKept());
}

TEST_F(LootboxViews, PagesOpenOnTheFocusAndLeaveOutCasesWithoutVenue)
{
    const QList<Game::Lootboxes::LootboxBundle> cases{{.Id = "a", .VenueId = "unknown"},
                                                      {.Id = "b", .VenueId = record.VenueID},
                                                      {.Id = "c", .VenueId = record.VenueID}};
    TestSupport::expectLog("Venue is null!");
    const auto* const popup = navigator().EnqueuePopup(
        PopupIdentifier::LootboxPromoPopup,
        std::make_shared<Game::LootboxPromoPayload>(cases, "c", Platform::SourceScreen::Map()));
    pass(1);
    const auto* const pages = popup->getBelow<Rewards::PromoLootboxesTabsGroup>();
    EXPECT_EQ(pages->TabsCount(), 2);
    // The case without a known venue gets no page, so the focus c is index 1 among b and c, and
    // not 2 as in the list passed in.
    EXPECT_EQ(pages->SelectedTab(), 1);
    EXPECT_EQ(countEvents("premium_lootbox_screen"), 1);
}

TEST_F(LootboxViews, OneClosedVenueTakesNoOtherCaseAway)
{
    // How many requests for each venue are refused.
    backend.route(
        "GET", "VENUES_URL", "/",
        [left = std::map<QString, int>{{"closed", 1000}, {"busy", 1}, {"late", 4}}](const auto& call) mutable {
            const QString id = call.queryValue("id");
            // Counts down the refusals left for each venue. A name not in the map starts at 0 and
            // is answered at once; busy fails only on its first request.
            if (left[id]-- > 0)
                return Sandbox::refusal(410, "GONE", "It has closed");
            return Sandbox::Answer::bytes(QString(R"({"%1":{"id":"%1","name":"%1"}})").arg(id).toUtf8(),
                                          "application/json");
        });
    TestSupport::expectLog("Request response code is: 4");
    // Opens the popup, waits, counts its pages and closes it again, so that the next call does not
    // meet one still open.
    const auto pagesOf = [this](const QStringList& venues, double seconds) {
        QList<Game::Lootboxes::LootboxBundle> cases;
        for (const QString& venue : venues)
            cases += {.Id = venue, .VenueId = venue};
        auto* const popup = navigator().EnqueuePopup(
            PopupIdentifier::LootboxPromoPopup,
            std::make_shared<Game::LootboxPromoPayload>(cases, "", Platform::SourceScreen::Map()));
        pass(seconds);
        const int pages = popup->getBelow<Rewards::PromoLootboxesTabsGroup>()->TabsCount();
        popup->Close();
        pass(0.1);
        return pages;
    };
    // The closed venue is given up, while busy succeeds on a repeated request and open at once,
    // which makes two pages.
    EXPECT_EQ(pagesOf({"closed", "busy", "open"}, 4), 2);
    // The only venue is refused four times and is asked for until it answers, within the 60 s.
    EXPECT_EQ(pagesOf({"late"}, 60), 1) << "there is nothing else to show";
}

TEST_F(RewardViews, TheMapButtonCountsDownToThePromotionThatEndsNext)
{
    const auto endingIn = [](double seconds) {
        return Game::Lootboxes::LootboxBundle{
            .PromotedInfo = {{.End = Core::TimeService::UtcNow() + Engine::TimeSpan::fromSeconds(seconds)}}};
    };
    auto* const button = place<Rewards::OpenPromotedLootboxesButton>("LootboxButton {}");
    button->Setup({endingIn(5.5), {}, endingIn(2.5)});
    // Of 5.5 s and 2.5 s the earlier end counts, and the fraction is cut off. The bundle without
    // promotion data is ignored.
    EXPECT_EQ(button->timerText->text(), "2s");
    pass(4.1);
    // The first promotion has ended, and the other has 5.5 - 4.1 = 1.4 s left.
    EXPECT_EQ(button->timerText->text(), "1s");
    pass(2);
    // After 6.1 s both have ended, so the timer is hidden. The button itself goes only when there
    // are no cases at all.
    EXPECT_FALSE(button->timerBox->isLive());
    button->Setup({});
    EXPECT_FALSE(button->isLive());
}

}  // namespace
