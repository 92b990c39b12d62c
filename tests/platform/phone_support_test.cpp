/*
 * Checks how a language code is turned into a locale for support tickets and one for the help
 * pages, and how the support service lives through language changes and failures. A new language
 * makes the service start again, during which SupportInitState is false; what was set on it
 * before, such as the player id, has to survive that. The fixture starts the service on a
 * pretended Android phone and waits until it is up.
 */
#include "engine/device/platform.h"
#include "tests/account/account.h"
#include "ui/locale/localization_manager.h"
#include "ui/phone/support/support_service.h"

namespace {

using UI::LocalizationManager;

TEST(SupportLocales, AreFoundByTheBeginningOfTheCode)
{
    // The two lookups are independent: zh-CN has help pages but no ticket locale, while zh-tw has
    // a ticket locale but falls back to the English pages. Unknown and empty codes give Unknown
    // and en-us.
    const std::tuple<const char*, Platform::SupportLocale, const char*> codes[] = {
        {"pt-BR", Platform::SupportLocale::Portuguese, "pt"},
        {"en-GB", Platform::SupportLocale::English, "en-us"},
        {"zh-CN", Platform::SupportLocale::Unknown, "zh-cn"},
        {"zh-tw", Platform::SupportLocale::TraditionalChinese, "en-us"},
        {"xx", Platform::SupportLocale::Unknown, "en-us"},
        {"", Platform::SupportLocale::Unknown, "en-us"}};
    for (const auto& [code, locale, help] : codes) {
        EXPECT_EQ(Platform::getSupportLocale(QString::fromLatin1(code)), locale) << code;
        EXPECT_EQ(Platform::getSupportedFaqLocale(QString::fromLatin1(code)), QString::fromLatin1(help)) << code;
    }
}

class SupportTest : public AccountTest {
protected:
    SupportTest()
    {
        Engine::Platform::instance().system = Engine::Platform::System::Android;
        UI::SupportService::Init();
        pass(0.1);
    }
    // The tickets are kept in a static list and the language is global, so both would otherwise
    // reach the next test.
    ~SupportTest() override
    {
        Engine::Platform::instance().reset();
        LocalizationManager::Reset();
        Platform::SupportSdk::Tickets().clear();
    }
    static UI::SupportService& support() { return *UI::SupportService::Instance(); }
};

TEST_F(SupportTest, FollowsTheLanguageAndKeepsThePlayer)
{
    support().SetPlayerData(QStringLiteral("player"));
    TestSupport::expectLog(QStringLiteral("No player id could be set"));
    // An empty id is logged and ignored; "player" stays, as the check after the restart shows.
    support().SetPlayerData({});
    ASSERT_TRUE(support().SupportInitState.value());

    // The answer now takes 2 seconds, so the restart is unfinished after 1 second and done after
    // 2.5.
    Engine::FakeService::find(QStringLiteral("support"))->set(Engine::FakeService::Manner::Late, 2);
    LocalizationManager::LocaleCode() = QStringLiteral("de-AT");
    pass(1);
    EXPECT_FALSE(support().SupportInitState.value());
    pass(1.5);
    ASSERT_TRUE(support().SupportInitState.value());
    Platform::SupportSdk& desk = *support().SupportSdk();
    EXPECT_EQ(desk.settings.Locale, Platform::SupportLocale::German);
    EXPECT_EQ(desk.UniqueIdentifier, QStringLiteral("player"));
    ASSERT_EQ(desk.Interface()->InvisibleFields.size(), 3U);
    EXPECT_EQ(desk.Interface()->InvisibleFields.begin()->second, QStringLiteral("player"));

    // Called twice because a reset replaces the tags: there are three afterwards, not six.
    support().ResetTagsToDefault();
    support().ResetTagsToDefault();
    EXPECT_EQ(desk.Interface()->TicketTags, QStringList({"sdk", "android", "pall-wix"}));
    desk.Interface()->ShowNewTicket(QStringLiteral("billing"));
    // The tag of this one ticket follows the default ones, with the commas escaped as %2C, and
    // de-AT leads to the German pages.
    EXPECT_EQ(
        Engine::Outside::instance().opened().last(),
        QStringLiteral("https://support.tarvenor.example/hc/de/requests/new?tags=sdk%2Candroid%2Cpall-wix%2Cbilling"));
}

TEST_F(SupportTest, TriesAgainAfterAFailedStart)
{
    Engine::FakeService::find(QStringLiteral("support"))->set(Engine::FakeService::Manner::Failing);
    LocalizationManager::LocaleCode() = QStringLiteral("de-AT");
    pass(5);
    EXPECT_FALSE(support().SupportInitState.value());
    Engine::FakeService::find(QStringLiteral("support"))->set(Engine::FakeService::Manner::Ready);
    // Nothing calls Init again; the service has to make the new attempt by itself within this
    // time.
    pass(30);
    EXPECT_TRUE(support().SupportInitState.value());
}

TEST_F(SupportTest, ATicketArrivesOrSaysThatItDidNot)
{
    QList<bool> answers;
    const auto send = [&](Engine::FakeService::Manner manner) {
        Engine::FakeService::find(QStringLiteral("support"))->set(manner);
        support().SupportSdk()->Interface()->SendTicket(QStringLiteral("account_deletion"), QStringLiteral("Please"),
                                                        [&](bool success) { answers += success; });
        pass(0.1);
    };
    send(Engine::FakeService::Manner::Failing);
    send(Engine::FakeService::Manner::Ready);
    EXPECT_EQ(answers, QList<bool>({false, true}));
    EXPECT_EQ(Platform::SupportSdk::Tickets().size(), 1);

    // Without the service, fields and tags can only be logged as not set, but the player id is
    // still remembered.
    TestSupport::expectLog(QStringLiteral("Custom fields cannot be set"));
    TestSupport::expectLog(QStringLiteral("Tags cannot be reset"));
    Engine::FakeService::find(QStringLiteral("support"))->set(Engine::FakeService::Manner::Absent);
    support().SetPlayerData(QStringLiteral("player"));
    support().ResetTagsToDefault();
    EXPECT_EQ(support().SupportSdk()->UniqueIdentifier, QStringLiteral("player"));
}

}  // namespace
