/*
 * Keeps entries until their date passes, then drops them or, while somebody else holds them, gives
 * them another period. One timer serves the whole cache: arm sets it to the earliest date, and
 * sweep expires what is due and arms it again. Lookups check the date themselves as well. UrlCache
 * adds a list of patterns that callers can ask before they store something.
 */
#include "core/cache/object_cache.h"

#include "engine/async/clock.h"
#include "engine/text/logging.h"

namespace Core {
namespace {

// When an entry expired before its timer was set.
constexpr double LATE_SWEEP_SECONDS = 0.5;

Engine::DateTime now()
{
    return Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc);
}

}  // namespace

ObjectCache::ObjectCache(int size, std::optional<Engine::TimeSpan> ttl) : Size(size), TTL(ttl) {}

// The timer's callback uses this object, so it must not fire after the cache is gone.
ObjectCache::~ObjectCache() { timer.cancel(); }

std::optional<Engine::DateTime> ObjectCache::expiry() const { return TTL ? std::optional(now() + *TTL) : std::nullopt; }

void ObjectCache::PutIntoCache(const QString& url, const std::shared_ptr<Cachable>& input)
{
    if (!input || url.isEmpty() || Contains(url) || IsFull())
        return;
    // Written into the caller's own object, not a copy. Without a time-to-live the date stays
    // empty, and arm passes the entry over.
    input->Date = expiry();
    cachedData.insert(url, input);
    arm();
}

std::shared_ptr<Cachable> ObjectCache::find(const QString& url)
{
    const auto* const entry = cachedData.find(url);
    // The timer may be late, as after a while in the background: what is in use is still there.
    if (entry && !(*entry)->DoesNotAutoExpire() && *(*entry)->Date < now())
        ExpireCacheData(url);
    // Looked up afresh, because ExpireCacheData may have removed the entry that the pointer above
    // led to.
    return cachedData.value(url);
}

void ObjectCache::ExpireCacheData(const QString& url)
{
    const auto* const entry = cachedData.find(url);
    if (!entry)
        return;
    // The cache's own pointer counts as one, so 2 means a holder outside. The timer stays as it
    // is: if it then fires too early, sweep finds nothing due and arms it again.
    if (entry->use_count() > 1)
        (*entry)->Date = expiry();
    else
        cachedData.remove(url);
}

void ObjectCache::sweep()
{
    // Collected first, as removing entries would change the map under the loop.
    QStringList expired;
    for (const auto& [url, entry] : cachedData) {
        if (entry->Date && *entry->Date <= now())
            expired += url;
    }
    for (const QString& url : std::as_const(expired))
        ExpireCacheData(url);
    arm();
}

void ObjectCache::arm()
{
    timer.cancel();
    std::optional<Engine::DateTime> earliest;
    for (const auto& [url, entry] : cachedData) {
        if (entry->Date && (!earliest || *entry->Date < *earliest))
            earliest = entry->Date;
    }
    if (!earliest)
        return;
    const double left = (*earliest - now()).totalSeconds();
    // An entry due in 90 seconds gives a delay of 90; one already past would give zero or less,
    // and waits 0.5 instead.
    timer = Engine::MainLoop::instance().after(left < 0.001 ? LATE_SWEEP_SECONDS : left, [this] { sweep(); });
}

void ObjectCache::reportType(const QString& name) { Engine::Log::error("Cache not in provided type {0}", name); }

void UrlCache::AddRule(const QRegularExpression& rule)
{
    // Regular expressions are equal when both pattern and options are.
    if (rules.contains(rule))
        Engine::Log::error("Could not add url cache rule: duplicate rule {0}", rule.pattern());
    else
        rules += rule;
}

bool UrlCache::MatchRules(const QString& text) const
{
    return std::any_of(rules.begin(), rules.end(), [&](const auto& rule) { return rule.match(text).hasMatch(); });
}

}  // namespace Core
