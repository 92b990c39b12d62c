#include "core/services/time_service.h"

#include "core/session/game_session.h"
#include "engine/async/clock.h"
#include "server/config/server_connection_config.h"
#include "server/models/server_time.h"
#include "server/response/service_response.h"

#include <cmath>

namespace Services {
namespace {

constexpr double TICKS_PER_SECOND = 10'000'000;

}  // namespace

TimeService::TimeService()
{
    if (const auto* const config = GameSession::Configuration->GetConfig<Config::ServerConnectionConfig>())
        TIME_URL = config->TIME_URL;
}

Engine::Task<> TimeService::UpdateTime(Engine::CancellationToken token)
{
    using Answer = Server::Models::Configs::ServerTime;
    const auto request = GameSession::ServerConnection->CreateGet<Answer>(TIME_URL + QStringLiteral("/now"), token);
    const qint64 asked = Engine::Clock::instance().utcTicks();
    const auto response = co_await request->Send();
    const auto* const answer = Server::parsed<Answer>(*response);
    if (!answer || !answer->HasNoErrors() || !answer->Content || answer->Content->Now == Engine::DateTime())
        co_return;
    // A time that names no zone is UTC.
    const Engine::DateTime told = answer->Content->Now;
    const Engine::DateTime now =
        told.kind() == Engine::DateKind::Unspecified ? told.as(Engine::DateKind::Utc) : told.toUtc();
    // It was right at some moment between the question and the answer, which may have been long in coming.
    const qint64 nearest = std::clamp(now.ticks(), asked, std::max(asked, Engine::Clock::instance().utcTicks()));
    delta = double(now.ticks() - nearest) / TICKS_PER_SECOND;
    isSynchronized = true;
}

Engine::DateTime TimeService::UtcNow()
{
    const qint64 offset = std::abs(delta) >= 1 ? qint64(delta * TICKS_PER_SECOND) : 0;
    return Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks() + offset, Engine::DateKind::Utc);
}

}  // namespace Services
