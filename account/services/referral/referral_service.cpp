#include "account/services/referral/referral_service.h"

#include "core/balance/balance_transformations.h"
#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/logging.h"
#include "game/changes.h"
#include "server/models/referral.h"

namespace Account {
namespace {

using namespace Game::Referral;

CurrencyReward::CurrencyType currencyOf(const QString& name)
{
    if (name == QLatin1String("cash"))
        return CurrencyReward::CurrencyType::Cash;
    return name == QLatin1String("influence") ? CurrencyReward::CurrencyType::Influence
                                              : CurrencyReward::CurrencyType::Coins;
}

// A reward says what it is only by the members it has, and may be several things at once.
void sort(const Server::RewardsList& w, LinkConfirmation& into)
{
    if (!w.Currency.isEmpty() && w.Amount)
        into.CurrencyRewards += CurrencyReward{currencyOf(w.Currency), *w.Amount};
    if (!w.Skill.isEmpty() && w.Levels)
        into.SkillRewards += SkillReward{w.Skill, *w.Levels};
    if (!w.Avatar.isEmpty())
        into.AvatarRewards += AvatarReward{w.Avatar};
    if (w.Duration.isEmpty())
        return;
    const std::optional<Engine::TimeSpan> duration = Engine::TimeSpan::parseIso(w.Duration);
    if (!duration) {
        Engine::Log::error("A reward's duration cannot be read: {0}", w.Duration);
        return;
    }
    if (w.Upgrades)
        into.UpgradeCardRewards += UpgradeCardReward{*w.Upgrades, *duration};
    if (w.Uses && w.Shares)
        into.SharePrintCardRewards += SharePrintCardReward{*w.Shares, *w.Uses, *duration};
}

std::optional<LinkConfirmation> ToLinkConfirmation(const std::optional<Server::LinkConfirmation>& answer)
{
    if (!answer)
        return Core::Conversion::failed("Failed to convert LinkConfirmation model due to argument is null");
    LinkConfirmation made;
    made.CampaignID = answer->CampaignID;
    made.ReferrerPlayer = answer->ReferrerPlayer;
    if (made.ReferrerPlayer)
        made.ReferrerPlayer->Avatar = Core::AvatarUrlNormalizer::Normalize(made.ReferrerPlayer->Avatar);
    for (const Server::RewardsList& reward : answer->Rewards.value_or(QList<Server::RewardsList>()))
        sort(reward, made);
    return made;
}

}  // namespace

ReferralService::ReferralService()
    : REFERRAL_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::REFERRAL_URL))
{
}

Engine::Task<Game::IReferralService::ConfirmationResponse>
ReferralService::ReferralLinkOpen(QString referrerPlayerID, QString campaignId, Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Server::ReferralLinkOpen(campaignId, referrerPlayerID));
    const auto send = [&](auto sure) {
        return Core::BackendCalls::send<ConfirmationResponse>(
            Core::GameSession::ServerConnection->CreatePut<Server::LinkConfirmation>(
                REFERRAL_URL + QStringLiteral("/link/open"), body, sure),
            ToLinkConfirmation);
    };
    ConfirmationResponse response = co_await Core::BackendCalls::change(
        Core::BackendCalls::ANEW, token, send, {.Wait = 0, .Touched = Game::Touches::ConfirmInvitation});
    const bool isExpired = response.Error && response.Error->Subcode == QLatin1String("LINK_EXPIRED");
    if (!response.HasNoErrors() && isExpired)
        response.ErrorCode = Game::ReferralLinkConfirmationError::LinkExpired;
    co_return response;
}

}  // namespace Account
