/*
 * Answers questions about the player's holdings from the last values that the portfolio and
 * profile streams gave, without a request of its own. Each refusal takes a snapshot, looks for the
 * venue in it and returns a text key, or an empty string when it finds no obstacle. While the
 * portfolio is unknown, nothing is refused. Buying includes the check for bidding, and auctioning
 * the one for offering.
 */
#include "game/property/own_portfolio.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"

namespace Game {
namespace {

using Portfolio::Property;
using Properties = IPortfolioService::Properties;

constexpr QLatin1String IN_PAPERWORK_KEY{"message_error_venue_in_paperwork"};
constexpr QLatin1String PORTFOLIO_FULL_KEY{"message_error_venue_slots_full"};
constexpr QLatin1String PAPERWORK_FULL_KEY{"message_error_paperwork_slots_full"};
constexpr QLatin1String TOO_FEW_SHARES_KEY{"message_error_not_enough_shares_on_venue"};

template <class T>
T lastOf(const Engine::Stream<T>& model)
{
    T last{};
    // The stream gives its last value during subscribe, so it is stored before dispose ends the
    // subscription; the callback refers to a local and must not outlive this call. Without a value
    // the result is a default T.
    model.subscribe([&](const T& value) { last = value; }).dispose();
    return last;
}

std::optional<Properties> portfolio() { return lastOf(service<IPortfolioService>()->PortfolioModel()); }

const Property* find(const Properties& properties, const QString& venueID)
{
    // The result points into the given list, so callers keep their snapshot in a local for as long
    // as they use it.
    const auto found = std::ranges::find(properties, venueID, [](const Property& one) { return one.Venue.ID; });
    return found == properties.end() ? nullptr : &*found;
}

// Nothing is known yet of a capacity of 0.
bool isFull(qint64 count, qint64 capacity) { return capacity > 0 && count >= capacity; }

}  // namespace

bool isPortfolioKnown() { return portfolio().has_value(); }

bool holds(const QString& venueID) { return find(portfolio().value_or(Properties()), venueID); }

bool isInPaperwork(const Property& property)
{
    // The end moment itself still counts as paperwork.
    return property.Paperwork && property.Paperwork->EndDate >= Core::TimeService::UtcNow();
}

bool losesLevel(const QString& venueID, qint64 shares)
{
    const auto properties = portfolio();
    const Property* const own = properties ? find(*properties, venueID) : nullptr;
    // Only parting with the whole holding counts: of 10 shares, 10 lose the level and 9 keep it.
    return own && own->StateView.AsInProgress() && shares >= own->Shares;
}

QString refusalToBuy(const QString& venueID)
{
    const auto properties = portfolio();
    const auto player = lastOf(service<IPlayerService>()->PlayerProfileModel());
    if (!properties)
        return {};
    const Property* const own = find(*properties, venueID);
    if (own && isInPaperwork(*own))
        return IN_PAPERWORK_KEY;
    if (const QString full = refusalToBid(venueID); !full.isEmpty())
        return full;
    // With a capacity of 3, a third running paperwork refuses the purchase and a second does not.
    if (isFull(std::ranges::count_if(*properties, isInPaperwork), player.PaperworkCapacity))
        return PAPERWORK_FULL_KEY;
    return {};
}

QString refusalToBid(const QString& venueID)
{
    const auto properties = portfolio();
    const auto player = lastOf(service<IPlayerService>()->PlayerProfileModel());
    // A venue already held needs no new place, so a full portfolio does not stop a bid for more of
    // it.
    const bool hasNoPlace =
        properties && !find(*properties, venueID) && isFull(properties->size(), player.PortfolioCapacity);
    return hasNoPlace ? QString(PORTFOLIO_FULL_KEY) : QString();
}

QString refusalToAuction(const QString& venueID, qint64 shares)
{
    const auto properties = portfolio();
    const Property* const own = properties ? find(*properties, venueID) : nullptr;
    return own && isInPaperwork(*own) ? QString(IN_PAPERWORK_KEY) : refusalToOffer(venueID, shares);
}

QString refusalToOffer(const QString& venueID, qint64 shares)
{
    const auto properties = portfolio();
    const Property* const own = properties ? find(*properties, venueID) : nullptr;
    // An unknown portfolio passes, but a known one without the venue refuses.
    const bool hasThem = !properties || (own && own->Shares >= shares);
    return hasThem ? QString() : QString(TOO_FEW_SHARES_KEY);
}

}  // namespace Game
