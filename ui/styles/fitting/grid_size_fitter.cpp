/*
 * Works out the cell size and total size of a grid from the room, the item count and the grid's
 * fixed number of columns or rows. Each request only queues recalculate() for the end of the
 * frame. That run writes the object's size, the preferred size and the cell size, and then calls
 * OnRecalculated.
 */
#include "ui/styles/fitting/grid_size_fitter.h"

#include "engine/async/main_loop.h"
#include "engine/ui/layout/canvas.h"
#include "ui/styles/fitting/rect_size.h"

#include <cmath>

namespace UI {

void GridSizeFitter::onStarted()
{
    Behaviour::onStarted();
    SetGridAndCellSizes();
}

void GridSizeFitter::SetItemsCount(int count)
{
    itemsCount = count;
    SetGridAndCellSizes();
}

void GridSizeFitter::SetGridAndCellSizes()
{
    // Nothing is measured yet when this returns; OnRecalculated tells when the new sizes can be
    // read.
    Engine::MainLoop::instance().atEndOfFrame(Engine::guard(this, [this] { recalculate(); }));
}

void GridSizeFitter::recalculate()
{
    auto* const grid = get<Engine::GridGroup>();
    auto* const element = get<Engine::LayoutElement>();
    const Behaviour* const around = useRoot ? root() : object()->parentObject();
    if (!grid || !element || !around || !item)
        return;
    // What lies above the canvases is measured in pixels of the window, the grid in units of the layout.
    const QSizeF room = useRoot && getAbove<Engine::Canvas>() ? Engine::Canvas::rootSize() : around->rectSize();
    const QSizeF itemSize = item->rectSize();
    // An item without height counts as square, which avoids a division by zero.
    const qreal ratio = itemSize.height() > 0 ? itemSize.width() / itemSize.height() : 1;
    const int lines = grid->constraintCount();
    // Lines in the other direction, the last one perhaps only part filled: 7 items in 3 columns
    // need 3 rows.
    const int across = int(std::ceil(double(itemsCount) / lines));
    const QSizeF spacing = grid->spacing();
    QSizeF cell(0, 0);
    QSizeF size(0, 0);
    if (grid->constraint() == Engine::GridGroup::FixedColumnCount) {
        qreal width = toggleConstraint ? std::min(room.width(), qreal(widthConstraint)) : room.width();
        width -= totalMargins;
        cell.setWidth((width - grid->paddingLeft() - grid->paddingRight() - spacing.width() * lines) / lines);
        cell.setHeight(keepCellAspectRatio ? cell.width() / ratio : itemSize.height());
        size = QSizeF(width, cell.height() * across + spacing.height() * (across - 1));
    } else if (grid->constraint() == Engine::GridGroup::FixedRowCount) {
        const qreal height = toggleConstraint ? std::min(room.height(), qreal(heightConstraint)) : room.height();
        cell.setHeight((height - grid->paddingTop() - grid->paddingBottom() - spacing.height() * lines) / lines);
        cell.setWidth(keepCellAspectRatio ? ratio * cell.height() : itemSize.width());
        size = QSizeF(cell.width() * across + spacing.width() * (across - 1), height);
    }
    // Without items the sum is one spacing below nothing.
    size = size.expandedTo(QSizeF(0, 0));
    // An empty grid must arrive here as 0: setRectSize() leaves a negative length as it is, so the
    // grid would keep its old one.
    setRectSize(object(), size);
    element->setPreferredWidth(size.width());
    element->setPreferredHeight(size.height());
    grid->setCellSize(cell);
    if (OnRecalculated)
        OnRecalculated();
}

}  // namespace UI
