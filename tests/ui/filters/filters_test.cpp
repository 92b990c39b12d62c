#include "core/balance/balance_config.h"
#include "core/balance/configs_service.h"
#include "engine/object/scene.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "ui/filters/filter_venues_popup.h"
#include "ui/filters/sort_venues_popup.h"

using namespace UI;
using Core::SettingsKey;
using SortBy = SortingOptionsData::SortBy;
using Order = SortingOptionsData::Order;

namespace {

struct Venue {
    QString name;
    QString collection;
    int tier = 1;
    bool special = false;
    bool sold = false;
    bool locked = false;
};

struct Filterable : IFilterable {
    // A plain pointer into what the controller hands out; sorting data below is shared instead.
    FilteringData* data = nullptr;
    FilteringData* FilteringOptions() const override { return data; }
};

struct Sortable : ISortable {
    std::shared_ptr<SortingOptionsData> data;
    std::shared_ptr<SortingOptionsData> SortingOptions() const override { return data; }
};

// Answers requests with an empty response and counts them. The configuration itself changes only
// when a test assigns it.
class Balance : public Core::IConfigsService {
public:
    Engine::Property<Core::BalanceConfig>& Configs() override { return configs; }
    void ForgetConfigs() override {}
    Engine::Task<Core::BalanceResponse> GetConfigs(Engine::CancellationToken) override
    {
        ++asked;
        co_return Core::BalanceResponse();
    }
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Property<Core::BalanceConfig> configs{Core::BalanceConfig()};
    int asked = 0;
};

class Filters : public TestSupport::SessionTest {
protected:
    Filters()
    {
        // The log is expected before Initialize, which runs without a save file.
        TestSupport::expectLog("SAVE_KEY.json file doesn't exist");
        Core::GameSession::Initialize();
        Core::GameSession::RegisterConfiguration(std::make_unique<Engine::Configs>(QStringLiteral("Config"), false));
        auto services = makeServices();
        services.push_back(balance);
        Core::GameSession::CreateSession(std::make_unique<Core::ServiceRegistry>(services));
        // Comes last, as it reads saved settings and the configured collections and so needs the
        // session and its services.
        UI::FilteringOptionsController::initialize();
    }
    // The popups go first, while the session set up by the fixture still exists.
    ~Filters() override { Engine::Scene::instance().clear(); }

    template <class T>
    T* open(const char* layout, const Game::PayloadPtr& payload)
    {
        const QUrl url(QStringLiteral("qrc:/qt/qml/UI/Layouts/%1.qml").arg(QLatin1String(layout)));
        T* const popup = Engine::Scene::instance().copy<T>(url, nullptr);
        // A popup gets its payload by this call and not by being created, so it is made here by
        // hand. The result is null if the layout gives no T, which callers check.
        if (popup)
            popup->OnInstantiated(payload, 10);
        return popup;
    }
    static QStringList names(const std::vector<Venue>& venues)
    {
        QStringList all;
        for (const Venue& venue : venues)
            all += venue.name;
        return all;
    }

    // Initialised before the constructor's body runs, which already hands it to the session.
    // Shared, so that tests can change the configuration behind the session's back.
    std::shared_ptr<Balance> balance = std::make_shared<Balance>();
};

TEST_F(Filters, EachItemOnceInTheOrderOfTheChoices)
{
    const std::vector<Venue> venues = {
        {"a", "food", 1},
        {"b", "culture", 3},
        {.name = "c", .collection = "food", .tier = 3, .sold = true},
        {.name = "d", .collection = "travel", .tier = 2, .special = true},
        {.name = "e", .collection = "food", .tier = 1, .locked = true},
    };
    const FilterTests<Venue> tests = {
        .Collection = [](const Venue& venue, const QString& id) { return venue.collection == id; },
        .Tier = [](const Venue& venue, int tier) { return venue.special || venue.tier == tier; },
        .IsLocked = [](const Venue& venue) { return venue.locked; },
        .IsSold = [](const Venue& venue) { return venue.sold; },
    };
    struct Case {
        QStringList collections;
        QList<int> tiers;
        bool sold, locked;
        QString result;
    };
    for (const Case& c : std::vector<Case>{
             {{}, {}, true, true, "a b c d e"},
             {{}, {}, false, false, "a b d"},
             {{}, {3, 1}, true, true, "b c d a e"},
             {{}, {1, 3}, true, true, "a d e b c"},
             {{"travel", "food"}, {}, true, true, "d a c e"},
             {{"travel", "food"}, {3}, true, true, "d c"},
         }) {
        FilteringData filter;
        // FilterValues begins with locked and then sold, the reverse of the order in Case.
        filter.Update({c.locked, c.sold, true, true, c.collections, c.tiers});
        EXPECT_EQ(names(filter.Filter(venues, tests)).join(' '), c.result);
    }
}

TEST_F(Filters, ListsHearOfAChangeWhenItIsConfirmed)
{
    int called = 0;
    const Engine::Action<> callback([&] { ++called; });
    FilteringData* const filter = UI::FilteringOptionsController::getData(SettingsKey::NEARBUY_LIST_FILTER, callback);
    ASSERT_TRUE(filter);
    // Starts as true so that the check below proves that subscribing reports the current state at
    // once.
    bool active = true;
    Engine::Slot listener;
    listener = filter->IsActiveFiltering().subscribe([&](bool on) { active = on; });
    EXPECT_FALSE(active);
    filter->SwitchCategory("food", true);
    EXPECT_TRUE(active);
    filter->SwitchCategory("food", false);
    filter->HandleFilterChange();
    EXPECT_EQ(called, 0) << "nothing differs in the end";
    // The tiers are chosen as 3, then 1, and must be saved in that order, since it decides the
    // order of the list.
    filter->SwitchValuationTier(3, true);
    filter->SwitchValuationTier(1, true);
    filter->HandleFilterChange();
    // The second confirmation finds nothing new and must not call again.
    filter->HandleFilterChange();
    EXPECT_EQ(called, 1);
    EXPECT_EQ(Engine::writeJson(SettingsKey::NEARBUY_LIST_FILTER.GetValue(FilterValues())),
              R"({"ShowLockedVenues":false,"ShowSoldVenues":true,"ShowNearbyVenues":true,"ShowPortfolioVenues":true,)"
              R"("FilterCollection":[],"FilterValuationTier":[3,1]})");
    // Update changes the data in memory without saving, so initialising brings the saved tiers
    // back into the same object.
    filter->Update(FilterValues());
    UI::FilteringOptionsController::initialize();
    EXPECT_EQ(filter->FilterValuationTier, (QList<int>{3, 1}));
    filter->ResetToDefault();
    EXPECT_EQ(called, 1);
    EXPECT_FALSE(active);
    // The fallback differs from the defaults on purpose: if nothing were saved, it would be
    // returned and the comparison would fail.
    EXPECT_EQ(SettingsKey::NEARBUY_LIST_FILTER.GetValue(FilterValues{.ShowLockedVenues = true}), FilterValues());
    // The callback refers to a local counter, so it is taken off before the test body ends.
    filter->RemoveCallback(callback);
    EXPECT_FALSE(UI::FilteringOptionsController::getData(SettingsKey::NEARBUY_SORTING));
}

TEST_F(Filters, ThePopupEditsTheFiltersOfItsLists)
{
    int called = 0;
    const Engine::Action<> callback([&] { ++called; });
    Filterable map, owned;
    map.data = owned.data = UI::FilteringOptionsController::getData(SettingsKey::MAP_FILTER, callback);
    const std::vector<const IFilterable*> both = {&map, &owned};
    auto* popup =
        open<FilterVenuesPopup>("FilterVenues", std::make_shared<FilterVenuesPopup::Payload>(true, true, both));
    ASSERT_TRUE(popup);
    EXPECT_FALSE(popup->clearFiltersButton->isActive());
    EXPECT_TRUE(popup->showSoldVenuesToggle->isChecked());
    popup->showPortfolioVenuesToggle->setChecked(false);
    // Switching off the second kind switches the first one back on, as a list showing neither
    // would be empty.
    popup->showNearbyVenuesToggle->setChecked(false);
    EXPECT_TRUE(map.data->ShowPortfolioVenues) << "one kind always stays";
    EXPECT_FALSE(map.data->ShowNearbyVenues);
    popup->showLockedVenuesToggle->setChecked(true);
    popup->FilterByValuationTier(4, true);
    EXPECT_TRUE(popup->clearFiltersButton->isActive());
    // The toggles have already changed the data, but the lists are told only when the popup
    // closes.
    EXPECT_EQ(called, 0);
    popup->closeFiltersButton->click();
    EXPECT_EQ(called, 1) << "once, though two lists share it";

    popup = open<FilterVenuesPopup>("FilterVenues", std::make_shared<FilterVenuesPopup::Payload>(true, true, &map));
    EXPECT_FALSE(popup->showNearbyVenuesToggle->isChecked());
    popup->clearFiltersButton->click();
    // Clearing is not the same as the defaults, which show sold venues.
    EXPECT_EQ(*map.data, (FilterValues{false, false, true, true, {}, {}})) << "what is sold out stays hidden";
    EXPECT_FALSE(popup->clearFiltersButton->isActive());
    popup->Close();
    EXPECT_EQ(called, 2);
    map.data->RemoveCallback(callback);

    // Without a payload the popup is still created, logs the reason and closes itself.
    TestSupport::expectLog("Failed to instantiate FilterVenuesPopup due to payload is null");
    EXPECT_TRUE(open<FilterVenuesPopup>("FilterVenues", {})->IsClosed());
}

TEST_F(Filters, CollectionsComeWithTheConfigurationAndKeepTheChoice)
{
    const auto configured = [](const QStringList& names) {
        auto config = std::make_shared<Core::Config>();
        // Collections is empty in a new configuration and has to be created before anything is
        // added. A configuration without it means that the collections are unknown.
        config->Collections.emplace();
        for (const QString& name : names) {
            Core::CollectionConfig collection;
            collection.NameId = name;
            config->Collections->Id += collection;
        }
        return config;
    };
    TestSupport::expectLog("Asset Service is not loaded!");
    Filterable list;
    list.data = UI::FilteringOptionsController::getData(SettingsKey::PORTFOLIO_FILTER);
    // Chosen before the popup exists, so its button must start switched on.
    list.data->SwitchCategory("filter.sold", true);
    balance->configs = configured({"filter.locked", "filter.sold"});
    auto* const popup =
        open<FilterVenuesPopup>("FilterVenues", std::make_shared<FilterVenuesPopup::Payload>(false, false, &list));
    ASSERT_TRUE(popup);
    EXPECT_EQ(balance->asked, 1);
    // Lists the buttons in their order, with a plus for each one that is on.
    const auto chosen = [&] {
        QStringList all;
        for (FilterButton* button : popup->filterCategoryButtonsContainer->getAllBelow<FilterButton>()) {
            EXPECT_FALSE(button->object()->isActive()) << "there is no picture of it";
            all += (button->IsOn() ? "+" : "-") + button->CollectionName;
        }
        return all.join(' ');
    };
    EXPECT_EQ(chosen(), "-filter.locked +filter.sold");
    // Changing the configuration while the popup is open replaces its buttons; the choice stays
    // with the collection and not with the position.
    balance->configs = configured({"filter.sold", "filter.nearby"});
    EXPECT_EQ(chosen(), "+filter.sold -filter.nearby");
    popup->ClearFilters();
    EXPECT_FALSE(list.data->AreActiveFilters());
    EXPECT_TRUE(list.data->ShowSoldVenues) << "not shown, so not touched";

    // Nothing would ever be shown of a collection that is gone.
    list.data->SwitchCategory("filter.locked", true);
    popup->ClearFilters();
    EXPECT_EQ(list.data->FilterCollection, QStringList()) << "it has no button";
    popup->Close();
    // Saved directly, past the filter data, as if left from a time when both collections existed.
    // Initialising drops the one that the present configuration lacks.
    SettingsKey::PORTFOLIO_FILTER.SetValue(FilterValues{.FilterCollection = {"filter.locked", "filter.sold"}});
    UI::FilteringOptionsController::initialize();
    EXPECT_EQ(list.data->FilterCollection, QStringList("filter.sold"));
    // With no collections configured at all, none can be called gone, so the saved choice is kept
    // whole.
    balance->configs = Core::BalanceConfig();
    UI::FilteringOptionsController::initialize();
    EXPECT_EQ(list.data->FilterCollection.size(), 2) << "nobody knows yet which there are";
}

TEST_F(Filters, SortedByRuleAndDirection)
{
    const auto options = SortingOptionsData::GetData(SettingsKey::PORTFOLIO_SORTING, {});
    // The second field numbers the venues in their input order, so the results can be read as
    // positions.
    const std::vector<Venue> venues = {{"b", "1", 2}, {QString(), "2", 1}, {"a", "3", 2}, {"B", "4", 1}};
    const SortingKeys<Venue> keys = {
        .Name = [](const Venue& venue) { return venue.name; },
        .Value = [](const Venue& venue) { return qint64(venue.tier); },
        .Profit = [](const Venue& venue) { return venue.name == "a" ? std::nan("") : double(venue.tier); },
        .Default = [](const Venue& venue) { return qint64(-venue.collection.toInt()); },
    };
    struct Case {
        SortBy rule;
        Order order;
        QString result;
    };
    for (const Case& c : std::vector<Case>{
             {SortBy::Name, Order::Ascending, "2 3 1 4"},
             {SortBy::Value, Order::Ascending, "2 4 1 3"},
             {SortBy::Value, Order::Descending, "1 3 2 4"},
             {SortBy::Profit, Order::Ascending, "3 2 4 1"},
             {SortBy::AuctionEnd, Order::Descending, "1 2 3 4"},
             {SortBy::No, Order::Descending, "4 3 2 1"},
         }) {
        options->SetSortingOrder(c.rule, c.order);
        QStringList order;
        for (const Venue& venue : options->Sort(venues, keys))
            order += venue.collection;
        EXPECT_EQ(order.join(' '), c.result) << int(c.rule);
    }
}

TEST_F(Filters, TheSortPopupSavesTheChoice)
{
    int sorted = 0;
    Sortable list;
    list.data = SortingOptionsData::GetData(SettingsKey::MARKETPLACE_SORTING, {[&] { ++sorted; }});
    // Hides the fixture's function of the same name, which is why that one is called through this.
    const auto open = [&] {
        return this->open<SortMarketplaceVenuesPopup>("SortMarketplaceVenues",
                                                      std::make_shared<SortVenuesPopup::SortingPayload>(&list));
    };
    auto* popup = open();
    ASSERT_TRUE(popup);
    // Choosing is enough: the popup saves the rule and closes itself without a further button.
    popup->sortDescendingByBidPrice->setChecked(true);
    EXPECT_TRUE(popup->IsClosed());
    EXPECT_EQ(sorted, 1);
    const auto again = SortingOptionsData::GetData(SettingsKey::MARKETPLACE_SORTING, {});
    EXPECT_EQ(again->SortingRule, SortBy::BidPrice);
    EXPECT_EQ(again->SortingOrder, Order::Descending);

    popup = open();
    // The popup sets its toggle from the saved choice, and that must not count as choosing.
    EXPECT_EQ(sorted, 1) << "opening it changes nothing";
    EXPECT_EQ(popup->group->chosen(), popup->sortDescendingByBidPrice);
    EXPECT_FALSE(popup->group->allowSwitchOff);
    popup->sortAscendingName->setChecked(true);
    // Changing the choice reports twice, once for each toggle that changed, so callbacks have to
    // bear repeated calls.
    EXPECT_EQ(sorted, 3) << "the old one off, the new one on";
    EXPECT_EQ(list.data->SortingRule, SortBy::Name);

    popup = open();
    bool active = true;
    Engine::Slot listener;
    listener = list.data->IsActiveSorting().subscribe([&](bool on) { active = on; });
    popup->clearSortsButton->click();
    EXPECT_TRUE(popup->IsClosed());
    EXPECT_FALSE(active);
    EXPECT_EQ(popup->group->chosen(), nullptr);
    // Clearing reports once, as only one toggle goes off and none comes on.
    EXPECT_EQ(sorted, 4);
    // Both messages are expected ahead, in the order in which the two popups below fail: first no
    // payload, then a payload without a list.
    for (const char* missing : {"payload is null", "SortableContent is null"})
        TestSupport::expectLog(QLatin1String(missing));
    this->open<SortNearVenuesPopup>("SortNearVenues", {});
    this->open<SortNearVenuesPopup>("SortNearVenues", std::make_shared<SortVenuesPopup::SortingPayload>(nullptr));
}

}  // namespace
