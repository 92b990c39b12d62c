#pragma once

#include "engine/object/layout_part.h"
#include "game/rewards/lootbox.h"
#include "rewards/lootboxes/cards/lootbox_reward_card_base.h"
#include "rewards/lootboxes/lootbox_venues.h"
#include "rewards/lootboxes/premium_venue_look.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace UI::Popups::Lootbox::LootboxReward::Cards {

// A currency, a skill, or a card for the inventory. Its layout is PlainRewardCard.
class LootboxRewardCard : public UI::Popups::Lootbox::LootboxReward::Cards::LootboxRewardCardBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, cardImage)
    LAYOUT_PART(Engine::Behaviour, topTextBox)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, topText)
    LAYOUT_PART(Engine::Behaviour, bottomBox)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, bottomText)
public:
    using LootboxRewardCardBase::LootboxRewardCardBase;

    void Init(const Models::Lootboxes::CurrencyReward& reward);
    void Init(const Models::Lootboxes::SkillReward& reward);
    void Init(const Models::Lootboxes::AgentTravelReward& reward);
    void Init(const Models::Lootboxes::FreeUpgradeReward& reward);
    void Init(const Models::Lootboxes::SharePrintingReward& reward);
    // Of a venue that has not loaded.
    void InitShares(qint32 shares);

private:
    void Init(const QString& sprite, const QString& topTextValue, const QString& bottomTextValue);
};

// Shares of an ordinary venue.
class LootboxVenueRewardCard : public UI::Popups::Lootbox::LootboxReward::Cards::LootboxRewardCardBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, venueColorBackround)  // sic
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, category)
    LAYOUT_PART(UI::ExtendedText, level)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(UI::ExtendedText, adders)
public:
    using LootboxRewardCardBase::LootboxRewardCardBase;

    void Init(const Models::Lootboxes::VenueReward& reward, const Models::Venues::Venue& venue);
};

// Shares of the venue that the case features.
class LootboxPremiumVenueRewardCard : public UI::Popups::Lootbox::LootboxReward::Cards::LootboxRewardCardBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Popups::Lootbox::PremiumVenueLook, venueLook)
    LAYOUT_PART(UI::ExtendedText, shares)
public:
    using LootboxRewardCardBase::LootboxRewardCardBase;

    void Init(const Models::Lootboxes::PremiumVenueReward& reward, const Models::Venues::Venue& venue,
              const std::optional<Models::NFT::Venue>& nftVenueData);
};

// Makes the cards of a chest. Its layout is RewardCardKinds.
class LootboxCardMaker : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(lootboxRewardCard)
    LAYOUT_TEMPLATE(venueRewardCard)
    LAYOUT_TEMPLATE(premiumVenueRewardCard)
public:
    using Behaviour::Behaviour;

    // Always in the same order of kinds, the best last.
    std::vector<LootboxRewardCardBase*> Make(const Models::Lootboxes::Rewards& chest, const LootboxVenues& venues,
                                             Behaviour* container) const;
};

}  // namespace UI::Popups::Lootbox::LootboxReward::Cards
