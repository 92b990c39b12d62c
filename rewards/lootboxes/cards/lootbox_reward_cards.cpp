#include "rewards/lootboxes/cards/lootbox_reward_cards.h"

#include "core/utils/date_and_time.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/rewards/card_pictures.h"
#include "game/rewards/usable_cards.h"
#include "ui/styles/collection_tint.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"
#include "ui/text/string_utils.h"

namespace UI::Popups::Lootbox::LootboxReward::Cards {

namespace {

namespace StringUtils = UI::Utils::StringUtils;
using Auxiliary::DateAndTime;

QString sharesText(qint32 shares) { return StringUtils::IconShares + u' ' + QString::number(shares); }

}  // namespace

void LootboxRewardCard::Init(const Models::Lootboxes::CurrencyReward& reward)
{
    using enum Models::Lootboxes::CurrencyReward::CurrencyType;
    const auto show = [&](const QString& sprite, const QString& sign) {
        Init(sprite, Amounts::brief(reward.Amount, sign), {});
    };
    switch (reward.Currency) {
    case Coins:
        return show(CardPictures::COINS_CARD, StringUtils::IconCoins);
    case Influence:
        return show(CardPictures::INFLUENCE_CARD, StringUtils::IconInfluence);
    case Cash:
        return show(CardPictures::CASH_CARD, StringUtils::IconCash);
    }
}

void LootboxRewardCard::Init(const Models::Lootboxes::SkillReward& reward)
{
    Init(CardPictures::CARD_SKILL_PREFIX + reward.SkillName.toLower(), skillName(reward.SkillName),
         QString::number(reward.Levels));
}

void LootboxRewardCard::Init(const Models::Lootboxes::AgentTravelReward& reward)
{
    Init(CardPictures::CARD_AGENT_TRAVEL, DateAndTime::ToTwoSignificant(reward.Duration),
         QString::number(reward.Usages));
}

void LootboxRewardCard::Init(const Models::Lootboxes::FreeUpgradeReward& reward)
{
    Init(CardPictures::CARD_UPGRADE, DateAndTime::ToTwoSignificant(reward.Duration), QString::number(reward.Usages));
}

void LootboxRewardCard::Init(const Models::Lootboxes::SharePrintingReward& reward)
{
    Init(CardPictures::CARD_PRINT_SHARE, {}, DateAndTime::ToTwoSignificant(reward.Duration));
    const Inventory::Models::FrontViewModel front = Inventory::Models::Fronts::printing(reward.Usages, reward.Shares);
    topTextBox->setActive(true);
    topText->SetKey(front.Info.Key, front.Transformation);
}

void LootboxRewardCard::InitShares(qint32 shares)
{
    Init(CardPictures::SHARES_CARD, sharesText(shares), {});
    bottomBox->setActive(true);
    bottomText->SetKey(QStringLiteral("lootbox_won_shares"));
}

void LootboxRewardCard::Init(const QString& sprite, const QString& topTextValue, const QString& bottomTextValue)
{
    if (const auto asset = CardPictures::asset(sprite); !cardImage->LoadSprite(asset))
        Engine::Log::error(QStringLiteral("Failed to get the card Asset by path: {0}"), asset.ToString());
    topTextBox->setActive(!topTextValue.isEmpty());
    topText->setText(topTextValue);
    bottomBox->setActive(!bottomTextValue.isEmpty());
    bottomText->setText(bottomTextValue);
}

void LootboxVenueRewardCard::Init(const Models::Lootboxes::VenueReward& reward, const Models::Venues::Venue& venue)
{
    using Skip = VenueIconPayload::SkippableElements;
    if (const auto& kind = venue.Category) {
        tintByCollection(venueColorBackround, kind->CollectionID);
        category->SetKey(kind->TranslationKey());
        venueIcon->Setup({.CollectionID = kind->CollectionID,
                          .CategoryID = kind->NameID,
                          .SkipElements = Skip::Stars | Skip::Level | Skip::TopLeft});
    }
    level->setText(QString::number(venue.Level));
    shares->setText(sharesText(reward.Shares));
    propertyName->setOutsideText(venue.Name);
    adders->setOutsideText(venue.Address ? venue.Address->GetShortAddress() : QString());
}

void LootboxPremiumVenueRewardCard::Init(const Models::Lootboxes::PremiumVenueReward& reward,
                                         const Models::Venues::Venue& venue,
                                         const std::optional<Models::NFT::Venue>& nftVenueData)
{
    shares->setText(sharesText(reward.Shares));
    venueLook->Show(venue, nftVenueData);
}

std::vector<LootboxRewardCardBase*> LootboxCardMaker::Make(const Models::Lootboxes::Rewards& chest,
                                                           const LootboxVenues& venues, Behaviour* container) const
{
    auto& scene = Engine::Scene::instance();
    std::vector<LootboxRewardCardBase*> cards;
    const auto add = [&](auto* card, const auto&... content) {
        card->Init(content...);
        cards.push_back(card);
    };
    const auto addPlain = [&](const auto& reward) {
        if (reward)
            add(scene.copy<LootboxRewardCard>(lootboxRewardCard, container), *reward);
    };

    addPlain(chest.Coins);
    addPlain(chest.Influence);
    addPlain(chest.Skill);
    addPlain(chest.FreeUpgrade);
    addPlain(chest.SharePrinting);
    addPlain(chest.AgentTravel);
    const auto addShares = [&](qint32 shares) {
        auto* const card = scene.copy<LootboxRewardCard>(lootboxRewardCard, container);
        card->InitShares(shares);
        cards.push_back(card);
    };
    if (chest.Venue) {
        if (const auto venue = venues.venue(chest.Venue->VenueId))
            add(scene.copy<LootboxVenueRewardCard>(venueRewardCard, container), *chest.Venue, *venue);
        else
            addShares(chest.Venue->Shares);
    }
    if (chest.PremiumVenue) {
        const auto venue = venues.venue(chest.PremiumVenue->VenueId);
        const auto record = venues.nftVenue(chest.PremiumVenue->VenueId);
        if (venue && (record || isPremiumWithoutRecord(*venue)))
            add(scene.copy<LootboxPremiumVenueRewardCard>(premiumVenueRewardCard, container), *chest.PremiumVenue,
                *venue, record);
        else
            addShares(chest.PremiumVenue->Shares);
    }
    return cards;
}

}  // namespace UI::Popups::Lootbox::LootboxReward::Cards
