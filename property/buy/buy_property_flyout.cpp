#include "property/buy/buy_property_flyout.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/categories_service.h"

namespace UI::New {

int BuyPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::BuyPropertyFlyout; }

BuyPropertyFlyout::Channel BuyPropertyFlyout::channel() const
{
    using GameServices::Analytics::Events;
    if (payload->PurchaseContext == Property::PurchaseContext::Agent)
        return {payload->PurchaseContext, Events::AGENT_BUY_PROPERTY, Events::SHARE_PRINTING_AGENT};
    return {payload->PurchaseContext, Events::PROPERTY_BUY, Events::SHARE_PRINTING_NEARBY};
}

void BuyPropertyFlyout::Follow()
{
    TradingFlyout::Follow();
    Section(
        [this](const Models::Venues::Venue& venue, const Models::Shares::Share& share) {
            if (!venue.Address) {
                Engine::Log::error(QStringLiteral("Close BuyPropertyFlyout due to missing the venue address data"));
                return Close();
            }
            propertyInfo->Initialize(description(venue.Level, availableShares(), share.MaxShares), true);
        },
        record->Venue.stream(), record->Share.stream());
    Section([this](const auto&... known) { ShowBuySection(known...); }, record->Share.stream(), record->Price.stream(),
            record->BuyEstimation.stream());
    const auto followTrend = [this](const Models::Categories::CategoriesTrendPtr& trends) {
        if (trends && trends->isCurrent(payload->CategoryID))
            activeTrendInfo->Init(*trends);
        else
            activeTrendInfo->setActive(false);
    };
    service<Services::ICategoriesService>()->CurrentTrendModel().subscribe(followTrend).until(this);
}

BuyPropertyFlyout::Parameters BuyPropertyFlyout::OpeningParameters() const
{
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, record->Venue.value().Level},
                          {Params::VENUE_CATEGORY, payload->CategoryName}};
    parameters += placeParameters();
    parameters.append({Params::TREND_VALUE, record->Price.value().Trend.value_or(0)});
    parameters.append({Params::SOURCE_SCREEN, Engine::enumName(payload->OpenedFrom)});
    parameters.append({Params::AGENT_ENABLED, service<Services::IAgentService>()->IsAgentEnabled()});
    return parameters;
}

}  // namespace UI::New
