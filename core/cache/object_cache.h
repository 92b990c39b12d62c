#pragma once
#include "core/cache/cache_data.h"
#include "engine/async/main_loop.h"
#include "engine/text/ordered_map.h"
#include "engine/text/type_name.h"

#include <QList>
#include <QRegularExpression>

#include <memory>

namespace Core {

// Objects by address, for a limited time, and beyond it while somebody else holds them. A full cache takes no more:
// whoever puts something in stays its owner in any case. Main thread only.
class ObjectCache {
public:
    // Without a time-to-live nothing expires by time.
    ObjectCache(int size, std::optional<Engine::TimeSpan> ttl);
    ~ObjectCache();
    ObjectCache(const ObjectCache&) = delete;
    ObjectCache& operator=(const ObjectCache&) = delete;

    const int Size;
    const std::optional<Engine::TimeSpan> TTL;
    bool IsFull() const { return cachedData.size() >= Size; }
    bool Contains(const QString& url) const { return cachedData.contains(url); }

    // An address that is known keeps its entry, with the time that it has left.
    void PutIntoCache(const QString& url, const std::shared_ptr<Cachable>& input);
    // None when it is missing, expired or of another type. A hit does not prolong the entry's life.
    template <class T>
    std::shared_ptr<T> GetFromCache(const QString& url)
    {
        const std::shared_ptr<Cachable> entry = find(url);
        const auto typed = std::dynamic_pointer_cast<T>(entry);
        if (entry && !typed)
            reportType(Engine::typeName<T>());
        return typed;
    }
    // Now, whatever time it has left. An entry that somebody else holds gets a new period instead.
    void ExpireCacheData(const QString& url);

private:
    std::shared_ptr<Cachable> find(const QString& url);
    static void reportType(const QString& name);
    std::optional<Engine::DateTime> expiry() const;
    void sweep();
    void arm();

    Engine::OrderedMap<std::shared_ptr<Cachable>> cachedData;
    Engine::MainLoop::Ticket timer;
};

// A cache with rules that say which addresses are worth it. They bind nobody: ask MatchRules before putting something
// in.
class UrlCache : public ObjectCache {
public:
    using ObjectCache::ObjectCache;
    void AddRule(const QRegularExpression& rule);
    // Whether a rule matches anywhere in the text.
    bool MatchRules(const QString& text) const;

private:
    QList<QRegularExpression> rules;
};

}  // namespace Core
