/*
 * Keeps the sections of a card behind a loader until they are filled or patience runs out.
 * OnInstantiated() makes the venue's record from the payload; onOpened() then starts the patience
 * timer and has follow() tie each section to the streams it needs. Sections filled for the first
 * time lower m_missing, and showBody() decides from that count, the timer and the refusals what
 * the card shows. Trades go through priceStillHolds(), which asks the server again only when the
 * terms shown are in doubt.
 */
#include "property/card/property_flyout.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/map/map_screen_payload.h"
#include "game/map/venue_event_parameters.h"
#include "game/navigation/screen_identifiers.h"
#include "game/nearby/categories_service.h"
#include "ui/navigation/popup/failure.h"

namespace Property {

void PropertyFlyout::OnInstantiated(const Game::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    BaseFlyout::OnInstantiated(given, sortOrder, skipAnimation);
    payload = Game::payloadAs<PropertyPayload>(given);
    // With a payload of another type the record stays empty, which is why onOpened() checks the
    // payload before it touches the record.
    if (payload)
        record.emplace(*payload);
    showLoading();
}

void PropertyFlyout::onOpened()
{
    // Sections that follow one another within this time appear together.
    constexpr double PATIENCE_SECONDS = 0.5;

    BaseFlyout::onOpened();
    if (!payload) {
        Engine::Log::error("Payload is null");
        return showSections();
    }
    // An interval would tick again, so the first tick clears it. That has to come before
    // showBody(), which holds back as long as the slot is active and sections are missing.
    m_patience = Engine::interval(PATIENCE_SECONDS).subscribe([this](qint64) {
        m_patience.clear();
        showBody();
    });
    follow();
    const auto followRefusals = [this](bool isRefused) {
        m_isRefused = isRefused;
        showBody();
    };
    // Subscribed once the timer runs and the sections are counted, so that an early value can't
    // uncover a half-filled card.
    record->IsRefused().subscribe(followRefusals).until(this);
    service<Game::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { m_boostEnd.Follow(this, summary); })
        .until(this);
}

void PropertyFlyout::follow()
{
    using Game::Portfolio::ShareHolder;
    const auto share = record->Share.Stream();
    const auto price = record->Price.Stream();
    // The product is made as a big integer and so can't overflow 64 bits: 1,000 shares at 250 make
    // a value of 250,000.
    section(
        [this](const Game::Share& shares, const Terms& terms) {
            propertyValueInfo->Initialize({Engine::BigInteger(shares.MaxShares) * terms.Price.Cash});
        },
        share, price);
    section([this](const auto& tiers, const Game::Share& shares) { tiersInfo->Initialize(tiers, shares.MaxShares); },
            record->Tiers.Stream(), share);
    section(
        [this](const QList<ShareHolder>& holders, const Terms& terms, const auto& venue, const auto& level) {
            shareholdersInfo->Initialize({.TitleKey = SHAREHOLDERS_TITLE_KEY,
                                          .ShareholdersData = holders,
                                          .Venue = {.VenueId = payload->ID,
                                                    .Name = payload->Name,
                                                    .Address = payload->Address,
                                                    .Level = level,
                                                    .Valuation = payload->ValuationLevel,
                                                    .ShareValue = terms.Price.Cash,
                                                    .CollectionID = payload->CollectionID,
                                                    .CategoryID = payload->CategoryID,
                                                    .CategoryNameID = payload->CategoryName,
                                                    .ScreenToGoBackTo = Game::ScreenIdentifier::MapScreen,
                                                    .ScreenToGoBackToPayload = std::make_shared<Game::MapScreenPayload>(
                                                        Game::MapContext::Portfolio, std::nullopt),
                                                    .IsSpecial = venue && venue->IsSpecial}});
        },
        record->Shareholders.Stream(), price, Engine::orNothing(record->Venue), Engine::orNothing(record->Level));
}

void PropertyFlyout::onComplete()
{
    showBody();
    // A card that began to close before its last section was filled logs no opening.
    if (!isGone())
        Platform::AnalyticsLogger::LogEvent(Platform::Events::PROPERTY_CARD_SCREEN, openingParameters());
}

void PropertyFlyout::showBody()
{
    // With two sections still unfilled after half a second, the body appears together with the
    // late loader. The last one to be filled comes here again through onComplete(), and the late
    // loader goes.
    if (m_missing > 0 && m_patience.isActive())
        return;
    UI::LoadFailure::Load retry;
    // Left empty unless a request was refused; the card body takes an empty function as nothing to
    // offer and hides the failure.
    if (m_isRefused)
        retry = [this] { return record->Retry(); };
    showSections(m_missing > 0, retry);
}

qint64 PropertyFlyout::availableShares() const
{
    const Game::Share share = record->Share.Value();
    // Shares nobody has bought yet: 1,000 at most and 400 bought leave 600.
    return share.MaxShares - share.BoughtShares;
}

// The trend's turn changes prices, and what the bank pays.
Engine::Task<bool> PropertyFlyout::priceStillHolds(Terms shown)
{
    // Reads the record anew at each call, so the same test serves before and after the reload.
    const auto isShown = [&] {
        const Terms now = record->Price.Value();
        return shown.Trend == now.Trend && shown.Price == now.Price;
    };
    // Equal terms are enough only while their period lasts. Terms without an end don't run out and
    // need no request.
    if (isShown() && (!shown.End || *shown.End > Core::TimeService::UtcNow()))
        co_return true;
    const Engine::CancellationToken token = CTS().token();
    const auto trends = co_await service<Game::ICategoriesService>()->GetCurrentTrend(token);
    const bool isLatest = co_await record->Price.Load();
    // The card may have closed during the waits. A failed trend request matters only for a price
    // that is on trend; another price is judged by its own reload alone.
    if (isGone() || !isLatest || (record->Price.Value().Price.OnTrend && !UI::succeeded(trends, token)))
        co_return false;
    // Shown at 100 and now at 110, the trade is turned down although both requests succeeded.
    co_return isShown();
}

PropertyFlyout::Parameters PropertyFlyout::placeParameters() const
{
    return Game::venuePlaceParameters(payload->Address.Country, payload->Address.City, payload->Lat, payload->Lon);
}

}  // namespace Property
