/*
 * Drives a flyout with simulated fingers in a window of 1080 by 1920 and checks where it stands
 * and whether it ends open or closed. The fixture replaces one layout that NavigationTest wrote,
 * opens flyout 13 and keeps references that turn false once their object is gone. The tests press,
 * move a step per frame and release, then let time pass until the sheet has settled. Upwards is
 * positive, so a negative way pulls the sheet down.
 */
#include "tests/ui/navigation/navigation_test.h"
#include "ui/lists/scroll/custom_scroll_rect.h"

#include <QQuickWindow>

namespace {

using UI::FlyoutState;

class FlyoutMovement : public NavigationTest {
protected:
    FlyoutMovement()
    {
        window.resize(1080, 1920);
        Engine::Scene::instance().setStage(window.contentItem());
        // A sheet with a handle, and a list of twice its height.
        QFile file(folder.filePath("RecordingFlyout13.qml"));
        // Opening for writing empties the file that the base constructor wrote under this name. It
        // has to happen before start(), or the plain layout would be loaded.
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write("import Engine.Ui\nimport UI.Layouts\nimport Recorders\nRecordingFlyout { number: 13\n"
                   "Sheet { SheetList { stretch: true; content: rows\n"
                   "Panel { id: rows; pivot: \"0,1\"; width: 1080; height: 4000 } } } }\n");
        // The layout is loaded in this same scope, so the text must have left the file's buffer by
        // now.
        file.close();
        start();
        sheet = flyout(13);
        pass(0.5);
        list = sheet->getBelow<UI::CustomScrollRect>();
        CallList::instance().take();
    }
    ~FlyoutMovement() override
    {
        // The stage belongs to the window, a member that dies before the base destructor runs, so
        // the scene must let go of it here.
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
    }

    // The lower end of the sheet: 0 when it is open, -1 when it is below the screen.
    double place() const { return sheet->SwipeUI()->anchorMin().y(); }
    // Spreads the way evenly over the frames, so the frame count sets the speed at release: -1000
    // in 4 frames is 250 a frame.
    void move(const QPointF& from, double way, int frames)
    {
        for (int i = 1; i <= frames; ++i) {
            input.move(from + QPointF(0, way * i / frames));
            frame();
        }
    }

    QQuickWindow window;
    Engine::Input& input = Engine::Input::instance();
    Engine::Ref<UI::Flyout> sheet;
    Engine::Ref<UI::CustomScrollRect> list;
    const QPointF handle{540, 1710};
};

TEST_F(FlyoutMovement, TheHandleMovesItAndTheLastSwipeDecides)
{
    struct Case {
        const char* what;
        double way;
        bool rests;  // before the finger is lifted
        bool closes;
    };
    // After a rest only the place counts: -1000 is 0.52 of the height and closes, -400 is 0.21 and
    // comes back. Without a rest the speed counts too: 50 a frame is too slow, while 90 a frame
    // closes at only 0.19.
    for (const Case& c :
         {Case{"a short way down", -200, false, false}, Case{"pulled up", 300, false, false},
          Case{"half of the screen, then a rest", -1000, true, true},
          Case{"not quite half, then a rest", -400, true, false}, Case{"a quick swipe", -360, false, true}}) {
        SCOPED_TRACE(c.what);
        // A case that closed the sheet leaves none for the next one; the others hand theirs on.
        if (!sheet) {
            sheet = flyout(13);
            pass(0.5);
        }
        input.press(handle);
        frame();
        move(handle, c.way, 4);
        EXPECT_NEAR(place(), std::min(0.0, c.way / 1920), 0.02);
        if (c.rests)
            pass(0.1);
        if (!c.closes)
            TestSupport::expectLog("Flyout already opened!");
        input.release(handle + QPointF(0, c.way));
        pass(0.6);
        EXPECT_EQ(bool(sheet), !c.closes);
        if (sheet)
            EXPECT_EQ(place(), 0);
    }
}

TEST_F(FlyoutMovement, ClosedUnderTheFingerItGoesAllTheSame)
{
    input.press(handle);
    frame();
    move(handle, -100, 2);
    sheet->Close();
    move(handle - QPointF(0, 100), -50, 3);
    input.release(handle - QPointF(0, 150));
    pass(0.6);
    EXPECT_FALSE(sheet);
}

TEST_F(FlyoutMovement, TwoFingersDoNotMoveIt)
{
    input.press(handle, 0);
    input.press(handle - QPointF(0, 900), 1);
    frame();
    // With one finger, the same 500 would bring the sheet to about -0.26.
    input.move(handle - QPointF(0, 500), 0);
    frame();
    EXPECT_EQ(place(), 0);
}

TEST_F(FlyoutMovement, AListPullsItOnlyAtItsTop)
{
    const QPointF middle(540, 1000);
    const auto rows = [this] { return list->content->anchoredPosition().y(); };
    // 600 below the top the list has room to scroll back, so the pull of 200 goes to the rows and
    // not to the sheet.
    list->content->setAnchoredPosition({0, 600});
    input.press(middle);
    frame();
    move(middle, -200, 4);
    EXPECT_EQ(place(), 0);
    EXPECT_LT(rows(), 500);
    input.release(middle - QPointF(0, 200));
    pass(3);

    list->setVerticalNormalizedPosition(1);
    list->stopMovement();
    frame();
    input.press(middle);
    frame();
    // At the top the rows cannot follow. The pull covers only 0.36 of the height, so it is the
    // speed of 100 a frame that closes the sheet.
    move(middle, -700, 7);
    EXPECT_LT(place(), -0.2);
    EXPECT_NEAR(rows(), 0, 1);
    input.release(middle - QPointF(0, 700));
    pass(0.6);
    EXPECT_FALSE(sheet);
}

TEST_F(FlyoutMovement, ClosesOnceWhateverItDoes)
{
    sheet = flyout(0);
    CallList& calls = CallList::instance();
    pass(0.1);
    calls.take();
    sheet->Close();
    // Taken while the flyout still exists, because the token is asked after it has gone.
    const Engine::CancellationToken work = sheet->CTS().token();
    EXPECT_TRUE(calls.take().isEmpty());
    pass(0.1);
    sheet->Open(0);
    sheet->Close(true);
    EXPECT_TRUE(calls.take().isEmpty()) << "nothing completes inside the calls";
    frame();
    // Two calls of Close() give one entry, and flyout 13 from the fixture, which lay below,
    // becomes active again.
    EXPECT_EQ(calls.take(), QStringList({"flyout0 closed", "flyout active 13 -"}));
    EXPECT_TRUE(work.isCancelled());
    EXPECT_FALSE(sheet);
}

}  // namespace
