/*
 * Drives two kinds of tab groups, one with its pages written in the layout and one that gets them
 * from running code, and checks which pages open and close and where the strip stands. The noting
 * classes add "+" and a name on opening and "-" and a name on closing to one shared string, so a
 * single comparison covers both the events and their order. show() builds the layout on a stage of
 * 1080 x 1920, drag() plays a finger, and take() reads the string.
 */
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "engine/ui/layout/canvas.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "ui/tabs/runtime_tabs_group.h"
#include "ui/tabs/tab.h"
#include "ui/tabs/tabs_group.h"

#include <QQmlComponent>
#include <QQuickWindow>

using namespace UI;

namespace {

// The string is static and outlives a test, which is why the fixture clears it in its constructor.
QString& calls()
{
    static QString all;
    return all;
}

// Reading also empties the string, so each check covers only what happened since the last one.
QString take() { return std::exchange(calls(), QString()); }

// A class with Q_OBJECT in a .cpp file needs the generated tabs_test.moc, included at the end, or
// it does not link.
class NotingTab : public UI::Tab {
    Q_OBJECT

public:
    using Tab::Tab;
    // The base goes first, so that the token read here belongs to this opening and not to the one
    // before.
    void OnTabOpen() override
    {
        Tab::OnTabOpen();
        calls() += QStringLiteral("+") + name();
        token = CTS().token();
    }
    void OnTabClose() override
    {
        Tab::OnTabClose();
        calls() += QStringLiteral("-") + name();
    }
    Engine::CancellationToken token;
};

struct NotingPayload : UI::RuntimeTabContentPayload {
    explicit NotingPayload(const QString& text) : text(text) {}
    QString text;
};

class NotingPage : public UI::RuntimeTabContent {
    Q_OBJECT

public:
    using RuntimeTabContent::RuntimeTabContent;

protected:
    void onContentOpened() override { calls() += QStringLiteral("+") + payload<NotingPayload>()->text; }
    void onContentClosed() override { calls() += QStringLiteral("-") + payload<NotingPayload>()->text; }
};

class NotingGroup : public UI::RuntimeTabsGroup {
    Q_OBJECT

public:
    using RuntimeTabsGroup::RuntimeTabsGroup;

protected:
    // The texts x, y and z belong by position to the three configs that the test passes to Init(),
    // so index 2 is "z".
    std::vector<std::shared_ptr<UI::RuntimeTabContentPayload>> tabContentPayloads() override
    {
        return {std::make_shared<NotingPayload>("x"), std::make_shared<NotingPayload>("y"),
                std::make_shared<NotingPayload>("z")};
    }
};

class Tabs : public TestSupport::LoopTest {
protected:
    Tabs()
    {
        qmlRegisterType<NotingTab>("Noting", 1, 0, "NotingTab");
        qmlRegisterType<NotingPage>("Noting", 1, 0, "NotingPage");
        qmlRegisterType<NotingGroup>("Noting", 1, 0, "NotingGroup");
        window.resize(1080, 1920);
        window.contentItem()->setSize(QSizeF(1080, 1920));  // a window does it when it is shown
        Engine::Scene::instance().setStage(window.contentItem());
        calls().clear();
    }
    // The scene is emptied while its stage still exists: window is a member and is destroyed only
    // after this body has run.
    ~Tabs() override
    {
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
        Engine::Input::instance().clear();
    }
    // The component is kept in the fixture, so it is still there when a page is made on a later
    // opening. Two frames run before the caller sees the object, so what is checked first is the
    // state after layout.
    template <class T>
    T* show(const QByteArray& layout)
    {
        document = std::make_unique<QQmlComponent>(Engine::Scene::instance().qmlEngine());
        const QByteArray imports = "import Engine.Ui\nimport UI\nimport UI.Layouts\nimport Noting\n";
        document->setData(imports + layout, QUrl("qrc:/tabs.qml"));
        T* const made = Engine::Scene::instance().copy<T>(document.get(), nullptr);
        frame();
        frame();
        return made;
    }
    // The way is covered in four equal moves with a frame after each, so the group sees a movement
    // and not a jump. For (-120, -40) the first move ends at (510, 890).
    void drag(const QPointF& way)
    {
        Engine::Input& input = Engine::Input::instance();
        const QPointF from(540, 900);
        input.press(from);
        for (int i = 1; i <= 4; ++i) {
            input.move(from + way * i / 4);
            frame();
        }
        input.release(from + way);
        frame();
    }
    static double strip(const TabStrip* tabs)
    {
        return tabs->tabsContentHorizontalScroll->horizontalNormalizedPosition();
    }

    QQuickWindow window;
    std::unique_ptr<QQmlComponent> document;
};

// The default is index 1, the middle page "b", so there is room to go both ways from the start.
const char* const THREE_TABS = R"(TabPages {
    nextTabButton: next
    previousTabButton: previous
    Button { id: next }
    Button { id: previous }
    defaultTabToOpen: 1
    tabsList: [
        TabEntry { tabButton: IconTabButton { glyph: "home" } content: NotingTab { objectName: "a" } },
        TabEntry { tabButton: IconTabButton { glyph: "star" } content: NotingTab { objectName: "b" } },
        TabEntry { tabButton: IconTabButton { glyph: "bell" } content: NotingTab { objectName: "c" } }
    ]
})";

TEST_F(Tabs, OnePageIsOpenAndMadeOnlyThen)
{
    auto* const tabs = show<UI::TabsGroup>(THREE_TABS);
    ASSERT_TRUE(tabs);
    EXPECT_EQ(take(), "+b");
    // Three pages are declared but one exists: the others are made when they are first opened.
    EXPECT_EQ(tabs->getAllBelow<NotingTab>().size(), 1u);
    EXPECT_NEAR(tabs->getBelow<TabContent>()->width(), Engine::Canvas::rootSize().width(), 0.01);
    tabs->OpenTab(2);
    tabs->OpenTab(2);
    EXPECT_EQ(take(), "-b+c") << "chosen again it stays as it is";
    TestSupport::expectLog("No 7 inside dictionary!");
    tabs->OpenTab(7);
    // Page 2 is the last one and the buttons do not go round. The three steps back below lead from
    // c to b to a, and the third does nothing.
    tabs->nextTabButton->click();
    EXPECT_EQ(take(), "") << "the last one has no next";
    tabs->previousTabButton->click();
    tabs->previousTabButton->click();
    tabs->previousTabButton->click();
    EXPECT_EQ(take(), "-c+b-b+a");

    // Hidden and shown again: the default one, as it was, with work of its own.
    auto* const page = dynamic_cast<NotingTab*>(tabs->findBelow("b"));
    // The token is copied because the page replaces its own on the next opening. The copy has to
    // end up cancelled and the new one not.
    const Engine::CancellationToken before = page->token;
    tabs->setActive(false);
    EXPECT_EQ(take(), "-a");
    EXPECT_EQ(tabs->SelectedTab(), TabStrip::NO_TAB);
    // Page "a" was open when the group was hidden, yet "b" opens: showing it again starts from
    // defaultTabToOpen. It is the same object as before, not a new one.
    tabs->setActive(true);
    EXPECT_EQ(take(), "+b");
    EXPECT_EQ(tabs->findBelow("b"), page);
    EXPECT_TRUE(before.isCancelled());
    EXPECT_FALSE(page->token.isCancelled());
}

TEST_F(Tabs, ASwipeGoesOnePageOnAndTheStripGlidesThere)
{
    auto* const tabs = show<UI::TabsGroup>(THREE_TABS);
    ASSERT_TRUE(tabs);
    // With three pages the strip stands at 0, 0.5 or 1.
    EXPECT_NEAR(strip(tabs), 0.5, 1e-3) << "it opens there";
    struct Case {
        const char* what;
        int from;
        QPointF way;
        int to;
    };
    for (const Case& c : std::vector<Case>{
             {"to the left", 1, {-120, -40}, 2},
             {"more down than left", 1, {-40, -120}, 1},
             {"to the right", 1, {120, 10}, 0},
             {"beyond the first", 0, {300, 0}, 0},
             {"beyond the last", 2, {-300, 0}, 2},
         }) {
        tabs->OpenTab(c.from);
        // Lets the strip come to rest, so that a glide from the case before does not mix with this
        // drag.
        pass(1);
        drag(c.way);
        EXPECT_EQ(tabs->SelectedTab(), c.to) << c.what;
    }
    pass(1);
    tabs->OpenTab(0);
    frame();
    EXPECT_NEAR(strip(tabs), 0, 1e-3) << "a tap on the header brings it there at once";
    // The drag chooses page 1, but right after it the strip has hardly left 0. It reaches 0.5 only
    // with time, unlike after OpenTab() above.
    drag({-200, 0});
    EXPECT_LT(strip(tabs), 0.2);
    pass(0.6);
    EXPECT_NEAR(strip(tabs), 0.5, 1e-3);
}

TEST_F(Tabs, TabsOfRunningCode)
{
    auto* const tabs = show<NotingGroup>(R"(NotingGroup {
        active: false
        width: 900; height: 900
        tabsHeader: header
        tabsContentHorizontalScroll: strip
        tabsContentContainer: pages
        tabContentPrefab: NotingPage {}
        components: DragHandler {}
        Node {
            id: bar
            components: [ToggleGroup { id: choice }, TabHeader { id: header; group: choice; contentParent: bar }]
        }
        CustomScrollRect { id: strip; stretch: true; content: pages; HorizontalGroup { id: pages; fitWidth: true } }
    })");
    ASSERT_TRUE(tabs);
    TestSupport::expectLog("Failed to show the RuntimeTabsGroup due to it was not init");
    // Without Init() there are no tabs to show, so the group logs this and switches itself off
    // again.
    tabs->setActive(true);
    EXPECT_FALSE(tabs->isActive());
    QQmlComponent button(Engine::Scene::instance().qmlEngine());
    button.setData("import UI.Layouts\nIconTabButton { glyph: \"star\" }", QUrl());
    const TabConfig config{{}, {}, &button, {}};
    tabs->Init(std::make_shared<UI::RuntimeTabsGroupPayload>(std::vector{config, config, config}, 2));
    EXPECT_EQ(take(), "+z");
    EXPECT_EQ(tabs->getBelow<NotingPage>()->width(), 900);
    // This group goes round at its ends: from z, the last, next leads to x, and previous leads
    // back to z.
    tabs->OpenNextTab();
    tabs->OpenPreviousTab();
    EXPECT_EQ(take(), "-z+x-x+z") << "round and round";
    tabs->setActive(false);
    tabs->setActive(true);
    EXPECT_EQ(take(), "-z+z");

    pass(1);
    tabs->OpenTab(0);
    frame();
    // OpenTab() glides in this group: one frame after leaving page 2, at position 1, the strip is
    // still in the right half.
    EXPECT_GT(tabs->tabsContentHorizontalScroll->horizontalNormalizedPosition(), 0.5) << "it glides there";
    pass(0.6);
    EXPECT_NEAR(tabs->tabsContentHorizontalScroll->horizontalNormalizedPosition(), 0, 0.001);

    // No frame() runs before the check, so a change of the group's width has to reach all its
    // pages at once, hidden ones included.
    tabs->setSizeDelta(QSizeF(1200, 900));
    for (const NotingPage* page : tabs->getAllBelow<NotingPage>())
        EXPECT_EQ(page->width(), 1200) << "on a phone that unfolds";
}

}  // namespace

#include "tabs_test.moc"
