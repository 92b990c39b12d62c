#include "rewards/cards/reward_cards.h"

#include "core/session/backend_change.h"
#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "game/account/player_service.h"
#include "game/rewards/usable_cards.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace Inventory::Models::Rewards {

namespace {

namespace StringUtils = UI::Utils::StringUtils;

FrontViewModel currencyFront(const QString& sign, const QString& amount)
{
    return {{QStringLiteral("currency_reward_info"), true}, {}, [sign, amount](const QString& text) {
                return QString(sign + u' ' + Auxiliary::Translations::StringFormat(text, amount));
            }};
}

// A duration that cannot be read is left out.
FrontViewModel lasting(FrontViewModel front, const QString& duration)
{
    if (const auto span = Engine::TimeSpan::parseIso(duration))
        front.Expiration = {StringUtils::IconTimeDown + u' ' + Auxiliary::DateAndTime::ToTwoSignificant(*span), true};
    return front;
}

}  // namespace

Engine::Task<> CurrencyCard::Collect()
{
    using Particles::ParticleType;
    const ParticleType type = Type() == Config::CardType::COINS  ? ParticleType::CoinsCollectedDynamic
                              : Type() == Config::CardType::CASH ? ParticleType::CashCollectedDynamic
                                                                 : ParticleType::InfluenceCollectedDynamic;
    constexpr int SPEED = 12;
    const Engine::Task<> flight = Particles::flyToCounter(type, BeginPosition + QPointF(0, 50), SPEED);
    const Engine::Task<> balance = BackendCalls::refresh({.Wait = 0,
                                                          .Steps = {{&Services::IPlayerService::UpdateBalance}},
                                                          .Patience = BackendCalls::Afterwards::SHORT_PATIENCE});
    co_await flight;
    co_await balance;
}

FrontViewModel CoinCard::GetFront() const { return currencyFront(StringUtils::IconCoins, QString::number(Data.Value)); }

FrontViewModel CashCard::GetFront() const
{
    return currencyFront(StringUtils::IconCash, UI::Amounts::brief(Data.Value));
}

FrontViewModel InfluenceCard::GetFront() const
{
    return currencyFront(StringUtils::IconInfluence, UI::Amounts::brief(Data.Value));
}

FrontViewModel AgentFreeCard::GetFront() const { return lasting(Fronts::travels(Data.Travels), Data.Duration); }

FrontViewModel UpgradeFreeCard::GetFront() const { return lasting(Fronts::upgrades(Data.Upgrades), Data.Duration); }

FrontViewModel PrintingFreeCard::GetFront() const
{
    return lasting(Fronts::printing(Data.Uses, Data.Shares), Data.Duration);
}

FrontViewModel ChestExpiryCard::GetFront() const
{
    return lasting({{QStringLiteral("chest_expiry_reward_info"), true}, {}, [](const QString& text) { return text; }},
                   Data.Duration);
}

}  // namespace Inventory::Models::Rewards
