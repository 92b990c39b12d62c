/*
 * Matches what an offer carries to the places its layout provides. OfferTemplate collects the
 * reward slots and image placements below it and passes the offer to each; a slot looks up its
 * reward, a placement its picture. A missing reward is reported as failure, while a missing
 * picture is passed over.
 */
#include "bank/personal/offer_template.h"

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/text/logging.h"
#include "ui/pictures/remote_picture.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"

#include <QMetaEnum>

namespace Bank {

bool OfferRewardSlot::SetupRewardSlot(const Offer& offer)
{
    // The enum key in small letters is the code to look for: Accountant becomes "accountant".
    // Renaming an enum entry therefore breaks the match.
    const QString code = QString::fromLatin1(QMetaEnum::fromType<RewardSlotReward>().valueToKey(Reward)).toLower();
    const bool isCurrency = Reward == Coins || Reward == Cash;
    const QString type = isCurrency ? QStringLiteral("currency") : QStringLiteral("skill");
    // Slot, type and code must all agree; a reward of the right code in another slot doesn't
    // count.
    const auto reward = std::ranges::find_if(
        offer.Rewards, [&](const auto& one) { return one.SlotId == ID && one.SlotType == type && one.Code == code; });
    if (reward == offer.Rewards.end()) {
        Engine::Log::error("Cannot find offer reward with slot id: {0}, type: {1}, reward: {2}", ID, type, code);
        return false;
    }

    if (isCurrency)
        setText((Reward == Coins ? UI::StringUtils::IconCoins : UI::StringUtils::IconCash)
                + UI::Amounts::grouped(reward->Quantity));
    else
        setText(QStringLiteral("+%1 %2").arg(reward->Quantity).arg(UI::skillName(code)));
    return true;
}

void BlueprintImagePlacement::SetupImage(const Offer& offer)
{
    const auto image = std::ranges::find(offer.Images, ImagePlacement, &Entry::Placement);
    if (image == offer.Images.end())
        return;
    // With both loaders present, RemotePicture wins.
    if (auto* const download = get<UI::RemotePicture>())
        download->Load(image->Value, {});
    else if (auto* const artwork = get<Core::RuntimeTextureBundleLoader>())
        artwork->LoadSprite(QStringLiteral("assets_cards"), QStringLiteral("assets_cards"), image->Value);
}

bool OfferTemplate::SetupRewards(const Offer& offer)
{
    const std::vector<OfferRewardSlot*> rewardSlots = getAllBelow<OfferRewardSlot>();
    if (rewardSlots.empty())
        Engine::Log::info("{0} has no reward slots", name());
    // Stops at the first slot that fails, leaving later ones unfilled. Without any slots the
    // result is true, so such a template is only logged.
    return std::ranges::all_of(rewardSlots, [&](OfferRewardSlot* slot) { return slot->SetupRewardSlot(offer); });
}

void OfferTemplate::SetupImages(const Offer& offer)
{
    for (BlueprintImagePlacement* placement : getAllBelow<BlueprintImagePlacement>())
        placement->SetupImage(offer);
}

}  // namespace Bank
