#include "rewards/services/lootbox_transformations.h"

#include "core/session/conversion.h"

namespace Services::Lootboxes::ModelTransformations {

namespace {

Engine::TimeSpan toSpan(const QString& duration)
{
    return Engine::TimeSpan::parseIso(duration).value_or(Engine::TimeSpan());
}

template <class TCard>
std::optional<TCard> toCard(const std::optional<Wire::InstantTravelCard>& wire)
{
    if (!wire)
        return std::nullopt;
    return TCard{wire->Usages.value_or(0), toSpan(wire->Duration)};
}

std::optional<Client::SharePrintingReward> ToPrintingCard(const std::optional<Wire::PrintingCard>& wire)
{
    if (!wire)
        return std::nullopt;
    return Client::SharePrintingReward{wire->Usages.value_or(0), toSpan(wire->Duration), wire->Shares.value_or(0)};
}

std::optional<Client::SkillReward> ToSkill(const std::optional<Wire::Skill>& wire)
{
    if (!wire)
        return std::nullopt;
    return Client::SkillReward{wire->Name, wire->Levels.value_or(0)};
}

std::optional<Client::ExpectedRewards> ToExpectedReward(const std::optional<Wire::ExpectedRewards>& wire)
{
    if (!wire)
        return Conversion::failed("Failed to convert the ExpectedRewards due to arg is null");
    Client::ExpectedRewards rewards{.Coins = wire->Coins,
                                    .Influence = wire->Influence,
                                    .PremiumShares = wire->PremiumShares,
                                    .Skill = ToSkill(wire->Skill),
                                    .InstantTravelCard =
                                        toCard<Client::ExpectedInstantTravelCard>(wire->InstantTravelCard),
                                    .FreeUpgradeCard = toCard<Client::ExpectedFreeUpgradeCard>(wire->FreeUpgradeCard),
                                    .PrintingCard = ToPrintingCard(wire->PrintingCard)};
    if (wire->RandomShares)
        rewards.RandomShares = {wire->RandomShares->Category, wire->RandomShares->Shares.value_or(0)};
    return rewards;
}

Client::LootboxBundle ToLootboxBundle(const Wire::LootboxBundle& wire)
{
    Client::LootboxBundle bundle{
        .Id = wire.Id, .Sku = wire.Sku, .Amount = wire.Amount.value_or(0), .VenueId = wire.VenueId};
    for (const Wire::Loadout& loadout : wire.Loadouts.value_or(QList<Wire::Loadout>()))
        bundle.Loadouts.append({loadout.Weight.value_or(0), ToExpectedReward(loadout.Rewards)});
    if (const auto& promotion = wire.PromotedInfo)
        bundle.PromotedInfo = {promotion->Start, promotion->End, promotion->ExtraAmount.value_or(0)};
    return bundle;
}

Client::PromotedLootboxData ToPromotedLootboxData(const Wire::PromotedLootboxData& wire)
{
    using Slot = Client::PromotedLootboxData::SlotTypes;
    Client::PromotedLootboxData group;
    group.Slot = wire.Slot == u"bank"    ? Slot::Bank
                 : wire.Slot == u"popup" ? Slot::PopUp
                 : wire.Slot == u"both"  ? Slot::Both
                                         : Slot::None;
    group.BundlePriorities = wire.BundlePriorities.value_or(QStringList());
    group.Bundles = ToLootboxBundles(wire.Bundles).value_or(QList<Client::LootboxBundle>());
    std::ranges::stable_sort(group.Bundles, {}, [&](const Client::LootboxBundle& bundle) {
        const qsizetype place = group.BundlePriorities.indexOf(bundle.Id);
        return place < 0 ? group.BundlePriorities.size() : place;
    });
    return group;
}

Client::Rewards ToReward(const Wire::Rewards& wire, const QString& premiumVenueId)
{
    using Currency = Client::CurrencyReward::CurrencyType;
    Client::Rewards chest{.Skill = ToSkill(wire.Skill),
                          .AgentTravel = toCard<Client::AgentTravelReward>(wire.InstantTravelCard),
                          .FreeUpgrade = toCard<Client::FreeUpgradeReward>(wire.FreeUpgradeCard),
                          .SharePrinting = ToPrintingCard(wire.PrintingCard)};
    if (wire.Coins)
        chest.Coins = {Currency::Coins, *wire.Coins};
    if (wire.Influence)
        chest.Influence = {Currency::Influence, *wire.Influence};
    if (wire.RandomShares)
        chest.Venue = {wire.RandomShares->VenueId, wire.RandomShares->Shares.value_or(0)};
    if (premiumVenueId.isEmpty())
        qWarning("Failed to convert the PremiumVenueReward due to venue ID is missed");
    else if (wire.PremiumShares)
        chest.PremiumVenue = {premiumVenueId, *wire.PremiumShares};
    return chest;
}

}  // namespace

std::optional<Client::LootboxConfigData> ToLootboxConfigData(const std::optional<Wire::LootboxConfigData>& wire)
{
    if (!wire)
        return Conversion::failed("Failed to convert the LootboxConfigData array due to arg is null");
    return Client::LootboxConfigData{wire->Skus.value_or(QStringList())};
}

std::optional<QList<Client::PromotedLootboxData>>
ToPromotedLootboxDataArray(const std::optional<QList<Wire::PromotedLootboxData>>& wire)
{
    if (!wire)
        return Conversion::failed("Failed to convert the PromotedLootboxData array due to arg is null");
    return Conversion::each(*wire, ToPromotedLootboxData);
}

std::optional<QList<Client::LootboxBundle>> ToLootboxBundles(const std::optional<QList<Wire::LootboxBundle>>& wire)
{
    if (!wire)
        return Conversion::failed("Failed to convert the LootboxBundle due to array is null");
    return Conversion::each(*wire, ToLootboxBundle);
}

std::optional<Client::LootboxReward> ToLootboxReward(const std::optional<Wire::LootboxReward>& wire)
{
    if (!wire)
        return Conversion::failed("Failed to convert the LootboxReward due to arg is null");
    Client::LootboxReward reward{.LootboxBundleId = wire->BundleId, .VenueId = wire->VenueId};
    for (const Wire::Rewards& chest : wire->Rewards.value_or(QList<Wire::Rewards>()))
        reward.Rewards += ToReward(chest, wire->VenueId);
    return reward;
}

}  // namespace Services::Lootboxes::ModelTransformations
