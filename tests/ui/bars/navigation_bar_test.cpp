#include "account/services/player/player_service.h"
#include "game/account/player_summary.h"
#include "game/bank/transaction_payload.h"
#include "platform/analytics/analytics_sdk.h"
#include "tests/ui/navigation/navigation_test.h"
#include "ui/bars/navigation_bar.h"
#include "ui/bars/top_bar_drawer.h"
#include "ui/text/text_sprites.h"

using Platform::AnalyticsSdk;
using UI::NavigationBar;
using ButtonType = NavigationBar::ButtonType;

namespace {

// Stands in for the player service and feeds the top bar with balances made up by the test. The
// stream is a Replay, so a balance published by has() before the bar exists still reaches it.
class Player : public Account::PlayerService {
public:
    Player() : PlayerService({}) {}
    Engine::Stream<Game::PlayerSummary> PlayerSummaryModel() const override { return summaries; }
    void has(int cash, int coins, int influence)
    {
        Game::PlayerSummary summary;
        // The balance is optional and must be created before its fields are written.
        summary.Balance.emplace();
        summary.Balance->Cash = cash;
        summary.Balance->Coins = coins;
        summary.Balance->Influence = influence;
        summaries.publish(summary);
    }
    Engine::Replay<Game::PlayerSummary> summaries;
};

class NavigationBarTest : public NavigationTest {
protected:
    NavigationBarTest()
    {
        UI::TextSprites::Load();
        // The ids listed here are the ones that the tests open, and %1 is replaced by the entries
        // that list() makes. A test that opens a further id needs it added here, before start() is
        // called.
        write("ScreensConfig", QStringLiteral("{\"screens\": [%1], \"navBarSccreen\":"
                                              "{\"id\": 28, \"layout\": \"UI/Layouts/NavigationBar.qml\"}}")
                                   .arg(list("RecordingScreen", {1, 2, 3, 4})));
        write("FlyoutsConfig", QStringLiteral("{\"flyouts\": [%1]}").arg(list("RecordingFlyout", {2, 3, 4, 13})));
        // The instance outlives a test, so events of an earlier one would otherwise show up in the
        // first reading.
        AnalyticsSdk::Instance().Forget();
    }
    // The session is static, so a registry set by a test would otherwise stay for the next one.
    ~NavigationBarTest() override { Core::GameSession::Game.reset(); }

    void tap(const QString& name)
    {
        const Engine::Behaviour* const object = Engine::Scene::instance().find<NavigationBar>()->findBelow(name);
        // A failed assertion leaves this helper but not the calling test, which goes on with its
        // next line.
        ASSERT_TRUE(object) << name.toStdString();
        auto* const button = object->get<Engine::Button>();
        button->setInteractable(true);  // whether or not its place is built
        button->click();
        frame();
    }
    // "type source" of each event since the last call.
    static QStringList events()
    {
        QStringList all;
        for (const AnalyticsSdk::Event& event : AnalyticsSdk::Instance().Events())
            all += std::get<QString>(*event.Find(QStringLiteral("type"))) + u' '
                   + std::get<QString>(*event.Find(QStringLiteral("source")));
        AnalyticsSdk::Instance().Forget();
        return all;
    }
};

TEST_F(NavigationBarTest, EachPlaceOpensOnceAndTheBankEveryTime)
{
    start();
    navigator->OpenScreen(1);
    frame();
    const auto* const bar = Engine::Scene::instance().find<NavigationBar>();
    ASSERT_TRUE(bar);
    EXPECT_EQ(bar->activeButton, ButtonType::MAP);
    tap("mapButton");
    // The map is already open and marked, so the tap must report nothing.
    EXPECT_TRUE(events().isEmpty());
    tap("dashboardButton");
    tap("dashboardButton");
    // Two taps but one event: the second finds its place already open.
    EXPECT_EQ(events(), QStringList("dashboard navbar"));
    EXPECT_EQ(navigator->CurrentScreenReference().ID(), 2);
    // Screen 4 also marks the dashboard button, yet it is not the dashboard itself. The tap must
    // therefore open screen 2 and not be dropped as a repeat.
    navigator->OpenScreen(4);
    frame();
    tap("dashboardButton");
    EXPECT_EQ(events(), QStringList("dashboard navbar")) << "a profile is left by the button that it marks";
    EXPECT_EQ(navigator->CurrentScreenReference().ID(), 2);
    tap("bankButton");
    tap("bankButton");
    EXPECT_EQ(events(), QStringList({"bank navbar", "bank navbar"}));
    EXPECT_EQ(navigator->CurrentFlyoutReference().ID(), 13);
    // The bank is a flyout that has no mark of its own, so the mark of the screen below stays.
    EXPECT_EQ(bar->activeButton, ButtonType::DASHBOARD);

    const struct {
        const char* button;
        const char* event;
        Game::MapContext context;
    } lists[] = {
        {"buyButton", "nearby_list navbar", Game::MapContext::Buy},
        {"portfolioButton", "portfolio navbar", Game::MapContext::Portfolio},
    };
    for (const auto& [button, event, context] : lists) {
        // Leaves the map again, so that both buttons have to open it anew with their own context.
        navigator->OpenScreen(2);
        Game::ScreenPayloadPtr payload;
        // Kept in a named variable because the same action must be passed to remove(). It writes
        // into payload by reference, so it has to be removed before payload goes out of scope.
        const Engine::Action<int, Game::ScreenPayloadPtr> note(
            [&](int, Game::ScreenPayloadPtr given) { payload = given; });
        navigator->OnScreenActive.add(note);
        tap(QString::fromLatin1(button));
        navigator->OnScreenActive.remove(note);
        EXPECT_EQ(events(), QStringList(event));
        const auto map = payloadAs<Game::MapScreenPayload>(payload);
        ASSERT_TRUE(map) << button;
        EXPECT_EQ(map->MapContext, context);
        EXPECT_EQ(map->FocusOnTarget, Game::FocusTarget::Player);
    }
}

TEST_F(NavigationBarTest, MarksWhatThePlayerLooksAt)
{
    start();
    auto* const bar = Engine::Scene::instance().find<NavigationBar>();
    // The steps build on each other: flyout 13 keeps the mark of flyout 3 before it, and flyout 2
    // that of flyout 4. The same number can mean different things, as screen 3 marks the dashboard
    // and flyout 3 the buy button.
    const struct {
        bool isFlyout;
        int id;
        ButtonType marked;
    } steps[] = {
        {false, 2, ButtonType::DASHBOARD}, {false, 3, ButtonType::DASHBOARD}, {false, 1, ButtonType::MAP},
        {true, 3, ButtonType::BUY},        {true, 13, ButtonType::BUY},       {true, 4, ButtonType::PORTFOLIO},
        {true, 2, ButtonType::PORTFOLIO},  {false, 4, ButtonType::DASHBOARD},
    };
    for (const auto& [isFlyout, id, marked] : steps) {
        if (isFlyout)
            bar->Set(Game::FlyoutIdentifier(id));
        else
            bar->Set(Game::ScreenIdentifier(id));
        EXPECT_EQ(bar->activeButton, marked) << id;
    }
    // Adds 1 for each active highlight, so a mark that was not taken off its old button makes the
    // sum 2.
    int highlighted = 0;
    for (const auto* const place : bar->getAllBelow<UI::NavigationBarButton>())
        highlighted += place->highlight->isActive();
    EXPECT_EQ(highlighted, 1);
}

TEST_F(NavigationBarTest, TheTopBarShowsThePlayersMoneyAndOpensWhereMoreIs)
{
    const auto player = std::make_shared<Player>();
    // The registry must be in place before the bar is copied into the scene, since the bar is to
    // show this player's money.
    Core::GameSession::Game = std::make_unique<Core::ServiceRegistry>(Core::ServiceRegistry::ServiceList{player});
    player->has(1500000, 250, 0);
    start();
    Engine::Behaviour* const bar =
        Engine::Scene::instance().copy(Engine::Template(QUrl("qrc:/qt/qml/UI/Layouts/TopBar.qml")), nullptr);
    auto* const drawer = bar->get<UI::TopBarDrawer>();
    EXPECT_EQ(drawer->CashButton()->Text()->text(), QStringLiteral("1.50M"));
    EXPECT_EQ(drawer->CoinsButton()->Text()->text(), QStringLiteral("250"));
    player->has(1500000, 300, 12);
    // Gives the amount time to count from 250 to 300.
    pass(1);
    EXPECT_EQ(drawer->CoinsButton()->Text()->text(), QStringLiteral("300"));
    EXPECT_EQ(drawer->TopBarViewModel().PlayerSummary.Influence.value(), 12);

    using Game::TransactionFlyoutPayload;
    using Game::TransactionType;
    const struct {
        UI::BarButton* button;
        int flyout;
        std::optional<TransactionType> page;
    } cases[] = {
        {drawer->CashButton(), 2, TransactionType::CASHREFILL},
        {drawer->InfluenceButton(), 2, TransactionType::INFLUENCECONVERT},
        {drawer->CoinsButton(), 13, {}},
    };
    for (const auto& [button, flyout, page] : cases) {
        // The button and its plus sign must lead to the same place.
        for (Engine::Button* const part : {button->Button(), button->PlusButton()}) {
            part->click();
            EXPECT_EQ(navigator->CurrentFlyoutReference().ID(), flyout);
            const auto payload =
                payloadAs<TransactionFlyoutPayload>(navigator->CurrentFlyoutReference()->PayloadData());
            // Without a payload of this type the result is empty, which is what the coins case
            // expects.
            EXPECT_EQ(payload ? std::optional(payload->Type) : std::nullopt, page);
            navigator->CloseFlyouts();
            pass(0.5);
        }
    }
    // Six clicks give two events: those on the coins button and its plus sign, which open flyout
    // 13. The four that open flyout 2 report none.
    EXPECT_EQ(events(), QStringList({"bank topbar", "bank topbar"}));
}

}  // namespace
