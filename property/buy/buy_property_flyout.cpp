#include "property/buy/buy_property_flyout.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/venue_event_parameters.h"
#include "game/navigation/flyout_identifiers.h"

namespace UI::New {

int BuyPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::BuyPropertyFlyout; }

BuyPropertyFlyout::Channel BuyPropertyFlyout::channel() const
{
    using GameServices::Analytics::Events;
    if (payload->PurchaseContext == Property::PurchaseContext::Agent)
        return {payload->PurchaseContext, Events::AGENT_BUY_PROPERTY, Events::SHARE_PRINTING_AGENT};
    return {payload->PurchaseContext, Events::PROPERTY_BUY, Events::SHARE_PRINTING_NEARBY};
}

Engine::Task<> BuyPropertyFlyout::Fill()
{
    co_await Engine::whenAll({FillCommon(), GetBuyEstimation()});
    if (!canFill(isComplete()))
        co_return;
    if (viewModel)
        viewModel->Update(summaryModel, venue, shareModel, venueDetails, buyEstimation);
    else
        viewModel.emplace(summaryModel, venue, shareModel, venueDetails, buyEstimation);
    if (!viewModel->Venue->Address.value()) {
        Engine::Log::error(QStringLiteral("Close BuyPropertyFlyout due to missing the venue address data"));
        co_return Close();
    }

    buyInfo->Init(buyPayload());
    propertyInfo->Initialize(description(), true);
    shareholdersInfo->setActive(viewModel->IsValid());
    if (viewModel->IsValid())
        showTrend();
    showTiers();
    if (viewModel->IsValid())
        logOpening();
}

PropertyInfo::Payload BuyPropertyFlyout::description() const
{
    const VenueReactiveModel& shown = *viewModel->Venue;
    const auto address = shown.Address.value().value_or(Models::Venues::Address());
    return {.Name = shown.Name.value(),
            .Country = address.Country,
            .City = address.City,
            .Shares = OwnedSharesData{shown.Share.AvailableShares.value().value_or(0),
                                      shown.Share.MaxShares.value().value_or(0)},
            .CollectionID = shown.Category.CollectionID.value(),
            .CategoryID = shown.Category.NameID.value(),
            .Level = shown.Level.value(),
            .Latitude = shown.Location.Latitude.value(),
            .Longitude = shown.Location.Longitude.value()};
}

void BuyPropertyFlyout::showTrend()
{
    bool isNumber = false;
    const int category = viewModel->Venue->Category.Id.value().toInt(&isNumber);
    if (!trendModel || !trendModel->Current || !isNumber)
        return;
    const bool isTrend = category == trendModel->Current->CategoryID;
    trendValue = isTrend ? trendModel->Current->Trend.value_or(0) : 0;
    if (isTrend)
        activeTrendInfo->Init(*trendModel);
    else
        activeTrendInfo->setActive(false);
}

void BuyPropertyFlyout::logOpening()
{
    const PropertyInfo::Payload shown = description();
    const bool hasPlace = viewModel->Venue->Location.Latitude.hasValue();
    GameServices::AnalyticsLogger::Parameters parameters{
        {Params::VENUE_ID, payload->ID},
        {Params::VENUE_SHARES, viewModel->Venue->Share.AvailableShares.value()},
        {Params::VENUE_NAME, shown.Name},
        {Params::CURRENT_LEVEL, shown.Level},
        {Params::VENUE_CATEGORY, shown.CategoryID}};
    parameters += GameServices::venuePlaceParameters(shown.Country, shown.City,
                                                     hasPlace ? std::optional(shown.Latitude) : std::nullopt,
                                                     hasPlace ? std::optional(shown.Longitude) : std::nullopt);
    parameters.append({Params::TREND_VALUE, trendValue});
    parameters.append({Params::SOURCE_SCREEN, Engine::enumName(payload->OpenedFrom)});
    parameters.append({Params::AGENT_ENABLED, service<Services::IAgentService>()->IsAgentEnabled()});
    logCardScreen(parameters);
}

}  // namespace UI::New
