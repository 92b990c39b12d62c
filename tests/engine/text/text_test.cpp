/*
 * Checks the text helpers: cultures that write, read and sort, the filling of numbered places, the
 * log, and the smaller tools for addresses, digests, names and ordered maps. A log call hands its
 * format and arguments unfilled to the current handler, and the same filling that the format test
 * checks turns them into a line there. That handler is shared by the whole process, so the test
 * that replaces it has to put the old one back.
 */
#include "engine/text/addresses.h"
#include "engine/text/characters.h"
#include "engine/text/culture.h"
#include "engine/text/digests.h"
#include "engine/text/http_status.h"
#include "engine/text/logging.h"
#include "engine/text/ordered_map.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

#include <QRegularExpression>

using namespace Engine;

namespace {

// An unknown name makes value() throw, which fails the test at once instead of letting it go on
// with another culture.
Culture culture(const char* name) { return Culture::find(QString(name)).value(); }

TEST(Culture, KnowsNamesAndRegions)
{
    // Case and underscore are forgiven: pt-br is found as pt-BR and ja_JP as ja-JP. Two
    // well-formed parts are not enough, as en-EN shows, and a language without a region is known
    // with an empty one.
    const struct {
        const char* name;
        const char* known;
        const char* region;
    } cases[] = {
        {"fr-FR", "fr-FR", "FR"}, {"pt-br", "pt-BR", "BR"},    {"ja_JP", "ja-JP", "JP"},    {"zh-TW", "zh-TW", "TW"},
        {"de", "de", ""},         {"ja-JA", nullptr, nullptr}, {"en-EN", nullptr, nullptr}, {"xx", nullptr, nullptr},
        {"", nullptr, nullptr},   {"de-", nullptr, nullptr},   {"../de", nullptr, nullptr},
    };
    for (const auto& [name, known, region] : cases) {
        const std::optional<Culture> found = Culture::find(QString(name));
        EXPECT_EQ(found ? found->name() : QString(), QString(known)) << name;
        // An empty region and a refusal compare as equal here, so only the check of the name above
        // tells "de" from an unknown culture.
        EXPECT_EQ(found ? found->region() : QString(), QString(region)) << name;
    }
    EXPECT_EQ(culture("de").countryName("ES"), "Spanien");
    EXPECT_TRUE(Culture::countryCodes().contains("ES"));
    // Locale data knows these as regions, but they are not assigned country codes, so the list has
    // to leave them out.
    for (const char* const reserved : {"IC", "EA", "DG"})
        EXPECT_FALSE(Culture::countryCodes().contains(reserved)) << reserved;
}

TEST(Culture, WritesAndReadsNumbers)
{
    const BigInteger large = *BigInteger::parse(QStringLiteral("-12345678901234567890"));
    EXPECT_EQ(Culture().grouped(large), "-12,345,678,901,234,567,890");
    // Indian grouping takes three digits first and then pairs.
    EXPECT_EQ(culture("hi-IN").grouped(12345678), "1,23,45,678");
    EXPECT_EQ(culture("de-DE").grouped(1234.5, 2), "1.234,50");
    // Four digits are grouped too, although Spanish usage often leaves them together.
    EXPECT_EQ(culture("es-ES").grouped(1234), "1.234");
    // Ties go away from zero and follow the decimal digits as written: 1.005 is stored slightly
    // below its text, yet gives 1.01. What rounds to zero loses its minus sign, as -0.4 does.
    const struct {
        double value;
        int places;
        const char* text;
    } cases[] = {
        {0.5, 0, "1"},      {-0.4, 0, "0"},
        {-2.5, 0, "-3"},    {999.995, 2, "1,000.00"},
        {0.004, 2, "0.00"}, {1e21, 0, "1,000,000,000,000,000,000,000"},
        {1.005, 2, "1.01"}, {-999999.5, 0, "-1,000,000"},
    };
    for (const auto& [value, places, text] : cases)
        EXPECT_EQ(Culture().grouped(value, places), QString(text));
    EXPECT_EQ(Culture().grouped(1.23f, 2), "1.23");

    const Culture french = culture("fr-FR");
    // Reading has to undo the culture's own writing, with its group separators and decimal comma.
    EXPECT_EQ(french.toDouble(french.grouped(-1234567.25, 2)), -1234567.25);
    EXPECT_EQ(french.toDouble(u"1 234,5"), 1234.5);
    EXPECT_EQ(french.toDouble(french.plain(1.5e20)), 1.5e20);
    for (const char* bad : {"", "abc", "1.2.3", "--1", "1-"})
        EXPECT_FALSE(Culture().toDouble(QString(bad))) << bad;
    EXPECT_EQ(Culture::toInt64(u" 12 "), 12);
    // Too large a text is refused, not cut to the highest value as a cast from double would be.
    EXPECT_FALSE(Culture::toInt64(u"99999999999999999999"));
}

TEST(Culture, OrdersTextsAndDates)
{
    const Culture german = culture("de-DE");
    QStringList texts{"zebra", "Äpfel", "apfel", "Zoo", QString(), "", "Birne"};
    // By code points Äpfel would end up behind Zoo; the culture's order puts it right after apfel.
    // The stable sort keeps texts that compare as equal in the order given.
    std::stable_sort(texts.begin(), texts.end(),
                     [&](const QString& a, const QString& b) { return german.compare(a, b) < 0; });
    EXPECT_EQ(texts, QStringList({QString(), "", "apfel", "Äpfel", "Birne", "zebra", "Zoo"}));
    // The list comparison treats a null and an empty text as equal, so only this line shows that
    // the null one is still in front.
    EXPECT_TRUE(texts.first().isNull());
    // Turkish turns i into a dotted capital, so the culture must reach the conversion.
    EXPECT_EQ(culture("tr-TR").toUpper("istanbul"), QString::fromUtf8("İSTANBUL"));
    EXPECT_EQ(Culture().toUpper("istanbul"), "ISTANBUL");

    const DateTime time(2024, 5, 1, 13, 4, 5);
    EXPECT_EQ(Culture().dateAndTime(time), "05/01/2024 13:04:05");
    EXPECT_EQ(german.dateAndTime(time), "1.5.2024 13:04:05");
    // One kind of digits and separators, as everywhere in the program.
    EXPECT_EQ(culture("ar-EG").grouped(1234.5, 2), "1,234.50");
    EXPECT_TRUE(culture("ar-EG").dateAndTime(time).contains("2024"));
    EXPECT_EQ(Culture().dateAndTime(DateTime()), "01/01/0001 00:00:00");
    EXPECT_EQ(culture("en-US").timeOfDay(time), "1:04:05 PM");
}

TEST(TextFormat, FillsPlacesOrLeavesTheTextAlone)
{
    // The fault column holds a part of the expected message and is empty for success. Doubled
    // braces write single ones, so {{{0}}} with x gives {x}. Inserted text is not searched for
    // places again: the argument "{1} %s %1" comes out as it went in. Each faulty row gets its
    // whole format back, never a half-filled text.
    const struct {
        const char* format;
        QList<TextArgument> arguments;
        const char* text;
        const char* fault;
    } cases[] = {
        {"{1} of {0}, {1}", {"a", 5}, "5 of a, 5", ""},
        {"{0:d2}:{1:D2} {2:000}", {3, -4, 12}, "03:-04 012", ""},
        {"{{{0}}}", {"x"}, "{x}", ""},
        {"{0:G} {0:d} {1}", {LogType::Warning, HttpStatus(404)}, "Warning 2 NotFound", ""},
        {"{0} {1} {2}", {true, 0.5f, 1e20}, "True 0.5 1E+20", ""},
        {"{0}{1:n0} {1:N}", {"$", 1234567}, "$1,234,567 1,234,567.00", ""},
        {"{0}", {"{1} %s %1"}, "{1} %s %1", ""},
        {"{0} {1}", {"a"}, "{0} {1}", "no argument for the place {1}"},
        {"100 }", {}, "100 }", "single brace at 4"},
        {"{0", {"a"}, "{0", "single brace at 0"},
        {"{name}", {"a"}, "{name}", "no number"},
        {"{0:x}", {5}, "{0:x}", "does not fit"},
        {"{99999999999}", {5}, "{99999999999}", "no number"},
    };
    for (const auto& [format, arguments, text, fault] : cases) {
        const FilledText filled = fillText(format, arguments);
        EXPECT_EQ(filled.text, QString(text));
        // Every text contains the empty one, so the first half alone would let an unexpected fault
        // pass; the second demands that both are empty or neither is.
        EXPECT_TRUE(filled.fault.contains(fault) && filled.fault.isEmpty() == QString(fault).isEmpty()) << format;
    }
    // Unlike fillText, filled reports its fault to the log, so the message is announced first.
    TestSupport::expectLog("Cannot fill the text \"{2}\": no argument for the place {2}");
    EXPECT_EQ(filled("{2}", 1), "{2}");
}

TEST(Log, HandlersGetTheUnfilledTextFromEverySource)
{
    // Keeps the format as it arrived next to the filled text, which shows that nothing was filled
    // before the handler was called.
    struct Keeper : LogHandler {
        QStringList lines;
        void message(LogType type, const QString& format, const QList<TextArgument>& arguments) override
        {
            lines += enumName(type) + ": " + format + " = " + fillText(format, arguments).text;
        }
        void exception(const std::exception& error) override { lines += QString("threw ") + error.what(); }
    };
    // Held here to be put back below; otherwise later tests would log into this keeper.
    const std::shared_ptr<LogHandler> console = Log::handler();
    const auto keeper = std::make_shared<Keeper>();
    Log::setHandler(keeper);
    // A text without arguments travels as the argument of {0}, so its stray brace is no fault. The
    // message from Qt arrives in the same form.
    Log::info("{broken");
    Log::warning("{0} left", 3);
    Log::exception(std::runtime_error("late"));
    Log::takeQtMessages();
    qWarning("from Qt");
    EXPECT_EQ(keeper->lines, QStringList({"Log: {0} = {broken", "Warning: {0} left = 3 left", "threw late",
                                          "Warning: {0} = from Qt"}));

    // The console passes on to whoever listened to Qt before.
    Log::setHandler(console);
    TestSupport::expectLog("3 tries");
    Log::error("{0} tries", 3);
    qInfo("from Qt once more");
    EXPECT_EQ(TestSupport::logLines(), QStringList({"3 tries", "from Qt once more"}));
}

TEST(Text, AddressesDigestsAndNames)
{
    EXPECT_EQ(percentEncoded("4b-5_6~7.8"), "4b-5_6~7.8");
    EXPECT_EQ(percentEncoded(QString::fromUtf8("a/b?c=d&e #%é")), "a%2Fb%3Fc%3Dd%26e%20%23%25%C3%A9");
    // Dots inside a text stay, but a bare ".." as a path segment stands for the parent, so it is
    // escaped.
    EXPECT_EQ(percentEncoded(".."), "%2E%2E");
    EXPECT_EQ(hostOf("https://Img.Example.ORG:8443/a?b"), "img.example.org");
    EXPECT_EQ(hostOf("not an address"), "");

    EXPECT_EQ(sha256("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    // The 4 that opens the third group is the version, and 8, 9, a or b opens the fourth as the
    // variant.
    const QRegularExpression version4("^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$");
    EXPECT_TRUE(version4.match(newUuid()).hasMatch());
    EXPECT_NE(newUuid(), newUuid());
    // 32 counts bytes, and each takes two hex digits.
    EXPECT_EQ(randomHex(32).size(), 64);

    EXPECT_EQ(enumName(HttpStatus(200)), "OK");
    EXPECT_EQ(enumName(HttpStatus(503)), "ServiceUnavailable");
    EXPECT_EQ(enumName(HttpStatus(599)), "599");
    EXPECT_EQ(enumValue<HttpStatus>(u"notfound"), HttpStatus::NotFound);

    // The family is one visible character of 8 UTF-16 units, three pairs and two joiners, so the
    // text has 11. A cut at 5 would split it and falls back to "ab"; a cut at 10 loses only the c.
    const QString family = QString::fromUtf8("ab👨‍👩‍👧c");
    EXPECT_EQ(cutText(family, 2), "ab");
    EXPECT_EQ(cutText(family, 5), "ab");
    EXPECT_EQ(cutText(family, 10), family.chopped(1));
    EXPECT_EQ(cutText(family, 99), family);
    EXPECT_EQ(cutText(family, -1), "");
}

TEST(OrderedMap, KeepsTheOrderWithFewAndManyKeys)
{
    OrderedMap<int> map;
    for (int i = 40; i > 0; --i)
        map[QString::number(i)] = i;
    // A present key gets the new value but keeps its place: with 40 gone the order starts at 39,
    // so position 32 holds 39 - 32 = 7.
    map.insert("7", -7);
    EXPECT_TRUE(map.remove("40"));
    EXPECT_FALSE(map.remove("40"));
    EXPECT_EQ(map.size(), 39);
    EXPECT_EQ(map.first().first, "39");
    EXPECT_EQ(map.value("7"), -7);
    EXPECT_EQ(map.at(32).first, "7");
    EXPECT_EQ(map.find("40"), nullptr);
    // Each removal at the front shifts the positions of the rest, and looking up by key must still
    // find what remains: 3, 2 and 1.
    while (map.size() > 3)
        map.remove(map.first().first);
    EXPECT_EQ(map.value("2"), 2);
    EXPECT_EQ(map.value("9", 5), 5);
}

}  // namespace
