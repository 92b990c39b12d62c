/*
 * Holds one JSON value as a type tag and a text, with separate containers for the elements of a
 * list and the members of a record. The constructors and the factories number(), list() and
 * record() set the tag and fill the part that belongs to it. Conversions parse the text only when
 * asked, so a number keeps the digits it was written with.
 */
#include "engine/json/json_value.h"

#include "engine/json/json_tree.h"
#include "engine/text/number_text.h"

namespace Engine {

JsonValue::JsonValue(bool value)
    : m_type(value ? JsonType::True : JsonType::False), m_text(value ? QStringLiteral("true") : QStringLiteral("false"))
{
}
JsonValue::JsonValue(qint64 value) : m_type(JsonType::Number), m_text(QString::number(value)) {}
JsonValue::JsonValue(double value)
    : m_type(qIsFinite(value) ? JsonType::Number : JsonType::Text), m_text(QString::fromLatin1(shortestDecimal(value)))
{
}
JsonValue::JsonValue(const QString& text) : m_type(text.isNull() ? JsonType::Null : JsonType::Text), m_text(text) {}

JsonValue JsonValue::number(const QString& written)
{
    // The text is taken unchecked, so the caller must pass a valid JSON number.
    JsonValue value;
    value.m_type = JsonType::Number;
    value.m_text = written;
    return value;
}

JsonValue JsonValue::list(QList<JsonValue> elements)
{
    JsonValue value;
    value.m_type = JsonType::List;
    value.m_elements = std::move(elements);
    return value;
}

JsonValue JsonValue::record(OrderedMap<JsonValue> members)
{
    JsonValue value;
    value.m_type = JsonType::Record;
    value.m_members = std::move(members);
    return value;
}

bool JsonValue::isNull() const { return m_type == JsonType::Null; }
bool JsonValue::isNumber() const { return m_type == JsonType::Number; }
bool JsonValue::isText() const { return m_type == JsonType::Text; }
bool JsonValue::isList() const { return m_type == JsonType::List; }
bool JsonValue::isRecord() const { return m_type == JsonType::Record; }

std::optional<bool> JsonValue::toBool() const
{
    if (m_type != JsonType::True && m_type != JsonType::False)
        return std::nullopt;
    return m_type == JsonType::True;
}

std::optional<qint64> JsonValue::toInt64() const
{
    bool fits = false;
    // Only whole digits parse: "12" gives 12, while "1.5", "1e3" and anything past the qint64
    // range give none.
    const qint64 value = isNumber() ? m_text.toLongLong(&fits) : 0;
    return fits ? std::optional(value) : std::nullopt;
}

std::optional<double> JsonValue::toDouble() const
{
    bool fits = false;
    const double value = isNumber() ? m_text.toDouble(&fits) : 0;
    return fits ? std::optional(value) : std::nullopt;
}

const JsonValue& JsonValue::operator[](const QString& name) const
{
    // One shared null outlives the call, so the returned reference stays valid for an absent
    // member too.
    static const JsonValue null;
    const JsonValue* found = find(name);
    return found ? *found : null;
}

void JsonValue::append(JsonValue element)
{
    Q_ASSERT(isList());
    m_elements.append(std::move(element));
}

void JsonValue::set(const QString& name, JsonValue value)
{
    Q_ASSERT(isRecord());
    m_members.insert(name, std::move(value));
}

bool operator==(const JsonValue& a, const JsonValue& b)
{
    // Numbers compare as text, so 1 and 1.0 differ.
    return a.m_type == b.m_type && a.m_text == b.m_text && a.m_elements == b.m_elements && a.m_members == b.m_members;
}

}  // namespace Engine
