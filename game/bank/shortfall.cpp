/*
 * Hands a shortage of coins, cash or influence to the guide service, which makes the matching
 * offer. Each entry point first asks guideFor(), which needs a running game and an order that is
 * not refused. When it returns null the call ends there, with no offer made.
 */
#include "game/bank/shortfall.h"

#include "core/session/game_session.h"
#include "game/changes.h"
#include "platform/analytics/analytics_logger.h"

namespace Game::Shortfall {
namespace {

// Others may have paid the player since the money was last told, and nobody should buy what is there.
IGuide* guideFor(const Order& order)
{
    if (!Core::GameSession::Game)
        return nullptr;
    // Comes before the refusal check and the offer, so keep this order.
    Core::BackendCalls::touch(Holds::Money);
    auto* const guide = service<IGuide>();
    // A refusal has already told the player why, so callers can stop silently on null.
    return guide->IsRefused(order) ? nullptr : guide;
}

}  // namespace

void coins(qint64 missing, const Order& order, Report report)
{
    IGuide* const bank = guideFor(order);
    if (!bank)
        return;
    using Platform::AnalyticsLogger;
    // Reached only after the check above, so a refused order logs no view of the bank.
    // Report::None skips the event but still makes the offer.
    if (report == Report::View) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SCREEN_VIEW,
                                  {{AnalyticsLogger::EventParams::SCREEN_TYPE, QStringLiteral("bank")},
                                   {AnalyticsLogger::EventParams::SOURCE, QStringLiteral("insufficient_coins")}});
    }
    bank->OfferCoins(missing, order);
}

void cash(const Engine::BigInteger& missing, const Order& order, qint64 coinsToKeep)
{
    if (IGuide* const bank = guideFor(order))
        bank->OfferCash(missing, order, coinsToKeep);
}

void influence(const Order& order)
{
    if (IGuide* const bank = guideFor(order))
        bank->OfferInfluence(order);
}

}  // namespace Game::Shortfall
