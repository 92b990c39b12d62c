/*
 * Parses marked-up text and compares the outcome as one readable string. described() turns the
 * spans of a StyledText into short bracketed notes, so that a case is just a pair of input and
 * expected output. The sprites and the gradient that the tags refer to are registered inside the
 * first test, before its cases are parsed. The other tests check that escaped outside text is seen
 * as typed, that emoji sequences become single pictures, that unreadable colours change nothing
 * and that a long run of opening brackets comes through whole.
 */
#include "engine/ui/look/colours.h"
#include "engine/ui/text/emoji.h"
#include "engine/ui/text/markup.h"
#include "engine/ui/text/sprite_sheets.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

// The pixels do not matter here: described() prints a sprite by its name alone.
Sprite dot(const QString& name)
{
    QImage image(2, 2, QImage::Format_RGBA8888);
    image.fill(Qt::red);
    return Sprite(Texture::fromImage(image), name);
}

// "[b]bold[/]" and the like: what is seen, with the look of each stretch before it.
QString described(const StyledText& styled)
{
    // Only spans add to the result, so text that no span covers would be missing from it and fail
    // the comparison.
    QString all;
    for (const TextSpan& span : styled.spans) {
        QStringList look;
        if (span.bold)
            look += QStringLiteral("b");
        if (span.italic)
            look += QStringLiteral("i");
        if (span.strike)
            look += QStringLiteral("s");
        if (span.color)
            look += Colours::toHex(*span.color);
        // The alpha is a fraction, shown here in 255ths: <alpha=#80> is printed as a128. Rounding
        // is needed because the product may lie just beside a whole number.
        if (span.alpha)
            look += QStringLiteral("a%1").arg(qRound(*span.alpha * 255));
        if (span.gradient)
            look += QStringLiteral("g");
        // A link is an index into styled.links and a negative one means none, so the test has to
        // come before the lookup.
        if (span.link >= 0)
            look += QStringLiteral("@") + styled.links[span.link];
        if (!look.isEmpty())
            all += u'[' + look.join(u' ') + u']';
        // A sprite span also has a place in the text, but its name in braces is printed instead of
        // those characters.
        all += span.sprite.isNull() ? styled.text.mid(span.from, span.length) : u'{' + span.sprite.name + u'}';
        if (!look.isEmpty())
            all += QStringLiteral("[/]");
    }
    return all;
}

TEST(Markup, ReadsWhatItKnowsAndLeavesTheRest)
{
    // The order of adding gives the index: share is 0 and cash is 1, which is why index=1 is
    // expected to show {cash}.
    auto money = std::make_shared<SpriteSheet>(QStringLiteral("money"));
    money->add(dot(QStringLiteral("share")));
    money->add(dot(QStringLiteral("cash")));
    SpriteSheets::add(money);
    // Sprite tags without a sheet's name are looked up in the default sheet, by name or by index.
    SpriteSheets::defaultSheet()->add(dot(QStringLiteral("lock")));
    Markup::addGradient(QStringLiteral("Gold"), {Qt::yellow, Qt::yellow, Qt::red, Qt::red});

    // Closing a tag ends that look only: in the third case italics go on over the c after bold has
    // ended. Short colours have their digits doubled and a missing alpha is full, so #0f0 is
    // 00FF00FF and #00f8 is 0000FF88. An inner colour gives way to the outer one again when it
    // closes.
    const std::vector<std::pair<const char*, const char*>> cases{
        {"plain", "plain"},
        {"a<b>b</b>c", "a[b]b[/]c"},
        {"<b>a<i>b</b>c</i>d", "[b]a[/][b i]b[/][i]c[/]d"},
        {"<B>a</B>", "[b]a[/]"},
        {"<s><color=#FFFFFFFF><alpha=#80>9</color></s>1", "[s FFFFFFFF a128]9[/]1"},
        {"<color=#0f0>a</color>", "[00FF00FF]a[/]"},
        {"<color=\"red\">a<color=#00f8>b</color>c</color>", "[FF0000FF]a[/][0000FF88]b[/][FF0000FF]c[/]"},
        {"<alpha=#40>a</alpha>b", "[a64]a[/]b"},
        {"<gradient=\"Gold\">a</gradient>", "[g]a[/]"},
        {"<link=\"x y\">a</link> <link ID=1>b</link>", "[@x y]a[/] [@1]b[/]"},
        {"a<br>b\r\nc", "a\nb\nc"},
        {"<sprite=\"money\" index=1>5", "{cash}5"},
        {"<sprite=\"money\" name=\"share\">", "{share}"},
        {"<sprite name=\"lock\"> <sprite=0>", "{lock} {lock}"},
        {"<sprite name=\"1f600\">", "{1f600}"},
        // Not tags, or not ones that we know.
        {"1 < 2 > 0", "1 < 2 > 0"},
        {"<i am here>", "<i am here>"},
        {"<big>a</big>", "<big>a</big>"},
        {"<color=nothing>a", "<color=nothing>a"},
        {"<color=#12>a", "<color=#12>a"},
        {"<sprite=\"money\" index=9><sprite=\"none\" index=0>", "<sprite=\"money\" index=9><sprite=\"none\" index=0>"},
        {"<gradient=\"Silver\">a", "<gradient=\"Silver\">a"},
        {"<b", "<b"},
        {"<<b>a", "<[b]a[/]"},
        {"<color=\"red>a", "<color=\"red>a"},
        {"", ""},
    };
    for (const auto& [marked, expected] : cases)
        EXPECT_EQ(described(Markup::parse(QString::fromUtf8(marked))), QString::fromUtf8(expected)) << marked;
}

TEST(Markup, ShowsOutsideTextAsItIs)
{
    // The text stands between real bold tags, which must still work around it. An unescaped </b>
    // would end the bold early and change the spans.
    for (const char* outside : {"<b>Bob</b>", "<<sprite=0>", "a < b", "<color=red>", "</b>"}) {
        const QString text = QString::fromUtf8(outside);
        const StyledText seen = Markup::parse(QStringLiteral("<b>%1</b>!").arg(Markup::plain(text)));
        EXPECT_EQ(described(seen), QStringLiteral("[b]%1[/]!").arg(text));
        // Escaping twice does no harm.
        EXPECT_EQ(Markup::parse(Markup::plain(Markup::plain(text))).text, text);
    }
    // U+202E turns the direction of all that follows it, so a name ending in it would show the
    // words after it backwards. plain() drops it.
    EXPECT_EQ(Markup::plain(QStringLiteral("Ada\u202E")) + QStringLiteral(" buys 12"), QStringLiteral("Ada buys 12"));
}

TEST(Emoji, TheLongestSequenceIsOnePicture)
{
    // Names are the code points in hexadecimal, joined by hyphens, without joiners and variation
    // selectors: the key 1 is 31, fe0f, 20e3 and is named 31-20e3. A heart without its selector, a
    // lone digit and the © stay text.
    const std::vector<std::pair<QString, QString>> cases{
        {QStringLiteral("Hi 👍🏽!"), QStringLiteral("Hi {1f44d-1f3fd}!")},
        {QStringLiteral("👨‍👩‍👧🇩🇪"), QStringLiteral("{1f468-1f469-1f467}{1f1e9-1f1ea}")},
        {QStringLiteral("❤️ ❤"), QStringLiteral("{2764} ❤")},
        {QStringLiteral("1️⃣ 1 ©"), QStringLiteral("{31-20e3} 1 ©")},
    };
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(described(Markup::parse(text)), expected);
    // Digits and # can begin a key picture, but alone they must not be turned into tags.
    EXPECT_EQ(Emoji::withTags(QStringLiteral("12 # 👨‍👩‍👧!")),
              QStringLiteral("12 # <sprite name=\"1f468-1f469-1f467\">!"));
    // The names are unique and all can be drawn.
    const QStringList names = Emoji::sheet()->names();
    EXPECT_GT(names.size(), 3000);
    // A set drops duplicates, so the sizes agree only if no name occurs twice.
    EXPECT_EQ(QSet<QString>(names.begin(), names.end()).size(), names.size());
    const QImage face = Emoji::sheet()->sprite(QStringLiteral("1f600")).texture.image();
    // A yellow face has little blue, whereas one drawn in white would have 255 here.
    EXPECT_EQ(face.pixelColor(face.width() / 2, face.height() / 4).blue() < 120, true) << "not in its own colours";
    // Characters with selectors between them are one picture as well, and fill its height.
    for (const char* name : {"31-20e3", "1f3f3-1f308", "2764-1f525"}) {
        // If the parts stood side by side, shrunk to the width of one picture, this point near the
        // top would probably be empty.
        const QImage joined = Emoji::sheet()->sprite(QLatin1String(name)).texture.image();
        EXPECT_GT(joined.pixelColor(joined.width() / 2, joined.height() / 5).alpha(), 100) << name;
    }
}

TEST(Colours, ReadDigitsOrNamesAndKeepTheOldOneOtherwise)
{
    const std::vector<std::pair<const char*, const char*>> cases{
        {"#12345678", "12345678"}, {"#abcdef", "ABCDEFFF"}, {"#f00", "FF0000FF"},    {"#f008", "FF000088"},
        {"Red", "FF0000FF"},       {" #FFF ", "FFFFFFFF"},  {"#12345", "01020304"},  {"#gg0000", "01020304"},
        {"", "01020304"},          {"112233", "01020304"},  {"#+12345", "01020304"},
    };
    for (const auto& [text, expected] : cases) {
        // The colour starts as 01020304, so a case expecting that value shows that parse() left it
        // alone. "#+12345" has the right length, but its sign is no digit, though a plain number
        // conversion might take it.
        QColor colour(1, 2, 3, 4);
        Colours::parse(QString::fromUtf8(text), colour);
        EXPECT_EQ(Colours::toHex(colour), QString::fromUtf8(expected)) << text;
    }
}

TEST(Markup, BeginningsWithoutAnEndCostNoMoreThanOtherLetters)
{
    // If every bracket searched the rest of the text for its end, this would take some eight
    // million million steps. Comparing inside EXPECT_TRUE keeps a failure from printing both long
    // texts.
    const QString text(4'000'000, u'<');
    EXPECT_TRUE(Markup::parse(text).text == text);
}

}  // namespace
