/*
 * Works out an agent's journey without asking the backend: its length in time, the points of its
 * line and the balance figures for it.
 */
#include "nearby/agent/agent_journey.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"

#include <cmath>

namespace Nearby::Journey {

// The speed is checked before it divides. At 2 metres per second, 5 metres take 2.5 and give 2
// seconds, 7 metres take 3.5 and give 4.
std::optional<Engine::TimeSpan> duration(double metres, qint32 metresPerSecond)
{
    if (metresPerSecond <= 0 || !std::isfinite(metres))
        return std::nullopt;
    // Halves go to the even neighbour.
    return Engine::TimeSpan::fromSeconds(double(std::nearbyint(float(metres / metresPerSecond))));
}

std::vector<Core::Coordinates> route(const Core::Coordinates& start, const Core::Coordinates& end)
{
    const double metres = Core::distanceCoordinates(start, end);
    // 12 km give 2.4, so 2 segments and one point between the ends. Below two segments the loop
    // adds nothing and only the ends remain.
    const int segments = std::isfinite(metres) ? int(std::nearbyint(metres / AGENT_PATH_SPLIT_METERS_DISTANCE)) : 0;
    std::vector points{start};
    for (int i = 1; i < segments; ++i) {
        const double part = double(float(i) / float(segments));
        points.emplace_back(std::lerp(start.Latitude, end.Latitude, part),
                            std::lerp(start.Longitude, end.Longitude, part));
    }
    points.push_back(end);
    return points;
}

Engine::Stream<Core::AgentConfig> settings()
{
    const auto known = Engine::filter(service<Core::IConfigsService>()->Configs().stream(), [](const auto& config) {
        // An empty ID list must be dropped here, since first() below needs an element.
        return config && config->Agent && !config->Agent->ID.isEmpty();
    });
    return Engine::map(known, [](const auto& config) { return config->Agent->ID.first(); });
}

}  // namespace Nearby::Journey
