/*
 * Measures labels and the text shapes under them: sizes, line breaks, fitting, cutting, links and
 * the order of mixed scripts. The labels stand alone outside the scene and no frame is run, so
 * sizes have to be right as soon as they are asked for. Tests on the label compare preferredSize()
 * and lineCount() after a change of text or settings. Those on a TextShape parse the markup first
 * and then look at the lines and glyphs that were laid out. The expected values are mostly
 * relations between two measurements, with a little room for rounding.
 */
#include "engine/object/scene.h"
#include "engine/ui/text/fonts.h"
#include "engine/ui/text/label.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"

#include <QFile>

using namespace Engine;

namespace {

class LabelTest : public TestSupport::LoopTest {
protected:
    ~LabelTest() override { Scene::instance().clear(); }
    // The caller owns the label. Text and size go in through the ordinary setters, so further
    // settings can follow in any order.
    static std::unique_ptr<Label> label(const QString& text, const QSizeF& size = {})
    {
        auto made = std::make_unique<Label>();
        made->setSizeDelta(size);
        made->setText(text);
        return made;
    }
};

// Has bold and coloured parts, so that lines are also broken in texts made of several styles.
const QString LONG_TEXT =
    QStringLiteral("The shares of the <b>Riverside Bakery</b> pay a rent of <color=red>1,250</color> a day.");

TEST_F(LabelTest, PreferredSizeIsThereAtOnceWithTheLinesOfTheDrawing)
{
    for (const qreal width : {90.0, 163.0, 250.0, 411.0, 900.0}) {
        const auto measured = label(LONG_TEXT);
        // The measured width is that of the longest line and may be less than what was offered. A
        // label of this smaller size must not wrap again, or its last words would be cut off.
        // Measuring once more at that width has to return the same size.
        const QSizeF size = measured->preferredSize(width);
        EXPECT_LE(size.width(), width);
        // A label of exactly that size breaks the same lines.
        const auto drawn = label(LONG_TEXT, size);
        const auto roomy = label(LONG_TEXT, QSizeF(width, 2000));
        EXPECT_EQ(drawn->lineCount(), roomy->lineCount()) << width;
        EXPECT_EQ(drawn->preferredSize(size.width()), size) << width;
    }
    const auto one = label(QStringLiteral("Rent"));
    const QSizeF natural = one->preferredSize();
    EXPECT_EQ(label(QStringLiteral("Rent"), natural)->lineCount(), 1);
    // A line break and <br> both begin a new line: the width stays that of one "Rent", and the
    // height is about twice as much.
    EXPECT_EQ(one->preferredSizeOf(QStringLiteral("Rent\nRent")).width(), natural.width());
    EXPECT_NEAR(one->preferredSizeOf(QStringLiteral("Rent<br>Rent")).height(), 2 * natural.height(), 2);
    EXPECT_GT(label({})->preferredSize().height(), 0) << "an empty line is as high as any";
}

TEST_F(LabelTest, AnEndlessTextEndsInItsPlace)
{
    const QSizeF room(330, 96);
    EXPECT_EQ(label(QStringLiteral("A name\non two lines"), room)->lineCount(), 2);
    // The pieces break in different ways: at spaces, nowhere, at each character, as characters
    // beyond 16 bits, and from right to left.
    for (const QString& piece : {QStringLiteral("word "), QStringLiteral("i"), QStringLiteral("\n"),
                                 QStringLiteral("😀"), QString(u'\u05d0')}) {
        const auto endless = label(piece.repeated(300), room);
        // The room is 96 high, so three lines at most are kept of 300 pieces. With fitting the
        // letters may shrink, which lets in more lines, but still fewer than seven.
        EXPECT_LE(endless->lineCount(), 3) << piece.toStdString();
        endless->setFit(true);
        EXPECT_LT(endless->lineCount(), 7) << piece.toStdString();
    }
    EXPECT_EQ(label(QStringLiteral("word ").repeated(20), {9, 96})->lineCount(), 2) << "narrower than a letter";
}

TEST_F(LabelTest, FitsTheLargestSizeBetweenItsLimits)
{
    // Returns the size of a text that was fitted between 10 and 60 into the given room.
    const auto fitting = [&](const QString& text, const QSizeF& size) {
        auto made = label(text, size);
        made->setMinFontSize(10);
        made->setMaxFontSize(60);
        made->setFit(true);
        return made->preferredSize(size.width(), size.height());
    };
    const QSizeF room(300, 80);
    const QSizeF shrunk = fitting(LONG_TEXT, room);
    // The room is 80 high. The result may reach 81 but must exceed 48, so a size that merely fits
    // is not enough: it has to be near the largest one that does.
    EXPECT_LE(shrunk.height(), room.height() + 1);
    EXPECT_GT(shrunk.height(), room.height() * 0.6) << "smaller than it had to be";
    // Large enough for the largest size: no larger than that.
    EXPECT_EQ(fitting(QStringLiteral("Hi"), {2000, 2000}), [&] {
        // The expected size comes from a label without fitting, set directly to the upper limit of
        // 60.
        const auto plain = label(QStringLiteral("Hi"));
        plain->setFontSize(60);
        return plain->preferredSize();
    }());
    // No word is torn apart while a smaller size keeps it whole.
    auto word = label(QStringLiteral("Extraordinary"), {120, 200});
    // The lower limit is set after fitting was switched on and must still count.
    word->setFit(true);
    word->setMinFontSize(8);
    EXPECT_EQ(word->lineCount(), 1);
}

TEST_F(LabelTest, ALineThatMayNotBreakEndsWithDots)
{
    auto name = label(QStringLiteral("<b>Anna</b> Maria Theresia von Habsburg"), {200, 50});
    name->setWrap(false);
    EXPECT_EQ(name->lineCount(), 1);
    // Even 3000 breaks in a row may not open a second line when wrapping is off.
    const auto broken = label(QStringLiteral("Anna") + QString(3000, u'\n') + QStringLiteral("Maria"), {200, 50});
    broken->setWrap(false);
    EXPECT_EQ(broken->lineCount(), 1) << "a name from outside may hold any breaks";
    // With a limit of 200 the cut name has to fit and still use more than 150 of it. Without a
    // limit the same label measures its full text, which is over 400 wide.
    EXPECT_LE(name->preferredSize(200).width(), 200);
    EXPECT_GT(name->preferredSize(200).width(), 150);
    EXPECT_GT(name->preferredSize().width(), 400) << "without a limit it is whole";
}

TEST_F(LabelTest, LinksAreFoundUnderAPointWhateverTheDirection)
{
    const auto latin =
        label(QStringLiteral("<link=\"first\">Hello</link> and <link=\"second\">goodbye</link>"), {600, 60});
    // Points count from the left edge of the label, and y 30 is the middle of its 60. The points
    // are taken from the text's own width: 5 within either end lies on a link, a little left of
    // the middle lies on the word between them, and 5 beyond the end is still in the label but on
    // no text.
    const qreal width = latin->preferredSize().width();
    EXPECT_EQ(latin->linkAt({5, 30}), QStringLiteral("first"));
    EXPECT_EQ(latin->linkAt({width - 5, 30}), QStringLiteral("second"));
    EXPECT_EQ(latin->linkAt({width / 2 - 10, 30}), QString());
    EXPECT_EQ(latin->linkAt({width + 5, 30}), QString());
    EXPECT_EQ(latin->linkAt({5, 200}), QString());

    const auto hebrew = label(QStringLiteral("<link=\"first\">שלום</link> עולם"), {600, 60});
    EXPECT_EQ(hebrew->linkAt({hebrew->preferredSize().width() - 5, 30}), QStringLiteral("first"))
        << "right-to-left text begins at the right";
    // The left end belongs to the last word, which has no link.
    EXPECT_EQ(hebrew->linkAt({5, 30}), QString());
    EXPECT_EQ(hebrew->text(), QStringLiteral("<link=\"first\">שלום</link> עולם"));
}

TEST_F(LabelTest, ArabicKeepsTheSideAndTheHeightThatTheLayoutPlannedFor)
{
    const TextShape word(Markup::parse(QStringLiteral("الإيجار")), {}, 600);
    // With the default format an Arabic text stands at the left of the 600 it is given, not at its
    // right.
    EXPECT_NEAR(word.lines().front().line.naturalTextRect().left(), 0, 1);
    // Arabic letters must not make a line higher than Latin ones, or a label would change its
    // height with the language.
    EXPECT_EQ(word.size().height(), TextShape(Markup::parse(QStringLiteral("Rent")), {}, 600).size().height());

    const TextShape block(Markup::parse(QStringLiteral("الإيجار بانتظارك في محفظتك")), {}, 330);
    // Stops here if there are not two lines, since the check of the edges means something only
    // when a shorter line stands beside a longer one.
    ASSERT_EQ(block.lines().size(), 2u);
    for (const TextShape::Line& line : block.lines())
        EXPECT_NEAR(line.line.naturalTextRect().right(), block.size().width(), 1) << "lines begin at the right";
}

TEST_F(LabelTest, ArabicBeginsAtTheRightWhereTheLabelIsToFollowIt)
{
    TextFormat format;
    // No alignment at all lets the direction of the text decide: Latin begins at 0, and Arabic
    // ends at 600, the width it was given.
    format.alignment = {};
    EXPECT_NEAR(TextShape(Markup::parse(QStringLiteral("Rent")), format, 600).lines()[0].line.naturalTextRect().left(),
                0, 1);
    const TextShape word(Markup::parse(QStringLiteral("الإيجار")), format, 600);
    EXPECT_NEAR(word.lines()[0].line.naturalTextRect().right(), 600, 1);
}

TEST_F(LabelTest, AmongArabicWordsANumberKeepsItsSignsOnTheirSides)
{
    for (const QString& text : {QStringLiteral("+5 س"), QStringLiteral("الإيجار\nالإيجار <b>+5%</b> غدًا"),
                                QStringLiteral("الإيجار +\u20685%\u2069")}) {
        const TextShape shape(Markup::parse(text), {});
        const TextShape::Line& line = shape.lines().back();
        // Gives the horizontal place of a sign's first glyph. The index is found in the whole
        // text, while the line counts its own from firstCharacter, so that is taken off. The last
        // occurrence is sought because the last line is the one looked at.
        const auto placeOf = [&](QChar sign) {
            const int at = int(shape.text().text.lastIndexOf(sign)) - line.firstCharacter;
            return line.line.glyphRuns(at, 1).first().positions().first().x();
        };
        // Left to right the order has to be plus, digit, percent, also where the number is bold or
        // where U+2068 and U+2069 isolate a part of it.
        EXPECT_LT(placeOf(u'+'), placeOf(u'5')) << text.toStdString();
        if (text.contains(u'%'))
            EXPECT_LT(placeOf(u'5'), placeOf(u'%')) << text.toStdString();
    }
    // A sum is read from the right, like the words around it.
    for (const QString& text : {QStringLiteral("2 + 1 مجانًا"), QStringLiteral("\u20682\u2069 + \u20681\u2069 مجانًا")}) {
        const TextShape sum(Markup::parse(text), {});
        // These texts have a single line, so the index needs no correction.
        const auto placeOf = [&](QChar sign) {
            const int at = int(sum.text().text.indexOf(sign));
            return sum.lines()[0].line.glyphRuns(at, 1).first().positions().first().x();
        };
        // In "2 + 1" the 2 is read first and so stands furthest to the right. From the left the
        // signs appear as 1, plus, 2.
        EXPECT_LT(placeOf(u'1'), placeOf(u'+')) << text.toStdString();
        EXPECT_LT(placeOf(u'+'), placeOf(u'2')) << text.toStdString();
    }
}

TEST_F(LabelTest, ScriptsHaveLettersAndDigitsStayAsWritten)
{
    for (const QString& text : {QStringLiteral("مرحبا 123"), QStringLiteral("שלום"), QStringLiteral("Ελλάδα Київ")}) {
        const StyledText styled = Markup::parse(text);
        const TextShape shape(styled, {});
        const QList<QGlyphRun> runs = shape.lines().front().line.glyphRuns();
        // Glyph 0 is what a font gives for a character that it does not have.
        for (const QGlyphRun& run : runs)
            EXPECT_FALSE(run.glyphIndexes().contains(0u)) << text.toStdString() << ": a letter is missing";
    }
    // The digits stay 1, 2 and 3 beside Arabic letters and are not replaced by Arabic ones.
    EXPECT_EQ(label(QStringLiteral("مرحبا 123"))->shownText(), QStringLiteral("مرحبا 123"));
}

TEST_F(LabelTest, TabularDigitsAreEquallyWide)
{
    const auto ones = label(QStringLiteral("11,111"));
    const auto eights = label(QStringLiteral("88,888"));
    // Proves first that the two texts differ in width as long as the digits are proportional.
    // Without this the next check could pass for no reason.
    EXPECT_LT(ones->preferredSize().width(), eights->preferredSize().width() - 5);
    ones->setTabularDigits(true);
    eights->setTabularDigits(true);
    EXPECT_NEAR(ones->preferredSize().width(), eights->preferredSize().width(), 8);
    const auto width = [](const QString& text) {
        TextFormat format;
        format.tabularDigits = true;
        return TextShape(Markup::parse(text), format).size().width();
    };
    // The same letter at both ends gives both texts equal edges, so just the digits between them
    // could differ, and the bound can be much closer.
    EXPECT_NEAR(width(QStringLiteral("x10,000x")), width(QStringLiteral("x91,171x")), 0.5);
}

TEST_F(LabelTest, TellsEveryTextItIsGivenAndReadsEmojiBackConverted)
{
    auto made = label(QStringLiteral("a"));
    QStringList told;
    // Connected after the first text was set, so "a" is not among those told.
    QObject::connect(made.get(), &Label::textChanged, made.get(), [&](const QString& text) { told += text; });
    made->setText(QStringLiteral("b"));
    made->setText(QStringLiteral("b"));
    made->setEmojiTags(true);
    made->setText(QStringLiteral("👍"));
    // The same text set twice is told twice, unlike with a text field. The emoji U+1F44D arrives
    // as a tag with its code in small hexadecimal digits, and text() returns that tag too.
    EXPECT_EQ(told, QStringList({QStringLiteral("b"), QStringLiteral("b"), QStringLiteral("<sprite name=\"1f44d\">")}));
    EXPECT_EQ(made->text(), told.last());
}

TEST_F(LabelTest, FontsAddedWhileRunningMeasureAllTextsAnew)
{
    EXPECT_TRUE(Fonts::addFallback("no font").isEmpty());
    QFile file(QStringLiteral(":/engine/fonts/NotoSansHebrew-Regular.ttf"));
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    // Compared with the value from just before, since the fonts belong to the whole program and
    // earlier tests may have added some.
    const int before = Fonts::generation();
    EXPECT_FALSE(Fonts::addFallback(file.readAll()).isEmpty());
    EXPECT_GT(Fonts::generation(), before);
}

}  // namespace
