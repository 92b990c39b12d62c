/*
 * Measures the children of a layout group and places them in a row, a column or a grid. Wishes
 * from an object and its components are merged by priority in wantedSize(), sizeOf() adds the size
 * a child has of its own, and the groups turn the results into slots for place(). The horizontal
 * axis is finished before the vertical one, as heights may depend on widths. For each child the
 * group remembers the size it assigned, to tell it from one set by others.
 */
#include "engine/ui/layout/groups.h"

#include "engine/ui/layout/layout_element.h"

#include <cmath>

namespace Engine {

void LayoutSize::layoutSizeChanged(const Behaviour* object)
{
    const Behaviour* const own = object->object();
    // The request goes to the parent, whose group shares out the room; without a parent nothing
    // happens.
    if (Behaviour* const parent = own ? own->parentObject() : nullptr)
        parent->requestLayout();
}

// Minimum, preferred and flexible are settled separately, and a negative value means no opinion. A
// higher priority replaces a lower one whatever the order, and equal ones give the larger value:
// 100 at priority 0 and 60 at priority 1 make 60, but both at priority 0 make 100.
AxisSize Group::wantedSize(const Behaviour* object, Axis axis, int leastPriority)
{
    AxisSize wanted;
    AxisSize priorities;
    const auto take = [&](const Behaviour* part) {
        const auto* const source = dynamic_cast<const LayoutSize*>(part);
        if (!source || !part->isOn() || source->layoutPriority() < leastPriority)
            return;
        const AxisSize said = source->layoutSize(axis);
        const qreal priority = source->layoutPriority();
        for (qreal AxisSize::*value : {&AxisSize::min, &AxisSize::preferred, &AxisSize::flexible}) {
            if (said.*value < 0 || priority < priorities.*value)
                continue;
            wanted.*value = priority > priorities.*value ? said.*value : std::max(wanted.*value, said.*value);
            priorities.*value = priority;
        }
    };
    take(object);
    for (const Behaviour* component : object->components())
        take(component);
    if (wanted.preferred >= 0)
        wanted.preferred = std::max(wanted.preferred, wanted.min);
    return wanted;
}

void Group::onEnabled()
{
    Behaviour::onEnabled();
    requestLayout();
}

// Children left out here take neither a slot nor a gap.
std::vector<Behaviour*> Group::members() const
{
    std::vector<Behaviour*> all;
    for (Behaviour* child : object()->childObjects()) {
        const auto* const element = child->get<LayoutElement>();
        if (child->isActive() && !(element && element->isOn() && element->ignoresLayout()))
            all.push_back(child);
    }
    return all;
}

// Keeps a child's own size apart from the one the group gave it. If a child of width 200 is placed
// at 150, its own width stays 200; if code then sets 180, that differs from the assigned 150 and
// becomes the new own width.
Group::Given& Group::given(Behaviour* child) const
{
    // Must be asked first, because the next line adds a missing entry.
    const bool known = m_given.contains(child);
    Given& given = m_given[child];
    if (!known)
        QObject::connect(child, &QObject::destroyed, this, [this, child] { m_given.remove(child); });
    // Whatever is not from the group was set by the layout or code.
    const auto other = [](qreal a, qreal b) { return std::abs(a - b) > 0.001; };
    if (!known || other(child->width(), given.assigned.width()))
        given.own.setWidth(child->width());
    if (!known || other(child->height(), given.assigned.height()))
        given.own.setHeight(child->height());
    given.assigned = child->size();
    return given;
}

qreal Group::ownLength(Behaviour* child, Axis axis) const
{
    const QSizeF own = given(child).own;
    return axis == Axis::Horizontal ? own.width() : own.height();
}

// A child's own size becomes both minimum and preferred size, unless a source of priority 1 or
// more names a preferred one. With an own width of 100, a wish of 64 at priority 0 gives 100,
// while a wish of 80 at priority 1 gives 80.
AxisSize Group::sizeOf(Behaviour* child, Axis axis) const
{
    AxisSize size = wantedSize(child, axis);
    // A size of its own does not shrink.
    if (const qreal own = ownLength(child, axis); own > 0 && wantedSize(child, axis, 1).preferred < 0)
        size.preferred = size.min = own;
    // Values nobody named are negative until here; the sums of the groups need them at zero or
    // more.
    size.min = std::max(size.min, 0.0);
    size.preferred = std::max(size.preferred, size.min);
    size.flexible = std::max(size.flexible, 0.0);
    return size;
}

// The start is counted from the left or from the top, but rectangles have y growing upwards: in a
// height of 500, a start of 20 and a length of 100 give y = 380.
void Group::place(Behaviour* child, Axis axis, qreal from, qreal length) const
{
    Given& mine = given(child);
    RectPlace place = child->place();
    const QSizeF outer = object()->size();
    QRectF rect = place.rectIn(outer);
    if (axis == Axis::Horizontal) {
        // Setting x keeps the right edge and so changes the width, which is why the width is set
        // after it.
        rect.setX(from);
        rect.setWidth(length);
    } else {
        rect.setY(outer.height() - from - length);
        rect.setHeight(length);
    }
    place.anchorMin = place.anchorMax = QPointF(0, 1);
    place.setRectIn(outer, rect);
    if (place != child->place())
        child->setPlace(place);
    // Without this note given() would take the group's own placing for a size set by others.
    mine.assigned = child->size();
}

qreal Group::room(Axis axis) const
{
    const QSizeF size = object()->size();
    return std::max(0.0, (axis == Axis::Horizontal ? size.width() : size.height()) - paddings(axis));
}

void Group::layoutChildren()
{
    Behaviour* const target = object();
    for (const Axis axis : {Axis::Horizontal, Axis::Vertical}) {
        if (axis == Axis::Horizontal ? m_fitWidth : m_fitHeight) {
            // The object is fitted to its content before the children are arranged in it. The
            // difference is added because the delta need not equal the size: at a delta of -20 and
            // a width of 280, a wish for 300 makes the delta 0.
            const qreal wanted = std::max(0.0, wantedSize(target, axis).preferred);
            QSizeF size = target->sizeDelta();
            if (axis == Axis::Horizontal)
                size.rwidth() += wanted - target->width();
            else
                size.rheight() += wanted - target->height();
            if (size != target->sizeDelta())
                target->setSizeDelta(size);
        }
        arrange(axis);
    }
}

// --- One after the other

AxisSize LinearGroup::childSize(Behaviour* child, Axis axis) const
{
    AxisSize size = sizeOf(child, axis);
    // On an axis that the group does not control the present size is fixed, so such a child never
    // shrinks.
    if (!m_control[std::size_t(axis)]) {
        const qreal own = axis == Axis::Horizontal ? child->width() : child->height();
        size = {own, own, 0};
    }
    // Unless told otherwise, a child stretches only across the direction, and only without a size
    // of its own.
    if (m_expand[std::size_t(axis)].value_or(axis != m_direction && ownLength(child, axis) <= 0))
        size.flexible = std::max(size.flexible, 1.0);
    return size;
}

AxisSize LinearGroup::layoutSize(Axis axis) const
{
    // The widths are really assigned here, so that children whose height follows from their width
    // answer for the right one.
    if (axis == Axis::Vertical)
        arrange(Axis::Horizontal);
    AxisSize total{0, 0, 0};
    const auto all = members();
    for (Behaviour* child : all) {
        const AxisSize size = childSize(child, axis);
        for (qreal AxisSize::*value : {&AxisSize::min, &AxisSize::preferred, &AxisSize::flexible})
            total.*value = axis == m_direction ? total.*value + size.*value : std::max(total.*value, size.*value);
    }
    // Along the direction sizes add up, across it the largest counts. Three children 100 high with
    // a spacing of 10 and paddings of 20 in all need 300 + 20 + 20 = 340.
    const qreal gaps = axis == m_direction && !all.empty() ? m_spacing * qreal(all.size() - 1) : 0;
    total.min += gaps + paddings(axis);
    total.preferred += gaps + paddings(axis);
    // The room is shared by those who want it, not by every group.
    total.flexible = -1;
    return total;
}

void LinearGroup::arrange(Axis axis) const
{
    auto all = members();
    if (m_reversed)
        std::reverse(all.begin(), all.end());
    const qreal space = room(axis);
    const bool control = m_control[std::size_t(axis)];
    if (axis != m_direction) {
        for (Behaviour* child : all) {
            const AxisSize size = childSize(child, axis);
            // The inner maximum keeps the upper bound from falling below the lower, which clamp
            // requires. With a minimum of 50 and a preferred size of 200, a space of 300 gives
            // 200, or 300 if flexible; a space of 30 gives 50, which sticks out.
            qreal length = std::clamp(space, size.min, std::max(size.min, size.flexible > 0 ? space : size.preferred));
            if (!control)
                length = axis == Axis::Horizontal ? child->width() : child->height();
            place(child, axis, begin(axis) + (space - length) * alignment(axis), length);
        }
        return;
    }
    AxisSize total{0, 0, 0};
    std::vector<AxisSize> sizes;
    for (Behaviour* child : all) {
        const AxisSize size = childSize(child, axis);
        sizes.push_back(size);
        total.min += size.min;
        total.preferred += size.preferred;
        total.flexible += size.flexible;
    }
    // What is left for the children after the gaps. If two of them have minimum 50 and preferred
    // 100, a free length of 150 shrinks them by half, to 75 each.
    const qreal free = space - (all.empty() ? 0 : m_spacing * qreal(all.size() - 1));
    // Too little room: all shrink alike towards their smallest sizes.
    const qreal shrink =
        total.preferred > total.min ? std::clamp((free - total.min) / (total.preferred - total.min), 0.0, 1.0) : 1;
    // Spare room goes out by flexible shares: 100 left among shares of 1 and 3 adds 25 and 75.
    const qreal left = std::max(0.0, free - total.preferred);
    // Alignment moves the whole row only when nobody is flexible, as otherwise the spare room is
    // used up.
    qreal at = begin(axis) + (total.flexible > 0 ? 0 : (free - std::min(free, total.preferred)) * alignment(axis));
    for (std::size_t i = 0; i < all.size(); ++i) {
        const AxisSize& size = sizes[i];
        qreal slot = size.min + (size.preferred - size.min) * shrink;
        if (total.flexible > 0)
            slot += left * size.flexible / total.flexible;
        // A child that is not controlled keeps its size and is aligned within its slot.
        const qreal length = control ? slot : size.preferred;
        place(all[i], axis, at + (slot - length) * alignment(axis), length);
        at += slot + m_spacing;
    }
}

// --- Grid

QSize GridGroup::cells(int count) const
{
    // The division rounds up: 7 children in 3 columns need 3 rows.
    if (m_constraint == FixedColumnCount)
        return {m_constraintCount, (count + m_constraintCount - 1) / m_constraintCount};
    if (m_constraint == FixedRowCount)
        return {(count + m_constraintCount - 1) / m_constraintCount, m_constraintCount};
    const qreal step = m_cellSize.width() + m_spacing.width();
    // The last column has no gap after it, so one spacing is added to the room: 320 with cells of
    // 100 and gaps of 10 gives 330 / 110 = 3 columns. The small extra keeps rounding from losing
    // one.
    const int columns = step > 0 ? std::max(1, int((room(Axis::Horizontal) + m_spacing.width() + 0.001) / step)) : 1;
    return {columns, (count + columns - 1) / columns};
}

qreal GridGroup::cellWidth(int columns) const
{
    // Three columns in a room of 350 with gaps of 10 get 360 / 3 - 10 = 110 each.
    const qreal filling = (room(Axis::Horizontal) + m_spacing.width()) / columns - m_spacing.width();
    return m_expandWidth ? std::max(filling, m_cellSize.width()) : m_cellSize.width();
}

AxisSize GridGroup::layoutSize(Axis axis) const
{
    const QSize grid = cells(int(members().size()));
    const auto length = [&](int count) {
        const bool across = axis == Axis::Horizontal;
        const qreal cell = across ? m_cellSize.width() : m_cellSize.height();
        const qreal gap = across ? m_spacing.width() : m_spacing.height();
        // There is one gap fewer than cells; the maximum covers an empty grid, where this would be
        // negative.
        return paddings(axis) + std::max(0.0, count * (cell + gap) - gap);
    };
    if (axis == Axis::Vertical)
        return {length(grid.height()), length(grid.height()), -1};
    const int count = int(members().size());
    // A free grid takes what it gets; it would like to be about square.
    const int wished = m_constraint == Flexible ? int(std::ceil(std::sqrt(count))) : grid.width();
    // A free grid needs room for one cell only, but with 7 children it prefers 3 columns.
    return {length(m_constraint == Flexible ? std::min(count, 1) : grid.width()), length(wished), -1};
}

void GridGroup::arrange(Axis axis) const
{
    const auto all = members();
    const int count = int(all.size());
    if (!count)
        return;
    const QSize grid = cells(count);
    const bool across = axis == Axis::Horizontal;
    const qreal cell = across ? cellWidth(grid.width()) : m_cellSize.height();
    const qreal step = cell + (across ? m_spacing.width() : m_spacing.height());
    const int used = across ? std::min(grid.width(), count) : grid.height();
    // The gap after the last cell is taken off before aligning. Two children in three columns,
    // with cells of 100, gaps of 10 and a room of 320, fill 210 and start 55 further in when
    // centred.
    const qreal start = begin(axis) + (room(axis) - (used * step - (step - cell))) * alignment(axis);
    // Cells fill row by row: with 3 columns, index 4 lands in column 1 of row 1, both counted from
    // zero.
    for (int i = 0; i < count; ++i)
        place(all[std::size_t(i)], axis, start + step * (across ? i % grid.width() : i / grid.width()), cell);
}

}  // namespace Engine
