/*
 * Sends the events of a promotion to analytics. The public functions choose the event name and its
 * extra parameters, and all of them go through report(). That one puts the offer's ids and rewards
 * in front, so a parameter added there reaches all three events.
 */
#include "game/bank/promo_events.h"

#include "platform/analytics/analytics_logger.h"

namespace Game::PromoEvents {
namespace {

using Platform::AnalyticsLogger;
using Params = AnalyticsLogger::EventParams;

void report(const QString& event, const PromoOffer& offer, const AnalyticsLogger::Parameters& more)
{
    // Replaces a null string by an empty one that is not null; other text passes unchanged.
    const auto text = [](const QString& value) { return value.isNull() ? QStringLiteral("") : value; };
    const AnalyticsLogger::Parameters ofOffer{{Params::BUNDLE_ID, text(offer.ID)},
                                              {Params::CASH_OFFERED, offer.RewardCash},
                                              {Params::COIN_OFFERED, offer.RewardCoins},
                                              {Params::SKILL_OFFERED, text(offer.RewardSkills)},
                                              {Params::UUID, text(offer.UUID)}};
    AnalyticsLogger::LogEvent(event, ofOffer + more);
}

}  // namespace

void triggered(const PromoOffer& offer)
{
    // An offer that runs from 12:00 to 13:00 reports 3600; one that lacks either date reports 0.
    report(AnalyticsLogger::Events::PROMO_OFFER_TRIGGERED, offer, {{Params::VALIDITY, offer.Validity()}});
}

void opened(const PromoOffer& offer, const QString& location)
{
    report(AnalyticsLogger::Events::PROMO_OFFER_SCREEN, offer,
           {{Params::VALIDITY, offer.Validity()}, {Params::OFFER_LOCATION, location}});
}

// Sends the common parameters alone, without validity or location.
void purchased(const PromoOffer& offer) { report(AnalyticsLogger::Events::PROMO_OFFER_PURCHASE, offer, {}); }

}  // namespace Game::PromoEvents
