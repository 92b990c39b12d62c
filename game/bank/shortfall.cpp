#include "game/bank/shortfall.h"

#include "core/session/game_session.h"
#include "game/changes.h"
#include "platform/analytics/analytics_logger.h"

namespace Shortfall {
namespace {

// Others may have paid the player since the money was last told, and nobody should buy what is there.
IGuide* guide()
{
    if (!GameSession::Game)
        return nullptr;
    BackendCalls::touch(Holds::Money);
    return service<IGuide>();
}

}  // namespace

void Coins(qint64 missing, Report report, Engine::Behaviour* needing)
{
    using GameServices::AnalyticsLogger;
    if (report == Report::View) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SCREEN_VIEW,
                                  {{AnalyticsLogger::EventParams::SCREEN_TYPE, QStringLiteral("bank")},
                                   {AnalyticsLogger::EventParams::SOURCE, QStringLiteral("insufficient_coins")}});
    }
    if (IGuide* const bank = guide())
        bank->OfferCoins(missing, needing);
}

void Cash(const Engine::BigInteger& missing, qint64 coinsToKeep)
{
    if (IGuide* const bank = guide())
        bank->OfferCash(missing, coinsToKeep);
}

void Influence()
{
    if (IGuide* const bank = guide())
        bank->OfferInfluence();
}

}  // namespace Shortfall
