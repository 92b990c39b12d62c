#pragma once
#include "engine/text/date_time.h"

#include <algorithm>
#include <optional>
#include <utility>

namespace Core {

// Base of everything that a cache holds. Whoever shows an entry for long acquires it and releases it when done: an
// entry in use stays in the cache beyond its time. Its object lives in any case until the last one who holds it lets
// go.
class Cachable {
public:
    virtual ~Cachable() = default;

    std::optional<Engine::DateTime> Date;  // when it expires; none: never by time
    bool DoesNotAutoExpire() const { return !Date; }

    int ReferenceCount() const { return referenceCount; }
    bool IsFree() const { return referenceCount < 1; }
    void Aquire() { ++referenceCount; }  // sic
    void Release() { referenceCount = std::max(0, referenceCount - 1); }

private:
    int referenceCount = 0;
};

template <class T>
class CacheData : public Cachable {
public:
    explicit CacheData(T object) : data(std::move(object)) {}
    const T& Data() const { return data; }

private:
    T data;
};

}  // namespace Core
