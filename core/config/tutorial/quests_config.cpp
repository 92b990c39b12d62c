#include "core/config/tutorial/quests_config.h"

namespace Core {

QMap<QuestType, QuestsConfig::QuestConfig> QuestsConfig::Configs() const
{
    QMap<QuestType, QuestConfig> byType;
    for (const QuestConfig& quest : quests)
        byType.insert(quest.Type, quest);
    return byType;
}

QMap<QuestType, QString> QuestsConfig::EventParamTaskName()
{
    return {
        {QuestType::NearBuyProperty, QStringLiteral("near_buy")},
        {QuestType::AgentBuyProperty, QStringLiteral("agent_buy")},
        {QuestType::CollectIncome, QStringLiteral("collect_income")},
        {QuestType::UseBoost, QStringLiteral("use_boost")},
        {QuestType::CollectCase, QStringLiteral("collect_case")},
        {QuestType::WatchAdsToEarnCoins, QStringLiteral("earn_coins_for_ads")},
        {QuestType::RefillCash, QStringLiteral("refill")},
    };
}

}  // namespace Core
