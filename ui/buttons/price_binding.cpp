#include "ui/buttons/price_binding.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "game/account/player_service.h"

namespace UI::Buttons {

void bindCoinPrice(Engine::Button* button, qint64 coins, qint64 price, const Engine::Action<>& pay,
                   Shortfall::Report report, const Shortfall::Refusal& refusal)
{
    ::Utils::Extensions::ButtonExtensions::SubscribeBasedOnPrice(button, coins, price, pay, [=] {
        Shortfall::Coins(price - coins, {button, refusal}, report);
    });
}

void bindCashPrice(Engine::Button* button, const Engine::BigInteger& cash, const Engine::BigInteger& price,
                   const Engine::Action<>& pay, qint64 coins, const Shortfall::Refusal& refusal)
{
    ::Utils::Extensions::ButtonExtensions::SubscribeBasedOnPrice(button, cash, price, pay, [=] {
        Shortfall::Cash(price - cash, {button, refusal}, coins);
    });
}

Engine::Subscription followCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                     Shortfall::Report report)
{
    const auto bind = [=](const Models::Summary::PlayerSummary& summary) {
        if (summary.Balance)
            bindCoinPrice(button, summary.Balance->Coins, price, pay, report);
    };
    return service<Services::IPlayerService>()->PlayerSummaryModel().subscribe(bind);
}

}  // namespace UI::Buttons
