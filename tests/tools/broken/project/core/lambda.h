#pragma once

inline auto later = [](int value) -> Engine::Task<int> { co_return value; };
inline auto lost = [value = 1]() -> Engine::Task<int> { co_return value; };
