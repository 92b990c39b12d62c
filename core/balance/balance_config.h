#pragma once
#include "engine/picture/texture.h"
#include "server/models/configs.h"

#include <map>

// The rules of the game's balance as the backend gives them: prices, levels, taxes, catalogues. Lists keep the
// backend's order. A whole configuration is built once and then only read.
namespace Core {

using Server::Configs::AgentConfig;
using Server::Configs::AuctionConfig;
using Server::Configs::AvatarConfig;
using Server::Configs::BidConfig;
using Server::Configs::BundleConfig;
using Server::Configs::CategoryConfig;
using Server::Configs::CollectionConfig;
using Server::Configs::FeatureElement;
using Server::Configs::FeatureSetVersion;
using Server::Configs::PortfolioConfig;
using Server::Configs::RefillConfig;
using Server::Configs::RentExtensionConfig;
using Server::Configs::SkillConfig;
using Server::Configs::TimeConfig;

// With its picture, which is drawn when its address answered.
template <class T>
struct Pictured : T {
    Engine::Texture Icon;
};

using AchievementConfig = Pictured<Server::Configs::AchievementConfig>;
using ActivityConfig = Pictured<Server::Configs::ActivityConfig>;
using UpgradeConfig = Pictured<Server::Configs::UpgradeConfig>;

struct BoostLevel {
    qint32 DurationTime = 0;  // step, from 1 on
    qint64 Price = 0;
};

struct LevelConfig {
    qint64 CashLimit = 0;
    qint64 CashRefillCostDivider = 0;
    qint32 CoinsForLevelUp = 0;
    double DailyCostOfPropertyInPercent = 0;
    qint32 Level = 0;
    qint64 PropertyValueForLevelUp = 0;
    QStringList CategoriesUnlocked;
};

struct ActivitiesConfig {
    QList<ActivityConfig> Id;
};

struct AchievementsConfig {
    QList<AchievementConfig> Id;
};

struct SkillsConfig {
    QList<SkillConfig> Name;
};

struct CategoriesConfig {
    QList<CategoryConfig> Id;
};

struct RefillsConfig {
    QList<RefillConfig> ID;
};

struct UpgradesConfig {
    QList<UpgradeConfig> ID;
};

struct BankConfig {
    QList<BundleConfig> Bundles;
};

struct CollectionsConfig {
    QList<CollectionConfig> Id;
};

struct LevelsConfig {
    QList<LevelConfig> Id;
};

struct AvatarsConfig {
    QList<AvatarConfig> Id;
};

struct AgentsConfig {
    QList<AgentConfig> ID;
};

struct RentExtensionsConfig {
    QList<RentExtensionConfig> Id;
};

struct MarketplaceConfig {
    QList<BidConfig> BidConfigs;
    QList<AuctionConfig> AuctionConfigs;
};

struct BoostConfig {
    std::map<int, QList<BoostLevel>> Levels;  // by the player's level
};

struct BoostsConfig {
    BoostConfig Id;
};

struct LevelingTimeConfig {
    QList<TimeConfig> TimeConfigs;
    // The highest level that a property can reach; none for an empty table.
    std::optional<qint64> MaxLevel() const;
};

struct FeatureLock {
    static constexpr const char* MARKETPLACE_FEATURE = "marketplace";
    static constexpr const char* OFFERS_FEATURE = "offers_tab";
    Engine::OrderedMap<FeatureElement> Features;
};

// Any part may be missing.
struct Config {
    std::optional<Core::FeatureSetVersion> FeatureSetVersion;
    std::optional<ActivitiesConfig> Activities;
    std::optional<PortfolioConfig> Portfolio;
    std::optional<AchievementsConfig> Achievements;
    std::optional<SkillsConfig> Skills;
    std::optional<RefillsConfig> Refills;
    std::optional<MarketplaceConfig> Marketplace;
    std::optional<CategoriesConfig> Categories;
    std::optional<BoostsConfig> Boosts;
    std::optional<UpgradesConfig> Upgrades;
    std::optional<BankConfig> Bank;
    std::optional<CollectionsConfig> Collections;
    std::optional<LevelingTimeConfig> LevelingTimes;
    std::optional<AvatarsConfig> Avatars;
    std::optional<LevelsConfig> Levels;
    std::optional<AgentsConfig> Agent;
    std::optional<RentExtensionsConfig> RentExtensions;
    std::optional<Core::FeatureLock> FeatureLock;
};

}  // namespace Core
