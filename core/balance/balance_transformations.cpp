/*
 * Translates the backend's configuration into the one that the game reads. ToConfig hands each
 * section to part, which picks a convert overload; sections made of lists go on to convertAll,
 * which converts element by element. There are two grades of absence: a section that is missing
 * stays empty in the result, while a gap inside a section throws Incomplete. ToConfig catches that
 * and gives up the whole configuration, so callers get either a null pointer or a finished object.
 */
#include "core/balance/balance_transformations.h"

#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "server/models/configs.h"

#include <algorithm>

namespace Core {

std::optional<qint64> LevelingTimeConfig::MaxLevel() const
{
    // Compares the levels instead of taking the last row, so the order of the table does not
    // matter: 1, 5, 3 gives 5.
    const auto highest = std::max_element(TimeConfigs.begin(), TimeConfigs.end(),
                                          [](const TimeConfig& a, const TimeConfig& b) { return a.Level < b.Level; });
    return highest == TimeConfigs.end() ? std::nullopt : std::optional(highest->Level);
}

QString AvatarUrlNormalizer::Normalize(const QString& address)
{
    // A blank address means no picture and must stay blank; with the suffix it would look like a
    // real one.
    if (address.trimmed().isEmpty())
        return address;
    // To be applied once per address: a second pass would insert the folder again and end in
    // ".png.png".
    return QString(address).replace(QLatin1String("/avatars/"), QLatin1String("/tarvenor-go/avatars/"))
           + QStringLiteral(".png");
}

namespace {

// A list or an element that should be there and is not: the whole configuration is of no use then.
struct Incomplete {};

// What the game reads as it was sent.
template <class T>
T convert(const T& w)
{
    // Catches the types without an overload of their own, such as SkillConfig or PortfolioConfig.
    // An overload that is not a template wins over it.
    return w;
}

// The icon of these three starts out null; ConfigsService fills it later from IconUrl.
AchievementConfig convert(const Server::Configs::AchievementConfig& w) { return {w, {}}; }
ActivityConfig convert(const Server::Configs::ActivityConfig& w) { return {w, {}}; }
UpgradeConfig convert(const Server::Configs::UpgradeConfig& w) { return {w, {}}; }

BundleConfig convert(BundleConfig bundle)
{
    // On Android "Coins_100" becomes "coins_100"; elsewhere the case stays. Code that compares
    // bundle IDs has to expect the converted form.
    if (Engine::Platform::instance().isAndroid())
        bundle.ID = bundle.ID.toLower();
    return bundle;
}

LevelConfig convert(const Server::Configs::LevelConfig& w)
{
    LevelConfig made;
    made.CashLimit = w.CashLimit;
    made.CashRefillCostDivider = w.CashRefillCostDivider;
    made.CoinsForLevelUp = w.CoinsForLevelUp;
    made.DailyCostOfPropertyInPercent = w.DailyCostOfPropertyInPercent;
    made.Level = w.Level;
    made.PropertyValueForLevelUp = w.PropertyValueForLevelUp;
    // A level that unlocks nothing may come without this list; it gets an empty one and does not
    // count as incomplete.
    made.CategoriesUnlocked = w.CategoriesUnlocked.value_or(QStringList());
    return made;
}

AvatarConfig convert(AvatarConfig avatar)
{
    avatar.IconUrl = AvatarUrlNormalizer::Normalize(avatar.IconUrl);
    return avatar;
}

template <class T>
auto convertAll(const Server::Configs::List<T>& list)
{
    // The element type follows from the overload chosen for T. Overloads for elements have to
    // stand above this template: the wire types live in another namespace, so a later overload
    // would not be found here and the generic convert would be taken in its place.
    QList<decltype(convert(std::declval<const T&>()))> made;
    if (!list)
        throw Incomplete();
    // An empty list is fine and gives an empty result; a null list or a null element is not.
    for (const std::optional<T>& element : *list) {
        if (!element)
            throw Incomplete();
        made += convert(*element);
    }
    return made;
}

ActivitiesConfig convert(const Server::Configs::ActivitiesConfig& w) { return {convertAll(w.Id)}; }
AchievementsConfig convert(const Server::Configs::AchievementsConfig& w) { return {convertAll(w.Id)}; }
SkillsConfig convert(const Server::Configs::SkillsConfig& w) { return {convertAll(w.Name)}; }
CategoriesConfig convert(const Server::Configs::CategoriesConfig& w) { return {convertAll(w.Id)}; }
RefillsConfig convert(const Server::Configs::RefillsConfig& w) { return {convertAll(w.Id)}; }
UpgradesConfig convert(const Server::Configs::UpgradesConfig& w) { return {convertAll(w.Id)}; }
BankConfig convert(const Server::Configs::BankConfig& w) { return {convertAll(w.Bundles)}; }
CollectionsConfig convert(const Server::Configs::CollectionsConfig& w)
{
    if (!w.Id)
        throw Incomplete();
    CollectionsConfig made;
    // Unlike in convertAll, null elements are skipped here: a, null, b gives a, b. Only a missing
    // list makes the configuration incomplete.
    for (const auto& element : *w.Id) {
        if (element)
            made.Id += convert(*element);
    }
    return made;
}

LevelsConfig convert(const Server::Configs::LevelsConfig& w) { return {convertAll(w.Id)}; }
AvatarsConfig convert(const Server::Configs::AvatarsConfig& w) { return {convertAll(w.Id)}; }
AgentsConfig convert(const Server::Configs::AgentsConfig& w) { return {convertAll(w.Id)}; }
RentExtensionsConfig convert(const Server::Configs::RentExtensionsConfig& w) { return {convertAll(w.Id)}; }
MarketplaceConfig convert(const Server::Configs::MarketplaceConfig& w)
{
    // The order of the two must match the fields of MarketplaceConfig: bids first, then auctions.
    return {convertAll(w.BidType), convertAll(w.AuctionType)};
}
LevelingTimeConfig convert(const Server::Configs::LevelingTimeConfig& w) { return {convertAll(w.LevelingTime)}; }

BoostsConfig convert(const Server::Configs::BoostsConfig& w)
{
    if (!w.Id)
        throw Incomplete();
    BoostsConfig made;
    for (const std::optional<Server::Configs::BoostConfig>& row : *w.Id) {
        if (!row)
            throw Incomplete();
        // The position of a price gives its step: prices 100 and 250 in the row of level 3 become
        // steps 1 and 2 under key 3. A row without prices still gets its key, with an empty list.
        QList<BoostLevel> levels;
        for (int step = 0; step < int(row->Prices.size()); ++step)
            levels += BoostLevel{step + 1, row->Prices[std::size_t(step)]};
        // Nobody can tell which of two prices holds.
        if (!made.Id.Levels.emplace(row->Level, levels).second)
            throw Incomplete();
    }
    return made;
}

FeatureLock convert(const Server::Configs::FeatureLock& w)
{
    if (!w.Feature)
        throw Incomplete();
    return {*w.Feature};
}

// Without a name its absence is no error.
template <class T>
auto part(const std::optional<T>& wire, const char* name)
{
    using Made = decltype(convert(std::declval<const T&>()));
    // Incomplete may be thrown in here and passes through to ToConfig. The overloads for sections
    // have to stand above this template, for the same reason as those for elements above
    // convertAll.
    if (wire)
        return std::optional<Made>(convert(*wire));
    if (name)
        Engine::Log::error("Failed to parse {0} due to argument is null", name);
    return std::optional<Made>();
}

}  // namespace

std::shared_ptr<Config> ModelTransformations::ToConfig(const std::optional<Server::Configs::Config>& wire)
{
    if (!wire) {
        Engine::Log::error("Failed to parse Config due to argument is null");
        return nullptr;
    }
    // Filled step by step but returned only at the end, so a half-made configuration is never seen
    // outside.
    auto made = std::make_shared<Config>();
    try {
        made->FeatureSetVersion = part(wire->FeatureSetVersion, "FeatureSetVersion");
        made->Activities = part(wire->Activity, "Activities config");
        made->Achievements = part(wire->Achievements, "Achievements config");
        made->Skills = part(wire->Skills, "Skills config");
        made->Portfolio = part(wire->Portfolio, "Portfolio Config");
        made->Marketplace = part(wire->Marketplace, "Marketplace config");
        made->Refills = part(wire->Refill, "Refils config");
        made->Boosts = part(wire->Boost, "Boosts config");
        // The one section that may be missing without a line in the log.
        made->LevelingTimes = part(wire->VenuesLeveling, nullptr);
        made->Upgrades = part(wire->Upgrades, "Upgrades config");
        made->Categories = part(wire->Categories, "Categories config");
        made->Collections = part(wire->CollectionsV2, "Collections config");
        made->Bank = part(wire->Bank, "Bank config");
        made->Avatars = part(wire->Avatars, "Avatars config");
        made->Levels = part(wire->Level, "Levels");
        made->Agent = part(wire->Agent, "Agent config");
        made->RentExtensions = part(wire->RentExtensions, "Rent extensions");
        made->FeatureLock = part(wire->FeatureLock, "FeatureLock");
    } catch (const Incomplete&) {
        Engine::Log::error("Failed to parse Config: a list of it is incomplete");
        return nullptr;
    }
    // Each section may still be empty here, so whoever reads one has to check it first.
    return made;
}

}  // namespace Core
