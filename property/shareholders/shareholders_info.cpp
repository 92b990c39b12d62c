#include "property/shareholders/shareholders_info.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "ui/lists/pool/row_stack.h"

namespace UI::New {

void ShareholdersInfo::onCreated()
{
    constexpr int ROWS_IN_VIEW = 8;
    CardSection::onCreated();
    expandButton->setInteractable(false);
    pool->SetPoolElement(shareholderRecord, ROWS_IN_VIEW);
}

void ShareholdersInfo::Initialize(Payload payload)
{
    title->SetKey(payload.TitleKey);
    countText->setText(QString::number(payload.ShareholdersData.size()));
    setActive(true);
    std::ranges::stable_sort(payload.ShareholdersData, std::greater(), &Models::Portfolio::ShareHolder::Shares);
    makeRows(payload);
    if (!std::exchange(wasOpened, true))
        setExpanded(true);
    else if (IsExpanded())
        showRows();
}

void ShareholdersInfo::makeRows(const Payload& payload)
{
    using Config::UI::ColorStyleID;
    const auto stripes = payload.Venue.hasPremiumRows()
                             ? std::array{ColorStyleID::PremiumBackground02, ColorStyleID::PremiumBackground}
                             : std::array{ColorStyleID::BgLayer01, ColorStyleID::BgLayer02};
    const QString playerId = service<Services::IPlayerService>()->CurrentPlayerID();
    const double rowHeight = ObjectPool::Dynamic::rowHeightOf(shareholderRecord);
    ObjectPool::Dynamic::RowStack<PoolData> rows(TOP_OFFSET);
    for (const Models::Portfolio::ShareHolder& holder : payload.ShareholdersData) {
        const ColorStyleID stripe = stripes[rows.count() % 2];
        rows.add(rowHeight, 0).Row = {payload.Venue, holder, holder.Player.ID == playerId, stripe};
    }
    shownRows = rows.items();

    const qsizetype count = payload.ShareholdersData.size();
    const bool scrolls = count > ROWS_WITHOUT_SCROLLING;
    listElement->setPreferredHeight((scrolls ? EXPANDED_SIZE : double(count) * rowHeight + MIN_SIZE) - HEAD_HEIGHT);
    // A short list leaves every drag to the card.
    pool->ScrollRectElement()->setOn(scrolls);
    captions->setActive(count > 0);
    nobody->setActive(count == 0);
}

void ShareholdersInfo::onExpanded()
{
    expandButton->setInteractable(true);
    showRows();
}

void ShareholdersInfo::showRows()
{
    if (shownRows.empty())
        return pool->Clear();
    if (pool->Refill({shownRows.begin(), shownRows.end()}))
        return;
    pool->Setup(shownRows, [this](Engine::Behaviour* row, const PoolData& item) {
        row->get<Widget::ShareholdersExpander::ShareholderRecord>()->Init(item.Row, CTS().token());
    });
}

}  // namespace UI::New
