/*
 * Drives the bank's screens against a fake backend and reads what the player would see. A test
 * sets the server's answers or the balance, opens a popup or flyout through the navigator or a
 * shortfall, lets time pass, and then looks up the widgets in the scene by their type. Answers and
 * expected log messages have to be in place before the step that uses them. Widgets may be rebuilt
 * or destroyed while time passes, so they are looked up again or held by a reference that notices
 * it.
 */
#include "bank/coins/bank_popup.h"
#include "bank/contracts/contract_bundle_item.h"
#include "bank/flyout/bank_flyout.h"
#include "bank/free/coins_for_ads_content.h"
#include "bank/free/influence_claim_button.h"
#include "bank/lootboxes/lootbox_item.h"
#include "bank/personal/offer_template.h"
#include "bank/refill/cash_refill_content.h"
#include "bank/starter/starter_pack_popup.h"
#include "core/config/remote/remote_config_defaults.h"
#include "engine/device/fake_service.h"
#include "engine/device/launch.h"
#include "engine/reactive/patience.h"
#include "game/account/player_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/shortfall.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/remote/remote_config_handler.h"
#include "platform/remote/remote_config_sdk.h"
#include "tests/support/player_screens_test.h"

#include <gmock/gmock.h>

namespace {

class BankScreens : public PlayerScreensTest {
protected:
    BankScreens() : PlayerScreensTest(Flyouts::OfGame)
    {
        // The addresses must be known before signIn() makes its calls, and the remote defaults are
        // set before a screen can read them. Both live in shared instances, which is why the
        // destructor clears them.
        Engine::Launch::current().backend = backend.addresses();
        const auto* const defaults = Core::GameSession::Configs().GetConfig<Core::RemoteConfigDefaults>();
        finish(Platform::RemoteConfigSdk::Instance().SetDefaults(
            Platform::RemoteConfigHandler::CreateDefaults(defaults->Values)));
        signIn();
        finish(Game::InAppPurchaseListener::Instance()->Initialize());
        pass(1);
    }
    ~BankScreens() override
    {
        Platform::RemoteConfigSdk::Instance().Forget();
        Engine::Launch::current().backend.clear();
    }

    // Finds the widget in the scene, or gives null when there is none, which some tests use to
    // show that it has gone. The scene owns it, so the pointer is good only until its screen
    // closes or rebuilds it.
    template <class T>
    static T* open()
    {
        return Engine::Scene::instance().find<T>();
    }

    void setCoins(int coins)
    {
        // The command changes the balance on the server alone; the game learns of it through
        // UpdateBalance().
        backend.command(QString("set player/balance/coins %1").arg(coins));
        finish(service<Game::IPlayerService>()->UpdateBalance({}));
    }

    void openBankWithVideos()
    {
        Engine::FakeService& adverts = *Engine::FakeService::find("adverts");
        // The advert service is absent while the mediation starts and is there only before the
        // bank opens, so the videos must become available without a second Init().
        adverts.set(Engine::FakeService::Manner::Absent);
        Platform::AdMediationService::Init({});
        pass(0.1);
        adverts.set(Engine::FakeService::Manner::Ready);
        navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
        pass(1);
    }
};

TEST_F(BankScreens, MissingCoinsAreMetByTheFirstPackThatCoversThem)
{
    // The smallest pack that suffices is offered: 50 missing coins are met by 50, but 51 need 120.
    // Beyond the largest pack, 7500, there is none.
    const std::pair<int, const char*> cases[] = {{0, "50"},    {50, "50"},     {51, "120"},
                                                 {121, "280"}, {5000, "7500"}, {7501, "none"}};
    // The text holds markup before the number, so what follows the first '>' is compared.
    const auto coinsOf = [](const Bank::CoinPack* pack) {
        return pack->isLive() ? pack->coinsText->text().section('>', 1) : "none";
    };
    for (const auto& [missing, offered] : cases) {
        Game::Shortfall::coins(missing);
        pass(0.1);
        auto* const popup = open<Bank::BankPopup>();
        EXPECT_EQ(coinsOf(popup->leftCoinPack), offered) << missing;
        // The middle place shows 280 unless the left one already does, so the same pack does not
        // appear twice.
        EXPECT_EQ(coinsOf(popup->mediumCoinPack), offered == QLatin1String("280") ? "none" : "280") << missing;
        popup->Close();
        pass(0.1);
    }
}

TEST_F(BankScreens, NothingIsSoldForARefusedOrderAndWhatIsOfferedGoesWithItsOrder)
{
    using Offer = std::function<void(const Game::Shortfall::Order&)>;
    const std::pair<const char*, Offer> offers[] = {
        {"coins", [](const auto& order) { Game::Shortfall::coins(50, order); }},
        {"cash", [](const auto& order) { Game::Shortfall::cash(1, order); }},
        {"influence", [](const auto& order) { Game::Shortfall::influence(order); }}};
    const auto isOffered = [this] {
        pass(0.5);
        return open<Bank::BankPopup>() || !navigator().OpenFlyouts().empty();
    };
    for (const auto& [what, offer] : offers) {
        auto* const button = Engine::Scene::instance().add(new Engine::Button, nullptr);
        QString refusal = QStringLiteral("message_error_venue_in_paperwork");
        // The order asks the lambda for a refusal, and the lambda reads the string by reference.
        // Changing the string therefore changes the answer of an order already handed over; an
        // empty one means that nothing stands against it.
        const Game::Shortfall::Order order{button, [&] { return refusal; }};
        offer(order);
        EXPECT_FALSE(isOffered()) << what;
        refusal.clear();
        offer(order);
        EXPECT_TRUE(isOffered()) << what;
        refusal = QStringLiteral("message_error_bidding_failed_auction_ended");
        EXPECT_FALSE(isOffered()) << what;
        refusal.clear();
        offer(order);
        EXPECT_TRUE(isOffered()) << what;
        // The order also ends with its button, even though no refusal is given at this point.
        button->destroy();
        EXPECT_FALSE(isOffered()) << what;
    }
}

TEST_F(BankScreens, ARefillStartsAtTheCoinsThatCoverTheShortfallAndTellsWhenAllAreTooFew)
{
    // The amounts fit a thousand cash for a coin, rounded up: 12,345 needs 13 coins and 12,000
    // needs 12. Of 50 coins 38 are then left, so keeping 38 gives the plain text and keeping 39
    // the warning. With 5 coins the slider stops at 5, which is too little for 12,345.
    const struct {
        int coins, missing, kept, chosen;
        const char* told;
    } cases[] = {{50, 12'345, 0, 13, "refill_description"},  {50, 12'000, 38, 12, "refill_description"},
                 {50, 12'000, 39, 12, "refill_takes_coins"}, {5, 12'345, 10, 5, "refill_too_little"},
                 {0, 12'345, 0, 0, "refill_too_little"},     {0, 1, 0, 0, "refill_description"}};
    for (const auto& one : cases) {
        setCoins(one.coins);
        Game::Shortfall::cash(one.missing, {}, one.kept);
        pass(0.5);
        auto* const page = open<Bank::CashRefillContent>();
        EXPECT_EQ(page->slider->Value(), one.chosen) << one.missing;
        EXPECT_EQ(page->refillDescription->Key(), one.told) << one.missing;
        // The old page must be gone before the next row, or the lookup by type could find it
        // again.
        navigator().CloseFlyouts();
        pass(0.5);
    }
}

TEST_F(BankScreens, ASummaryDuringARefillChangesNeitherAmountNorButtonAndAFailureFreesIt)
{
    Game::Shortfall::cash(1);
    pass(0.5);
    auto* const page = open<Bank::CashRefillContent>();
    page->slider->SetValue(30);
    backend.command("fail PLAYER_URL/refill 409 times 1");
    TestSupport::expectLog("Request response code is: 4");
    page->refillButton->click();
    // The new balance arrives while the refill is still unanswered. It must not free the buttons
    // early or move the slider from 30; the failed answer, awaited below, is what frees them.
    setCoins(100);
    EXPECT_FALSE(page->refillButton->isInteractable());
    EXPECT_FALSE(page->slider->plusButton->isInteractable());

    pass(5);
    EXPECT_TRUE(page->refillButton->isInteractable());
    EXPECT_EQ(page->slider->Value(), 30);
    EXPECT_THAT(backend.command("requests PLAYER_URL/refill").toStdString(), testing::EndsWith(R"({"coins":30})"));
}

TEST_F(BankScreens, CoinsOfAVideoReachTheBalanceThoughTheBankClosesBeforeItsPopup)
{
    setCoins(0);
    openBankWithVideos();
    // The answer takes five seconds, so one second after the video, when the bank closes, it is
    // still on its way. The coins must arrive without the popup; as the balance began at 0, any
    // amount above that comes from the video.
    backend.command("delay GET REWARDS_URL/free-coins 5");
    ASSERT_TRUE(open<Bank::CoinsForAdsContent>()->adButton->Interactable());
    open<Bank::CoinsForAdsContent>()->adButton->Button()->click();
    pass(Platform::AdSdk::VIDEO_SECONDS + 1);
    navigator().CloseFlyouts();
    pass(7);
    EXPECT_FALSE(navigator().HasPopup(Game::PopupIdentifier::FreeCoinsPopup));
    qint64 coins = 0;
    const auto follow = [&](const auto& now) { coins = now.Balance->Coins; };
    const auto subscription = service<Game::IPlayerService>()->PlayerSummaryModel().subscribe(follow);
    pass(1);
    subscription.dispose();
    EXPECT_GT(coins, 0);
}

TEST_F(BankScreens, TheCoinsOfAVideoCanBeReadThoughTheDaysEndIsNamedOnlyThen)
{
    // The end is put into the JSON as it stands, so a date has to bring its own quotation marks
    // while null must not.
    const auto tellEnd = [this](const char* end) {
        answer("GET", "REWARDS_URL", "/free-coins",
               QByteArray(R"({"leftToWatch":4,"dailyLimit":5,"reward":3,"resetDate":)") + end + '}');
    };
    tellEnd("null");
    openBankWithVideos();
    open<Bank::CoinsForAdsContent>()->adButton->Button()->click();
    pass(1);
    // The answer changes after the click, so the end of the day is unknown when the video starts
    // and known when its coins are read.
    tellEnd(R"("2100-01-01T00:00:00Z")");
    pass(Platform::AdSdk::VIDEO_SECONDS + 2);
    EXPECT_TRUE(navigator().HasPopup(Game::PopupIdentifier::FreeCoinsPopup));
}

TEST_F(BankScreens, NoInfluenceCanBeClaimedOnADayWithoutAny)
{
    // One number fills both the videos left and the daily limit, so 0 stands for a day without any
    // influence and not for one already used up.
    for (const int limit : {0, 4}) {
        answer("GET", "REWARDS_URL", "/free-influence",
               QString(R"({"leftToWatch":%1,"dailyLimit":%1,"reward":6})").arg(limit).toUtf8());
        navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
        pass(1);
        EXPECT_EQ(open<Bank::InfluenceClaimButton>()->claimButton->isInteractable(), limit > 0);
        navigator().CloseFlyouts();
        pass(1);
    }
}

TEST_F(BankScreens, OffersAndStarterPacksVanishAtTheirEnd)
{
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
    pass(1);
    const auto* const bank = open<Bank::BankFlyout>();
    const auto offers = bank->offersGroup->contentParent->childObjects();
    ASSERT_EQ(offers.size(), 2u);
    EXPECT_EQ(offers[0]->name(), "offer_trio");

    pass(5);
    // Two days end the personal offers but not the starter pack, which goes after the third.
    frame(2 * 86400);
    pass(1);
    EXPECT_FALSE(bank->offersGroup->isLive());
    EXPECT_TRUE(bank->starterPackGroup->isLive());
    frame(86400);
    pass(1);
    EXPECT_FALSE(bank->starterPackGroup->isLive());
}

TEST_F(BankScreens, AnOfferWhoseTemplateHasNoPlaceForItsPrizeIsNotSold)
{
    // Both offers use the same template and slot and differ in their name and reward code. One
    // finds no place and must be left out whole, so a single reward slot remains, with its
    // quantity of 5.
    const char* const offer = R"("%1":{"id":"%1","blueprint":{"code":"offer_single"},"endDate":"2100-01-01T00:00:00Z",
        "pricing":{"price":{"product":"com.morveskgames.tarvenorgo.personalised1"}},
        "rewards":[{"slotId":"slot_1","quantity":5,"slotType":{"code":"currency"},"reward":{"code":"%1"}}]})";
    answer("GET", "PERSONALIZED_OFFERS_URL", "/nomination",
           QString("{\"offers\":{%1,%2}}").arg(QString(offer).arg("pets"), QString(offer).arg("coins")).toUtf8());
    TestSupport::expectLog("Cannot find offer reward with slot id");
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
    pass(1);
    const auto offers = open<Bank::BankFlyout>()->offersGroup->getAllBelow<Bank::OfferRewardSlot>();
    ASSERT_EQ(offers.size(), 1u);
    EXPECT_TRUE(offers[0]->text().endsWith('5'));
}

TEST_F(BankScreens, WhoeverReturnsToTheOpenBankReadsWhatHePaysAndGets)
{
    // The ids depend on the position alone, so a second call gives the same three contracts with
    // other prices. That lets the bank renew a card instead of replacing it.
    const auto offer = [this](const std::array<int, 3>& prices, int chests, int extra) {
        QStringList contracts;
        for (const int price : prices)
            contracts << QString(R"({"id":"4b1f6c0e-000%1-4d5b-9f6a-7a1c2e3d4f0%1","price":%2,
                                     "bundle":[{"tier":%1,"amount":5}]})")
                             .arg(contracts.size() + 1)
                             .arg(price);
        answer("GET", "CONTRACT_BUNDLES_URL", "/", '[' + contracts.join(u',').toUtf8() + ']');
        answer("GET", "LOOTBOXES_URL", "/promoted",
               QString(R"([{"slot":"bank","bundlePriorities":["a"],"bundles":[{"id":"a","venueId":"tower","amount":%1,
                            "sku":"com.morveskgames.tarvenorgo.lootbox.small","promotedInfo":{
                            "start":"2000-01-01T00:00:00Z","end":"2100-01-01T00:00:00Z","extraAmount":%2}}]}])")
                   .arg(chests)
                   .arg(extra)
                   .toUtf8());
    };
    const auto comeBack = [this] {
        // Touching the calls makes the bank ask the server again, as it would when the player
        // returns.
        Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);
        pass(1);
    };
    TestSupport::expectLog("Venue is null!");
    TestSupport::expectLog("Request response code is: 4");
    offer({2, 30, 60}, 6, 3);
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
    pass(Bank::LootboxesGroup::SHORTEST_LOAD + 1);
    // A Ref turns empty when its object is destroyed, which is what the checks below rely on; a
    // plain pointer would dangle.
    const Engine::Ref<Bank::ContractBundleItem> contract = open<Bank::ContractBundleItem>();
    const Engine::Ref<Bank::LootboxItem> lootbox = open<Bank::LootboxItem>();
    ASSERT_TRUE(contract && lootbox);
    Engine::Behaviour* const contracts = contract->parentObject();
    const auto prices = [=] {
        QStringList read;
        for (const Engine::Behaviour* card : contracts->childObjects())
            read << static_cast<const Bank::ContractBundleItem*>(card)->costText->text().section(u'>', -1);
        return read.join(u' ');
    };
    EXPECT_EQ(prices(), "2 30 60");
    EXPECT_EQ(lootbox->timesText->text(), "6 + 3 free");

    comeBack();
    EXPECT_TRUE(contract && lootbox) << "nothing has changed";
    // The middle contract keeps its price of 30 while its neighbours go from 2 to 15 and from 60
    // to 90. Its card must remain the same object in the same place.
    const Engine::Ref<Engine::Behaviour> other = contracts->childObjects().at(1);
    offer({15, 30, 90}, 2, 1);
    comeBack();
    EXPECT_EQ(prices(), "15 30 90");
    EXPECT_EQ(contracts->childObjects().at(1), other.get()) << "a finger may lie on it";
    EXPECT_EQ(open<Bank::LootboxItem>()->timesText->text(), "2 + 1 free");

    answer("GET", "LOOTBOXES_URL", "/promoted", "[]");
    comeBack();
    pass(4);
    EXPECT_FALSE(open<Bank::LootboxItem>());
    // A lootbox that had vanished must return with a later answer, and now the middle price
    // changes too.
    offer({15, 25, 90}, 4, 1);
    comeBack();
    EXPECT_EQ(prices(), "15 25 90");
    EXPECT_EQ(open<Bank::LootboxItem>()->timesText->text(), "4 + 1 free");
}

TEST_F(BankScreens, ACaseWhosePriceIsLateComesByItselfButMovesNoOther)
{
    answer("GET", "LOOTBOXES_URL", "/config", R"({"skus":["late","later","never"]})");
    answer("GET", "LOOTBOXES_URL", "/promoted",
           R"([{"slot":"bank","bundlePriorities":["later","late","never"],"bundles":[
               {"id":"late","venueId":"tower","amount":1,"sku":"late"},
               {"id":"later","venueId":"tower","amount":2,"sku":"later"},
               {"id":"never","venueId":"tower","amount":3,"sku":"never"}]}])");
    // The products are replaced as a whole, so a call must repeat the prices that are to stay. The
    // wait goes beyond the patience of the bank, so that a case still without a price is given up.
    const auto price = [this](const char* products) {
        answer("GET", "STORE", "/products", products);
        Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);
        pass(Engine::PATIENCE + 2);
    };
    const auto cases = [] { return open<Bank::BankFlyout>()->lootboxesGroup->contentParent->childObjects(); };
    TestSupport::expectLog("Request response code is: 4");
    TestSupport::expectLog("Venue is null!");
    TestSupport::expectLog("No product for sku");
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
    pass(Bank::LootboxesGroup::SHORTEST_LOAD + Engine::PATIENCE + 1);
    ASSERT_TRUE(cases().empty());

    price(R"([{"id":"late","priceText":"£1"}])");
    ASSERT_EQ(cases().size(), 1u);
    const Engine::Ref<Engine::Behaviour> read = cases()[0];
    // "later" stands before "late" in the priorities, so showing it now would push the case
    // already on screen aside. It is left out for the time being, and the first card must survive.
    price(R"([{"id":"late","priceText":"£1"},{"id":"later","priceText":"£2"}])");
    EXPECT_TRUE(read);
    EXPECT_EQ(cases().size(), 1u) << "the other would stand where this one is read";
}

TEST_F(BankScreens, WhatThePlayerHasScrolledToStaysWhenASectionAboveItVanishes)
{
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
    pass(1);
    auto* const bank = open<Bank::BankFlyout>();
    const auto* const freeCoins = open<Bank::CoinsForAdsContent>();
    Engine::Behaviour* const shelves = bank->getBelow<Engine::ScrollView>()->content;
    shelves->setAnchoredPosition({0, 2500});
    pass(1);
    // Taken on the screen and not within the content, since the content has to shift when the
    // lootboxes above vanish. The check that they are still there keeps the comparison from
    // proving nothing.
    const QPointF place = freeCoins->screenPosition();
    ASSERT_TRUE(bank->lootboxesGroup->isLive());

    pass(5);
    EXPECT_FALSE(bank->lootboxesGroup->isLive());
    EXPECT_EQ(freeCoins->screenPosition(), place);
}

TEST_F(BankScreens, ThePopupOfAStarterPackHandsItsIdOnAndCloses)
{
    QString bought;
    // This source is never completed, so the purchase stays pending and the popup has to close
    // without waiting for its result. The callback holds the id and the source by reference, so
    // both are declared before the popup is queued.
    const Engine::TaskSource<bool> purchase;
    Game::StarterPackReward reward;
    reward.Coin = 1500;
    navigator().EnqueuePopup(Game::PopupIdentifier::StarerPackPopup,
                             std::make_shared<Game::StarterPackPopupPayload>(
                                 [&](const QString& id) {
                                     bought = id;
                                     return purchase.task();
                                 },
                                 reward, "starter_packs_name_gold", "pack", "£1", Engine::DateTime()));
    pass(0.1);
    const Bank::StarterPackItem* const pack = open<Bank::StarterPackPopup>()->pack;
    EXPECT_TRUE(pack->coinsRewardsText->text().endsWith("1,500"));
    // The reward names coins alone, so the line for cash must be hidden and not show a zero.
    EXPECT_FALSE(pack->cashRewardsText->isLive());
    pack->starterPackButtonDownbar->button->click();
    EXPECT_EQ(bought, "pack");
    EXPECT_FALSE(navigator().HasPopup(Game::PopupIdentifier::StarerPackPopup));
}

}  // namespace
