/*
 * Shows the holders of a venue as pooled rows, sorted by shares. Initialize sorts its copy of the
 * data, has makeRows build the row items and size the list, and then opens the section or redraws
 * it if it is already open. A closed section only keeps the items in shownRows, and onExpanded
 * draws them later.
 */
#include "property/shareholders/shareholders_info.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "ui/lists/pool/row_stack.h"

namespace Property {

void ShareholdersInfo::onCreated()
{
    constexpr int ROWS_IN_VIEW = 8;
    CardSection::onCreated();
    // Stays off until onExpanded has run for the first time.
    expandButton->setInteractable(false);
    pool->SetPoolElement(shareholderRecord, ROWS_IN_VIEW);
}

void ShareholdersInfo::Initialize(Payload payload)
{
    title->SetKey(payload.TitleKey);
    countText->setText(QString::number(payload.ShareholdersData.size()));
    setActive(true);
    // Being stable, the sort leaves holders with equal shares in the order they came in.
    std::ranges::stable_sort(payload.ShareholdersData, std::greater(), &Game::Portfolio::ShareHolder::Shares);
    makeRows(payload);
    // The exchange gives the old value, so only the first call expands the section; its rows are
    // drawn by onExpanded.
    if (!std::exchange(wasOpened, true))
        setExpanded(true);
    else if (IsExpanded())
        showRows();
}

void ShareholdersInfo::makeRows(const Payload& payload)
{
    using Core::ColorStyleID;
    const auto stripes = payload.Venue.HasPremiumRows()
                             ? std::array{ColorStyleID::PremiumBackground02, ColorStyleID::PremiumBackground}
                             : std::array{ColorStyleID::BgLayer01, ColorStyleID::BgLayer02};
    const QString playerId = service<Game::IPlayerService>()->CurrentPlayerID();
    const double rowHeight = UI::rowHeightOf(shareholderRecord);
    UI::RowStack<PoolData> rows(TOP_OFFSET);
    for (const Game::Portfolio::ShareHolder& holder : payload.ShareholdersData) {
        // Count is read before the row is added, so the first row takes stripe 0, the second
        // stripe 1, the third stripe 0 again.
        const ColorStyleID stripe = stripes[rows.Count() % 2];
        rows.Add(rowHeight, 0).Row = {payload.Venue, holder, holder.Player.ID == playerId, stripe};
    }
    shownRows = rows.Items();

    const qsizetype count = payload.ShareholdersData.size();
    const bool scrolls = count > ROWS_WITHOUT_SCROLLING;
    // With rows 100 high, 3 holders ask for 3 * 100 + 250 = 550 less the head; from 7 holders on
    // the height is fixed at 1113 less the head and the list scrolls.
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
    // Setup, which binds each item to its row, is needed only when Refill returns false.
    if (pool->Refill({shownRows.begin(), shownRows.end()}))
        return;
    pool->Setup(shownRows, [this](Engine::Behaviour* row, const PoolData& item) {
        row->get<ShareholderRecord>()->Init(item.Row, CTS().token());
    });
}

}  // namespace Property
