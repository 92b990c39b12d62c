/*
 * Makes the player's invite links and remembers the link through which the player was invited.
 * Init restores the stored referral and then listens to DynamicLinkSdk; onLinkReceived takes the
 * ids out of an opened link and writes them to ReferralLink, to the settings and to the list of
 * campaigns. In the other direction GenerateDynamicLink has the address from BaseInviteLink
 * shortened and keeps the result by player. All state is static and shared by the whole program.
 */
#include "platform/links/app_links.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/async/main_loop.h"
#include "engine/json/json.h"
#include "engine/script/script_facts.h"
#include "engine/text/logging.h"
#include "platform/links/app_links_config.h"
#include "platform/links/dynamic_link_sdk.h"
#include "platform/links/packages_name_config.h"

#include <QUrl>
#include <QUrlQuery>

namespace Platform {

using Engine::Log;
using Core::SettingsKey;

namespace {

template <class T>
T config()
{
    // Without a configuration the caller gets a default object with empty texts instead of a null
    // pointer.
    const T* const found =
        Core::GameSession::Configuration ? Core::GameSession::Configuration->GetConfig<T>() : nullptr;
    return found ? *found : T();
}

}  // namespace

void AppLinks::Init()
{
    static bool isInitialized = false;
    if (std::exchange(isInitialized, true))
        return;
    // Restored before listening starts, so that a link that arrives replaces the stored one and
    // not the other way round.
    ReferralLink = Engine::readJson<ReferralData>(SettingsKey::REFERRAL_LINK.GetValue(QString()).toUtf8()).value;
    DynamicLinkSdk::Instance().DynamicLinkReceived.add(Engine::Action<const QString&>(&AppLinks::onLinkReceived));
    DynamicLinkSdk::Instance().StartListening();
}

QString AppLinks::BaseInviteLink(const QString& playerId)
{
    const QString website = config<AppLinksConfig>().BROWSER_OFL_PARAM;
    // The id is percent-encoded so that an '&' or '=' in it can't break up the query.
    return website + u'?' + REFERRER_PLAYER_ID + u'=' + QString::fromLatin1(QUrl::toPercentEncoding(playerId)) + u'&'
           + CAMPAIGN_ID + u'=' + INVITE_LINK_PARAM + QStringLiteral("&ofl=") + website;
}

Engine::Task<QString> AppLinks::GenerateDynamicLink(QString playerId, Engine::CancellationToken ct)
{
    // Only made links are kept here. A failed or cancelled request leaves no entry, so the next
    // call asks the service again.
    if (const auto made = GeneratedReferralLinks.constFind(playerId); made != GeneratedReferralLinks.cend())
        co_return *made;
    const auto packages = config<PackagesNameConfig>();
    const DynamicLinkSdk::Components components{BaseInviteLink(playerId), config<AppLinksConfig>().DOMAIN_URI_PREFIX,
                                                packages.IOSPackage, packages.AndroidPackage};
    DynamicLinkSdk::ShortLink made;
    try {
        made = co_await DynamicLinkSdk::Instance().GetShortLink(components, DynamicLinkSdk::PathLength::Unguessable);
    } catch (const Engine::Error& error) {
        Log::error("There is no invite link: {0}", error);
        co_return QString();
    }
    // Cancelling doesn't interrupt the wait; it is noticed when the service has answered, and the
    // new link is then dropped.
    if (ct.isCancelled()) {
        Log::error("The request of a short link was cancelled");
        co_return QString();
    }
    Log::info("Generated short link {0}", made.Url);
    for (const QString& warning : std::as_const(made.Warnings))
        Log::warning(warning);
    GeneratedReferralLinks[playerId] = made.Url;
    co_return made.Url;
}

void AppLinks::onLinkReceived(const QString& address)
{
    // The query stays encoded until it is split and each value is decoded afterwards, so an
    // encoded '&' remains part of its id.
    const QUrlQuery query(QUrl(address).query(QUrl::FullyEncoded));
    const auto id = [&](const QString& key) {
        // An id of 128 characters is taken, one of 129 counts as absent.
        const QString value = query.queryItemValue(key, QUrl::FullyDecoded);
        return value.isEmpty() || value.size() > MAX_ID_LENGTH ? QString() : value;
    };
    const ReferralData opened{id(REFERRER_PLAYER_ID), id(CAMPAIGN_ID)};
    // Without a campaign the earlier referral stays. A link with a campaign but no player is
    // accepted, with PlayerID empty.
    if (opened.CampaignID.isEmpty())
        return;
    ReferralLink = opened;
    SettingsKey::REFERRAL_LINK.SetValue(QString::fromUtf8(Engine::writeJson(opened)));
    SaveCampaignId(opened.CampaignID);
}

void AppLinks::OnReferralAnswered(bool isSettled)
{
    SettingsKey::REFERRAL_LINK.SetValue(QString());
    // An unsettled answer clears only the stored copy; ReferralLink lasts for the rest of this
    // run.
    if (isSettled)
        ReferralLink.reset();
}

void AppLinks::SaveCampaignId(const QString& campaignID)
{
    QList<QString> campaigns = SettingsKey::PROMO_CAMPAIGNS.GetValue(QList<QString>());
    // A known campaign keeps its place and doesn't become the newest. With 100 stored, a new one
    // makes 101 and the first is removed.
    if (campaigns.contains(campaignID))
        return;
    campaigns += campaignID;
    // Anybody can make links.
    if (campaigns.size() > MAX_CAMPAIGNS)
        campaigns.removeFirst();
    SettingsKey::PROMO_CAMPAIGNS.SetValue(campaigns);
}

void AppLinks::AddFacts()
{
    Engine::ScriptFacts::instance().addFact(QStringLiteral("referral"), [](const QStringList& words) {
        if (!ReferralLink)
            return Engine::ScriptFacts::Answer{false, QStringLiteral("no link was opened")};
        const QStringList opened{ReferralLink->PlayerID, ReferralLink->CampaignID};
        return Engine::ScriptFacts::Answer{words == opened, opened.join(u' ')};
    });
}

}  // namespace Platform
