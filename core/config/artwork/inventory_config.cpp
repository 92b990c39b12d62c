/*
 * Turns the lists of the config into maps by card type; each call builds a new map, and for a
 * repeated type the later entry replaces the earlier.
 */
#include "core/config/artwork/inventory_config.h"

namespace Core {

QMap<Server::CardType, CardConfig> InventoryConfig::Configs() const
{
    QMap<Server::CardType, CardConfig> byType;
    for (const CardConfig& card : configs)
        byType.insert(card.Type, card);
    return byType;
}

QMap<Server::CardType, CardTextConfig> InventoryConfig::Texts() const
{
    QMap<Server::CardType, CardTextConfig> byType;
    for (const CardTextConfig& text : texts)
        byType.insert(text.Type, text);
    return byType;
}

}  // namespace Core
