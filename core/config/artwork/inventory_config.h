#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"
#include "server/models/card_type.h"

#include <QList>
#include <QMap>

namespace Config {

struct CardConfig {
    CardType Type = CardType::COINS;
    BundlesLoader::Bundles::Core::AssetType Asset;
    static void Fields(auto& model, auto& field)
    {
        field.text("Type", model.Type);
        field("Asset", model.Asset);
    }
};

// Translation keys of a card that can be used.
struct CardTextConfig {
    CardType Type = CardType::COINS;
    QString TitleKey;
    QString InfoKey;
    QString UsedInfoKey;
    QString UsedButtonKey;
    static void Fields(auto& model, auto& field)
    {
        field.text("Type", model.Type);
        field("TitleKey", model.TitleKey);
        field("InfoKey", model.InfoKey);
        field("UsedInfoKey", model.UsedInfoKey);
        field("UsedButtonKey", model.UsedButtonKey);
    }
};

class InventoryConfig : public ConfigFile {
public:
    QList<CardConfig> configs;
    QList<CardTextConfig> texts;
    QString PopupTemplate;  // the layout's file

    QMap<CardType, CardConfig> Configs() const;
    QMap<CardType, CardTextConfig> Texts() const;
    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("configs", model.configs);
        field("texts", model.texts);
        field("PopupTemplate", model.PopupTemplate);
    }
};

}  // namespace Config
