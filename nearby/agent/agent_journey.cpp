#include "nearby/agent/agent_journey.h"

#include "core/session/game_session.h"
#include "ui/navigation/popup/failure.h"

#include <cmath>

namespace UI::Agent::Journey {

std::optional<Engine::TimeSpan> duration(double metres, qint32 metresPerSecond)
{
    if (metresPerSecond <= 0 || !std::isfinite(metres))
        return std::nullopt;
    // Halves go to the even neighbour.
    return Engine::TimeSpan::fromSeconds(double(std::nearbyint(float(metres / metresPerSecond))));
}

std::vector<Models::GPS::Coordinates> route(const Models::GPS::Coordinates& start, const Models::GPS::Coordinates& end)
{
    const double metres = ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates(start, end);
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

Engine::Task<std::optional<Models::Configs::AgentConfig>> settings(Engine::CancellationToken token)
{
    auto* const configService = service<Services::IConfigsService>();
    Services::BalanceConfig config = configService->Configs().value();
    if (!config) {
        const Services::BalanceResponse response = co_await configService->GetConfigs(token);
        if (hasContent(response, token))
            config = *response.Content;
    }
    if (!config || !config->Agent || config->Agent->ID.isEmpty())
        co_return std::nullopt;
    co_return config->Agent->ID.first();
}

}  // namespace UI::Agent::Journey
