/*
 * Fetches a leaderboard of the requested type and turns the answer into the game's own types.
 * GetLeaderboard sends the request itself and keeps the raw exchange, from which it reads the
 * error body and a refusal inside a successful answer. It then sets either an error text or the
 * content made by ToLeaderboard, which passes the rankings through convert.
 */
#include "account/services/leaderboard/leaderboard_service.h"

#include "core/balance/balance_transformations.h"
#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"
#include "server/models/leaderboards.h"

namespace Account {
namespace {

using Answer = Server::ParsedHttpResponse<Server::Leaderboards::Leaderboard, Server::Leaderboards::Response>;

Game::Leaderboards::Ranking convert(const Server::Leaderboards::Ranking& w)
{
    // A ranking without a player still gives an entry, with a default player, so its rank and
    // score are not lost.
    Game::Leaderboards::Player player{w.Player.value_or(Server::Leaderboards::Player())};
    player.Avatar = Core::AvatarUrlNormalizer::Normalize(player.Avatar);
    return {player, w.PreviousRank, w.Rank, w.Score};
}

std::optional<Game::Leaderboards::Leaderboard>
ToLeaderboard(const std::optional<Server::Leaderboards::Leaderboard>& board)
{
    if (!board)
        return Core::Conversion::failed("Leaderboard content is null");
    Game::Leaderboards::Leaderboard made;
    made.LastLbCountTime = board->LastLbCountTime;
    made.NextLbExpectedTime = board->NextLbExpectedTime;
    // Position and ranking may each be absent; they then keep their defaults and the board still
    // counts as valid.
    if (board->PlayerPosition)
        made.PlayerPosition = convert(*board->PlayerPosition);
    if (board->Ranking)
        made.Ranking = Core::Conversion::each(*board->Ranking, convert);
    made.Type = board->Type;
    made.Unit = board->Unit;
    return made;
}

// Tests for null, not for empty: a message that is present but empty is kept as it is.
QString orElse(const QString& message, const QString& otherwise) { return message.isNull() ? otherwise : message; }

}  // namespace

LeaderboardService::LeaderboardService()
    : LEADERBOARDS(Core::BackendCalls::address(&Server::ServerConnectionConfig::LEADERBOARDS))
{
    // The service is constructed all the same; this only leaves a trace of the missing config.
    if (!Core::GameSession::Configuration
        || !Core::GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>())
        Engine::Log::error(
            "Failed to create a LeaderboardService properly due to ServerConnectionConfig config not found");
}

Engine::Task<Game::ILeaderboardService::LeaderboardResponse>
LeaderboardService::GetLeaderboard(TypeParameter type, Engine::CancellationToken token)
{
    const QString address = LEADERBOARDS + QStringLiteral("/qev/api/v1.0/player_position?type=");
    const auto exchange = co_await Core::GameSession::ServerConnection
                              ->CreateGet<Server::Leaderboards::Leaderboard, Server::Leaderboards::Response>(
                                  address + Engine::percentEncoded(type.Value), token)
                              ->Send();
    LeaderboardResponse result(*exchange);
    // Null when the exchange is of another type, which each branch below allows for.
    const auto* const answer = dynamic_cast<const Answer*>(exchange.get());
    if (!result.HasNoErrors()) {
        result.SetError(Server::CallError::Unspecified, orElse(answer && answer->Error ? answer->Error->Msg : QString(),
                                                               QStringLiteral("No error response received")));
    } else if (answer && answer->Content && !answer->Content->Result.isNull()) {
        // An exchange without errors can still carry a refusal: a Result that isn't null marks
        // one, and Msg explains it.
        result.SetError(Server::CallError::Unspecified,
                        orElse(answer->Content->Msg, QStringLiteral("No error message received")));
    } else {
        // Without content ToLeaderboard reports a failure, so a missing answer doesn't pass for an
        // empty board.
        result.SetContent(ToLeaderboard(answer ? answer->Content : std::nullopt));
    }
    co_return result;
}

}  // namespace Account
