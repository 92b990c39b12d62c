#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"

#include <QList>
#include <QMap>

namespace Core {

enum class QuestType : qint32 {
    NearBuyProperty = 0,
    CollectIncome = 1,
    UseBoost = 2,
    CollectCase = 3,
    WatchAdsToEarnCoins = 4,
    AgentBuyProperty = 5,
    RefillCash = 6,
};

// How the beginner quests look and read.
class QuestsConfig : public Engine::ConfigFile {
public:
    struct QuestConfig {
        QuestType Type = QuestType::NearBuyProperty;
        AssetType Icon;
        AssetType Background;
        QString NameKey;
        QString InfoKey;
        QString HintKey;
        static void Fields(auto& model, auto& field)
        {
            field.text("Type", model.Type);
            field("Icon", model.Icon);
            field("Background", model.Background);
            field("NameKey", model.NameKey);
            field("InfoKey", model.InfoKey);
            field("HintKey", model.HintKey);
        }
    };
    QList<QuestConfig> quests;

    QMap<QuestType, QuestConfig> Configs() const;
    // The quest's name in analytics events.
    static QMap<QuestType, QString> EventParamTaskName();
    void Check() const override {}

    static void Fields(auto& model, auto& field) { field("quests", model.quests); }
};

}  // namespace Core
