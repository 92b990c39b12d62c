/*
 * Shows a tab's rows in a pooled list and reports how it is scrolled. Opening the tab notes the
 * scroll position and calls load, through which a derived tab reaches showRows or showFailed. Once
 * rows are shown, onScrolled turns each movement into a position, with 1 as the top, and a change
 * that moves the pinned part and goes out by OnScrolledY. Closing ends the subscriptions and the
 * listening.
 */
#include "market/messages/messages_tab.h"

#include "ui/lists/pool/row_stack.h"

namespace Market {
namespace {

struct MessagePoolData : UI::IPoolDataD {
    std::function<void(Engine::Behaviour* row)> Fill;
};

}  // namespace

void MessagesTab::onCreated()
{
    Tab::onCreated();
    list->objectPool->SetPoolElement(rowTemplate, 1);
}

void MessagesTab::OnTabOpen()
{
    Tab::OnTabOpen();
    // A list that fits its view has no position: it is at its top.
    const bool isScrolled = ScrollRect()->content->anchoredPosition().y() > 0;
    currentScrollValue = initialVerticalPosition = isScrolled ? ScrollRect()->verticalNormalizedPosition() : 1;
    load();
}

void MessagesTab::OnTabClose()
{
    Disposables().dispose();
    ScrollRect()->onValueChanged.remove({this, &MessagesTab::onScrolled});
}

void MessagesTab::ScrollUp()
{
    ScrollRect()->setVerticalNormalizedPosition(initialVerticalPosition);
    ScrollRect()->onValueChanged.add({this, &MessagesTab::onScrolled});
}

void MessagesTab::showRows(const std::vector<Row>& rows)
{
    list->loader->setActive(false);
    list->loadFailed->Hide();
    list->emptyList->setActive(rows.empty());
    list->objectPool->Clear();

    // Subtracting the negative offset adds it: below a title 100 high the rows begin at 100 + 30 +
    // 570 = 700.
    const double top = list->titleTransform->rectSize().height() + HEIGHT_OFFSET - TOP_LIST_ELEMENT_OFFSET;
    UI::RowStack<MessagePoolData> stack(top);
    for (const Row& row : rows)
        stack.Add(row.Height, HEIGHT_OFFSET).Fill = row.Fill;
    list->objectPool->Setup(stack.Items(), [](Engine::Behaviour* row, const MessagePoolData& item) { item.Fill(row); });
    UI::addRoomBelow(*list->objectPool, BOTTOM_PADDING);

    // New rows begin at the top.
    initialVerticalPosition = 1;
    ScrollRect()->onValueChanged.add({this, &MessagesTab::onScrolled});
}

// In place of rows that have never come.
void MessagesTab::showFailed()
{
    // The loader goes off with the first rows, so a later failed request leaves the rows in place.
    if (!list->loader->isActive())
        return;
    list->loader->setActive(false);
    list->loadFailed->Show([this] { return load(); });
}

void MessagesTab::onScrolled(const QPointF& value)
{
    const Engine::Behaviour* const content = ScrollRect()->content;
    const double scrolled = content->anchoredPosition().y();
    // Content that has not moved up counts as the top, and a value below 0 counts as 0, so a pull
    // past either end gives no change of its own.
    const double position = scrolled > 0 ? std::max(value.y(), 0.0) : 1;
    // The new position is stored as the old one is read. Going from 0.5 to 0.4 gives -0.1 and the
    // place without the header; going back gives 0.1 and the place with it.
    const double delta = position - std::exchange(currentScrollValue, position);
    OnScrolledY(scrolled, delta, content->sizeDelta().height());
    if (delta != 0)
        setAnchors(delta > 0 ? TOP_OFFSET_PLAYER_POSITION_WITH_HEADER : TOP_OFFSET_PLAYER_POSITION_WITHOUT_HEADER);
}

void MessagesTab::setAnchors(double top)
{
    list->topPositionParent->setAnchoredPosition({list->topPositionParent->anchoredPosition().x(), top});
}

}  // namespace Market
