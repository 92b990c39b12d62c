/*
 * Lets call sites pass plain values in a parameter list: implicit constructors sort each into one
 * of five kinds of content, which AnalyticsLogger later visits.
 */
#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/type_name.h"

#include <QString>

#include <concepts>
#include <optional>
#include <variant>

namespace Platform {

// One parameter's value as the call site has it: an integer, a fraction, a text, nothing, or a type that cannot be
// sent.
class AnalyticsValue {
public:
    struct Absent {};
    struct Unsupported {
        QString type;
    };
    using Content = std::variant<qint64, double, QString, Absent, Unsupported>;

    AnalyticsValue(qint64 value) : m_content(value) {}
    // Without its own overload an int would be ambiguous, as it converts equally well to qint64
    // and to double.
    AnalyticsValue(int value) : m_content(qint64(value)) {}
    AnalyticsValue(bool value) : m_content(qint64(value)) {}
    AnalyticsValue(double value) : m_content(value) {}
    AnalyticsValue(float value) : m_content(double(value)) {}
    // Only null counts as absent; an empty text is kept as text.
    AnalyticsValue(const QString& value) : m_content(value.isNull() ? Content(Absent()) : Content(value)) {}
    AnalyticsValue(QLatin1String value) : m_content(QString(value)) {}
    AnalyticsValue(const Engine::BigInteger& value) : m_content(value.toString()) {}
    AnalyticsValue(std::nullopt_t) : m_content(Absent()) {}
    // Goes through the constructor for T, so an optional holding a null QString is absent too, and
    // one holding true becomes 1.
    template <class T>
    AnalyticsValue(const std::optional<T>& value)
        : m_content(value ? AnalyticsValue(*value).m_content : Content(Absent()))
    {
    }
    template <class T>
        requires std::is_enum_v<T>
    AnalyticsValue(T) : m_content(Unsupported{Engine::fullTypeName<T>()})
    {
    }
    // A string literal would otherwise turn into a bool and be sent as 1.
    AnalyticsValue(const char*) = delete;

    const Content& GetContent() const { return m_content; }

private:
    Content m_content;
};

}  // namespace Platform
