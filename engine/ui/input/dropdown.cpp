/*
 * Shows the chosen text in a field and, while open, a scrolled list made of a few rows that are
 * used again and again. The first row has to exist before the list is placed, because its height
 * is the measure for everything else. Scrolling, new options and a new value all end in
 * fillRows(), which deals the options in sight out to the rows.
 */
#include "engine/ui/input/dropdown.h"

#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "engine/ui/layout/canvas.h"
#include "engine/ui/layout/window_room.h"
#include "engine/ui/motion/timeline.h"

namespace Engine {

void Dropdown::onCreated()
{
    Control::onCreated();
    if (list)
        list->setActive(false);
    if (scroll)
        scroll->onValueChanged.add([this](const QPointF&) { fillRows(); });
    showValue();
}

void Dropdown::onDisabled()
{
    Control::onDisabled();
    close();
}

void Dropdown::setOptions(const QStringList& options)
{
    m_options = options;
    // An index past the new end is given up, and listeners hear of it: value 4 with three options
    // becomes -1.
    if (m_value >= options.size())
        setValue(-1);
    showValue();
    if (m_open) {
        placeList();
        fillRows();
    }
}

void Dropdown::change(int index, bool tell)
{
    // A layout may give the value before the options.
    const int now = index < 0 || (isCreated() && index >= m_options.size()) ? -1 : index;
    if (now == m_value)
        return;
    // Stored and shown before the event, so that listeners find the new state.
    m_value = now;
    showValue();
    if (tell)
        onValueChanged.raise(now);
}

void Dropdown::showValue()
{
    if (!isCreated())
        return;
    if (label) {
        label->setMarkup(false);
        label->setText(chosen());
    }
    if (placeholder)
        placeholder->setActive(m_value < 0);
    if (m_open)
        fillRows();
}

void Dropdown::onPointerClick(const PointerEvent& event)
{
    // A tap in the list is not for the field.
    if (!isUsable() || (list && event.over && (event.over == list || list->isAncestorOf(event.over))))
        return;
    m_open ? close() : open();
}

void Dropdown::onFocusLost() { close(); }

void Dropdown::turnArrow(double degrees) const
{
    if (arrow)
        Tween::rotation(arrow, degrees, 0.16).start();
}

void Dropdown::open()
{
    if (m_open || m_options.isEmpty() || !list || !scroll || !scroll->content || !isLive())
        return;
    Input::instance().setFocus(object());
    m_open = true;
    list->setActive(true);
    turnArrow(180);
    // Rows stay from one opening to the next; only the first opening has to make one here.
    if (m_rows.empty() && !addRow())
        return;
    placeList();
    // The chosen one in the middle.
    const double above = (std::max(0, m_value) + 0.5) * m_rowHeight - scroll->height() / 2;
    // At least 1, so that a list that fits does not divide by zero. With 20 rows of 80 in a view
    // of 480, value 10 gives 600 / 1120, and value 0 is clamped to the top.
    const double hidden = std::max(1.0, m_options.size() * m_rowHeight - scroll->height());
    scroll->setVerticalNormalizedPosition(1 - std::clamp(above / hidden, 0.0, 1.0));
    fillRows();
}

void Dropdown::close()
{
    // Cleared first, so a call that comes back through onFocusLost() finds nothing to close.
    if (!std::exchange(m_open, false))
        return;
    if (list)
        list->setActive(false);
    turnArrow(0);
    if (Input::instance().focus() == object())
        Input::instance().setFocus(nullptr);
}

void Dropdown::placeList()
{
    const double frame = std::max(0.0, list->height() - scroll->height());
    const double height = std::min(rowsThatFit(frame), int(m_options.size())) * m_rowHeight + frame;
    // Below the field, or above it where the room ends.
    const Behaviour* const field = object();
    // The list's lower edge, from the field's pivot: with pivot 0.5, height 100, gap 12 and a list
    // of 340 it is -50 - 12 - 340 = -402.
    const double lowest = -field->pivot().y() * field->height() - m_gap - height;
    const bool below = !window() || field->toScreen(QPointF(0, lowest)).y() >= roomInWindow().y();
    RectPlace place = list->place();
    place.anchorMin.setY(below ? 0 : 1);
    place.anchorMax.setY(below ? 0 : 1);
    place.offsetMin.setY(below ? -m_gap - height : m_gap);
    place.offsetMax.setY(below ? -m_gap : m_gap + height);
    list->setPlace(place);
    // As high as all options together, though few rows exist, so that the scroll range is right.
    scroll->content->setSizeDelta(QSizeF(scroll->content->sizeDelta().width(), m_options.size() * m_rowHeight));
}

int Dropdown::rowsThatFit(double frame) const
{
    constexpr int FEWEST = 3;
    if (!keepsAbove || !keepsAbove->isLive())
        return m_visibleRows;
    const double scale = Canvas::scaleFactor();
    const double lowest = keepsAbove->toScreen(QPointF(0, (1 - keepsAbove->pivot().y()) * keepsAbove->height())).y();
    const double field = object()->toScreen(QPointF(0, -object()->pivot().y() * object()->height())).y();
    // One gap lies above the list and one beneath it. From 900 down to 300 at scale 1.5 is 400;
    // less 24 and a frame of 20, that holds four rows of 80.
    const double room = (field - lowest) / scale - 2 * m_gap - frame;
    // The upper bound is never below the lower one, which clamp requires.
    return std::clamp(int(room / m_rowHeight), FEWEST, std::max(FEWEST, m_visibleRows));
}

bool Dropdown::addRow()
{
    auto* const made = Scene::instance().copy<DropdownRow>(Template(row), scroll->content);
    if (!made)
        return false;
    made->onClick.add([this, made] {
        // Read at the click, since a row changes its index as the list scrolls.
        const int chosen = made->index;
        close();
        setValue(chosen);
    });
    m_rows.push_back(made);
    // Never zero, as other methods divide by it.
    m_rowHeight = std::max(1.0, made->height());
    return true;
}

void Dropdown::fillRows()
{
    if (!m_open || m_rows.empty())
        return;
    // One more than fills the view, for when the top row is partly scrolled out: 480 / 80 + 1 = 7.
    const std::size_t needed =
        std::min(std::size_t(m_options.size()), std::size_t(std::ceil(scroll->height() / m_rowHeight)) + 1);
    while (m_rows.size() < needed && addRow()) {
    }
    const int first = std::clamp(int(scroll->content->anchoredPosition().y() / m_rowHeight), 0,
                                 std::max(0, int(m_options.size()) - int(needed)));
    for (std::size_t i = 0; i < m_rows.size(); ++i) {
        DropdownRow* const shown = m_rows[i];
        shown->setActive(i < needed);
        if (i >= needed)
            continue;
        // A row keeps its text while it stays in sight.
        const int count = int(needed);
        // Row i takes the index in sight that leaves remainder i. With seven rows and first 3, row
        // 3 shows 3 and row 0 shows 7; at first 4 only row 3 moves, to 10.
        const int index = first + (int(i) - first % count + count) % count;
        shown->index = index;
        shown->setPosition(QPointF(0, index * m_rowHeight));
        if (shown->label) {
            shown->label->setMarkup(false);
            if (shown->label->text() != m_options[index])
                shown->label->setText(m_options[index]);
        }
        if (shown->mark)
            shown->mark->setActive(index == m_value);
    }
}

}  // namespace Engine
