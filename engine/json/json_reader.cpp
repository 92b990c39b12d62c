/*
 * Turns the nodes of a parsed text into C++ values and finds the members of a record by name. A
 * node that does not fit is reported through JsonTree::fail(), which keeps the first error;
 * BigInteger only logs. Lists and maps come back here through the header's templates, which stop
 * at an error and count the memory for their elements in one sum over the whole reading.
 */
#include "engine/json/json_reader.h"

#include "engine/json/json_value.h"
#include "engine/json/json_writer.h"
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "engine/text/number_text.h"

#include <QtDebug>

#include <charconv>
#include <cmath>

namespace Engine {
namespace {

QString textOf(const JsonNode& node)
{
    switch (node.type) {
    case JsonType::Null:
        return QString();
    case JsonType::False:
        return QStringLiteral("false");
    case JsonType::True:
        return QStringLiteral("true");
    case JsonType::Number:
    case JsonType::Text:
        // A number keeps its spelling: 1.50 stays 1.50. An empty text gives an empty string,
        // whereas null gives a null one.
        return QString::fromUtf8(node.text, qsizetype(node.size));
    default:
        return QString();
    }
}

QString nameOf(JsonType type)
{
    switch (type) {
    case JsonType::Null:
        return QStringLiteral("null");
    case JsonType::False:
    case JsonType::True:
        return QStringLiteral("a boolean");
    case JsonType::Number:
        return QStringLiteral("a number");
    case JsonType::Text:
        return QStringLiteral("a text");
    case JsonType::List:
        return QStringLiteral("a list");
    default:
        return QStringLiteral("a record");
    }
}

QString unexpected(const JsonNode& node, const QString& wanted)
{
    QString found = nameOf(node.type);
    if (node.type == JsonType::Number || node.type == JsonType::Text)
        found = QStringLiteral("\"%1\"").arg(textOf(node).left(60));
    // Both go in by one call, so a %2 inside the quoted value is not taken for a place to fill.
    return QStringLiteral("%1 expected, not %2").arg(wanted, found);
}

template <class T>
bool parseFloat(const JsonNode& node, T& value)
{
    if (node.type != JsonType::Number && node.type != JsonType::Text)
        return false;
    const std::optional<double> number = parseDecimal(node.view());
    // For a float, 1e39 parses as a double but lies beyond about 3.4e38; it is refused rather than
    // converted out of range.
    if (!number || std::abs(*number) > double(std::numeric_limits<T>::max()))
        return false;
    value = T(*number);
    return true;
}

// Sizes are compared in bytes and the name is taken as Latin-1, so the names of members have to be
// ASCII.
bool isIgnoringCase(const JsonNode& node, std::string_view name)
{
    return node.size == name.size()
           && QString::fromUtf8(node.text, qsizetype(node.size))
                      .compare(QLatin1StringView(name.data(), qsizetype(name.size())), Qt::CaseInsensitive)
                  == 0;
}

}  // namespace

bool JsonReader::expect(const JsonNode& node, JsonType type)
{
    if (node.type == type)
        return true;
    m_tree.fail(node, unexpected(node, nameOf(type)));
    return false;
}

bool JsonReader::affords(const JsonNode& node, size_t bytes)
{
    // Answers that anybody means take about as much as their text.
    constexpr size_t ALWAYS = 16 << 20;
    constexpr size_t MOST_PER_BYTE = 8;
    // The sum is not lowered again, so many small lists count like one large one. With
    // m_tree.size() at 300,000 the limit is 16,777,216 + 2,400,000 = 19,177,216 bytes: 100,000
    // elements of 512 bytes would need 51,200,000 and fail before anything is reserved.
    m_taken += bytes;
    if (m_taken <= ALWAYS + MOST_PER_BYTE * m_tree.size())
        return true;
    m_tree.fail(node, QStringLiteral("too many elements for so short a text"));
    return false;
}

void JsonReader::read(JsonNode& node, QString& value)
{
    // Numbers and booleans are taken as texts, and null makes the value a null string. A list or
    // record fails and leaves the value as it was.
    if (node.isContainer())
        expect(node, JsonType::Text);
    else
        value = textOf(node);
}

void JsonReader::read(JsonNode& node, bool& value)
{
    const std::optional<bool> read = [&]() -> std::optional<bool> {
        if (node.type == JsonType::True || node.type == JsonType::False)
            return node.type == JsonType::True;
        if (node.type == JsonType::Text && isIgnoringCase(node, "true"))
            return true;
        if (node.type == JsonType::Text && isIgnoringCase(node, "false"))
            return false;
        // JSON allows no leading zeros, so 0 and -0 are the only whole spellings of zero. Thus 2
        // is true, while 1.0 and 0e1 are refused.
        if (node.type == JsonType::Number && node.view().find_first_of(".eE") == std::string_view::npos)
            return !node.is("0") && !node.is("-0");
        return std::nullopt;
    }();
    if (read)
        value = *read;
    else
        m_tree.fail(node, unexpected(node, QStringLiteral("a boolean")));
}

void JsonReader::read(JsonNode& node, float& value)
{
    if (!parseFloat(node, value))
        m_tree.fail(node, unexpected(node, QStringLiteral("a number")));
}

void JsonReader::read(JsonNode& node, double& value)
{
    if (!parseFloat(node, value))
        m_tree.fail(node, unexpected(node, QStringLiteral("a number")));
}

qint64 JsonReader::integer(const JsonNode& node, qint64 lowest, qint64 highest)
{
    qint64 value = 0;
    if (node.type == JsonType::Number || node.type == JsonType::Text) {
        const char* end = node.text + node.size;
        const auto [stop, error] = std::from_chars(node.text, end, value);
        // The whole text must be used up, which refuses 12.0 and 1e3. For a quint8 the range is 0
        // to 255: 300 parses, fails, and the member becomes 0 instead of keeping its default.
        if (error == std::errc() && stop == end && value >= lowest && value <= highest)
            return value;
    }
    m_tree.fail(node, unexpected(node, QStringLiteral("a whole number from %1 to %2").arg(lowest).arg(highest)));
    return 0;
}

qint64 JsonReader::enumeration(const JsonNode& node, const EnumNames& names)
{
    if (node.type == JsonType::Text) {
        if (const std::optional<qint64> value = names.value(textOf(node)))
            return *value;
    }
    // A quoted number such as "3" passes here too, and a number need not belong to a listed name.
    // An unknown name also ends here and fails.
    return integer(node, std::numeric_limits<qint32>::min(), std::numeric_limits<qint32>::max());
}

// An unreadable amount must not cost the rest of the answer.
void JsonReader::read(JsonNode& node, BigInteger& value)
{
    std::optional<BigInteger> read;
    if (node.type == JsonType::Number || node.type == JsonType::Text)
        read = BigInteger::parse(node.view());
    // Null ends here as well. The tree gets no error, so reading goes on with BigInteger() as the
    // value.
    if (!read)
        qCritical().noquote() << "failed to parse the BigInteger of JSON value: " + textOf(node).left(100);
    value = read.value_or(BigInteger());
}

void JsonReader::read(JsonNode& node, DateTime& value)
{
    const std::optional<DateTime> read = node.type == JsonType::Text ? DateTime::parse(textOf(node)) : std::nullopt;
    if (read)
        value = *read;
    else
        m_tree.fail(node, unexpected(node, QStringLiteral("a date")));
}

void JsonReader::read(JsonNode& node, JsonValue& value)
{
    switch (node.type) {
    case JsonType::Null:
        value = JsonValue();
        break;
    case JsonType::False:
    case JsonType::True:
        value = JsonValue(node.type == JsonType::True);
        break;
    case JsonType::Number:
        value = JsonValue::number(textOf(node));
        break;
    case JsonType::Text:
        value = JsonValue(textOf(node));
        break;
    case JsonType::List: {
        QList<JsonValue> elements;
        // Picks the list template, which calls this function again for each element; the parser's
        // limit on depth bounds the recursion.
        read(node, elements);
        value = JsonValue::list(std::move(elements));
        break;
    }
    case JsonType::Record: {
        OrderedMap<JsonValue> members;
        read(node, members);
        value = JsonValue::record(std::move(members));
        break;
    }
    }
}

void JsonReader::read(JsonNode& node, RawJson& value)
{
    JsonWriter writer;
    // Written anew from the nodes, since parsing in place has changed the source: blanks and the
    // spelling of escapes are not kept.
    writer.write(node);
    value.text = writer.take();
}

JsonNode* JsonFieldReader::search(std::string_view name)
{
    JsonNode* other = nullptr;
    // Names and values alternate, so at[1] is the value, and its next() steps over everything
    // nested in it to the following name.
    for (JsonNode* at = m_first; at != m_end; at = at[1].next()) {
        if (!m_late) {
            if (at->is(name))
                return at;
        } else if (at->is(name)) {
            // A name that comes twice: the last one counts.
            if (at->used)
                return nullptr;
            other = at;
        } else if (!at->used && isIgnoringCase(*at, name)) {
            // For a member "id" and a text with "ID", the first walk finds nothing and the second
            // takes it here, unless another member already has.
            other = at;
        }
    }
    return other;
}

}  // namespace Engine
