#pragma once
#include "engine/json/json_shapes.h"
#include "engine/json/json_tree.h"
#include "engine/text/enum_names.h"

#include <limits>

namespace Engine {

class BigInteger;
class DateTime;
class JsonValue;
struct RawJson;

// Fills C++ values from a parsed text. A value of the wrong type leaves the first error in the tree.
class JsonReader {
public:
    explicit JsonReader(JsonTree& tree) : m_tree(tree) {}

    void read(JsonNode& node, QString& value);
    void read(JsonNode& node, bool& value);
    void read(JsonNode& node, float& value);
    void read(JsonNode& node, double& value);
    void read(JsonNode& node, BigInteger& value);
    void read(JsonNode& node, DateTime& value);
    void read(JsonNode& node, JsonValue& value);
    void read(JsonNode& node, RawJson& value);

    template <std::integral T>
    void read(JsonNode& node, T& value)
    {
        static_assert(sizeof(T) < 8 || std::is_signed_v<T>, "use BigInteger");
        value = T(integer(node, qint64(std::numeric_limits<T>::min()), qint64(std::numeric_limits<T>::max())));
    }

    // Numbers and names.
    template <class T>
        requires std::is_enum_v<T>
    void read(JsonNode& node, T& value)
    {
        value = T(enumeration(node, enumNames<T>()));
    }

    template <class T>
        requires JsonDetail::isOptional<T>
    void read(JsonNode& node, T& value)
    {
        // Servers send an empty text, too, for a number that there is none of.
        const bool isEmpty =
            node.type == JsonType::Text && node.size == 0 && std::is_arithmetic_v<typename T::value_type>;
        if (node.isNull() || isEmpty)
            value.reset();
        else
            read(node, value.emplace());
    }

    template <class T>
        requires JsonDetail::isShared<T>
    void read(JsonNode& node, T& value);

    template <JsonList T>
    void read(JsonNode& node, T& value)
    {
        value.clear();
        if (node.isNull() || !expect(node, JsonType::List))
            return;
        if (!affords(node, node.inner.count * sizeof(typename T::value_type)))
            return;
        value.reserve(node.inner.count);
        for (JsonNode* element = &node + 1; element != node.end() && !m_tree.error(); element = element->next())
            read(*element, value.emplace_back());
    }

    template <JsonMap T>
    void read(JsonNode& node, T& value)
    {
        value.clear();
        if (node.isNull() || !expect(node, JsonType::Record)
            || !affords(node, node.inner.count * sizeof(typename T::mapped_type)))
            return;
        for (JsonNode* name = &node + 1; name != node.end() && !m_tree.error(); name = name[1].next())
            read(name[1], value[QString::fromUtf8(name->text, qsizetype(name->size))]);
    }

    template <JsonText T>
    void read(JsonNode& node, T& value)
    {
        QString text;
        read(node, text);
        value = T::fromText(text);
    }

    template <JsonModel T>
    void read(JsonNode& node, T& model);

private:
    bool expect(const JsonNode& node, JsonType type);
    // Before memory is taken for elements: "{}" may stand for a record of half a thousand bytes.
    bool affords(const JsonNode& node, size_t bytes);
    qint64 integer(const JsonNode& node, qint64 lowest, qint64 highest);
    qint64 enumeration(const JsonNode& node, const EnumNames& names);

    JsonTree& m_tree;
    size_t m_taken = 0;
};

// The `field` that a model's list meets when it is read. Members are found by their exact name; what is then left over
// on both sides is matched ignoring case.
class JsonFieldReader {
public:
    JsonFieldReader(JsonReader& reader, JsonNode& record)
        : m_reader(reader), m_first(&record + 1), m_next(m_first), m_end(record.end()), m_unread(record.inner.count)
    {
    }

    template <class T>
    void operator()(std::string_view name, T& member)
    {
        // Servers mostly send the members in the order of the model.
        JsonNode* found = m_next != m_end && !m_late && m_next->is(name) ? m_next : search(name);
        if (!found)
            return;
        if (!found->used) {
            found->used = true;
            --m_unread;
        }
        m_next = found[1].next();
        m_reader.read(found[1], member);
    }
    // Enumerations that are written by name; both forms are read anyhow.
    template <class T>
    void text(std::string_view name, T& member)
    {
        (*this)(name, member);
    }

    // Whether a second walk through the model's list may find more.
    bool again()
    {
        m_late = true;
        return m_unread > 0;
    }

private:
    JsonNode* search(std::string_view name);

    JsonReader& m_reader;
    JsonNode* m_first;
    JsonNode* m_next;
    JsonNode* m_end;
    quint32 m_unread;
    bool m_late = false;
};

template <JsonModel T>
void JsonReader::read(JsonNode& node, T& model)
{
    if (node.isNull() || !expect(node, JsonType::Record))
        return;
    JsonFieldReader field(*this, node);
    T::Fields(model, field);
    if (field.again())
        T::Fields(model, field);
}

// The `kind` that a family's list meets when it is read.
template <class Base>
class JsonKindReader {
public:
    JsonKindReader(JsonReader& reader, JsonNode& node, std::shared_ptr<Base>& value)
        : m_reader(reader), m_node(node), m_value(value)
    {
    }

    // The name of the member that chooses; comes first.
    void by(std::string_view member)
    {
        for (JsonNode* name = &m_node + 1; name != m_node.end() && !m_chooser; name = name[1].next()) {
            if (name->is(member) && !name[1].isContainer() && !name[1].isNull())
                m_chooser = &name[1];
        }
    }
    template <class Derived>
    void record(std::string_view text)
    {
        // A derived class inherits the list with its siblings.
        if constexpr (std::is_base_of_v<Base, Derived>) {
            if (m_value || !m_chooser || !m_chooser->is(text))
                return;
            auto record = std::make_shared<Derived>();
            m_reader.read(m_node, *record);
            m_value = std::move(record);
        }
    }

private:
    JsonReader& m_reader;
    JsonNode& m_node;
    JsonNode* m_chooser = nullptr;
    std::shared_ptr<Base>& m_value;
};

template <class T>
    requires JsonDetail::isShared<T>
void JsonReader::read(JsonNode& node, T& value)
{
    using Record = std::remove_const_t<typename T::element_type>;
    value.reset();
    if (node.isNull())
        return;
    if constexpr (JsonFamily<Record>) {
        if (!expect(node, JsonType::Record) || !affords(node, sizeof(Record)))
            return;
        JsonKindReader<Record> kind(*this, node, value);
        Record::Kinds(kind);
    } else {
        if (!affords(node, sizeof(Record)))
            return;
        auto record = std::make_shared<Record>();
        read(node, *record);
        value = std::move(record);
    }
}

}  // namespace Engine
