/*
 * Holds the drawing orders that a config file can set: single numbers for screens and the two
 * bars, one range for overlays, and exceptions for particular flyouts and popups. Fields() ties
 * each member to its key, and members keep the defaults given here until something sets them.
 * Check() looks at the overlay range alone, so an override may lie outside it.
 */
#pragma once
#include "engine/config/config_file.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"

#include <vector>

namespace UI {

struct RangeSortOrder {
    int MinSortOrder = 0;
    int MaxSortOrder = 0;

    static void Fields(auto& model, auto& field)
    {
        field("min", model.MinSortOrder);
        field("max", model.MaxSortOrder);
    }
};

struct OverrideSortOrderForFlyout {
    Game::FlyoutIdentifier Flyout = {};
    int SortOrder = 0;

    static void Fields(auto& model, auto& field)
    {
        field.text("flyout", model.Flyout);
        field("sortOrder", model.SortOrder);
    }
};

struct OverrideSortOrderForPopup {
    Game::PopupIdentifier Popup = {};
    int SortOrder = 0;

    static void Fields(auto& model, auto& field)
    {
        field.text("popup", model.Popup);
        field("sortOrder", model.SortOrder);
    }
};

// What is drawn above what: higher orders above lower ones.
class ScreenTypeSortOrderConfig : public Engine::ConfigFile {
public:
    int screenSortOrder = 0;
    // By default both bars share order 2 and so lie above screens at 0.
    int topbarSortOrder = 2;
    int navbarSortOrder = 2;
    // Starts as 0 to 0, which is below the bars' 2 until a range is set.
    RangeSortOrder overlaySortOrders;  // shared by popups and flyouts
    std::vector<OverrideSortOrderForFlyout> flyoutOverrideSortOrders;
    std::vector<OverrideSortOrderForPopup> popupOverrideSortOrders;

    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("screenSortOrder", model.screenSortOrder);
        field("topbarSortOrder", model.topbarSortOrder);
        field("navbarSortOrder", model.navbarSortOrder);
        field("overlaySortOrders", model.overlaySortOrders);
        field("flyoutOverrideSortOrders", model.flyoutOverrideSortOrders);
        field("popupOverrideSortOrders", model.popupOverrideSortOrders);
    }
};

}  // namespace UI
