/*
 * Runs the shop from the catalogue to the granted goods, with a fake store and a sandbox backend.
 * Preparing joins the store's products with the bundles, packs and lootboxes that the backend and
 * the remote configuration name. A purchase is paid in the store, delivered by a POST to the
 * backend and followed by a new balance; until the delivery is accepted, the payment stays among
 * the store's unfinished ones, from where it is offered again. The tests steer the store's manner,
 * the backend's answers and the passing of time, and compare balances, requests and events.
 */
#include "bank/catalogue/offer_products.h"
#include "bank/offers/personalized_offers_service.h"
#include "core/balance/configs_service.h"
#include "core/config/artwork/personalized_offers_config.h"
#include "core/session/touches.h"
#include "engine/device/platform.h"
#include "game/bank/bank_service.h"
#include "game/bank/iap_lootboxes_service.h"
#include "game/bank/iap_starter_pack_service.h"
#include "game/bank/iap_store_service.h"
#include "game/bank/starter_pack_service.h"
#include "game/rewards/lootboxes_service.h"
#include "server/models/bank.h"
#include "tests/bank/shop_test.h"

#include <gmock/gmock.h>

using Manner = Engine::FakeService::Manner;
using TestSupport::expectLog;

namespace {

class CatalogueTest : public TestSupport::ShopTest {
protected:
    // The seconds matter to a store that answers late. The manner stays until it is set again, so
    // a test that breaks the store has to mend it before it goes on.
    static void setStore(Manner manner, double seconds = 0)
    {
        Engine::FakeService::find("store")->set(manner, seconds);
    }

    // "coinBundle3:1" for a product with badge 1.
    static QStringList lines()
    {
        QStringList all;
        // The id of an empty product name is the bare prefix, so cutting off its length leaves the
        // short name. A type of 0 adds nothing, while a type of 2 turns coinBundle6 into
        // "coinBundle6:2".
        for (const auto& [id, line] : shop<Game::IAPStoreService>()->CurrentlyAvailableBundles())
            all += id.mid(product("").size()) + (int(line.OfferType) ? ":" + QString::number(int(line.OfferType)) : "");
        return all;
    }
};

TEST_F(CatalogueTest, OffersWhatTheStoreHasARecordOfOnceItIsReady)
{
    backend.command(R"(set withdrawnProducts ["com.morveskgames.tarvenorgo.coinBundle2",)"
                    R"("com.morveskgames.tarvenorgo.starterpack.silver"])");
    setStore(Manner::Late, 5);
    EXPECT_FALSE(prepare());
    EXPECT_EQ(lines(), QStringList());
    // Before the store is ready the offers have no value at all, which differs from an empty list.
    EXPECT_FALSE(shop<Game::IAPStarterPackService>()->StarterPackOffers());

    expectLog("Cannot initialize InAppPurchaseListener: IsInitialized: False, isInitializing: True");
    // A second call while the first is still under way reports that and returns false. It does not
    // start over, as the single request for the products shows below.
    EXPECT_FALSE(prepare());
    pass(5);

    EXPECT_EQ(requests("STORE"), QStringList{"GET /products"});
    // The withdrawn coinBundle2 is missing. Ids are told apart by case, so coinBundle3 and
    // coinbundle3 are two products.
    EXPECT_EQ(lines(), QStringList({"coinBundle1", "coinBundle3:1", "coinBundle4", "coinBundle5", "coinBundle6:2",
                                    "coinBundle7", "coinbundle3:1", "rentextension.base.xxl", "rentextension.assistant",
                                    "rentextension.assistant.xxl", "rentextension.assistant.2"}));
    const auto packs = shop<Game::IAPStarterPackService>()->StarterPackOffers().value();
    // Silver was withdrawn as well, which moves gold to index 1.
    ASSERT_EQ(packs.size(), 2);
    EXPECT_EQ(packs[1].OfferData.Name, "starter_packs_name_gold");
    EXPECT_EQ(packs[1].ProductData.LocalizedPriceString, "£5.99");
}

TEST_F(CatalogueTest, TheOperatorReplacesPacksWhileTheGameRuns)
{
    const auto sellOnly = [this](const char* pack) {
        backend.command(QStringLiteral(R"(set balance/bank/bundles [{"bundle":"%1"}])").arg(product(pack)));
        // The configs are kept once loaded, so they have to be forgotten before GetConfigs brings
        // the new bundles. The half second after it lets the shop take them up.
        service<Core::IConfigsService>()->ForgetConfigs();
        std::ignore = resultOf(service<Core::IConfigsService>()->GetConfigs({}));
        pass(0.5);
    };
    sellOnly("coinBundle1");
    ASSERT_TRUE(prepare());
    EXPECT_EQ(lines().first(), "coinBundle1");
    // There is no second prepare: the running shop follows the configs, and the old bundle is
    // replaced rather than joined by the new one.
    sellOnly("coinBundle4");
    EXPECT_EQ(lines().first(), "coinBundle4");
    EXPECT_FALSE(lines().contains("coinBundle1"));
}

TEST_F(CatalogueTest, NewCasesStarterPacksAndPricesAreSoldWhileTheGameRuns)
{
    // Builds the remote text from short names, so that each pack on offer has an id the store
    // knows.
    const auto offerPacks = [this](const QStringList& names) {
        QStringList offers;
        for (const QString& name : names)
            offers += QStringLiteral(R"({"bundleId":"%1","name":"n"})").arg(product("starterpack.") + name);
        setRemote("special_offers_pack", QStringLiteral(R"({"starting_offers":[%1]})").arg(offers.join(u',')));
    };
    // Reads the offers without asking whether they are there, so it may be called only after
    // prepare has succeeded.
    const auto packs = [] { return shop<Game::IAPStarterPackService>()->StarterPackOffers()->size(); };
    const auto hasCase = [](const char* name) {
        return shop<Game::IAPLootboxesService>()->GetProductDataByID(product(name)).has_value();
    };
    const auto cases = [](const char* format) { return QString(format).arg(product("lootbox.large")).toUtf8(); };
    answer("GET", "LOOTBOXES_URL", "/config", R"({"skus":[]})");
    offerPacks({"bronze"});
    ASSERT_TRUE(prepare());
    EXPECT_EQ(packs(), 1);
    EXPECT_FALSE(hasCase("lootbox.large"));

    offerPacks({"bronze", "gold"});
    // The new text alone changes nothing in the shop; a completed fetch has to be announced for
    // the packs to be read again.
    Platform::RemoteConfigHandler::IsFetchCompleted().force(true);
    answer("GET", "LOOTBOXES_URL", "/config", cases(R"({"skus":["%1"]})"));
    answer("GET", "LOOTBOXES_URL", "/promoted", cases(R"([{"slot":"both","bundles":[{"sku":"%1"}]}])"));
    std::ignore = resultOf(service<Game::ILootboxesService>()->GetPromotedLootboxes({}));
    pass(1);
    EXPECT_EQ(packs(), 2);
    ASSERT_TRUE(hasCase("lootbox.large"));

    // This one is offered by a landmark's card alone.
    answer("GET", "LOOTBOXES_URL", "/config", cases(R"({"skus":["%1","com.morveskgames.tarvenorgo.lootbox.small"]})"));
    answer("GET", "LOOTBOXES_URL", "/{venueId}", R"([{"sku":"com.morveskgames.tarvenorgo.lootbox.small"}])");
    // The promoted answer still names the large case alone, so the small one can get into the shop
    // only through this request for a landmark.
    std::ignore = resultOf(service<Game::ILootboxesService>()->GetLootboxForVenue("tower", {}));
    pass(1);
    EXPECT_TRUE(hasCase("lootbox.small"));

    // The product is known already, so this checks that a return to the game also renews the price
    // and does not merely add what is new.
    answer("GET", "STORE", "/products", cases(R"([{"id":"%1","priceText":"£77"}])"));
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);  // back in the game
    pass(1);
    EXPECT_EQ(shop<Game::IAPLootboxesService>()->GetProductDataByID(product("lootbox.large"))->LocalizedPriceString,
              "£77");
}

TEST_F(CatalogueTest, CanBePreparedAgainAndAKindThatFailedFollowsByItself)
{
    expectLog("The store has not told its products");
    setStore(Manner::Absent);
    fail("LOOTBOXES_URL/config", 2);
    expectLog("Failed to get the lootboxes config");
    EXPECT_FALSE(prepare());

    // Only the store is mended here. The lootboxes are left to recover by themselves, and the case
    // is on sale at the end without a further prepare.
    setStore(Manner::Ready);
    EXPECT_TRUE(prepare());
    EXPECT_FALSE(lines().isEmpty());
    EXPECT_TRUE(shop<Game::IAPLootboxesService>()->GetProductDataByID(product("lootbox.small")));
}

TEST_F(CatalogueTest, ItWaitsNoLongerThanThreeSecondsForTheCases)
{
    // The answer takes 8 seconds, well beyond the wait, so prepare has to give up on the cases and
    // still succeed with the other products. The limit of 4 leaves one second for the rest of the
    // work.
    backend.command("delay LOOTBOXES_URL/config 8 times 1");
    expectLog("Failed to get the lootboxes config");
    const double before = time();
    EXPECT_TRUE(prepare());
    EXPECT_LT(time() - before, 4);
    EXPECT_FALSE(lines().isEmpty());
    // The late cases join the catalogue by themselves.
    pass(8);
    EXPECT_TRUE(shop<Game::IAPLootboxesService>()->GetProductDataByID(product("lootbox.small")));
}

TEST_F(CatalogueTest, APurchaseIsGrantedOnceAndEndsWithTheNewBalance)
{
    ASSERT_TRUE(prepare());
    auto* const store = shop<Game::IAPStoreService>();
    QStringList heard;
    // The subscription hears the present state at once, which is the first "idle" in the list.
    store->OnPendingPurchase().subscribe([&](bool pending) { heard += pending ? "busy" : "idle"; }).until(&owner);
    // Notes the balance at the moment of the event. Seeing 170, which is 120 + 50, proves that the
    // new balance has arrived before the buyer is told.
    store->OnPurchased.add([&](const auto&) { heard += QString::number(balance().Coins); });

    setStore(Manner::Late, 3);
    // Not awaited, so that the payment is still open for the next two calls. Both are turned away,
    // also the one made through another service, because an open purchase blocks the whole shop.
    const auto first = store->Purchase(product("coinBundle1"));
    EXPECT_FALSE(resultOf(store->Purchase(product("coinBundle1"))));
    EXPECT_FALSE(resultOf(shop<Game::IAPStarterPackService>()->Purchase(product("starterpack.gold"))));
    EXPECT_TRUE(resultOf(first));

    // The two refused attempts leave no trace: there is a single pair of "busy" and "idle" around
    // the purchase.
    EXPECT_EQ(heard, QStringList({"idle", "busy", "170", "idle"}));
    EXPECT_EQ(backend.countRequests("POST", "STORE", "/purchase"), 1);
    ASSERT_EQ(events("purchase_custom").size(), 1);
    EXPECT_EQ(parameter(events("purchase_custom")[0], "currency"), "GBP");
}

TEST_F(CatalogueTest, APurchaseThatGoesWrongGrantsNothingAndFreesTheShop)
{
    ASSERT_TRUE(prepare());
    auto* const store = shop<Game::IAPStoreService>();
    // In the first three cases no money is taken. In the last two the payment has gone through and
    // the delivery to the backend fails.
    const std::pair<const char*, std::function<void()>> troubles[] = {
        {"refused", [] { setStore(Manner::Failing); }},
        {"no store", [] { setStore(Manner::Absent); }},
        {"cancelled", [] { Platform::StoreSdk::cancelsNextPayment = true; }},
        {"paid, but not delivered", [&] { backend.command("fail STORE/purchase 503 times 1"); }},
        {"answered by a gateway", [&] { backend.command("garbage STORE/purchase times 1"); }},
    };
    for (const auto& [name, cause] : troubles) {
        // Undoes the previous trouble, since a store left failing or absent would hide the next
        // cause.
        setStore(Manner::Ready);
        cause();
        EXPECT_FALSE(resultOf(store->Purchase(product("coinBundle1")))) << name;
    }
    expectLog("Failed to find a product with ID");
    EXPECT_FALSE(resultOf(store->Purchase(product("coinBundle8"))));
    EXPECT_EQ(balance().Coins, 120);
    EXPECT_TRUE(events("purchase_custom").isEmpty());

    // What was paid for is delivered, and not paid for again.
    EXPECT_EQ(resultOf(Platform::StoreSdk::Unfinished())->size(), 1);
    // The last two troubles share one payment, as the single unfinished entry shows: the fifth
    // attempt took up what the fourth had paid. This call settles it, and the balance grows once,
    // 120 + 50 = 170.
    EXPECT_TRUE(resultOf(store->Purchase(product("coinBundle1"))));
    EXPECT_EQ(resultOf(Platform::StoreSdk::Unfinished())->size(), 0);
    EXPECT_EQ(balance().Coins, 170);
}

TEST_F(CatalogueTest, APaidPurchaseThatIsRefusedIsOfferedEverMoreRarelyAndAtEachReturn)
{
    ASSERT_TRUE(prepare());
    // Counts deliveries to the backend, not payments: the player pays once and the same receipt is
    // offered again and again.
    const auto offers = [this] { return backend.countRequests("POST", "STORE", "/purchase"); };
    backend.command("fail STORE/purchase 409 REFUSED");
    EXPECT_FALSE(resultOf(shop<Game::IAPStoreService>()->Purchase(product("coinBundle1"))));
    pass(600);
    // The wait doubles up to a limit of 240 seconds. The eight repeats add up to 2 + 4 + 8 + 16 +
    // 32 + 64 + 128 + 240 = 494 seconds, and a ninth would be due at 734, after the ten minutes
    // are over.
    const int inTenMinutes = offers();
    EXPECT_EQ(inTenMinutes, 1 + 8);  // after 2, 4, 8 … 240 s

    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);  // back in the game
    pass(3);
    EXPECT_EQ(offers(), inTenMinutes + 1);

    backend.command("ok");
    // Five seconds are enough because the return has brought the next offer forward; without it
    // nothing would be due before second 734.
    pass(5);
    EXPECT_EQ(resultOf(Platform::StoreSdk::Unfinished())->size(), 0);
    EXPECT_EQ(balance().Coins, 170);
}

TEST_F(CatalogueTest, WhatIsPaidForWithoutTheShopArrivesAtTheNextReturnOrRefusal)
{
    ASSERT_TRUE(prepare());
    // Approved by a parent, or redeemed with a code.
    const auto approve = [this] {
        // Pays in the store directly, so no purchase is open in the shop. The seller names the
        // service that the payment belongs to.
        resultOf(Platform::StoreSdk::Pay({.ProductId = product("coinBundle1"), .Seller = "IAPStoreService"}));
    };
    approve();
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);
    pass(5);
    EXPECT_EQ(balance().Coins, 170);

    // The store refuses what is paid for already.
    approve();
    setStore(Manner::Failing);
    // The purchase fails for the buyer, but the refusal makes the shop look for unfinished
    // payments. Nothing else prompts it here, and the balance grows from 170 to 220.
    EXPECT_FALSE(resultOf(shop<Game::IAPStoreService>()->Purchase(product("coinBundle1"))));
    setStore(Manner::Ready);
    pass(5);
    EXPECT_EQ(balance().Coins, 220);
    EXPECT_EQ(resultOf(Platform::StoreSdk::Unfinished())->size(), 0);
}

TEST_F(CatalogueTest, ALootboxTellsItsStepsInOrder)
{
    ASSERT_TRUE(prepare());
    backend.command(R"(set lastPosition {"latitude":51.5074,"longitude":-0.1278})");
    auto* const lootboxes = shop<Game::IAPLootboxesService>();
    QStringList heard;
    lootboxes->OnPurchaseStarted.add([&] { heard += "started"; });
    lootboxes->OnPurchased.add([&](const auto&) { heard += "purchased"; });
    // Notes how many rewards came in one event, so the "5" below is one event with five rewards
    // and not five events.
    lootboxes->OnRewardReceived.add([&](const auto& reward) { heard += QString::number(reward.Rewards.size()); });

    Game::Lootboxes::LootboxBundle multi;
    // The id is enough for a purchase; the other fields of the bundle keep their defaults.
    multi.Sku = product("lootbox.multi");
    EXPECT_TRUE(resultOf(lootboxes->Purchase(multi, Platform::SourceScreen::Bank())));
    EXPECT_EQ(heard, QStringList({"started", "purchased", "5"}));
}

TEST_F(CatalogueTest, TheShippedConfigurationAndTheSandboxSpeakOfTheSameThings)
{
    ASSERT_TRUE(prepare());

    const auto served = resultOf(service<Game::IBankService>()->GetContractBundles({})).Content.value();
    const auto sections = Engine::readJson<QList<Server::Bank::ContractsRemoteConfig>>(
        Platform::RemoteConfigHandler::Text("bank_contracts").toUtf8());
    // Checked in one direction: what the configuration shows must be served, while the backend may
    // serve more.
    for (const auto& entry : sections.value->first().Bundles.value())
        EXPECT_THAT(served, testing::Contains(testing::Field(&Game::ContractBundles::ID, entry.UUID)));

    const auto contents = resultOf(service<Game::IStarterPackService>()->GetStarterPackConfigs({})).Content.value();
    const auto packs = shop<Game::IAPStarterPackService>()->StarterPackOffers().value();
    // Nothing is withdrawn here, so all three packs are on offer.
    EXPECT_EQ(packs.size(), 3);
    for (const auto& pack : packs)
        EXPECT_THAT(contents, testing::Contains(testing::Field(&Game::StarterPackConfig::BundleID, pack.OfferData.ID)));

    const auto lootboxes = service<Game::ILootboxesService>()->LootboxesConfig().value();
    for (const QString& sku : lootboxes.Skus)
        EXPECT_TRUE(shop<Game::IAPLootboxesService>()->GetProductDataByID(sku)) << qPrintable(sku);

    // What an offer shows is what it grants.
    const auto expectGranted = [&](const auto& purchase, qint64 coins, qint64 cash) {
        // Compares differences and not totals, because the purchases below add up on one account.
        // The purchase is handed over as a function so that it starts after this balance has been
        // taken.
        const auto before = balance();
        EXPECT_TRUE(resultOf(purchase()));
        EXPECT_EQ(balance().Coins - before.Coins, coins);
        EXPECT_EQ((balance().Cash - before.Cash).toInt64(), cash);
    };
    const auto promos = service<Game::IPromoService>()->GetSpecialOffers().value();
    pass(0.2);
    for (const auto& promo : promos)
        expectGranted([&] { return shop<Game::IAPPromoService>()->Purchase(promo); }, promo.RewardCoins,
                      promo.RewardCash);

    const auto offers =
        resultOf(service<Bank::IPersonalizedOffersService>()->GetNominations({})).Content.value().Offers;
    EXPECT_EQ(offers.size(),
              Core::GameSession::Configs().GetConfig<Core::PersonalizedOffersConfig>()->blueprints.size());
    for (const auto& offer : offers) {
        // A code that the offer does not name reads as 0, so an offer without coins must leave the
        // coins as they were.
        QMap<QString, qint64> shown;
        for (const auto& reward : offer.Rewards)
            shown[reward.Code] = reward.Quantity;
        expectGranted([&] { return shop<Bank::IAPPersonalizedOffersService>()->Purchase(offer); }, shown["coins"],
                      shown["cash"]);
    }

    QList<Game::DashboardBanner> banners;
    // The banners arrive through the event and not as a result, so the listener has to be there
    // before they are asked for.
    service<Game::IBannersService>()->OnBannersUpdated.add([&](const auto& due) { banners = due; });
    service<Game::IBannersService>()->GetBanners();
    EXPECT_EQ(banners.size(), 6);
    EXPECT_TRUE(shop<Game::IAPBannersService>()->GetProductForBundle(banners.last().Bundle));
}

TEST_F(CatalogueTest, StarterPacksFoldTheirRewardsAndAreOfferedUntilTheirEndOrAPurchase)
{
    auto* const packs = service<Game::IStarterPackService>();
    answer(
        "GET", "STARTER_PACK_URL", "/config",
        R"([{"id":"a","rewards":[{"coin":500,"skillName":""},{"cash":100000},{"skillName":"x"},{"skillName":"y","coin":700}]},
              {"id":"b","rewards":[]}, {"id":"c","rewards":[{"pet":3},{"skillName":"x"}]},
              {"id":"d","rewards":[{"pet":3},{"coin":250}]}])");
    const auto configs = resultOf(packs->GetStarterPackConfigs({})).Content.value();
    // Later values replace earlier ones: 500 and then 700 make 700, not 1200. Names of skills are
    // collected instead, and the empty one is skipped.
    EXPECT_EQ(configs[0].Reward->Coin, 700);
    EXPECT_EQ(configs[0].Reward->Cash, 100000);
    EXPECT_EQ(configs[0].Reward->SkillNames, QStringList({"x", "y"}));
    EXPECT_FALSE(configs[0].Reward->AllSKillByLevels);
    EXPECT_FALSE(configs[1].Reward);
    EXPECT_FALSE(configs[2].Reward) << "of a later version";
    // An unknown reward does not by itself void a pack: next to coins it is passed over, while the
    // pack that had just a skill beside it ended without a reward.
    EXPECT_EQ(configs[3].Reward->Coin, 250);

    const Engine::DateTime noon(2024, 5, 1, 12, 0, 0, Engine::DateKind::Utc);
    // The first pack ends one second after noon, and a purchase date that cannot be read counts as
    // no purchase. The second ends at 14:00 in a zone two hours ahead, which is noon exactly and
    // already too late. An end that cannot be read means no offer, and so does a purchase, even
    // with a day left.
    const std::pair<const char*, bool> states[] = {
        {R"({"expiresAt":"2024-05-01T12:00:01Z","boughtDate":"never"})", true},
        {R"({"expiresAt":"2024-05-01T14:00:00+02:00"})", false},
        {R"({"expiresAt":"soon"})", false},
        {R"({"expiresAt":"2024-05-02T12:00:00Z","boughtDate":"2024-04-30T12:00:00Z"})", false},
    };
    for (const auto& [json, isOffered] : states) {
        answer("GET", "STARTER_PACK_URL", "/player-state", json);
        EXPECT_EQ(resultOf(packs->GetPlayerState({})).Content->IsOfferedAt(noon), isOffered) << json;
    }
}

TEST_F(CatalogueTest, NominationsKeepTheirOrderWithoutThoseThatHaveNoTemplate)
{
    answer("GET", "PERSONALIZED_OFFERS_URL", "/nomination", R"({"offers":{
        "z":{"id":"first","blueprint":{"code":"offer_trio"}}, "b":{"id":"odd","blueprint":{"code":"B"}},
        "c":{"id":"bare"}, "a":{"id":"second","blueprint":{"code":"offer_trio"}}}})");
    expectLog("No blueprint for offers: B,");
    // The order is that of the answer and not of its keys, so "z" stays ahead of "a". The entry
    // without any blueprint is dropped too, though the log names just the unknown one.
    const auto offers =
        resultOf(service<Bank::IPersonalizedOffersService>()->GetNominations({})).Content.value().Offers;
    ASSERT_EQ(offers.size(), 2);
    EXPECT_EQ(offers[0].Id, "first");
    EXPECT_EQ(offers[1].Id, "second");
    EXPECT_EQ(requests("PERSONALIZED_OFFERS_URL"), QStringList{"GET /nomination?platform=android"});
}

TEST_F(CatalogueTest, ContractsRefreshTheBalanceAfterASuccessOnly)
{
    auto* const bank = service<Game::IBankService>();
    const QString id = resultOf(bank->GetContractBundles({})).Content->first().ID;
    Engine::CancellationSource closed;
    const auto bought = bank->PostBuyContractBundle(id, closed.token());
    // Closing the window does not call back a purchase that has been sent: it still succeeds and
    // the balance is renewed.
    closed.cancel();
    EXPECT_TRUE(resultOf(bought).HasNoErrors());
    EXPECT_EQ(balance().Contract1, 8);

    // Called to take away the requests seen so far, so that the list at the end holds only what
    // the refused purchase caused.
    requests("PLAYER_URL");
    expectRefusal();
    // The slash in the id is sent as %2F; unescaped it would split the path in two and address
    // something else.
    EXPECT_FALSE(resultOf(bank->PostBuyContractBundle("a/b", {})).HasNoErrors());
    EXPECT_EQ(requests("CONTRACT_BUNDLES_URL").last(), "POST /a%2Fb/buy");
    EXPECT_EQ(requests("PLAYER_URL"), QStringList());
}

}  // namespace
