/*
 * Holds the pictures and translation keys of inventory cards, as two separate lists that share the
 * card type as their key. A type may thus have a picture without texts, or the reverse, so look it
 * up in both maps on its own.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"
#include "server/models/card_type.h"

#include <QList>
#include <QMap>

namespace Core {

struct CardConfig {
    // An entry into which no type is read counts as COINS, and can replace the real coins entry in
    // Configs() if it comes later.
    Server::CardType Type = Server::CardType::COINS;
    AssetType Asset;
    static void Fields(auto& model, auto& field)
    {
        field.text("Type", model.Type);
        field("Asset", model.Asset);
    }
};

// Translation keys of a card that can be used.
struct CardTextConfig {
    // The same default as in CardConfig, with the same effect in Texts().
    Server::CardType Type = Server::CardType::COINS;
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

class InventoryConfig : public Engine::ConfigFile {
public:
    QList<CardConfig> configs;
    QList<CardTextConfig> texts;
    QString PopupTemplate;  // the layout's file

    QMap<Server::CardType, CardConfig> Configs() const;
    QMap<Server::CardType, CardTextConfig> Texts() const;
    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("configs", model.configs);
        field("texts", model.texts);
        field("PopupTemplate", model.PopupTemplate);
    }
};

}  // namespace Core
