/*
 * Turns offers that were made, countered or answered into analytics events. The functions keep no
 * state: they read the offer, take from the caller what the backend's answer may lack, and log one
 * event per call. A missing record passes through valueOf and goes out as an empty value, so its
 * parameter stays in the event.
 */
#include "market/offers/offer_report.h"

#include "game/map/venue_event_parameters.h"
#include "platform/analytics/analytics_logger.h"

namespace Market::OfferReport {
namespace {

using Platform::AnalyticsLogger;
using Platform::AnalyticsValue;
using Events = AnalyticsLogger::Events;
using Params = AnalyticsLogger::EventParams;

// The member may be a field or a method without arguments, as std::invoke takes both. A missing
// record gives an empty value, not a 0 that would look like a real figure.
template <class Record, class Member>
AnalyticsValue valueOf(const std::optional<Record>& record, Member member)
{
    return record ? AnalyticsValue(std::invoke(member, *record)) : AnalyticsValue(std::nullopt);
}

// Returns a copy, so callers may pass a temporary; an offer without a venue gives a default one.
Game::Offers::Venue venueOf(const Game::Offers::Offer& offer)
{
    return offer.GetVenue() ? *offer.GetVenue() : Game::Offers::Venue();
}

}  // namespace

void made(const std::optional<Game::Offers::Offer>& answer, const Game::Offers::PropertyOffers& config, qint64 shares,
          const Engine::BigInteger& price, const Game::Categories::CategoriesTrend* trends)
{
    using namespace Game::Offers;
    // Without an answer a default offer takes its place; the shares, the price and the coins spent
    // come from the caller and are reported all the same.
    const Offer offer = answer.value_or(Offer());
    const Venue venue = venueOf(offer);
    const bool isOnTrend = trends && venue.Category && trends->IsCurrent(venue.Category->Id);
    AnalyticsLogger::Parameters parameters{
        {Params::COINS_SPENT, config.OfferCostInCoins},
        {Params::VENUE_CASH_ASKING_PRICE, price},
        {Params::VENUE_CURRENT_VALUE, valueOf(offer.Property, &Game::Offers::Property::TotalValue)},
        {Params::VENUE_MAX_ASKING_PRICE, config.MaximalOffer},
        {Params::VENUE_SHARES, shares},
        {Params::VENUE_TRANSACTION_ID, offer.Id},
        {Params::VENUE_ID, venue.Id},
        {Params::VENUE_CURRENT_LVL, offer.PropertyLevel.value_or(0)},
        {Params::VENUE_TIER_LVL, valueOf(venue.Category, &Category::ValuationLevel)},
        {Params::VENUE_CATEGORY, venue.CategoryId}};
    parameters += Game::venuePlaceParameters(
        valueOf(venue.Address, &Address::Country), valueOf(venue.Address, &Address::City),
        valueOf(venue.Location, &Location::Latitude), valueOf(venue.Location, &Location::Longitude));
    // Current is read only when isOnTrend holds, which rules out null trends. A venue off trend
    // and a current trend without a figure both report 0.
    parameters.append({Params::TREND_VALUE, isOnTrend ? trends->Current->Trend.value_or(0.f) : 0.f});
    AnalyticsLogger::LogEvent(Events::MAKE_OFFER, parameters);
}

// The transaction ID is that of the offer being countered, as the caller gives it, and not the one
// in the answer.
void countered(const QString& offerId, const std::optional<Game::Offers::Offer>& answer, qint64 coins,
               const Engine::BigInteger& price)
{
    const Game::Offers::Offer offer = answer.value_or(Game::Offers::Offer());
    AnalyticsLogger::LogEvent(
        Events::COUNTER_OFFER,
        {{Params::COINS_SPENT, coins},
         {Params::VENUE_CASH_ASKING_PRICE, price},
         {Params::VENUE_CURRENT_LVL, offer.PropertyLevel.value_or(0)},
         {Params::VENUE_CURRENT_VALUE, valueOf(offer.Property, &Game::Offers::Property::TotalValue)},
         {Params::VENUE_TRANSACTION_ID, offerId},
         {Params::VENUE_TIER_LVL, valueOf(venueOf(offer).Category, &Game::Offers::Category::ValuationLevel)}});
}

// Two facts choose among four events: accepting a counter-offer logs COUNTER_OFFER_ACCEPTED,
// declining a first offer logs OFFER_REJECTED.
void answered(const Game::Offers::Offer& offer, bool accepted)
{
    const QLatin1String ofOffer = accepted ? Events::OFFER_ACCEPTED : Events::OFFER_REJECTED;
    const QLatin1String ofCounter = accepted ? Events::COUNTER_OFFER_ACCEPTED : Events::REJECT_COUNTER_OFFER;
    AnalyticsLogger::LogEvent(offer.IsCounterOffer ? ofCounter : ofOffer, {{Params::VENUE_TRANSACTION_ID, offer.Id}});
}

}  // namespace Market::OfferReport
