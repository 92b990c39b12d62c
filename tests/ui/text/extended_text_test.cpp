/*
 * Checks what listeners hear and what a reader sees when a text is set, for markup of our own and
 * for text from outside.
 */
#include "ui/text/extended_text.h"

#include "tests/support/printing.h"

#include <gtest/gtest.h>

namespace {

TEST(ExtendedText, TellsEveryWritingAndShowsOutsideTextAsItIs)
{
    UI::ExtendedText text;
    QStringList told;
    text.OnTextUpdated.add(Engine::Action<const QString&>([&](const QString& now) { told += now; }));
    // The same text set twice is told twice: setText() does not compare it with the old one.
    text.setText(QStringLiteral("<b>Rent</b>"));
    text.setText(QStringLiteral("<b>Rent</b>"));
    EXPECT_EQ(told, QStringList({"<b>Rent</b>", "<b>Rent</b>"}));
    EXPECT_EQ(text.shownText(), QStringLiteral("Rent"));
    text.SetOutsideText(QStringLiteral("<b>Ana</b> <sprite=0>"));
    // Invisible characters, U+200B and U+2060, may stand between the letters to keep tags from
    // working, so they are removed before comparing.
    EXPECT_TRUE(
        text.shownText().remove(QChar(0x200b)).remove(QChar(0x2060)).contains(QStringLiteral("<b>Ana</b> <sprite=0>")));
}

TEST(EmojiExtendedText, EveryHandlerHearsAllOfThemWithTheirEmojiAsSprites)
{
    QString told;
    const Engine::Action<const QString&> listen([&](const QString& now) { told = now; });
    UI::EmojiExtendedText::OnTextUpdate().add(listen);
    UI::EmojiExtendedText name;
    name.SetOutsideText(QStringLiteral("Ana 🏠"));
    // The event is static and the handler writes to a local string, so it must be removed before
    // the test ends.
    UI::EmojiExtendedText::OnTextUpdate().remove(listen);
    EXPECT_EQ(told, QStringLiteral("Ana <sprite name=\"1f3e0\">"));
    EXPECT_EQ(name.text(), told);
}

}  // namespace
