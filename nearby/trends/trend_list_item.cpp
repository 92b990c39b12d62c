#include "nearby/trends/trend_list_item.h"

#include "core/session/game_session.h"
#include "game/balance/balance_lookup.h"
#include "game/map/agent_service.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "game/property/venue_card.h"
#include "nearby/trends/trend_look.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/string_utils.h"

namespace UI::Flyout::Trends {

void TrendListItem::onEnabled()
{
    Behaviour::onEnabled();
    actionButton->onClick.add({this, &TrendListItem::OnButtonPressed});
    SetupAgentRelocationSateUpdate();
}

void TrendListItem::OnItemSpawn(const Models::Categories::Venue& shownVenue,
                                const Models::Categories::CategoryTrend& trend,
                                std::optional<New::Property::PurchaseContext> purchaseContext,
                                Config::UI::ColorStyleID colour)
{
    namespace Look = UI::Trends::TrendLook;
    venue = shownVenue;
    PurchaseContext = purchaseContext;
    background->SetStyle(colour);
    propertyName->setOutsideText(venue->Name);
    propertyLocation->setOutsideText(venue->Address ? venue->Address->GetShortAddress() : QString());
    agentIcon->setActive(!CanPurchaseVenue());
    buyIcon->setActive(CanPurchaseVenue());
    const std::optional<qint32> unlockedBy = venue->UnlockedByLevel;
    actionButton->setActive(!unlockedBy);
    lockText->setActive(unlockedBy.has_value());
    if (unlockedBy)
        lockText->setText(Utils::StringUtils::IconLock + u' ' + QString::number(*unlockedBy));
    SetupAgentRelocationSateUpdate();

    const auto category = BalanceLookup::category(BalanceLookup::current(), trend.CategoryID);
    venueIcon->setActive(category.has_value());
    if (!category) {
        qCritical("Failed to find config data for category %d", trend.CategoryID);
        return;
    }
    venueIcon->Setup(Look::icon(category->CollectionID, category->NameID,
                                venue->Category ? std::optional(venue->Category->ValuationLevel) : std::nullopt));
}

void TrendListItem::SetupAgentRelocationSateUpdate()
{
    const auto follow = [this](const Services::AgentStatePtr& state) {
        actionButton->setInteractable(CanPurchaseVenue() || !state || !state->isTraveling());
    };
    agentStateSubscription = service<Services::IAgentService>()->AgentState().subscribe(follow).untilHidden(this);
}

void TrendListItem::OnButtonPressed()
{
    const auto agent = service<Services::IAgentService>()->AgentState().value();
    if (!venue || !venue->Location)
        qCritical("Failed to handle the button click due to Venue data is null");
    else if (CanPurchaseVenue())
        OpenVenue();
    else if (agent && agent->isTraveling())
        showToastOfKey(QStringLiteral("agent_list_empty_relocation"));
    else
        RelocateToVenue();
}

void TrendListItem::OpenVenue()
{
    using New::Property::OpenFromContext, New::Property::VenueCard;
    const auto card = VenueCard::of(*venue, *PurchaseContext, OpenFromContext::List);
    getAbove<UI::Flyout::Flyout>()->Close(true);
    ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
}

void TrendListItem::RelocateToVenue()
{
    getAbove<UI::Flyout::Flyout>()->Close(true);
    ScreensController::Instance()->OpenScreen(ScreenIdentifier::MapScreen,
                                              std::make_shared<Screens::Map::RelocateToVenuePayload>(venue), false);
}

}  // namespace UI::Flyout::Trends
