/*
 * Renders small scenes into a real window and compares single pixels, or counts of them, with the
 * expected colours. Most tests hand load() the inside of a Canvas as QML text, then drawn() runs a
 * frame and grabs the window. at() reads the picture in layout units, two to a pixel, so the
 * numbers in the QML and in the checks match. Colours are compared with a tolerance, because edges
 * and gradients blend. The map test builds its scene in code and gets its tiles from a source of
 * its own.
 */
#include "engine/map/camera.h"
#include "engine/map/map_view.h"
#include "engine/map/world_drawing.h"
#include "engine/object/scene.h"
#include "engine/ui/look/icon.h"
#include "engine/ui/look/line_chart.h"
#include "engine/ui/look/panel.h"
#include "engine/ui/text/label.h"
#include "sandbox/town/town_tile.h"
#include "tests/support/loop.h"

#include <QQmlComponent>
#include <QQuickWindow>

using namespace Engine;

namespace {

class PixelTest : public TestSupport::LoopTest {
protected:
    PixelTest()
    {
        m_window.resize(540, 960);
        m_window.setColor(Qt::white);
        m_window.show();
        // Until then every picture is made from nothing.
        while (!m_window.isExposed())
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        m_window.contentItem()->setSize(QSizeF(540, 960));
        Scene::instance().setStage(m_window.contentItem());
    }
    ~PixelTest() override
    {
        Scene::instance().clear();
        Scene::instance().setStage(nullptr);
    }

    // Half a pixel a layout unit.
    Behaviour* load(const QByteArray& document)
    {
        // The component belongs to m_documents and so stays until the fixture is gone. The
        // document is put right behind the opening brace of Canvas, which lets it begin with
        // properties of the canvas itself, such as order: 1.
        auto* const component = new QQmlComponent(Scene::instance().qmlEngine(), &m_documents);
        component->setData("import Engine.Ui\nCanvas {" + document + "}", QUrl(QStringLiteral("file:///test.qml")));
        return Scene::instance().copy(Template(component), nullptr);
    }
    QImage drawn()
    {
        frame();
        return m_window.grabWindow();
    }
    // At a place in layout units.
    static QColor at(const QImage& image, int x, int y) { return image.pixelColor(x / 2, y / 2); }
    // The differences of the three channels are added up, so being off by 4 in each already makes
    // 12 and fails.
    static bool near(const QColor& a, const QColor& b)
    {
        return std::abs(a.red() - b.red()) + std::abs(a.green() - b.green()) + std::abs(a.blue() - b.blue()) < 12;
    }

    QQuickWindow m_window;
    QObject m_documents;
};

TEST_F(PixelTest, APanelHasItsCornersBorderGradientAndShadow)
{
    load(R"(Panel {
        x: 100; y: 100; width: 400; height: 400; radius: 100; radiusTopRight: 0
        colorTop: "#ff0000"; colorBottom: "#0000ff"; borderWidth: 20; borderColor: "#00ff00"
        shadow: 60; shadowDrop: 40; shadowColor: "#80000000"
    })");
    const QImage image = drawn();
    // The corner's circle has its centre at (200, 200) and a radius of 100, while (110, 110) is
    // about 127 away from it. The shadow can tint this point, so a light grey passes as well as
    // white.
    EXPECT_TRUE(near(at(image, 110, 110), Qt::white) || at(image, 110, 110).lightness() > 200)
        << "outside the round corner";
    EXPECT_TRUE(near(at(image, 490, 110), Qt::green)) << "the square corner";
    EXPECT_TRUE(near(at(image, 300, 108), Qt::green)) << "border";
    EXPECT_GT(at(image, 300, 130).red(), 220);
    EXPECT_GT(at(image, 300, 470).blue(), 220);
    // Halfway down the gradient red and blue are mixed evenly, and 255 / 2 is about 127.
    EXPECT_NEAR(at(image, 300, 300).red(), 127, 6);
    EXPECT_LT(at(image, 300, 520).lightness(), 200) << "shadow below";
    // This is 140 units below the panel, more than the shadow's 60 and its drop of 40 together.
    EXPECT_TRUE(near(at(image, 300, 640), Qt::white)) << "shadow has an end";
    EXPECT_TRUE(near(at(image, 300, 60), Qt::white));
}

TEST_F(PixelTest, WhatIsHiddenIsPaintedOnlyWhenItShowsAgain)
{
    Behaviour* const root = load(R"(Node {
        objectName: "box"; stretch: true; active: false
        Panel { x: 100; y: 100; width: 200; height: 200; color: "#0000ff" }
        Icon { x: 400; y: 100; width: 200; height: 200 }
    })");
    Behaviour* const box = root->findBelow(QStringLiteral("box"));
    // Painting it would be a warning, and fail the test.
    auto* const icon = box->getBelow<Icon>();
    icon->setGlyph(QStringLiteral("no-such-icon"));
    EXPECT_TRUE(near(at(drawn(), 200, 200), Qt::white));
    icon->setGlyph(QStringLiteral("checkbox-blank-circle"));
    icon->setColor(Qt::green);

    // The second round shows that a picture painted before is replaced too, though the colour
    // changes while the box is hidden. The icon is left alone and must come back as it was.
    for (const QColor colour : {Qt::red, Qt::green}) {
        box->setActive(false);
        box->getBelow<Panel>()->setColor(colour);
        drawn();
        box->setActive(true);
        const QImage image = drawn();
        EXPECT_TRUE(near(at(image, 200, 200), colour));
        EXPECT_TRUE(near(at(image, 500, 200), Qt::green));
    }
}

TEST_F(PixelTest, MasksCutWhatIsBelowThemButNotWhatOptsOut)
{
    load(R"(
        Panel {
            x: 100; y: 100; width: 200; height: 200; color: "#0000ff"; components: Mask {}
            Panel { x: 100; y: 0; width: 200; height: 100; color: "#ff0000" }
            Panel { x: 100; y: 100; width: 200; height: 100; color: "#00ff00"; clippedByMasks: false }
        }
        Panel {
            x: 100; y: 500; width: 200; height: 200; radius: 100; color: "#0000ff"; components: Mask { shape: Mask.Shaped }
            Panel { stretch: true; color: "#ff0000" }
        }
        Image {
            x: 500; y: 500; width: 200; height: 200; picture: "qrc:/engine/art/bubble.svg"; components: Mask { shape: Mask.Shaped }
            Panel { stretch: true; color: "#ff0000" }
        }
        Panel {
            x: 800; y: 500; width: 200; height: 200; components: Mask { shape: Mask.Shaped }
            fillMethod: Image.Radial; fillOrigin: Image.FromTop; fillAmount: 0.5
            Panel { stretch: true; color: "#ff0000" }
        })");
    const QImage image = drawn();
    // The red child spans x from 200 to 400 but its masking parent ends at 300, so 250 is kept and
    // 350 is cut.
    EXPECT_TRUE(near(at(image, 250, 150), Qt::red));
    EXPECT_TRUE(near(at(image, 350, 150), Qt::white)) << "cut";
    EXPECT_TRUE(near(at(image, 350, 250), Qt::green)) << "not cut";
    EXPECT_TRUE(near(at(image, 200, 600), Qt::red));
    EXPECT_TRUE(near(at(image, 110, 510), Qt::white)) << "cut at the round corner";
    EXPECT_TRUE(near(at(image, 600, 600), Qt::red));
    EXPECT_TRUE(near(at(image, 690, 690), Qt::white)) << "cut at the sprite's outline";
    // Half a radial fill from the top covers the right half of the span from 800 to 1000, so the
    // child shows at 950 and is cut at 850.
    EXPECT_TRUE(near(at(image, 950, 600), Qt::red));
    EXPECT_TRUE(near(at(image, 850, 600), Qt::white)) << "cut by the fill";
}

TEST_F(PixelTest, TextsAreAsSharpBetweenPixelsAsOnThem)
{
    auto* const label =
        dynamic_cast<Label*>(load("Label { x: 40; y: 40; width: 400; height: 60; text: \"HHHH\"; color: \"#000000\" }")
                                 ->childObjects()
                                 .front());
    const QImage first = drawn();
    // 40.9 layout units are 20.45 pixels, which has to snap back to pixel 20. Without snapping the
    // strokes would be spread over neighbouring pixels and the two pictures would differ.
    label->setX(40.9);
    label->setY(40.9);
    EXPECT_EQ(drawn(), first) << "less than half a pixel further";
    // Counts nearly black pixels in the label's area of 200 x 30 pixels. Blurred strokes would be
    // mostly grey, and a label that drew nothing would pass the comparison above but fail here.
    int dark = 0;
    for (int y = 20; y < 50; ++y) {
        for (int x = 20; x < 220; ++x)
            dark += first.pixelColor(x, y).lightness() < 40;
    }
    EXPECT_GT(dark, 40);
}

TEST_F(PixelTest, ANestedCanvasOfHigherOrderIsDrawnAboveLaterOnes)
{
    load(R"(order: 1
        Panel { x: 100; y: 100; width: 100; height: 100; components: Canvas { order: 9 } color: "#ff0000" }
        Panel { x: 300; y: 100; width: 100; height: 100; color: "#ff0000" })");
    // With order 5 this sheet lies over the first canvas, which has order 1, but under the one
    // nested in it, which has 9.
    load("order: 5; Panel { stretch: true; color: \"#0000ff\" }");
    const QImage image = drawn();
    EXPECT_TRUE(near(at(image, 150, 150), Qt::red));
    EXPECT_TRUE(near(at(image, 350, 150), Qt::blue));
}

TEST_F(PixelTest, NothingIsDrawnAnewWhileNothingChanges)
{
    class Counted : public Label {
    public:
        using Label::Label;
        int drawn = 0;

    protected:
        // Qt Quick calls this for items marked as changed, so the counter shows how often the
        // label was really redrawn.
        QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override
        {
            ++drawn;
            return Label::updatePaintNode(old, data);
        }
    };
    auto* const canvas = load("VerticalGroup { stretch: true; Panel { components: Canvas { order: 9 } } }");
    auto* const label = new Counted;
    label->setText(QStringLiteral("<b>a</b>"));
    Scene::instance().add(label, canvas->childObjects().front());
    drawn();
    const int before = label->drawn;
    // If the label had never been painted, the equal counts below would prove nothing.
    EXPECT_GT(before, 0);
    drawn();
    drawn();
    EXPECT_EQ(label->drawn, before);
    label->setColor(Qt::red);
    drawn();
    EXPECT_EQ(label->drawn, before + 1);
}

// How many pixels have about the colour.
int count(const QImage& image, const QColor& colour)
{
    int found = 0;
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            const QColor one = image.pixelColor(x, y);
            found += std::abs(one.red() - colour.red()) + std::abs(one.green() - colour.green())
                         + std::abs(one.blue() - colour.blue())
                     < 30;
        }
    }
    return found;
}

TEST_F(PixelTest, AChartDrawsItsLine)
{
    load(R"(LineChart {
        x: 100; y: 100; width: 800; height: 400; lineWidth: 20; color: "#ff0000"
        values: [1, 5, 2]
    })");
    // The line is 10 pixels thick and the chart 400 pixels wide, so a line across all of it would
    // cover around 4000 pixels. The limit leaves ample room for insets and blended edges.
    EXPECT_GT(count(drawn(), Qt::red), 1000);
}

struct TownSource : TileSource {
    void fetch(const TileId& id, Receiver receiver) override
    {
        receiver({TileAnswer::Found, Sandbox::townTile(id.zoom, id.column, id.row)});
    }
};

TEST_F(PixelTest, TheMapDrawsItsTownWithNamesAndALineAndAModelOnIt)
{
    auto* const camera = Scene::instance().add(new Camera, nullptr);
    camera->setFieldOfView(40);
    camera->transform.setLocalEuler({90, 0, 0});
    camera->transform.setLocalPosition({0, 600, 0});
    auto* const map = Scene::instance().add(new MapView, nullptr);
    map->setStretched(true);
    MapStyle style;
    style.block = Qt::yellow;
    style.streetName = style.placeName = Qt::magenta;
    map->setStyle(style);
    map->setSource(std::make_shared<TownSource>());
    map->initialize({48.8583, 2.2945}, 16);
    auto* const line = Scene::instance().add(new WorldLine, map);
    line->setColor(Qt::blue);
    // At z = 80 the line stays clear of the model, which reaches only to z = 30 and lies higher,
    // so it would hide what is under it.
    line->setPoints({{-60, 1, 80}, {60, 1, 80}});
    auto* const model = Scene::instance().add(new WorldModel, map);
    // Two triangles sharing the edge from 0 to 2 form a square of 60 x 60 units right below the
    // camera, so it covers the window's middle pixel, (270, 480).
    model->setMesh({{-30, 100, -30}, {30, 100, -30}, {30, 100, 30}, {-30, 100, 30}}, {0, 1, 2, 0, 2, 3}, Qt::red);
    // A map that has not asked for a tile yet can be idle as well, so waiting for idleness alone
    // could end before there is anything to draw.
    while (!map->tiles().isIdle() || map->tiles().meshes().empty())
        frame();
    // Names fade in once they are painted, which another thread does.
    for (int fading = 0; fading < 60;) {
        // Only frames that begin without a hold on the Clock count toward the 60, so waiting for
        // the other thread does not use up the time for fading.
        fading += Clock::holds() == 0;
        frame();
    }
    const QImage image = drawn();
    EXPECT_GT(count(image, Qt::yellow), 1000) << "the town";
    EXPECT_GT(count(image, Qt::magenta), 100) << "names of streets";
    EXPECT_GT(count(image, Qt::blue), 200) << "the line";
    // The limits let the red be darker than pure red, while the town's yellow in this place would
    // fail on its green channel.
    EXPECT_GT(image.pixelColor(270, 480).red(), 120) << "the model";
    EXPECT_LT(image.pixelColor(270, 480).green(), 20) << "the model";
}

}  // namespace
