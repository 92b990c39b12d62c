#pragma once
#include <QByteArray>
#include <QString>

#include <cstring>
#include <optional>
#include <string_view>
#include <vector>

namespace Engine {

// Where and why a JSON text could not be read.
struct JsonError {
    QString place;  // "byte 17", or the way to the member: "venues[3].price"
    QString reason;

    QString toString() const { return place + QLatin1String(": ") + reason; }
};

enum class JsonType : quint8 { Null, False, True, Number, Text, List, Record };

// One value of a parsed text. A list is followed by its elements, a record by its names and values in turn.
struct JsonNode {
    struct Inner {
        quint32 nodes;  // how many nodes it takes, itself included
        quint32 count;  // elements or members
    };
    union {
        const char* text;  // of a text without its escapes, or of a number as it was written; UTF-8
        Inner inner;
    };
    quint32 size = 0;  // of `text`
    JsonType type = JsonType::Null;
    bool used = false;  // set on the names of members that a model took

    bool isNull() const { return type == JsonType::Null; }
    bool isContainer() const { return type >= JsonType::List; }
    std::string_view view() const { return {text, size}; }
    bool is(std::string_view name) const { return size == name.size() && std::memcmp(text, name.data(), size) == 0; }
    JsonNode* next() { return this + (isContainer() ? inner.nodes : 1); }
    const JsonNode* next() const { return this + (isContainer() ? inner.nodes : 1); }
    JsonNode* end() { return this + inner.nodes; }
    const JsonNode* end() const { return this + inner.nodes; }
};

// A whole JSON text, taken apart once; numbers stay text. Any bytes may come in: what is no JSON, or nested more than
// MaximumDepth deep, leaves an error and no root.
class JsonTree {
public:
    static constexpr int MaximumDepth = 128;

    explicit JsonTree(QByteArrayView text);
    JsonTree(const JsonTree&) = delete;
    JsonTree& operator=(const JsonTree&) = delete;

    // Null for an empty text and after an error.
    JsonNode* root() { return m_nodes.empty() ? nullptr : m_nodes.data(); }
    // Of the text, in bytes.
    size_t size() const { return m_buffer.size(); }
    // Keeps the first error.
    void fail(const JsonNode& at, const QString& reason);
    const std::optional<JsonError>& error() const { return m_error; }

private:
    class Builder;
    QString pathTo(const JsonNode& wanted) const;

    std::vector<char> m_buffer;
    std::vector<JsonNode> m_nodes;
    std::optional<JsonError> m_error;
};

}  // namespace Engine
