/*
 * Two coroutine lambdas: one returns its parameter, the other its capture.
 */
#pragma once

inline auto later = [](int value) -> Engine::Task<int> { co_return value; };
inline auto asked = [value = 1]() -> Engine::Task<int> { co_return value; };
