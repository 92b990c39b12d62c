/*
 * Tests the making of invite links and what an opened link leaves behind. Links go in through
 * DynamicLinkSdk, as if the phone had opened them, and AppLinks turns them into the current
 * referral and a stored list of campaigns. Both the referral and the generated links are static,
 * so they outlive a single call and the fixture empties the link cache before Init.
 */
#include "platform/links/app_links.h"
#include "platform/links/dynamic_link_sdk.h"
#include "platform/plugins/invite_friends_plugin.h"
#include "tests/account/account.h"

using Core::SettingsKey;

namespace {

class AppLinksTest : public AccountTest {
protected:
    AppLinksTest()
    {
        Platform::AppLinks::GeneratedReferralLinks.clear();
        Platform::AppLinks::Init();
    }
    void open(const QString& address)
    {
        Platform::DynamicLinkSdk::Instance().Open(address);
        pass(0.1);
    }
    static QString opened()
    {
        // There is a referral to read only once a link has been opened.
        return Platform::AppLinks::ReferralLink->PlayerID + u'|' + Platform::AppLinks::ReferralLink->CampaignID;
    }
    static QList<QString> campaigns() { return SettingsKey::PROMO_CAMPAIGNS.GetValue(QList<QString>()); }
};

TEST_F(AppLinksTest, AnInviteLinkIsMadeOnceForEachPlayer)
{
    TestSupport::expectLog(QStringLiteral("cancelled"));
    TestSupport::expectLog(QStringLiteral("There is no invite link"));
    Engine::CancellationSource source;
    // Cancelled or refused by the service, the call gives an empty link and a line in the log
    // instead of an error.
    const auto cancelled = Platform::AppLinks::GenerateDynamicLink(QStringLiteral("one"), source.token());
    source.cancel();
    EXPECT_EQ(resultOf(cancelled), QString());
    Engine::FakeService::find(QStringLiteral("links"))->set(Engine::FakeService::Manner::Failing);
    EXPECT_EQ(resultOf(Platform::AppLinks::GenerateDynamicLink(QStringLiteral("one"), {})), QString());

    Engine::FakeService::resetAll();
    const QString link = resultOf(Platform::AppLinks::GenerateDynamicLink(QStringLiteral("one & two"), {}));
    EXPECT_TRUE(link.startsWith(QStringLiteral("https://go.")));
    // With the service failing, the same link can only come from the cache, which is kept by
    // player.
    Engine::FakeService::find(QStringLiteral("links"))->set(Engine::FakeService::Manner::Failing);
    EXPECT_EQ(resultOf(Platform::AppLinks::GenerateDynamicLink(QStringLiteral("one & two"), {})), link);
    Engine::FakeService::resetAll();
    EXPECT_NE(resultOf(Platform::AppLinks::GenerateDynamicLink(QStringLiteral("other"), {})), link);
    open(link);
    // The blank and the ampersand in the player's id survive the way into the link and back.
    EXPECT_EQ(opened(), QStringLiteral("one & two|invite_link"));

    // Nobody sees the component itself.
    Platform::InviteFriendsPlugin().Invite(link);
    EXPECT_TRUE(Engine::Outside::instance().shared().endsWith(u'\n' + link));
}

TEST_F(AppLinksTest, AnOpenedLinkReplacesTheReferralAndKeepsItsCampaignOnce)
{
    const QString site = QStringLiteral("https://www.tarvenor.example/");
    const QString tooLong(129, u'x');
    // A link replaces the whole referral, so summer does not inherit the player p 1. An id of 129
    // characters is dropped as if it were absent, and a link with nothing usable leaves the former
    // referral in place.
    const std::pair<QString, const char*> links[] = {
        {QStringLiteral("?campaignID=spring"), "|spring"},
        {QStringLiteral("?campaignID=spring&referrerPlayerID=p%201"), "p 1|spring"},
        {QStringLiteral("?campaignID=summer&referrerPlayerID=") + tooLong, "|summer"},
        {QStringLiteral("?campaignID=") + tooLong, "|summer"},
        {QString(), "|summer"}};
    for (const auto& [query, expected] : links) {
        open(site + query);
        EXPECT_EQ(opened(), QString::fromLatin1(expected));
    }
    // spring came with two links but is stored once.
    EXPECT_EQ(campaigns(), QList<QString>({"spring", "summer"}));
    // A full set of new campaigns pushes out spring and summer, the oldest ones, so the list
    // starts with 1.
    for (int i = 1; i <= Platform::AppLinks::MAX_CAMPAIGNS; ++i)
        Platform::AppLinks::SaveCampaignId(QString::number(i));
    EXPECT_EQ(campaigns().size(), Platform::AppLinks::MAX_CAMPAIGNS);
    EXPECT_EQ(campaigns().first(), QStringLiteral("1"));
}

}  // namespace
