/*
 * Checks which popups and toasts the navigator opens, which it keeps waiting and which it drops,
 * and what sort orders they get. Most tests change a config if they need to, call start(), enqueue
 * by number and compare the open identifiers after each closing. A null result means that nothing
 * opened at once. Other tests cover payload types, faulty config entries, questions from scripts
 * and the scale for wide screens. Expected log lines are announced before the call that causes
 * them.
 */
#include "engine/device/screen_facts.h"
#include "engine/script/script_facts.h"
#include "game/navigation/popup_identifiers.h"
#include "server/models/error_response.h"
#include "tests/ui/navigation/navigation_test.h"
#include "ui/navigation/config/popups_config.h"
#include "ui/navigation/navigation_script.h"
#include "ui/navigation/popup/info_popup.h"

namespace {

class Popups : public NavigationTest {
protected:
    using Ids = std::vector<int>;
    // Lists the open popups from the lowest to the topmost.
    Ids shown() const { return navigator->OpenPopups(); }
};

// 29 is urgent (1), most are ordinary (2), 38 can wait (4), 52 is beyond the range of the others (7).
TEST_F(Popups, OpenByUrgencyAndNoneIsLost)
{
    start();
    // Each of the three is more urgent than the one before (4, 2, 1), so each opens at once on top
    // of the others.
    popup(38);
    popup(30);
    popup(29);
    EXPECT_EQ(shown(), Ids({38, 30, 29}));
    // Waits for two reasons: three are open, and 7 is less urgent than any of them.
    EXPECT_FALSE(popup(52));
    // More urgent than all that are open, but three are the most.
    navigator->OnPopupActive.removeAll();
    EXPECT_FALSE(popup(29 + 0) == nullptr);  // on top: it takes the payload
    EXPECT_EQ(shown(), Ids({38, 30, 29}));
    closePopup(38);
    // A place is free now, but 52 still waits, because 30 and 29 are more urgent. It opens once
    // both are gone.
    EXPECT_EQ(shown(), Ids({30, 29}));
    closePopup(29);
    closePopup(30);
    EXPECT_EQ(shown(), Ids({52}));
    closePopup(52);
    EXPECT_EQ(shown(), Ids());
    EXPECT_FALSE(navigator->HasPopup(52));
}

TEST_F(Popups, ThreeAtMostAndFiveThatWait)
{
    // 30 and 34 are equally urgent, and 34 still opens over 30: a popup has to wait only below
    // more urgent ones or when three are open.
    start();
    popup(38);
    popup(30);
    popup(34);
    EXPECT_FALSE(popup(29)) << "the fourth waits, however urgent";
    // HasPopup() counts those that wait as well as those that are open.
    EXPECT_TRUE(navigator->HasPopup(29));
    EXPECT_FALSE(popup(37));
    // With five queued, only those less urgent than the head are taken.
    EXPECT_FALSE(popup(29));
    EXPECT_FALSE(popup(52));
    EXPECT_TRUE(navigator->HasPopup(52));
    closePopup(38);
    // The place goes to 29, the most urgent in the queue, and not to 37, which is as urgent as the
    // two that stayed.
    EXPECT_EQ(shown(), Ids({30, 34, 29}));
    // closePopup() fails for a popup that is not open, so this order also checks the queue: 37
    // must have opened by its turn, and 52 only after 37 has closed. The second request for 29
    // needs no closing of its own.
    for (const int id : {29, 34, 30, 37, 52})
        closePopup(id);
    EXPECT_EQ(shown(), Ids());
}

TEST_F(Popups, LieAboveThoseTheyWereOpenedFromAndMakeWayForAScreen)
{
    start();
    for (const int id : {30, 34, 37})
        EXPECT_TRUE(popup(id)) << id;
    screen(1);
    EXPECT_EQ(shown(), Ids({30, 34, 37})) << "the same screen, and they were to stay";
    popup(38);  // waits
    // The key must equal the recorded text exactly, payload sign included. The action runs inside
    // OnEnter of screen 2, while the change of screens is still under way.
    CallList::instance().inside["screen2 enter -"] = [&] { popup(29); };
    screen(2);
    // The three old popups are gone, and 38 keeps waiting, since 4 is less urgent than the 1 of
    // popup 29.
    EXPECT_EQ(shown(), Ids({29})) << "what the new screen opens stays";
    closePopup(29);
    EXPECT_EQ(shown(), Ids({38}));
}

TEST_F(Popups, OfOneKindCanFollowEachOther)
{
    start();
    // EnqueuePopup() would hand a new payload to the popup that is already open; in turn, each
    // payload gets a showing of its own.
    for (const char* const text : {"a", "b", "c"})
        navigator->EnqueuePopupInTurn(48, note(text));
    QStringList seen;
    while (auto* const popup = dynamic_cast<TypedPopup*>(navigator->CurrentPopupReference().Object.get())) {
        seen += popup->PopUpPayload->text;
        popup->Close();
        // The next one is looked for only after a frame; the loop ends when no TypedPopup is
        // current.
        frame();
    }
    EXPECT_EQ(seen, QStringList({"a", "b", "c"}));
}

TEST_F(Popups, AnOrderOfItsOwnExemptsNoFlyoutOfTheSameNumber)
{
    // Popup 0 and flyout 0 share a number. The exception is for the popup alone, so the flyout
    // takes 10, the start of the band, and popup 30 the 11 after it.
    orders("{\"min\": 10, \"max\": 60}", "{\"popup\": 0, \"sortOrder\": 80}");
    start();
    EXPECT_EQ(flyout(0)->order(), 10);
    EXPECT_EQ(popup(30)->order(), 11);
}

TEST_F(Popups, OrdersOfTheirBand)
{
    orders("{\"min\": 10, \"max\": 12}", "{\"popup\": 34, \"sortOrder\": 80}");
    start();
    EXPECT_EQ(flyout(0)->order(), 10);
    EXPECT_EQ(popup(30)->order(), 11);
    // Its own order uses up none of the band, so popup 29 still gets 12, the last one.
    EXPECT_EQ(popup(34)->order(), 80);
    EXPECT_EQ(popup(29)->order(), 12);
    // Closing 34 frees nothing in the band: 10, 11 and 12 are still taken, and flyout 5 would need
    // a fourth.
    closePopup(34);
    TestSupport::expectLog("Specify more orders for Flyout");
    EXPECT_THROW(flyout(5), Engine::Error);
    // The navigator goes on.
    closePopup(29);
    // 29 gave back its 12, and the attempt that threw has left nothing behind that stands in the
    // way.
    EXPECT_EQ(flyout(5)->order(), 12);
}

TEST_F(Popups, ToastsFollowEachOther)
{
    start();
    const auto toast = [&](const QString& text) {
        return navigator->EnqueueToast(1, std::make_shared<UI::Toast::Payload>(text, 1, false));
    };
    const auto shownText = [] {
        const auto* const label = Engine::Scene::instance().find<UI::Toast>();
        return label ? label->text->text() : QString("none");
    };
    EXPECT_TRUE(toast("1"));
    // The second "1" equals the toast on show and the second "2" one that waits, so both are
    // dropped. That leaves 2 to 6 for the five waiting places and none for 7.
    for (const char* text : {"1", "2", "2", "3", "4", "5", "6", "7"})
        EXPECT_FALSE(toast(text));
    QStringList seen;
    for (int i = 0; i < 14 * 60; ++i) {
        frame();
        // Only changes are noted, so a repeated text would not show here directly. It would show
        // by taking a place, and then 6 would be missing.
        if (const QString now = shownText(); !now.isEmpty() && (seen.isEmpty() || seen.last() != now))
            seen += now;
    }
    EXPECT_EQ(seen, QStringList({"1", "2", "3", "4", "5", "6", "none"}))
        << "none says what another does, and the seventh finds no place";
}

TEST_F(Popups, AToastSlidesInStaysAndGoes)
{
    start();
    const Server::ErrorResponse refusal("No <b>shares</b> left");
    // Popup 0 has no layout in the config; a message for it is shown as a toast.
    navigator->EnqueuePopup(0, std::make_shared<UI::InfoPopup::Payload>(refusal));
    const Engine::Ref<UI::Toast> toast = Engine::Scene::instance().find<UI::Toast>();
    ASSERT_TRUE(toast);
    // Read before any frame has passed, while the toast is still at its starting place and
    // transparent.
    const double hidden = toast->background->anchoredPosition().y();
    EXPECT_EQ(toast->canvasGroup->alpha(), 0);
    pass(0.6);
    EXPECT_EQ(toast->text->shownText(), "No <b>shares</b> left") << "what a server says is no markup";
    EXPECT_EQ(toast->canvasGroup->alpha(), 1);
    // Upwards is positive, so the toast comes in from above by more than 370.
    EXPECT_LT(toast->background->anchoredPosition().y(), hidden - 370);
    // After 2.6 seconds in all it is still there, after 3.2 it has gone.
    pass(2);
    EXPECT_TRUE(toast);
    EXPECT_EQ(navigator->CurrentToastReference(), Game::PopupIdentifier::Toast);
    pass(0.6);
    EXPECT_FALSE(toast);
    EXPECT_FALSE(navigator->CurrentToastReference());
}

TEST_F(Popups, MessagesWithoutATextGiveTheirPlaceToTheNext)
{
    start();
    TestSupport::expectLog("Empty text provided to toast - will close immediately");
    EXPECT_FALSE(navigator->EnqueuePopup(1, note("not a message")));
    TestSupport::expectLog("Invalid payload provided to popup 1");
    EXPECT_FALSE(navigator->EnqueueToast(1, note("not a message")));
    TestSupport::expectLog("Could not open InfoPopup: payload type was invalid - Note");
    EXPECT_FALSE(navigator->EnqueuePopup(0, note("not a message")));
    // Opens at once, which shows that none of the three refused messages still holds the place or
    // waits ahead of it.
    EXPECT_TRUE(navigator->EnqueueToast(1, std::make_shared<UI::Toast::Payload>("at last", false)));
}

TEST_F(Popups, WhoHoldsOneCanAskWhetherItHasClosed)
{
    start();
    const auto mark = popup(30)->Closable();
    EXPECT_FALSE(mark->IsClosed());
    // Fetched before the closing, since the popup cannot be asked afterwards. Close() cancels the
    // token within the call, while the mark is asked a frame later.
    const Engine::CancellationToken work = navigator->CurrentPopupReference()->CTS().token();
    closePopup(30);
    EXPECT_TRUE(work.isCancelled());
    frame();
    EXPECT_TRUE(mark->IsClosed());
}

TEST_F(Popups, TakeOneKindOfPayload)
{
    start();
    auto* const typed = dynamic_cast<TypedPopup*>(popup(48, "a"));
    ASSERT_TRUE(typed);
    EXPECT_EQ(typed->PopUpPayload->text, "a");
    popup(48, "b");
    EXPECT_EQ(typed->PopUpPayload->text, "b");
    TestSupport::expectLog("Failed to set the popup payload due to unexpected payload type");
    // The popup stays open and is returned as before, but a payload of the wrong type clears the
    // old one instead of leaving "b" in place.
    EXPECT_EQ(navigator->EnqueuePopup(48, std::make_shared<UI::Toast::Payload>("x", false)), typed);
    EXPECT_FALSE(typed->PopUpPayload);
}

TEST_F(Popups, AssetsTellWhatIsWrongWithThem)
{
    const QString good = layout("RecordingPopup", 30);
    // Works on a copy and relies on the exact spacing that layout() writes. The entry says 34
    // while its layout answers to 30.
    const QString wrong = QString(good).replace("\"id\": 30", "\"id\": 34");
    const QString gone = QStringLiteral("{\"id\": 37, \"layout\": \"UI/Layouts/Gone.qml\"}");
    // Both places marked %1 are filled, which makes the duplicate. Entries are counted from 0, so
    // the missing layout is entry 3.
    write("PopupsConfig", QStringLiteral("{\"popups\": [%1, %1, %2, %3]}").arg(good, wrong, gone));
    // A separate set of configs reads the file just written; no navigator is needed for the check.
    Engine::Configs configs("Config", false);
    for (const char* line :
         {"Config/PopupsConfig: Config contains null references in screens list!",
          "entry 3 has no layout: UI/Layouts/Gone.qml", "RecordingPopup30.qml answers to 30",
          "Duplicate entry for RewardPopup in config: 2 entries in config",
          "No popup with identifier InventoryUsedPopup registered in config!", "No popup with identifier"})
        TestSupport::expectLog(line);
    configs.GetConfig<UI::PopupsConfig>()->Check();
}

TEST_F(Popups, OneThatTheProgramDoesNotKnowKeepsNoOtherAway)
{
    // An entry may give its identifier by name. This one is logged and passed over, and the entry
    // after it still works.
    const QString unknown = QStringLiteral("{\"id\": \"FuturePopup\", \"layout\": \"UI/Layouts/Toast.qml\"}");
    write("PopupsConfig", QStringLiteral("{\"popups\": [%1, %2]}").arg(unknown, layout("RecordingPopup", 30)));
    TestSupport::expectLog("There is no identifier FuturePopup");
    start();
    EXPECT_TRUE(popup(30));
}

TEST_F(Popups, ScriptsAskWhatIsOpen)
{
    UI::addNavigationToScripts();
    start();
    popup(30);
    flyout(13);
    const Engine::ScriptFacts& script = Engine::ScriptFacts::instance();
    EXPECT_TRUE(script.ask("screen", {"MapScreen"}).holds);
    // A question may use the number or the name. When the answer is no, found tells what is there
    // instead, with both.
    EXPECT_TRUE(script.ask("popup", {"30"}).holds);
    EXPECT_TRUE(script.ask("flyout", {"BankFlyout"}).holds);
    EXPECT_EQ(script.ask("flyout", {"none"}).found, "flyout 13 (BankFlyout)");
    EXPECT_EQ(script.order({"open", "screen", "RankingScreen"}), QString());
    EXPECT_EQ(script.ask("screen", {"12"}).found, "screen 3 (RankingScreen)");
}

TEST_F(Popups, WiderScreensShowMore)
{
    Engine::Property<QSize>& size = Engine::ScreenFacts::instance().size;
    const QSize before = size.value();
    // Up to 1080 the factor grows with the width (720 / 1080 = 0.6667), beyond that half as fast:
    // 1440 is a third wider and gives 1 + 0.3333 / 2 = 1.1667.
    for (const auto& [width, factor] : {std::pair(720, 0.6667f), {1080, 1.f}, {1440, 1.1667f}, {2160, 1.5f}}) {
        size = QSize(width, 2160);
        EXPECT_NEAR(UI::ScreensController::GetScaleFactor(), factor, 1e-4f);
    }
    size = before;
    start();
    QQuickItem stage;
    stage.setSize(QSizeF(1440, 3000));
    Engine::Scene::instance().setStage(&stage);
    EXPECT_NEAR(Engine::Canvas::rootSize().width(), 1440 / 1.1667, 0.1);
    // The stage is a local object, so the scene has to be emptied and detached before it goes out
    // of scope.
    Engine::Scene::instance().clear();
    Engine::Scene::instance().setStage(nullptr);
}

}  // namespace
