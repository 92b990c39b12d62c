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

namespace UI::New::Property {
namespace {

using Services::IPortfolioService;
using Services::IProfitService;
using Services::IVenuesService;

qint64 levelOf(const QString& venueId, const IPortfolioService::StateViewsByVenue& views)
{
    if (const auto level = views.isEmpty() ? std::nullopt : views.begin()->second.CurrentLevel())
        return *level;
    Engine::Log::error(
        QStringLiteral(
            "Failed to set the Level value of the venue {0} due to data is null. Set Level value to 1 by default"),
        venueId);
    return 1;
}

Engine::Task<IVenuesService::VenueResponse> venueWithLevel(QString id)
{
    const auto asked = service<IVenuesService>()->SendGetVenueById(id, {});
    const auto states = co_await service<IPortfolioService>()->GetPropertiesStateView({id}, {});
    auto answer = co_await asked;
    if (!answer.Content)
        co_return answer;
    Models::Venues::Venue& venue = *answer.Content;
    co_return partOf<Models::Venues::Venue>(states, [&](const IPortfolioService::StateViewsByVenue& views) {
        venue.SetVenueLevel(levelOf(id, views));
        return venue;
    });
}

Engine::Task<HttpResponseWithContent<VenueRecord::Terms>> termsOf(PropertyPayload shown)
{
    const auto trends = service<Services::ICategoriesService>()->CurrentTrend();
    const auto end = trends && trends->Current ? trends->Current->EndTime : std::nullopt;
    const auto details =
        co_await service<IPortfolioService>()->GetVenueDetailsById(shown.ID, shown.PurchaseContext, {});
    co_return partOf<VenueRecord::Terms>(details, [&](const Models::Portfolio::VenueDetails& told) {
        return VenueRecord::Terms{told.Price.value_or(Models::Portfolio::Price()),
                                  RunningTrend::valueFor(shown.CategoryID), end};
    });
}

std::optional<std::optional<VenueRecord::Holding>>
holdingOf(const Models::Portfolio::GetPortfolioCard::GetPortfolioCard& card)
{
    using Holding = std::optional<VenueRecord::Holding>;
    if (!card.Shareholders)
        return std::nullopt;
    for (const Models::Portfolio::ShareHolder& holder : *card.Shareholders) {
        if (holder.Player.ID == service<Services::IPlayerService>()->CurrentPlayerID())
            return Holding({holder, card});
    }
    return Holding();
}

}  // namespace

VenueRecord::VenueRecord(const PropertyPayload& shown)
    : Venue([id = shown.ID] { return venueWithLevel(id); }, Holds::Shares),
      Share([id = shown.ID] { return service<IPortfolioService>()->GetShare(id, {}); },
            [id = shown.ID](const IPortfolioService::SharesByVenue& shares) {
                const auto* const share = shares.find(id);
                return share ? std::optional(*share) : std::nullopt;
            },
            Holds::Shares),
      Shareholders([id = shown.ID] { return service<IPortfolioService>()->GetPropertyShareholders(id, {}); },
                   Holds::Shares),
      Tiers([id = shown.ID] { return service<IPortfolioService>()->GetShareholderTiersForVenue(id, {}); },
            Holds::Shares),
      Price([shown] { return termsOf(shown); }, Holds::Shares),
      BuyEstimation([id = shown.ID] { return service<IProfitService>()->GetBuyEstimation(id, {}); },
                    Holds::Shares | Holds::Rent),
      Owned([id = shown.ID] { return service<IPortfolioService>()->GetPortfolioPropertyCard(id, {}); }, holdingOf,
            Holds::Shares | Holds::Rent),
      DailyEstimation([id = shown.ID] { return service<IProfitService>()->GetDailyEstimations(id, {}); },
                      Holds::Shares | Holds::Rent),
      Paperwork([] { return service<Services::IPaperworkService>()->GetPaperworkList({}); },
                [id = shown.ID](const auto& list) { return std::optional(Services::Paperwork::itemOf(list, id)); },
                Holds::Shares)
{
    RunningTrend::turns()
        .subscribe([this](bool) {
            for (BackendCalls::Record* const part :
                 std::initializer_list<BackendCalls::Record*>{&Price, &BuyEstimation, &Owned, &DailyEstimation})
                part->doubt();
        })
        .until(this);
}

Engine::Stream<bool> VenueRecord::IsRefused()
{
    std::vector<Engine::Stream<bool>> each;
    for (const BackendCalls::Record* const part : m_parts)
        each.push_back(part->hasFailed());
    return Engine::distinct(Engine::map(Engine::merge(each), [this](bool) {
        return std::ranges::any_of(m_parts, [](const auto* part) { return part->hasFailed().value(); });
    }));
}

Engine::Task<> VenueRecord::Retry()
{
    for (BackendCalls::Record* const part : m_parts) {
        if (part->hasFailed().value())
            part->retry();
    }
    co_return;
}

}  // namespace UI::New::Property
