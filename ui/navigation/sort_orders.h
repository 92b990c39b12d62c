#pragma once
#include "core/config/interface_names.h"

#include <vector>

namespace UI {
class ScreenTypeSortOrderConfig;
}
namespace Engine {
class Canvas;
}

namespace UI {

// Gives every canvas its place above or below the others. Popups and flyouts share a band of orders; some have one of
// their own, which the others do not count.
class SortOrders {
public:
    struct Open {
        int id = 0;
        Engine::Canvas* canvas = nullptr;
    };

    // Without a configuration all orders are 0. `owner` names the navigator in the log.
    SortOrders(const ScreenTypeSortOrderConfig* config, const QString& owner) : m_config(config), m_owner(owner) {}

    int Screen() const;
    int NavigationBar() const;
    // One above all that are open. Throws when the band has no more.
    int Overlay(Core::ScreenType kind, int id, const std::vector<Open>& popups, const std::vector<Open>& flyouts) const;
    // Numbers the open ones anew from the band's beginning, in the order that they have.
    void CloseGaps(const std::vector<Open>& popups, const std::vector<Open>& flyouts) const;

private:
    bool hasConfig() const;

    const ScreenTypeSortOrderConfig* m_config;
    QString m_owner;
};

}  // namespace UI
