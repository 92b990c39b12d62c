/*
 * Cuts enumeration names out of a function signature and looks them up in both directions. The
 * constructor adds them in rising order of value, which the binary search in name() needs.
 */
#include "engine/text/enum_names.h"

namespace Engine {

// The compiler writes the values as "<Space::Kind::First, Space::Kind::Second, (Space::Kind)2>".
EnumNames::EnumNames(std::string_view signature, int count)
{
    std::string_view rest = signature.substr(signature.rfind('<') + 1);
    for (int number = 0; number < count && !rest.empty(); ++number) {
        const size_t end = rest.find_first_of(",>");
        const std::string_view entry = rest.substr(0, end);
        const std::string_view name = entry.substr(entry.rfind(':') + 1);
        // A value without a name appears as a cast, so a ')' marks it; its number is skipped but
        // still counted.
        if (name.find(')') == std::string_view::npos)
            m_names.emplaceBack(number, QString::fromLatin1(name.data(), qsizetype(name.size())));
        if (end == std::string_view::npos || rest[end] == '>')
            break;
        // Steps over the comma and the blank behind it.
        rest = rest.substr(end + 2);
    }
}

QString EnumNames::name(qint64 value) const
{
    const auto at = std::lower_bound(m_names.cbegin(), m_names.cend(), value,
                                     [](const auto& entry, qint64 wanted) { return entry.first < wanted; });
    return at != m_names.cend() && at->first == value ? at->second : QString::number(value);
}

std::optional<qint64> EnumNames::value(QStringView name) const
{
    // Two passes let an exact match further down win over an earlier one that differs in case.
    for (const Qt::CaseSensitivity matching : {Qt::CaseSensitive, Qt::CaseInsensitive}) {
        for (const auto& [value, text] : m_names) {
            if (name.compare(text, matching) == 0)
                return value;
        }
    }
    return std::nullopt;
}

}  // namespace Engine
