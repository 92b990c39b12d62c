/*
 * Fills a list row with one venue and turns a tap on its button into a purchase or a trip of the
 * agent. OnItemSpawn stores the venue and its purchase context. From then on the presence of that
 * context picks the icon, decides whether a travelling agent blocks the button, and selects the
 * branch that a tap takes.
 */
#include "nearby/trends/trend_list_item.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/balance/balance_lookup.h"
#include "game/map/agent_service.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "nearby/trends/trend_look.h"
#include "ui/navigation/open_venue.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/string_utils.h"

namespace Nearby {

void TrendListItem::onEnabled()
{
    Behaviour::onEnabled();
    actionButton->onClick.add({this, &TrendListItem::onButtonPressed});
    setupAgentRelocationSateUpdate();
}

void TrendListItem::OnItemSpawn(const Game::Categories::Venue& shownVenue, const Game::Categories::CategoryTrend& trend,
                                std::optional<Game::PurchaseContext> purchaseContext, Core::ColorStyleID colour)
{
    venue = shownVenue;
    PurchaseContext = purchaseContext;
    background->SetStyle(colour);
    propertyName->SetOutsideText(venue->Name);
    propertyLocation->SetOutsideText(venue->Address ? venue->Address->GetShortAddress() : QString());
    agentIcon->setActive(!CanPurchaseVenue());
    buyIcon->setActive(CanPurchaseVenue());
    const std::optional<qint32> unlockedBy = venue->UnlockedByLevel;
    actionButton->setActive(!unlockedBy);
    lockText->setActive(unlockedBy.has_value());
    if (unlockedBy)
        lockText->setText(UI::StringUtils::IconLock + u' ' + QString::number(*unlockedBy));
    // The button's state depends on the purchase context, which has just been replaced, so the
    // agent is followed anew for this venue.
    setupAgentRelocationSateUpdate();

    const auto category = Game::BalanceLookup::category(Game::BalanceLookup::current(), trend.CategoryID);
    venueIcon->setActive(category.has_value());
    // Without a category only the icon is missing; the texts and the button set above stay usable.
    if (!category) {
        Engine::Log::error("Failed to find config data for category {0}", trend.CategoryID);
        return;
    }
    venueIcon->Setup(TrendLook::icon(category->CollectionID, category->NameID,
                                     venue->Category ? std::optional(venue->Category->ValuationLevel) : std::nullopt));
}

void TrendListItem::setupAgentRelocationSateUpdate()
{
    const auto follow = [this](const Game::AgentStatePtr& state) {
        // Only a row without a purchase context is blocked, and only while the agent travels. An
        // agent whose state is not known yet blocks nothing.
        actionButton->setInteractable(CanPurchaseVenue() || !state || !state->IsTraveling());
    };
    agentStateSubscription = service<Game::IAgentService>()->AgentState().subscribe(follow).untilHidden(this);
}

void TrendListItem::onButtonPressed()
{
    const auto agent = service<Game::IAgentService>()->AgentState().value();
    // The purchase is tried before the travel check because it needs no trip, so a travelling
    // agent does not stop it.
    if (!venue || !venue->Location)
        Engine::Log::error("Failed to handle the button click due to Venue data is null");
    else if (CanPurchaseVenue())
        openVenue();
    else if (agent && agent->IsTraveling())
        UI::showToastOfKey(QStringLiteral("agent_list_empty_relocation"));
    else
        relocateToVenue();
}

void TrendListItem::openVenue()
{
    // Both values are copied before the flyout closes, so the call after it reads nothing from
    // this row.
    const auto wanted = *venue;
    const Game::PurchaseContext context = *PurchaseContext;
    getAbove<UI::Flyout>()->Close(true);
    UI::openVenue(wanted, context, Game::OpenFromContext::List);
}

void TrendListItem::relocateToVenue()
{
    getAbove<UI::Flyout>()->Close(true);
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen,
                                                  std::make_shared<Game::RelocateToVenuePayload>(venue), false);
}

}  // namespace Nearby
