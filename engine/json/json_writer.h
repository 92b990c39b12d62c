/*
 * Turns a C++ value into JSON by choosing a write() overload at compile time. Containers,
 * optionals and shared pointers call write() again for what they hold, while a model passes the
 * writer to its static Fields(), where operator() and text() write a member with its name. For a
 * shared pointer to a family, JsonKindWriter is passed to the static Kinds() in the same way and
 * picks the class by the object's run-time type.
 */
#pragma once
#include "engine/json/json_shapes.h"
#include "engine/text/enum_names.h"

#include <QByteArray>

#include <string_view>
#include <typeinfo>

namespace Engine {

class BigInteger;
class DateTime;
class JsonValue;
struct JsonNode;
struct RawJson;

enum class JsonStyle { Compact, Indented };

// Writes C++ values as JSON: every member in its order, nothing as null.
class JsonWriter {
public:
    explicit JsonWriter(JsonStyle style = JsonStyle::Compact) : m_indented(style == JsonStyle::Indented) {}

    // Moves the buffer out, so call it once, after the last container is closed.
    QByteArray take() { return std::move(m_out); }

    void write(const QString& value);  // a null text gives null
    void write(bool value);
    void write(float value);
    void write(double value);
    void write(const BigInteger& value);
    void write(const DateTime& value);
    void write(const JsonValue& value);
    void write(const RawJson& value);
    void write(const JsonNode& node);
    // Without this, a pointer such as a string literal would turn into a bool and be written as
    // true.
    template <class T>
    void write(const T* value) = delete;

    template <std::integral T>
    void write(T value)
    {
        // Integers go through qint64, which cannot hold the upper half of an unsigned 64-bit type.
        static_assert(sizeof(T) < 8 || std::is_signed_v<T>, "use BigInteger");
        writeInteger(value);
    }

    template <class T>
        requires std::is_enum_v<T>
    void write(T value)
    {
        writeInteger(qint64(value));
    }

    template <class T>
        requires(JsonDetail::isOptional<T>)
    void write(const T& value)
    {
        if (value)
            write(*value);
        else
            writeNull();
    }

    // Defined below JsonKindWriter, whose complete type the body needs.
    template <class T>
        requires(JsonDetail::isShared<T>)
    void write(const T& value);

    template <JsonList T>
    void write(const T& value)
    {
        open('[');
        for (const auto& element : value) {
            separate();
            write(element);
        }
        close(']');
    }

    template <JsonMap T>
    void write(const T& value)
    {
        open('{');
        for (auto entry = value.begin(); entry != value.end(); ++entry) {
            // Qt's map iterators have key() and value(); those of the standard maps point to a
            // pair.
            if constexpr (requires { entry.key(); }) {
                writeName(entry.key());
                write(entry.value());
            } else {
                writeName(entry->first);
                write(entry->second);
            }
        }
        close('}');
    }

    template <JsonText T>
    void write(const T& value)
    {
        write(value.toText());
    }

    template <JsonModel T>
    void write(const T& model)
    {
        open('{');
        T::Fields(model, *this);
        close('}');
    }

    // The writer is itself the `field` of a model's list.
    template <class T>
    void operator()(std::string_view name, const T& member)
    {
        writeName(name);
        write(member);
    }
    // Writes an enumeration by its name instead of its number.
    template <class T>
    void text(std::string_view name, const T& member)
    {
        writeName(name);
        if constexpr (JsonDetail::isOptional<T>)
            write(member ? enumName(*member) : QString());
        else
            write(enumName(member));
    }

    void writeNull();

private:
    void writeInteger(qint64 value);
    void writeName(std::string_view name);
    void writeName(const QString& name);
    void writeText(std::string_view utf8);
    void open(char bracket);
    void close(char bracket);
    void separate();
    void breakLine();

    QByteArray m_out;
    int m_depth = 0;
    bool m_indented;
    bool m_empty = true;  // nothing written yet in the open container
};

// The `kind` that a family's list meets when it is written: finds the class that the record really has.
template <class Base>
class JsonKindWriter {
public:
    JsonKindWriter(JsonWriter& writer, const Base& value) : m_writer(writer), m_value(value) {}
    // When no listed class matched, a value is still due in the text, so null takes its place.
    ~JsonKindWriter()
    {
        if (!m_written)
            m_writer.writeNull();
    }

    void by(std::string_view) {}
    template <class Derived>
    void record(std::string_view)
    {
        // Classes that do not derive from Base are skipped at compile time, as the cast below
        // would not build for them.
        if constexpr (std::is_base_of_v<Base, Derived>) {
            // The match is exact: an object of a class derived from Derived does not count. The
            // flag keeps a class listed twice from being written twice.
            if (m_written || typeid(m_value) != typeid(Derived))
                return;
            m_writer.write(static_cast<const Derived&>(m_value));
            m_written = true;
        }
    }

private:
    JsonWriter& m_writer;
    const Base& m_value;
    bool m_written = false;
};

template <class T>
    requires(JsonDetail::isShared<T>)
void JsonWriter::write(const T& value)
{
    using Record = std::remove_const_t<typename T::element_type>;
    if (!value) {
        writeNull();
    } else if constexpr (JsonFamily<Record>) {
        // Its destructor may write the null, so it must end after Kinds() and before anything else
        // is written.
        JsonKindWriter<Record> kind(*this, *value);
        Record::Kinds(kind);
    } else {
        write(*value);
    }
}

}  // namespace Engine
