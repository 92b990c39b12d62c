// The venue cards in the whole game, against the sandbox. Their looks are shown by the scripts of runs/property.
#include "core/balance/configs_service.h"
#include "engine/ui/input/toggle.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "game/map/venues_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/property/venue_card.h"
#include "game/rewards/inventory_service.h"
#include "platform/analytics/analytics_sdk.h"
#include "property/buy/buy_property_flyout.h"
#include "property/card/card_body.h"
#include "property/header/expandable_property_info.h"
#include "property/owned/portfolio_property_flyout.h"
#include "property/premium/premium_flyouts.h"
#include "property/sale/sell_to_bank_content.h"
#include "property/sale/sell_to_market_content.h"
#include "rewards/inventory/inventory_usable_popup.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "sandbox/state/venues.h"
#include "tests/support/player_screens_test.h"
#include "tests/support/printing.h"
#include "ui/text/amounts.h"

#include <QRegularExpression>
#include <gmock/gmock.h>

namespace {

using Platform::AnalyticsSdk;
using TestSupport::expectLog;
using Property::SellPropertyToBankContent;
using Property::SellPropertyToMarketContent;

// The constructor does not sign in, because a test may first have to pose as another platform.
// Tests therefore call signIn() before anything that needs the player, then choose a venue, open
// its card and act on the card's own buttons.
class VenueCards : public PlayerScreensTest {
protected:
    VenueCards() : PlayerScreensTest(Flyouts::OfGame) {}
    // Hides the base class's signIn to add two things: the configs are loaded before a card opens,
    // and the analytics events so far are dropped. The SDK is a single shared instance, so without
    // this, events from before the sign-in would be counted by expectOneEvent.
    void signIn(Core::SignInProvider provider = Core::SignInProvider::GUEST)
    {
        PlayerScreensTest::signIn(provider);
        ASSERT_TRUE(finish(service<Core::IConfigsService>()->GetConfigs({})));
        AnalyticsSdk::Instance().Forget();
    }

    // Takes the first match, so at least one venue in m_near has to fit. As that list does not
    // change during a test, the same condition gives the same venue again, which lets a test call
    // forSale() a second time to refer to the venue it has bought from.
    template <class F>
    Sandbox::Venue nearest(F fits)
    {
        return *std::ranges::find_if(m_near, fits);
    }
    static bool isPlain(const Sandbox::Venue& venue)
    {
        return venue.kind == Sandbox::VenueKind::Ordinary && venue.unlockedByLevel == 0 && venue.category->stars < 4;
    }
    // Some shares are taken and some are left, so the card offers shares from the bank. In
    // soldOut() nothing is left, and the same section prints new shares instead.
    Sandbox::Venue forSale()
    {
        return nearest([](const auto& v) { return isPlain(v) && v.soldShares > 10 && v.soldShares < v.maxShares; });
    }
    Sandbox::Venue soldOut()
    {
        return nearest([](const auto& v) { return isPlain(v) && v.soldShares == v.maxShares; });
    }

    // Only for commands that answer "ok". The command that gives the player a property answers
    // with the venue's id, so openOwned() calls the backend directly. A failed assertion ends this
    // helper but not the test that called it.
    void order(const QString& command) { ASSERT_EQ(backend.command(command), "ok") << command.toStdString(); }
    // The command changes only the backend. The game learns of the new amount through the update
    // that follows, so cards that are open react as they do to any refreshed balance.
    void setBalance(const char* what, qint64 amount)
    {
        order(QString("set player/balance/%1 %2").arg(what).arg(amount));
        ASSERT_TRUE(finish(service<Game::IPlayerService>()->UpdateBalance({})));
    }
    // The failure is used up by one matching request, so the next try succeeds. The log line is
    // announced here, before the request is made.
    void failOnce(const QString& call)
    {
        order("fail " + call + " 404 REFUSED times 1");
        expectLog("Request response code is: 4");
    }

    Game::Venues::Venue fetched(const QString& id)
    {
        const auto request = service<Game::IVenuesService>()->SendGetVenueById(id, {});
        EXPECT_TRUE(finish(request));
        return request.result().Content.value();
    }
    // The cast gives null when the navigator opens another type of flyout than the test expects.
    // The default pause gives the card time to slide in and load; tests about loading pass a
    // shorter one or add delays beforehand.
    template <class Card>
    Card* open(const Game::VenueCard& card, double seconds = 1.5)
    {
        auto* const opened = dynamic_cast<Card*>(navigator().EnqueueFlyout(card.Identifier, card.Payload));
        pass(seconds);
        return opened;
    }
    Property::BuyPropertyFlyout* openToBuy(const Sandbox::Venue& venue,
                                           Game::PurchaseContext context = Game::PurchaseContext::Player,
                                           double seconds = 1.5)
    {
        return open<Property::BuyPropertyFlyout>(
            Game::VenueCard::ToBuy(fetched(venue.id), context, Game::OpenFromContext::AR), seconds);
    }
    // The card must be in the inventory before the flyout opens, hence the wait for GetCards. The
    // venue is a sold-out one, since printing is offered there.
    Property::BuyInfo* openWithPrintingCard()
    {
        order(R"(set player/cards [{"id":"print","kind":"printing","usesLeft":2,"shares":25,)"
              R"("expiresAt":"2100-01-01T00:00:00Z"}])");
        finish(service<Game::IInventoryService>()->GetCards({}));
        return openToBuy(soldOut())->buyInfo;
    }
    // The answer to the command is the id of the venue now owned, and it is fetched like any other
    // venue. The holding's text decides about shares, paperwork or a premium venue, and Card has
    // to match it.
    template <class Card = Property::PortfolioPropertyFlyout>
    Card* openOwned(const char* holding)
    {
        return open<Card>(
            Game::VenueCard::Owned(fetched(backend.command(QString("own 1 ") + holding)), Game::OpenFromContext::List));
    }
    // Goes the way a player goes: opens the section, then chooses between bank and market. The
    // result is null if the content did not appear, which one test uses to show that a second sale
    // cannot be started while the first is under way.
    template <class Content>
    Content* openSale(Property::SharesValueInfo* section, Engine::Button* way)
    {
        section->expandButton->click();
        pass(0.2);
        way->click();
        pass(0.2);
        return section->getBelow<Content>();
    }

    int posts(const char* service, const char* path) { return backend.countRequests("POST", service, path); }
    static bool isOpen() { return !navigator().OpenFlyouts().empty(); }
    static bool showsError() { return navigator().CurrentToastReference().has_value(); }
    // Whether that popup is on top, and shows this number.
    static bool popupShows(Game::PopupIdentifier id, qint64 number)
    {
        const auto popup = navigator().CurrentPopupReference();
        // The number must not touch another digit or a comma. So 10 is found in "10 shares" but
        // neither in 110 nor in 10,000, which a plain search for the text would accept.
        const QRegularExpression pattern(QString("(^|[^0-9,])%1($|[^0-9,])").arg(UI::Amounts::grouped(number)));
        return popup.ID() == id && std::ranges::any_of(popup->getAllBelow<Engine::Label>(), [&](const auto* label) {
                   return label->isLive() && label->shownText().contains(pattern);
               });
    }
    // Each event of that name, as "name=value name=value".
    static QStringList events(const QString& name)
    {
        QStringList found;
        for (const AnalyticsSdk::Event& event : AnalyticsSdk::Instance().Events()) {
            QStringList parameters;
            // The parameter values are variants, and the visit turns whichever type is held into
            // text, so tests can compare numbers and strings alike.
            for (const auto& [key, value] : event.parameters)
                parameters += key + '=' + std::visit([](const auto& held) { return QString("%1").arg(held); }, value);
            if (event.name == name)
                found += parameters.join(' ');
        }
        return found;
    }
    static void expectOneEvent(const QString& name, const QStringList& parts)
    {
        ASSERT_EQ(events(name).size(), 1) << name.toStdString();
        // The space added to both sides marks the end of a value: "venue_shares=6" does not match
        // "venue_shares=60". A part may also span neighbouring parameters, and then their order is
        // checked too.
        for (const QString& part : parts)
            EXPECT_THAT(events(name).first().toStdString() + ' ', testing::HasSubstr(part.toStdString() + ' '));
    }

private:
    // Has to stay above m_near, whose initialiser calls it; members are initialised in the order
    // of their declaration.
    Sandbox::Venues m_town;
    std::vector<Sandbox::Venue> m_near = m_town.venuesNear(48.85831, 2.294475, 900);
};

TEST_F(VenueCards, OneTapBuysOnceWhateverIsRefreshedMeanwhile)
{
    signIn();
    const Sandbox::Venue venue = forSale();
    Property::BuyInfo* const section = openToBuy(venue, Game::PurchaseContext::Agent)->buyInfo;
    const QString left = QString::number(venue.maxShares - venue.soldShares);
    expectOneEvent("property_card_screen",
                   {"venue_shares=" + left, "venue_category=" + venue.category->nameId, "source_screen=AR"});
    // The slider starts at a quarter of what the cash can buy, in whole shares, but not above what
    // is left. With 150,000 in cash and a share value of 100 that is 1,500 / 4 = 375.
    EXPECT_EQ(section->sharesSlider->Value(), std::min(150'000 / venue.shareValue / 4, left.toLongLong()));

    section->sharesSlider->SetValue(10);
    // The balance changes once before the tap and once while the purchase is on its way. Neither
    // may move the slider from 10, which the sum in the event proves, nor make the button accept
    // another tap.
    setBalance("cash", 90'000);
    order("delay PORTFOLIO_URL/buy 2");
    section->buyButton->click();
    setBalance("cash", 80'000);
    section->buyButton->click();
    // Also while the card slides out.
    for (const Engine::Ref button = section->buyButton; button && time() < 30; step())
        button->click();

    EXPECT_EQ(posts("PORTFOLIO_URL", "/buy"), 1);
    EXPECT_FALSE(isOpen());
    expectOneEvent("agent_buy_property", {QString("cash_spent=%1").arg(10 * venue.shareValue), "venue_shares=" + left,
                                          "influence_fee=0 source_screen=portfolio_card"});
    EXPECT_TRUE(popupShows(Game::PopupIdentifier::PropertyCertificatePopup, 10));
    EXPECT_TRUE(popupShows(Game::PopupIdentifier::PropertyCertificatePopup, 10 * venue.shareValue));
}

TEST_F(VenueCards, ARefusedPurchaseCanBeTriedAgainAndOutlivesItsCard)
{
    signIn();
    Property::BuyPropertyFlyout* const card = openToBuy(forSale());
    card->buyInfo->sharesSlider->SetValue(3);
    failOnce("PORTFOLIO_URL/buy");
    card->buyInfo->buyButton->click();
    pass(1);
    // After a refusal the button must show its normal text again, otherwise the second tap below
    // would have nothing to act on.
    EXPECT_TRUE(showsError());
    EXPECT_EQ(card->buyInfo->buyButtonText->text(), "Buy shares");

    order("delay PORTFOLIO_URL/buy 2");
    card->buyInfo->buyButton->click();
    card->Close();
    pass(4);
    // Two posts: the refused one and the one whose card was closed. Closing does not take the
    // purchase back; it only leaves out the certificate and the event, and the cash check at the
    // end shows that the shares were paid for.
    EXPECT_EQ(posts("PORTFOLIO_URL", "/buy"), 2);
    EXPECT_TRUE(navigator().OpenPopups().empty());
    EXPECT_EQ(events("property_from_bank_buy").size(), 0);
    Engine::BigInteger cash;
    // The model delivers its present value during the subscription itself, so it can be disposed
    // of at once and cash is already filled when it is compared.
    service<Game::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([&](const auto& now) { cash = now.Balance->Cash; })
        .dispose();
    EXPECT_EQ(cash.toInt64(), 150'000 - 3 * forSale().shareValue);
}

TEST_F(VenueCards, PrintsInTensAndAsksForTheCoinsThatTheFeeLacks)
{
    signIn();
    Property::BuyInfo* const section = openToBuy(soldOut())->buyInfo;
    EXPECT_EQ(section->sharesText->text(), "10");
    // The slider counts in tens: 6 stands for 60 shares, as the event shows. The fee for them is
    // 12 coins, so with 5 coins the popup asks for the missing 7, and exactly 12 are enough.
    section->sharesSlider->SetValue(6);
    setBalance("coins", 5);
    EXPECT_TRUE(section->buyButton->isLocked());
    // A locked button still reacts to a tap. It leads to the bank popup instead of starting the
    // print.
    section->buyButton->click();
    EXPECT_TRUE(popupShows(Game::PopupIdentifier::BankPopup, 7));

    setBalance("coins", 12);
    section->buyButton->click();
    pass(1.5);
    expectOneEvent("print_shares_nearby",
                   {"coins_spent=12", "venue_shares=60", "trend_value=0 source_screen=portfolio_card"});
}

TEST_F(VenueCards, AUsedPrintingCardClosesItsSectionWhichCanStillPrint)
{
    signIn();
    Property::BuyInfo* const section = openWithPrintingCard();
    // Set after the card has opened, so that it slows only the reload that follows the use of the
    // printing card. The 3.5 seconds below cover this delay, and by then the section has to be
    // closed and usable again.
    order("delay SHARES_URL/ondemand 2");
    section->getBelow<Rewards::InventoryUsablePopup>()->freeClaimButton->click();
    pass(3.5);
    EXPECT_FALSE(section->IsExpanded());
    EXPECT_TRUE(section->buyButton->isInteractable());
}

TEST_F(VenueCards, AUsedPrintingCardLeavesNoLoaderWhenTheReloadFails)
{
    signIn();
    Property::BuyInfo* const section = openWithPrintingCard();
    auto* const panel = section->getBelow<Rewards::InventoryUsablePopup>();
    ASSERT_TRUE(panel);
    // Unlike failOnce(), this failure has no limit, so repeated requests fail as well. The use of
    // the card itself has succeeded, so its popup has to appear, and the panel has to go although
    // no new figures arrive.
    order("fail VENUES_URL 404");
    expectLog("Request response code is: 4");
    panel->freeClaimButton->click();
    pass(2);
    EXPECT_TRUE(navigator().HasPopup(Game::PopupIdentifier::InventoryUsedPopup));
    EXPECT_FALSE(section->getBelow<Rewards::InventoryUsablePopup>());
    EXPECT_TRUE(section->buyButton->isInteractable());
}

TEST_F(VenueCards, ShareholdersAreListedLargestFirstAndALongListScrolls)
{
    using Property::ShareholderRecord;
    signIn();
    auto* const list =
        make("import Property.Layouts\nVerticalGroup { width: 1008; height: 1800; ShareholdersSection {} }")
            ->getBelow<Property::ShareholdersInfo>();
    // Each holder's name contains its position in the given list, so the order on screen can be
    // traced back. The "<b>" in front must come out as plain text and not as formatting.
    const auto fill = [&](const QList<qint64>& holdings) {
        Property::ShareholdersInfo::Payload payload{.TitleKey = Property::PropertyFlyout::SHAREHOLDERS_TITLE_KEY};
        for (const qint64 shares : holdings)
            payload.ShareholdersData.append(Game::Portfolio::ShareHolder{
                {{.Level = 1, .Name = QString("<b>%1").arg(payload.ShareholdersData.size())}}, shares});
        list->Initialize(payload);
        pass(0.4);
        auto rows = list->getAllBelow<ShareholderRecord>();
        // Only rows that are really on show count. They are sorted by falling y because y grows
        // upwards on this screen, so the first row is the topmost.
        std::erase_if(rows, [](const auto* row) { return !row->isLive(); });
        std::ranges::sort(rows, std::greater(), [](const auto* row) { return row->screenPosition().y(); });
        return rows;
    };

    // Forty holders would need 40 * 144 + 250 = 6,010 in height. The section stops at 1113 and has
    // fewer than ten rows on show, and the rest is reached by scrolling.
    EXPECT_LT(fill(QList<qint64>(40, 5)).size(), 10u);
    EXPECT_EQ(list->rectSize().height(), 1113);
    EXPECT_TRUE(fill({}).empty());
    EXPECT_EQ(list->rectSize().height(), 250);

    const auto rows = fill({300, 500, 300});
    QStringList names;
    for (const ShareholderRecord* const row : rows)
        names += row->userName->shownText();
    // 500 comes first, and the two holders with 300 keep the order in which they were given, 0
    // before 2.
    ASSERT_EQ(names.join(' '), "<b>1 <b>0 <b>2");
    EXPECT_EQ(list->rectSize().height(), 3 * 144 + 250);
    // Nobody's profile is asked for, which would leave a line in the log.
    tapAt(rows[0]->otherPlayerProfileButton->screenPosition());
    tapAt(rows[0]->makeOfferButton->screenPosition());
    EXPECT_EQ(navigator().CurrentPopupReference().ID(), Game::PopupIdentifier::TipPopup);
}

TEST_F(VenueCards, WhatCouldNotBeLoadedSaysSoAndComesByItself)
{
    signIn();
    failOnce("SHARES_URL/ondemand");
    failOnce("OFFERS_URL/config");
    Property::BuyPropertyFlyout* card = openToBuy(soldOut());
    // The opening already took 1.5 seconds, so the failure is still to be seen then and has to be
    // gone after 2.5 more. Nobody taps in between; the card asks again by itself.
    EXPECT_TRUE(card->getBelow<Property::CardBody>()->failure->isLive());
    const auto* const holder = card->getBelow<Property::ShareholderRecord>();
    EXPECT_TRUE(holder->loader->isLive());
    EXPECT_TRUE(card->propertyInfo->isLive());
    pass(2.5);
    EXPECT_FALSE(holder->loader->isActive());
    EXPECT_TRUE(card->buyInfo->buyButton->isLive());
    EXPECT_FALSE(card->getBelow<Property::CardBody>()->failure->isActive());

    // The rows say what is still on show after a single failure. Without the owned shares neither
    // section appears, without the details only the venue's description does, and without the
    // profit estimate both do.
    const struct {
        QString call;
        bool isVenueKnown;
        bool isForSale;
    } calls[] = {{"PORTFOLIO_URL/owned", false, false},
                 {"PORTFOLIO_URL/" + forSale().id + "/details", true, false},
                 {"PROFIT_URL/property", true, true}};
    for (const auto& [call, isVenueKnown, isForSale] : calls) {
        card->Close(true);
        pass(0.1);
        failOnce(call);
        card = openToBuy(forSale());
        EXPECT_TRUE(card->getBelow<Property::CardBody>()->failure->isLive()) << call.toStdString();
        EXPECT_EQ(card->buyInfo->isLive(), isForSale) << "shares are sold without an estimate";
        EXPECT_EQ(card->propertyInfo->isLive(), isVenueKnown) << "what is known is shown";
        pass(2.5);
        EXPECT_FALSE(card->getBelow<Property::CardBody>()->failure->isActive()) << call.toStdString();
        EXPECT_TRUE(card->buyInfo->isLive());
    }
    EXPECT_EQ(events("property_card_screen").size(), 4) << "once for each opening";
}

TEST_F(VenueCards, ASlowServiceHidesOnlyItsOwnSection)
{
    signIn();
    order("delay PROFIT_URL/property 4 times 1");
    const Property::BuyPropertyFlyout* const card = openToBuy(forSale());
    const auto* const body = card->getBelow<Property::CardBody>();
    // A late answer is treated differently from a failed one: while the estimate is awaited, the
    // buy section stays hidden behind a loader, although after a failure it is shown without the
    // estimate. The description above remains visible and the sections still take input.
    EXPECT_TRUE(body->lateLoader->isLive());
    EXPECT_TRUE(body->sections->catchesPointers());
    EXPECT_TRUE(card->propertyInfo->isLive());
    EXPECT_FALSE(card->buyInfo->isLive());
    pass(4);
    EXPECT_FALSE(body->lateLoader->isLive());
    EXPECT_TRUE(card->buyInfo->isLive());
}

TEST_F(VenueCards, ACardThatIsClosedWhileItLoadsSaysNothing)
{
    signIn();
    order("delay PORTFOLIO_URL/owned 2");
    // 0.6 seconds is well within the delay of 2, so the card closes with its request still open.
    // The pause afterwards lets the answer arrive, and it must lead to neither an error nor a
    // report of an opened card.
    openToBuy(forSale(), Game::PurchaseContext::Player, 0.6)->Close();
    pass(3);
    EXPECT_FALSE(showsError());
    EXPECT_EQ(events("property_card_screen").size(), 0);
}

TEST_F(VenueCards, TheBuySectionWaitsForThePaperworkAndTheCertificateCountsAllShares)
{
    signIn();
    Property::PortfolioPropertyFlyout* const card = openOwned("shares 20 paperwork");
    EXPECT_TRUE(card->paperworkSection->isLive());
    EXPECT_FALSE(card->buyInfo->isActive());
    expectOneEvent("property_card_screen", {"current_level=1", "source_screen=List"});

    // Backend and game keep separate clocks, and both have to move by the same day. If only one
    // did, they would disagree on whether the paperwork is finished.
    backend.advance(86'400);
    Core::TimeService::delta = 86'400;
    pass(1.5);
    EXPECT_FALSE(card->paperworkSection->isActive());
    ASSERT_TRUE(card->buyInfo->isLive());
    card->buyInfo->sharesSlider->SetValue(5);
    Core::BackendCalls::touch(Game::Holds::Shares);  // new figures leave the section open and the choice as it is
    pass(1.5);
    card->buyInfo->buyButton->click();
    pass(1.5);
    EXPECT_EQ(events("property_from_bank_buy_PORTFOLIO").size(), 1);
    // 20 shares held before plus the 5 just bought. That the sum is 25 also shows that the slider
    // kept its 5 through the refresh above.
    EXPECT_TRUE(popupShows(Game::PopupIdentifier::PropertyCertificatePopup, 25));
}

TEST_F(VenueCards, ASaleReloadsTheCardAlsoWhenItsSectionWasClosedAndTheLastShareClosesIt)
{
    signIn();
    Property::PortfolioPropertyFlyout* const card = openOwned("shares 20");
    Property::SharesValueInfo* const section = card->sharesInfo;
    auto* sale = openSale<SellPropertyToBankContent>(section, section->sellButton);
    sale->sharesSlider->plusButton->click();
    sale->sharesSlider->minusButton->click();
    // One below the 20 shares held. At the upper end of the slider the plus adds nothing, so only
    // the minus counts.
    EXPECT_EQ(sale->sharesText->text(), "19");

    failOnce("PORTFOLIO_URL/sell");
    sale->sellButton->click();
    pass(1);
    EXPECT_TRUE(showsError());

    // The delay keeps the sale under way while the sections are opened and closed. The refused try
    // before it must have left the sale's content in place, as the same button is tapped again.
    order("delay PORTFOLIO_URL/sell 1 times 1");
    card->shareholdersInfo->expandButton->click();
    sale->sellButton->click();
    section->expandButton->click();
    pass(0.2);
    EXPECT_EQ(openSale<SellPropertyToBankContent>(section, section->sellButton), nullptr) << "one sale at a time";
    pass(2.5);
    // 20 - 19 = 1, read from the reloaded card. The reload is not a new opening, so the screen
    // event is still counted once.
    EXPECT_EQ(section->title->text(), "Value of your " + UI::StringUtils::IconShares + "1");
    EXPECT_FALSE(card->shareholdersInfo->IsExpanded()) << "what the player has closed stays closed";
    EXPECT_EQ(events("property_card_screen").size(), 1) << "once for each opening";
    EXPECT_EQ(events("property_to_bank_sell").size(), 0);

    // With a single share left the sale needs no choice on the slider. It empties the holding, so
    // the card closes itself.
    openSale<SellPropertyToBankContent>(section, section->sellButton)->sellButton->click();
    pass(1.5);
    EXPECT_FALSE(isOpen());
    expectOneEvent("property_to_bank_sell", {"venue_shares=1", "venue_current_lvl=1"});
}

TEST_F(VenueCards, AnOpenCardFollowsSalesWhoseAnswersWereLost)
{
    signIn();
    Property::SharesValueInfo* const section = openOwned("shares 20")->sharesInfo;
    auto* const sale = openSale<SellPropertyToBankContent>(section, section->sellButton);
    sale->sharesSlider->SetValue(15);
    // The backend carries out the sale and only its answer gets lost. The game cannot tell this
    // from a failure, so the card has to fetch the holding to find 20 - 15 = 5, and the slider
    // comes down from 15 to 5. The second sale is lost in the same way and leaves nothing.
    order("drop PORTFOLIO_URL/sell afterwards times 2");
    sale->sellButton->click();
    pass(2);
    EXPECT_EQ(section->title->text(), "Value of your " + UI::StringUtils::IconShares + "5");
    EXPECT_EQ(sale->sharesText->text(), "5") << "no more than are left";
    sale->sellButton->click();
    pass(2);
    EXPECT_FALSE(isOpen()) << "nothing is left";
}

TEST_F(VenueCards, ListingOpensWithTheLevelAndCostsTheFeeOfItsDuration)
{
    // Must come before the sign-in, which uses the provider that goes with this platform.
    Engine::Platform::instance().poseAs("android");
    signIn(Core::SignInProvider::GOOGLE_SIGN_IN);
    Property::SharesValueInfo* const section = openOwned("shares 5")->sharesInfo;
    EXPECT_TRUE(section->marketButton->isLocked());
    // The level is changed before setBalance(), whose update is the only fetch that the test
    // itself starts between the two checks of the lock.
    order("set player/rewardedLevel 20");
    setBalance("coins", 4);
    EXPECT_FALSE(section->marketButton->isLocked());

    auto* const listing = openSale<SellPropertyToMarketContent>(section, section->marketButton);
    const auto durations = listing->getAllBelow<Engine::Toggle>();
    ASSERT_EQ(durations.size(), 4u);
    // The fee depends on the chosen duration. The third one costs 8 coins, so with 4 in hand the
    // popup asks for 4 more; the second costs 4 and can be paid exactly.
    durations[2]->setChecked(true);
    listing->marketButton->click();
    EXPECT_TRUE(popupShows(Game::PopupIdentifier::BankPopup, 4));

    durations[1]->setChecked(true);
    listing->sharesSlider->SetValue(2);
    listing->marketButton->click();
    pass(1.5);
    // venue_shares is the whole holding of 5, not the 2 shares put on the market.
    expectOneEvent("marketplace_list_property",
                   {"coins_spent=4", "venue_shares=5", "venue_current_lvl=1 venue_tier_lvl=1"});
    EXPECT_FALSE(section->IsExpanded());
}

TEST_F(VenueCards, PremiumCardsReportTheirOwnSourceAndGoOnWithoutCases)
{
    signIn();
    const auto landmark = nearest([](const auto& v) { return v.kind == Sandbox::VenueKind::Landmark; });
    failOnce("LOOTBOXES_URL/" + landmark.id);
    auto* const card = open<Property::BuyPremiumPropertyFlyout>(
        Game::VenueCard::ToBuy(fetched(landmark.id), Game::PurchaseContext::Player, Game::OpenFromContext::Map));
    EXPECT_TRUE(showsError());
    card->lootboxInfo->expandButton->click();
    pass(0.3);
    EXPECT_TRUE(card->lootboxInfo->failed->isLive()) << "a failure is no empty offer";
    pass(3);
    EXPECT_FALSE(card->lootboxInfo->failed->isActive());
    // Looks the group up anew at each call, because a refresh may replace it and a kept pointer
    // would then be stale. The chosen tab has to survive the refresh in either case.
    const auto pages = [card] { return card->lootboxInfo->getBelow<Rewards::PromoLootboxesTabsGroup>(); };
    pages()->OpenNextTab();
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);  // back in the game
    pass(1);
    EXPECT_EQ(pages()->SelectedTab(), 1);
    // Premium cards report fixed sources: "nearbuy" here although the card was opened from the
    // map, and "portfolio" for the owned one although openOwned() passes List. The category is
    // given by its id, where the ordinary card uses its name id.
    expectOneEvent("property_card_screen",
                   {QString("venue_category=%1").arg(landmark.category->id), "source_screen=nearbuy"});
    EXPECT_FALSE(events("property_card_screen").first().contains("current_level"));
    card->Close(true);
    // The owned card reports an event of the same name, and expectOneEvent() accepts only one, so
    // the first has to be forgotten.
    AnalyticsSdk::Instance().Forget();

    auto* const owned = openOwned<Property::PortfolioPremiumPropertyFlyout>("shares 7 premium");
    EXPECT_EQ(owned->sharesValueInfo->title->text(), "Value of your " + UI::StringUtils::IconShares + "7");
    expectOneEvent("property_card_screen", {"current_level=1", "source_screen=portfolio"});
}

TEST_F(VenueCards, TheLevelUpIsOfferedFrom500Shares)
{
    signIn();
    auto* const page = make("import Property.Layouts\nVerticalGroup { width: 1008; PropertyBlock {} "
                            "ExpandablePropertyBlock {} SmallHeader {} }");
    auto* const block = page->getBelow<Property::PropertyInfo>();
    auto* const expandable = page->getBelow<Property::ExpandablePropertyInfo>();
    const Game::PropertyLevelUpPayload next{.NextLevel = 13, .EstimatedPropertyValue = 900};
    // A level-up is offered only if three things come together: at least 500 shares, a next level
    // and an estimated value for it. 499 misses the first by one share, and the last two rows each
    // lack one of the others.
    const struct {
        qint64 shares;
        std::optional<Game::PropertyLevelUpPayload> levelUp;
        bool isOffered;
    } cases[] = {{499, next, false},
                 {500, next, true},
                 {500, Game::PropertyLevelUpPayload{.NextLevel = 13}, false},
                 {500, {}, false}};
    for (const auto& c : cases) {
        const Property::PropertyDescription venue{.Country = "France",
                                                  .Shares = Game::OwnedSharesData{c.shares, 1000},
                                                  .CollectionID = "collection.food",
                                                  .CategoryNameID = "category.cafe",
                                                  .Level = 12,
                                                  .LevelUpData = c.levelUp};
        // The same block goes through all the rows, so Initialize() also has to take back what an
        // earlier row has switched on: the icon shown for the second row must be gone for the
        // third.
        block->Initialize(venue, true);
        EXPECT_EQ(block->levelUpIcon->isActive(), c.isOffered);
        // The level button depends on the next level alone and works at 499 shares too, whereas
        // the expand button below depends on the number of shares alone.
        EXPECT_EQ(block->levelButton->isInteractable(), c.levelUp.has_value());
        expandable->Initialize({venue, true});
        EXPECT_EQ(expandable->expandButton->isActive(), c.shares == 500);
        EXPECT_EQ(expandable->inactiveExpandButton->isActive(), c.shares < 500);
    }
    // Only the country is given, so the address consists of it alone, without separators for the
    // parts that are missing. The level 12 appears in the image's name with three digits, as 012.
    EXPECT_EQ(block->addressText->shownText(), "France");
    EXPECT_EQ(shown(block->levelImage), "default.012.6x");
}

}  // namespace
