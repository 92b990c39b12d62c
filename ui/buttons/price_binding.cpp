/*
 * Connects a button to a price and the player's balance. The bind functions first go through
 * awaitBalance, which keeps the button busy while the balance is unknown and ends the binding
 * there; with a balance they hand the price, the payment and a shortfall callback to
 * subscribeBasedOnPrice.
 */
#include "ui/buttons/price_binding.h"

#include "core/utils/button_extensions.h"
#include "engine/ui/input/input.h"
#include "game/account/own_balance.h"
#include "ui/buttons/busy_button.h"

namespace UI {

namespace {

// Sits on the button as a component, so that later calls find the same wait; busy is filled only
// while the balance is unknown.
struct BalanceWait : Engine::Behaviour {
    std::optional<BusyButton> busy;
};

}  // namespace

bool awaitBalance(Engine::Button* button, const OwnBalance& balance)
{
    auto* wait = button->get<BalanceWait>();
    if (!balance && !wait)
        button->object()->addComponent(wait = new BalanceWait);
    if (!balance && !wait->busy)
        wait->busy.emplace(button);
    else if (balance && wait)
        wait->busy.reset();
    return balance.has_value();
}

bool isPaying(const Engine::Button* button)
{
    const auto* const wait = button->get<BalanceWait>();
    // Waiting counts as paying unless the wait for the balance is what holds the button.
    return button->isWaiting() && !(wait && wait->busy);
}

void bindCoinPrice(Engine::Button* button, const OwnBalance& balance, qint64 price, const Engine::Action<>& pay,
                   Game::Shortfall::Report report, const Game::Shortfall::Refusal& refusal)
{
    if (!awaitBalance(button, balance))
        return;
    // The callback keeps copies of the price, the refusal and the coins at binding: with 320 coins
    // and a price of 500 it reports 180.
    Core::ButtonExtensions::subscribeBasedOnPrice(button, balance->Coins, price, pay, [=, coins = balance->Coins] {
        Game::Shortfall::coins(price - coins, {button, refusal}, report);
    });
}

void bindCashPrice(Engine::Button* button, const OwnBalance& balance, const Engine::BigInteger& price,
                   const Engine::Action<>& pay, qint64 coins, const Game::Shortfall::Refusal& refusal)
{
    if (!awaitBalance(button, balance))
        return;
    Core::ButtonExtensions::subscribeBasedOnPrice(button, balance->Cash, price, pay, [=, cash = balance->Cash] {
        Game::Shortfall::cash(price - cash, {button, refusal}, coins);
    });
}

Engine::Subscription followCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                     Game::Shortfall::Report report)
{
    return Game::ownBalance().subscribe(
        [=](const OwnBalance& balance) { bindCoinPrice(button, balance, price, pay, report); });
}

void buyByCard(Engine::Button* card, Engine::Button* price)
{
    card->setTerms(price->terms());
    card->onClick.add([price] {
        const Engine::Behaviour* const seen = Engine::Input::instance().objectAt(price->screenPosition());
        // The tap is passed on only if the price, or something inside it, is what lies at its
        // position; when it is covered, nothing happens.
        if (seen && (seen == price->object() || price->object()->isAncestorOf(seen)))
            price->click();
    });
}

}  // namespace UI
