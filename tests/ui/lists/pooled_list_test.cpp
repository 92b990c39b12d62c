/*
 * Runs the two pooled lists, one whose items bring their own height and position and one with rows
 * of a single height, inside a scroll view and checks which rows exist, what they show and what is
 * logged. The fixture builds a view of 1000 by 450 and a QML row component; add() attaches a list
 * to the view, SetPoolElement() hands it the component, and Setup(), which has to come after that,
 * gives it items and a fill callback. The tests then move the content with scrollTo() and read the
 * live rows back as one string from shown().
 */
#include "engine/reactive/subscription.h"
#include "engine/ui/text/label.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/lists/pool/custom_object_pool_s.h"

#include <QQmlComponent>

using namespace UI;
using UI::CustomObjectPoolS;
using UI::IPoolDataS;

namespace {

struct Item : IPoolDataD {
    QString text;
};

// A row view that counts what it lets go.
class RowView : public Engine::Behaviour, public UI::IDisposable {
    Q_OBJECT

public:
    using Behaviour::Behaviour;
    QString text;
    int disposed = 0;
    // A reused row has to arrive at the fill callback with no text, and emptying it here is what
    // makes that so.
    void Dispose() override { text.clear(), ++disposed; }
};

class PooledLists : public TestSupport::LoopTest {
protected:
    PooledLists()
    {
        // The QML text below imports Rows, so the type has to be registered before setData()
        // compiles it.
        qmlRegisterType<RowView>("Rows", 1, 0, "RowView");
        row = std::make_unique<QQmlComponent>(Engine::Scene::instance().qmlEngine());
        row->setData("import Rows\nRowView { width: 1000; height: 100 }", QUrl());
        scroll = new UI::CustomScrollRect;
        scroll->setSize(QSizeF(1000, 450));
        scroll->content = new Engine::Behaviour(scroll);
        scroll->content->setSize(QSizeF(1000, 0));
        scroll->inertia = false;
    }
    // This body runs before the members are destroyed, so the scene is emptied while the component
    // the rows were made from still exists.
    ~PooledLists() override { Engine::Scene::instance().clear(); }

    // Call it once in a test: the fixture has a single scroll view, and this is where it enters
    // the scene. The frame lets the list start before the test uses it.
    template <class List>
    List* add()
    {
        auto* const list = new List;
        scroll->addComponent(list);
        Engine::Scene::instance().add(scroll, nullptr);
        frame();
        return list;
    }
    // Rows of 100 with gaps of 10.
    static std::vector<std::shared_ptr<Item>> items(int count, const QString& text = "item")
    {
        std::vector<std::shared_ptr<Item>> all;
        for (int i = 0; i < count; ++i) {
            auto item = std::make_shared<Item>();
            item->PoolElementId = QString::number(i);
            item->PrefabHeight = 100;
            // Positions count downwards as negative numbers: item 2 is at -220 and so covers 220
            // to 320 below the top of the content.
            item->PrefabVerticalPosition = -110.0 * i;
            item->text = text + item->PoolElementId;
            all.push_back(item);
        }
        return all;
    }
    static void fill(Engine::Behaviour* row, Item& item) { row->get<RowView>()->text = item.text; }
    // With live set to false the rows that the list keeps in reserve are returned too, which is
    // how the tests bound the number of objects made.
    std::vector<RowView*> rows(bool live = true) const
    {
        std::vector<RowView*> all = scroll->content->getAllBelow<RowView>();
        if (live)
            std::erase_if(all, [](const RowView* view) { return !view->isLive(); });
        return all;
    }
    // The texts of the rows from top to bottom.
    QString shown() const
    {
        // The map sorts by y, because a reused row may stand anywhere among the children of the
        // content. A row without text still adds its empty entry, which shows as two spaces in a
        // row.
        std::map<double, QString> texts;
        for (const RowView* view : rows())
            texts[view->y()] = view->text;
        QStringList all;
        for (const auto& [y, text] : texts)
            all += text;
        return all.join(' ');
    }
    void scrollTo(double y)
    {
        scroll->content->setAnchoredPosition(QPointF(0, y));
        frame();
    }

    std::unique_ptr<QQmlComponent> row;
    UI::CustomScrollRect* scroll = nullptr;
};

TEST_F(PooledLists, OnlyRowsInViewExistWhereverItIsScrolled)
{
    auto* const list = add<CustomObjectPoolD>();
    int told = -1;
    list->OnSpawned.add([&](int count) { told = count; });
    list->SetPoolElement(row.get(), 1);
    list->Setup(items(10'000, "a"), fill);
    EXPECT_EQ(told, 10'000);
    // The last row has no gap below it: 9,999 strides of 110 plus one height of 100 make
    // 1,099,990.
    EXPECT_EQ(scroll->content->height(), 9'999 * 110 + 100);
    struct Case {
        const char* what;
        double y;
        QString rows;
    };
    // Row i covers 110i to 110i + 100. At 250 the view spans 250 to 700: row 2 ends at 320 and row
    // 6 begins at 660, so both are partly in view, while row 7 begins at 770. At 101 row 0, which
    // ends at 100, has just left. The end is the content height less the view, 1,099,990 - 450 =
    // 1,099,540.
    for (const Case& c : std::vector<Case>{
             {"the beginning", 0, "a0 a1 a2 a3 a4"},
             {"one has left", 101, "a1 a2 a3 a4 a5"},
             {"further down", 250, "a2 a3 a4 a5 a6"},
             {"far below, at once", 550'000, "a5000 a5001 a5002 a5003 a5004"},
             {"a little back", 549'995, "a4999 a5000 a5001 a5002 a5003 a5004"},
             {"the end", 9'999 * 110 - 350, "a9995 a9996 a9997 a9998 a9999"},
             {"the top, at once", 0, "a0 a1 a2 a3 a4"},
         }) {
        scrollTo(c.y);
        EXPECT_EQ(shown(), c.rows) << c.what;
    }
    // Counts the reserve as well: after jumps across 10,000 items there are still no more than
    // eight row objects.
    EXPECT_LE(rows(false).size(), 8u);
    // Nothing is scrolled here, so the list has to notice the new height by itself. Row 7 begins
    // at 770 and just fits into 780.
    scroll->setSize(QSizeF(1000, 780));
    frame();
    EXPECT_EQ(shown(), "a0 a1 a2 a3 a4 a5 a6 a7") << "on a phone that unfolds";
}

TEST_F(PooledLists, AReusedRowKeepsNothingOfItsFormerItem)
{
    auto* const list = add<CustomObjectPoolD>();
    list->SetPoolElement(row.get(), 1);
    // Held for the whole test, since the answers collected below refer to these items and run long
    // after the fill callback has returned.
    std::vector<std::shared_ptr<Item>> all = items(100);
    QString late;
    std::vector<std::function<void()>> answers;
    list->Setup(all, [&](Engine::Behaviour* object, Item& item) {
        EXPECT_EQ(object->get<RowView>()->text, QString()) << "cleared before it is filled";
        fill(object, item);
        const Engine::Owner* const showing = object->get<UI::PoolPrefab>()->Showing();
        // The answer stands for work that finishes late. The guard ties it to what the row is
        // showing now, so it does nothing once the row has moved on to another item.
        answers.push_back(Engine::guard(showing, [&] { late += item.text + ' '; }));
    });
    QString left;
    list->OnDeactivateSinglePoolElement.add([&](Engine::Behaviour* object, IPoolDataD& item) {
        // The handler runs before the row is cleared, so the text of the leaving item is still
        // there.
        EXPECT_EQ(object->get<RowView>()->text, static_cast<Item&>(item).text);
        left += item.PoolElementId;
    });
    scrollTo(250);
    EXPECT_EQ(left, "01");
    for (const auto& answer : answers)
        answer();
    // Items 0 to 6 were all filled on the way to 250, but 0 and 1 have left since, so their
    // answers stay silent.
    EXPECT_EQ(late, "item2 item3 item4 item5 item6 ") << "only those whose rows still show them";

    // The same ids, but other items.
    list->Setup(items(3, "b"), fill);
    EXPECT_EQ(shown(), "b0 b1 b2");
    EXPECT_EQ(scroll->content->anchoredPosition().y(), 0);
    late.clear();
    for (const auto& answer : answers)
        answer();
    EXPECT_EQ(late, QString());
}

TEST_F(PooledLists, TheSameItemsAreRefilledWhereTheyAreAndOthersAreNot)
{
    auto* const list = add<CustomObjectPoolD>();
    list->SetPoolElement(row.get(), 1);
    list->Setup(items(100), fill);
    scrollTo(250);
    const auto refill = [&](const std::vector<std::shared_ptr<Item>>& all) {
        return list->Refill({all.begin(), all.end()});
    };
    // Ends when the row stops showing its item, so it tells a refill in place from a row that was
    // given back and taken out again.
    const Engine::Life shownSince = rows().front()->shownLife();

    EXPECT_TRUE(refill(items(100, "b")));
    EXPECT_EQ(shown(), "b2 b3 b4 b5 b6");
    EXPECT_FALSE(shownSince.ended());

    auto exchanged = items(100, "c");
    std::swap(exchanged[3]->PoolElementId, exchanged[4]->PoolElementId);
    // All three calls are made, as || goes on after a false. Two ids in exchanged places, one item
    // fewer and no items at all are each turned down, and the rows keep their old texts.
    EXPECT_FALSE(refill(exchanged) || refill(items(99, "c")) || refill({}));
    EXPECT_EQ(shown(), "b2 b3 b4 b5 b6");
}

TEST_F(PooledLists, EmptyClearedAndMisusedLists)
{
    auto* const list = add<CustomObjectPoolD>();
    std::vector<int> told;
    list->OnSpawned.add([&](int count) { told.push_back(count); });
    TestSupport::expectLog("poolElement field is null");
    list->Setup(items(3), fill);
    list->SetPoolElement(row.get(), 0);
    list->Setup(items(3), fill);
    list->Setup(items(0), fill);
    EXPECT_EQ(shown(), "item0 item1 item2") << "until it is cleared";
    auto twins = items(2);
    // Both items now have the id "0", though they differ in text and position. The second one is
    // logged and gets no row.
    twins[1]->PoolElementId = "0";
    TestSupport::expectLog("You try to activate currently active pool element.");
    list->Setup(twins, fill);
    EXPECT_EQ(shown(), "item0");
    list->Clear();
    scrollTo(50);
    EXPECT_EQ(shown(), QString());
    EXPECT_EQ(scroll->content->height(), 0);
    scroll->viewport = nullptr;
    TestSupport::expectLog("Viewport is null in custom scroll rect");
    list->Setup(items(3), fill);
    // One entry for each of the five Setup() calls, and none for Clear(). The first and the last
    // report 0 despite their three items, because the row component or the viewport was missing.
    EXPECT_EQ(told, (std::vector<int>{0, 3, 0, 2, 0}));
}

TEST_F(PooledLists, AFlingEndsWhenItCrawlsAndRowsBeyondTheEdgesCanBeKept)
{
    auto* const list = add<CustomObjectPoolD>();
    list->SetPoolElement(row.get(), 10);
    list->SetPrefabsOffset(1);
    list->Setup(items(100), fill);
    scrollTo(550);
    // The view spans 550 to 1000 and so holds rows 5 to 9; the offset of 1 adds one row at either
    // end.
    EXPECT_EQ(shown(), "item4 item5 item6 item7 item8 item9 item10");
    scroll->setVelocity(QPointF(0, 0.2));
    scroll->onValueChanged.raise(QPointF());
    EXPECT_EQ(scroll->velocity(), QPointF());
}

TEST_F(PooledLists, CanBeRefilledWhileItFillsItsRows)
{
    auto* const list = add<CustomObjectPoolD>();
    list->SetPoolElement(row.get(), 1);
    // The inner Setup() replaces items and callback while the outer one is still going through its
    // rows, so the outer one must not go on to fill old items afterwards.
    list->Setup(items(9), [&](Engine::Behaviour* object, Item& item) {
        fill(object, item);
        if (item.PoolElementId == "2")
            list->Setup(items(2, "new"), fill);
    });
    EXPECT_EQ(shown(), "new0 new1");
    EXPECT_EQ(scroll->content->height(), 210);
}

TEST_F(PooledLists, RowsOfOneHeight)
{
    auto* const list = add<CustomObjectPoolS>();
    const auto make = [](int count) {
        CustomObjectPoolS::Items all;
        for (int i = 0; i < count; ++i)
            all.push_back(std::make_shared<IPoolDataS>());
        return all;
    };
    // The items are made without an index, so the number written here is the one the list gave
    // them. Index 3 throws to show that one failing callback does not stop the rows after it.
    const auto fill = [](Engine::Behaviour* row, IPoolDataS& item) {
        if (item.PoolElementIndex == 3)
            throw std::runtime_error("no third");
        row->get<RowView>()->text = QString::number(item.PoolElementIndex);
    };
    TestSupport::expectLog("Cannot append data if pool has not been setup!");
    list->AppendData(make(1));
    EXPECT_EQ(list->GetCursorPosition(), 0);
    list->SetPoolElement(row.get(), 1);
    list->SetContentHeightOffset(70);
    TestSupport::expectLog("no third");
    list->Setup(make(25), fill);
    // Row 3 exists without a text, hence the two spaces.
    EXPECT_EQ(shown(), "0 1 2  4") << "the others are filled all the same";
    // 25 rows of 100 plus the offset of 70.
    EXPECT_EQ(scroll->content->height(), 2570);
    list->Setup(make(10), {}, 50);
    // A start beyond the end is limited to the last index, here 9 instead of 50.
    EXPECT_EQ(list->GetCursorPosition(), 9);
    TestSupport::expectLog("no third");
    list->Setup(make(1000), fill, 500);
    EXPECT_EQ(shown(), "500 501 502 503 504");
    scrollTo(60'000);
    EXPECT_EQ(shown(), "600 601 602 603 604");
    list->SetupWithCurrentScrollPosition(make(800), fill);
    EXPECT_EQ(shown(), "600 601 602 603 604");
    TestSupport::expectLog("no third");
    EXPECT_LE(rows(false).size(), 8u);
    list->AppendData(make(5));
    EXPECT_EQ(list->CountDataElements(), 805);
    // 805 rows of 100, this time without the 70 that the first Setup() added.
    EXPECT_EQ(scroll->content->height(), 80'500);
}

}  // namespace

#include "pooled_list_test.moc"
