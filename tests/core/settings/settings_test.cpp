/*
 * Writes values through a SettingsService and checks where they end up: in the preferences, in the
 * key store or as files in the .saves folder. The fixture points the folders at a temporary
 * directory and empties the preferences before it makes the service. Platform, native calls,
 * preferences and key store are shared instances, so what a test changes there can reach the next
 * one. The later tests feed the service JSON from a native call, damage the files on disk, and
 * read numbers back through other integer types.
 */
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/folders.h"
#include "engine/device/key_store.h"
#include "engine/device/native_calls.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "engine/json/json_value.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QDir>
#include <QTemporaryDir>

#include <limits>

using namespace Core;

namespace {

class SettingsTest : public TestSupport::LoopTest {
protected:
    SettingsTest()
    {
        // The folders are redirected first, because the preferences and the service put their
        // files below them.
        Engine::Folders::use(folder.path());
        Engine::Preferences::instance().removeAll();
        settings = std::make_unique<SettingsService>();
    }
    ~SettingsTest() override
    {
        // The members are destroyed after this body, so the service and the temporary folder still
        // exist here.
        settings->DeleteAll();
        Engine::Platform::instance().reset();
    }
    QStringList files() const
    {
        // A missing folder gives an empty list. The names come sorted and without their path.
        return QDir(Engine::Folders::persistentData() + QStringLiteral("/.saves")).entryList(QDir::Files);
    }
    void storeNatively(const char* json)
    {
        // The text is copied into the lambda, so the caller's characters need not outlive this
        // call.
        Engine::NativeCalls::instance().provide(QStringLiteral("co.morvesk.pallwix.persistence.Persistence"),
                                                QStringLiteral("getAllAsJSON"),
                                                [text = QString::fromUtf8(json)](const QVariantList&) { return text; });
    }

    // Declared before the service and so destroyed after it, which keeps the directory in place
    // while the service goes.
    QTemporaryDir folder;
    std::unique_ptr<SettingsService> settings;
};

TEST_F(SettingsTest, EveryKindOfValueReturnsAndTokensStayOutOfThePreferences)
{
    settings->SetValue(SettingsKey::LANGUAGE_SAVE_KEY, QStringLiteral("de"));
    // 0.5 has an exact binary form, so the comparison below can demand equality.
    settings->SetValue(SettingsKey::TAICHI_CACHE, 0.5F);
    settings->SetValue(SettingsKey::IS_SFX_ON, false);
    settings->SetValue(SettingsKey::PROMO_CAMPAIGNS, QStringList({"a", "b"}));
    settings->SetValue(SettingsKey::PLAYER_TOKEN_KEY, QStringLiteral("secret"));
    // A second service can find the values only in storage, not in members of the one that wrote
    // them.
    const SettingsService other;
    EXPECT_EQ(other.GetValue(SettingsKey::LANGUAGE_SAVE_KEY, QString()), QStringLiteral("de"));
    EXPECT_EQ(other.GetValue(SettingsKey::TAICHI_CACHE, 0.0F), 0.5F);
    // The default is the opposite of the stored value, so a failed read would show.
    EXPECT_FALSE(other.GetValue(SettingsKey::IS_SFX_ON, true));
    EXPECT_EQ(other.GetValue(SettingsKey::PROMO_CAMPAIGNS, QStringList()), QStringList({"a", "b"}));
    EXPECT_EQ(other.GetValue(SettingsKey::PLAYER_TOKEN_KEY, QString()), QStringLiteral("secret"));
    EXPECT_FALSE(Engine::Preferences::instance().has(SettingsKey::PLAYER_TOKEN_KEY.Key));

    // A token that an earlier version left in the open moves.
    Engine::Preferences::instance().setText(SettingsKey::STG_PLAYER_TOKEN_KEY.Key, QStringLiteral("old"));
    // The read itself moves the token, so the two checks after it depend on this line.
    EXPECT_EQ(other.GetValue(SettingsKey::STG_PLAYER_TOKEN_KEY, QString()), QStringLiteral("old"));
    EXPECT_FALSE(Engine::Preferences::instance().has(SettingsKey::STG_PLAYER_TOKEN_KEY.Key));
    EXPECT_EQ(Engine::KeyStore::instance().read(SettingsKey::STG_PLAYER_TOKEN_KEY.Key), QStringLiteral("old"));
}

TEST_F(SettingsTest, MissingAndBrokenFilesGiveTheDefault)
{
    TestSupport::expectLog(QStringLiteral("PROMO_CAMPAIGNS.json file doesn't exist"));
    TestSupport::expectLog(QStringLiteral("announcementes-saved: "));
    EXPECT_EQ(settings->GetValue(SettingsKey::PROMO_CAMPAIGNS, QStringList({"x"})), QStringList({"x"}));
    // QFile creates no folders, so .saves has to exist already for the open to succeed.
    QFile broken(Engine::Folders::persistentData() + QStringLiteral("/.saves/announcementes-saved.json"));
    ASSERT_TRUE(broken.open(QIODevice::WriteOnly));
    // The list breaks off after one element. A reader that kept what it had parsed so far would
    // give "a" instead of the empty default.
    broken.write("[\"a\", ");
    broken.close();
    EXPECT_EQ(settings->GetValue(SettingsKey::ANNOUNCEMENTS_KEY, QStringList()), QStringList());
}

TEST_F(SettingsTest, SignOutForgetsThePlayerAndNothingElse)
{
    // Pins the size of the list, so a key added to it or taken from it has to be counted here too.
    EXPECT_EQ(SettingsKey::CREDENTIAL_KEYS().size(), 24U);
    settings->SetValue(SettingsKey::PLAYER_TOKEN_KEY, QStringLiteral("secret"));
    settings->SetValue(SettingsKey::LAUNCH_COUNT, 7);
    settings->SetValue(SettingsKey::LANGUAGE_SAVE_KEY, QStringLiteral("de"));
    settings->SetValue(SettingsKey::ANNOUNCEMENTS_KEY, QStringList({"a"}));
    settings->SetValue(SettingsKey::PROMO_CAMPAIGNS, QStringList({"b"}));
    settings->DeleteCredentialKeys();
    EXPECT_EQ(settings->GetValue(SettingsKey::PLAYER_TOKEN_KEY, QString()), QString());
    // The launch count goes with the player: 0 is the default given here, not the stored 7.
    EXPECT_EQ(settings->GetValue(SettingsKey::LAUNCH_COUNT, 0), 0);
    EXPECT_EQ(settings->GetValue(SettingsKey::LANGUAGE_SAVE_KEY, QString()), QStringLiteral("de"));
    // Both lists were written as files. The announcements file must be gone, not just emptied,
    // while the campaigns stay.
    EXPECT_EQ(files(), QStringList({"PROMO_CAMPAIGNS.json"}));
}

TEST_F(SettingsTest, LaunchesAreCountedWithoutTurningNegative)
{
    settings->IncrementLaunchCount();
    EXPECT_EQ(settings->GetValue(SettingsKey::LAUNCH_COUNT, 0), 1);
    // One more than the largest int would overflow, so the count starts again at 1.
    settings->SetValue(SettingsKey::LAUNCH_COUNT, std::numeric_limits<int>::max());
    settings->IncrementLaunchCount();
    EXPECT_EQ(settings->GetValue(SettingsKey::LAUNCH_COUNT, 0), 1);
}

TEST_F(SettingsTest, ValuesOfTheEarlierApplicationMoveOnce)
{
    Engine::Platform::instance().poseAs(QStringLiteral("android"));
    // The entries include edge cases: a number among the announcement texts, an offer with nothing
    // after the prefix, and an offer whose time is 0.
    storeNatively(R"({"TUTORIAL_DONE":true,"AUTH_TOKEN":"t","PLAYER_ID":"p","GUEST":true,"MUSIC_KEY":false,
        "ANNOUNCEMENT_IDS":["a",3],"APP_LANGUAGE":"fr","SPECIAL_OFFER_TIMESTAMP_x":-86400000,
        "SPECIAL_OFFER_TIMESTAMP_":5,"SPECIAL_OFFER_TIMESTAMP_z":0})");
    settings->Migrate();
    EXPECT_EQ(settings->GetValue(SettingsKey::PLAYER_TOKEN_KEY, QString()), QStringLiteral("t"));
    EXPECT_TRUE(settings->GetValue(SettingsKey::IS_GUEST_KEY, false));
    // The stored text has no entry of this name, yet the value is true after the migration and not
    // the default false.
    EXPECT_TRUE(settings->GetValue(SettingsKey::TOS_ACCEPTED_KEY, false));
    EXPECT_FALSE(settings->GetValue(SettingsKey::IS_MUSIC_ON, true));
    EXPECT_EQ(settings->GetValue(SettingsKey::ANNOUNCEMENTS_KEY, QStringList()), QStringList({"a", "3"}));
    const auto offers = settings->GetValue(SettingsKey::LOCKED_PROMOS_DATA, Engine::JsonValue());
    // One of three offers is taken over. The one without an identifier and the one with time 0 are
    // dropped.
    ASSERT_EQ(offers.elements().size(), 1);
    // The UUID is what follows the prefix in the key. The sign of the time is dropped: 86400000
    // milliseconds are one day, which gives 2 January 1970.
    EXPECT_EQ(Engine::writeJson(offers.elements()[0]),
              R"({"UUID":"x","ProductId":"","LockedDateTime":"1970-01-02T00:00:00Z","Status":0,"IsForBanner":false})");

    // The second migration meets another language, but must not overwrite what the first one took
    // over.
    storeNatively(R"({"APP_LANGUAGE":"it"})");
    settings->Migrate();
    EXPECT_EQ(settings->GetValue(SettingsKey::LANGUAGE_SAVE_KEY, QString()), QStringLiteral("fr"));
}

TEST_F(SettingsTest, AnEarlierApplicationThatCannotBeAskedIsLeftAlone)
{
    Engine::Platform::instance().poseAs(QStringLiteral("android"));
    // An empty function stands for a call that cannot be answered. The migration must log this and
    // return without throwing.
    Engine::NativeCalls::instance().provide(QStringLiteral("co.morvesk.pallwix.persistence.Persistence"),
                                            QStringLiteral("getAllAsJSON"), {});
    TestSupport::expectLog(QStringLiteral("Cannot take over what an earlier version stored"));
    EXPECT_NO_THROW(settings->Migrate());
    // Replaces the empty function, which would otherwise stay registered after this test.
    storeNatively("");
}

TEST_F(SettingsTest, DamagedPreferencesCostNobodyHisAccount)
{
    settings->SetValue(SettingsKey::PLAYER_ID_KEY, QStringLiteral("me"));
    settings->SetValue(SettingsKey::IS_GUEST_KEY, true);
    settings->SetValue(SettingsKey::PLAYER_TOKEN_KEY, QStringLiteral("secret"));
    settings->SetValue(SettingsKey::IS_SFX_ON, false);
    // Writes the preferences out now, so that the damage below replaces a finished file and is not
    // overwritten by a pending save.
    Engine::Preferences::instance().flush();
    QFile preferences(Engine::Folders::persistentData() + QStringLiteral("/preferences.json"));
    ASSERT_TRUE(preferences.open(QIODevice::WriteOnly));
    preferences.write("{\"IS_SFX");
    preferences.close();

    // The next start.
    const QTemporaryDir other;
    // A read in another folder makes the preferences let go of what they hold in memory. Back in
    // the first folder they have to read the damaged file.
    Engine::Folders::use(other.path());
    settings->GetValue(SettingsKey::PLAYER_TOKEN_KEY, QString());
    Engine::Folders::use(folder.path());
    TestSupport::expectLog(QStringLiteral("Cannot read the preferences"));
    // The stored false is lost and the default comes back, which shows that the damaged file
    // really was read.
    EXPECT_TRUE(settings->GetValue(SettingsKey::IS_SFX_ON, true));
    // The player's identity and the guest flag were set before the damage and still return, so
    // they cannot depend on preferences.json alone.
    EXPECT_TRUE(Core::GameSession::GetPlayerInfo(*settings).IsComplete());
    EXPECT_TRUE(settings->GetValue(SettingsKey::IS_GUEST_KEY, false));
}

TEST_F(SettingsTest, ANumberIsFoundWhicheverIntegerItWasWrittenAs)
{
    const SettingsKey& key = SettingsKey::LAUNCH_COUNT;
    // An optional is stored as the number in it, so a plain int finds it.
    settings->SetValue(key, std::optional(3));
    EXPECT_EQ(settings->GetValue(key, 0), 3);
    settings->SetValue(key, qsizetype(4));
    EXPECT_EQ(settings->GetValue(key, 0), 4);
    EXPECT_EQ(settings->GetValue(key, std::optional<int>()), 4);
    // 2 to the power of 40 does not fit into a 32-bit int, so it is read back as qint64.
    settings->SetValue(key, qint64(1) << 40);
    EXPECT_EQ(settings->GetValue(key, qint64()), qint64(1) << 40);
}

}  // namespace
