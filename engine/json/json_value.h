#pragma once
#include "engine/text/ordered_map.h"

#include <optional>

namespace Engine {

enum class JsonType : quint8;

// Any JSON value: members in the order of the text, numbers as they were written. Null when made without one.
class JsonValue {
public:
    JsonValue() = default;
    JsonValue(bool value);
    JsonValue(qint64 value);
    JsonValue(int value) : JsonValue(qint64(value)) {}
    JsonValue(double value);
    JsonValue(const QString& text);
    JsonValue(const char* text) = delete;
    static JsonValue number(const QString& written);
    static JsonValue list(QList<JsonValue> elements = {});
    static JsonValue record(OrderedMap<JsonValue> members = {});

    JsonType type() const { return m_type; }
    bool isNull() const;
    bool isNumber() const;
    bool isText() const;
    bool isList() const;
    bool isRecord() const;

    // The text, the number as written, "true" or "false"; empty for the rest.
    QString toText() const { return m_text; }
    // None when the value is of another type or does not fit.
    std::optional<bool> toBool() const;
    std::optional<qint64> toInt64() const;
    std::optional<double> toDouble() const;

    const QList<JsonValue>& elements() const { return m_elements; }
    const OrderedMap<JsonValue>& members() const { return m_members; }
    // The member of exactly this name, or null: an absent member differs from one that holds null.
    const JsonValue* find(const QString& name) const { return m_members.find(name); }
    // The member, or a null value.
    const JsonValue& operator[](const QString& name) const;

    void append(JsonValue element);
    void set(const QString& name, JsonValue value);

    friend bool operator==(const JsonValue& a, const JsonValue& b);

private:
    JsonType m_type{};
    QString m_text;
    QList<JsonValue> m_elements;
    OrderedMap<JsonValue> m_members;
};

// A JSON value that is only passed on: kept as its text and written as it came. Empty means null.
struct RawJson {
    QByteArray text;
    friend bool operator==(const RawJson&, const RawJson&) = default;
};

}  // namespace Engine
