#pragma once
#include "core/services/current_player.h"
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/player_profile.h"
#include "game/account/player_skills.h"
#include "game/account/player_summary.h"
#include "server/response/service_response.h"

namespace Services {

// One for each call; every failure is Unspecified and carries the backend's error.
namespace Player {

// One part of a profile as an editor holds it: always sent, but counted as a change only when it is one.
struct ProfilePart {
    bool IsChanged = false;
    QString Value;
};
}  // namespace Player

// The player's account at the backend: money, profile and skills, and what changes them.
//
// Streams give their last value to a new subscriber at once, then every later one. Calls never throw for a failed
// exchange. A call that changes something runs to its end once it was sent, whatever happens to its token. It then
// waits a moment and refreshes what it touched, also after a failure, before it returns; so the streams are up to date
// when it is done.
class IPlayerService : public virtual IService, public ICurrentPlayer {
public:
    virtual Engine::Stream<Models::Summary::PlayerSummary> PlayerSummaryModel() const = 0;
    virtual Engine::Stream<Models::Profile::PlayerProfile> PlayerProfileModel() const = 0;
    virtual Engine::Stream<QList<Models::Skills::Skill>> PlayerSkillsModel() const = 0;

    using SkillsResponse = HttpResponseWithContent<QList<Models::Skills::Skill>>;
    using BuySkillResponse = HttpResponseWithContent<Models::Skills::PostBuySkillResponse>;
    using ProfileResponse = HttpResponseWithContent<Models::Profile::PlayerProfile>;
    using SummaryResponse = HttpResponseWithContent<Models::Summary::PlayerSummary>;
    using RefillResponse = HttpResponseWithContent<Models::Summary::PlayerBalance>;
    using UpdateResponse = HttpResponse<>;
    using CostResponse = HttpResponseWithContent<Models::Profile::Update::UpdateCost>;
    using ContextualsResponse = HttpResponseWithContent<Models::Profile::Update::Cost>;
    using BadWordsResponse = HttpResponseWithContent<bool>;
    using CompletedResponse = HttpResponseWithContent<Models::Profile::ProfileCompletedState>;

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
    virtual Engine::Task<HttpResponse<>> PlayerBoostRent(qint32 duration, Engine::CancellationToken token) = 0;
    virtual Engine::Task<UpdateResponse> PlayerProfileUpdate(Player::ProfilePart name, Player::ProfilePart country,
                                                             Engine::CancellationToken token) = 0;
    virtual Engine::Task<UpdateResponse> PlayerProfileUpdate(Player::ProfilePart name, Player::ProfilePart country,
                                                             Player::ProfilePart avatar,
                                                             Engine::CancellationToken token) = 0;
    virtual Engine::Task<UpdateResponse> PlayerAvatarProfileUpdate(QString avatarID,
                                                                   Engine::CancellationToken token) = 0;
    virtual Engine::Task<CostResponse> GetPlayerUpdateCost(Engine::CancellationToken token) = 0;
    // Which avatars the player may choose, and what unlocks the others.
    virtual Engine::Task<ContextualsResponse> GetContextualsCost(Engine::CancellationToken token) = 0;
    // True for a text with a forbidden word.
    virtual Engine::Task<BadWordsResponse> CheckForBadWords(QString word, Engine::CancellationToken token) = 0;
    virtual Engine::Task<CompletedResponse> GetPlayerProfileCompleted(Engine::CancellationToken token) = 0;
    virtual Engine::Task<HttpResponse<>> PostPlayerProfileCompleted(Engine::CancellationToken token) = 0;

    virtual Engine::Task<> UpdateBalance(Engine::CancellationToken token) = 0;
    // For a change whose answer tells the balance: made when it is sent, called with what it told. See told_balance.h.
    virtual std::function<void(const Models::Summary::PlayerBalance&)> BalanceTeller() = 0;
    virtual Engine::Task<> UpdateProfile(Engine::CancellationToken token) = 0;
    // Fetches the summary and publishes it once more, lowered by a cost that the backend books later.
    virtual Engine::Task<> MockBalance(std::optional<qint64> coins, std::optional<qint64> cash,
                                       std::optional<qint64> influence, Engine::CancellationToken token) = 0;
};

}  // namespace Services
