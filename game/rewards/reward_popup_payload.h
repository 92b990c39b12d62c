#pragma once

#include "engine/text/time_span.h"
#include "game/navigation/payload.h"

#include <QList>
#include <QString>

#include <optional>

// Rewards that the backend has granted already, as the popup RewardPopup shows them:
//
//     const CurrencyPayload coins({.TitleKey = "reward_popup_header", .ButtonTextKey = "action_claim"},
//                                 RewardType::Coins, 50);
//     EnqueuePopup(PopupIdentifier::RewardPopup, std::make_shared<RewardPopupPayload>(QList<RewardPayload>{coins}));
namespace Game {

enum class RewardType { Cash = 0, Influence = 1, Coins = 2, Avatar = 3, Skill = 4, Upgrades = 5, PrintShares = 6 };

// One reward. A key wins over its text. The kinds below only add picture and amount to its texts, so lists hold
// it by value.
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
    DefaultPayload(const RewardPayload& texts, RewardType rewardType, qint64 amount, const QString& skillName = {});
};

struct CurrencyPayload : RewardPayload {
    CurrencyPayload(const RewardPayload& texts, RewardType rewardType, qint64 amount);
};

struct SkillPayload : RewardPayload {
    SkillPayload(const RewardPayload& texts, const QString& skillName);
};

struct UpgradeRewardPayload : RewardPayload {
    UpgradeRewardPayload(const RewardPayload& texts, Engine::TimeSpan duration);
};

struct PrintSharesPayload : RewardPayload {
    PrintSharesPayload(const RewardPayload& texts, Engine::TimeSpan duration);
};

// Shown one after another.
struct RewardPopupPayload : IPopupPayload {
    explicit RewardPopupPayload(const QList<RewardPayload>& rewards) : Rewards(rewards) {}

    QList<RewardPayload> Rewards;
};

}  // namespace Game
