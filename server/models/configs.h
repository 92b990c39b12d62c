/*
 * Describes the game's configuration as a tree. Config is the root and holds one optional section
 * per topic; many sections do nothing but wrap a List of rows under a single key. Reading a row
 * therefore takes three checks: that the section is set, that its list is set, and that the
 * element is not null. Each record lists its members under keys in Fields, and a visitor descends
 * from Config through the sections to the rows. Numbers start at 0 and flags at false, so a value
 * never filled in looks like a real 0 or false.
 */
#pragma once
#include "engine/text/ordered_map.h"

#include <QList>
#include <QString>
#include <QStringList>

#include <array>
#include <optional>

namespace Server::Configs {

// Without a list none at all was sent; an element may be null too.
template <class T>
using List = std::optional<QList<std::optional<T>>>;

struct FeatureSetVersion {
    // Stays 0 when not filled in, a minimum that no version from 0 up fails.
    qint32 MinVersion = 0;
    static void Fields(auto& model, auto& field) { field("min_version", model.MinVersion); }
};

struct ActivityConfig {
    QString Description;
    QString DescriptionId;
    QString IconUrl;
    // A number here, while AchievementConfig and AvatarConfig identify their rows by text.
    qint32 Id = 0;
    QString Title;
    QString TitleId;
    QString Type;  // by which entries of the feed find their kind
    static void Fields(auto& model, auto& field)
    {
        field("description", model.Description);
        field("description_id", model.DescriptionId);
        field("icon_url", model.IconUrl);
        field("id", model.Id);
        field("title", model.Title);
        field("title_id", model.TitleId);
        field("type", model.Type);
    }
};

struct ActivitiesConfig {
    // Despite its name this is the list of rows, not an identifier; the key is "id" as well.
    // Several sections below follow the same pattern.
    List<ActivityConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

// Taxes taken on a sale, as fractions: 0.1 stands for 10 %. A float keeps about seven digits, and
// a qint64 multiplied by it becomes a float too, so widen to double first when amounts are large.
struct PortfolioConfig {
    float SellToBankTax = 0;  // a fraction, like the other
    float SellToMarketplaceTax = 0;
    static void Fields(auto& model, auto& field)
    {
        field("sell_to_bank_tax", model.SellToBankTax);
        field("sell_to_marketplace_tax", model.SellToMarketplaceTax);
    }
};

struct AchievementConfig {
    QString BackendID;
    QString Description;
    QString DescriptionID;
    QString IconUrl;
    QString Name;
    QString NameId;
    // The tiers are three separate members and not an array, so code that walks them has to name
    // each one. Nothing here enforces that they rise.
    qint64 Tier1 = 0;
    qint64 Tier2 = 0;
    qint64 Tier3 = 0;
    QString Type;
    static void Fields(auto& model, auto& field)
    {
        field("backend_id", model.BackendID);
        field("description", model.Description);
        field("description_id", model.DescriptionID);
        field("icon_url", model.IconUrl);
        field("name", model.Name);
        field("name_id", model.NameId);
        field("tier1", model.Tier1);
        field("tier2", model.Tier2);
        field("tier3", model.Tier3);
        field("type", model.Type);
    }
};

struct AchievementsConfig {
    List<AchievementConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct SkillConfig {
    QString Color;
    QString Description;
    QString DescriptionID;
    qint32 DescriptionParams = 0;
    QString IconUrl;
    qint32 ID = 0;
    qint32 Max = 0;
    QString Name;
    QString NameID;
    static void Fields(auto& model, auto& field)
    {
        field("color", model.Color);
        field("description", model.Description);
        field("description_id", model.DescriptionID);
        field("description_params", model.DescriptionParams);
        field("icon_url", model.IconUrl);
        field("id", model.ID);
        field("max", model.Max);
        field("name", model.Name);
        field("name_id", model.NameID);
    }
};

struct SkillsConfig {
    // The rows of this section stand under "name", not under "id" as in its neighbours.
    List<SkillConfig> Name;
    static void Fields(auto& model, auto& field) { field("name", model.Name); }
};

struct RefillConfig {
    // With a divider of 500, a refill of 2000 cash comes to 2000 / 500 = 4 coins. It starts at 0,
    // and an integer division by 0 is undefined, so test it first.
    qint64 CashRefillCostDivider = 0;  // cash for one coin
    qint64 Level = 0;
    static void Fields(auto& model, auto& field)
    {
        field("cash_refill_cost_divider", model.CashRefillCostDivider);
        field("level", model.Level);
    }
};

struct RefillsConfig {
    List<RefillConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct BidConfig {
    // The price is a whole number and the starting value a double; mixing them in one expression
    // turns the price into a double, which is exact only up to 2^53.
    qint64 BidPrice = 0;
    double BidStartingValue = 0;
    QString VenueType;
    static void Fields(auto& model, auto& field)
    {
        field("bid_price", model.BidPrice);
        field("bid_starting_value", model.BidStartingValue);
        field("venue_type", model.VenueType);
    }
};

struct AuctionConfig {
    qint64 AuctionFeaturedPrice = 0;
    qint64 AuctionPrice = 0;
    QString AuctionTime;  // ISO 8601
    QString AuctionType;
    static void Fields(auto& model, auto& field)
    {
        field("auction_featured_price", model.AuctionFeaturedPrice);
        field("auction_price", model.AuctionPrice);
        field("auction_time", model.AuctionTime);
        field("auction_type", model.AuctionType);
    }
};

// Holds two independent lists, either of which may be unset without the other.
struct MarketplaceConfig {
    List<BidConfig> BidType;
    List<AuctionConfig> AuctionType;
    static void Fields(auto& model, auto& field)
    {
        field("bid_type", model.BidType);
        // The same key stands for a list here and for a text inside each AuctionConfig; only the
        // level in the tree tells them apart.
        field("auction_type", model.AuctionType);
    }
};

struct CategoryConfig {
    // A text, while the category's own ID is a number, so the two cannot be mixed up in a lookup
    // without a conversion.
    QString CollectionID;
    QString IconUrl;
    qint32 ID = 0;
    QString Name;
    QString NameID;
    static void Fields(auto& model, auto& field)
    {
        field("collection_id", model.CollectionID);
        field("icon_url", model.IconUrl);
        field("id", model.ID);
        field("name", model.Name);
        field("name_id", model.NameID);
    }
};

struct CategoriesConfig {
    List<CategoryConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct BoostConfig {
    // Steps count from 1 but the array from 0, so subtract one: step 3 is Prices[2], and the last
    // step, 7, is Prices[6]. A step of 0 or 8 would index outside the array, so check the range
    // first. The braces start all prices at 0.
    std::array<qint64, 7> Prices{};  // by duration step, from 1 on
    qint32 Level = 0;
    static void Fields(auto& model, auto& field)
    {
        // The keys are the step numbers as text. Each step is written out, so a further one needs
        // both a longer array and a line here.
        field("1", model.Prices[0]);
        field("2", model.Prices[1]);
        field("3", model.Prices[2]);
        field("4", model.Prices[3]);
        field("5", model.Prices[4]);
        field("6", model.Prices[5]);
        field("7", model.Prices[6]);
        field("level", model.Level);
    }
};

struct BoostsConfig {
    List<BoostConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct UpgradeConfig {
    qint64 BonusRent = 0;
    QString Description;
    QString DescriptionID;
    // Filled from "icon_name", and apart from IconUrl, which has its own key.
    QString IconNameUrl;
    QString IconUrl;
    qint32 ID = 0;
    QString Name;
    QString NameID;
    static void Fields(auto& model, auto& field)
    {
        field("bonus_rent", model.BonusRent);
        field("description", model.Description);
        field("description_id", model.DescriptionID);
        field("icon_name", model.IconNameUrl);
        field("icon_url", model.IconUrl);
        field("id", model.ID);
        field("name", model.Name);
        field("name_id", model.NameID);
    }
};

struct UpgradesConfig {
    List<UpgradeConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct TimeConfig {
    qint64 Level = 0;
    // Kept as the text that was sent; it has to be parsed before any arithmetic.
    QString LevelingTime;
    static void Fields(auto& model, auto& field)
    {
        field("level", model.Level);
        field("leveling_time", model.LevelingTime);
    }
};

struct LevelingTimeConfig {
    // Here the list and the text in each row share the name and the key. The outer one is the
    // list, the inner one a single time.
    List<TimeConfig> LevelingTime;
    static void Fields(auto& model, auto& field) { field("leveling_time", model.LevelingTime); }
};

// The keys differ from the member names more than elsewhere: ID is listed as "bundle" and Type as
// "iap_type". Go by Fields when tracing a value back to the configuration.
struct BundleConfig {
    QString ID;
    qint64 Cash = 0;
    qint64 Coins = 0;
    qint32 Lawyer = 0;
    QString Name;
    QString NameID;
    QString Type;
    bool IsBasic = false;
    static void Fields(auto& model, auto& field)
    {
        field("bundle", model.ID);
        field("bundle_cash", model.Cash);
        field("bundle_coins", model.Coins);
        field("bundle_lawyer", model.Lawyer);
        field("bundle_name", model.Name);
        field("bundle_name_id", model.NameID);
        field("iap_type", model.Type);
        field("is_basic", model.IsBasic);
    }
};

struct BankConfig {
    List<BundleConfig> Bundles;
    static void Fields(auto& model, auto& field) { field("bundles", model.Bundles); }
};

struct CollectionConfig {
    QString Colour;
    QString ColourGradient;
    QString IconUrl;
    bool IsCollectable = false;
    // Two marker pictures are kept side by side, one for the bought state and one for the other;
    // their keys differ only by "bought".
    QString MarkerBoughtUrl;
    QString MarkerUrl;
    QString NameId;  // by which venues and certificates find their collection
    static void Fields(auto& model, auto& field)
    {
        field("colour", model.Colour);
        field("colour_gradient", model.ColourGradient);
        field("icon_url", model.IconUrl);
        field("is_collectable", model.IsCollectable);
        field("marker_bought_url", model.MarkerBoughtUrl);
        field("marker_url", model.MarkerUrl);
        field("name_id", model.NameId);
    }
};

struct CollectionsConfig {
    List<CollectionConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct LevelConfig {
    qint64 CashLimit = 0;
    // RefillConfig has a member and key of the same name, also next to a level. Nothing here keeps
    // the two equal, so do not swap one source for the other.
    qint64 CashRefillCostDivider = 0;
    qint32 CoinsForLevelUp = 0;
    // In percent, while the taxes in PortfolioConfig are fractions. A value of 2 means a factor of
    // 2 / 100 = 0.02, so divide by 100 before multiplying.
    double DailyCostOfPropertyInPercent = 0;
    qint32 Level = 0;
    qint64 PropertyValueForLevelUp = 0;
    // Unset when the key brought no list; that is distinct from a level whose list is empty.
    // Unlike in a List, the elements are plain texts without a null state.
    std::optional<QStringList> CategoriesUnlocked;
    static void Fields(auto& model, auto& field)
    {
        field("cash_limit", model.CashLimit);
        field("cash_refill_cost_divider", model.CashRefillCostDivider);
        field("coins_for_level_up", model.CoinsForLevelUp);
        field("daily_cost_of_property_in_percent", model.DailyCostOfPropertyInPercent);
        field("level", model.Level);
        field("property_value_for_level_up", model.PropertyValueForLevelUp);
        field("categories_unlocked", model.CategoriesUnlocked);
    }
};

struct LevelsConfig {
    List<LevelConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct AvatarConfig {
    QString Description;
    QString IconUrl;
    QString Id;
    QString Name;
    static void Fields(auto& model, auto& field)
    {
        field("description", model.Description);
        field("icon_url", model.IconUrl);
        field("id", model.Id);
        field("name", model.Name);
    }
};

struct AvatarsConfig {
    List<AvatarConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

// Speed and ReduceTime together give the distance an advert saves: at 50 metres per second and 60
// seconds it is 50 * 60 = 3000 metres. Speed starts at 0, so test it before dividing a distance by
// it to get a travel time.
struct AgentConfig {
    float InactiveRadius = 0;
    float ReduceTime = 0;  // seconds that an advert saves
    qint32 Speed = 0;      // metres per second
    static void Fields(auto& model, auto& field)
    {
        // The keys of this record are in camel case, and so are those of RentExtensionConfig,
        // unlike the underscores in LevelConfig and others. Do not unify them.
        field("inactiveRadius", model.InactiveRadius);
        field("reduceTime", model.ReduceTime);
        field("speed", model.Speed);
    }
};

struct AgentsConfig {
    List<AgentConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct RentExtensionConfig {
    // The length is given twice, here as text and below as whole hours. Nothing in the record
    // makes the two agree.
    QString ExtensionDuration;
    qint32 ExtensionHours = 0;
    QString ID;
    QString Name;
    static void Fields(auto& model, auto& field)
    {
        field("extensionDuration", model.ExtensionDuration);
        field("extensionHours", model.ExtensionHours);
        // The ID comes from "inAppId", not from "id".
        field("inAppId", model.ID);
        field("name", model.Name);
    }
};

struct RentExtensionsConfig {
    List<RentExtensionConfig> Id;
    static void Fields(auto& model, auto& field) { field("id", model.Id); }
};

struct FeatureElement {
    QString Feature;
    qint64 UnlockLevel = 0;
    static void Fields(auto& model, auto& field)
    {
        field("feature", model.Feature);
        field("unlock_level", model.UnlockLevel);
    }
};

struct FeatureLock {
    // A map rather than a List: its elements are plain FeatureElement values without an optional
    // around each, so only the map itself needs the check for being set.
    std::optional<Engine::OrderedMap<FeatureElement>> Feature;
    static void Fields(auto& model, auto& field) { field("feature", model.Feature); }
};

// Root of the tree. Each section is optional, so one that is absent can be told from one that is
// present but empty, and every reader must test its section before going in. To add a section,
// declare the member and list it in Fields; a member that is not listed there is never seen by a
// visitor.
struct Config {
    // The type needs the Configs:: prefix because the member has the same name; FeatureLock below
    // needs it for the same reason.
    std::optional<Configs::FeatureSetVersion> FeatureSetVersion;
    std::optional<ActivitiesConfig> Activity;
    std::optional<PortfolioConfig> Portfolio;
    std::optional<AchievementsConfig> Achievements;
    std::optional<SkillsConfig> Skills;
    std::optional<RefillsConfig> Refill;
    std::optional<MarketplaceConfig> Marketplace;
    std::optional<CategoriesConfig> Categories;
    std::optional<BoostsConfig> Boost;
    std::optional<UpgradesConfig> Upgrades;
    std::optional<LevelingTimeConfig> VenuesLeveling;
    std::optional<BankConfig> Bank;
    std::optional<CollectionsConfig> CollectionsV2;
    std::optional<LevelsConfig> Level;
    std::optional<AvatarsConfig> Avatars;
    std::optional<AgentsConfig> Agent;
    std::optional<RentExtensionsConfig> RentExtensions;
    std::optional<Configs::FeatureLock> FeatureLock;
    static void Fields(auto& model, auto& field)
    {
        field("feature_set_version", model.FeatureSetVersion);
        field("activity", model.Activity);
        field("portfolio", model.Portfolio);
        field("achievements", model.Achievements);
        field("skills", model.Skills);
        field("refill", model.Refill);
        field("marketplace", model.Marketplace);
        field("categories", model.Categories);
        field("boost", model.Boost);
        field("upgrades", model.Upgrades);
        // The section's key, the member VenuesLeveling and the type LevelingTimeConfig all differ
        // in name; the rows lie one level deeper, under "leveling_time".
        field("venues_leveling", model.VenuesLeveling);
        field("bank", model.Bank);
        // The "_v2" is part of the key and has to stay.
        field("collections_v2", model.CollectionsV2);
        field("level", model.Level);
        field("avatars", model.Avatars);
        field("agent", model.Agent);
        field("rent_extensions", model.RentExtensions);
        field("feature_lock", model.FeatureLock);
    }
};

}  // namespace Server::Configs
