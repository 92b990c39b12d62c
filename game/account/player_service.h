#pragma once
#include "core/services/current_player.h"
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/player_profile.h"
#include "game/account/player_skills.h"
#include "game/account/player_summary.h"
#include "server/response/service_response.h"

namespace Game {

// One for each call; every failure is Unspecified and carries the backend's error.

// One part of a profile as an editor holds it: always sent, but counted as a change only when it is one.
struct ProfilePart {
    bool IsChanged = false;
    QString Value;
};

// The player's account at the backend: money, profile and skills, and what changes them.
//
// Streams give their last value to a new subscriber at once, then every later one. Calls never throw for a failed
// exchange. A call that changes something runs to its end once it was sent, whatever happens to its token. It then
// waits a moment and refreshes what it touched, also after a failure, before it returns; so the streams are up to date
// when it is done.
class IPlayerService : public virtual Core::IService, public Core::ICurrentPlayer {
public:
    virtual Engine::Stream<PlayerSummary> PlayerSummaryModel() const = 0;
    virtual Engine::Stream<Profile::PlayerProfile> PlayerProfileModel() const = 0;
    virtual Engine::Stream<QList<Skill>> PlayerSkillsModel() const = 0;

    using SkillsResponse = Server::HttpResponseWithContent<QList<Skill>>;
    using BuySkillResponse = Server::HttpResponseWithContent<PostBuySkillResponse>;
    using ProfileResponse = Server::HttpResponseWithContent<Profile::PlayerProfile>;
    using SummaryResponse = Server::HttpResponseWithContent<PlayerSummary>;
    using RefillResponse = Server::HttpResponseWithContent<PlayerBalance>;
    using UpdateResponse = Server::HttpResponse<>;
    using CostResponse = Server::HttpResponseWithContent<UpdateCost>;
    using ContextualsResponse = Server::HttpResponseWithContent<Cost>;
    using BadWordsResponse = Server::HttpResponseWithContent<bool>;
    using CompletedResponse = Server::HttpResponseWithContent<Profile::ProfileCompletedState>;

    // Anybody's skills; not published.
    virtual Engine::Task<SkillsResponse> GetSkills(QString playerID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<SkillsResponse> GetSkills(Engine::CancellationToken token) = 0;
    virtual Engine::Task<BuySkillResponse> BuySkill(QString name, Engine::CancellationToken token) = 0;
    virtual Engine::Task<ProfileResponse> GetCurrentPlayerProfile(Engine::CancellationToken token) = 0;
    // Anybody's profile; not published.
    virtual Engine::Task<ProfileResponse> GetPlayerProfileByID(QString playerID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<ProfileResponse> GetPlayerProfileByIDWithoutAvatar(QString playerID,
                                                                            Engine::CancellationToken token) = 0;
    virtual Engine::Task<SummaryResponse> GetPlayerSummary(Engine::CancellationToken token) = 0;
    // Turns coins into cash.
    virtual Engine::Task<RefillResponse> PlayerCashRefill(qint64 coins, Engine::CancellationToken token) = 0;
    // The duration of one of the boost levels of the game's balance.
    virtual Engine::Task<Server::HttpResponse<>> PlayerBoostRent(qint32 duration, Engine::CancellationToken token) = 0;
    virtual Engine::Task<UpdateResponse> PlayerProfileUpdate(ProfilePart name, ProfilePart country,
                                                             Engine::CancellationToken token) = 0;
    virtual Engine::Task<UpdateResponse> PlayerProfileUpdate(ProfilePart name, ProfilePart country, ProfilePart avatar,
                                                             Engine::CancellationToken token) = 0;
    virtual Engine::Task<UpdateResponse> PlayerAvatarProfileUpdate(QString avatarID,
                                                                   Engine::CancellationToken token) = 0;
    virtual Engine::Task<CostResponse> GetPlayerUpdateCost(Engine::CancellationToken token) = 0;
    // Which avatars the player may choose, and what unlocks the others.
    virtual Engine::Task<ContextualsResponse> GetContextualsCost(Engine::CancellationToken token) = 0;
    // True for a text with a forbidden word.
    virtual Engine::Task<BadWordsResponse> CheckForBadWords(QString word, Engine::CancellationToken token) = 0;
    virtual Engine::Task<CompletedResponse> GetPlayerProfileCompleted(Engine::CancellationToken token) = 0;
    virtual Engine::Task<Server::HttpResponse<>> PostPlayerProfileCompleted(Engine::CancellationToken token) = 0;

    virtual Engine::Task<> UpdateBalance(Engine::CancellationToken token) = 0;
    // For a change whose answer tells the balance: made when it is sent, called with what it told. See told_balance.h.
    virtual std::function<void(const PlayerBalance&)> BalanceTeller() = 0;
    virtual Engine::Task<> UpdateProfile(Engine::CancellationToken token) = 0;
    // Fetches the summary and publishes it once more, lowered by a cost that the backend books later.
    virtual Engine::Task<> MockBalance(std::optional<qint64> coins, std::optional<qint64> cash,
                                       std::optional<qint64> influence, Engine::CancellationToken token) = 0;
};

}  // namespace Game
