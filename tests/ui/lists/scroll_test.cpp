/*
 * Checks how a vertical list nested in sideways pages shares drags with them. The fixture puts a
 * ScrollRectHelper on the outer view and a ScrollConflictManager on the inner one, then feeds
 * presses and moves to the input singleton, one frame after each move, and looks at which content
 * has shifted. Further tests cover a fling stopped by a resting finger and a list that takes its
 * drags from another object.
 */
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "tests/support/loop.h"
#include "ui/lists/scroll/scroll_conflict_manager.h"

#include <QQuickWindow>

using namespace UI;

namespace {

// Pages that are swiped from side to side, with a list on one of them.
class NestedScrolling : public TestSupport::LoopTest {
protected:
    NestedScrolling()
    {
        window.resize(1080, 1920);
        Engine::Scene::instance().setStage(window.contentItem());
        // The content is three pages wide, and as high as the view.
        pages = make(nullptr, QSizeF(1080, 1920), QSizeF(3240, 1920));
        pages->vertical = false;
        helper = new ScrollRectHelper;
        pages->addComponent(helper);
        list = make(pages->content, QSizeF(1080, 1920), QSizeF(1080, 6000));
        list->horizontal = false;
        manager = new ScrollConflictManager;
        list->addComponent(manager);
        Engine::Scene::instance().add(pages, nullptr);
        frame();
    }
    ~NestedScrolling() override
    {
        // The input and the scene are shared by all tests, so a finger still pressed at the end of
        // one has to be dropped. The stage is taken away here because the window is destroyed
        // right after this body.
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
        input.clear();
    }
    static CustomScrollRect* make(QQuickItem* parent, const QSizeF& size, const QSizeF& contentSize)
    {
        auto* const view = new CustomScrollRect(parent);
        view->setSize(size);
        view->content = new Engine::Behaviour(view);
        view->content->setSize(contentSize);
        view->inertia = false;
        return view;
    }
    // Which of the two has moved.
    QString drag(const QPointF& way)
    {
        // Starts in the middle of the window, over both views. The way is covered in fifths:
        // (-300, 100) goes through (480, 980) and (420, 1000) on to (240, 1060).
        const QPointF from(540, 960);
        const QPointF pagesBefore = pages->content->anchoredPosition();
        const QPointF listBefore = list->content->anchoredPosition();
        input.press(from);
        for (int i = 1; i <= 5; ++i) {
            input.move(from + way * i / 5);
            frame();
        }
        QString moved;
        // Compared before the release, so that nothing the views do after it counts as a move.
        if (pages->content->anchoredPosition() != pagesBefore)
            moved += QStringLiteral("pages");
        if (list->content->anchoredPosition() != listBefore)
            moved += QStringLiteral("list");
        input.release(from + way);
        frame();
        // While one view has the drag the other may be switched off; the release must undo that,
        // or the next drag would find it dead.
        EXPECT_TRUE(list->isOn() && pages->isOn()) << "both can be dragged again";
        EXPECT_FALSE(manager->IsDragged);
        pass(1);
        return moved;
    }

    QQuickWindow window;
    Engine::Input& input = Engine::Input::instance();
    CustomScrollRect* pages = nullptr;
    CustomScrollRect* list = nullptr;
    ScrollRectHelper* helper = nullptr;
    ScrollConflictManager* manager = nullptr;
};

TEST_F(NestedScrolling, TheBeginningOfADragDecidesWhoTakesIt)
{
    int handedOver = 0;
    // Begins count 1 and ends count 10, so one number shows that they come in pairs: 11 is one
    // drag handed over, 22 is two.
    helper->OnBeginDragAction.add([&](const Engine::PointerEvent&) { ++handedOver; });
    helper->OnEndDragAction.add([&](const Engine::PointerEvent&) { handedOver += 10; });
    struct Case {
        const char* what;
        double listPosition;  // 1: at its top
        QPointF way;
        QString moved;
    };
    // Positive y is a finger moving up, which brings later rows into view. That is why (0, 200) at
    // the top still belongs to the list, while (0, -200) there would pull it beyond its beginning.
    const std::vector<Case> cases = {
        {"up and down in the middle", 0.5, {60, 200}, "list"},
        {"sideways in the middle", 0.5, {-300, 100}, "pages"},
        {"up at the top", 1, {0, 200}, "list"},
        {"down at the bottom", 0, {0, -200}, "list"},
    };
    for (const Case& c : cases) {
        list->setVerticalNormalizedPosition(c.listPosition);
        EXPECT_EQ(drag(c.way), c.moved) << c.what;
    }
    EXPECT_EQ(handedOver, 11);
    // Beyond an end the outer one gets it, though here it can only go sideways.
    list->setVerticalNormalizedPosition(1);
    EXPECT_EQ(drag({0, -200}), QString());
    EXPECT_EQ(handedOver, 22);
}

TEST_F(NestedScrolling, AFingerThatRestsStopsAFling)
{
    list->inertia = true;
    list->setVelocity(QPointF(0, 3000));
    frame();
    EXPECT_GT(list->velocity().y(), 0);
    input.press(QPointF(540, 960));
    frame();
    EXPECT_GT(list->velocity().y(), 0) << "touching it alone does not stop it";
    // The finger has to stay where it is for a second frame before the fling counts as stopped.
    frame();
    EXPECT_EQ(list->velocity().y(), 0);
}

TEST_F(NestedScrolling, ListensToTheDragsOfAnotherObject)
{
    auto* const relay = new DragHandler;
    Engine::Scene::instance().add(relay, nullptr);
    // The handler is exchanged while the list is off, and the list takes it up when it is switched
    // on again.
    list->setOn(false);
    list->dragHandler = relay;
    list->setOn(true);
    Engine::PointerEvent event;
    event.pressPosition = event.position = QPointF(500, 500);
    relay->onBeginDrag(event);
    event.position += QPointF(0, 150);
    relay->onDrag(event);
    EXPECT_NEAR(list->content->anchoredPosition().y(), 150, 0.01);
    list->OnDragging = [](const QPointF&) { return true; };
    // The event is the one that brought the content to 150, so the return to 0 comes from
    // OnDragging answering true.
    relay->onDrag(event);
    EXPECT_EQ(list->content->anchoredPosition().y(), 0) << "a swallowed step";
}

}  // namespace
