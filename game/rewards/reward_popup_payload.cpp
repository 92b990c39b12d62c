/*
 * Fills in the picture and the amount of a reward on top of the caller's texts. Each constructor
 * copies the texts first and then overwrites AssetPath and AmountText, so whatever the caller put
 * in these two is lost.
 */
#include "game/rewards/reward_popup_payload.h"

#include "core/utils/date_and_time.h"
#include "game/rewards/card_pictures.h"

namespace Game {

namespace {

QString pictureOfCurrency(RewardType type)
{
    switch (type) {
    case RewardType::Cash:
        return CardPictures::CASH_CARD;
    case RewardType::Influence:
        return CardPictures::INFLUENCE_CARD;
    case RewardType::Coins:
        return CardPictures::COINS_CARD;
    // Kinds that are no currency get an empty path; DefaultPayload then fills it in for a skill.
    default:
        return {};
    }
}

}  // namespace

// Only the base part of the temporary CurrencyPayload is copied, which loses nothing, as that type
// adds no fields.
DefaultPayload::DefaultPayload(const RewardPayload& texts, RewardType rewardType, qint64 amount,
                               const QString& skillName)
    : RewardPayload(CurrencyPayload(texts, rewardType, amount))
{
    if (rewardType == RewardType::Skill)
        AssetPath = CardPictures::CARD_SKILL_PREFIX + skillName;
    // A name replaces the number whatever the type: 50 with a name shows the name alone, without a
    // sign.
    if (!skillName.isEmpty()) {
        AmountSign.reset();
        AmountText = skillName;
    }
}

CurrencyPayload::CurrencyPayload(const RewardPayload& texts, RewardType rewardType, qint64 amount)
    : RewardPayload(texts)
{
    AssetPath = pictureOfCurrency(rewardType);
    AmountSign = rewardType;
    AmountText = QString::number(amount);
}

SkillPayload::SkillPayload(const RewardPayload& texts, const QString& skillName) : RewardPayload(texts)
{
    AssetPath = CardPictures::CARD_SKILL_PREFIX + skillName.toLower();
    AmountText = skillName;
}

UpgradeRewardPayload::UpgradeRewardPayload(const RewardPayload& texts, Engine::TimeSpan duration) : RewardPayload(texts)
{
    AssetPath = CardPictures::CARD_UPGRADE;
    AmountText = Core::DateAndTime::ToTwoSignificant(duration);
}

PrintSharesPayload::PrintSharesPayload(const RewardPayload& texts, Engine::TimeSpan duration) : RewardPayload(texts)
{
    AssetPath = CardPictures::CARD_PRINT_SHARE;
    AmountText = Core::DateAndTime::ToTwoSignificant(duration);
}

}  // namespace Game
