#pragma once

#include "engine/text/time_span.h"
#include "game/navigation/payload.h"

#include <QList>
#include <QString>

#include <optional>

// Rewards that the backend has granted already, as the popup RewardPopup shows them:
//
//     const CurrencyPayload coins("reward_popup_header", "action_claim", {}, {}, RewardType::Coins, 50);
//     EnqueuePopup(PopupIdentifier::RewardPopup, std::make_shared<RewardPopupPayload>(QList<RewardPayload>{coins}));
namespace Game {

enum class RewardType { Cash = 0, Influence = 1, Coins = 2, Avatar = 3, Skill = 4, Upgrades = 5, PrintShares = 6 };

// One reward. A key wins over its text. The kinds below add nothing but their way to fill it, so lists hold it by
// value.
struct RewardPayload {
    QString AssetPath;                     // a sprite of the cards' atlas
    std::optional<RewardType> AmountSign;  // the currency whose sign stands before the amount
    QString AmountText;
    QString TitleKey;
    QString TitleText;
    QString MessageKey;
    QString MessageText;
    QString LabelKey;
    QString LabelText;
    QString ButtonTextKey;
};

struct DefaultPayload : RewardPayload {
    DefaultPayload(const QString& titleKey, const QString& messageKey, const QString& buttonTextKey,
                   const QString& labelKey, const QString& titleText, const QString& messageText,
                   const QString& labelText, RewardType rewardType, qint64 amount, const QString& skillName = {});
};

struct CurrencyPayload : RewardPayload {
    CurrencyPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                    const QString& labelText, RewardType rewardType, qint64 amount);
};

struct SkillPayload : RewardPayload {
    SkillPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                 const QString& labelText, qint64 amount, const QString& skillName);
};

struct UpgradeRewardPayload : RewardPayload {
    UpgradeRewardPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                         const QString& labelText, Engine::TimeSpan duration);
};

struct PrintSharesPayload : RewardPayload {
    PrintSharesPayload(const QString& titleKey, const QString& buttonTextKey, const QString& labelKey,
                       const QString& labelText, qint64 amount, Engine::TimeSpan duration);
};

// Shown one after another.
struct RewardPopupPayload : IPopupPayload {
    explicit RewardPopupPayload(const QList<RewardPayload>& rewards) : Rewards(rewards) {}

    QList<RewardPayload> Rewards;
};

}  // namespace Game
