#pragma once
#include "core/balance/configs_service.h"
#include "core/session/game_session.h"

namespace UI::Market {

// Offers name a venue's category by its number alone; icons need its name and its collection.
inline std::optional<Models::Configs::CategoryConfig> categoryOf(const QString& number)
{
    const Services::BalanceConfig config =
        GameSession::Game->GetService<Services::IConfigsService>()->Configs().value();
    bool isNumber = false;
    const int id = number.toInt(&isNumber);
    if (!isNumber || !config || !config->Categories)
        return std::nullopt;
    for (const Models::Configs::CategoryConfig& category : config->Categories->Id) {
        if (category.ID == id)
            return category;
    }
    return std::nullopt;
}

}  // namespace UI::Market
