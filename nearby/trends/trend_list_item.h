#pragma once
#include "engine/ui/input/button.h"
#include "game/nearby/category_trends.h"
#include "game/property/purchase_context.h"
#include "ui/icons/venue_icon.h"
#include "ui/styles/image_style_layout.h"

namespace Nearby {

// A venue of a trend. Its button buys it, when the player or the agent is near enough, and else sends the agent there.
// One that the player's level has not unlocked names the level that will.
class TrendListItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(UI::ExtendedText, propertyLocation)
    LAYOUT_PART(Engine::Button, actionButton)
    LAYOUT_PART(Engine::Behaviour, agentIcon)
    LAYOUT_PART(Engine::Behaviour, buyIcon)
    LAYOUT_PART(UI::ExtendedText, lockText)  // in place of the button
    LAYOUT_PART(UI::StyledPanel, background)

public:
    using Behaviour::Behaviour;

    std::optional<Game::PurchaseContext> PurchaseContext;
    bool CanPurchaseVenue() const { return PurchaseContext.has_value(); }

    void OnItemSpawn(const Game::Categories::Venue& shownVenue, const Game::Categories::CategoryTrend& trend,
                     std::optional<Game::PurchaseContext> purchaseContext, Core::ColorStyleID colour);

protected:
    void onEnabled() override;

private:
    void setupAgentRelocationSateUpdate();
    void onButtonPressed();
    void openVenue();
    void relocateToVenue();

    std::optional<Game::Categories::Venue> venue;
    Engine::Slot agentStateSubscription;
};

}  // namespace Nearby
