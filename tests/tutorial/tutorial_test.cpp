/*
 * Plays the online tutorial on a real scene, with time moved by hand. A short tour of three steps
 * is begun, the screen is opened, and frames pass until a step shows or ends; the tests then read
 * the names of the live steps and the state of the tour. Others check the configured layouts,
 * progress stored in an older form, the conditions of single steps and the input module. The tour
 * keeps its progress in the settings, so a second tour in the same test goes on from the first.
 */
#include "engine/ui/input/button.h"
#include "engine/ui/text/markup.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "tests/support/player_screens_test.h"
#include "tutorial/input/tutorial_input_module.h"
#include "tutorial/pointers/coins_tutorial_text.h"
#include "tutorial/services/tutorial_services.h"
#include "tutorial/steps/tutorial_actions.h"
#include "ui/bars/navigation_bar.h"
#include "ui/locale/localization_manager.h"

using Engine::Behaviour;
using Engine::Input;
using Engine::Scene;
using Core::SettingsKey;
using Tutorial::TutorialState;

namespace {

constexpr int SCREEN = Game::ScreenIdentifier::DashboardScreen;
// A pointer other than Input::Mouse; the input module treats the two differently.
constexpr int FINGER = 0;

// Three shipped steps, moved to the screen that the test has open. The first leads to the second.
class ShortTour : public Tutorial::OnlineTutorialService {
public:
    ShortTour() : OnlineTutorialService(*Core::registeredSettings())
    {
        for (const auto& [name, file] : {std::pair{"online_coins", "OnlineCoinsStep.qml"},
                                         {"online_leave_bank", "OnlineLeaveBankStep.qml"},
                                         {"online_map", "OnlineMapStep.qml"}}) {
            const auto step = std::make_shared<Core::TutorialStepConfig>();
            step->Name = name;
            step->ScreenIdentifier = SCREEN;
            step->ScreenType = Core::ScreenType::Default;
            step->TutorialStepTemplate = file;
            steps += step;
        }
    }
    // The tour runs over this list instead of the configured one. Tests reorder `steps` before
    // begin() to start with another step.
    QList<StepConfig> getAllSteps() const override { return steps; }
    QList<StepConfig> steps;
};

class TutorialTest : public PlayerScreensTest {
protected:
    // Signs in for each test, so the screens and texts are ready before a tour begins.
    TutorialTest() { signIn(); }
    static void begin(ShortTour& tour)
    {
        // The tour is initialized before the screen opens, so that it notices the opening.
        tour.Initialize();
        navigator().OpenScreen(SCREEN);
    }
    // Empty when nothing shows. Two live steps would give both names, so comparing with one name
    // also proves that no second step is up.
    static QString shownSteps()
    {
        QStringList names;
        for (const auto* step : Scene::instance().findAll<Tutorial::TutorialStep>()) {
            if (step->isLive())
                names += step->name();
        }
        return names.join(u' ');
    }
    // Looks in the first live step; null while there is none.
    static Behaviour* partOfStep(const char* name)
    {
        for (const auto* step : Scene::instance().findAll<Tutorial::TutorialStep>()) {
            if (step->isLive())
                return step->findBelow(name);
        }
        return nullptr;
    }
    // Asks the step's own condition, without a tour. "Lawyer" stands for OnlineLawyerStep.qml. The
    // answer is a task, so frames run until it has ended.
    bool isDue(const char* step)
    {
        const QUrl file(QStringLiteral("qrc:/qt/qml/Tutorial/Layouts/Online%1Step.qml").arg(step));
        const Engine::Task<bool> answer = Scene::instance().sample<Tutorial::TutorialStep>(file)->CanShow();
        EXPECT_TRUE(finish(answer));
        return answer.result();
    }
};

TEST_F(TutorialTest, EveryConfiguredStepHasItsLayoutAndLeadsOnlyToItsNeighbours)
{
    const auto address = [](const QString& file) { return QUrl("qrc:/qt/qml/Tutorial/Layouts/" + file); };
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::TutorialConfig>();
    EXPECT_TRUE(QQmlComponent(Scene::instance().qmlEngine(), address(config->Map())).isReady());
    QStringList names;
    // Online and offline steps are checked alike. The names of one key's list are gathered first,
    // since a step may lead to one that comes later in it.
    for (const auto& [key, steps] : config->OnlineTutorialSteps() + config->OfflineTutorialSteps()) {
        QStringList neighbours;
        for (const auto& step : steps)
            neighbours += step->StepName();
        names += neighbours;
        for (const auto& step : steps) {
            SCOPED_TRACE(step->StepName().toStdString());
            const auto* const layout =
                Scene::instance().sample<Tutorial::TutorialStep>(address(step->TutorialStepTemplate));
            ASSERT_TRUE(layout);
            EXPECT_FALSE(layout->getAllBelow<Tutorial::MakeStepDoneAction>().empty()) << "it would show for ever";
            // A step may lead only to a name in the list of the same key.
            for (const auto* action : layout->getAllBelow<Tutorial::NextStepAction>())
                EXPECT_TRUE(neighbours.contains(action->property("nextStep").toString()));
        }
    }
    EXPECT_FALSE(names.isEmpty());
    // removeDuplicates() returns how many it took out, so 0 means that no name occurs twice, even
    // across the lists.
    EXPECT_EQ(names.removeDuplicates(), 0) << "progress is stored by name";
}

TEST_F(TutorialTest, TheHintAboutCoinsShowsANameAsItWasTyped)
{
    // The name looks like the start of a markup tag. The hint must show it as plain text, so the
    // expected words go through Markup::plain() too.
    EXPECT_TRUE(finish(service<Game::IPlayerService>()->PlayerProfileUpdate({true, "<b>Ada"}, {}, {})));
    ShortTour tour;
    begin(tour);
    pass(1.5);
    QString words;
    // Hidden hints are found as well, and add nothing.
    for (const auto* hint : Scene::instance().findAll<Tutorial::CoinsTutorialText>())
        words += hint->isLive() ? hint->text->text() : QString();
    EXPECT_TRUE(words.startsWith(Engine::Markup::plain("<b>Ada") + ", even 15 coins")) << words.toStdString();
}

TEST_F(TutorialTest, AStepWaitsForItsScreenToBeOnTopAndComesBackAfterAPopup)
{
    ShortTour tour;
    begin(tour);
    // Opens the screen once more, right after begin(). No step shows after 0.5 s, but one does
    // after 1.2 s in all, so the delay lies between the two.
    navigator().OpenScreen(SCREEN);
    pass(0.5);
    EXPECT_EQ(shownSteps(), "");
    pass(0.7);
    EXPECT_EQ(shownSteps(), "online_coins");

    auto* const popup = navigator().EnqueuePopup(Game::PopupIdentifier::SkipOnlineTutorialPopup);
    // Two seconds are well beyond the delay, so a step that ignored the popup would show by now.
    pass(2);
    EXPECT_EQ(shownSteps(), "");
    popup->Close();
    pass(2);
    EXPECT_EQ(shownSteps(), "online_coins");
}

TEST_F(TutorialTest, StepsEndByTimeOrTouchAndAreNotShownAgainAfterARestart)
{
    {
        ShortTour tour;
        begin(tour);
        pass(1.2);
        // Comes just after the step has appeared and must not end it. After nine more seconds,
        // about 10.3 s since the start, the step still shows; three seconds later it has ended by
        // time.
        tapAt({5, 1000});
        pass(9);
        EXPECT_EQ(shownSteps(), "online_coins") << "the touch came too early";
        pass(3);
        EXPECT_EQ(shownSteps(), "online_leave_bank");
        // Counted from 0, so this is the second step.
        EXPECT_EQ(tour.CurrentStep().Index, 1);
        pass(2);
        tapAt({5, 1000});
        EXPECT_EQ(shownSteps(), "online_leave_bank") << "it lies above prices";
        for (auto* step : Scene::instance().findAll<Tutorial::TutorialStep>()) {
            // This step does not end by a tap beside it, so its own action ends it.
            if (step->isLive())
                step->OnPositiveAction();
        }
    }
    // The first tour is gone with its block, as after a restart. The new one reads the stored
    // progress and starts at the third step.
    ShortTour tour;
    navigator().OpenScreen(SCREEN);
    pass(2);
    EXPECT_EQ(shownSteps(), "") << "idle until it is begun";
    begin(tour);
    pass(2.5);
    EXPECT_EQ(shownSteps(), "online_map");
    // A tap ends this step, and as it is the last one, the tour is complete.
    tapAt({5, 1000});
    EXPECT_EQ(tour.State(), TutorialState::COMPLETE);
}

TEST_F(TutorialTest, TheHighlightFollowsItsControlAndAHeldSkipButtonEndsTheTour)
{
    ShortTour tour;
    // Moves the map step to the front, so the order is map, coins, leave bank.
    tour.steps.move(2, 0);
    auto* const control = make("Node { objectName: \"buyButton\"; x: 100; y: 300; width: 200; height: 120 }");
    control->setAsFirstSibling();
    begin(tour);
    pass(2.5);
    const Behaviour* const highlight = partOfStep("spotlight");
    ASSERT_TRUE(highlight);
    // Size and place change together, and a single frame must be enough for the highlight to catch
    // up.
    control->setSizeDelta({400, 90});
    control->setScreenPosition({700, 500});
    frame();
    EXPECT_EQ(highlight->screenPosition(), control->screenPosition());
    EXPECT_EQ(highlight->rectSize(), control->rectSize());

    const QPointF skip = partOfStep("skipButton")->screenPosition();
    // Held for 0.2 s before the release. The whole tour then counts as complete, though two of its
    // three steps were never shown.
    Input::instance().press(skip, FINGER);
    pass(0.2);
    Input::instance().release(skip, FINGER);
    pass(0.1);
    EXPECT_EQ(tour.State(), TutorialState::COMPLETE);
    navigator().OpenScreen(SCREEN);
    pass(2);
    EXPECT_EQ(shownSteps(), "");
}

TEST_F(TutorialTest, AHintEndsWithItsControlButNotWhileThatIsMadeAnew)
{
    ShortTour tour;
    tour.steps.move(2, 0);
    begin(tour);
    pass(2.5);
    auto* const bar = navigator().getBelow<UI::NavigationBar>();
    // Hides the bar for 0.6 s, shows it for 0.6 s and hides it again. The step survives 1.2 s of
    // hiding in two parts, yet ends after 1.2 s in one piece, so the bar's return starts the wait
    // anew.
    for (const bool isShown : {false, true, false}) {
        bar->setActive(isShown);
        pass(0.6);
        EXPECT_EQ(shownSteps(), "online_map");
    }
    pass(0.6);
    EXPECT_EQ(shownSteps(), "");
}

TEST_F(TutorialTest, WhatOlderVersionsStoredCompletesIt)
{
    SettingsKey::ONLINE_TUTORIAL_DONE_KEY.SetValue(true);
    for (const char* system : {"android", "ios"}) {
        // The same stored flag completes the tour on iOS but not on Android.
        Engine::Platform::instance().poseAs(system);
        ShortTour tour;
        tour.Initialize();
        EXPECT_EQ(tour.State() == TutorialState::COMPLETE, Engine::Platform::instance().isIos());
    }
    // Taken back, so that only the stored step indices can complete the next tour.
    SettingsKey::ONLINE_TUTORIAL_DONE_KEY.SetValue(false);
    using Indices = QList<Tutorial::StepsOfKey<qint32>>;
    SettingsKey::DEPRACATED_ONLINE_TUTORIAL_STEP_KEY.SetValue(Indices{{{}, {0, 1}}, {{}, {0}}});
    ShortTour tour;
    tour.Initialize();
    EXPECT_EQ(tour.State(), TutorialState::COMPLETE);
    // The old entry is emptied once it has been taken over.
    EXPECT_TRUE(SettingsKey::DEPRACATED_ONLINE_TUTORIAL_STEP_KEY.GetValue(Indices()).isEmpty());
}

TEST_F(TutorialTest, ConditionsFollowThePortfolio)
{
    const auto due = [this] {
        // The lists below follow this order, so the third value belongs to MapEnd and the last to
        // Zantho.
        return QList<bool>{isDue("CollectRent"), isDue("FinishPaperwork"), isDue("MapEnd"), isDue("Lawyer"),
                           isDue("Zantho")};
    };
    EXPECT_EQ(due(), QList<bool>({false, false, false, false, false}));
    backend.command("own 5 paperwork");
    EXPECT_EQ(due(), QList<bool>({true, true, false, true, false}));
    // An announced line that never comes fails the test too, so this also proves that the refused
    // request was made.
    TestSupport::expectLog("Request response code is: 404");
    backend.command("fail PORTFOLIO_URL 404");
    // Without the portfolio the first two steps are no longer due, Lawyer stays due and Zantho
    // becomes so.
    EXPECT_EQ(due(), QList<bool>({false, false, false, true, true}));
}

TEST_F(TutorialTest, TheInputModuleLetsFingersReachListedObjectsOnly)
{
    auto* const button =
        make<Engine::Button>("Button { stretch: true; Panel { objectName: \"face\"; stretch: true } }");
    Behaviour* const face = button->findBelow("face");
    auto* const module = Scene::instance().add(new Tutorial::TutorialInputModule, nullptr);
    int clicks = 0, taps = 0;
    button->onClick.add([&] { ++clicks; });
    // Counts only taps that the module reports for the face itself.
    module->OnTap.add([&](Behaviour* target) { taps += target == face; });
    const auto tap = [&](int pointer) {
        Input::instance().tap(face->screenPosition(), pointer);
        pass(0.5);
        // Reads both counters and sets them back to 0, so each call tells of its own tap alone.
        return std::pair(std::exchange(clicks, 0), std::exchange(taps, 0));
    };
    // With nothing listed, a finger reaches nothing. The mouse clicks the button, but the module
    // reports no tap.
    EXPECT_EQ(tap(FINGER), std::pair(0, 0));
    EXPECT_EQ(tap(Input::Mouse), std::pair(1, 0));
    // Adding the face this way does not let the finger through; only passing it in the list below
    // does.
    module->AddInteractableObject(nullptr, face);
    EXPECT_EQ(tap(FINGER), std::pair(0, 0));
    module->PassInteractableObjects({face}, {});
    EXPECT_EQ(tap(FINGER), std::pair(1, 1));
    module->PassInteractableObjects({}, {});
    // Switched off, the module neither blocks fingers nor reports their taps.
    module->setActive(false);
    EXPECT_EQ(tap(FINGER), std::pair(1, 0));
}

}  // namespace
