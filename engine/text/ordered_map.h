#pragma once
#include <QHash>
#include <QList>
#include <QString>

#include <utility>

namespace Engine {

// Values by text that keep the order in which their keys first came. A key set again keeps its place.
template <class T>
class OrderedMap {
public:
    using key_type = QString;
    using mapped_type = T;
    using value_type = std::pair<QString, T>;

    bool isEmpty() const { return m_entries.isEmpty(); }
    qsizetype size() const { return m_entries.size(); }
    bool contains(const QString& key) const { return placeOf(key) >= 0; }
    // The value of the key, or null.
    const T* find(const QString& key) const
    {
        const qsizetype place = placeOf(key);
        return place < 0 ? nullptr : &m_entries.at(place).second;
    }
    T value(const QString& key, const T& otherwise = T()) const
    {
        const T* found = find(key);
        return found ? *found : otherwise;
    }
    T& operator[](const QString& key)
    {
        const qsizetype place = placeOf(key);
        if (place >= 0)
            return m_entries[place].second;
        m_entries.emplaceBack(key, T());
        if (m_entries.size() == FewEntries + 1)
            index();
        else if (m_entries.size() > FewEntries)
            m_places.insert(key, m_entries.size() - 1);
        return m_entries.last().second;
    }
    void insert(const QString& key, T value) { (*this)[key] = std::move(value); }
    bool remove(const QString& key)
    {
        const qsizetype place = placeOf(key);
        if (place < 0)
            return false;
        m_entries.removeAt(place);
        index();
        return true;
    }
    void clear()
    {
        m_entries.clear();
        m_places.clear();
    }

    // Entries as pairs of key and value, in order.
    auto begin() const { return m_entries.cbegin(); }
    auto end() const { return m_entries.cend(); }
    const value_type& first() const { return m_entries.first(); }
    const value_type& at(qsizetype place) const { return m_entries.at(place); }

    friend bool operator==(const OrderedMap& a, const OrderedMap& b) { return a.m_entries == b.m_entries; }

private:
    // Up to here a walk is faster than a hash, and most records are no longer.
    static constexpr qsizetype FewEntries = 16;

    qsizetype placeOf(const QString& key) const
    {
        if (m_entries.size() > FewEntries)
            return m_places.value(key, -1);
        for (qsizetype i = 0; i < m_entries.size(); ++i) {
            if (m_entries.at(i).first == key)
                return i;
        }
        return -1;
    }
    void index()
    {
        m_places.clear();
        for (qsizetype i = 0; m_entries.size() > FewEntries && i < m_entries.size(); ++i)
            m_places.insert(m_entries.at(i).first, i);
    }

    QList<value_type> m_entries;
    QHash<QString, qsizetype> m_places;  // empty while there are few entries
};

}  // namespace Engine
