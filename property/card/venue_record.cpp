/*
 * Ties one venue's data to the backend services that supply it. The constructor gives each part a
 * request to run, for some parts a conversion of the answer, and the kinds of change that can make
 * it stale. A turn of the trend additionally puts four of the parts in doubt. IsRefused and Retry
 * work over m_parts, so a part that is left out of that array is neither watched for failure nor
 * tried again.
 */
#include "property/card/venue_record.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "game/map/venues_service.h"
#include "game/nearby/categories_service.h"
#include "game/nearby/running_trend.h"
#include "game/portfolio/paperwork_service.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "game/property/shares_service.h"

namespace Property {
namespace {

using Game::IPortfolioService;
using Game::IProfitService;
using Game::IVenuesService;

// The request names a single venue, so the first entry is taken without comparing its ID. An empty
// answer or an entry without a level is logged and becomes 1, so the result always holds a value.
std::optional<qint64> levelOf(const QString& venueId, const IPortfolioService::StateViewsByVenue& views)
{
    if (const auto level = views.isEmpty() ? std::nullopt : views.begin()->second.CurrentLevel())
        return level;
    Engine::Log::error(
        "Failed to set the Level value of the venue {0} due to data is null. Set Level value to 1 by default", venueId);
    return 1;
}

// The payload is taken by value because the coroutine suspends, and a referenced argument could be
// gone when it resumes.
Engine::Task<Server::HttpResponseWithContent<VenueRecord::Terms>> termsOf(Game::PropertyPayload shown)
{
    const auto trends = service<Game::ICategoriesService>()->CurrentTrend();
    // Read before the wait, so a trend that turns while the request runs does not change the end
    // given with this price.
    const auto end = trends && trends->Current ? trends->Current->EndTime : std::nullopt;
    const auto details =
        co_await service<IPortfolioService>()->GetVenueDetailsById(shown.ID, shown.PurchaseContext, {});
    co_return UI::partOf<VenueRecord::Terms>(details, [&](const Game::Portfolio::VenueDetails& told) {
        // Details without a price give a default Price rather than no Terms.
        return VenueRecord::Terms{told.Price.value_or(Game::Portfolio::Price()),
                                  Game::RunningTrend::valueFor(shown.CategoryID), end};
    });
}

// An answer without a price or restrictions offers nothing.
Engine::Task<Game::ISharesService::PrintSharesResponse> printingOf(QString venueId)
{
    auto told = co_await service<Game::ISharesService>()->GetPrintShares(venueId, {});
    // Only a successful answer without content is filled in. A failed one is passed on with its
    // errors.
    if (told.HasNoErrors() && !told.Content)
        told.SetContent(Game::PrintShares());
    co_return told;
}

// The two optionals say different things. An empty outer one means the card did not tell its
// shareholders; an empty inner one means it did and the player is not among them. With three
// holders who are all other players, the outer one is set and the inner one is empty.
std::optional<std::optional<VenueRecord::Holding>> holdingOf(const Game::GetPortfolioCard& card)
{
    using Holding = std::optional<VenueRecord::Holding>;
    if (!card.Shareholders)
        return std::nullopt;
    for (const Game::Portfolio::ShareHolder& holder : *card.Shareholders) {
        if (holder.Player.ID == service<Game::IPlayerService>()->CurrentPlayerID())
            return Holding({holder, card});
    }
    // Returning std::nullopt here would empty the outer optional and so read as not told.
    return Holding();
}

}  // namespace

// The requests run after the constructor has returned, possibly many times, so they capture the ID
// or the payload by value and never the reference.
VenueRecord::VenueRecord(const Game::PropertyPayload& shown)
    : Venue([id = shown.ID] { return service<IVenuesService>()->SendGetVenueById(id, {}); }, Game::Holds::Shares),
      Level([id = shown.ID] { return service<IPortfolioService>()->GetPropertiesStateView({id}, {}); },
            std::bind_front(levelOf, shown.ID), Game::Holds::Shares),
      Share([id = shown.ID] { return service<IPortfolioService>()->GetShare(id, {}); },
            [id = shown.ID](const IPortfolioService::SharesByVenue& shares) {
                const auto* const share = shares.find(id);
                return share ? std::optional(*share) : std::nullopt;
            },
            Game::Holds::Shares),
      Shareholders([id = shown.ID] { return service<IPortfolioService>()->GetPropertyShareholders(id, {}); },
                   Game::Holds::Shares),
      Tiers([id = shown.ID] { return service<IPortfolioService>()->GetShareholderTiersForVenue(id, {}); },
            Game::Holds::Shares),
      Price([shown] { return termsOf(shown); }, Game::Holds::Shares),
      BuyEstimation([id = shown.ID] { return service<IProfitService>()->GetBuyEstimation(id, {}); },
                    Game::Holds::Shares | Game::Holds::Rent),
      Printing([id = shown.ID] { return printingOf(id); }, Game::Holds::Shares),
      Owned([id = shown.ID] { return service<IPortfolioService>()->GetPortfolioPropertyCard(id, {}); }, holdingOf,
            Game::Holds::Shares | Game::Holds::Rent),
      DailyEstimation([id = shown.ID] { return service<IProfitService>()->GetDailyEstimations(id, {}); },
                      Game::Holds::Shares | Game::Holds::Rent),
      Paperwork([] { return service<Game::IPaperworkService>()->GetPaperworkList({}); },
                [id = shown.ID](const auto& list) { return std::optional(Game::PaperworkItems::itemOf(list, id)); },
                Game::Holds::Shares)
{
    Game::RunningTrend::turns()
        .subscribe([this](bool) {
            // The list type is spelled out because the parts are different ViewMirror types, from
            // which braces alone could not deduce a common pointer.
            for (Core::BackendCalls::Record* const part :
                 std::initializer_list<Core::BackendCalls::Record*>{&Price, &BuyEstimation, &Owned, &DailyEstimation})
                part->Doubt();
        })
        .until(this);
}

// The value that arrives is ignored and every part is read again, because one part's recovery says
// nothing of the others. If Venue and Price have failed and Venue recovers, the result is still
// true, and distinct keeps it from being repeated.
Engine::Stream<bool> VenueRecord::IsRefused()
{
    std::vector<Engine::Stream<bool>> each;
    for (const Core::BackendCalls::Record* const part : m_parts)
        each.push_back(part->HasFailed());
    return Engine::distinct(Engine::map(Engine::merge(each), [this](bool) {
        return std::ranges::any_of(m_parts, [](const auto* part) { return part->HasFailed().value(); });
    }));
}

// Parts that have not failed are left alone. Nothing is awaited here, so the end of this task does
// not mean that the parts have loaded.
Engine::Task<> VenueRecord::Retry()
{
    for (Core::BackendCalls::Record* const part : m_parts) {
        if (part->HasFailed().value())
            part->Retry();
    }
    co_return;
}

}  // namespace Property
