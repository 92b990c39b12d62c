/*
 * Builds small scenes from inline QML and checks the sizes that the fitting components give to
 * their objects. A test gets its root from page(), changes an item count, a text, a size or a
 * screen margin, and reads the resulting rectangles. Some results are read straight after the
 * change and others after frame(), so the place of a frame() call is part of what is tested. The
 * scene is a single shared instance, which the fixture empties when a test ends.
 */
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "tests/support/loop.h"
#include "ui/styles/fitting/background_resizer.h"
#include "ui/styles/fitting/fit_text_content.h"
#include "ui/styles/fitting/grid_size_fitter.h"
#include "ui/styles/fitting/safe_area_background_adjust.h"
#include "ui/styles/fitting/screen_content_fitter.h"
#include "ui/styles/fitting/ui_element_size_constraint.h"

#include <QQmlComponent>
#include <QScopeGuard>

namespace {

class FittingTest : public TestSupport::LoopTest {
protected:
    ~FittingTest() override { Engine::Scene::instance().clear(); }
    // EXPECT is used because GoogleTest's ASSERT macros can only return from void functions. A
    // layout that fails to load comes back as null, so callers stop with ASSERT_TRUE before using
    // it.
    Engine::Behaviour* page(const char* layout)
    {
        QQmlComponent component(Engine::Scene::instance().qmlEngine());
        component.setData(QByteArray("import Engine.Ui\nimport UI\n") + layout, QUrl());
        Engine::Behaviour* const made = Engine::Scene::instance().copy(&component, nullptr);
        EXPECT_TRUE(made) << component.errorString().toStdString();
        return made;
    }
};

TEST_F(FittingTest, AGridTakesItsCellsFromTheRoomAndTheNumberOfItems)
{
    Engine::Behaviour* const root = page(R"(
        Node {
            width: 1000; height: 600
            Node { id: tile; width: 200; height: 100 }
            Node {
                objectName: "grid"
                components: [
                    GridGroup {
                        constraint: GridGroup.FixedColumnCount; constraintCount: 3
                        paddingLeft: 10; paddingRight: 10; spacing: "20x30"
                    },
                    LayoutElement {},
                    GridSizeFitter {
                        item: tile; keepCellAspectRatio: true; totalMargins: 40
                        widthConstraint: 600; heightConstraint: 300
                    }
                ]
            }
        })");
    ASSERT_TRUE(root);
    Engine::Behaviour* const object = root->findBelow(QStringLiteral("grid"));
    auto* const fitter = object->get<UI::GridSizeFitter>();
    auto* const grid = object->get<Engine::GridGroup>();
    int runs = 0;
    // The counter shows that SetItemsCount() only asks for a recalculation, which then comes with
    // the frame.
    fitter->OnRecalculated = [&] { ++runs; };
    fitter->SetItemsCount(7);
    EXPECT_EQ(runs, 0) << "not inside the call";
    frame();
    EXPECT_GT(runs, 0);
    // Seven items in three columns make three rows. The width is 1000 - 40 = 960; less 20 of
    // padding and a spacing of 20 for each of the three columns, 880 remain, so a cell is 293.33
    // wide and, at the tile's 2:1, 146.67 high. The height is 3 * 146.67 + 2 * 30 = 500.
    EXPECT_NEAR(grid->cellSize().width(), 293.33, 0.01);
    EXPECT_NEAR(grid->cellSize().height(), 146.67, 0.01);
    EXPECT_NEAR(object->rectSize().width(), 960, 0.01);
    EXPECT_NEAR(object->rectSize().height(), 500, 0.01);
    EXPECT_NEAR(object->get<Engine::LayoutElement>()->preferredHeight(), 500, 0.01);

    // Now widthConstraint takes the place of the parent's width: 600 - 40 = 560.
    fitter->setProperty("toggleConstraint", true);
    fitter->SetItemsCount(6);
    frame();
    EXPECT_NEAR(object->rectSize().width(), 560, 0.01);
    fitter->SetItemsCount(0);
    frame();
    EXPECT_EQ(object->rectSize().height(), 0);

    // With rows fixed the height leads: 300 less three spacings of 30 leaves 70 for each row. The
    // tile's proportions make a cell 140 wide, and four items in three rows need two columns, so
    // the width is 2 * 140 + 20 = 300.
    grid->setConstraint(Engine::GridGroup::FixedRowCount);
    fitter->SetItemsCount(4);
    frame();
    EXPECT_NEAR(grid->cellSize().height(), (300 - 30 * 3) / 3.0, 0.01);
    EXPECT_NEAR(object->rectSize().width(), 2 * 2 * 70 + 20, 0.01);

    grid->setConstraint(Engine::GridGroup::Flexible);
    fitter->SetGridAndCellSizes();
    frame();
    EXPECT_EQ(grid->cellSize(), QSizeF(0, 0));
}

TEST_F(FittingTest, AGridFillsANarrowWindowAsItFillsAWideOne)
{
    QQuickItem stage;
    stage.setSize(QSizeF(540, 1080));
    Engine::Scene::instance().setStage(&stage);
    // The stage is a local item, so the scene has to let go of it before it is destroyed. The
    // guard is declared after it and therefore runs first, also when ASSERT_TRUE leaves early.
    const auto leaveStage = qScopeGuard([] {
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
    });
    Engine::Behaviour* const scene = page(R"(
        Node {
            stretch: true
            Canvas {
                Node { id: tile; width: 100; height: 100 }
                Node {
                    components: [
                        GridGroup { constraint: GridGroup.FixedColumnCount; constraintCount: 3 },
                        LayoutElement {},
                        GridSizeFitter { item: tile }
                    ]
                }
            }
        })");
    ASSERT_TRUE(scene);
    frame();
    scene->getBelow<UI::GridSizeFitter>()->SetItemsCount(3);
    frame();
    // The window is 540 wide, yet a cell is 360: the fitter has to count in the canvas's units, in
    // which the width is 1080, and not in those of the stage.
    EXPECT_NEAR(scene->getBelow<Engine::GridGroup>()->cellSize().width(), 1080 / 3, 0.01);
}

TEST_F(FittingTest, ABoxGrowsWithItsTextAndShrinksToItsOwnSize)
{
    Engine::Behaviour* const box = page(R"(
        Node {
            width: 300; height: 60
            components: FitTextContent { textContent: words; fitVertical: true }
            ExtendedText { id: words; stretch: true }
        })");
    ASSERT_TRUE(box);
    auto* const words = box->getBelow<UI::ExtendedText>();
    words->setText(
        QStringLiteral("The shares of the Riverside Bakery pay a rent of 1,250 a day to whoever owns them."));
    EXPECT_EQ(box->rectSize().width(), 300);
    EXPECT_GT(box->rectSize().height(), 100);
    // One word needs less than 60, so the box returns to the height from its layout and not to
    // that of the text. No frame() stands between, so it has to follow setText() at once.
    words->setText(QStringLiteral("Short"));
    EXPECT_EQ(box->rectSize(), QSizeF(300, 60));
}

TEST_F(FittingTest, ARectangleStaysBetweenItsLimits)
{
    Engine::Behaviour* const canvas = page(R"(
        Canvas {
            Node {
                id: box; objectName: "box"; width: 350; height: 40
                components: UIElementSizeConstraint {
                    rectTransform: box; conformAxis: UIElementSizeConstraint.Both
                    minWidthConstraint: 100; widthConstraint: 300; minHeightConstraint: 50; heightConstraint: 80
                }
            }
        })");
    ASSERT_TRUE(canvas);
    Engine::Behaviour* const box = canvas->findBelow(QStringLiteral("box"));
    // Each axis is held on its own: 350 falls to 300 and 40 rises to 50. The second size goes the
    // other way, 20 to 100 and 90 to 80, so all four limits are met.
    EXPECT_EQ(box->rectSize(), QSizeF(300, 50));
    box->setSizeDelta({20, 90});
    frame();
    EXPECT_EQ(box->rectSize(), QSizeF(100, 80));
}

TEST_F(FittingTest, ContentBeginsBelowItsSiblingsAndMayTakeTheRest)
{
    Engine::Behaviour* const root = page(R"(
        Node {
            width: 500; height: 1000
            Node { width: 500; height: 120 }
            Node { width: 500; height: 80; active: false }
            Node { id: shade; width: 500; height: 300 }
            Node {
                objectName: "content"; stretch: true; pivot: "0.5,1"
                components: ScreenContentFitter { fitLeftSpace: true; exclude: [shade] }
            }
        })");
    ASSERT_TRUE(root);
    const Engine::Behaviour* const content = root->findBelow(QStringLiteral("content"));
    // Only the first sibling counts, as the second is inactive and the third excluded. The top
    // edge lies 120 below the parent's, negative because y grows upwards, and 1000 - 120 = 880 is
    // left.
    EXPECT_EQ(content->offsetMax().y(), -120);
    EXPECT_EQ(content->rectSize().height(), 880);
}

TEST_F(FittingTest, APictureCoversItsParentInItsOwnProportions)
{
    // The picture is 2:1. In a room of 400 x 400 the height decides and gives 800 x 400; in 400 x
    // 100 the width decides and gives 400 x 200.
    for (const auto& [room, expected] :
         std::vector<std::pair<QSizeF, QSizeF>>{{{400, 400}, {800, 400}}, {{400, 100}, {400, 200}}}) {
        Engine::Behaviour* const root =
            page("Node { Image { objectName: \"picture\"; components: BackgroundResizer {} } }");
        ASSERT_TRUE(root);
        root->setSizeDelta(room);
        auto* const image = root->getBelow<Engine::Image>();
        frame();
        // The sprite is set after a frame without one, so the resizer has to notice a picture that
        // arrives late.
        image->setSprite(Engine::Sprite(Engine::Texture::fromPixels({1000, 500}, QByteArray(1000 * 500 * 4, '\xff'))));
        frame();
        EXPECT_EQ(image->rectSize(), expected);
    }
}

TEST_F(FittingTest, StripesCoverTheUnsafePartsOfTheScreen)
{
    auto& screen = Engine::ScreenFacts::instance();
    screen.safeMargins = QMarginsF(0, 90, 0, 40);
    Engine::Behaviour* const root = page(R"(
        Node {
            components: SafeAreaBackgroundAdjust { topBackground: top; bottomBackground: bottom }
            Node { id: top; objectName: "top" }
            Node { id: bottom; objectName: "bottom" }
        })");
    ASSERT_TRUE(root);
    frame();
    // The top stripe is 6 higher than its margin, 90 + 6 here and 60 + 6 below, while the bottom
    // one equals its margin.
    EXPECT_EQ(root->findBelow(QStringLiteral("top"))->rectSize().height(), 96);
    EXPECT_EQ(root->findBelow(QStringLiteral("bottom"))->rectSize().height(), 40);
    screen.safeMargins = QMarginsF(0, 60, 0, 20);
    EXPECT_EQ(root->findBelow(QStringLiteral("top"))->rectSize().height(), 66);
    // ScreenFacts is shared by the whole process, so the margins go back to zero for the tests
    // that follow.
    screen.safeMargins = QMarginsF();
}

}  // namespace
