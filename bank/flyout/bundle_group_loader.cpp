/*
 * Builds an endless animation in which each coin rises as the one before it sinks, then runs it
 * only while the loader is enabled.
 */
#include "bank/flyout/bundle_group_loader.h"

namespace Bank {

void BundleGroupLoader::onCreated()
{
    Behaviour::onCreated();
    const std::vector<Behaviour*> coins = childObjects();
    std::vector<QPointF> places;
    for (const Behaviour* coin : coins)
        places.push_back(coin->anchoredPosition());

    const QPointF up(0, Y_OFFSET);
    const double step = DURATION / double(coins.size());
    coinsSequence = Engine::Timeline(this);
    for (size_t i = 0; i < coins.size(); ++i) {
        // The coin before the first is the last: with four coins, 0 gives 3. Adding the size first
        // keeps the unsigned index from going below zero.
        const size_t before = (i + coins.size() - 1) % coins.size();
        // The last coin starts raised because the first step lowers it, so the loop ends as it
        // began.
        coins[i]->setAnchoredPosition(i + 1 == coins.size() ? places[i] + up : places[i] - up);
        coinsSequence.append(Engine::Tween::position(coins[i], places[i] + up, step).ease(Engine::Ease::Linear))
            .join(Engine::Tween::position(coins[before], places[before] - up, step).ease(Engine::Ease::Linear));
    }
    coinsSequence.loops(Engine::Timeline::Endless).keep();
}

void BundleGroupLoader::onEnabled()
{
    Behaviour::onEnabled();
    coinsSequence.restart();
}

void BundleGroupLoader::onDisabled()
{
    coinsSequence.pause();
    Behaviour::onDisabled();
}

}  // namespace Bank
