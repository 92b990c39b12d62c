/*
 * Opens the market's screens, popups and flyouts as a player would and checks what they show and
 * send while loads, bids and exchanges are running. Delays and refusals are ordered from the
 * backend first, then the view is opened or clicked, and pass() lets reloads and late answers
 * arrive in between. Views are found below the open screen or in the scene and are read through
 * their public parts. The sorting of auctions and the filling of message texts are checked by
 * calling their functions directly.
 */
#include "core/balance/configs_service.h"
#include "engine/ui/text/markup.h"
#include "game/account/player_service.h"
#include "game/map/venues_service.h"
#include "game/market/stock_exchange_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "market/auctions/auction_element.h"
#include "market/auctions/auction_list.h"
#include "market/card/auction_property_flyout.h"
#include "market/exchange/influence_converter_content.h"
#include "market/messages/activity_list_item.h"
#include "market/messages/announcement_list_item.h"
#include "market/offers/make_offer_popup.h"
#include "tests/support/player_screens_test.h"

#include <gmock/gmock.h>

namespace {

using namespace UI;
using Game::Auction;
using TestSupport::expectLog;

class MarketViews : public PlayerScreensTest {
protected:
    // Configuration, nearby venues and filter options are in place before a view opens, so that a
    // test sees only the loads of the view itself.
    MarketViews() : PlayerScreensTest(Flyouts::OfGame)
    {
        signIn();
        EXPECT_TRUE(finish(service<Core::IConfigsService>()->GetConfigs({})));
        EXPECT_TRUE(finish(service<Game::IVenuesService>()->SendGetNearby({48.85831, 2.294475}, {})));
        UI::FilteringOptionsController::initialize();
        pass(1);
    }

    // The list belongs to the screen. After leaving it a test has to call this again and must not
    // use the old pointer.
    Market::AuctionList* openAuctions()
    {
        auto* const screen = navigator().OpenScreen(Game::ScreenIdentifier::MarketplaceScreen);
        pass(0.5);
        return screen->getBelow<Market::AuctionList>();
    }
    static std::vector<Market::AuctionElement*> rowsOf(const Market::AuctionList* list)
    {
        return shownRows<Market::AuctionElement>(list);
    }
    // Counts the loads of the whole list since the start of the test; bids and single auctions
    // have other paths and are left out.
    int loads() { return backend.countRequests("GET", "MARKETPLACE_URL", "/"); }
    // Sets the text without ending the editing, so no clamping has taken place yet.
    static void type(UI::PriceInputWithButtons* input, qint64 amount)
    {
        input->priceInputField->setText(QString::number(amount));
    }
};

TEST_F(MarketViews, GroupsAreSortedEachOnItsOwnAndOnlyTheLastIsFiltered)
{
    const auto auction = [](const char* id, qint64 shares, const char* seller, QList<Game::Bid> bids = {}) {
        Auction made{
            .ID = id, .UserID = seller, .VenueID = id, .Shares = shares, .Bidders = QStringList(), .Bids = bids};
        // Bidders is filled from the bids, so that the two agree as in a real auction.
        for (const auto& bid : bids)
            *made.Bidders += bid.Bidder;
        return made;
    };
    const std::vector<Auction> all{
        auction("food9", 9, "x"),   auction("leading", 1, "x", {{"x", 1, {}}, {"me", 2, {}}}),
        auction("unknown", 2, "x"), auction("own8", 8, "me", {{"me", 1, {}}}),
        auction("food3", 3, "x"),   auction("tied", 7, "x", {{"x", 5, {}}, {"me", 5, {}}}),
        auction("own4", 4, "me")};
    // Only the two food auctions have a known venue. The others have no category to be matched by
    // a filter.
    Market::VenuesById venues;
    venues["food9"].Category = venues["food3"].Category = Game::Venues::Category{{.CollectionID = "collection.food"}};
    FilteringData filter;
    SortingOptionsData sorting(Core::SettingsKey::MARKETPLACE_SORTING, {});
    // Reads filter and sorting by reference, so a change to them shows at the next call.
    const auto order = [&] {
        QStringList ids;
        for (const Auction& one : Market::orderAuctions(all, venues, "me", filter, sorting))
            ids += one.ID;
        return ids.join(' ');
    };
    // Own auctions come first, then those in which the player has bid but does not lead, then
    // those he leads, then the rest. An equal bid does not lead: tied stands before leading,
    // though it comes later in the input.
    EXPECT_EQ(order(), "own8 own4 tied leading food9 unknown food3");
    filter.FilterCollection = QStringList{"collection.food"};
    sorting.SortingRule = SortingValues::SortBy::SharesAmount;
    // Now by shares, fewest first, but within each group: tied with 7 stays before leading with 1.
    // The filter drops unknown, while the player's own auctions and those he has bid in stay
    // without a category.
    EXPECT_EQ(order(), "own4 own8 tied leading food3 food9");
}

TEST_F(MarketViews, TheListLoadsOneAtATimeAgainAfterAFailureAndDropsWhatHasEnded)
{
    // The first load takes 4 seconds, and no second one may start while it is running.
    backend.command("delay MARKETPLACE_URL 4 times 1");
    const Market::AuctionList* const list = openAuctions();
    pass(4);
    EXPECT_EQ(loads(), 1);
    // Kept as text, since rows may show other auctions after a reload.
    const QString soonest = rowsOf(list).front()->ShownAuction().ID;

    backend.command("fail MARKETPLACE_URL 404 times 1");
    expectLog("Request response code is: 4");
    pass(45);
    EXPECT_EQ(loads(), 3);
    // The refused load must leave the rows of the last good one in place.
    EXPECT_FALSE(rowsOf(list).empty());
    pass(21);
    EXPECT_EQ(loads(), 5) << "every half minute, and when an auction ends";
    EXPECT_NE(rowsOf(list).front()->ShownAuction().ID, soonest);
}

TEST_F(MarketViews, AListWhoseAuctionsHaveAllEndedAsksForOthersAndTellsWhatBecameOfThat)
{
    const QString ended = Core::TimeService::UtcNow().toString();
    answer("GET", "MARKETPLACE_URL", "/", QStringLiteral(R"([{"id":"a","endDate":"%1"}])").arg(ended).toUtf8());
    for (const bool isRefused : {false, true}) {
        if (isRefused) {
            expectLog("Request response code is: 4");
            // Without a number of times the refusal lasts, so that the repeated attempts fail too
            // and the message for a failed load appears in place of the one for an empty market.
            backend.command("fail MARKETPLACE_URL 404");
        }
        const auto* const list = openAuctions();
        pass(4);
        EXPECT_FALSE(list->loadingIndicator->IsLoading());
        EXPECT_EQ(list->noAuctions->isActive(), !isRefused);
        EXPECT_EQ(list->loadFailed->isActive(), isRefused);
        // Leaves the screen, so that the next round begins with a freshly opened list.
        navigator().OpenScreen(Game::ScreenIdentifier::DashboardScreen);
        pass(1);
    }
}

TEST_F(MarketViews, VenuesOnTheirWayAreWaitedForAndThoseThatHaveClosedAreNot)
{
    const auto* const list = openAuctions();
    pass(2);
    EXPECT_FALSE(rowsOf(list).empty());
    // Lets the market consist of a single auction at the given venue, with an hour still to run,
    // so that it is not dropped for having ended.
    const auto offerOnly = [this](const QString& venue) {
        const QString end = (Core::TimeService::UtcNow() + Engine::TimeSpan::fromHours(1)).toString();
        answer("GET", "MARKETPLACE_URL", "/",
               QStringLiteral(R"([{"id":"a","venueId":"%1","endDate":"%2"}])").arg(venue, end).toUtf8());
    };
    backend.command("delay VENUES_URL 5");
    offerOnly(backend.command("own 1"));
    // Just over the half minute between two loads: the new auction is known by now, but its venue
    // is still on the way.
    pass(32);
    EXPECT_FALSE(list->noAuctions->isActive());
    backend.command("ok");
    pass(1);
    EXPECT_EQ(rowsOf(list).size(), 1u);

    offerOnly("closed");
    pass(32);
    // The answer about this venue brings nothing, so the auction cannot be shown and the market
    // counts as empty.
    EXPECT_TRUE(list->noAuctions->isActive());
    navigator().OpenScreen(Game::ScreenIdentifier::DashboardScreen);
    openAuctions();
    pass(2);
    // Opened again, the list must not wait once more for a venue that does not come.
    EXPECT_FALSE(list->loadingIndicator->IsLoading());
}

TEST_F(MarketViews, AReloadOfTheCardKeepsTheTypedBidAndTheButtonOfARunningOneOff)
{
    Market::AuctionElement* const row = rowsOf(openAuctions()).front();
    // A copy, because the row may be given another auction when the list reloads.
    const Auction auction = row->ShownAuction();
    row->click();
    pass(1);
    const auto* const block = Engine::Scene::instance().find<Market::AuctionInfo>();
    type(block->priceInputWithButtons, auction.MinimumBid + 7);
    // Long enough for a reload, which must not put the minimum back into the field.
    pass(7);
    EXPECT_EQ(block->priceInputWithButtons->priceInputField->text(), QString::number(auction.MinimumBid + 7));

    // Refused, so that the reload finds the player free to bid.
    const QString path = "MARKETPLACE_URL/" + auction.VenueID + '/' + auction.ID + "/bid";
    backend.command("delay " + path + " 8 times 1");
    backend.command("fail " + path + " 409 times 1");
    expectLog("Request response code is: 4");
    block->placeButton->click();
    const int before = loads();
    // The list has been loaded again, but the bid takes 8 seconds and is still open: the reload
    // must not free the button. Two seconds later the refusal has come and does.
    pass(7);
    EXPECT_GT(loads(), before);
    EXPECT_FALSE(block->placeButton->isInteractable());
    pass(2);
    EXPECT_TRUE(block->placeButton->isInteractable());
}

TEST_F(MarketViews, TheOfferedPriceIsClampedWhenEditingEndsAndResetByTheSlider)
{
    using Market::MakeOfferPopup;
    const Game::Portfolio::ShareHolder holder{{{.ID = "person-01", .Level = 3, .Name = "<b>Mira"}}, 30};
    // One share is worth 101 here, and the prices below follow from it.
    const auto offer = std::make_shared<Game::MakeOfferPayload>(101, holder);
    offer->VenueID = "venue";
    offer->CollectionID = "collection.food";
    offer->CategoryNameID = "category.cafe";
    offer->CategoryID = "1";
    offer->VenueName = "Cafe";
    offer->Valuation = 1;
    offer->Level = 1;
    auto* const popup =
        dynamic_cast<MakeOfferPopup*>(navigator().EnqueuePopup(Game::PopupIdentifier::MakeOfferPopup, offer));
    pass(0.5);
    // The name is shown sign by sign and its tag is not taken as markup.
    EXPECT_EQ(popup->header->playerName->shownText(), "<b>Mira");
    const auto* const price = popup->sharesPrice;
    price->input->priceInputField->edit();
    // 49 is below the least price of 50, half of 101 cut to a whole number. While the field is
    // being edited the text stays and only the error shows; the end of editing raises it to 50.
    type(price->input, 49);
    EXPECT_TRUE(price->lowPriceErrorMessage->isActive());
    EXPECT_FALSE(popup->offerButton->isInteractable());
    price->input->priceInputField->endEditing();
    EXPECT_EQ(price->Value(), 50);
    EXPECT_TRUE(popup->offerButton->isInteractable());
    popup->sharesSlider->plusButton->click();
    // Moving the slider to 2 shares drops the typed price and starts again from 2 times 101.
    EXPECT_EQ(price->Value(), 202);
}

TEST_F(MarketViews, TheExchangeSendsTheDealOfTheTapThoughANewGraphHasArrived)
{
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::TransactionFlyout,
                              std::make_shared<Game::TransactionFlyoutPayload>(Game::TransactionType::INFLUENCECONVERT),
                              true);
    pass(1);
    auto* const broker = service<Game::IStockExchangeService>();
    const auto first = broker->GetPriceGraph("coin", "influence", {});
    ASSERT_TRUE(finish(first));
    // The newest rate before the backend's clock moves on; this is the one the player sees when he
    // taps.
    const auto rate = first.result().Content->Newest(1).first();
    const auto* const graph = Engine::Scene::instance().find<Market::GraphConverter>();
    EXPECT_EQ(graph->chart->points("Influence").size(), 6);
    graph->coinsSlider->SetValue(3);
    graph->exchangeButton->click();
    backend.command("advance 30");
    // A newer graph arrives while the exchange is still running. It must neither free the button
    // nor change the rate that is sent.
    ASSERT_TRUE(finish(broker->GetPriceGraph("coin", "influence", {})));
    EXPECT_FALSE(graph->exchangeButton->isInteractable());
    pass(5);
    // Rate and amount are looked for in one piece, so both must come from the moment of the tap: 3
    // coins times the price of that rate.
    EXPECT_THAT(backend.command("requests STOCK_EXCHANGE_URL/broker/coin").toStdString(),
                testing::HasSubstr(QString(R"("%1","buyCurrencyAmount":{"currency":"influence","amount":%2})")
                                       .arg(rate.ExchangeRateInTime.ID)
                                       .arg(3 * rate.ExchangePrice.Amount)
                                       .toStdString()));
    EXPECT_FALSE(graph->isActive());
}

TEST_F(MarketViews, TheExchangeAsksForTheBrokerUntilItKnows)
{
    // The first two requests fail. A toast tells of it, and the flyout asks again by itself until
    // the button can be used.
    backend.command("fail STOCK_EXCHANGE_URL 404 times 2");
    expectLog("Request response code is: 4");
    navigator().EnqueueFlyout(Game::FlyoutIdentifier::TransactionFlyout,
                              std::make_shared<Game::TransactionFlyoutPayload>(Game::TransactionType::INFLUENCECONVERT),
                              true);
    pass(1);
    EXPECT_TRUE(navigator().CurrentToastReference());
    pass(6);
    const auto* const graph = Engine::Scene::instance().find<Market::GraphConverter>();
    ASSERT_TRUE(graph);
    EXPECT_TRUE(graph->isLive() && graph->exchangeButton->isInteractable());
}

TEST(MessageTexts, ParametersAreNeverReadAsSignsPlacesOrTags)
{
    using namespace UI::StringUtils;
    Engine::OrderedMap<QString> params;
    // Contains each thing that could be misread: a dollar sign, a tag and the place of another
    // parameter. All of it has to come out as plain text, so the inner place is not filled with 3.
    params["venue"] = "$5 <b>{shares}";
    params["shares"] = "3";
    params["priceCash"] = "1250000";
    // In the template itself the signs do become icons and 1250000 is shortened to 1.25M. A place
    // without a parameter, like the last one, stays as written.
    const QString text = Market::fillDescription("{shares}§ of {venue} for ${priceCash} {other}", params);
    EXPECT_EQ(text, "3" + IconShares + " of " + Engine::Markup::plain("$5 <b>{shares}") + " for " + IconCash
                        + "1.25M {other}");
}

TEST(MessageTexts, OnlyTheFirstAddressIsALinkToItself)
{
    const auto linksOf = [](const char* text) {
        return Engine::Markup::parse(Market::withFirstLinkMarked(text)).links;
    };
    // The scheme is recognised in capitals too, and the query belongs to the link. The second
    // address stays plain text, and so does one without a scheme.
    EXPECT_EQ(linksOf("See HTTPS://a.example/x?y=1 or http://b.example"), QStringList{"HTTPS://a.example/x?y=1"});
    EXPECT_TRUE(linksOf("See a.example").isEmpty());
}

}  // namespace
