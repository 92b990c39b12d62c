/*
 * Logs one analytics event for a promo offer, made of the offer's identifiers, its rewards and the
 * place named by the caller. The offer is only read, and nothing here remembers earlier calls, so
 * call it once for each opening.
 */
#include "game/dashboard/promo_popup_payload.h"

#include "platform/analytics/analytics_logger.h"

namespace UI::Popups {

void reportPromoOpened(const Models::SpecialOffers::PromoOffer& offer, const QString& location)
{
    using GameServices::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    // Validity() is called while the parameters are built, so the event holds what it returned at
    // this moment.
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::PROMO_OFFER_SCREEN, {{Params::BUNDLE_ID, offer.ID},
                                                                            {Params::CASH_OFFERED, offer.RewardCash},
                                                                            {Params::COIN_OFFERED, offer.RewardCoins},
                                                                            {Params::SKILL_OFFERED, offer.RewardSkills},
                                                                            {Params::UUID, offer.UUID},
                                                                            {Params::VALIDITY, offer.Validity()},
                                                                            {Params::OFFER_LOCATION, location}});
}

}  // namespace UI::Popups
