/*
 * Connects sort toggles with the sorting options of a list. choices() is the table behind it all:
 * OnInstantiated() walks it to check the toggle that matches the current rule and then to listen
 * to each one. A tap writes rule and direction into the shared options and closes the popup.
 */
#include "ui/filters/sort_venues_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"

namespace UI {

// A toggle that is not listed here is neither set nor heard. Built anew on each call, so callers
// must not keep references to its elements.
std::vector<SortVenuesPopup::Choice> SortVenuesPopup::choices() const
{
    return {{SortBy::SharesAmount, Order::Ascending, sortAscendingBySharesAmount},
            {SortBy::SharesAmount, Order::Descending, sortDescendingBySharesAmount},
            {SortBy::Name, Order::Ascending, sortAscendingName},
            {SortBy::Name, Order::Descending, sortDescendingName},
            {SortBy::Value, Order::Ascending, sortAscendingByValue},
            {SortBy::Value, Order::Descending, sortDescendingByValue}};
}

int SortNearVenuesPopup::Identifier() const { return Game::PopupIdentifier::SortNearVenues; }

int SortPortfolioVenuesPopup::Identifier() const { return Game::PopupIdentifier::SortPortfolioVenues; }

std::vector<SortVenuesPopup::Choice> SortPortfolioVenuesPopup::choices() const
{
    // Starts from the six common choices; leaving them out would cut off toggles that the base
    // class declares.
    std::vector<Choice> all = SortVenuesPopup::choices();
    all.insert(all.end(), {{SortBy::PurchaseDate, Order::Ascending, sortAscendingByPurchaseDate},
                           {SortBy::PurchaseDate, Order::Descending, sortDescendingByPurchaseDate},
                           {SortBy::Profit, Order::Ascending, sortAscendingByProfit},
                           {SortBy::Profit, Order::Descending, sortDescendingByProfit}});
    return all;
}

int SortMarketplaceVenuesPopup::Identifier() const { return Game::PopupIdentifier::SortMarketplaceVenues; }

std::vector<SortVenuesPopup::Choice> SortMarketplaceVenuesPopup::choices() const
{
    std::vector<Choice> all = SortVenuesPopup::choices();
    all.insert(all.end(), {{SortBy::AuctionEnd, Order::Ascending, sortAscendingByAuctionEnd},
                           {SortBy::AuctionEnd, Order::Descending, sortDescendingByAuctionEnd},
                           {SortBy::BidPrice, Order::Ascending, sortAscendingByBidPrice},
                           {SortBy::BidPrice, Order::Descending, sortDescendingByBidPrice}});
    return all;
}

void SortVenuesPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<SortingPayload>(payload);
    // SortableContent is null if the list was null or had no options.
    if (!given || !given->SortableContent) {
        Engine::Log::error("Failed to instantiate SortNearVenuesPopup due to {0} is null",
                           given ? "SortableContent" : "payload");
        return Close();
    }
    SortableContent = given->SortableContent;
    setFilterAccordingToSavedState();
    clearSortsButton->setActive(SortableContent->IsSortingRuleApplied());
    for (const Choice& choice : choices()) {
        choice.toggle->onValueChanged.removeAll();
        // Rule and direction are captured by value, as the vector that holds the choice is gone
        // after the loop.
        choice.toggle->onValueChanged.add(
            {[this, rule = choice.rule, order = choice.order](bool on) { onSortingOrderSelect(rule, order, on); }});
    }
}

// Nobody hears of it: only taps change how the list is sorted.
void SortVenuesPopup::setFilterAccordingToSavedState()
{
    // Without options the default values apply.
    const SortingValues saved = SortableContent ? SortingValues(*SortableContent) : SortingValues();
    for (const Choice& choice : choices()) {
        choice.toggle->setGroup(group);
        choice.toggle->setCheckedSilently(choice.rule == saved.SortingRule && choice.order == saved.SortingOrder);
    }
    // Must follow the loop, since chosen() depends on the toggles just set. If none is on, the
    // group has to accept being empty; if one is, clearing goes through clearSortsButton.
    group->allowSwitchOff = !group->chosen();
}

// Moving from one toggle to another brings two calls. The one for the old toggle writes
// SortBy::No, so it has to come before the one for the new toggle, which writes the final rule and
// closes the popup.
void SortVenuesPopup::onSortingOrderSelect(SortBy sort, Order order, bool select)
{
    clearSortsButton->setActive(select);
    SortableContent->SetSortingOrder(select ? sort : SortBy::No, select ? order : Order::Ascending);
    if (select)
        Close();
}

void SortVenuesPopup::ClearSorting()
{
    // Written directly, because the toggles are set silently below and would not report it. No
    // choice has the rule SortBy::No, so afterwards all toggles are off.
    if (SortableContent)
        SortableContent->SetSortingOrder(SortBy::No, Order::Ascending);
    setFilterAccordingToSavedState();
    Close();
}

void SortVenuesPopup::onEnabled()
{
    Popup::onEnabled();
    // Paired with onDisabled(), so that showing the popup again does not double the listeners.
    clearSortsButton->onClick.add({this, &SortVenuesPopup::ClearSorting});
    closePopupButton->onClick.add({this, &SortVenuesPopup::close});
}

void SortVenuesPopup::onDisabled()
{
    Popup::onDisabled();
    // Drops all click listeners of the two buttons, including those that others may have added.
    clearSortsButton->onClick.removeAll();
    closePopupButton->onClick.removeAll();
}

}  // namespace UI
