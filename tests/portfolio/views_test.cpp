/*
 * Opens the portfolio list, its popups and another player's list through the navigator, and plays
 * them against a scripted backend. A test usually sets up holdings, opens a view, clicks in it and
 * lets time pass, because answers, countdowns and retries need frames to show. Then it looks at
 * the live widgets or counts the requests that arrived. The rules for sorting, for employees'
 * hours and for levelling up are also called directly with made-up data.
 */
#include "game/market/offer.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/certificate_payload.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "portfolio/certificates/premium_property_certificate.h"
#include "portfolio/employees/staff.h"
#include "portfolio/level/level_up_content.h"
#include "portfolio/list/other_player_portfolio_list_flyout.h"
#include "portfolio/list/portfolio_content_flyout.h"
#include "portfolio/list/portfolio_element.h"
#include "portfolio/list/portfolio_order.h"
#include "portfolio/progress/finish_process_popup.h"
#include "tests/support/player_screens_test.h"

namespace {

using SortBy = UI::SortingValues::SortBy;
using Order = UI::SortingValues::Order;
using Row = Portfolio::PortfolioElementWithEstimation;
using Game::PopupIdentifier;

class PortfolioViews : public PlayerScreensTest {
protected:
    PortfolioViews() : PlayerScreensTest(Flyouts::OfGame) { signIn(); }

    QStringList own(const char* words) { return backend.command(QStringLiteral("own ") + words).split('\n'); }
    Portfolio::PortfolioContentFlyout* openList()
    {
        // The flyout needs some time to load and lay out its rows before a test can look for them.
        // The cast gives null if another kind of flyout was opened.
        auto* const list = navigator().EnqueueFlyout(Game::FlyoutIdentifier::PortfolioListFlyout, {}, true);
        pass(0.5);
        return dynamic_cast<Portfolio::PortfolioContentFlyout*>(list);
    }
    template <class T>
    static T* popup()
    {
        // Null if the current popup is of another type, so a test can assert that the right one
        // has opened.
        return dynamic_cast<T*>(navigator().CurrentPopupReference().Object.get());
    }
};

// The name serves as ID too, and the venue starts as an ordinary one of valuation level 1. The
// edit runs before the view model is built, so the model sees the changed data.
Game::PropertyPtr sample(const char* name, qint64 shares,
                         const std::function<void(Game::Portfolio::Property&)>& edit = {})
{
    Game::Portfolio::Property property;
    property.Venue.ID = property.Venue.Name = name;
    property.Venue.Category = Game::Venues::Category{{.CollectionID = "collection.food", .ValuationLevel = 1}};
    property.Shares = shares;
    if (edit)
        edit(property);
    return std::make_shared<Game::PropertyViewModel>(property);
}

TEST_F(PortfolioViews, ListsPaperworkThenConstructionsThenSpecialVenues)
{
    const auto special = [](auto& property) { property.Venue.IsSpecial = true; };
    const auto building = [](auto& property) { property.StateView.LevelUp = std::make_shared<Game::InProgress>(); };
    const auto paperwork = [](double hours) {
        return [=](auto& property) {
            property.Paperwork = {{}, Core::TimeService::UtcNow() + Engine::TimeSpan::fromHours(hours), 3};
        };
    };
    // "c" has paperwork that ended an hour ago, so it counts as an ordinary venue. "P" fits all
    // three groups and must be listed in the first of them, once.
    const std::vector properties{sample("a", 5),
                                 sample("B", 1, building),
                                 sample("s", 2, special),
                                 sample("c", 9, paperwork(-1)),
                                 sample("t", 7, special),
                                 sample("d", 5),
                                 sample("P", 1, [&](auto& all) { special(all), building(all), paperwork(1)(all); })};
    // The groups stay in place whatever the rule, which sorts only within them. By shares,
    // descending, "t" with 7 precedes "s" with 2, then come "c" with 9 and "a" and "d" with 5
    // each, the equal ones in the order given. No sample has a bid price, so that rule leaves the
    // order as it was. The tier filter drops the ordinary venues of level 1, "B" among them, but
    // keeps the special ones.
    const struct {
        SortBy rule;
        Order order;
        QList<int> tiers;
        const char* expected;
    } cases[] = {
        {SortBy::No, Order::Ascending, {}, "PBstacd"},    {SortBy::SharesAmount, Order::Descending, {}, "PBtscad"},
        {SortBy::Name, Order::Descending, {}, "PBtsdca"}, {SortBy::BidPrice, Order::Descending, {}, "PBstacd"},
        {SortBy::No, Order::Ascending, {2, 3}, "Pst"},
    };
    for (const auto& one : cases) {
        UI::FilteringData filter;
        filter.FilterValuationTier = one.tiers;
        UI::SortingOptionsData sorting(Core::SettingsKey::PORTFOLIO_SORTING, {});
        sorting.SortingRule = one.rule;
        sorting.SortingOrder = one.order;
        QString names;
        for (const auto& property : Portfolio::listedProperties(properties, filter, sorting))
            names += property->Name;
        EXPECT_EQ(names.toStdString(), one.expected);
    }
}

TEST_F(PortfolioViews, AThousandPropertiesNeedFewRowsAndAPopupFinishesItsOwnVenue)
{
    const QString waiting = own("1 paperwork").first();
    own("1000 shares 1");
    Portfolio::PortfolioContentFlyout* const list = openList();
    // The venue with paperwork heads the list although a thousand others were added after it.
    Row* const first = shownRows<Row>(list).at(0);
    first->inProgressContent->finishNowButton->click();
    auto* const finishing = popup<Portfolio::FinishPaperworkPopup>();
    ASSERT_TRUE(finishing);

    auto* const scroll = list->customObjectPoolD->ScrollRectElement();
    // Halfway down, the rows are reused for other venues while the popup is still open. The popup
    // must therefore remember its venue and not ask the row that opened it.
    scroll->setVerticalNormalizedPosition(0.5);
    pass(0.1);
    // 1001 properties have to get by with at most 20 row objects, including any that are pooled
    // and hidden.
    EXPECT_LE(list->getAllBelow<Row>().size(), 20u);
    for (const Row* row : shownRows<Row>(list))
        EXPECT_FALSE(row->inProgressContent->isLive()) << "a reused row shows the former venue's paperwork";
    const QString inView = shownRows<Row>(list).at(0)->propertyName->text();

    finishing->view->finishLevelUpButton->click();
    pass(1);
    // The request names the venue that was clicked, not the one its row shows by now, and is sent
    // once.
    EXPECT_EQ(backend.countRequests("POST", "PORTFOLIO_URL", "/player/property/" + waiting + "/completePaperwork"), 1);
    EXPECT_EQ(shownRows<Row>(list).at(0)->propertyName->text(), inView) << "the reload has moved the list";
}

TEST_F(PortfolioViews, WithoutAdvertsLeftThePopupCountsDownToNewOnes)
{
    const QString venue = own("1").first();
    const Engine::DateTime now = backend.now();
    // The five adverts were watched in a period of 24 hours that has 5 seconds left. The popup is
    // looked at after about 0.2 seconds, within that time, and again 6 seconds later, past its
    // end.
    const QString since = (now - Engine::TimeSpan::fromHours(24) + Engine::TimeSpan::fromSeconds(5)).toString();
    // With a month to go, the paperwork cannot end while the countdown is being watched.
    backend.command(QString(R"(set player/holdings/0/paperworkUntil "%1")").arg(now.addMonths(1).toString()));
    backend.command(
        QString(R"(set player/adverts {"/paperwork/{venueId}%1":{"watched":5,"since":"%2"}})").arg(venue, since));
    shownRows<Row>(openList()).at(0)->inProgressContent->finishNowButton->click();
    pass(0.2);
    const auto* const speedUps = popup<Portfolio::FinishPaperworkPopup>()->view->speedUps;
    EXPECT_EQ(speedUps->leftToWatchText->text(), "0 of 5 speed-ups left today");
    EXPECT_TRUE(speedUps->cooldownText->isLive());
    EXPECT_FALSE(speedUps->percentSpeedUpButton->Interactable());

    pass(6);
    EXPECT_EQ(speedUps->leftToWatchText->text(), "5 of 5 speed-ups left today");
    EXPECT_FALSE(speedUps->cooldownText->isLive());
    // One request is made for the opening and one when the countdown ends. The new number comes
    // from the backend and is not made up by the popup.
    EXPECT_EQ(backend.countRequests("GET", "REWARDS_URL", "/paperwork"), 2);
}

TEST_F(PortfolioViews, SpeedUpsThatCouldNotBeAskedForAreShownAsSoonAsTheyAreKnown)
{
    own("1 paperwork");
    backend.command("drop REWARDS_URL/paperwork");
    TestSupport::expectLog("before next retry");
    shownRows<Row>(openList()).at(0)->inProgressContent->finishNowButton->click();
    pass(60);
    const auto* const speedUps = popup<Portfolio::FinishPaperworkPopup>()->view->speedUps;
    // Until an answer arrives the text stays empty. "0 of 5" would claim that the speed-ups were
    // used up.
    EXPECT_EQ(speedUps->leftToWatchText->text(), "");
    backend.command("ok");
    // The popup stays open and is not touched again: the next retry alone has to fill in the text.
    pass(61);
    EXPECT_EQ(speedUps->leftToWatchText->text(), "5 of 5 speed-ups left today");
}

TEST_F(PortfolioViews, RentThatWasKnownBeforeCanBeCollectedWhenTheCountdownEnds)
{
    own("1 shares 1");
    // The reply is the backend's time after the step. Another 297 seconds follow, so a collection
    // dated to this moment lies 297 seconds back, just short of the 300 that must pass.
    const QString soon = backend.command("advance 3");
    backend.command("advance 297");
    // The backend's clock was moved by hand, so the client has to fetch the time again, or its
    // countdown would run from the old one.
    finish(service<Core::ITimeService>()->UpdateTime({}));
    backend.command("set player/savedRent 500.25");
    // The service learns the amount before the list is opened. At the end of the countdown it is
    // shown without its fraction, 500 for 500.25.
    finish(service<Game::IProfitService>()->GetRent({}));
    // Three seconds of the five minutes are left.
    ASSERT_EQ(backend.command("set player/rentCollected \"" + soon + '"'), "ok");
    const Portfolio::PortfolioRentUI* const rent = openList()->rentUIElementRect;
    EXPECT_FALSE(rent->collectRentButton->isInteractable());
    pass(4);
    EXPECT_TRUE(rent->rentToCollect->text().endsWith("500"));
    EXPECT_TRUE(rent->collectRentButton->isInteractable());
}

TEST_F(PortfolioViews, ATapOutlastsAReloadBetweenPressAndRelease)
{
    own("3 shares 5");
    const Row* const row = shownRows<Row>(openList()).at(0);
    const QPointF place = row->propertyName->screenPosition();
    // The press and the release are sent apart, so that a reload can fall between them. If the
    // reload replaced the row or reset its press, the release would no longer count as a tap.
    Engine::Input::instance().press(place);
    pass(0.05);
    backend.command("set player/holdings/0/shares 6");
    finish(service<Game::IPortfolioService>()->GetPortfolio({}));
    // Proves that the reload has reached this very row before the finger is lifted.
    EXPECT_TRUE(row->shares->shownText().contains("6/"));
    Engine::Input::instance().release(place);
    pass(0.05);
    EXPECT_EQ(navigator().OpenFlyouts().size(), 2u) << "the venue's card lies over the list";
}

TEST_F(PortfolioViews, AFailedReloadKeepsTheRows)
{
    own("3");
    const Portfolio::PortfolioContentFlyout* const list = openList();
    backend.command("fail PORTFOLIO_URL 404");
    // The expected text stops after the first digit of the status, so it matches 404.
    TestSupport::expectLog("Request response code is: 4");
    finish(service<Game::IPortfolioService>()->GetPortfolio({}));
    // A failed reload is no empty portfolio: the three rows stay.
    EXPECT_EQ(shownRows<Row>(list).size(), 3u);
}

TEST_F(PortfolioViews, RemindsAGuestOnceAtEveryTenthProperty)
{
    // Adds venues if there are any to add, reloads the portfolio and tells whether the reminder
    // came up. It closes the popup again, so that the next call cannot find the old one.
    const auto isReminded = [&](const char* more) {
        if (more)
            own(more);
        finish(service<Game::IPortfolioService>()->GetPortfolio({}));
        const bool isOpen = navigator().HasPopup(PopupIdentifier::RegisterReminderPopup);
        if (isOpen)
            navigator().CurrentPopupReference()->Close();
        return isOpen;
    };
    openList();
    // The portfolio goes from 10 to 10, 15 and 20 properties. A reload that stays at 10 must not
    // remind again, and 15 is no multiple of ten.
    EXPECT_TRUE(isReminded("10"));
    EXPECT_FALSE(isReminded(nullptr));
    EXPECT_FALSE(isReminded("5"));
    EXPECT_TRUE(isReminded("5"));
}

TEST_F(PortfolioViews, AnotherPlayersRowsAskUntilTheyKnowWhetherOffersCanBeMade)
{
    own("2");
    const auto portfolio = service<Game::IPortfolioService>()->GetPortfolio({});
    finish(portfolio);
    const auto payload = std::make_shared<Game::OtherPlayerPortfolioPayload>();
    // The player's own two venues stand in for the other player's, since the flyout takes its rows
    // from the payload.
    payload->Properties = *portfolio.result().Content;
    backend.command("fail OFFERS_URL 404");
    TestSupport::expectLog("Request response code is: 4");
    const auto* const list =
        navigator().EnqueueFlyout(Game::FlyoutIdentifier::OtherPlayerPortfolioFlyout, payload, true);
    pass(0.5);
    const auto rows = shownRows<Portfolio::PortfolioElementWithoutEstimation>(list);
    ASSERT_EQ(rows.size(), 2u);
    // While it is unknown whether offers can be made, the button is locked. Once the backend
    // answers again, a repeated request unlocks it without the list being reopened.
    EXPECT_FALSE(rows[0]->auctionButton->isInteractable());
    backend.command("ok");
    pass(3);
    rows[0]->auctionButton->click();
    EXPECT_TRUE(navigator().HasPopup(PopupIdentifier::TipPopup));
}

TEST_F(PortfolioViews, APremiumCertificateShowsACountryAsAFlag)
{
    own("4 premium shares 1");
    const auto portfolio = service<Game::IPortfolioService>()->GetPortfolio({});
    finish(portfolio);
    int flags = 0, closed = 0, shown = 0;
    for (const auto& venue : Game::PortfolioViewModel(*portfolio.result().Content).Properties) {
        const auto payload = std::make_shared<Game::PremiumCertificatePayload>();
        payload->ID = venue->VenueID;
        payload->CollectionID = venue->CollectionID;
        payload->CategoryNameID = venue->CategoryNameID;
        payload->NftTier = venue->NftTier.value_or(0);
        // A special venue is given no card address, so its certificate has to do without one.
        payload->CardUrl = venue->IsSpecial ? QString() : venue->CardUrl;
        payload->OnCloseCallback = [&] { ++closed; };
        navigator().EnqueuePopup(PopupIdentifier::PremiumPropertyCertificatePopup, payload);
        pass(0.2);
        auto* const certificate = popup<Portfolio::PremiumPropertyCertificate>();
        const auto* const background = certificate->downloadableBackground;
        const bool isCountry = venue->CategoryNameID == "category.nftAreaCountry";
        // The flag and the ordinary background exclude each other, and the placeholder must have
        // given way to one of them.
        EXPECT_FALSE(background->placeholderBg->isActive());
        EXPECT_EQ(background->premiumFlag->isActive(), isCountry);
        EXPECT_EQ(background->settableBackground->isActive(), !isCountry);
        flags += isCountry;
        ++shown;
        certificate->view->closeButton->click();
    }
    EXPECT_EQ(flags, 1);
    // No time passes after the last click, so the callback has to run during the click itself. One
    // that was lost or ran twice would upset the count.
    EXPECT_EQ(closed, shown);
}

TEST_F(PortfolioViews, EmployeesAddTheirHoursInTheOrderOfHiring)
{
    using Core::EmployeeType;
    // Hours are matched by name. "unlisted" has no entry among the extensions, so it adds no hours
    // and has no popup, though it is hired.
    const Portfolio::Staff staff({{EmployeeType::base, "base", true},
                                  {EmployeeType::basexxl, "unlisted", true},
                                  {EmployeeType::assistant, "assistant", true},
                                  {EmployeeType::assistant2, "assistant.2", false}},
                                 {{.ExtensionHours = 2, .Name = "base"},
                                  {.ExtensionHours = 4, .Name = "assistant"},
                                  {.ExtensionHours = 6, .Name = "assistant.2"}});
    const auto hoursOf = [&](int index) {
        const auto popup = staff.Members()[index].PopupPayload();
        return std::pair(popup->CurrentExtensionHours, popup->NextExtensionHours);
    };
    EXPECT_EQ(staff.HiredHours(), 6);
    // The hours add up along the list. Base gives 2 and the assistant 2 + 4 = 6; for someone
    // hired, current and next are equal. The second assistant is not hired, so the current hours
    // stay at 6 and the next would be 6 + 6 = 12.
    EXPECT_EQ(hoursOf(0), std::pair(2.f, 2.f));
    EXPECT_FALSE(staff.Members()[1].PopupPayload());
    EXPECT_EQ(hoursOf(2), std::pair(6.f, 6.f));
    EXPECT_EQ(hoursOf(3), std::pair(6.f, 12.f));
    EXPECT_FALSE(staff.HasHired({EmployeeType::assistant2}));
}

TEST(LevelUp, NeedsANextLevelBeforeItNeedsShares)
{
    using Portfolio::LevelUpContent;
    const auto reason = [](std::optional<qint64> next, std::optional<qint64> value, std::optional<qint64> cost,
                           qint64 shares) {
        return LevelUpContent::BlockedReason(
            {.NextLevel = next, .EstimatedPropertyValue = value, .CostInCash = cost, .Shares = shares});
    };
    // 500 shares are just enough for level 2, and 499 are not. A next level of 0, a missing value
    // or a cost of 0 all mean that there is no next level, and that reason is given even when
    // shares are lacking too.
    EXPECT_EQ(reason(2, 10, 10, 500), "");
    EXPECT_EQ(reason(2, 10, 10, 499), "property_level_up_not_enough_shares");
    EXPECT_EQ(reason(0, 10, 10, 499), "property_level_up_no_next_level");
    EXPECT_EQ(reason(2, std::nullopt, 10, 500), "property_level_up_no_next_level");
    EXPECT_EQ(reason(2, 10, 0, 500), "property_level_up_no_next_level");
}

}  // namespace
