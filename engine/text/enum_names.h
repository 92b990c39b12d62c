#pragma once
#include <QList>
#include <QString>

#include <optional>
#include <string_view>
#include <type_traits>
#include <utility>

// Names of enumeration values as text, taken from the declaration: no list to keep in step. Serves scoped enumerations
// and those with a fixed underlying type. Values from 0 to 255 have names; an enumeration with higher ones declares
// beside itself `constexpr int enumNamesEnd(TheEnum) { return 600; }`.
namespace Engine {

class EnumNames {
public:
    EnumNames(std::string_view signature, int count);

    // The value's name, or its number when it has none.
    QString name(qint64 value) const;
    // Exact names first, then ignoring case.
    std::optional<qint64> value(QStringView name) const;

private:
    QList<std::pair<qint64, QString>> m_names;
};

namespace EnumDetail {

template <class E>
constexpr int end(E value)
{
    if constexpr (requires { enumNamesEnd(value); })
        return enumNamesEnd(value);
    else
        return 256;
}

template <class E, E... Values>
constexpr std::string_view signature()
{
    return __PRETTY_FUNCTION__;
}

template <class E, int... Numbers>
constexpr std::string_view signatureOf(std::integer_sequence<int, Numbers...>)
{
    return signature<E, static_cast<E>(Numbers)...>();
}

// False for an enumeration whose values stand in another header.
constexpr bool hasNames(std::string_view signature)
{
    std::string_view rest = signature.substr(signature.rfind('<') + 1);
    for (;;) {
        const size_t end = rest.find_first_of(",>");
        const std::string_view entry = rest.substr(0, end);
        if (entry.find(')', entry.rfind(':') + 1) == std::string_view::npos)
            return true;
        if (end == std::string_view::npos || rest[end] == '>')
            return false;
        rest = rest.substr(end + 2);
    }
}

}  // namespace EnumDetail

template <class E>
    requires std::is_enum_v<E>
const EnumNames& enumNames()
{
    constexpr int end = EnumDetail::end(E());
    constexpr std::string_view values = EnumDetail::signatureOf<E>(std::make_integer_sequence<int, end>());
    static_assert(EnumDetail::hasNames(values), "include the header that lists the enumeration's values");
    static const EnumNames names(values, end);
    return names;
}

template <class E>
    requires std::is_enum_v<E>
QString enumName(E value)
{
    return enumNames<E>().name(static_cast<qint64>(value));
}

template <class E>
    requires std::is_enum_v<E>
std::optional<E> enumValue(QStringView name)
{
    const std::optional<qint64> value = enumNames<E>().value(name);
    return value ? std::optional(static_cast<E>(*value)) : std::nullopt;
}

}  // namespace Engine
