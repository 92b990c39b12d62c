#include "property/card/property_flyout.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "game/map/map_screen_payload.h"
#include "game/map/venue_event_parameters.h"
#include "game/map/venues_service.h"
#include "game/navigation/screen_identifiers.h"
#include "game/nearby/categories_service.h"
#include "game/nearby/running_trend.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"

namespace UI::New::Property {
namespace {

qint64 levelOf(const QString& venueId, const std::optional<Services::IPortfolioService::StateViewsByVenue>& views)
{
    if (const auto level = views && !views->isEmpty() ? views->begin()->second.CurrentLevel() : std::nullopt)
        return *level;
    Engine::Log::error(
        QStringLiteral(
            "Failed to set the Level value of the venue {0} due to data is null. Set Level value to 1 by default"),
        venueId);
    return 1;
}

}  // namespace

void PropertyFlyout::onCreated()
{
    BaseFlyout::onCreated();
    const Game& game = *GameSession::Game;
    playerService = game.GetService<Services::IPlayerService>();
    portfolioService = game.GetService<Services::IPortfolioService>();
    profitService = game.GetService<Services::IProfitService>();
    playerService->PlayerSummaryModel().subscribe([this](const auto& summary) { summaryModel = summary; }).until(this);
    game.GetService<Services::ICategoriesService>()
        ->CurrentTrendModel()
        .subscribe([this](const auto& trends) { trendModel = trends; })
        .until(this);
}

void PropertyFlyout::OnInstantiated(const UI::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    BaseFlyout::OnInstantiated(given, sortOrder, skipAnimation);
    payload = payloadAs<PropertyPayload>(given);
    if (payload && trendModel && trendModel->isCurrent(payload->CategoryID))
        trend = trendModel->Current->Trend;
    m_isLogged = false;
    m_hasHeld = false;
    m_failedLoads.clear();
    ShowLoading();
}

void PropertyFlyout::OnOpened()
{
    BaseFlyout::OnOpened();
    load();
    follow();
}

// An open card follows trades, the turn of the trend and the end of a boost. What it has loaded since needs no second
// load.
void PropertyFlyout::follow()
{
    playerService->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { m_boostEnd.follow(this, summary); })
        .untilHidden(this);
    Engine::queued(BackendCalls::touchesOf(Holds::Shares | Holds::Rent))
        .subscribe([this](const BackendCalls::Touch& touch) {
            if (payload && !isGone() && m_askedAt <= touch.since)
                Refresh();
        })
        .untilHidden(this);
    RunningTrend::turns()
        .subscribe([this](bool) {
            if (!payload || isGone())
                return;
            trend = RunningTrend::valueFor(payload->CategoryID);
            Refresh();
        })
        .untilHidden(this);
}

Engine::Task<> PropertyFlyout::load()
{
    if (payload)
        co_return co_await Refresh();
    Engine::Log::error(QStringLiteral("Payload is null"));
    ShowSections();
}

Engine::Task<> PropertyFlyout::Refresh()
{
    m_askedAt = BackendCalls::nextQuestion();
    co_await Fill();
    if (isGone())
        co_return;
    showParts();
    const auto again = [this]() -> Engine::Task<bool> {
        co_await Refresh();
        co_return isGone() || isUpToDate();
    };
    if (isUpToDate())
        m_repeats.stop();
    else
        m_repeats.start(again);
}

void PropertyFlyout::showParts()
{
    if (isComplete())
        ShowSections();
    else
        ShowSections([this] { return Refresh(); });
}

bool PropertyFlyout::note(const Load& load, bool succeeded, const std::optional<Server::Models::ErrorResponse>& error)
{
    const QString name = QLatin1String(load.name);
    if (load.question < m_answered.value(name))
        return false;
    if (succeeded) {
        m_answered[name] = load.question;
        m_failedLoads.remove(name);
        return true;
    }
    Engine::Log::error(QStringLiteral("{0} failed with error: {1}"), name, error ? error->Reason : QString());
    if (!m_failedLoads.contains(name))
        showFailure(error);
    m_failedLoads.insert(name);
    return false;
}

Engine::Task<> PropertyFlyout::FillCommon()
{
    co_await Engine::whenAll({GetVenue(), GetShare(), GetShareholders(), GetVenueDetails()});
    if (isGone() || !venue || !shareModel || !shareholders || !venueDetails)
        co_return;
    propertyValueInfo->Initialize({Engine::BigInteger(shareModel->MaxShares) * price().Cash});
    // Its rules for offers may come later than what the player opened the card for.
    shareholdersInfo->Initialize(shareholdersPayload());
}

ShareholdersInfo::Payload PropertyFlyout::shareholdersPayload() const
{
    using namespace UI::Screens::Map;
    return {
        .TitleKey = SHAREHOLDERS_TITLE_KEY,
        .ShareholdersData = *shareholders,
        .Venue = {.VenueId = payload->ID,
                  .Name = payload->Name,
                  .Address = payload->Address,
                  .Level = venue->Level,
                  .Valuation = payload->ValuationLevel,
                  .ShareValue = price().Cash,
                  .CollectionID = payload->CollectionID,
                  .CategoryID = payload->CategoryID,
                  .CategoryNameID = payload->CategoryName,
                  .ScreenToGoBackTo = ScreenIdentifier::MapScreen,
                  .ScreenToGoBackToPayload = std::make_shared<MapScreenPayload>(MapContext::Portfolio, std::nullopt),
                  .IsSpecial = venue->IsSpecial}};
}

Engine::Task<> PropertyFlyout::GetVenue()
{
    const Load load = begin("GetVenue"), stateLoad = begin("GetVenueState");
    const auto asked = service<Services::IVenuesService>()->SendGetVenueById(payload->ID, load.token);
    const auto states = co_await portfolioService->GetPropertiesStateView({payload->ID}, stateLoad.token);
    const auto found = co_await asked;
    if (!loaded(load, found) || !loaded(stateLoad, states))
        co_return;
    venue = found.Content;
    if (venue)
        venue->SetVenueLevel(levelOf(payload->ID, states.Content));
}

Engine::Task<> PropertyFlyout::GetShare()
{
    const Load load = begin("GetShare");
    const auto response = co_await portfolioService->GetShare(payload->ID, load.token);
    if (!loaded(load, response) || !response.Content)
        co_return;
    if (const auto* const share = response.Content->find(payload->ID))
        shareModel = *share;
}

Engine::Task<> PropertyFlyout::GetShareholders()
{
    const Load load = begin("GetShareholders");
    const auto response = co_await portfolioService->GetPropertyShareholders(payload->ID, load.token);
    if (loaded(load, response))
        shareholders = response.Content;
}

Engine::Task<> PropertyFlyout::GetVenueDetails()
{
    const Load load = begin("GetVenueDetails");
    const std::optional<Engine::DateTime> end =
        trendModel && trendModel->Current ? trendModel->Current->EndTime : std::nullopt;
    const auto response =
        co_await portfolioService->GetVenueDetailsById(payload->ID, payload->PurchaseContext, load.token);
    if (!loaded(load, response))
        co_return;
    venueDetails = response.Content;
    priceEnd = end;
}

Engine::Task<> PropertyFlyout::GetBuyEstimation()
{
    const Load load = begin("GetBuyEstimation");
    const auto response = co_await profitService->GetBuyEstimation(payload->ID, load.token);
    if (loaded(load, response))
        buyEstimation = response.Content;
}

Engine::Task<> PropertyFlyout::GetPropertyInfo()
{
    const Load load = begin("GetPropertyInfo");
    const auto response = co_await portfolioService->GetPortfolioPropertyCard(payload->ID, load.token);
    if (loaded(load, response))
        portfolioPropertyCard = response.Content;
}

Engine::Task<> PropertyFlyout::GetDailyEstimation()
{
    const Load load = begin("GetDailyEstimation");
    const auto response = co_await profitService->GetDailyEstimations(payload->ID, load.token);
    if (loaded(load, response))
        dailyEstimations = response.Content;
}

bool PropertyFlyout::isComplete() const { return venue && shareModel && shareholders && venueDetails && buyEstimation; }

bool PropertyFlyout::canFill(bool hasParams)
{
    if (isGone())
        return false;
    if (!hasParams)
        Engine::Log::error(QStringLiteral("Params are null!"));
    return hasParams;
}

Models::Portfolio::Price PropertyFlyout::price() const
{
    return venueDetails && venueDetails->Price ? *venueDetails->Price : Models::Portfolio::Price();
}

// The trend's turn changes prices, and what the bank pays.
Engine::Task<bool> PropertyFlyout::priceStillHolds(ShownPrice shown)
{
    const auto isShown = [&] { return shown.Trend == trend && shown.Price == price(); };
    if (isShown() && (!shown.End || *shown.End > Services::TimeService::UtcNow()))
        co_return true;
    const Engine::CancellationToken token = CTS().token();
    const auto trends = co_await service<Services::ICategoriesService>()->GetCurrentTrend(token);
    if (isGone())
        co_return false;
    trend = RunningTrend::valueFor(payload->CategoryID);
    co_await Refresh();
    if (isGone() || !isUpToDate() || (price().OnTrend && !succeeded(trends, token)))
        co_return false;
    co_return isShown();
}

void PropertyFlyout::showTiers() { tiersInfo->Initialize({payload->ID, shareModel ? shareModel->MaxShares : 0}); }

PropertyFlyout::Parameters PropertyFlyout::placeParameters() const
{
    return GameServices::venuePlaceParameters(payload->Address.Country, payload->Address.City, payload->Lat,
                                              payload->Lon);
}

}  // namespace UI::New::Property
