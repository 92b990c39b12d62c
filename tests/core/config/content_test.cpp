// The configuration that the program ships.
#include "core/config/artwork/chests_config.h"
#include "core/config/artwork/employees_config.h"
#include "core/config/artwork/inventory_config.h"
#include "core/config/artwork/lootbox_ui_config.h"
#include "core/config/artwork/personalized_offers_config.h"
#include "core/config/artwork/premium_property_config.h"
#include "core/config/artwork/starter_packs_assets_config.h"
#include "core/config/artwork/unlockables_config.h"
#include "core/config/artwork/venue_icons_config.h"
#include "core/config/look/audio_config.h"
#include "core/config/look/avatar_frames_config.h"
#include "core/config/look/bundles_cache_config.h"
#include "core/config/look/button_animation_config.h"
#include "core/config/look/indicator_config.h"
#include "core/config/look/map_config.h"
#include "core/config/look/particles_config.h"
#include "core/config/look/profile_config.h"
#include "core/config/look/sprite_button_config.h"
#include "core/config/remote/remote_config_defaults.h"
#include "core/config/remote/remote_config_key.h"
#include "core/config/texts/country_flags_config.h"
#include "core/config/texts/download_content_config.h"
#include "core/config/texts/translation_substring_replace_config.h"
#include "core/config/tutorial/quests_config.h"
#include "core/config/tutorial/tutorial_config.h"
#include "core/logging/logger_config.h"
#include "core/settings/settings_config.h"
#include "server/config/server_connection_config.h"
#include "server/models/ads.h"
#include "server/models/bank.h"
#include "server/models/banners.h"
#include "server/models/promo_offers.h"
#include "server/models/remote_config.h"
#include "server/models/starter_packs.h"
#include "tests/support/config_assets.h"
#include "tests/support/folders.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"
#include "tools/pack_bundles/bundle_index.h"

#include <QDir>
#include <QRegularExpression>

using Core::RemoteConfigKey;

namespace {

// Checks the assets one after another, in the order of the type arguments.
template <class... Assets>
void checkAssets(Engine::Configs& configs)
{
    (TestSupport::checkAsset<Assets>(configs), ...);
}

TEST(ShippedConfiguration, EveryAssetIsReadWholeAndFindsNothingWrongWithItself)
{
    Engine::Configs configs(QStringLiteral("Config"), false);
    // The one complaint expected from the shipped files: the font list is empty.
    TestSupport::expectLog(QStringLiteral("Config/FontsConfig: No fonts defined in config!"));
    checkAssets<Server::ServerConnectionConfig, Core::SettingsConfig, Core::LoggerConfig, Core::RemoteConfigDefaults,
                Core::AudioConfig, Core::AvatarFramesConfig, Core::ButtonAnimationConfig, Core::SpriteButtonConfig,
                Core::IndicatorConfig, Core::ParticlesConfig, Core::MapConfig, Core::ProfileConfig,
                Core::BundlesCacheConfig, Core::TutorialConfig, Core::QuestsConfig, Core::CountryFlagsConfig,
                Core::LocalesConfig, Core::FontsConfig, Core::TranslationSubstringReplaceConfig,
                Core::PremiumPropertyConfig, Core::LootboxUIConfig, Core::StarterPacksAssetsConfig,
                Core::PersonalizedOffersConfig, Core::ChestsConfig, Core::InventoryConfig, Core::UnlockablesConfig,
                Core::EmployeesConfig, Core::VenueIconsConfig>(configs);
}

TEST(ShippedConfiguration, EverySoundIsThere)
{
    // Written back to JSON so that the clips can be walked through as fields, without naming each
    // one here.
    const QByteArray audio = Engine::writeJson(*Engine::Configs::Default().GetConfig<Core::AudioConfig>());
    const QJsonObject clips = QJsonDocument::fromJson(audio).object();
    // Guards the loop, which would pass without a single clip. The number has to change along with
    // the fields of AudioConfig.
    EXPECT_EQ(clips.size(), 9);
    // Cutting three characters turns qrc:/x into :/x, the form in which QFile finds a resource.
    for (const QJsonValue& clip : clips)
        EXPECT_TRUE(QFile::exists(clip.toString().mid(3))) << clip.toString().toStdString();
}

// Whether a bundle is packed from a folder that holds the picture.
void expectDrawn(const QString& bundle, const QString& picture)
{
    const QString folder = TestSupport::sourcePath("content/art/") + bundle;
    const auto isThere = [&](const char* place) { return QFile::exists(folder + QLatin1String(place).arg(picture)); };
    // A picture may be a drawing in the folder, one in its plain subfolder, or an entry that the
    // folder's index lists under Emoji.
    EXPECT_TRUE(isThere("/%1.svg") || isThere("/plain/%1.svg") || BundleIndex::ofFolder(folder).Emoji.contains(picture))
        << bundle.toStdString() << '/' << picture.toStdString();
}

TEST(ShippedConfiguration, EveryPictureIsDrawn)
{
    // Captures the bundle and the last part of a path, skipping an atlas in between:
    // Bundles/a/b.spriteatlas/c gives a and c. It runs over the raw text, so a path is found in
    // whichever field it stands.
    static const QRegularExpression path(QStringLiteral("\"Bundles/([^/\"]+)/(?:[^\"]+/)?([^/\"]+)\""));
    for (const QFileInfo& asset : QDir(QStringLiteral(":/Config")).entryInfoList({QStringLiteral("*.json")})) {
        QFile file(asset.filePath());
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        for (const QRegularExpressionMatch& match : path.globalMatch(QString::fromUtf8(file.readAll())))
            expectDrawn(match.captured(1), match.captured(2));
    }
    // The assets from here on keep the name of a picture apart from its bundle, so the pattern
    // above cannot find them and the two are put together here.
    Engine::Configs& configs = Engine::Configs::Default();
    const auto frames = configs.GetConfig<Core::AvatarFramesConfig>();
    for (const auto& frame : frames->avatarFrames)
        expectDrawn(frames->FRAMES_ASSET_BUNDLE_NAME, frame.frameBundlePath);
    for (const auto& unlockable : configs.GetConfig<Core::UnlockablesConfig>()->bundles)
        expectDrawn(QStringLiteral("assets_cards"), unlockable.bundlePath);
    for (const auto& icon : configs.GetConfig<Core::VenueIconsConfig>()->CategoryToIcon())
        expectDrawn(QStringLiteral("assets_markers_categories"), icon.Name);
    const auto flags = configs.GetConfig<Core::CountryFlagsConfig>();
    for (const auto& flag : flags->countryFlags)
        expectDrawn(flags->bundleName, flag.SpriteName);
}

TEST(ShippedConfiguration, EveryCategoryOfTheBackendHasItsIconAndStars)
{
    QFile file(TestSupport::sourcePath("sandbox/data/venues.json"));
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QJsonArray categories = QJsonDocument::fromJson(file.readAll())[QStringLiteral("categories")].toArray();
    // A missing key or unreadable JSON also ends up as an empty array, with which the loop below
    // would check nothing.
    ASSERT_FALSE(categories.isEmpty());
    const auto& icons = Engine::Configs::Default().GetConfig<Core::VenueIconsConfig>()->CategoryToIcon();
    for (const QJsonValue& category : categories) {
        // value() returns a default icon for an unknown category, so a category without a mapping
        // is judged by the default stars.
        const QString id = category[QStringLiteral("nameId")].toString();
        EXPECT_EQ(icons.value(id).Stars, category[QStringLiteral("stars")].toInt()) << id.toStdString();
    }
}

// Reads the default stored under the key into T, writes it back and compares the two, so that a
// field T does not know is noticed even though reading succeeded. T must match the outer form of
// the document: a QList for an array, a record for an object.
template <class T>
void expectDocument(const QString& key)
{
    for (const Core::RemoteConfigValue& value :
         Engine::Configs::Default().GetConfig<Core::RemoteConfigDefaults>()->Values) {
        if (value.Name != key)
            continue;
        const Engine::JsonResult<T> document = Engine::readJson<T>(value.Value.toUtf8());
        ASSERT_TRUE(document.value) << key.toStdString();
        // Brings both texts to a QJsonValue, because QJsonDocument keeps arrays and objects apart.
        const auto parsed = [](const QByteArray& text) {
            const QJsonDocument json = QJsonDocument::fromJson(text);
            return json.isArray() ? QJsonValue(json.array()) : QJsonValue(json.object());
        };
        TestSupport::expectKnown(parsed(value.Value.toUtf8()), parsed(Engine::writeJson(*document.value)), key);
        // The first default with this name settles it; getting past the loop means that there is
        // none.
        return;
    }
    ADD_FAILURE() << "no default for " << key.toStdString();
}

TEST(ShippedConfiguration, RemoteDocumentsFitTheRecordsTheyAreReadInto)
{
    using namespace Server;
    expectDocument<QList<SocialMediaItemConfig>>(Core::RemoteConfigKey::SOCIAL_MEDIA_ITEMS());
    expectDocument<QList<Server::PromoOffer>>(Core::RemoteConfigKey::SPECIAL_OFFERS());
    expectDocument<Server::StarterPacks>(Core::RemoteConfigKey::STARTER_PACKS_ITEMS());
    expectDocument<RateUsConfig>(Core::RemoteConfigKey::RATE_US_CONFIG());
    expectDocument<QList<Server::Bank::ContractsRemoteConfig>>(Core::RemoteConfigKey::BANK_CONTRACTS_VALUE());
    expectDocument<AppHealthCheckConfig>(Core::RemoteConfigKey::APP_HEALTH_CHECK());
    expectDocument<QList<Server::RCBanner>>(Core::RemoteConfigKey::INFO_SPLASH_POPUP());
    expectDocument<Server::InterstitialAdsConfig>(Core::RemoteConfigKey::INTERSITIAL_ADS());
}

using Texts = Engine::OrderedMap<QString>;

// Gives an empty map both for a file that cannot be opened and for one that cannot be parsed.
// Callers notice this by checking for emptiness, by comparing sizes or by missing a key.
Texts textsOf(const QString& fileName)
{
    QFile file(fileName);
    return file.open(QIODevice::ReadOnly) ? Engine::readJson<Texts>(file.readAll()).value.value_or(Texts()) : Texts();
}

// The places and signs of a text, in any order.
QStringList placesOf(const QString& text)
{
    // Matches a word in braces or a single sign: "{name} pays $5 of {0}" gives $, {0} and {name}
    // after sorting.
    static const QRegularExpression place(QStringLiteral("\\{\\w+\\}|[§¤|$]"));
    QStringList places;
    for (const QRegularExpressionMatch& match : place.globalMatch(text))
        places += match.captured();
    // Sorted because a translation may need another word order; a place that is lost, added or
    // repeated still makes a difference.
    places.sort();
    return places;
}

TEST(ShippedTexts, EveryLanguageHasAllTextsWithTheSamePlaces)
{
    const Texts fallback = textsOf(QStringLiteral(":/FallbackLocalization.json"));
    ASSERT_FALSE(fallback.isEmpty());
    for (const char* language : {"en", "de", "ar"}) {
        const QString fileName = TestSupport::buildPath("text/%1.json").arg(QLatin1String(language));
        const Texts texts = textsOf(fileName);
        // Together with the loop below, which wants a text for each fallback key, equal sizes mean
        // that a language has no extra keys either.
        EXPECT_EQ(texts.size(), fallback.size()) << language;
        QFile file(fileName);
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        // Counts the lines that begin with four spaces and a quote, one for each entry. A repeated
        // key is lost in the parsed map, so it can be seen only by comparing with the raw text.
        // This ties the check to the layout of the built files.
        EXPECT_EQ(file.readAll().count("\n    \""), texts.size()) << language << " has a key twice, or two in a line";
        for (const auto& [key, text] : fallback) {
            EXPECT_FALSE(texts.value(key).isEmpty()) << language << ' ' << key.toStdString();
            EXPECT_EQ(placesOf(texts.value(key)), placesOf(text)) << language << ' ' << key.toStdString();
        }
    }
}

TEST(ShippedTexts, WhatConfigurationNamesIsThere)
{
    QStringList keys;
    Engine::Configs configs(QStringLiteral("Config"), false);
    for (const auto& quest : configs.GetConfig<Core::QuestsConfig>()->quests)
        keys << quest.NameKey << quest.InfoKey << quest.HintKey;
    for (const Core::CardTextConfig& card : configs.GetConfig<Core::InventoryConfig>()->texts)
        keys << card.TitleKey << card.InfoKey << card.UsedInfoKey << card.UsedButtonKey;
    for (const Core::EmployeeConfig& one : configs.GetConfig<Core::EmployeesConfig>()->configs)
        keys << one.titleTextKey << one.descriptionTextKey << one.leftProgressTextKey << one.rightProgressTextKey;
    // The remote defaults are JSON inside strings, so the keys are picked out by field name. The
    // pattern wants no space around the colon and passes over empty values.
    static const QRegularExpression remote(
        QStringLiteral("\"(?:title|description|bannerText|buttonText)\":\"([^\"]+)\""));
    for (const Core::RemoteConfigValue& value : configs.GetConfig<Core::RemoteConfigDefaults>()->Values) {
        for (const QRegularExpressionMatch& match : remote.globalMatch(value.Value))
            keys << match.captured(1);
    }
    // Makes sure that enough keys were gathered: if the pattern or a list stopped yielding them,
    // the loop below would pass with little to check.
    EXPECT_GT(keys.size(), 70);
    // The fallback texts are enough here, since the test above holds the three languages to the
    // same keys.
    const Texts texts = textsOf(QStringLiteral(":/FallbackLocalization.json"));
    for (const QString& key : std::as_const(keys))
        EXPECT_TRUE(texts.contains(key)) << key.toStdString();
}

}  // namespace
