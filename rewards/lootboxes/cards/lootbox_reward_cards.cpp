/*
 * Turns the contents of a lootbox into cards. LootboxCardMaker::Make copies a template into the
 * container for each reward present, fills it through the Init that fits the reward, and returns
 * the cards in the order they were added. Plain rewards share one layout, which `fill` sets from a
 * picture and two texts. Venue rewards have layouts of their own, but fall back to a plain card of
 * shares when the venue's data is not to be had.
 */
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

namespace Rewards {

namespace {

using Core::DateAndTime;

QString sharesText(qint32 shares) { return UI::StringUtils::IconShares + u' ' + QString::number(shares); }

}  // namespace

void LootboxRewardCard::Init(const Game::Lootboxes::CurrencyReward& reward)
{
    using enum Game::Lootboxes::CurrencyReward::CurrencyType;
    const auto show = [&](const QString& sprite, const QString& sign) {
        fill(sprite, UI::Amounts::brief(reward.Amount, sign), {});
    };
    // The currencies differ only in picture and sign, and have no bottom text. There is no
    // default, so a new currency needs a case here or its card stays unfilled.
    switch (reward.Currency) {
    case Coins:
        return show(Game::CardPictures::COINS_CARD, UI::StringUtils::IconCoins);
    case Influence:
        return show(Game::CardPictures::INFLUENCE_CARD, UI::StringUtils::IconInfluence);
    case Cash:
        return show(Game::CardPictures::CASH_CARD, UI::StringUtils::IconCash);
    }
}

void LootboxRewardCard::Init(const Game::Lootboxes::SkillReward& reward)
{
    // Picture names take the skill in lower case, so a skill "Sales" looks for the prefix followed
    // by "sales", while the name shown is made from the original spelling.
    fill(Game::CardPictures::CARD_SKILL_PREFIX + reward.SkillName.toLower(), UI::skillName(reward.SkillName),
         QString::number(reward.Levels));
}

void LootboxRewardCard::Init(const Game::Lootboxes::AgentTravelReward& reward)
{
    fill(Game::CardPictures::CARD_AGENT_TRAVEL, DateAndTime::ToTwoSignificant(reward.Duration),
         QString::number(reward.Usages));
}

void LootboxRewardCard::Init(const Game::Lootboxes::FreeUpgradeReward& reward)
{
    fill(Game::CardPictures::CARD_UPGRADE, DateAndTime::ToTwoSignificant(reward.Duration),
         QString::number(reward.Usages));
}

void LootboxRewardCard::Init(const Game::Lootboxes::SharePrintingReward& reward)
{
    // The duration goes to the bottom here, unlike on the other cards with usages, because the top
    // tells of usages and shares together.
    fill(Game::CardPictures::CARD_PRINT_SHARE, {}, DateAndTime::ToTwoSignificant(reward.Duration));
    const Game::FrontViewModel front = Game::Fronts::printing(reward.Usages, reward.Shares);
    // Has to follow `fill`, which hid the top box for its empty text.
    topTextBox->setActive(true);
    topText->SetKey(front.Info.Key, front.Transformation);
}

void LootboxRewardCard::InitShares(qint32 shares)
{
    fill(Game::CardPictures::SHARES_CARD, sharesText(shares), {});
    // `fill` hid this box, as the text below is a key to translate and not a value that it could
    // set. Calling `fill` later would hide it again.
    bottomBox->setActive(true);
    bottomText->SetKey(QStringLiteral("lootbox_won_shares"));
}

void LootboxRewardCard::InitCovered() { fill(Game::CardPictures::COVERED, {}, {}); }

void LootboxRewardCard::fill(const QString& sprite, const QString& topTextValue, const QString& bottomTextValue)
{
    // A missing picture is only logged; the texts are still set, so the reward can be read.
    if (const auto asset = Game::CardPictures::asset(sprite); !cardImage->LoadSprite(asset))
        Engine::Log::error("Failed to get the card Asset by path: {0}", asset.ToString());
    // An empty text hides its box as well, so no bare frame is left on the card.
    topTextBox->setActive(!topTextValue.isEmpty());
    topText->setText(topTextValue);
    bottomBox->setActive(!bottomTextValue.isEmpty());
    bottomText->setText(bottomTextValue);
}

void LootboxVenueRewardCard::Init(const Game::Lootboxes::VenueReward& reward, const Game::Venues::Venue& venue)
{
    using Skip = Game::VenueIconPayload::SkippableElements;
    // A venue without a category keeps the layout's own tint, category text and icon, and the rest
    // is filled all the same.
    if (const auto& kind = venue.Category) {
        UI::tintByCollection(venueColorBackround, kind->CollectionID);
        category->SetKey(kind->TranslationKey());
        venueIcon->Setup({.CollectionID = kind->CollectionID,
                          .CategoryNameID = kind->NameID,
                          .SkipElements = Skip::Stars | Skip::Level | Skip::TopLeft});
    }
    level->setText(QString::number(venue.Level));
    shares->setText(sharesText(reward.Shares));
    propertyName->SetOutsideText(venue.Name);
    adders->SetOutsideText(venue.Address ? venue.Address->GetShortAddress() : QString());
}

void LootboxPremiumVenueRewardCard::Init(const Game::Lootboxes::PremiumVenueReward& reward,
                                         const Game::Venues::Venue& venue,
                                         const std::optional<Game::NFT::Venue>& nftVenueData)
{
    shares->setText(sharesText(reward.Shares));
    // The record may be empty: Make lets such a venue through when isPremiumWithoutRecord accepts
    // it.
    venueLook->Show(venue, nftVenueData);
}

// The pointers do not own the cards, and one must not be used after its PlayCardHide, which
// destroys the card.
std::vector<LootboxRewardCardBase*> LootboxCardMaker::Make(const Game::Lootboxes::Rewards& chest,
                                                           const LootboxVenues& venues, Behaviour* container) const
{
    auto& scene = Engine::Scene::instance();
    std::vector<LootboxRewardCardBase*> cards;
    // Takes as many arguments as the card's Init wants: one for a plain reward, two for a venue
    // and three for a premium venue.
    const auto add = [&](auto* card, const auto&... content) {
        card->Init(content...);
        cards.push_back(card);
    };
    // A reward that the chest lacks adds nothing, not even an empty card.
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
    // Stands in for a venue's card. The amount won is part of the reward itself, so it can be
    // shown without the venue.
    const auto addShares = [&](qint32 shares) {
        auto* const card = scene.copy<LootboxRewardCard>(lootboxRewardCard, container);
        card->InitShares(shares);
        cards.push_back(card);
    };
    if (chest.Venue) {
        // If the venue is not found, a reward of 5 shares becomes a plain card that says 5 shares.
        if (const auto venue = venues.Venue(chest.Venue->VenueId))
            add(scene.copy<LootboxVenueRewardCard>(venueRewardCard, container), *chest.Venue, *venue);
        else
            addShares(chest.Venue->Shares);
    }
    if (chest.PremiumVenue) {
        const auto venue = venues.Venue(chest.PremiumVenue->VenueId);
        const auto record = venues.NftVenue(chest.PremiumVenue->VenueId);
        // The venue is needed in either case. Its record may be lacking only if
        // isPremiumWithoutRecord holds, so a found venue with neither ends as a card of shares.
        if (venue && (record || isPremiumWithoutRecord(*venue)))
            add(scene.copy<LootboxPremiumVenueRewardCard>(premiumVenueRewardCard, container), *chest.PremiumVenue,
                *venue, record);
        else
            addShares(chest.PremiumVenue->Shares);
    }
    // A chest with none of these rewards still gives one covered card, so the result is never
    // empty.
    if (cards.empty()) {
        auto* const card = scene.copy<LootboxRewardCard>(lootboxRewardCard, container);
        card->InitCovered();
        cards.push_back(card);
    }
    return cards;
}

}  // namespace Rewards
