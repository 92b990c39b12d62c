/*
 * Connects the record of a venue to its card and supplies what the shared purchase code in
 * TradingFlyout leaves open. follow() feeds the description, the buy section and the trend from
 * streams, so each is redrawn when its own figures change. channel() decides the context sent with
 * an order and the events it is logged under.
 */
#include "property/buy/buy_property_flyout.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/categories_service.h"

namespace Property {

int BuyPropertyFlyout::Identifier() const { return Game::FlyoutIdentifier::BuyPropertyFlyout; }

BuyPropertyFlyout::Channel BuyPropertyFlyout::channel() const
{
    using Platform::Events;
    // The context is passed on unchanged in both cases; an agent only has events of its own.
    if (payload->PurchaseContext == Game::PurchaseContext::Agent)
        return {payload->PurchaseContext, Events::AGENT_BUY_PROPERTY, Events::SHARE_PRINTING_AGENT};
    return {payload->PurchaseContext, Events::PROPERTY_BUY, Events::SHARE_PRINTING_NEARBY};
}

void BuyPropertyFlyout::follow()
{
    TradingFlyout::follow();
    section(
        [this](const Game::Share& share, const auto& venue, const auto& level) {
            // A venue that has not arrived yet is no error, and the description is shown without
            // it. Only one that is there but lacks an address closes the card.
            if (venue && !venue->Address) {
                Engine::Log::error("Close BuyPropertyFlyout due to missing the venue address data");
                return Close();
            }
            propertyInfo->Initialize(description(level, availableShares(), share.MaxShares), true);
        },
        record->Share.Stream(), Engine::orNothing(record->Venue), Engine::orNothing(record->Level));
    section([this](const auto&... known) { showBuySection(known...); }, record->Share.Stream(), record->Price.Stream(),
            Engine::orNothing(record->BuyEstimation));
    const auto followTrend = [this](const Game::Categories::CategoriesTrendPtr& trends) {
        // A missing trend, or one of another category, hides the display again.
        if (trends && trends->IsCurrent(payload->CategoryID))
            activeTrendInfo->Init(*trends);
        else
            activeTrendInfo->setActive(false);
    };
    service<Game::ICategoriesService>()->CurrentTrendModel().subscribe(followTrend).until(this);
}

BuyPropertyFlyout::Parameters BuyPropertyFlyout::openingParameters() const
{
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::CURRENT_LEVEL, record->LevelNow()},
                          {Params::VENUE_CATEGORY, payload->CategoryName}};
    parameters += placeParameters();
    // No trend is logged as 0, so the parameter is present either way.
    parameters.append({Params::TREND_VALUE, record->Price.Value().Trend.value_or(0)});
    parameters.append({Params::SOURCE_SCREEN, Engine::enumName(payload->OpenedFrom)});
    parameters.append({Params::AGENT_ENABLED, service<Game::IAgentService>()->IsAgentEnabled()});
    return parameters;
}

}  // namespace Property
