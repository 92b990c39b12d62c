#pragma once
#include "core/session/mirror.h"
#include "game/account/player_service.h"
#include "game/changes.h"

namespace Account {

class PlayerService : public Game::IPlayerService, public Engine::Owner {
public:
    // With the id of a player who is still signed in it begins to load at once.
    explicit PlayerService(const QString& storedPlayerId);

    Engine::Stream<Game::PlayerSummary> PlayerSummaryModel() const override { return playerSummaryModel; }
    Engine::Stream<Game::Profile::PlayerProfile> PlayerProfileModel() const override { return playerProfileModel; }
    Engine::Stream<QList<Game::Skill>> PlayerSkillsModel() const override { return playerSkillsModel; }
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
    Engine::Task<Server::HttpResponse<>> PlayerBoostRent(qint32 duration, Engine::CancellationToken token) override;
    Engine::Task<UpdateResponse> PlayerProfileUpdate(Game::ProfilePart name, Game::ProfilePart country,
                                                     Engine::CancellationToken token) override;
    Engine::Task<UpdateResponse> PlayerProfileUpdate(Game::ProfilePart name, Game::ProfilePart country,
                                                     Game::ProfilePart avatar,
                                                     Engine::CancellationToken token) override;
    Engine::Task<UpdateResponse> PlayerAvatarProfileUpdate(QString avatarID, Engine::CancellationToken token) override;
    Engine::Task<CostResponse> GetPlayerUpdateCost(Engine::CancellationToken token) override;
    Engine::Task<ContextualsResponse> GetContextualsCost(Engine::CancellationToken token) override;
    Engine::Task<BadWordsResponse> CheckForBadWords(QString word, Engine::CancellationToken token) override;
    Engine::Task<CompletedResponse> GetPlayerProfileCompleted(Engine::CancellationToken token) override;
    Engine::Task<Server::HttpResponse<>> PostPlayerProfileCompleted(Engine::CancellationToken token) override;
    Engine::Task<> UpdateBalance(Engine::CancellationToken token) override;
    std::function<void(const Game::PlayerBalance&)> BalanceTeller() override;
    Engine::Task<> UpdateProfile(Engine::CancellationToken token) override;
    Engine::Task<> MockBalance(std::optional<qint64> coins, std::optional<qint64> cash, std::optional<qint64> influence,
                               Engine::CancellationToken token) override;
    Engine::Task<> LogLevel() override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    Core::BackendCalls::Refresh skills();
    Engine::Task<UpdateResponse> updateProfile(QString fields, QByteArray body,
                                               std::vector<Core::BackendCalls::Refresh> touched,
                                               Engine::CancellationToken token);
    Engine::Task<BuySkillResponse> sendBuySkill(QString name, Engine::CancellationToken token);
    Engine::Task<> updateCredentials(QString playerID);
    void trackCoins(const QString& player, qint64 coins);
    void reportSessionStart(const Game::PlayerSummary& summary) const;

    QString PLAYER_URL;
    QString currentPlayerID;
    int currentPlayerLevel = 0;
    QString PlayerName;
    Engine::DateTime JoinDate;
    std::optional<std::pair<QString, qint64>> lastCoins;  // whose, and how many
    Core::BackendCalls::Mirror<Game::PlayerSummary> playerSummaryModel{
        &IPlayerService::GetPlayerSummary, Game::Holds::Money | Game::Holds::Level | Game::Holds::Rent};
    Core::BackendCalls::Mirror<Game::Profile::PlayerProfile> playerProfileModel{
        &IPlayerService::GetCurrentPlayerProfile, Game::Holds::Profile | Game::Holds::Level | Game::Holds::Shares};
    Core::BackendCalls::Mirror<QList<Game::Skill>> playerSkillsModel{skills(), Game::Holds::Skills};
};

}  // namespace Account
