#include "core/services/time_service.h"

#include "core/session/game_session.h"
#include "core/session/touches.h"
#include "engine/async/clock.h"
#include "server/config/server_connection_config.h"
#include "server/models/server_time.h"
#include "server/response/service_response.h"

#include <cmath>

namespace Core {
namespace {

constexpr double TICKS_PER_SECOND = 10'000'000;
constexpr double NOTICED_SECONDS = 60;

// Counts on while the device sleeps, whoever sets its clock.
qint64 uptime() { return Engine::Clock::instance().utcTicks() - Engine::Clock::instance().beginTicks(); }

}  // namespace

TimeService::TimeService()
{
    if (const auto* const config = GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>())
        TIME_URL = config->TIME_URL;
}

Engine::Task<> TimeService::UpdateTime(Engine::CancellationToken token)
{
    using Answer = Server::Configs::ServerTime;
    const auto request = GameSession::ServerConnection->CreateGet<Answer>(TIME_URL + QStringLiteral("/now"), token);
    const qint64 asked = uptime();
    const auto response = co_await request->Send();
    const auto* const answer = Server::parsed<Answer>(*response);
    if (!answer || !answer->HasNoErrors() || !answer->Content || answer->Content->Now == Engine::DateTime())
        co_return;
    // A time that names no zone is UTC.
    const Engine::DateTime told = answer->Content->Now;
    const Engine::DateTime now =
        told.kind() == Engine::DateKind::Unspecified ? told.as(Engine::DateKind::Utc) : told.toUtc();
    // It was right at some moment between the question and the answer, which may have been long in coming. The device's
    // clock may have been set meanwhile.
    const qint64 answered = Engine::Clock::instance().utcTicks();
    const qint64 nearest = std::clamp(now.ticks(), answered - (uptime() - asked), answered);
    const Engine::DateTime believed = UtcNow();
    delta = double(now.ticks() - nearest) / TICKS_PER_SECOND;
    clockBegin = Engine::Clock::instance().beginTicks();
    isSynchronized = true;
    // What was shown so far counted as over, or as still to come, by a wrong clock.
    if (std::abs((UtcNow() - believed).totalSeconds()) >= NOTICED_SECONDS)
        BackendCalls::touch(BackendCalls::EVERYTHING);
}

Engine::DateTime TimeService::UtcNow()
{
    const Engine::Clock& clock = Engine::Clock::instance();
    const double setSince = isSynchronized ? double(clock.beginTicks() - clockBegin) / TICKS_PER_SECOND : 0;
    const double offset = delta - setSince;
    // On a clock that is ever so little ahead, things would end before the backend calls them ended.
    const bool isWrong = offset < 0 || offset >= 1;
    return Engine::DateTime::fromTicks(clock.utcTicks() + (isWrong ? qint64(offset * TICKS_PER_SECOND) : 0),
                                       Engine::DateKind::Utc);
}

}  // namespace Core
