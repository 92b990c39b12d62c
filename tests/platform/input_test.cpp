/*
 * Tests how the phone's input is handled: which addresses links lead to, how a price is decorated
 * while it is typed, and how fields and popups make way for the keyboard. The first two are
 * checked on plain strings. The rest use the InputUtilities fixture, which puts objects on a
 * window that is never shown, sets the keyboard height by hand and lets time pass before positions
 * are read. Scene, ScreenFacts, Outside, Input and the culture are shared by the whole program, so
 * they are put back after use.
 */
#include "engine/device/outside.h"
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "engine/text/culture.h"
#include "engine/ui/input/input.h"
#include "engine/ui/text/label.h"
#include "platform/input/input_field_mover.h"
#include "platform/input/keyboard_lift.h"
#include "platform/input/link_opener.h"
#include "platform/input/price_filters.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QQuickWindow>

namespace {

TEST(LinkOpener, OpensWebAndMailAddressesOnly)
{
    const std::pair<const char*, const char*> ids[] = {{"https://a.example/x", "https://a.example/x"},
                                                       {"HTTP://a.example", "HTTP://a.example"},
                                                       {"mailto:me@a.example", "mailto:me@a.example"},
                                                       {"me@a.example", "mailto:me@a.example"},
                                                       {"a.example/terms", "https://a.example/terms"},
                                                       {"http.example", "https://http.example"},
                                                       {"httpx:run", "https://httpx:run"},
                                                       {"mailtome@a.example", "mailto:mailtome@a.example"},
                                                       {"file:///etc/passwd", "https://file:///etc/passwd"}};
    for (const auto& [id, address] : ids)
        EXPECT_EQ(Platform::LinkOpener::AddressOf(QString::fromLatin1(id)), QString::fromLatin1(address));
}

TEST(PriceFilters, ShowTheAmountInGroupsAndKeepTheCaretAtItsDigit)
{
    // The commas between the groups come from the culture, so it is fixed here and reset at the
    // end.
    Engine::Culture::setCurrent(*Engine::Culture::find(QStringLiteral("en-GB")));
    // The blank at the end belongs to the icon, so icon.size() is the position of the first digit.
    const QString icon = QStringLiteral("<sprite=\"ic_text_currencies\" index=1> ");
    Platform::PriceAmountLiveDecorationFilter live;
    Platform::PriceAmountPostDecorationFilter post;
    QString shown;
    EXPECT_EQ(live.processText(QStringLiteral("1234567"), 0), icon + QStringLiteral("1,234,567"));
    EXPECT_TRUE(post.processText(QStringLiteral("1234567"), shown));
    EXPECT_EQ(shown, icon + QStringLiteral("1,234,567"));
    EXPECT_EQ(live.processText(QString(), 0), icon);

    TestSupport::expectLog(
        QStringLiteral("Couldn't filter 'abc'. It's not a valid number string or number is too big"));
    // On text that is no number the two filters differ: the live one shows the bare icon, while
    // the other returns false and hands the text back as it was.
    EXPECT_EQ(live.processText(QStringLiteral("abc"), 0), icon);
    EXPECT_FALSE(post.processText(QStringLiteral("abc"), shown));
    EXPECT_EQ(shown, QStringLiteral("abc"));

    // Text, caret in it, and what stands before the caret in the decorated text.
    const std::tuple<const char*, int, const char*> carets[] = {
        {"1234567", 0, ""},   {"1234567", 1, "1"}, {"1234567", 2, "1,2"}, {"1234567", 7, "1,234,567"},
        {"123456", 3, "123"}, {"0012", 1, ""},     {"0012", 4, "12"}};
    for (const auto& [text, caret, before] : carets) {
        const QString decorated = live.processText(QString::fromLatin1(text), caret);
        const int at = live.determineProcessedCaret(QString::fromLatin1(text), caret, decorated);
        EXPECT_EQ(decorated.left(at), icon + QString::fromLatin1(before)) << text << ' ' << caret;
    }
    const QString decorated = live.processText(QStringLiteral("1234567"), 0);
    // The way back: five characters behind the icon are "1,234", which is 4 typed digits. A caret
    // inside the icon goes to the start of the text.
    EXPECT_EQ(live.determineCaret(QStringLiteral("1234567"), decorated, int(icon.size()) + 5), 4);
    EXPECT_EQ(live.determineCaret(QStringLiteral("1234567"), decorated, 3), 0);
    Engine::Culture::setCurrent({});
}

class InputUtilities : public TestSupport::LoopTest {
protected:
    InputUtilities()
    {
        window.resize(1000, 2000);
        window.contentItem()->setSize(QSizeF(1000, 2000));  // nobody shows the window
        Engine::Scene::instance().setStage(window.contentItem());
    }
    // The body runs before the window member is destroyed, so the scene lets go of its objects and
    // its stage while the window still exists.
    ~InputUtilities() override
    {
        Engine::ScreenFacts::instance().keyboardHeight = 0;
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
        Engine::Outside::instance().reset();
    }
    // Counted from the lower left corner of the parent.
    template <class T>
    T* add(T* object, const QRectF& rect, Engine::Behaviour* parent = nullptr)
    {
        // With pivot and both anchors in the lower left corner, the offsets are plain coordinates.
        // They grow upwards, so the rectangle's top is its lower edge here: (0, 500, 1000, 100)
        // reaches from 500 to 600.
        object->setPivot({0, 0});
        object->setAnchorMin({0, 0});
        object->setAnchorMax({0, 0});
        object->setOffsetMin(rect.topLeft());
        object->setOffsetMax(rect.bottomRight());
        return Engine::Scene::instance().add(object, parent);
    }
    QQuickWindow window;
};

TEST_F(InputUtilities, AFieldUnderTheKeyboardMovesAboveItAndBack)
{
    auto* const scroll = new Engine::ScrollView;
    scroll->movementType = Engine::ScrollView::Unrestricted;
    scroll->content = new Engine::Behaviour;
    add(scroll, QRectF(0, 0, 1000, 2000));
    add(scroll->content, QRectF(0, 0, 1000, 3000), scroll);
    auto* const field = add(new Engine::Behaviour, QRectF(0, 500, 1000, 100), scroll->content);
    auto* const spacer = add(new Engine::Behaviour, QRectF(0, 0, 1000, 10), scroll->content);
    auto* const mover = new Platform::InputFieldMover;
    mover->rectTransformToShow = field;
    mover->scrollRect = scroll;
    mover->emptyBottomSpace = new Engine::LayoutElement;
    spacer->addComponent(mover->emptyBottomSpace);
    Engine::Scene::instance().add(mover, nullptr);
    // The layout has to settle before the starting position is taken.
    pass(0.1);

    const double before = field->screenPosition().y();
    const auto keyboard = [&](int height) {
        Engine::ScreenFacts::instance().keyboardHeight = height;
        pass(0.25);
        // Scrolling is locked while the field is moving and free again afterwards. At 300 nothing
        // has to move, so it is never locked.
        EXPECT_EQ(scroll->vertical, height == 300);
        pass(0.5);
        EXPECT_TRUE(scroll->vertical);
        return field->screenPosition().y() - before;
    };
    EXPECT_EQ(keyboard(300), 0) << "it opens below the field";
    // The field's lower edge is at 500 and has to reach 560 + 40 = 600, hence 100. For 600 it is
    // 640 - 500 = 140.
    EXPECT_NEAR(keyboard(560), 100, 0.5) << "the field stands 40 above it";
    // The space at the bottom of the content grows to the keyboard's height and shrinks back to 0
    // with it.
    EXPECT_NEAR(mover->emptyBottomSpace->preferredHeight(), 560, 0.5);
    EXPECT_NEAR(keyboard(600), 140, 0.5);
    EXPECT_NEAR(keyboard(0), 0, 0.5);
    EXPECT_NEAR(mover->emptyBottomSpace->preferredHeight(), 0, 0.5);
}

TEST_F(InputUtilities, APopupRisesAboveTheKeyboardForItsOwnFieldOnly)
{
    auto* const card = add(new Engine::Behaviour, QRectF(0, 200, 1000, 1000));
    auto* const field = add(new Engine::Behaviour, QRectF(0, 300, 1000, 100), card);
    auto* const other = add(new Engine::Behaviour, QRectF(0, 0, 100, 100));
    auto* const lift = new Platform::KeyboardLift;
    lift->spare = add(new Engine::Behaviour, QRectF(0, 500, 1000, 100), card);
    card->addComponent(lift);
    // Returns the height of the field's lower edge on the screen, which at rest is 200 for the
    // card plus 300 within it.
    const auto bottomWith = [&](Engine::Behaviour* focus, int keyboard) {
        Engine::Input::instance().setFocus(focus);
        Engine::ScreenFacts::instance().keyboardHeight = keyboard;
        pass(0.5);
        return field->toScreen(QPointF(0, 0)).y();
    };
    EXPECT_NEAR(bottomWith(field, 300), 500, 0.5) << "it opens below the field";
    // The field ends up 84 above the keyboard: 800 + 84 = 884.
    EXPECT_NEAR(bottomWith(field, 800), 884, 0.5);
    EXPECT_NEAR(bottomWith(field, 850), 934, 0.5);
    // The focus is in a field outside the card, so the card goes back to its place although the
    // keyboard is still open.
    EXPECT_NEAR(bottomWith(other, 850), 500, 0.5);
    EXPECT_NEAR(bottomWith(field, 850), 934, 0.5);
    EXPECT_TRUE(lift->spare->isActive());
    // The card rises by 1284 - 500 = 784, which would bring its upper end from 1200 to 1984 of
    // 2000. The spare part is hidden, and the field still gets its full distance from the
    // keyboard.
    EXPECT_NEAR(bottomWith(field, 1200), 1284, 0.5);
    EXPECT_FALSE(lift->spare->isActive()) << "the card's upper end would leave the window";
    EXPECT_NEAR(bottomWith(field, 0), 500, 0.5);
    EXPECT_TRUE(lift->spare->isActive());
    // With 500 to keep free above the card, a keyboard of 850 is already too much: the card's end
    // rises by 434 to 1634, and 1634 + 500 is more than 2000. Before, the same keyboard left the
    // spare part visible.
    lift->setProperty("above", 500);
    bottomWith(field, 850);
    EXPECT_FALSE(lift->spare->isActive()) << "so would the cross above it";
    // The fixture does not reset the focus, so the test does it itself.
    Engine::Input::instance().clear();
}

TEST_F(InputUtilities, ATapOpensTheLinkUnderIt)
{
    auto* const label = new Engine::Label;
    label->setFontSize(80);
    label->setText(QStringLiteral("<link=\"terms.example\">Terms of the game</link>"));
    add(label, QRectF(100, 1000, 800, 200));
    auto* const opener = new Platform::LinkOpener;
    label->addComponent(opener);
    // The text must be laid out before a position in it can be matched to a link.
    frame();
    Engine::PointerEvent event;
    event.position = QPointF(200, 1100);
    opener->onPointerClick(event);
    // This point is still inside the label but below its line of text, so it opens nothing.
    event.position = QPointF(200, 1010);
    opener->onPointerClick(event);
    EXPECT_EQ(Engine::Outside::instance().opened(), QStringList("https://terms.example"));
}

}  // namespace
