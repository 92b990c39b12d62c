#include "core/config/artwork/inventory_config.h"

namespace Config {

QMap<CardType, CardConfig> InventoryConfig::Configs() const
{
    QMap<CardType, CardConfig> byType;
    for (const CardConfig& card : configs)
        byType.insert(card.Type, card);
    return byType;
}

QMap<CardType, CardTextConfig> InventoryConfig::Texts() const
{
    QMap<CardType, CardTextConfig> byType;
    for (const CardTextConfig& text : texts)
        byType.insert(text.Type, text);
    return byType;
}

}  // namespace Config
