/*
 * Declares the sort popups: a base with the whole behaviour and three small classes that differ in
 * identifier and choices. The payload hands over the options of a list, the base shows and edits
 * them, and a derived class adds rules by extending choices(). A new rule needs a toggle in the
 * layout and an entry there.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/input/toggle.h"
#include "ui/filters/sorting_options_data.h"
#include "ui/navigation/popup/popup.h"

namespace UI {

// Lets the player choose how a list is sorted. Base of the popups of the single lists; their layouts offer the rules
// that make sense there, each with a toggle for either direction.
//
//     EnqueuePopup(PopupIdentifier::SortNearVenues, std::make_shared<SortVenuesPopup::SortingPayload>(this))
class SortVenuesPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the sort popups")
    LAYOUT_PART(Engine::Button, clearSortsButton)
    LAYOUT_PART(Engine::Button, closePopupButton)
    LAYOUT_PART(Engine::ToggleGroup, group)
    LAYOUT_PART(Engine::Toggle, sortAscendingBySharesAmount)
    LAYOUT_PART(Engine::Toggle, sortDescendingBySharesAmount)
    LAYOUT_PART(Engine::Toggle, sortAscendingName)
    LAYOUT_PART(Engine::Toggle, sortDescendingName)
    LAYOUT_PART(Engine::Toggle, sortAscendingByValue)
    LAYOUT_PART(Engine::Toggle, sortDescendingByValue)

public:
    using SortBy = SortingOptionsData::SortBy;
    using Order = SortingOptionsData::Order;

    // A null list gives a null SortableContent, which OnInstantiated() logs before it closes the
    // popup.
    struct SortingPayload : Game::IPopupPayload {
        // The list may be gone when the popup's turn comes; its options stay as long as they are needed.
        explicit SortingPayload(const ISortable* content)
            : SortableContent(content ? content->SortingOptions() : nullptr)
        {
        }
        // Shared with the list, so what the popup sets is what the list sorts by.
        std::shared_ptr<SortingOptionsData> SortableContent;
    };

    using Popup::Popup;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    // Goes back to SortBy::No, ascending, and closes.
    void ClearSorting();

protected:
    // Ties one toggle to one rule in one direction. The toggle is only referred to and must not be
    // null, as it is used unchecked.
    struct Choice {
        SortBy rule;
        Order order;
        Engine::Toggle* toggle;
    };
    // Overrides should extend the base's result. Each pair of rule and direction may occur once,
    // or two toggles of one group would match the saved state.
    virtual std::vector<Choice> choices() const;
    void onEnabled() override;
    void onDisabled() override;

private:
    void setFilterAccordingToSavedState();
    // Needs SortableContent; its listeners are attached only after that is set.
    void onSortingOrderSelect(SortBy sort, Order order, bool select);
    void close() { Close(); }

    // Null until OnInstantiated() has accepted a payload.
    std::shared_ptr<SortingOptionsData> SortableContent;
};

// Offers just the six choices of the base.
class SortNearVenuesPopup : public UI::SortVenuesPopup {
    Q_OBJECT
    QML_ELEMENT

public:
    using SortVenuesPopup::SortVenuesPopup;
    int Identifier() const override;
};

// Ten choices: the common six, plus purchase date and profit in both directions.
class SortPortfolioVenuesPopup : public UI::SortVenuesPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Toggle, sortAscendingByPurchaseDate)
    LAYOUT_PART(Engine::Toggle, sortDescendingByPurchaseDate)
    LAYOUT_PART(Engine::Toggle, sortAscendingByProfit)
    LAYOUT_PART(Engine::Toggle, sortDescendingByProfit)

public:
    using SortVenuesPopup::SortVenuesPopup;
    int Identifier() const override;

protected:
    std::vector<Choice> choices() const override;
};

// Also ten, with auction end and bid price as the additional rules.
class SortMarketplaceVenuesPopup : public UI::SortVenuesPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Toggle, sortAscendingByAuctionEnd)
    LAYOUT_PART(Engine::Toggle, sortDescendingByAuctionEnd)
    LAYOUT_PART(Engine::Toggle, sortAscendingByBidPrice)
    LAYOUT_PART(Engine::Toggle, sortDescendingByBidPrice)

public:
    using SortVenuesPopup::SortVenuesPopup;
    int Identifier() const override;

protected:
    std::vector<Choice> choices() const override;
};

}  // namespace UI
