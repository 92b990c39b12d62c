#include "property/card/property_flyout.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/map/map_screen_payload.h"
#include "game/map/venue_event_parameters.h"
#include "game/navigation/screen_identifiers.h"
#include "game/nearby/categories_service.h"
#include "ui/navigation/popup/failure.h"

namespace UI::New::Property {

void PropertyFlyout::OnInstantiated(const UI::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    BaseFlyout::OnInstantiated(given, sortOrder, skipAnimation);
    payload = payloadAs<PropertyPayload>(given);
    if (payload)
        record.emplace(*payload);
    ShowLoading();
}

void PropertyFlyout::OnOpened()
{
    // Sections that follow one another within this time appear together.
    constexpr double PATIENCE_SECONDS = 0.5;

    BaseFlyout::OnOpened();
    if (!payload) {
        Engine::Log::error(QStringLiteral("Payload is null"));
        return ShowSections();
    }
    m_patience = Engine::interval(PATIENCE_SECONDS).subscribe([this](qint64) {
        m_patience.clear();
        showBody();
    });
    Follow();
    const auto followRefusals = [this](bool isRefused) {
        m_isRefused = isRefused;
        showBody();
    };
    record->IsRefused().subscribe(followRefusals).until(this);
    service<Services::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { m_boostEnd.follow(this, summary); })
        .until(this);
}

void PropertyFlyout::Follow()
{
    using Models::Portfolio::ShareHolder;
    const auto share = record->Share.stream();
    const auto price = record->Price.stream();
    Section(
        [this](const Models::Shares::Share& shares, const Terms& terms) {
            propertyValueInfo->Initialize({Engine::BigInteger(shares.MaxShares) * terms.Price.Cash});
        },
        share, price);
    Section([this](const auto& tiers,
                   const Models::Shares::Share& shares) { tiersInfo->Initialize(tiers, shares.MaxShares); },
            record->Tiers.stream(), share);
    Section(
        [this](const QList<ShareHolder>& holders, const Models::Venues::Venue& venue, const Terms& terms) {
            using namespace UI::Screens::Map;
            shareholdersInfo->Initialize({.TitleKey = SHAREHOLDERS_TITLE_KEY,
                                          .ShareholdersData = holders,
                                          .Venue = {.VenueId = payload->ID,
                                                    .Name = payload->Name,
                                                    .Address = payload->Address,
                                                    .Level = venue.Level,
                                                    .Valuation = payload->ValuationLevel,
                                                    .ShareValue = terms.Price.Cash,
                                                    .CollectionID = payload->CollectionID,
                                                    .CategoryID = payload->CategoryID,
                                                    .CategoryNameID = payload->CategoryName,
                                                    .ScreenToGoBackTo = ScreenIdentifier::MapScreen,
                                                    .ScreenToGoBackToPayload = std::make_shared<MapScreenPayload>(
                                                        MapContext::Portfolio, std::nullopt),
                                                    .IsSpecial = venue.IsSpecial}});
        },
        record->Shareholders.stream(), record->Venue.stream(), price);
}

void PropertyFlyout::onComplete()
{
    showBody();
    if (!isGone())
        GameServices::AnalyticsLogger::LogEvent(GameServices::Analytics::Events::PROPERTY_CARD_SCREEN,
                                                OpeningParameters());
}

void PropertyFlyout::showBody()
{
    if (m_missing > 0 && m_patience.isActive())
        return;
    UI::LoadFailure::Load retry;
    if (m_isRefused)
        retry = [this] { return record->Retry(); };
    ShowSections(m_missing > 0, retry);
}

qint64 PropertyFlyout::availableShares() const
{
    const Models::Shares::Share share = record->Share.value();
    return share.MaxShares - share.BoughtShares;
}

// The trend's turn changes prices, and what the bank pays.
Engine::Task<bool> PropertyFlyout::priceStillHolds(Terms shown)
{
    const auto isShown = [&] {
        const Terms now = record->Price.value();
        return shown.Trend == now.Trend && shown.Price == now.Price;
    };
    if (isShown() && (!shown.End || *shown.End > Services::TimeService::UtcNow()))
        co_return true;
    const Engine::CancellationToken token = CTS().token();
    const auto trends = co_await service<Services::ICategoriesService>()->GetCurrentTrend(token);
    const bool isLatest = co_await record->Price.load();
    if (isGone() || !isLatest || (record->Price.value().Price.OnTrend && !succeeded(trends, token)))
        co_return false;
    co_return isShown();
}

PropertyFlyout::Parameters PropertyFlyout::placeParameters() const
{
    return GameServices::venuePlaceParameters(payload->Address.Country, payload->Address.City, payload->Lat,
                                              payload->Lon);
}

}  // namespace UI::New::Property
