/*
 * Works out the stacking order of canvases from a configuration. Popups and flyouts share one
 * band: Overlay() goes one above the highest open canvas in it, and CloseGaps() renumbers the open
 * ones from the band's start, which frees orders at its upper end. Identifiers with an order of
 * their own take no part in either. Callers pass in what is open, and the present orders are read
 * from the canvases themselves.
 */
#include "ui/navigation/sort_orders.h"

#include "engine/async/main_loop.h"
#include "engine/text/logging.h"
#include "engine/text/text_format.h"
#include "engine/ui/layout/canvas.h"
#include "ui/navigation/config/screen_type_sort_order_config.h"

#include <map>

namespace UI {

namespace {

// Of two for one identifier, the first counts.
std::map<int, int> ownOrders(const ScreenTypeSortOrderConfig& config, Core::ScreenType kind)
{
    std::map<int, int> orders;
    if (kind == Core::ScreenType::Popup) {
        for (const auto& entry : config.popupOverrideSortOrders)
            orders.emplace(entry.Popup, entry.SortOrder);
    } else {
        for (const auto& entry : config.flyoutOverrideSortOrders)
            orders.emplace(entry.Flyout, entry.SortOrder);
    }
    return orders;
}

}  // namespace

bool SortOrders::hasConfig() const
{
    if (!m_config)
        Engine::Log::error("There is not screen type sort order config provided for {0}!", m_owner);
    return m_config;
}

int SortOrders::Screen() const { return hasConfig() ? m_config->screenSortOrder : 0; }
int SortOrders::NavigationBar() const { return hasConfig() ? m_config->navbarSortOrder : 0; }

int SortOrders::Overlay(Core::ScreenType kind, int id, const std::vector<Open>& popups,
                        const std::vector<Open>& flyouts) const
{
    if (!hasConfig())
        return 0;
    const std::map<int, int> own = ownOrders(*m_config, kind);
    // An order of its own is returned as configured, without regard to the band or to what is
    // open.
    if (const auto found = own.find(id); found != own.end())
        return found->second;
    const RangeSortOrder& band = m_config->overlaySortOrders;
    int order = band.MinSortOrder;
    bool alone = true;
    for (const auto* list : {&popups, &flyouts}) {
        // Each list is checked against the overrides of its own kind, since a popup and a flyout
        // may have the same number as identifier.
        const std::map<int, int> exempt =
            ownOrders(*m_config, list == &popups ? Core::ScreenType::Popup : Core::ScreenType::Flyout);
        for (const Open& open : *list) {
            if (exempt.contains(open.id))
                continue;
            // Gaps are not filled: with a band from 100 to 110 and canvases open at 100 and 103,
            // the next one gets 104.
            order = std::max(order, open.canvas->order() + 1);
            alone = false;
        }
    }
    // The last order of the band may still be given; one beyond it throws. With no counted canvas
    // open, the band's start is returned without a look at its end.
    if (alone || order <= band.MaxSortOrder)
        return order;
    const QString name = Engine::enumName(kind);
    Engine::Log::error(Engine::filled(QStringLiteral("Specify more orders for {0}"), name));
    throw Engine::Error(Engine::filled(
        QStringLiteral("Failed to instantiate a {0} (id:{1}) due to limit of sort orders reached"), name, id));
}

void SortOrders::CloseGaps(const std::vector<Open>& popups, const std::vector<Open>& flyouts) const
{
    if (!hasConfig())
        return;
    std::vector<Engine::Canvas*> canvases;
    // Flyouts go in first, and the sort is stable, so of two canvases with equal orders the popup
    // ends up above the flyout.
    for (const auto* list : {&flyouts, &popups}) {
        const std::map<int, int> exempt =
            ownOrders(*m_config, list == &popups ? Core::ScreenType::Popup : Core::ScreenType::Flyout);
        for (const Open& open : *list) {
            if (!exempt.contains(open.id))
                canvases.push_back(open.canvas);
        }
    }
    std::stable_sort(canvases.begin(), canvases.end(), [](auto* a, auto* b) { return a->order() < b->order(); });
    const RangeSortOrder& band = m_config->overlaySortOrders;
    int order = band.MinSortOrder;
    // Orders 100, 103 and 107 become 100, 101 and 102. Canvases that exceed the band share its
    // last order, and a band whose end lies below its start puts all of them at the start.
    for (Engine::Canvas* canvas : canvases)
        canvas->setOrder(std::min(order++, std::max(band.MinSortOrder, band.MaxSortOrder)));
}

}  // namespace UI
