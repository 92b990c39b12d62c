#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"

#include <QHash>
#include <QString>

#include <optional>

namespace Platform {

// The player's invite link, and the links with which others invited the player. What a link says comes from outside:
// ids that are too long are ignored.
class AppLinks {
public:
    struct ReferralData {
        QString PlayerID;  // who invites
        QString CampaignID;
        static void Fields(auto& model, auto& field)
        {
            field("referrerPlayerID", model.PlayerID);
            field("campaignID", model.CampaignID);
        }
    };
    static constexpr QLatin1String CAMPAIGN_ID{"campaignID"};
    static constexpr QLatin1String REFERRER_PLAYER_ID{"referrerPlayerID"};
    static constexpr QLatin1String INVITE_LINK_PARAM{"invite_link"};
    static constexpr int MAX_ID_LENGTH = 128;
    static constexpr int MAX_CAMPAIGNS = 100;

    // Of the last link with a campaign that opened the game, in this run or before. The map confirms it to the backend.
    static inline std::optional<ReferralData> ReferralLink;
    // What the backend has answered is not sent in another run; what it has settled is forgotten at once.
    static void OnReferralAnswered(bool isSettled);
    // By the player who invites; each is made once in a run.
    static inline QHash<QString, QString> GeneratedReferralLinks;

    static void Init();
    static QString BaseInviteLink(const QString& playerId);
    // Empty when there is none to show; the log says why.
    static Engine::Task<QString> GenerateDynamicLink(QString playerId, Engine::CancellationToken ct);
    // Campaigns stay with the installation, each once; the oldest gives way when there are too many.
    static void SaveCampaignId(const QString& campaignID);
    // `expect referral PLAYER CAMPAIGN`
    static void AddFacts();

private:
    static void onLinkReceived(const QString& address);
};

}  // namespace Platform
