/*
 * Gives each reward card its front: a text key, a function that completes the translated text, and
 * for timed rewards the duration. currencyFront serves the three currencies and lasting adds the
 * duration to the others. Currency cards can also be collected, which plays a flight of particles
 * and refreshes the balance.
 */
#include "rewards/cards/reward_cards.h"

#include "core/session/backend_change.h"
#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "game/account/player_service.h"
#include "game/rewards/usable_cards.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace Rewards {

namespace {

// The sign and the amount are copied into the function, because it is called later, when the text
// of the key is known.
Game::FrontViewModel currencyFront(const QString& sign, const QString& amount)
{
    return {{QStringLiteral("currency_reward_info"), true}, {}, [sign, amount](const QString& text) {
                return QString(sign + u' ' + Core::Translations::StringFormat(text, amount));
            }};
}

// A duration that cannot be read is left out.
Game::FrontViewModel lasting(Game::FrontViewModel front, const QString& duration)
{
    // On failure the front is returned without an expiration, so the card still shows what it
    // gives.
    if (const auto span = Engine::TimeSpan::parseIso(duration))
        front.Expiration = {UI::StringUtils::IconTimeDown + u' ' + Core::DateAndTime::ToTwoSignificant(*span), true};
    return front;
}

}  // namespace

Engine::Task<> CurrencyCard::Collect()
{
    using Core::Particles::ParticleType;
    // Whatever is neither coins nor cash is treated as influence.
    const ParticleType type = Type() == Server::CardType::COINS  ? ParticleType::CoinsCollectedDynamic
                              : Type() == Server::CardType::CASH ? ParticleType::CashCollectedDynamic
                                                                 : ParticleType::InfluenceCollectedDynamic;
    constexpr int SPEED = 12;
    // Both tasks are created before the first wait, so the refresh is not put off until the
    // particles have landed. Collect ends only when both are done.
    const Engine::Task<> flight = UI::Particles::flyToCounter(type, BeginPosition + QPointF(0, 50), SPEED);
    const Engine::Task<> balance =
        Core::BackendCalls::refresh({.Wait = 0,
                                     .Steps = {{&Game::IPlayerService::UpdateBalance}},
                                     .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE});
    co_await flight;
    co_await balance;
}

Game::FrontViewModel CoinCard::GetFront() const
{
    // Coins are written out in full, whereas cash and influence are shortened.
    return currencyFront(UI::StringUtils::IconCoins, QString::number(Data.Value));
}

Game::FrontViewModel CashCard::GetFront() const
{
    return currencyFront(UI::StringUtils::IconCash, UI::Amounts::brief(Data.Value));
}

Game::FrontViewModel InfluenceCard::GetFront() const
{
    return currencyFront(UI::StringUtils::IconInfluence, UI::Amounts::brief(Data.Value));
}

Game::FrontViewModel AgentFreeCard::GetFront() const
{
    return lasting(Game::Fronts::travels(Data.Travels), Data.Duration);
}

Game::FrontViewModel UpgradeFreeCard::GetFront() const
{
    return lasting(Game::Fronts::upgrades(Data.Upgrades), Data.Duration);
}

Game::FrontViewModel PrintingFreeCard::GetFront() const
{
    return lasting(Game::Fronts::printing(Data.Uses, Data.Shares), Data.Duration);
}

Game::FrontViewModel ChestExpiryCard::GetFront() const
{
    // The text has no amount to fill in, so it passes through unchanged; the figure of this card
    // is its duration.
    return lasting({{QStringLiteral("chest_expiry_reward_info"), true}, {}, [](const QString& text) { return text; }},
                   Data.Duration);
}

}  // namespace Rewards
