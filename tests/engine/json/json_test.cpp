/*
 * Checks that JSON is read into models and free values and written back byte for byte. A model
 * names its members in a static Fields(), and readJson() gives a value, an error with place and
 * reason, or neither when the text holds nothing. Several tests use the Shop model from shop.h,
 * while Receipt and Prize are small models for matching names and for choosing a class. Very large
 * texts check that depth, number of values and memory have limits.
 */
#include "engine/json/json.h"

#include "tests/engine/json/shop.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

// Members stand in the order and form in which they are written, since the round trip compares
// bytes. 9007199254740993 is 2^53 + 1, which a double can't hold, 1.50 must keep its last zero,
// and "z" before "a" shows that nothing is sorted.
const QByteArray fullShop =
    R"({"id":"a\"1\\\n\u0001é","note":"","open":true,"floors":-3,"visitors":9007199254740993,)"
    R"("worth":123456789012345678901234567890,"discount":0,"built":"2024-05-01T10:00:00.25Z","today":7,)"
    R"("tomorrow":"Busy","where":{"latitude":51.1,"height":0.1},"branch":{"latitude":1.0,"height":1e+20},)"
    R"("opening":"9-17","tags":["b","a"],"doors":[{"latitude":0.0,"height":2.0}],"prices":{"z":1,"a":2},"owners":{"k":"v"},)"
    R"("extra":{"z":[1.50,null,true],"a":{}},"picture":{"b":1e5,"a":"x/y"}})";

// What a Shop with nothing set is written as. Members without a value appear as null and are not
// left out.
const QByteArray emptyShop =
    R"({"id":null,"note":null,"open":false,"floors":0,"visitors":0,"worth":0,"discount":null,)"
    R"("built":"0001-01-01T00:00:00","today":0,"tomorrow":"Calm","where":{"latitude":0.0,"height":0.0},"branch":null,)"
    R"("opening":null,"tags":[],"doors":[],"prices":{},"owners":{},"extra":null,"picture":null})";

TEST(Json, ModelsKeepEveryMemberBothWays)
{
    EXPECT_EQ(writeJson(Shop()), emptyShop);
    const JsonResult<Shop> shop = readJson<Shop>(fullShop);
    ASSERT_TRUE(shop.value) << shop.error->toString().toStdString();
    EXPECT_EQ(shop.value->Visitors, 9007199254740993);
    EXPECT_EQ(shop.value->Worth.toString(), "123456789012345678901234567890");
    EXPECT_EQ(shop.value->Discount, 0);
    EXPECT_EQ(shop.value->Opening.To, 17);
    // "today" comes as the number 7 and "tomorrow" as the name "Busy". Both forms are read, and
    // each is written back as it came.
    EXPECT_EQ(shop.value->Today, Mood::Closed);
    EXPECT_EQ(shop.value->Prices.first().first, "z");
    // An empty text is not a missing one: the first is written as "", the second as null.
    EXPECT_FALSE(shop.value->Note.isNull());
    EXPECT_EQ(shop.value->Extra["z"].elements().first().toText(), "1.50");
    EXPECT_EQ(shop.value->Extra.find("missing"), nullptr);
    EXPECT_EQ(writeJson(*shop.value), fullShop);

    const JsonResult<Shop> empty = readJson<Shop>(emptyShop);
    ASSERT_TRUE(empty.value);
    EXPECT_EQ(writeJson(*empty.value), emptyShop);
    // For a number that may be missing, an empty text means that it is. A plain number such as
    // "floors" does not accept one, as the faulty texts below show.
    const JsonResult<Shop> blank = readJson<Shop>(R"({"discount":""})");
    ASSERT_TRUE(blank.value);
    EXPECT_EQ(blank.value->Discount, std::nullopt);
}

// -1 marks a member that the text did not set. Two of the names differ in case alone.
struct Receipt {
    qint32 Lower = -1;
    qint32 Mixed = -1;
    qint32 Amount = -1;
    static void Fields(auto& model, auto& field)
    {
        // The text is matched against the name given here; the C++ member may be called something
        // else.
        field("transactionid", model.Lower);
        field("transactionID", model.Mixed);
        field("amount", model.Amount);
    }
};

TEST(Json, NamesMatchExactlyOrElseIgnoringCase)
{
    const struct {
        const char* text;
        qint32 lower, mixed, amount;
    } cases[] = {
        {R"({"amount":3,"transactionID":2,"transactionid":1})", 1, 2, 3},
        {R"({"transactionID":2})", -1, 2, -1},
        {R"({"AMOUNT":3,"other":{"amount":9,"x":[1,{"y":2}]},"transactionid":1})", 1, -1, 3},
        {R"({"amount":1,"transactionid":5,"amount":2})", 5, -1, 2},
        {R"({"Amount":1,"amount":2})", -1, -1, 2},
        {R"({"unknown":[[]]})", -1, -1, -1},
        {"\xEF\xBB\xBF {\"amount\" : \"4\" }\n", -1, -1, 4},
    };
    // An exact name wins, so "transactionID" alone sets Mixed and leaves Lower at -1. "AMOUNT" has
    // no exact match and goes to Amount. The "amount" inside the unknown "other" is skipped with
    // it, and of two equal names the last counts. The final case has a byte order mark, spaces and
    // a number in quotation marks.
    for (const auto& [text, lower, mixed, amount] : cases) {
        const JsonResult<Receipt> receipt = readJson<Receipt>(text);
        ASSERT_TRUE(receipt.value) << text;
        EXPECT_EQ(receipt.value->Lower, lower) << text;
        EXPECT_EQ(receipt.value->Mixed, mixed) << text;
        EXPECT_EQ(receipt.value->Amount, amount) << text;
    }
}

TEST(Json, FaultyTextsGivePlaceAndReason)
{
    const struct {
        QByteArray text;
        const char* place;
        const char* reason;
    } cases[] = {
        {"<html>", "byte 0", "Invalid value"},
        {R"({"id":"a)", "byte 8", "quotation mark"},
        {R"({"id":"a"} x)", "byte 11", "root"},
        {QByteArray("{}\0{}", 5), "byte 2", "zero byte"},
        {QByteArray(100'000, '['), "byte", "too deep"},
        {'[' + QByteArray("0,").repeated(4'000'000) + "0]", "byte", "too many values"},
        {"[]", "the whole text", "a record expected, not a list"},
        {R"({"floors":null})", "floors", "not null"},
        {R"({"floors":""})", "floors", "whole number"},
        {R"({"floors":1.0})", "floors", "\"1.0\""},
        {R"({"floors":2147483648})", "floors", "from -2147483648 to 2147483647"},
        {R"({"visitors":9223372036854775808})", "visitors", "whole number"},
        {R"({"open":null})", "open", "a boolean expected"},
        {R"({"open":0.5})", "open", "not \"0.5\""},
        {R"({"id":{}})", "id", "a text expected, not a record"},
        {R"({"today":"Sunny"})", "today", "Sunny"},
        {R"({"built":"yesterday"})", "built", "a date expected"},
        {R"({"where":{"latitude":1e400}})", "byte 21", "too big"},
        {R"({"tags":{}})", "tags", "a list expected"},
        {R"({"x":[1,{}],"doors":[{},{"height":1,"latitude":"north"}]})", "doors[1].latitude", "\"north\""},
    };
    // Broken text is placed by its byte and a wrong value by its path, such as doors[1].latitude,
    // counted from 0. In {"id":"a"} x the x is byte 11. The place is compared from its start, so a
    // bare "byte" accepts any position.
    for (const auto& [text, place, reason] : cases) {
        const JsonResult<Shop> shop = readJson<Shop>(text);
        EXPECT_FALSE(shop.value);
        ASSERT_TRUE(shop.error) << text.left(60).toStdString();
        EXPECT_TRUE(shop.error->place.startsWith(place) && shop.error->reason.contains(reason))
            << text.left(60).toStdString() << ": " << shop.error->toString().toStdString();
    }
    // Each cut, from one byte to all but the last, must be an error, so that a broken-off answer
    // never passes for a shop with fewer members.
    for (qsizetype size = 1; size < fullShop.size(); ++size)
        EXPECT_TRUE(readJson<Shop>(fullShop.first(size)).error) << size;
    for (const char* nothing : {"", "  \n", "null"}) {
        const JsonResult<Shop> shop = readJson<Shop>(nothing);
        // Neither value nor error: a caller who checks only for an error would go on without a
        // shop.
        EXPECT_FALSE(shop.value || shop.error) << nothing;
    }
}

TEST(Json, BigIntegersReadFromAnyValueAndNeverFailTheRest)
{
    // A number of 1001 digits, far beyond any built-in type.
    const QByteArray digits = "-9" + QByteArray(1'000, '7');
    const struct {
        QByteArray written;
        QByteArray read;
    } cases[] = {
        {"\"00123\"", "123"}, {digits, digits}, {"\" +5 \"", "5"}, {"-0", "0"},
        {"1.5", ""},          {"\"a\"", ""},    {"null", ""},      {"true", ""},
    };
    // An empty expected text marks a value that is no whole number. It is reported in the log and
    // read as 0, and the record is still read.
    for (const auto& [written, read] : cases) {
        // The log shows a text without its quotation marks and null as nothing, hence the two
        // removals.
        if (read.isEmpty())
            TestSupport::expectLog("failed to parse the BigInteger of JSON value: "
                                   + QString(written).remove('"').remove("null"));
        const QByteArray note(400, '1');
        const JsonResult<Shop> shop =
            readJson<Shop>("{\"note\":\"" + note + "\",\"worth\":" + written + ",\"floors\":4}");
        ASSERT_TRUE(shop.value) << written.toStdString();
        EXPECT_EQ(shop.value->Worth.toString().toLatin1(), read.isEmpty() ? "0" : read);
        // Stands after the number in the text, so it shows that reading went on.
        EXPECT_EQ(shop.value->Floors, 4);
    }
    // Digits without quotation marks are no name for a member, however well they do as a value.
    EXPECT_TRUE(readJson<JsonValue>("{" + digits + ":1}").error);
    EXPECT_EQ(writeJson(*readJson<RawJson>("[" + digits + "]").value), "[" + digits + "]");
}

struct Prize {
    QString Type;
    // The virtual destructor lets a Prize pointer be asked for its real class, as the test does
    // with dynamic_pointer_cast.
    virtual ~Prize() = default;
    static void Fields(auto& model, auto& field) { field("type", model.Type); }
    // Defined further down, after the classes that it names.
    static void Kinds(auto& kind);
};
struct Coins : Prize {
    qint32 Amount = 0;
    static void Fields(auto& model, auto& field)
    {
        // The base comes first, so "type" is written before "amount" even if the text had them the
        // other way round.
        Prize::Fields(model, field);
        field("amount", model.Amount);
    }
};
struct Ticket : Prize {};
void Prize::Kinds(auto& kind)
{
    // The value of this member picks the class, and its case counts. Two values may lead to one
    // class; "cash" stays in Type and is written back as "cash", not as "coins".
    kind.by("type");
    kind.template record<Coins>("coins");
    kind.template record<Coins>("cash");
    kind.template record<Ticket>("ticket");
}

TEST(Json, AMemberChoosesTheClassOfARecord)
{
    // In the first record "type" comes last, so the class can't be settled by the first member
    // alone.
    const auto prizes = readJson<QList<std::shared_ptr<Prize>>>(
        R"([{"amount":5,"type":"cash"},{"type":"ticket"},{"type":"Coins"},{"amount":1},null])");
    ASSERT_TRUE(prizes.value);
    ASSERT_EQ(prizes.value->size(), 5);
    const auto coins = std::dynamic_pointer_cast<Coins>(prizes.value->at(0));
    ASSERT_TRUE(coins);
    EXPECT_EQ(coins->Amount, 5);
    EXPECT_TRUE(std::dynamic_pointer_cast<Ticket>(prizes.value->at(1)));
    // An unknown kind ("Coins" with a capital), a record without "type" and a null each become an
    // empty pointer. The list keeps its length and its other prizes.
    EXPECT_FALSE(prizes.value->at(2) || prizes.value->at(3) || prizes.value->at(4));
    EXPECT_EQ(writeJson(*prizes.value), R"([{"type":"cash","amount":5},{"type":"ticket"},null,null,null])");
    EXPECT_EQ(readJson<std::shared_ptr<Coins>>(R"({"type":"coins","amount":2})").value.value()->Amount, 2);
    // Leniency ends here: a list in place of a record, or a wrong value in a known kind, is an
    // error.
    EXPECT_TRUE(readJson<std::shared_ptr<Prize>>("[]").error);
    EXPECT_TRUE(readJson<std::shared_ptr<Prize>>(R"({"type":"coins","amount":"many"})").error);
}

TEST(Json, ACutEmojiDoesNotSpoilTheRest)
{
    // The raw literal hands the escapes to the reader as typed. Half of a surrogate pair becomes
    // U+FFFD, a full pair becomes one emoji, and a doubled backslash makes the following "ud83d"
    // plain text.
    const QByteArray text = R"({"id":"a\ud83d","note":"\\ud83d\uD83D\uDE00\udbffz","floors":1})";
    const JsonResult<Shop> shop = readJson<Shop>(text);
    ASSERT_TRUE(shop.value) << shop.error->toString().toStdString();
    EXPECT_EQ(shop.value->Id, QStringLiteral("a\uFFFD"));
    EXPECT_EQ(shop.value->Note, QString::fromUtf8("\\ud83d\U0001F600\uFFFDz"));
    EXPECT_EQ(shop.value->Floors, 1);
    // These break off in or right after an escape. They are faulty JSON and not cut emojis, so
    // they still fail.
    for (const char* broken : {R"({"id":"\ud8)", R"({"id":"\ud83d)", R"({"id":"\ud8"})", R"({"id":"\ud83d\)"})
        EXPECT_TRUE(readJson<Shop>(broken).error) << broken;
}

// "{}" stands for a whole shop.
TEST(Json, AShortTextTakesNoGigabytes)
{
    // 200,001 records in about 600 kB of text.
    const QByteArray shops = "[{}" + QByteArray(",{}").repeated(200'000) + ']';
    // Makes sure the test means something: as shops these records would take more than 50 MiB.
    ASSERT_GT(sizeof(Shop) * 200'000, 50u << 20);
    EXPECT_TRUE(readJson<QList<Shop>>(shops).error);
    // The pointers are small, but each leads to a whole shop, which has to count as well.
    EXPECT_TRUE(readJson<QList<std::shared_ptr<Shop>>>(shops).error);
    // The same text is fine as free values, so it is the size of the shops that is refused and not
    // the number of records.
    EXPECT_EQ(readJson<QList<JsonValue>>(shops).value->size(), 200'001);
    // "[{}" and each ",{}" take 3 bytes, so the first 30,000 bytes hold 10,000 records and lack
    // only the closing bracket.
    EXPECT_EQ(readJson<QList<Shop>>(shops.left(3 * 10'000) + ']').value->size(), 10'000);
}

TEST(Json, IndentedForReaders)
{
    const JsonResult<JsonValue> value = readJson<JsonValue>(R"({"b":[1,{}],"a":"x"})");
    ASSERT_TRUE(value.value);
    // Two spaces for each level, members in their given order, an empty record kept on one line,
    // and no line break at the end.
    EXPECT_EQ(writeJson(*value.value, JsonStyle::Indented), "{\n  \"b\": [\n    1,\n    {}\n  ],\n  \"a\": \"x\"\n}");
}

}  // namespace
