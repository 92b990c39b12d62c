#pragma once
#include "core/session/mirror.h"
#include "game/account/player_service.h"
#include "game/changes.h"

namespace Services {

class PlayerService : public IPlayerService, public Engine::Owner {
public:
    // With the id of a player who is still signed in it begins to load at once.
    explicit PlayerService(const QString& storedPlayerId);

    Engine::Stream<Models::Summary::PlayerSummary> PlayerSummaryModel() const override { return playerSummaryModel; }
    Engine::Stream<Models::Profile::PlayerProfile> PlayerProfileModel() const override { return playerProfileModel; }
    Engine::Stream<QList<Models::Skills::Skill>> PlayerSkillsModel() const override { return playerSkillsModel; }
    QString CurrentPlayerID() const override { return currentPlayerID; }
    int CurrentPlayerLevel() const override { return currentPlayerLevel; }

    Engine::Task<SkillsResponse> GetSkills(QString playerID, Engine::CancellationToken token) override;
    Engine::Task<SkillsResponse> GetSkills(Engine::CancellationToken token) override;
    Engine::Task<BuySkillResponse> BuySkill(QString name, Engine::CancellationToken token) override;
    Engine::Task<ProfileResponse> GetCurrentPlayerProfile(Engine::CancellationToken token) override;
    Engine::Task<ProfileResponse> GetPlayerProfileByID(QString playerID, Engine::CancellationToken token) override;
    Engine::Task<ProfileResponse> GetPlayerProfileByIDWithoutAvatar(QString playerID,
                                                                    Engine::CancellationToken token) override;
    Engine::Task<SummaryResponse> GetPlayerSummary(Engine::CancellationToken token) override;
    Engine::Task<RefillResponse> PlayerCashRefill(qint64 coins, Engine::CancellationToken token) override;
    Engine::Task<HttpResponse<>> PlayerBoostRent(qint32 duration, Engine::CancellationToken token) override;
    Engine::Task<UpdateResponse> PlayerProfileUpdate(Player::ProfilePart name, Player::ProfilePart country,
                                                     Engine::CancellationToken token) override;
    Engine::Task<UpdateResponse> PlayerProfileUpdate(Player::ProfilePart name, Player::ProfilePart country,
                                                     Player::ProfilePart avatar,
                                                     Engine::CancellationToken token) override;
    Engine::Task<UpdateResponse> PlayerAvatarProfileUpdate(QString avatarID, Engine::CancellationToken token) override;
    Engine::Task<CostResponse> GetPlayerUpdateCost(Engine::CancellationToken token) override;
    Engine::Task<ContextualsResponse> GetContextualsCost(Engine::CancellationToken token) override;
    Engine::Task<BadWordsResponse> CheckForBadWords(QString word, Engine::CancellationToken token) override;
    Engine::Task<CompletedResponse> GetPlayerProfileCompleted(Engine::CancellationToken token) override;
    Engine::Task<HttpResponse<>> PostPlayerProfileCompleted(Engine::CancellationToken token) override;
    Engine::Task<> UpdateBalance(Engine::CancellationToken token) override;
    std::function<void(const Models::Summary::PlayerBalance&)> BalanceTeller() override;
    Engine::Task<> UpdateProfile(Engine::CancellationToken token) override;
    Engine::Task<> MockBalance(std::optional<qint64> coins, std::optional<qint64> cash, std::optional<qint64> influence,
                               Engine::CancellationToken token) override;
    Engine::Task<> LogLevel() override;
    void HookIntoEvents(Game&) override {}

private:
    BackendCalls::Refresh skills();
    Engine::Task<UpdateResponse> updateProfile(QString fields, QByteArray body,
                                               std::vector<BackendCalls::Refresh> touched,
                                               Engine::CancellationToken token);
    Engine::Task<BuySkillResponse> sendBuySkill(QString name, Engine::CancellationToken token);
    Engine::Task<> UpdateCredentials(QString playerID);
    Engine::Task<SummaryResponse> fetchSummary(Engine::CancellationToken token);
    void trackCoins(const QString& player, qint64 coins);
    void reportSessionStart(const Models::Summary::PlayerSummary& summary) const;

    QString PLAYER_URL;
    QString currentPlayerID;
    int currentPlayerLevel = 0;
    QString PlayerName;
    Engine::DateTime JoinDate;
    std::optional<std::pair<QString, qint64>> lastCoins;  // whose, and how many
    BackendCalls::Mirror<Models::Summary::PlayerSummary> playerSummaryModel{&IPlayerService::GetPlayerSummary,
                                                                            Holds::Money | Holds::Level | Holds::Rent};
    BackendCalls::Mirror<Models::Profile::PlayerProfile> playerProfileModel{
        &IPlayerService::GetCurrentPlayerProfile, Holds::Profile | Holds::Level | Holds::Shares};
    BackendCalls::Mirror<QList<Models::Skills::Skill>> playerSkillsModel{skills(), Holds::Skills};
};

}  // namespace Services
