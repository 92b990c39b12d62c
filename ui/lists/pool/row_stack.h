#pragma once
#include "ui/lists/pool/custom_object_pool_d.h"

namespace UI {

// Lays out the items of a list, each below the one before:
//
//     RowStack<VenueItem> rows(TOP_PADDING);
//     for (const Venue& venue : venues)
//         rows.Add(rowHeightOf(rowTemplate), GAP).Venue = venue;
//     list->Setup(rows.Items(), fill);
template <class Item>
class RowStack {
public:
    using List = std::vector<std::shared_ptr<Item>>;

    // The first row begins so far below the upper end of the content.
    explicit RowStack(double top = 0) : m_next(top) {}

    // With its id, height and position; the rest is the caller's.
    Item& Add(double height, double gapBelow)
    {
        const auto item = std::make_shared<Item>();
        item->PoolElementId = QString::number(Count());
        item->PrefabHeight = height;
        item->PrefabVerticalPosition = -m_next;
        m_next += height + gapBelow;
        return *m_items.emplace_back(item);
    }
    int Count() const { return int(m_items.size()); }
    const List& Items() const { return m_items; }

private:
    List m_items;
    double m_next;
};

inline double rowHeightOf(const Engine::Template& row)
{
    return Engine::Scene::instance().sample(row)->sizeDelta().height();
}

// After Setup(): lets the last row scroll clear of what lies over the end of the list.
inline void addRoomBelow(CustomObjectPoolD& list, double room)
{
    Engine::Behaviour* const content = list.ScrollRectElement()->content;
    content->setSizeDelta(content->sizeDelta() + QSizeF(0, room));
}

// After Setup(), which shows the top: back to where the player was, as far down as the list still reaches.
inline void returnTo(CustomObjectPoolD& list, double scrolled)
{
    auto* const scroll = list.ScrollRectElement();
    const double end = std::max(0.0, scroll->content->sizeDelta().height() - scroll->rectSize().height());
    scroll->content->setAnchoredPosition({scroll->content->anchoredPosition().x(), std::clamp(scrolled, 0.0, end)});
    // To the scroll view nothing may have moved, but the rows were made for the top.
    scroll->onValueChanged(scroll->normalizedPosition());
}

}  // namespace UI
