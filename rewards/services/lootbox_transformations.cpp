/*
 * Converts the backend's lootbox models into the client's, field by field. The exported functions
 * reject an absent answer and pass the rest down to the helpers: promoted groups to bundles,
 * bundles to loadouts, loadouts to expected rewards, and an opened lootbox to its chests. Absent
 * counts become 0 and absent lists become empty, so callers get plain values there, while kinds of
 * reward stay optional.
 */
#include "rewards/services/lootbox_transformations.h"

#include "core/session/conversion.h"
#include "engine/text/logging.h"

namespace Rewards {

namespace {

// A duration that cannot be parsed becomes a default TimeSpan; the card itself is kept.
Engine::TimeSpan toSpan(const QString& duration)
{
    return Engine::TimeSpan::parseIso(duration).value_or(Engine::TimeSpan());
}

// Travel and upgrade cards share one wire type, so one template serves expected and received cards
// alike. The fields are filled by position: TCard has to begin with the number of uses, followed
// by the duration.
template <class TCard>
std::optional<TCard> toCard(const std::optional<Server::Lootboxes::InstantTravelCard>& wire)
{
    if (!wire)
        return std::nullopt;
    return TCard{wire->Usages.value_or(0), toSpan(wire->Duration)};
}

// Also filled by position, with the shares after the duration.
std::optional<Game::Lootboxes::SharePrintingReward>
ToPrintingCard(const std::optional<Server::Lootboxes::PrintingCard>& wire)
{
    if (!wire)
        return std::nullopt;
    return Game::Lootboxes::SharePrintingReward{wire->Usages.value_or(0), toSpan(wire->Duration),
                                                wire->Shares.value_or(0)};
}

std::optional<Game::Lootboxes::SkillReward> ToSkill(const std::optional<Server::Lootboxes::Skill>& wire)
{
    if (!wire)
        return std::nullopt;
    return Game::Lootboxes::SkillReward{wire->Name, wire->Levels.value_or(0)};
}

std::optional<Game::Lootboxes::ExpectedRewards>
ToExpectedReward(const std::optional<Server::Lootboxes::ExpectedRewards>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Failed to convert the ExpectedRewards due to arg is null");
    // Coins, influence and premium shares are passed on as they came, so an absent amount is not
    // turned into 0 here.
    Game::Lootboxes::ExpectedRewards rewards{
        .Coins = wire->Coins,
        .Influence = wire->Influence,
        .PremiumShares = wire->PremiumShares,
        .Skill = ToSkill(wire->Skill),
        .InstantTravelCard = toCard<Game::Lootboxes::ExpectedInstantTravelCard>(wire->InstantTravelCard),
        .FreeUpgradeCard = toCard<Game::Lootboxes::ExpectedFreeUpgradeCard>(wire->FreeUpgradeCard),
        .PrintingCard = ToPrintingCard(wire->PrintingCard)};
    if (wire->RandomShares)
        rewards.RandomShares = {wire->RandomShares->Category, wire->RandomShares->Shares.value_or(0)};
    return rewards;
}

Game::Lootboxes::LootboxBundle ToLootboxBundle(const Server::Lootboxes::LootboxBundle& wire)
{
    Game::Lootboxes::LootboxBundle bundle{
        .Id = wire.Id, .Sku = wire.Sku, .Amount = wire.Amount.value_or(0), .VenueId = wire.VenueId};
    // A loadout without rewards is still appended with its weight, so the list keeps its length
    // and the weights their places.
    for (const Server::Lootboxes::Loadout& loadout : wire.Loadouts.value_or(QList<Server::Lootboxes::Loadout>()))
        bundle.Loadouts.append({loadout.Weight.value_or(0), ToExpectedReward(loadout.Rewards)});
    if (const auto& promotion = wire.PromotedInfo)
        bundle.PromotedInfo = {promotion->Start, promotion->End, promotion->ExtraAmount.value_or(0)};
    return bundle;
}

Game::Lootboxes::PromotedLootboxData ToPromotedLootboxData(const Server::Lootboxes::PromotedLootboxData& wire)
{
    using Slot = Game::Lootboxes::PromotedLootboxData::SlotTypes;
    Game::Lootboxes::PromotedLootboxData group;
    // The comparison is exact and case-sensitive: "popup" gives PopUp, while "Popup" or any other
    // unknown text gives None.
    group.Slot = wire.Slot == u"bank"    ? Slot::Bank
                 : wire.Slot == u"popup" ? Slot::PopUp
                 : wire.Slot == u"both"  ? Slot::Both
                                         : Slot::None;
    group.BundlePriorities = wire.BundlePriorities.value_or(QStringList());
    // An absent array is logged by toLootboxBundles and leaves the group with no bundles, rather
    // than failing the whole group.
    group.Bundles = toLootboxBundles(wire.Bundles).value_or(QList<Game::Lootboxes::LootboxBundle>());
    // Sorts by the place of the id in BundlePriorities, which therefore has to be filled first.
    // Unlisted bundles get the list's size as their place and go last in the order they came. With
    // priorities b, a and bundles a, c, b the places are 1, 2, 0, and the result is b, a, c.
    std::ranges::stable_sort(group.Bundles, {}, [&](const Game::Lootboxes::LootboxBundle& bundle) {
        const qsizetype place = group.BundlePriorities.indexOf(bundle.Id);
        return place < 0 ? group.BundlePriorities.size() : place;
    });
    return group;
}

// The wire chest does not name the venue of its premium shares, so the caller passes it in. Random
// shares carry their own venue id.
Game::Lootboxes::Rewards ToReward(const Server::Lootboxes::Rewards& wire, const QString& premiumVenueId)
{
    using Currency = Game::Lootboxes::CurrencyReward::CurrencyType;
    Game::Lootboxes::Rewards chest{.Skill = ToSkill(wire.Skill),
                                   .AgentTravel = toCard<Game::Lootboxes::AgentTravelReward>(wire.InstantTravelCard),
                                   .FreeUpgrade = toCard<Game::Lootboxes::FreeUpgradeReward>(wire.FreeUpgradeCard),
                                   .SharePrinting = ToPrintingCard(wire.PrintingCard)};
    if (wire.Coins)
        chest.Coins = {Currency::Coins, *wire.Coins};
    if (wire.Influence)
        chest.Influence = {Currency::Influence, *wire.Influence};
    if (wire.RandomShares)
        chest.Venue = {wire.RandomShares->VenueId, wire.RandomShares->Shares.value_or(0)};
    // Premium shares mean nothing without their venue: with an empty id PremiumVenue is left
    // unset, and the rest of the chest is still converted.
    if (premiumVenueId.isEmpty())
        Engine::Log::warning("Failed to convert the PremiumVenueReward due to venue ID is missed");
    else if (wire.PremiumShares)
        chest.PremiumVenue = {premiumVenueId, *wire.PremiumShares};
    return chest;
}

}  // namespace

std::optional<Game::Lootboxes::LootboxConfigData>
toLootboxConfigData(const std::optional<Server::Lootboxes::LootboxConfigData>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Failed to convert the LootboxConfigData array due to arg is null");
    // A config without Skus is a valid one with an empty list, unlike an absent config.
    return Game::Lootboxes::LootboxConfigData{wire->Skus.value_or(QStringList())};
}

std::optional<QList<Game::Lootboxes::PromotedLootboxData>>
toPromotedLootboxDataArray(const std::optional<QList<Server::Lootboxes::PromotedLootboxData>>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Failed to convert the PromotedLootboxData array due to arg is null");
    return Core::Conversion::each(*wire, ToPromotedLootboxData);
}

std::optional<QList<Game::Lootboxes::LootboxBundle>>
toLootboxBundles(const std::optional<QList<Server::Lootboxes::LootboxBundle>>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Failed to convert the LootboxBundle due to array is null");
    return Core::Conversion::each(*wire, ToLootboxBundle);
}

std::optional<Game::Lootboxes::LootboxReward>
toLootboxReward(const std::optional<Server::Lootboxes::LootboxReward>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Failed to convert the LootboxReward due to arg is null");
    Game::Lootboxes::LootboxReward reward{.LootboxBundleId = wire->BundleId, .VenueId = wire->VenueId};
    // The chests of one lootbox share its VenueId for their premium shares.
    for (const Server::Lootboxes::Rewards& chest : wire->Rewards.value_or(QList<Server::Lootboxes::Rewards>()))
        reward.Rewards += ToReward(chest, wire->VenueId);
    return reward;
}

}  // namespace Rewards
