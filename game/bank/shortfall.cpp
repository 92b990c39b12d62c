#include "game/bank/shortfall.h"

#include "core/session/game_session.h"
#include "platform/analytics/analytics_logger.h"

namespace Shortfall {
namespace {

IGuide* guide() { return GameSession::Game ? service<IGuide>() : nullptr; }

}  // namespace

void Coins(qint64 missing, Report report)
{
    using GameServices::AnalyticsLogger;
    if (report == Report::View) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SCREEN_VIEW,
                                  {{AnalyticsLogger::EventParams::SCREEN_TYPE, QStringLiteral("bank")},
                                   {AnalyticsLogger::EventParams::SOURCE, QStringLiteral("insufficient_coins")}});
    }
    if (IGuide* const bank = guide())
        bank->OfferCoins(missing);
}

void Cash(const Engine::BigInteger& missing)
{
    if (IGuide* const bank = guide())
        bank->OfferCash(missing);
}

void Influence()
{
    if (IGuide* const bank = guide())
        bank->OfferInfluence();
}

}  // namespace Shortfall
