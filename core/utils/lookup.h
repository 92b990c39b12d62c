#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Core {

// The first item whose member has this value:  firstWith(balance.Skills->Name, &SkillConfig::ID, 2)
template <class T, class Owner, class Member, class Value>
std::optional<T> firstWith(const QList<T>& items, Member Owner::*member, const Value& value)
{
    for (const T& item : items) {
        if (item.*member == value)
            return item;
    }
    return std::nullopt;
}

// The key of the text that the game's balance names with dots: "skill.lawyer.name" is "skill_lawyer_name".
inline QString textKey(QString id) { return id.replace(u'.', u'_'); }

}  // namespace Core
