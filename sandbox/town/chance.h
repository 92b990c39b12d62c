#pragma once
#include <cstdint>

// Chance that depends on nothing but its seed, so that every run and every tile draws the same town.
namespace Sandbox::Town {

using Seed = std::uint64_t;

constexpr Seed mixed(Seed seed)
{
    seed += 0x9e3779b97f4a7c15u;
    seed = (seed ^ (seed >> 30)) * 0xbf58476d1ce4e5b9u;
    seed = (seed ^ (seed >> 27)) * 0x94d049bb133111ebu;
    return seed ^ (seed >> 31);
}

constexpr Seed seedOf(Seed a, std::int64_t b, std::int64_t c = 0) { return mixed(mixed(a ^ mixed(Seed(b))) ^ Seed(c)); }

// 0 to 1, without 1.
constexpr double chance(Seed seed) { return double(mixed(seed) >> 11) / double(1ull << 53); }

// Draws one value after another.
class Dice {
public:
    explicit constexpr Dice(Seed seed) : m_state(seed) {}
    constexpr Seed next() { return m_state = mixed(m_state); }
    constexpr double roll() { return double(next() >> 11) / double(1ull << 53); }
    constexpr double between(double low, double high) { return low + (high - low) * roll(); }
    constexpr bool odds(double share) { return roll() < share; }

private:
    Seed m_state;
};

}  // namespace Sandbox::Town
