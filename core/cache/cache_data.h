#pragma once
#include "engine/text/date_time.h"

#include <optional>
#include <utility>

namespace Core {

// Base of everything that a cache holds.
class Cachable {
public:
    virtual ~Cachable() = default;

    std::optional<Engine::DateTime> Date;  // when it expires; none: never by time
    bool DoesNotAutoExpire() const { return !Date; }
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
