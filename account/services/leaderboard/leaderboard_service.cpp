#include "account/services/leaderboard/leaderboard_service.h"

#include "core/balance/balance_transformations.h"
#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/leaderboards.h"

namespace Services {
namespace {

namespace Wire = Server::Models::Leaderboards;
using Answer = Server::Response::HttpResponse<Wire::Leaderboard, Wire::Response>;

Models::Leaderboards::Ranking convert(const Wire::Ranking& w)
{
    Models::Leaderboards::Player player{w.Player.value_or(Wire::Player())};
    player.Avatar = AvatarUrlNormalizer::Normalize(player.Avatar);
    return {player, w.PreviousRank, w.Rank, w.Score};
}

std::optional<Models::Leaderboards::Leaderboard> ToLeaderboard(const std::optional<Wire::Leaderboard>& board)
{
    if (!board)
        return Conversion::failed("Leaderboard content is null");
    Models::Leaderboards::Leaderboard made;
    made.LastLbCountTime = board->LastLbCountTime;
    made.NextLbExpectedTime = board->NextLbExpectedTime;
    if (board->PlayerPosition)
        made.PlayerPosition = convert(*board->PlayerPosition);
    made.Ranking = Conversion::each(board->Ranking, convert);
    made.Type = board->Type;
    made.Unit = board->Unit;
    return made;
}

QString orElse(const QString& message, const QString& otherwise) { return message.isNull() ? otherwise : message; }

}  // namespace

LeaderboardService::LeaderboardService()
    : LEADERBOARDS(BackendCalls::address(&Config::ServerConnectionConfig::LEADERBOARDS))
{
    if (!GameSession::Configuration || !GameSession::Configuration->GetConfig<Config::ServerConnectionConfig>())
        qCritical("Failed to create a LeaderboardService properly due to ServerConnectionConfig config not found");
}

Engine::Task<ILeaderboardService::LeaderboardResponse>
LeaderboardService::GetLeaderboard(TypeParameter type, Engine::CancellationToken token)
{
    const QString address = LEADERBOARDS + QStringLiteral("/qev/api/v1.0/player_position?type=");
    const auto exchange =
        co_await GameSession::ServerConnection
            ->CreateGet<Wire::Leaderboard, Wire::Response>(address + Engine::percentEncoded(type.Value), token)
            ->Send();
    LeaderboardResponse result(*exchange);
    const auto* const answer = dynamic_cast<const Answer*>(exchange.get());
    if (!result.HasNoErrors()) {
        result.SetError(CallError::Unspecified, orElse(answer && answer->Error ? answer->Error->Msg : QString(),
                                                       QStringLiteral("No error response received")));
    } else if (answer && answer->Content && !answer->Content->Result.isNull()) {
        result.SetError(CallError::Unspecified,
                        orElse(answer->Content->Msg, QStringLiteral("No error message received")));
    } else {
        result.SetContent(ToLeaderboard(answer ? answer->Content : std::nullopt));
    }
    co_return result;
}

}  // namespace Services
