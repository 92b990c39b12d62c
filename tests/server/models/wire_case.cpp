/*
 * Checks that a model survives the trip from JSON to record and back, and what it makes of members
 * that are missing. expectReadable rewrites the full text, then a copy reduced by withoutScalars
 * to its nested lists and records, and lets expectAbsent walk the full and the reduced result side
 * by side. A last pass gives the model an empty record.
 */
#include "tests/server/models/wire_case.h"

using namespace Engine;

namespace WireTest {

static JsonValue parse(const QByteArray& text) { return readJson<JsonValue>(text).value.value_or(JsonValue()); }

JsonValue withoutScalars(const JsonValue& value)
{
    JsonValue rest = value.isRecord() ? JsonValue::record() : JsonValue::list();
    for (const JsonValue& element : value.elements()) {
        if (element.isRecord())
            rest.append(withoutScalars(element));
    }
    for (const auto& [name, member] : value.members()) {
        if (member.isRecord() || member.isList())
            rest.set(name, withoutScalars(member));
    }
    return rest;
}

void expectAbsent(const JsonValue& full, const JsonValue& bare, const QStringList& absentables, const QString& path)
{
    // Elements pair up by index, which holds while a list has records alone or scalars alone:
    // withoutScalars drops the scalars and would shift the records in a mixed list.
    for (qsizetype i = 0; i < bare.elements().size(); ++i)
        expectAbsent(full.elements().value(i), bare.elements().at(i), absentables, path);
    for (const auto& [name, left] : bare.members()) {
        const JsonValue& given = full[name];
        const QString memberPath = path + u'.' + name;
        if (given.isRecord() || given.isList()) {
            expectAbsent(given, left, absentables, memberPath);
            continue;
        }
        // A date is known by its year, so sample dates have to lie in 2024.
        const bool isDate = given.isText() && given.toText().startsWith(QLatin1String("2024-"));
        // The dot keeps a name from matching the tail of a longer one: shares matches a path that
        // ends in .randomShares.shares.
        const bool mayBeAbsent = std::any_of(absentables.begin(), absentables.end(),
                                             [&](const QString& end) { return memberPath.endsWith(u'.' + end); });
        QByteArray expected = "null";
        if (!mayBeAbsent && isDate)
            expected = "\"0001-01-01T00:00:00\"";
        else if (!mayBeAbsent && given.isNumber())
            expected = "0";
        else if (!mayBeAbsent && given.toBool())
            expected = "false";
        // A fractional zero written as 0.0 counts as the same default as 0.
        EXPECT_EQ(writeJson(left).replace("0.0", "0"), expected) << memberPath.toStdString();
    }
}

void expectReadable(const Answer& answer)
{
    EXPECT_EQ(answer.rewrite(answer.text), answer.text);

    const JsonValue full = parse(answer.text);
    const QByteArray bare = answer.rewrite(writeJson(withoutScalars(full)));
    expectAbsent(full, parse(bare), QString::fromLatin1(answer.absentables).split(u' ', Qt::SkipEmptyParts), QString());

    // Left out altogether, lists and records are absent too.
    const JsonValue empty = parse(answer.rewrite(full.isList() ? "[{}]" : "{}"));
    const JsonValue& record = full.isList() ? empty.elements().first() : empty;
    for (const auto& [name, left] : record.members())
        EXPECT_FALSE(left.isList() || left.isRecord()) << name.toStdString();
}

}  // namespace WireTest
