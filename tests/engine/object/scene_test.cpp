/*
 * Pins down the life of objects in a scene: the order of their hooks, what happens when they are
 * hidden, destroyed or changed from inside a hook, how rectangles follow anchors, and how QML
 * templates become objects. Recorders write each hook into the shared list calls, which taken()
 * hands over and empties for the next comparison. Many tests build the same small family outside
 * the scene, prepare it, and let Scene::add start the hooks. Created and enabled hooks run at
 * once, whereas started, frame and destroyed hooks wait for frame().
 */
#include "engine/async/waits.h"
#include "engine/object/scene.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QQmlComponent>
#include <QStringList>

using namespace Engine;

namespace {

QStringList calls;

struct Marked {
    virtual ~Marked() = default;
};

// Writes down its hooks, and can be told to do something inside one.
class Recorder : public Behaviour {
public:
    explicit Recorder(const QString& name, QQuickItem* parent = nullptr) : Behaviour(parent) { setObjectName(name); }
    std::function<void()> inCreated, inDisabled, inFrame;
    using Behaviour::setTicking;

protected:
    void note(const char* hook) { calls += objectName() + QLatin1Char(' ') + QLatin1String(hook); }
    void onCreated() override
    {
        Behaviour::onCreated();
        // Noted before the injected function runs, so the entry is there even if that function
        // throws, and it precedes whatever the function causes.
        note("created");
        if (inCreated)
            inCreated();
    }
    void onEnabled() override { note("enabled"); }
    void onStarted() override { note("started"); }
    void onFrame(float) override
    {
        note("frame");
        if (inFrame)
            inFrame();
    }
    void onDisabled() override
    {
        note("disabled");
        if (inDisabled)
            inDisabled();
    }
    void onDestroyed() override { note("destroyed"); }
};

class MarkedRecorder : public Recorder, public Marked {
public:
    using Recorder::Recorder;
};

class SceneTest : public TestSupport::LoopTest {
protected:
    SceneTest() { calls.clear(); }
    ~SceneTest() override { Scene::instance().clear(); }

    static QStringList taken() { return std::exchange(calls, {}); }
    // parent with one component and the children a and b
    Recorder* family()
    {
        // No hook runs until the family is added to the scene, so a test can still set functions
        // or hide members first. The pointers a, b and component dangle once their objects are
        // deleted, which happens at the end of the frame after destroy().
        auto* const parent = new Recorder(QStringLiteral("p"));
        a = new Recorder(QStringLiteral("a"), parent);
        b = new MarkedRecorder(QStringLiteral("b"), parent);
        component = new Recorder(QStringLiteral("c"));
        parent->addComponent(component);
        return parent;
    }
    Recorder* a = nullptr;
    MarkedRecorder* b = nullptr;
    Recorder* component = nullptr;
};

TEST_F(SceneTest, HooksRunInTheirOrderParentsThenComponentsThenChildren)
{
    Recorder* const parent = family();
    b->setActive(false);
    b->setTicking(true);
    parent->setTicking(true);
    Scene::instance().add(parent, nullptr);
    EXPECT_EQ(taken(), QStringList({"p created", "c created", "a created", "p enabled", "c enabled", "a enabled"}));
    b->setActive(true);
    EXPECT_EQ(taken(), QStringList({"b created", "b enabled"}));
    frame();
    // Started hooks wait for the first frame, and all of them come before the first frame hook.
    // Only p and b were set ticking, so a and c get no frame hook.
    EXPECT_EQ(taken(), QStringList({"p started", "c started", "a started", "b started", "p frame", "b frame"}));
    parent->setActive(false);
    parent->setActive(false);
    EXPECT_EQ(taken(), QStringList({"p disabled", "c disabled", "a disabled", "b disabled"}));
    frame();
    EXPECT_EQ(taken(), QStringList());
    parent->setActive(true);
    EXPECT_EQ(taken(), QStringList({"p enabled", "c enabled", "a enabled", "b enabled"}));
    component->setOn(false);
    EXPECT_TRUE(component->isLive());
    // destroy() itself calls no hook at once: the entry checked next comes from setOn(false). That
    // is why c is missing among the disabled hooks of the following frame but still gets its
    // destroyed hook.
    parent->destroy();
    EXPECT_EQ(taken(), QStringList({"c disabled"}));
    frame();
    EXPECT_EQ(taken(), QStringList({"p disabled", "a disabled", "b disabled", "p destroyed", "c destroyed",
                                    "a destroyed", "b destroyed"}));
}

TEST_F(SceneTest, DestroyedObjectsReadAsMissingAtOnceAndStayWholeUntilTheEndOfTheFrame)
{
    Recorder* const parent = family();
    Scene::instance().add(parent, nullptr);
    // Ref reads as empty as soon as destroy() is called, whereas QPointer clears only when the
    // QObject is really deleted, here by the next frame.
    const Ref<Recorder> reference(b);
    const QPointer<Recorder> memory(b);
    EXPECT_EQ(parent->getBelow<Marked>(), b);
    b->destroy();
    EXPECT_FALSE(reference);
    EXPECT_TRUE(memory);
    EXPECT_EQ(parent->getBelow<Marked>(), nullptr);
    EXPECT_EQ(parent->childObjects().size(), 1U);
    frame();
    EXPECT_FALSE(memory);
}

TEST_F(SceneTest, CodeThatFinishesInADestroyedObjectStillFindsItsParts)
{
    Recorder* const parent = Scene::instance().add(family(), nullptr);
    parent->destroy();
    // In the test above a living parent skips its destroyed child. Here the whole family goes
    // together and its members still find each other, while a search from the scene no longer
    // returns them.
    EXPECT_EQ(parent->getBelow<Marked>(), dynamic_cast<Marked*>(b));
    EXPECT_EQ(component->get<Recorder>(), parent);
    EXPECT_EQ(Scene::instance().find<Marked>(), nullptr);
}

TEST_F(SceneTest, AnObjectMayDestroyItselfOrChangeTheTreeInItsOwnHook)
{
    Recorder* const parent = family();
    // This runs in the middle of the walk that creates the family. b is hidden before its turn and
    // so gets no hook at all, and the new child gets both of its hooks inside add, before p is
    // enabled.
    a->inCreated = [&] {
        b->setActive(false);
        Scene::instance().add(new Recorder(QStringLiteral("made")), parent);
    };
    a->setTicking(true);
    a->inFrame = [&] { a->destroy(); };
    component->inDisabled = [&] { component->destroy(); };
    Scene::instance().add(parent, nullptr);
    EXPECT_EQ(taken(), QStringList({"p created", "c created", "a created", "made created", "made enabled", "p enabled",
                                    "c enabled", "a enabled"}));
    frame();
    EXPECT_TRUE(taken().contains(QStringLiteral("a destroyed")));
    parent->setActive(false);
    frame();
    EXPECT_EQ(parent->components().size(), 0U);
}

TEST_F(SceneTest, EnsureCreatedRunsOnceBeforeTheObjectIsShown)
{
    Recorder* const parent = family();
    parent->setActive(false);
    Scene::instance().add(parent, nullptr);
    EXPECT_EQ(taken(), QStringList());
    // The object is still hidden, so just the created hooks run here, and setActive then goes
    // straight to the enabled ones.
    parent->ensureCreated();
    parent->setActive(true);
    EXPECT_EQ(taken(), QStringList({"p created", "c created", "a created", "b created", "p enabled", "c enabled",
                                    "a enabled", "b enabled"}));
}

TEST_F(SceneTest, WhatAHookThrowsIsLoggedAndEndsOnlyThatCall)
{
    TestSupport::expectLog(QStringLiteral("onCreated: broken"));
    Recorder* const parent = family();
    parent->inCreated = [] { throw Error(QStringLiteral("broken")); };
    Scene::instance().add(parent, nullptr);
    // Four created and four enabled hooks: p noted its own before it threw, and it is enabled like
    // the others.
    EXPECT_EQ(taken().size(), 8);
}

TEST_F(SceneTest, RectanglesFollowAnchorsWithYUpward)
{
    auto* const parent = new Behaviour;
    parent->setSize(QSizeF(1000, 2000));
    auto* const child = new Behaviour(parent);
    Scene::instance().add(parent, nullptr);

    child->setSize(QSizeF(100, 50));
    child->setPosition(QPointF(10, 20));
    parent->setSize(QSizeF(1000, 3000));
    EXPECT_EQ(child->position(), QPointF(10, 20));

    // A sheet below the screen, then slid in.
    RectPlace sheet;
    // Anchors count y upward, so -1 to 0 is one whole parent height below the bottom edge. In Qt's
    // downward y the sheet starts at 3000 * (1 - 0) = 3000.
    sheet.anchorMin = QPointF(0, -1);
    sheet.anchorMax = QPointF(1, 0);
    child->setPlace(sheet);
    EXPECT_EQ(child->position(), QPointF(0, 3000));
    EXPECT_EQ(child->size(), QSizeF(1000, 3000));

    child->setStretched(true);
    child->setMargin(12);
    EXPECT_EQ(child->size(), QSizeF(976, 2976));

    RectPlace centred;
    centred.anchorMin = centred.anchorMax = QPointF(0.5, 0.5);
    child->setPlace(centred);
    child->setSizeDelta(QSizeF(200, 100));
    child->setAnchoredPosition(QPointF(0, 30));
    // The anchor is at (500, 1500) and the centre lies 30 above it, 1470 from the top. Taking off
    // half of 200 x 100 gives (400, 1420).
    EXPECT_EQ(child->position(), QPointF(400, 1420));
    // Changing the pivot must not move the rectangle, so the anchored position is worked out anew
    // for the lower left corner: 0 - 100 and 30 - 50.
    child->setPivot(QPointF(0, 0));
    EXPECT_EQ(child->anchoredPosition(), QPointF(-100, -20));
    EXPECT_EQ(child->position(), QPointF(400, 1420));
}

TEST_F(SceneTest, TemplatesAreReadFilledAndCheckedBeforeTheirHooks)
{
    QQmlComponent inner(Scene::instance().qmlEngine());
    inner.setData(R"(import Engine.Object
        Node {
            property alias heading: title.objectName
            objectName: "card"; width: 300; height: 80
            components: [Node { objectName: "picture" }]
            Node { id: title; objectName: "title"; anchorMin: "0,0"; anchorMax: "1,1" }
        })",
                  QUrl(QStringLiteral("file:///test/card.qml")));
    Behaviour* const card = Scene::instance().copy(Template(&inner), nullptr);
    ASSERT_TRUE(card) << inner.errorString().toStdString();
    EXPECT_EQ(card->components().size(), 1U);
    EXPECT_EQ(card->findBelow(QStringLiteral("title"))->size(), QSizeF(300, 80));
    EXPECT_EQ(card->components()[0]->size(), QSizeF(300, 80));
    EXPECT_TRUE(card->isLive());

    TestSupport::expectLog(QStringLiteral("Cannot make a copy"));
    QQmlComponent broken(Scene::instance().qmlEngine());
    broken.setData("import Engine.Object\n Missing {}", QUrl(QStringLiteral("file:///test/broken.qml")));
    EXPECT_EQ(Scene::instance().copy(Template(&broken), nullptr), nullptr);
}

TEST_F(SceneTest, AComponentStandsForItsObjectAsParentNameAndRectangle)
{
    Recorder* const parent = Scene::instance().add(family(), nullptr);
    Recorder* const added = Scene::instance().add(new Recorder(QStringLiteral("added")), component);
    // The detour through a makes b a newcomer when it returns, so it ends up behind added and not
    // in its old place.
    b->setParentObject(a);
    b->setParentObject(component);
    EXPECT_EQ(parent->childObjects(), (std::vector<Behaviour*>{a, added, b}));
    EXPECT_TRUE(added->isLive());
    EXPECT_EQ(component->name(), parent->name());
    component->setSizeDelta({40, 30});
    EXPECT_EQ(parent->rectSize(), QSizeF(40, 30));
    EXPECT_EQ(component->rectSize(), QSizeF(40, 30));
}

TEST_F(SceneTest, WhatIsShownAgainWhileItIsHiddenKeepsWhatItBegins)
{
    Recorder* const object = Scene::instance().add(new Recorder(QStringLiteral("o")), nullptr);
    const Life before = object->shownLife();
    std::optional<Life> after;
    // Showing the object here begins a new shown life while the outer setActive(false) is still at
    // work. That call must end the old life and leave the new one alone. The check of after keeps
    // the hook from showing the object a second time.
    object->inDisabled = [&] {
        if (after)
            return;
        object->setActive(true);
        after = object->shownLife();
    };
    object->setActive(false);
    EXPECT_TRUE(before.ended());
    EXPECT_FALSE(after->ended());
    // The function refers to local variables of this test, but the object stays in the scene until
    // the fixture clears it.
    object->inDisabled = nullptr;
}

TEST_F(SceneTest, ASampleDoesNotOutliveItsTemplateForLong)
{
    Scene& scene = Scene::instance();
    const auto layout = [&] {
        auto made = std::make_unique<QQmlComponent>(scene.qmlEngine());
        made->setData("import Engine.Object\nNode {}", QUrl());
        return made;
    };
    auto closed = layout();
    const auto kept = layout(), next = layout();
    const QPointer<Behaviour> ofClosed = scene.sample(closed.get()), ofKept = scene.sample(kept.get());
    ASSERT_TRUE(ofClosed && ofKept);
    closed.reset();
    // Asking for another sample is the moment by which the one of a deleted component has to be
    // gone, so the check follows this call. The sample of a living component is kept and returned
    // again.
    scene.sample(next.get());
    EXPECT_FALSE(ofClosed);
    EXPECT_EQ(scene.sample(kept.get()), ofKept);
}

}  // namespace
