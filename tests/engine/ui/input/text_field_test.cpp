/*
 * Checks text fields and dropdowns loaded from their real layouts, worked by taps, keys and typed
 * text on a window. A field reports through three callbacks, and the fixture writes them into one
 * list, so that both their kind and their order can be compared. Typing and taps wait for the next
 * frame, while setting a text in code is reported at once. A test filter groups digits to check
 * how a caret is translated between the text and what is shown. The last tests open a dropdown of
 * many options and a whole page of widgets.
 */
#include "engine/object/scene.h"
#include "engine/ui/input/dropdown.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/text_field.h"
#include "engine/ui/text/markup.h"
#include "tests/support/loop.h"

#include <QQuickWindow>

using namespace Engine;

namespace {

// "1234" shows as "$ 1'234": every character of the text has its place in what is shown.
class Grouped : public LiveTextFilter {
public:
    // Works from the end so that the places still to come keep their index: "1234567" gets a mark
    // at 4, then at 1, and becomes "1'234'567". The loop stops before 0, so "123" gets no mark in
    // front.
    QString processText(const QString& text, int) override
    {
        QString shown = text;
        for (int i = int(text.size()) - 3; i > 0; i -= 3)
            shown.insert(i, QLatin1Char('\''));
        return QStringLiteral("$ ") + shown;
    }
    // Starts behind the "$ " and walks on until as many characters as the caret has before it were
    // passed, not counting marks. Caret 4 in "$ 1'234'567" gives 7, just behind the 4 and before
    // the next mark. The caret must not exceed the number of digits, or the walk would leave the
    // string.
    int determineProcessedCaret(const QString& text, int caret, const QString& processed) override
    {
        int at = 2;
        for (int passed = 0; passed < caret; ++at)
            passed += processed[at] != QLatin1Char('\'');
        return at;
    }
    // The way back counts the digits left of the place. Place 7 in "$ 1'234'567" has "$ 1'234"
    // before it and gives 4, and a place within the "$ " gives 0.
    int determineCaret(const QString&, const QString& processed, int processedCaret) override
    {
        const QString before = processed.left(processedCaret);
        return int(std::count_if(before.begin(), before.end(), [](QChar c) { return c.isDigit(); }));
    }
};

class TextFieldTest : public TestSupport::LoopTest {
protected:
    TextFieldTest()
    {
        Input::instance().clear();
        window.resize(1080, 1920);
        Scene::instance().setStage(window.contentItem());
        Input::instance().listenTo(&window);
    }
    ~TextFieldTest() override
    {
        // The callbacks of the fields write into calls, so the scene is emptied while that list
        // and the window still exist.
        Scene::instance().clear();
        Scene::instance().setStage(nullptr);
    }
    template <class T>
    T* make(const char* layout)
    {
        // Loads the layout by its name from the resources and makes a copy without a parent. All
        // widgets get the same place and width, so a test needs just one of them at a time.
        auto* const object = Scene::instance().copy<T>(
            Template(QUrl(QStringLiteral("qrc:/qt/qml/Engine/Ui/%1.qml").arg(QLatin1String(layout)))), nullptr);
        object->setPosition(QPointF(0, 300));
        object->setWidth(720);
        return object;
    }
    TextField* makeField()
    {
        // Listens to all three events of the field. When one input causes several, they are
        // expected as changed, typed, end.
        auto* const field = make<TextField>("PlainTextField");
        field->onValueChanged.add([this](const QString& text) { calls += QStringLiteral("changed ") + text; });
        field->onTyped.add([this](const QString& text) { calls += QStringLiteral("typed ") + text; });
        field->onEndEdit.add([this](const QString& text) { calls += QStringLiteral("end ") + text; });
        return field;
    }
    void tap(const QPointF& place)
    {
        Input::instance().tap(place);
        frame(1);
    }
    QStringList taken() { return std::exchange(calls, {}); }

    QQuickWindow window;
    QStringList calls;
};

TEST_F(TextFieldTest, TellsTypingFromWritingAndTheEndOnce)
{
    TextField* const field = makeField();
    field->setText(QStringLiteral("A"));
    // Setting the text it already has is not reported, and neither is the silent change below,
    // though the label shows that one.
    field->setText(QStringLiteral("A"));
    field->setTextSilently(QStringLiteral("Bo"));
    EXPECT_EQ(taken(), QStringList("changed A"));
    EXPECT_EQ(field->label->text(), QStringLiteral("Bo"));

    tap(field->screenPosition());
    EXPECT_TRUE(field->isEditing());
    field->setCharacterLimit(4);
    // "Bo" has two characters and the limit is four, so of "bby" only "bb" finds room.
    field->type(QStringLiteral("bby"));
    EXPECT_EQ(taken(), QStringList()) << "what happens between frames waits for the next one";
    frame();
    EXPECT_EQ(taken(), QStringList({"changed Bobb", "typed Bobb"}));

    // Keys belong to the text now, but the back key closes the field.
    Input::instance().pressKey(Qt::Key_A);
    // Three keys in one frame: the A stays with the text and is not seen as held, while the back
    // key ends the editing and is not seen as released by the game.
    Input::instance().pressKey(Qt::Key_Back);
    Input::instance().releaseKey(Qt::Key_Back);
    frame();
    EXPECT_FALSE(Input::instance().isKeyHeld(Qt::Key_A) || Input::instance().isKeyReleased(Qt::Key_Back));
    EXPECT_FALSE(field->isEditing());
    EXPECT_EQ(taken(), QStringList("end Bobb"));

    tap(field->screenPosition());
    // The backspace takes the last letter and the line break ends the editing, so one frame
    // reports all three events.
    field->type(QStringLiteral("\b\n"));
    frame();
    EXPECT_EQ(taken(), QStringList({"changed Bob", "typed Bob", "end Bob"}));
    tap(field->screenPosition());
    // A tap outside the field ends the editing. The text did not change in between, so the end is
    // all that is told.
    tap(QPointF(5, 5));
    EXPECT_EQ(taken(), QStringList("end Bob"));

    field->setKeyboard(TextField::Digits);
    field->setText(QString());
    field->edit();
    // The x is dropped, and U+0662, the Arabic-Indic digit two, is taken as a plain 2.
    field->type(QStringLiteral("1x\u0662"));
    frame();
    // Destroyed in the middle of editing, the field still owes its end. It comes with the next
    // frame and not within destroy(), so the first list lacks it.
    field->destroy();
    EXPECT_EQ(taken(), QStringList({"changed ", "changed 12", "typed 12"}));
    frame();
    EXPECT_EQ(taken(), QStringList("end 12"));
}

TEST_F(TextFieldTest, EmojiAreDrawnAndAllElseStandsForItself)
{
    TextField* const field = makeField();
    field->label->setEmojiTags(true);
    field->setText(QStringLiteral("<b>Ada</b> 🎉"));
    EXPECT_TRUE(field->label->hasMarkup());
    // With emoji tags the label reads its text as markup, but tags that a player types must show
    // as typed. Parsing the label's text has to give the brackets back as letters.
    EXPECT_TRUE(Markup::parse(field->label->text()).text.startsWith(QLatin1String("<b>Ada</b> ")));
}

TEST_F(TextFieldTest, AFilterDecoratesWhatIsShownAndTranslatesTheCaret)
{
    TextField* const field = makeField();
    Grouped filter;
    field->liveFilter = &filter;
    field->setText(QStringLiteral("1234567"));
    EXPECT_EQ(field->label->text(), QStringLiteral("$ 1'234'567"));

    // Gives the screen position of the right edge of a piece of the shown text. Local points count
    // from the label's middle, so half its width is taken off: a piece 100 wide in a label of 700
    // ends at -250.
    const auto right = [&](const char* shown) {
        const Label* const label = field->label;
        return label->toScreen(QPointF(label->preferredSizeOf(QLatin1String(shown)).width() - label->width() / 2, 0));
    };
    tap(right("$ 1'234"));
    field->type(QStringLiteral("8"));
    frame();
    EXPECT_EQ(field->text(), QStringLiteral("8")) << "the first tap chooses all";
    // Set while the field is being edited. The taps that follow are no longer the first one, so
    // they place the caret instead of choosing all.
    field->setText(QStringLiteral("1234567"));

    struct Case {
        const char* before;
        int caret;
    };
    // The taps go through determineCaret(): behind the 4 there are four digits, right after the
    // "$" none, and at the end all seven.
    for (const Case& c : {Case{"$ 1'234", 4}, Case{"$ 1'23", 3}, Case{"$", 0}, Case{"$ 1'234'567", 7}}) {
        tap(right(c.before));
        EXPECT_EQ(field->caret(), c.caret) << c.before;
    }
    // Between 1 and 2 the 9 makes 19234567. With eight digits the marks move to 5 and 2, which the
    // label shows as "19'234'567".
    field->setCaret(1);
    field->type(QStringLiteral("9"));
    frame();
    EXPECT_EQ(field->text(), QStringLiteral("19234567"));
    EXPECT_EQ(field->label->text(), QStringLiteral("$ 19'234'567"));
    field->endEditing();
    // The filter lives in this function, but the field stays until the fixture clears the scene,
    // so it must not keep the pointer.
    field->liveFilter = nullptr;
}

TEST_F(TextFieldTest, ADropdownKeepsItsIndexAndMakesOnlyTheRowsThatAreSeen)
{
    auto* const dropdown = make<Dropdown>("PlainDropdown");
    QList<int> values;
    dropdown->onValueChanged.add([&](int value) { values += value; });
    QStringList countries;
    for (int i = 0; i < 250; ++i)
        countries += QStringLiteral("Country %1").arg(i);
    dropdown->setOptions(countries);
    EXPECT_EQ(dropdown->value(), -1);
    EXPECT_TRUE(dropdown->placeholder->isActive());
    dropdown->setValue(100);
    // The shorter list still has an entry 100, so the choice stays, and no change is reported.
    dropdown->setOptions(countries.mid(0, 200));
    EXPECT_EQ(dropdown->chosen(), QStringLiteral("Country 100"));

    tap(dropdown->screenPosition());
    ASSERT_TRUE(dropdown->isOpen());
    const auto rows = dropdown->getAllBelow<DropdownRow>();
    // Of 200 options fewer than 12 have a row. The one after the chosen entry is among them, so
    // the list opens near the choice and not at its top.
    EXPECT_LT(rows.size(), 12U);
    const auto row = std::find_if(rows.begin(), rows.end(), [](const DropdownRow* r) { return r->index == 101; });
    // Has to stop the test here, as the iterator is dereferenced next.
    ASSERT_NE(row, rows.end());
    EXPECT_EQ((*row)->label->text(), QStringLiteral("Country 101"));
    tap((*row)->screenPosition());
    EXPECT_FALSE(dropdown->isOpen());
    EXPECT_EQ(values, QList<int>({100, 101}));

    tap(dropdown->screenPosition());
    tap(QPointF(1000, 20));
    EXPECT_FALSE(dropdown->isOpen());
    // Index 101 no longer exists in a list of one, so the choice falls back to -1 and the label
    // becomes empty.
    dropdown->setOptions({QStringLiteral("Only")});
    EXPECT_EQ(dropdown->value(), -1);
    EXPECT_EQ(dropdown->label->text(), QString());
}

TEST_F(TextFieldTest, ThePageOfWidgetsLoadsWithoutAComplaintAndWorks)
{
    const QUrl layout(QStringLiteral("qrc:/qt/qml/Engine/Ui/WidgetsPage.qml"));
    Behaviour* const page = Scene::instance().copy(Template(layout), nullptr);
    ASSERT_TRUE(page);
    frame();
    auto* const scroll = page->getBelow<ScrollView>();
    ASSERT_TRUE(scroll);
    // Scrolling comes before the field's position is read, and a frame lies between them, so that
    // the tap goes to where the field is then.
    scroll->setVerticalNormalizedPosition(0);
    frame();
    auto* const field = page->findBelow(QStringLiteral("field"))->getBelow<TextField>();
    tap(field->screenPosition());
    EXPECT_TRUE(field->isEditing());
}

}  // namespace
