#pragma once
#include <QList>
#include <QSet>

#include <functional>
#include <type_traits>

// Small operations on lists.
namespace Core {

// Lists of `length` elements each; the last one holds the rest.
template <class List>
QList<List> section(const List& source, qsizetype length)
{
    QList<List> sections;
    for (qsizetype at = 0; length > 0 && at < source.size(); at += length)
        sections += source.mid(at, length);
    return sections;
}

// Without elements whose key came before.
template <class List, class KeySelector>
List distinctBy(const List& source, const KeySelector& keySelector)
{
    QSet<std::decay_t<decltype(std::invoke(keySelector, *source.begin()))>> seen;
    List distinct;
    for (const auto& element : source) {
        const auto& key = std::invoke(keySelector, element);
        if (!seen.contains(key)) {
            seen.insert(key);
            distinct.push_back(element);
        }
    }
    return distinct;
}

}  // namespace Core
