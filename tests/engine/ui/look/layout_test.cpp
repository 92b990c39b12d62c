/*
 * Lays out small documents written in the tests and compares the rectangles, sizes and drawing
 * order that result. load() turns a piece of markup into objects of the scene, and rects() brings
 * the layout up to date and returns the places of an object's children. Anchors, offsets and
 * screen positions count upwards from the lower left, while the compared rectangles count
 * downwards from the upper left, so many expectations contain that turn. Tests with canvases first
 * give the window a size, because the scale between layout units and pixels comes from it. The
 * last ones check nested canvases and the rules of a canvas group.
 */
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "engine/ui/layout/canvas.h"
#include "engine/ui/layout/canvas_group.h"
#include "engine/ui/layout/groups.h"
#include "engine/ui/layout/layout_element.h"
#include "engine/ui/layout/window_room.h"
#include "engine/ui/look/panel.h"
#include "engine/ui/text/label.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"

#include <QQmlComponent>
#include <QQuickWindow>

using namespace Engine;

namespace {

class LayoutTest : public TestSupport::LoopTest {
protected:
    ~LayoutTest() override
    {
        // Objects go before the window and the documents they were made from, which are members
        // and destroyed after this body.
        Scene::instance().clear();
        Scene::instance().setStage(nullptr);
    }

    // A layout as it would stand in a file.
    template <class T = Behaviour>
    T* load(const QByteArray& document, Behaviour* parent = nullptr)
    {
        // Owned by m_documents, so the component outlives this call and goes with the fixture.
        auto* const component = new QQmlComponent(Scene::instance().qmlEngine(), &m_documents);
        // The import is put in front so that the tests can write just the objects. The address
        // names no real file, but it is the base that the engine resolves names against.
        component->setData("import Engine.Ui\n" + document, QUrl(QStringLiteral("file:///test.qml")));
        return Scene::instance().copy<T>(Template(component), parent);
    }
    static QRectF rectOf(const Behaviour* object) { return {object->position(), object->size()}; }
    // The children's rectangles, Qt's way: from the upper left.
    static QList<QRectF> rects(const Behaviour* parent)
    {
        // Lays out at once, so a test can change something and look at the result without a frame.
        // Inactive children are in the list too and keep their index, which is why some tests skip
        // the first rectangle.
        Scene::instance().layoutNow();
        QList<QRectF> all;
        for (const Behaviour* child : parent->childObjects())
            all += rectOf(child);
        return all;
    }

    // Offscreen nobody tells a window its size before it is shown.
    void openWindow(int width, int height)
    {
        // The content item is what the stage measures, so it gets the size directly. The stage is
        // set the first time only, and later calls resize it under the objects that are already
        // there.
        m_window.contentItem()->setSize(QSizeF(width, height));
        m_window.resize(width, height);
        if (!Scene::instance().stage())
            Scene::instance().setStage(m_window.contentItem());
    }

    QQuickWindow m_window;
    QObject m_documents;
};

TEST_F(LayoutTest, LiteralsPlaceAnObjectInWhateverOrderTheyStand)
{
    const std::vector<std::pair<const char*, QRectF>> cases{
        {"x: 10; y: 20; width: 30; height: 40", {10, 20, 30, 40}},
        {"width: 30; height: 40; pivot: \"0,0\"; x: 10; y: 20", {10, 20, 30, 40}},
        {"stretch: true", {0, 0, 400, 200}},
        {"margin: 10", {10, 10, 380, 180}},
        {"margin: 10; stretch: true", {10, 10, 380, 180}},
        // A bar at the lower edge.
        {"anchorMin: \"0,0\"; anchorMax: \"1,0\"; offsetMin: \"0,0\"; offsetMax: \"0,50\"", {0, 150, 400, 50}},
        {"offsetMax: \"0,50\"; anchorMax: \"1,0\"; anchorMin: \"0,0\"", {0, 150, 400, 50}},
        {"anchorMin: \"0,0\"; anchorMax: \"1,0\"; pivot: \"0.5,0\"; sizeDelta: \"-20x50\"", {10, 150, 380, 50}},
        {"height: 50; pivot: \"0.5,0\"; anchorMin: \"0,0\"; anchorMax: \"1,0\"", {0, 150, 400, 50}},
        // In the middle, and hanging from the upper right corner.
        {"anchorMin: \"0.5,0.5\"; anchorMax: \"0.5,0.5\"; width: 100; height: 60", {150, 70, 100, 60}},
        {"width: 100; height: 60; anchorMin: \"0.5,0.5\"; anchorMax: \"0.5,0.5\"", {150, 70, 100, 60}},
        {"anchoredPosition: \"-10,-20\"; sizeDelta: \"100x60\"; pivot: \"1,1\"; anchorMin: \"1,1\"; anchorMax: \"1,1\"",
         {290, 20, 100, 60}},
        {"pivot: \"1,1\"; anchorMin: \"1,1\"; anchorMax: \"1,1\"; width: 100; height: 60; anchoredPosition: "
         "\"-10,-20\"",
         {290, 20, 100, 60}},
    };
    // The outer node is 400 by 200, and no layout pass is needed. A margin of 10 leaves 380 by
    // 180. A bar 50 high at the lower edge has its top at 200 - 50 = 150, and a size of -20
    // relative to the stretched width gives 380, centred at 10. From the upper right corner, an
    // offset of -10 and -20 puts a box of 100 by 60 at 400 - 10 - 100 = 290 and 20.
    for (const auto& [literals, expected] : cases) {
        const Behaviour* const outer = load(QByteArray("Node { width: 400; height: 200; Panel { ") + literals + " } }");
        EXPECT_EQ(rectOf(outer->childObjects().front()), expected) << literals;
    }
}

TEST_F(LayoutTest, AVerticalGroupFollowsSizesLivenessAndNumberOfItsChildren)
{
    auto* const group = load(R"(VerticalGroup {
        width: 400; height: 600; padding: 20; spacing: 10
        Panel { height: 100 }
        Panel { width: 50; height: 40 }
        Panel { objectName: "last"; components: LayoutElement { preferredHeight: 60; flexibleHeight: 1 } }
    })");
    // Within the padding 360 are left. The first panel has no width and fills them, the second
    // keeps its 50. The third begins at 20 + 100 + 10 + 40 + 10 = 180 and, being flexible, takes
    // all that is left down to 580.
    EXPECT_EQ(rects(group), (QList<QRectF>{{20, 20, 360, 100}, {20, 130, 50, 40}, {20, 180, 360, 400}}));

    const auto children = group->childObjects();
    // A hidden child takes neither room nor spacing: the others move up by 110, and the flexible
    // one grows by as much, from 400 to 510.
    children[0]->setActive(false);
    EXPECT_EQ(rects(group).mid(1), (QList<QRectF>{{20, 20, 50, 40}, {20, 70, 360, 510}}));
    children[1]->setSizeDelta({50, 90});
    EXPECT_EQ(rects(group).mid(1), (QList<QRectF>{{20, 20, 50, 90}, {20, 120, 360, 460}}));
    // A negative value withdraws the flexibility, so the preferred height of 60 counts again.
    children[2]->get<LayoutElement>()->setFlexibleHeight(-1);
    EXPECT_EQ(rects(group).last(), QRectF(20, 120, 360, 60));
    // Ignored by the layout, the last child no longer affects the others. With the second one
    // destroyed, the first is all that the group still places.
    children[2]->get<LayoutElement>()->setIgnoreLayout(true);
    children[1]->destroy();
    children[0]->setActive(true);
    EXPECT_EQ(rects(group).first(), QRectF(20, 20, 360, 100));
}

TEST_F(LayoutTest, AChildMovedByCodeStaysUntilSomethingChanges)
{
    auto* const group = load("VerticalGroup { width: 100; height: 100; Panel { height: 20 } Panel { height: 20 } }");
    frame();
    Behaviour* const child = group->childObjects()[0];
    // Anchored positions count upwards, so -5 moves the child down and appears as +5 below. The
    // group does not put it back by itself in the next frame.
    child->setAnchoredPosition(child->anchoredPosition() + QPointF(7, -5));
    frame();
    EXPECT_EQ(child->position(), QPointF(7, 5));
    // A change among the siblings makes the group lay out again, and that puts the moved child
    // back in its place.
    group->childObjects()[1]->setActive(false);
    frame();
    EXPECT_EQ(child->position(), QPointF(0, 0));
}

TEST_F(LayoutTest, SizesOfTextsReachTheOutermostGroupInOneLayout)
{
    auto* const page = load(R"(VerticalGroup {
        width: 400; fitHeight: true; padding: 10; spacing: 10
        Panel {
            components: HorizontalGroup { padding: 15; spacing: 5 }
            Panel { width: 60; height: 60 }
            Label { objectName: "text"; text: "short"; components: LayoutElement { flexibleWidth: 1 } }
        }
        Panel { objectName: "below"; height: 30 }
    })");
    auto* const label = dynamic_cast<Label*>(page->findBelow(QStringLiteral("text")));
    // The row is as high as its largest child and its padding, 60 + 30 = 90. Nothing lays out
    // explicitly here: asking for the size has to be enough.
    EXPECT_EQ(page->rectSize().height(), 10 + 90 + 10 + 30 + 10);
    label->setText(QStringLiteral("a text that is much too long for one line and so needs quite a number of them"));
    const qreal height = label->preferredSize(label->rectSize().width()).height();
    // Only a text higher than the panel of 60 beside it decides the height of the row. Otherwise
    // the sums below would not test the label at all.
    ASSERT_GT(height, 100);
    // The label gets what is left: 400 less 20 and 30 of padding, less 65 for the panel and the
    // spacing, makes 285. The height was measured for exactly this width.
    EXPECT_EQ(label->width(), 400 - 20 - 30 - 65);
    EXPECT_EQ(label->height(), height);
    EXPECT_EQ(page->rectSize().height(), 10 + height + 30 + 10 + 30 + 10);
    EXPECT_EQ(page->findBelow(QStringLiteral("below"))->y(), 10 + height + 30 + 10);
}

TEST_F(LayoutTest, AHorizontalGroupSharesAndAlignsItsRoom)
{
    struct Case {
        const char* settings;
        QList<QRectF> expected;
    };
    // The children need 50 and 30 of a width of 300. Aligned to the right with a spacing of 10,
    // they begin at 300 - 90 = 210. Expanding shares the 220 left over equally and gives 160 and
    // 140. Without control of the width the children keep their own and are centred in those
    // cells, at (160 - 50) / 2 = 55 and 160 + (140 - 30) / 2 = 215.
    const std::vector<Case> cases{
        {"spacing: 10", {{0, 0, 50, 20}, {60, 0, 30, 100}}},
        {"spacing: 10; align: Group.LowerRight", {{210, 80, 50, 20}, {270, 0, 30, 100}}},
        {"expandWidth: true", {{0, 0, 160, 20}, {160, 0, 140, 100}}},
        {"expandWidth: true; controlWidth: false; align: Group.MiddleCenter", {{55, 40, 50, 20}, {215, 0, 30, 100}}},
        {"reversed: true", {{30, 0, 50, 20}, {0, 0, 30, 100}}},
        {"expandHeight: true", {{0, 0, 50, 100}, {50, 0, 30, 100}}},
    };
    for (const Case& one : cases) {
        const QByteArray width = QByteArray(one.settings).startsWith("width") ? "" : "width: 300; ";
        auto* const group = load("HorizontalGroup { " + width + "height: 100; " + one.settings
                                 + "; Panel { width: 50; height: 20 } Panel { width: 30 } }");
        EXPECT_EQ(rects(group), one.expected) << one.settings;
    }
}

TEST_F(LayoutTest, AGridFillsRowsByItsConstraint)
{
    struct Case {
        const char* settings;
        QList<QPointF> expected;
        QSizeF wanted;
    };
    // Two cells and a gap are 210 wide and fit into 250, a third would need 320. The width that
    // the grid would like is still 320, and its height of 170 holds the three rows it has now. Two
    // fixed rows need three columns for five cells. At the lower right they begin at 400 - 320 =
    // 80 and 300 - 110 = 190.
    const std::vector<Case> cases{
        {"width: 250; height: 300", {{0, 0}, {110, 0}, {0, 60}, {110, 60}, {0, 120}}, {320, 170}},
        {"width: 400; height: 300; constraint: GridGroup.FixedColumnCount; constraintCount: 3",
         {{0, 0}, {110, 0}, {220, 0}, {0, 60}, {110, 60}},
         {320, 110}},
        {"width: 400; height: 300; constraint: GridGroup.FixedRowCount; constraintCount: 2; align: Group.LowerRight",
         {{80, 190}, {190, 190}, {300, 190}, {80, 250}, {190, 250}},
         {320, 110}},
    };
    for (const Case& one : cases) {
        auto* const grid = load(QByteArray("GridGroup { cellSize: \"100x50\"; spacing: \"10x10\"; ") + one.settings
                                + "; Panel {} Panel {} Panel {} Panel {} Panel {} }");
        QList<QPointF> places;
        for (const QRectF& rect : rects(grid)) {
            places += rect.topLeft();
            EXPECT_EQ(rect.size(), QSizeF(100, 50));
        }
        EXPECT_EQ(places, one.expected) << one.settings;
        EXPECT_EQ(Group::wantedSize(grid, Axis::Horizontal).preferred, one.wanted.width()) << one.settings;
        EXPECT_EQ(Group::wantedSize(grid, Axis::Vertical).preferred, one.wanted.height()) << one.settings;
    }
}

TEST_F(LayoutTest, CellsOfAnExpandingGridFillItsRows)
{
    auto* const grid =
        load("GridGroup { width: 400; cellSize: \"100x50\"; spacing: \"10x10\"; expandWidth: true;"
             " constraint: GridGroup.FixedColumnCount; constraintCount: 2; Panel {} Panel {} Panel {} }");
    // Two columns share 400 less the gap: 390 / 2 = 195. The height of the cells is not touched.
    EXPECT_EQ(rects(grid), (QList<QRectF>{{0, 0, 195, 50}, {205, 0, 195, 50}, {0, 60, 195, 50}}));
    // (150 - 10) / 2 would be 70, which is less than the cell size, so the cells stay 100 wide and
    // stick out.
    grid->setSize({150, 200});
    EXPECT_EQ(rects(grid).first().width(), 100) << "none becomes narrower than it was made";
}

TEST_F(LayoutTest, TheTopCanvasFillsTheWindowInLayoutUnits)
{
    openWindow(720, 1600);
    auto* const canvas = load<Canvas>("Canvas { Panel { objectName: \"card\"; margin: 40 } }");
    EXPECT_NEAR(Canvas::scaleFactor(), 720 / 1080.0, 1e-9);
    // 1080 units lie across 720 pixels, so 1600 pixels are 2400 units high. The screen position of
    // the card below is in pixels again, the middle of the window.
    EXPECT_EQ(canvas->size(), QSizeF(1080, 2400));
    Behaviour* const card = canvas->findBelow(QStringLiteral("card"));
    EXPECT_EQ(card->size(), QSizeF(1000, 2320));
    EXPECT_EQ(card->screenPosition(), QPointF(360, 800));
    // Never narrower than a phone: a wide window gives more room at the sides.
    openWindow(1920, 960);
    // By its width alone this window would be just 540 units high. The scale follows the height
    // instead, 960 / 1920 = 0.5, and the width becomes 3840.
    EXPECT_EQ(canvas->size(), QSizeF(3840, 1920));
}

TEST_F(LayoutTest, ATopCanvasKeepsClearOfNotchesUnlessItAsksForTheWholeWindow)
{
    openWindow(540, 1200);
    const auto* const screen = load<Canvas>("Canvas {}");
    const auto* const map = load<Canvas>("Canvas { components: WholeWindow {} }");
    const auto rectInWindow = [](const Canvas* canvas) { return canvas->mapRectToScene(canvas->boundingRect()); };
    // Margins are given as left, top, right and bottom, in pixels. They move the ordinary canvas,
    // while the one with WholeWindow still covers all 540 by 1200. Its size in units may change,
    // as the scale is shared by both, so it is compared after scaling.
    const auto check = [&](const QMarginsF& margins, const QRectF& expected) {
        ScreenFacts::instance().safeMargins = margins;
        EXPECT_EQ(rectInWindow(screen), expected);
        EXPECT_EQ(rectInWindow(map), QRectF(0, 0, 540, 1200));
        EXPECT_EQ(map->size() * Canvas::scaleFactor(), QSizeF(540, 1200));
        EXPECT_EQ(Canvas::rootSize(), screen->size());
        // As screenPosition() counts.
        EXPECT_EQ(roomInWindow().bottomLeft(), QPointF(expected.x(), 1200 - expected.y()));
    };
    check({0, 65, 0, 50}, QRectF(0, 65, 540, 1085));
    EXPECT_EQ(screen->size(), QSizeF(1080, 2170));
    check({30, 65, 0, 50}, QRectF(30, 65, 510, 1085));
    // The room is 510 pixels wide now, but in units it stays 1080: the scale gives way and not the
    // layout.
    EXPECT_EQ(screen->width(), 1080);
    // Nonsense of a phone leaves the game usable.
    check({0, 700, 0, 600}, QRectF(0, 0, 540, 1200));
    // The margins lie in a singleton, so ending without any also keeps them from the tests that
    // follow.
    check({}, QRectF(0, 0, 540, 1200));
}

TEST_F(LayoutTest, ACopyForReadingSizesIsAsLargeAsTheWindowButNotSeen)
{
    openWindow(1080, 1920);
    QQmlComponent popup(Scene::instance().qmlEngine());
    popup.setData("import Engine.Ui\nCanvas { Panel { margin: 40 } }", QUrl(QStringLiteral("file:///popup.qml")));
    const Behaviour* const sample = Scene::instance().sample(Template(&popup));
    // Read before any frame has run: the sizes have to be there at once, 1080 and 1920 less 40 on
    // either side.
    EXPECT_EQ(sample->childObjects().front()->size(), QSizeF(1000, 1840));
    frame();
    EXPECT_FALSE(sample->isVisible());
}

TEST_F(LayoutTest, CanvasesAreDrawnByOrderAndANestedOneFollowsItsPlace)
{
    openWindow(1080, 1920);
    auto* const low = load(R"(Canvas {
        order: 5
        Panel {
            objectName: "button"; x: 100; y: 200; width: 300; height: 100
            Panel { objectName: "hint"; x: 10; y: 20; width: 50; height: 50; components: Canvas { order: 20 } }
        }
    })");
    auto* const same = load("Canvas { order: 5 }");
    auto* const high = load("Canvas { order: 10 }");
    Behaviour* const button = low->findBelow(QStringLiteral("button"));
    Behaviour* const hint = low->findBelow(QStringLiteral("hint"));
    frame();
    // A canvas with an order hangs in an item of its own, and the z of that item decides what is
    // drawn above what.
    const auto level = [](const Behaviour* object) { return object->parentItem()->z(); };
    // Between equal orders the canvas made later lies above. The hint comes out on top by its own
    // order of 20, although it belongs to the canvas with 5.
    EXPECT_LT(level(low), level(same));
    EXPECT_LT(level(same), level(high));
    EXPECT_LT(level(high), level(hint));

    // It stays where it is in the tree and on the screen.
    EXPECT_EQ(hint->parentObject(), button);
    EXPECT_EQ(button->childObjects(), std::vector<Behaviour*>{hint});
    // The hint's middle lies at 100 + 10 + 25 = 135 from the left and 200 + 20 + 25 = 245 from the
    // top. Although it is drawn elsewhere, it is placed as if it still lay inside the button.
    EXPECT_EQ(hint->screenPosition(), QPointF(135, 1920 - 245));
    button->setAnchoredPosition(button->anchoredPosition() + QPointF(50, 0));
    EXPECT_EQ(hint->screenPosition().x(), 185) << "at once";
    button->setOpacity(0.5);
    frame();
    // As the button is not its parent among the drawn items, the opacity has to be carried over to
    // the item that holds the hint. This happens with the frame, whereas the position and the
    // visibility follow at once.
    EXPECT_EQ(hint->parentItem()->opacity(), 0.5);

    button->setActive(false);
    EXPECT_FALSE(hint->isVisible());
    button->setActive(true);
    EXPECT_TRUE(hint->isVisible());
    low->get<Canvas>()->setOrder(12);
    frame();
    EXPECT_GT(level(low), level(high));
    hint->get<Canvas>()->setHasOwnOrder(false);
    // Without an order of its own the hint returns to the button among the drawn items, and that
    // without waiting for a frame.
    EXPECT_EQ(hint->parentItem(), button);
    hint->get<Canvas>()->setHasOwnOrder(true);
    // The hint has its own order again, so the button is destroyed while its child hangs in
    // another item.
    button->destroy();
    frame();
    EXPECT_EQ(low->childObjects().size(), 0u);
}

TEST_F(LayoutTest, AGroupOfACanvasHasOneOpacityAndItsRules)
{
    auto* const card = load("Panel { components: CanvasGroup { alpha: 0.3; interactable: false } }");
    EXPECT_EQ(card->opacity(), 0.3);
    auto* const group = card->get<CanvasGroup>();
    // The rules are found by their interface, so the code that asks need not know the component
    // behind them.
    EXPECT_FALSE(card->get<InteractionRules>()->allowsInteraction());
    // Values above one are cut to one.
    group->setAlpha(7);
    EXPECT_EQ(card->opacity(), 1);
    group->setOn(false);
    // The group still says that it is not interactable, but a component that is switched off
    // forbids nothing.
    EXPECT_TRUE(group->allowsInteraction());
}

}  // namespace
