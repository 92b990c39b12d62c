#include "ui/buttons/price_binding.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "engine/ui/input/input.h"
#include "game/account/player_service.h"

namespace UI {

void bindCoinPrice(Engine::Button* button, qint64 coins, qint64 price, const Engine::Action<>& pay,
                   Game::Shortfall::Report report, const Game::Shortfall::Refusal& refusal)
{
    Core::ButtonExtensions::subscribeBasedOnPrice(button, coins, price, pay, [=] {
        Game::Shortfall::coins(price - coins, {button, refusal}, report);
    });
}

void bindCashPrice(Engine::Button* button, const Engine::BigInteger& cash, const Engine::BigInteger& price,
                   const Engine::Action<>& pay, qint64 coins, const Game::Shortfall::Refusal& refusal)
{
    Core::ButtonExtensions::subscribeBasedOnPrice(button, cash, price, pay, [=] {
        Game::Shortfall::cash(price - cash, {button, refusal}, coins);
    });
}

Engine::Subscription followCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                     Game::Shortfall::Report report)
{
    const auto bind = [=](const Game::PlayerSummary& summary) {
        if (summary.Balance)
            bindCoinPrice(button, summary.Balance->Coins, price, pay, report);
    };
    return service<Game::IPlayerService>()->PlayerSummaryModel().subscribe(bind);
}

void buyByCard(Engine::Button* card, Engine::Button* price)
{
    card->setTerms(price->terms());
    card->onClick.add([price] {
        const Engine::Behaviour* const seen = Engine::Input::instance().objectAt(price->screenPosition());
        if (seen && (seen == price->object() || price->object()->isAncestorOf(seen)))
            price->click();
    });
}

}  // namespace UI
