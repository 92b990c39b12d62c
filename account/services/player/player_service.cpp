/*
 * Reads and changes the signed-in player's data and keeps profile, summary and skills in mirrors.
 * New credentials set currentPlayerID, which the profile and summary requests read, and load the
 * mirrors in a fixed order. Changes such as BuySkill or PlayerCashRefill go through
 * BackendCalls::change, which is given a key, the call to send and the refreshes that bring the
 * mirrors up to date. A summary that is taken over with a balance also passes trackCoins, which
 * raises coin differences as spending events.
 */
#include "account/services/player/player_service.h"

#include "account/services/player/player_transformations.h"
#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/utils/lookup.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "engine/text/addresses.h"
#include "game/account/quests_service.h"
#include "game/account/spending_events.h"
#include "game/account/told_balance.h"
#include "platform/analytics/analytics_catalogue.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/attribution_sdk.h"

using Platform::AnalyticsLogger;
using Platform::AnalyticsValue;

namespace Account {
namespace {

// Used as the Wait of PlayerBoostRent: a refresh that came at once could read a balance from
// before the boost was booked.
constexpr double SECONDS_TO_BOOK_BOOST = 0.4;
// Shared by the key in BuySkill and by forgetKept in GetSkills. The two must match, or kept
// purchases would not be released when the skills are loaded.
constexpr const char* SKILL = "skill";

// The answer is a text; a plain boolean reads the same.
std::optional<bool> readVerdict(const std::optional<Engine::JsonValue>& body)
{
    // Lowering the case lets True and TRUE count. A missing body becomes an empty text and so
    // gives no verdict.
    const QString text = body ? body->toText().toLower() : QString();
    if (text != QLatin1String("true") && text != QLatin1String("false"))
        return std::nullopt;
    return text == QLatin1String("true");
}

}  // namespace

PlayerService::PlayerService(const QString& storedPlayerId)
    : PLAYER_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PLAYER_URL))
{
    // Copies the latest profile into plain fields; reportSessionStart takes the name and the join
    // date from there.
    playerProfileModel
        .Subscribe([this](const Game::Profile::PlayerProfile& profile) {
            currentPlayerLevel = profile.Level;
            PlayerName = profile.Name;
            JoinDate = profile.JoinDate;
        })
        .until(this);
    // first lets a single summary through, so the session is reported once, however often the
    // balance is refreshed later.
    Engine::first(PlayerSummaryModel())
        .subscribe([this](const Game::PlayerSummary& summary) { reportSessionStart(summary); })
        .until(this);
    Core::GameSession::OnCredentialsChanged().add(
        Engine::guard(this, [this](const Core::GameSession::CredentialsEventArgs& credentials) {
            updateCredentials(credentials.PlayerID);
        }));
    // A stored id starts the loading without waiting for a sign-in; with none, it starts at
    // OnCredentialsChanged.
    if (!storedPlayerId.isEmpty())
        updateCredentials(storedPlayerId);
}

Engine::Task<> PlayerService::updateCredentials(QString playerID)
{
    // Set before the check, so that an empty id also clears the former player.
    currentPlayerID = playerID;
    if (playerID.isEmpty())
        co_return;
    AnalyticsLogger::SetUserID(playerID);
    // In this order; what fails is loaded again by itself.
    const std::array later{playerSummaryModel.TakeHold(), playerSkillsModel.TakeHold()};
    // The profile goes first because the first summary sets off reportSessionStart, which reads
    // PlayerName and JoinDate. A failed profile response is ignored and doesn't keep the summary
    // and the skills from loading.
    std::ignore = co_await GetCurrentPlayerProfile({});
    // Awaiting both makes the holds above, which end with this coroutine, outlast the two loads.
    co_await Engine::whenAll(GetPlayerSummary({}), GetSkills({}));
}

void PlayerService::reportSessionStart(const Game::PlayerSummary& summary) const
{
    using Platform::EventParams;
    // A summary may come without a balance; cash and coins are then reported as absent rather than
    // as 0.
    const auto& balance = summary.Balance;
    AnalyticsLogger::LogEvent(Platform::Events::SESSION_START,
                              {{EventParams::PLAYER_NAME, PlayerName},
                               {EventParams::ID, currentPlayerID},
                               {EventParams::JOIN_DATE, JoinDate.toString()},
                               {EventParams::CURRENT_LEVEL, summary.Level},
                               {EventParams::CURRENT_CASH, balance ? AnalyticsValue(balance->Cash) : std::nullopt},
                               {EventParams::CURRENT_COINS, balance ? AnalyticsValue(balance->Coins) : std::nullopt},
                               {EventParams::CURRENT_EMPIRE_VALUE, summary.PropertyValue}});
    auto& attribution = Platform::AttributionSdk::Instance();
    Engine::OrderedMap<QString> login;
    login.insert(QStringLiteral("af_customer_user_id"), currentPlayerID);
    attribution.LogEvent(QStringLiteral("af_login"), login);
    attribution.SetCustomerUserId(currentPlayerID);
    AnalyticsLogger::SetUserID(currentPlayerID);
}

// Takes the level from a newly requested summary, not from the mirrored one, which may still show
// the level before the rise. If the response has no content, the event is logged all the same,
// without a level.
Engine::Task<> PlayerService::LogLevel()
{
    using Platform::EventParams;
    // The session has the new player's token already: the id of whoever played before does not fit it.
    currentPlayerID = Core::BackendCalls::callingPlayer().value();
    const SummaryResponse summary = co_await GetPlayerSummary({});
    const auto level = summary.Content ? std::optional(summary.Content->Level) : std::nullopt;
    AnalyticsLogger::LogEvent(Platform::Events::LEVEL_UP_PLAYER,
                              {{EventParams::LEVEL_EARNED, level}, {EventParams::COINS_EARNED, 0}});
}

// ---- Reading ----

Engine::Task<Game::IPlayerService::SkillsResponse> PlayerService::GetSkills(QString playerID,
                                                                            Engine::CancellationToken token)
{
    // These skills go to the caller alone and not into playerSkillsModel, which belongs to the
    // current player.
    return Core::BackendCalls::get<SkillsResponse>(PLAYER_URL + QStringLiteral("/player/")
                                                       + Engine::percentEncoded(playerID) + QStringLiteral("/skills"),
                                                   token, ModelTransformations::ToSkills);
}

Engine::Task<Game::IPlayerService::SkillsResponse> PlayerService::GetSkills(Engine::CancellationToken token)
{
    const SkillsResponse response = co_await playerSkillsModel.Keep(Core::BackendCalls::get<SkillsResponse>(
        PLAYER_URL + QStringLiteral("/skills"), token, ModelTransformations::ToSkills));
    // Fresh skills carry the new levels, so purchases kept by BuySkill can be let go. After a
    // failure they stay kept, since the old skills are still on show.
    if (response.HasNoErrors())
        Core::BackendCalls::forgetKept(SKILL);
    co_return response;
}

Engine::Task<Game::IPlayerService::ProfileResponse> PlayerService::GetPlayerProfileByID(QString playerID,
                                                                                        Engine::CancellationToken token)
{
    return Core::BackendCalls::get<ProfileResponse>(PLAYER_URL + QStringLiteral("/profile/")
                                                        + Engine::percentEncoded(playerID),
                                                    token, ModelTransformations::ToProfile);
}

Engine::Task<Game::IPlayerService::ProfileResponse>
PlayerService::GetPlayerProfileByIDWithoutAvatar(QString playerID, Engine::CancellationToken token)
{
    return GetPlayerProfileByID(playerID, token);
}

Engine::Task<Game::IPlayerService::ProfileResponse>
PlayerService::GetCurrentPlayerProfile(Engine::CancellationToken token)
{
    // Loads by currentPlayerID as it is at the time of the call. The mirror's subscriber in the
    // constructor then updates level, name and join date.
    return playerProfileModel.Keep(GetPlayerProfileByID(currentPlayerID, token));
}

Engine::Task<Game::IPlayerService::SummaryResponse> PlayerService::GetPlayerSummary(Engine::CancellationToken token)
{
    // Only what is taken over: an answer that is out of date would count as spending.
    const auto take = [this, player = currentPlayerID](const Game::PlayerSummary& summary) {
        // A summary without a balance leaves lastCoins alone, so the next difference is counted
        // from the last known balance.
        if (summary.Balance)
            trackCoins(player, summary.Balance->Coins);
        return summary;
    };
    // The id in the address and the one captured by take are both read now. If the player changes
    // while the request runs, the coins are still tracked under the id they were asked for.
    return playerSummaryModel.Keep(
        Core::BackendCalls::get<SummaryResponse>(PLAYER_URL + QStringLiteral("/?playerId=")
                                                     + Engine::percentEncoded(currentPlayerID),
                                                 token, ModelTransformations::ToSummary),
        take);
}

void PlayerService::trackCoins(const QString& player, qint64 coins)
{
    // exchange stores the new pair and returns the old one. A player going from 500 to 350 coins
    // raises -150, and an unchanged balance raises 0. The first balance of all, or the first after
    // a change of player, raises nothing and only sets the starting point.
    const auto last = std::exchange(lastCoins, std::pair(player, coins));
    if (last && last->first == player)
        Game::SpendingEvents::CoinsBalanceDidChange().raise(coins - last->second);
}

Engine::Task<Game::IPlayerService::CostResponse> PlayerService::GetPlayerUpdateCost(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<CostResponse>(
        PLAYER_URL + QStringLiteral("/v2/profile/update/cost?field=geoInfo&field=name&field=photo&field=avatar"), token,
        ModelTransformations::ToCost);
}

Engine::Task<Game::IPlayerService::ContextualsResponse>
PlayerService::GetContextualsCost(Engine::CancellationToken token)
{
    // Asks about the same four fields as GetPlayerUpdateCost, but at the address without v2, whose
    // answer is read by ToContextual.
    return Core::BackendCalls::get<ContextualsResponse>(
        PLAYER_URL + QStringLiteral("/profile/update/cost?field=geoInfo&field=name&field=photo&field=avatar"), token,
        ModelTransformations::ToContextual);
}

Engine::Task<Game::IPlayerService::BadWordsResponse> PlayerService::CheckForBadWords(QString word,
                                                                                     Engine::CancellationToken token)
{
    BadWordsResponse response = co_await Core::BackendCalls::post<BadWordsResponse>(
        PLAYER_URL + QStringLiteral("/validate/bad-words"), Engine::writeJson(word), token, readVerdict);
    // Has to come before the default below, which would hide that no verdict was read. An answer
    // of "maybe" ends as false with IsContentParsingError set.
    if (response.HasNoErrors() && !response.Content)
        response.IsContentParsingError = true;
    // Content is filled in even after an error, so false tells something about the word only once
    // the errors have been checked.
    response.Content = response.Content.value_or(false);
    co_return response;
}

Engine::Task<Game::IPlayerService::CompletedResponse>
PlayerService::GetPlayerProfileCompleted(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<CompletedResponse>(PLAYER_URL + QStringLiteral("/profile/completed"), token,
                                                      ModelTransformations::ToGetProfileCompletedState);
}

// ---- Changing ----

Engine::Task<Game::IPlayerService::BuySkillResponse> PlayerService::BuySkill(QString name,
                                                                             Engine::CancellationToken token)
{
    // The level makes the key differ from purchase to purchase: the same skill at level 2 and at
    // level 3 gives two different changes. Skills that are not loaded yet, or an unknown name,
    // count as level 0.
    const auto skill = playerSkillsModel.HasValue()
                           ? Core::firstWith(playerSkillsModel.Value(), &Game::Skill::Name, name)
                           : std::nullopt;
    // With Keep::Success a purchase that went through stays kept until GetSkills calls forgetKept;
    // the refresh made by skills() leads there.
    return Core::BackendCalls::change(
        {SKILL, name, skill ? skill->Level : 0}, token, [&](auto sure) { return sendBuySkill(name, sure); },
        // A skill is not offered again before its next price is known.
        {.Steps = {{Core::BackendCalls::soon(&IPlayerService::UpdateBalance), skills(),
                    Core::BackendCalls::soon(&IPlayerService::UpdateProfile)}},
         .Touched = Game::Touches::BuySkill},
        Core::BackendCalls::Keep::Success);
}

Engine::Task<Game::IPlayerService::BuySkillResponse> PlayerService::sendBuySkill(QString name,
                                                                                 Engine::CancellationToken token)
{
    const BuySkillResponse response = co_await Core::BackendCalls::post<BuySkillResponse>(
        PLAYER_URL + QStringLiteral("/skills/buy"), Engine::writeJson(Server::Skills::PostBuySkillBody{name}), token,
        ModelTransformations::ToBuySkillResponse);
    Engine::MainLoop::guarded("who listens to bought skills", [&] { Game::SpendingEvents::BoughtSkill().raise(name); });
    co_return response;
}

Engine::Task<Game::IPlayerService::RefillResponse> PlayerService::PlayerCashRefill(qint64 coins,
                                                                                   Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        // The answer to a refill is itself a balance, read by ToBalance. The steps below still
        // load the whole summary, which is how trackCoins learns of the coins spent.
        return Game::withToldBalance(Core::BackendCalls::post<RefillResponse>(
            PLAYER_URL + QStringLiteral("/refill"), Engine::writeJson(Server::PostRefill{coins}), sure,
            ModelTransformations::ToBalance));
    };
    // The amount is part of the key, so refills for 100 and for 200 coins are different changes.
    return Core::BackendCalls::change(
        {"refill", coins}, token, send,
        {.Steps = {{&IPlayerService::UpdateBalance, &Game::IQuestsService::GetBeginnerTasks}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::RefillCash});
}

Engine::Task<Server::HttpResponse<>> PlayerService::PlayerBoostRent(qint32 duration, Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<Server::HttpResponse<>>(PLAYER_URL + QStringLiteral("/boost"),
                                                                Engine::writeJson(Server::PostBoost{duration}), sure);
    };
    return Core::BackendCalls::change({"boost", duration}, token, send,
                                      {.Wait = SECONDS_TO_BOOK_BOOST,
                                       .Steps = {{&IPlayerService::UpdateBalance, &IPlayerService::UpdateProfile,
                                                  &Game::IQuestsService::GetBeginnerTasks}},
                                       .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                       .Touched = Game::Touches::BoostRent});
}

Engine::Task<Game::IPlayerService::UpdateResponse>
PlayerService::PlayerProfileUpdate(Game::ProfilePart name, Game::ProfilePart country, Engine::CancellationToken token)
{
    return PlayerProfileUpdate(name, country, {}, token);
}

Engine::Task<Game::IPlayerService::UpdateResponse> PlayerService::PlayerProfileUpdate(Game::ProfilePart name,
                                                                                      Game::ProfilePart country,
                                                                                      Game::ProfilePart avatar,
                                                                                      Engine::CancellationToken token)
{
    // The body holds all three values whether changed or not, and these fields name the changed
    // ones. A new name and avatar give &field=name&field=avatar, so the address ends in
    // /profile/update?&field=name&field=avatar.
    QString fields;
    if (country.IsChanged)
        fields += QStringLiteral("&field=geoInfo");
    if (name.IsChanged)
        fields += QStringLiteral("&field=name");
    if (avatar.IsChanged)
        fields += QStringLiteral("&field=avatar");
    const Server::Profile::Update::UpdateProfile body{
        name.Value, Server::Profile::Update::ProfileGeoInfo{country.Value}, avatar.Value};
    // The balance is refreshed along with the profile, as such a change can have a price;
    // GetPlayerUpdateCost asks for it.
    return updateProfile(fields, Engine::writeJson(body),
                         {&IPlayerService::UpdateProfile, Core::BackendCalls::soon(&IPlayerService::UpdateBalance)},
                         token);
}

Engine::Task<Game::IPlayerService::UpdateResponse>
PlayerService::PlayerAvatarProfileUpdate(QString avatarID, Engine::CancellationToken token)
{
    // The single field needs no leading &, as updateProfile puts the question mark before it. Here
    // only the profile is refreshed, not the balance.
    return updateProfile(QStringLiteral("field=avatar"),
                         Engine::writeJson(Server::Profile::Update::ProfileAvatar{avatarID}),
                         {&IPlayerService::UpdateProfile}, token);
}

// Common end of the profile changes: the callers choose the fields, the body and the refreshes,
// which form a single step.
Engine::Task<Game::IPlayerService::UpdateResponse>
PlayerService::updateProfile(QString fields, QByteArray body, std::vector<Core::BackendCalls::Refresh> touched,
                             Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<UpdateResponse>(PLAYER_URL + QStringLiteral("/profile/update?") + fields, body,
                                                        sure);
    };
    // The body is in the key because the fields alone don't tell two changes apart: renaming to A
    // and then to B has the same fields but another body.
    return Core::BackendCalls::change({"profile", fields, QString::fromUtf8(body)}, token, send,
                                      {.Steps = {touched}, .Touched = Game::Touches::UpdateProfile});
}

// Can set the completed state but not take it back, as the body is fixed to true. No mirror is
// refreshed; GetPlayerProfileCompleted asks the backend for the state at each call.
Engine::Task<Server::HttpResponse<>> PlayerService::PostPlayerProfileCompleted(Engine::CancellationToken token)
{
    return Core::BackendCalls::outcome<Server::HttpResponse<>>(Core::GameSession::ServerConnection->CreatePut(
        PLAYER_URL + QStringLiteral("/profile/completed"),
        Engine::writeJson(Server::Profile::ProfileCompletedState{true}), token.asOfNow()));
}

// ---- Refreshing ----

Core::BackendCalls::Refresh PlayerService::skills()
{
    // GetSkills is overloaded, and the lambda picks the overload that fills playerSkillsModel; the
    // one with a player id would leave the mirror as it is.
    return [this] { return GetSkills({}); };
}

Engine::Task<> PlayerService::UpdateBalance(Engine::CancellationToken token)
{
    // The balance is part of the summary, so the whole summary is loaded. The response can be
    // dropped because the result arrives through the mirror.
    std::ignore = co_await GetPlayerSummary(token);
}

// Makes a callback that puts a balance learnt elsewhere into the mirrored summary without a
// request. Only Balance is replaced; the level and the other values stay as they were loaded.
std::function<void(const Game::PlayerBalance&)> PlayerService::BalanceTeller()
{
    const auto take = [this, tell = playerSummaryModel.Word()](const Game::PlayerBalance& balance) {
        // Before the first summary there is nothing to put the balance into, so it is dropped; the
        // summary will bring its own.
        if (!playerSummaryModel.HasValue())
            return;
        Game::PlayerSummary summary = playerSummaryModel.Value();
        summary.Balance = balance;
        // trackCoins is not called here, so lastCoins stays at the last loaded summary. With 500
        // there and 350 told now, it is the next GetPlayerSummary with 350 that raises -150.
        tell(summary);
    };
    return Engine::guard(this, take);
}

Engine::Task<> PlayerService::UpdateProfile(Engine::CancellationToken token)
{
    std::ignore = co_await GetCurrentPlayerProfile(token);
}

Engine::Task<> PlayerService::MockBalance(std::optional<qint64> coins, std::optional<qint64> cash,
                                          std::optional<qint64> influence, Engine::CancellationToken)
{
    // Starts from the backend's numbers, not from the mirror's, so that repeated calls don't add
    // up: with 500 coins at the backend, two calls with 100 both end at 400.
    const SummaryResponse response = co_await GetPlayerSummary({});
    if (!response.Content || !response.Content->Balance)
        co_return;
    Game::PlayerSummary lowered = *response.Content;
    // An amount that is left out subtracts 0: with 500 coins and 200 given for coins alone, coins
    // become 300 while cash and influence keep their values.
    lowered.Balance->Coins -= coins.value_or(0);
    lowered.Balance->Cash -= cash.value_or(0);
    lowered.Balance->Influence -= influence.value_or(0);
    // Changes the mirror alone and sends nothing to the backend, so the next summary that is
    // loaded replaces the lowered numbers.
    playerSummaryModel.Assume(lowered);
}

}  // namespace Account
