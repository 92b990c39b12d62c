#pragma once

#include "engine/object/layout_part.h"
#include "game/rewards/lootbox.h"
#include "rewards/lootboxes/cards/lootbox_reward_card_base.h"
#include "rewards/lootboxes/lootbox_venues.h"
#include "rewards/lootboxes/premium_venue_look.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace Rewards {

// A currency, a skill, or a card for the inventory. Its layout is PlainRewardCard.
class LootboxRewardCard : public Rewards::LootboxRewardCardBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, cardImage)
    LAYOUT_PART(Engine::Behaviour, topTextBox)
    LAYOUT_PART(UI::TranslatableText, topText)
    LAYOUT_PART(Engine::Behaviour, bottomBox)
    LAYOUT_PART(UI::TranslatableText, bottomText)
public:
    using LootboxRewardCardBase::LootboxRewardCardBase;

    void Init(const Game::Lootboxes::CurrencyReward& reward);
    void Init(const Game::Lootboxes::SkillReward& reward);
    void Init(const Game::Lootboxes::AgentTravelReward& reward);
    void Init(const Game::Lootboxes::FreeUpgradeReward& reward);
    void Init(const Game::Lootboxes::SharePrintingReward& reward);
    // Of a venue that has not loaded.
    void InitShares(qint32 shares);
    // Of a kind that this version doesn't know.
    void InitCovered();

private:
    void fill(const QString& sprite, const QString& topTextValue, const QString& bottomTextValue);
};

// Shares of an ordinary venue.
class LootboxVenueRewardCard : public Rewards::LootboxRewardCardBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, venueColorBackround)  // sic
    LAYOUT_PART(UI::TranslatableText, category)
    LAYOUT_PART(UI::ExtendedText, level)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(UI::ExtendedText, adders)
public:
    using LootboxRewardCardBase::LootboxRewardCardBase;

    void Init(const Game::Lootboxes::VenueReward& reward, const Game::Venues::Venue& venue);
};

// Shares of the venue that the case features.
class LootboxPremiumVenueRewardCard : public Rewards::LootboxRewardCardBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::PremiumVenueLook, venueLook)
    LAYOUT_PART(UI::ExtendedText, shares)
public:
    using LootboxRewardCardBase::LootboxRewardCardBase;

    void Init(const Game::Lootboxes::PremiumVenueReward& reward, const Game::Venues::Venue& venue,
              const std::optional<Game::NFT::Venue>& nftVenueData);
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
    std::vector<LootboxRewardCardBase*> Make(const Game::Lootboxes::Rewards& chest, const LootboxVenues& venues,
                                             Behaviour* container) const;
};

}  // namespace Rewards
