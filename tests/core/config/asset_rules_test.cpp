// What configuration assets answer.
#include "core/config/artwork/lootbox_ui_config.h"
#include "core/config/artwork/premium_property_config.h"
#include "core/config/artwork/starter_packs_assets_config.h"
#include "core/config/artwork/unlockables_config.h"
#include "core/config/artwork/venue_icons_config.h"
#include "core/config/look/avatar_frames_config.h"
#include "core/config/look/bundles_cache_config.h"
#include "core/config/look/button_animation_config.h"
#include "core/config/look/particles_config.h"
#include "core/config/look/profile_config.h"
#include "core/config/remote/collect_rent_config.h"
#include "core/config/remote/remote_config_defaults.h"
#include "core/config/remote/remote_config_key.h"
#include "core/config/texts/country_flags_config.h"
#include "core/config/texts/download_content_config.h"
#include "core/config/tutorial/tutorial_config.h"
#include "engine/config/configs.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

using TestSupport::expectLog;

namespace {

// Reads an asset from JSON and throws if the text does not fit the type, which ends the test. The
// name is set by hand because the messages expected below begin with Config/Asset.
template <class T>
T assetFrom(const char* json)
{
    T asset = Engine::readJson<T>(json).value.value();
    asset.Name = QStringLiteral("Asset");
    return asset;
}

// Offers a temporary folder as a source of configuration. The list of folders belongs to
// Engine::Configs as a whole and not to one object, so the destructor clears it for the tests that
// follow, before the folder itself is deleted.
class ConfigsTest : public testing::Test {
protected:
    ConfigsTest()
    {
        // QFile creates files but not folders, so the one for staging copies has to exist before
        // write() is called.
        QDir(folder.path()).mkdir(QStringLiteral("Staging"));
        Engine::Configs::addFolder(folder.path());
    }
    ~ConfigsTest() override { Engine::Configs::clearFolders(); }
    // Replaces an existing file. The text is on disk when this returns, because the QFile closes
    // at the end of the function.
    void write(const char* name, const QByteArray& text) const
    {
        QFile file(folder.filePath(QLatin1String(name)));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
    }
    QTemporaryDir folder;
};

TEST_F(ConfigsTest, AnAssetIsLoadedOnceAndOnStagingItsCopyWins)
{
    write("ProfileConfig.json", R"({"nicknameMaxLength":40})");
    write("Staging/ProfileConfig.json", R"({"nicknameMaxLength":50})");
    write("BundlesCacheConfig.json", R"({"timeSpan":"2:03:04:05"})");
    Engine::Configs production(QStringLiteral("Config"), false);
    Engine::Configs staging(QStringLiteral("Config"), true);
    EXPECT_EQ(production.GetConfig<Core::ProfileConfig>()->nicknameMaxLength, 40);
    EXPECT_EQ(staging.GetConfig<Core::ProfileConfig>()->nicknameMaxLength, 50);
    // 2 days, 3 hours, 4 minutes and 5 seconds: 172800 + 10800 + 240 + 5 = 183845. This asset has
    // no staging copy, so staging falls back to the plain one.
    EXPECT_EQ(staging.GetConfig<Core::BundlesCacheConfig>()->TTL(), 183845);
    const auto* const first = staging.GetConfig<Core::ProfileConfig>();
    write("Staging/ProfileConfig.json", "{}");
    // The same pointer as before, although the file has changed: an asset is read once for each
    // Configs object, and pointers to it stay good.
    EXPECT_EQ(staging.GetConfig<Core::ProfileConfig>(), first);
}

TEST_F(ConfigsTest, AMissingAssetIsLookedForAgain)
{
    Engine::Configs configs(QStringLiteral("Nowhere"), false);
    expectLog(QStringLiteral("Could not find config Nowhere/ProfileConfig"));
    EXPECT_EQ(configs.GetConfig<Core::ProfileConfig>(), nullptr);
    // The file is there now but holds text where a number belongs. That gives null as well, and
    // like the missing file it is not remembered, so the next call reads again.
    write("ProfileConfig.json", R"({"nicknameMaxLength":"many"})");
    expectLog(QStringLiteral("Config/ProfileConfig: "));
    EXPECT_EQ(configs.GetConfig<Core::ProfileConfig>(), nullptr);
    // An empty object is enough, since fields that are left out keep their defaults.
    write("ProfileConfig.json", "{}");
    EXPECT_NE(configs.GetConfig<Core::ProfileConfig>(), nullptr);
}

TEST(Assets, FlagsOfLanguages)
{
    // A region decides when there is one, even behind a script: zh-Hant-TW gives TWN. A script
    // alone does not count, so de-Latn falls back to its language. A lone code is a language in
    // either case: AR is Arabic and not Argentina.
    const struct {
        const char* code;
        const char* sprite;
    } cases[] = {{"fr", "FRA"}, {"ja", "JPN"},         {"en", "GBR"},      {"no", "NOR"},
                 {"vi", "VNM"}, {"ms", "MYS"},         {"pt-BR", "BRA"},   {"uk", "UKR"},
                 {"AR", "ARE"}, {"zh-Hant-TW", "TWN"}, {"de-Latn", "DEU"}, {"sv", "SWE"}};
    const Core::CountryFlagsConfig flags;
    EXPECT_EQ(flags.countryFlags.size(), 258);
    for (const auto& one : cases) {
        const auto path = flags.GetFlagForLocaleCode(QLatin1String(one.code));
        // A missing flag becomes an empty string here, so it fails the comparison instead of being
        // dereferenced.
        EXPECT_EQ(path ? path->SpriteName : QString(), QLatin1String(one.sprite)) << one.code;
    }
    EXPECT_EQ(flags.GetFlagForLocaleCode(QStringLiteral("de"))->ToString(),
              QStringLiteral("assets_country_flags/assets_country_flags/DEU"));
    expectLog(QStringLiteral("Failed to get country code for Language code: xx."));
    EXPECT_FALSE(flags.GetFlagForLocaleCode(QStringLiteral("xx")));
}

TEST(Assets, TiersFallBackToTheirDefaults)
{
    const auto premium = assetFrom<Core::PremiumPropertyConfig>(
        R"({"tier1Assets":{"TierColor":"1"},"tier2Assets":{"TierColor":"2"},"tier3Assets":{"TierColor":"3"}})");
    // The first pair is spelled out to give the list its element type; the braces after it are
    // converted to that. Tiers outside 1 to 3 get the assets of tier 1.
    for (const auto& [tier, color] : {std::pair(3, "3"), {2, "2"}, {1, "1"}, {0, "1"}, {5, "1"}, {-1, "1"}})
        EXPECT_EQ(premium.PremiumPropertyAssetsByTier(tier).TierColor, QLatin1String(color)) << tier;

    const Core::LootboxUIConfig lootbox;
    // Here the fallback is the highest tier: 0 and 7 get the same gradient as 4.
    for (const auto& [tier, name] : {std::pair(1, "t1"), {3, "t3"}, {4, "t4"}, {0, "t4"}, {7, "t4"}}) {
        const QString sprite = QStringLiteral("gradient_prem_%1_startPopup").arg(QLatin1String(name));
        const QString path = Core::AssetType::Sprite(QStringLiteral("assets_gradients"), sprite).ToString();
        EXPECT_EQ(lootbox.GetPromotedLootboxVenueHighLightForTier(tier).ToString(), path);
        EXPECT_EQ(lootbox.GetPremiumVenueBackgroundFallbackForTier(tier).ToString(), path);
    }

    const auto tierOf = Core::StarterPacksAssetsConfig::TierByStarterPackName;
    EXPECT_EQ(tierOf(QStringLiteral("starter_packs_name_gold")), Core::StarterPackTier::Gold);
    // Names are compared with their case, so a capital letter is enough to end up at Default.
    EXPECT_EQ(tierOf(QStringLiteral("Starter_Packs_Name_Gold")), Core::StarterPackTier::Default);
    const Core::StarterPacksAssetsConfig packs;
    // Addresses are compared to show that Default has no assets of its own but shares those of
    // Bronze.
    EXPECT_EQ(&packs.StarterPackAssetsForTier(Core::StarterPackTier::Default),
              &packs.StarterPackAssetsForTier(Core::StarterPackTier::Bronze));
}

// A group is keyed by screen identifier, content type and screen type. Steps a and c share (9,
// NONE, Popup), where NONE stands for the content type they leave out, and b gets a group of its
// own. Groups come in the order of their first step, and steps keep their order within a group.
TEST(Assets, StepsAreGroupedByWhatTheyWaitFor)
{
    const auto tutorial = assetFrom<Core::TutorialConfig>(
        R"({"onlineTutorialStepConfigs":[{"StepName":"a","ScreenIdentifier":9,"ScreenType":"Popup"},)"
        R"({"StepName":"b","ScreenIdentifier":3,"ScreenType":"Flyout","ContentType":"PORTFOLIO"},)"
        R"({"StepName":"c","ScreenIdentifier":9,"ScreenType":"Popup"}]})");
    const Core::TutorialConfig::StepGroups groups = tutorial.OnlineTutorialSteps();
    ASSERT_EQ(groups.size(), 2);
    EXPECT_EQ(groups[0].first, (Core::StepKey{9, Core::ContentType::NONE, Core::ScreenType::Popup}));
    ASSERT_EQ(groups[0].second.size(), 2);
    EXPECT_EQ(groups[0].second[1]->StepName(), QStringLiteral("c"));
    EXPECT_EQ(groups[1].second[0]->StepName(), QStringLiteral("b"));
    EXPECT_TRUE(tutorial.OfflineTutorialSteps().isEmpty());
}

TEST(Assets, ACategoryKeepsItsFirstIconAndFaultyLinesAreSkipped)
{
    QTemporaryDir folder;
    QFile file(folder.filePath(QStringLiteral("lines.txt")));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    // The words after the first are category, icon and stars. The second cafe line is dropped
    // because the first one wins; the others fail for having three words, stars that are no
    // number, and an empty category between two spaces. The \r of the first line must not spoil
    // its number, and the empty line at the end goes unreported.
    file.write("a cafe cup 2\r\na cafe plate 3\nonly three words\na bar glass many\na  glass 1\n\n");
    // Closing writes out the buffer; the configuration opens the file again by its name.
    file.close();
    Core::VenueIconsConfig icons;
    icons.Name = QStringLiteral("Asset");
    icons.CollectionCategoryMapping = file.fileName();
    expectLog(QStringLiteral("invalid lin in mapping file, could not correctly parse it: only three words."));
    expectLog(QStringLiteral("Config/Asset: failed to parse stars value as int: many"));
    expectLog(QStringLiteral("Config/Asset: empty category string"));
    ASSERT_EQ(icons.CategoryToIcon().size(), 1);
    EXPECT_EQ(icons.CategoryToIcon()[QStringLiteral("cafe")].Name, QStringLiteral("cup"));
    EXPECT_EQ(icons.CategoryToIcon()[QStringLiteral("cafe")].Stars, 2);
}

TEST(Assets, AnUnreadableCacheTimeIs150Days)
{
    Core::BundlesCacheConfig cache;
    // 150 * 86400 seconds, which is also the value when nothing has been set.
    EXPECT_EQ(cache.TTL(), 12960000);
    // No number at all, an hour beyond 23, and three parts where four are needed.
    for (const char* bad : {"soon", "1:24:00:00", "1:2:3"}) {
        cache.timeSpan = QLatin1String(bad);
        expectLog(QStringLiteral("Wrong format, specify format"));
        EXPECT_EQ(cache.TTL(), 12960000) << bad;
    }
}

TEST(Assets, ChecksNameWhatIsMissingOrDouble)
{
    expectLog(QStringLiteral("Config/Asset: nickname max length out of range (257, range: 32 - 256)"));
    assetFrom<Core::ProfileConfig>(R"({"nicknameMaxLength":257})").Check();
    // 256 is still within the range, so no message is announced for it.
    assetFrom<Core::ProfileConfig>(R"({"nicknameMaxLength":256})").Check();
    expectLog(QStringLiteral("Config/Asset: no string specified for levels: 1 and 9"));
    assetFrom<Core::AvatarFramesConfig>(R"({"avatarFrames":[{"minLevel":1,"maxLevel":9}]})").Check();
    // The first two locales share a name and the third, at index 2, has none, so one asset yields
    // both messages.
    expectLog(QStringLiteral("Config/Asset: Duplicate entry for x: 2 entries in config"));
    expectLog(QStringLiteral("Config/Asset: locale registered at index 2 has empty contentName"));
    assetFrom<Core::LocalesConfig>(R"({"locales":[{"contentName":"x"},{"contentName":"x"},{}]})").Check();
    expectLog(QStringLiteral("Config/Asset: Config contains null references"));
    // Neither particle names its identifier, so both count as CashClickedStationary. That makes
    // one duplicate and leaves the other five identifiers missing. The null reference comes from
    // the entry without a template.
    expectLog(QStringLiteral("Config/Asset: Duplicate entry for CashClickedStationary: 2 entries in config"));
    for (const char* missing : {"CoinsClickedStationary", "InfluenceClickedStationary", "CashCollectedDynamic",
                                "CoinsCollectedDynamic", "InfluenceCollectedDynamic"})
        expectLog(QStringLiteral("Missed particles with identifier: ") + QLatin1String(missing));
    assetFrom<Core::ParticlesConfig>(R"({"particles":[{"Template":"a.qml"},{}]})").Check();
    expectLog(QStringLiteral("Bundle at index 1 has no bundlePath specified"));
    assetFrom<Core::UnlockablesConfig>(R"({"bundles":[{"bundlePath":"a","ID":"x"},{"ID":"y"}]})").Check();
    expectLog(QStringLiteral("Config/Asset: null CircleHighlightShape defined"));
    assetFrom<Core::ButtonAnimationConfig>(R"({"SquareHighlightShape":"Bundles/a/b"})").Check();
}

TEST(RemoteConfig, DefaultsAreReadByTheirType)
{
    using Type = Core::RemoteConfigValue::ValueType;
    // Booleans ignore case and surrounding spaces, but yes is not one. A comma makes a number
    // invalid, and 3000000000 is beyond the 2147483647 that a 32-bit int can hold.
    const struct {
        Type type;
        const char* text;
        bool isValid;
    } cases[] = {{Type::BOOL, " TRUE ", true}, {Type::BOOL, "yes", false},       {Type::INT, "-7", true},
                 {Type::INT, "1,5", false},    {Type::INT, "3000000000", false}, {Type::FLOAT, "0.5", true},
                 {Type::FLOAT, "half", false}, {Type::STRING, "", true}};
    for (const auto& one : cases)
        EXPECT_EQ((Core::RemoteConfigValue{{}, one.type, QLatin1String(one.text)}.IsValueValid()), one.isValid)
            << one.text;
    // An empty string is a valid text, as the last case above shows, but a null one is not.
    EXPECT_FALSE((Core::RemoteConfigValue{{}, Type::STRING, QString()}.IsValueValid()));

    const auto settings = [](const char* interval) {
        return Core::CollectRentConfig(QStringLiteral("true"), QStringLiteral("30"), QLatin1String(interval),
                                       QStringLiteral("False"));
    };
    const Core::CollectRentConfig good = settings("300");
    EXPECT_TRUE(good.IsValid);
    EXPECT_EQ(good.WelcomeBackInterval, 300);
    // One unreadable field makes the whole record invalid, and the field itself reads as 0.
    const Core::CollectRentConfig bad = settings("soon");
    EXPECT_FALSE(bad.IsValid);
    EXPECT_EQ(bad.WelcomeBackInterval, 0);
}

TEST(RemoteConfig, StagingBuildsHaveKeysOfTheirOwn)
{
    EXPECT_EQ(Core::RemoteConfigKey::QUEUE_PRIORITY_LIST().Value, QStringLiteral("queue_priority_list"));
    // The flag is global and is looked at each time a key is asked for, so the same calls now give
    // other names. Staging names differ by key: one has a prefix, one a suffix, and one stays as
    // it is.
    Core::ScriptDefineInterpreter::STAGING = true;
    EXPECT_EQ(Core::RemoteConfigKey::QUEUE_PRIORITY_LIST().Value, QStringLiteral("debug_queue_priority_list"));
    EXPECT_EQ(Core::RemoteConfigKey::SPECIAL_OFFERS().Value, QStringLiteral("special_offer_debug"));
    EXPECT_EQ(Core::RemoteConfigKey::SOCIAL_MEDIA_ITEMS().Value, QStringLiteral("social_media_items"));
    // Put back for later tests. The checks above are EXPECTs, which do not leave the test, so this
    // line is reached even when one of them fails.
    Core::ScriptDefineInterpreter::STAGING = false;
}

}  // namespace
