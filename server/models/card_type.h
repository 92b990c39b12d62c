#pragma once
#include <QString>

#include <optional>
#include <string_view>
#include <utility>

namespace Server {

// Kinds of usable cards and of chest rewards.
enum class CardType : qint32 {
    COINS = 0,
    AGENT_INSTANT_TRAVEL = 1,
    FREE_UPGRADE = 2,
    FREE_PRINTING = 3,
    CHEST_EXPIRY = 4,
    CASH = 5,
    INFLUENCE = 6,
};

}  // namespace Server

// How the backend names them; letter case counts.
namespace Server::CardsTypes {

inline constexpr std::pair<std::string_view, CardType> Keys[] = {
    {"coins", CardType::COINS},
    {"agent-instant-travel-card", CardType::AGENT_INSTANT_TRAVEL},
    {"free-upgrade-card", CardType::FREE_UPGRADE},
    {"printing-card", CardType::FREE_PRINTING},
    {"chest-expiry-card", CardType::CHEST_EXPIRY},
    {"cash", CardType::CASH},
    {"influence", CardType::INFLUENCE},
};

inline std::optional<CardType> find(QStringView text)
{
    for (const auto& [key, type] : Keys) {
        if (text == QLatin1StringView(key.data(), qsizetype(key.size())))
            return type;
    }
    return std::nullopt;
}

}  // namespace Server::CardsTypes
