/*
 * Builds the text side of the inventory's cards. Each GetFront reads the numbers from the card's
 * data and passes them to the matching function in Fronts, which rewards can call without a card;
 * all of them end in frontWith.
 */
#include "game/rewards/usable_cards.h"

#include "core/utils/string_format.h"
#include "game/map/agent_travel_card.h"
#include "game/property/printing_card.h"
#include "game/property/upgrade_card.h"

namespace Game {

namespace {

// A spent card says nothing.
FrontViewModel frontWith(const char* infoKey, qint32 uses, const QList<Engine::TextArgument>& more = {})
{
    // The uses come first and the rest follow: 3 uses of 50 shares give the arguments 3, 50.
    const QList<Engine::TextArgument> arguments = QList<Engine::TextArgument>{uses} + more;
    // The formatter is called after this function has returned, so it holds its own copy of the
    // arguments.
    return {{QString::fromLatin1(infoKey), uses > 0}, {}, [arguments](const QString& text) {
                return Core::Translations::StringFormat(text, arguments);
            }};
}

}  // namespace

FrontViewModel Fronts::travels(qint32 travels) { return frontWith("agent_travel_reward_info", travels); }

FrontViewModel Fronts::upgrades(qint32 upgrades) { return frontWith("upgrade_reward_info", upgrades); }

FrontViewModel Fronts::printing(qint32 uses, qint64 shares)
{
    return frontWith("print_reward_info_new", uses, {shares});
}

FrontViewModel UpgradeFreeCard::GetFront() const
{
    // The cast throws on data of another kind, so whoever creates a card must pair its class with
    // the right data.
    return Fronts::upgrades(dynamic_cast<const UpgradeCard&>(*Data()).Upgrades);
}

FrontViewModel PrintingFreeCard::GetFront() const
{
    return Fronts::printing(dynamic_cast<const PrintingCard&>(*Data()).Uses, Shares());
}

qint64 PrintingFreeCard::Shares() const { return dynamic_cast<const PrintingCard&>(*Data()).Shares; }

FrontViewModel AgentFreeCard::GetFront() const
{
    return Fronts::travels(dynamic_cast<const Agent::AgentTravelCard&>(*Data()).Travels);
}

}  // namespace Game
