#include "game/rewards/reward_popup_payload.h"

#include "core/utils/date_and_time.h"
#include "game/rewards/card_pictures.h"

namespace Game {

namespace {

RewardPayload captioned(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                        const QString& labelText)
{
    RewardPayload reward;
    reward.TitleKey = titleKey;
    reward.ButtonTextKey = buttonTextKey;
    reward.LabelKey = labelKey;
    reward.LabelText = labelText;
    return reward;
}

QString pictureOfCurrency(RewardType type)
{
    switch (type) {
    case RewardType::Cash:
        return CardPictures::CASH_CARD;
    case RewardType::Influence:
        return CardPictures::INFLUENCE_CARD;
    case RewardType::Coins:
        return CardPictures::COINS_CARD;
    default:
        return {};
    }
}

}  // namespace

DefaultPayload::DefaultPayload(const QString& titleKey, const QString& messageKey, const QString& buttonTextKey,
                               const QString& labelKey, const QString& titleText, const QString& messageText,
                               const QString& labelText, RewardType rewardType, qint64 amount, const QString& skillName)
    : RewardPayload(CurrencyPayload(titleKey, buttonTextKey, labelKey, labelText, rewardType, amount))
{
    TitleText = titleText;
    MessageKey = messageKey;
    MessageText = messageText;
    if (rewardType == RewardType::Skill)
        AssetPath = CardPictures::CARD_SKILL_PREFIX + skillName;
    if (!skillName.isEmpty()) {
        AmountSign.reset();
        AmountText = skillName;
    }
}

CurrencyPayload::CurrencyPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                                 const QString& labelText, RewardType rewardType, qint64 amount)
    : RewardPayload(captioned(titleKey, buttonTextKey, labelKey, labelText))
{
    AssetPath = pictureOfCurrency(rewardType);
    AmountSign = rewardType;
    AmountText = QString::number(amount);
}

SkillPayload::SkillPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                           const QString& labelText, qint64, const QString& skillName)
    : RewardPayload(captioned(titleKey, buttonTextKey, labelKey, labelText))
{
    AssetPath = CardPictures::CARD_SKILL_PREFIX + skillName.toLower();
    AmountText = skillName;
}

UpgradeRewardPayload::UpgradeRewardPayload(const QString& titleKey, const QString& buttonTextKey,
                                           const QString& labelKey, const QString& labelText, Engine::TimeSpan duration)
    : RewardPayload(captioned(titleKey, buttonTextKey, labelKey, labelText))
{
    AssetPath = CardPictures::CARD_UPGRADE;
    AmountText = Core::DateAndTime::ToTwoSignificant(duration);
}

PrintSharesPayload::PrintSharesPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                                       const QString& labelText, qint64, Engine::TimeSpan duration)
    : RewardPayload(captioned(titleKey, buttonTextKey, labelKey, labelText))
{
    AssetPath = CardPictures::CARD_PRINT_SHARE;
    AmountText = Core::DateAndTime::ToTwoSignificant(duration);
}

}  // namespace Game
