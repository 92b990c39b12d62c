#pragma once
#include "engine/reactive/stream.h"

#include <QString>

#include <optional>

// The trend that runs now, as far as it is known, for the id of a venue's category.
namespace Game::RunningTrend {

// Tells each time another category becomes the trend.
Engine::Stream<bool> turns();
bool covers(const QString& categoryId);
// 0.15 is 15 %. None for any other category.
std::optional<float> valueFor(const QString& categoryId);

}  // namespace Game::RunningTrend
