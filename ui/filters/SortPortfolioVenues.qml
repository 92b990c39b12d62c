import UI.Layouts
import UI

SortPortfolioVenuesPopup {
    closePopupButton: frame.closeButton
    clearSortsButton: frame.clearButton
    group: frame.group
    sortAscendingName: frame.nameUp
    sortDescendingName: frame.nameDown
    sortAscendingBySharesAmount: frame.sharesUp
    sortDescendingBySharesAmount: frame.sharesDown
    sortAscendingByValue: frame.valueUp
    sortDescendingByValue: frame.valueDown
    sortAscendingByProfit: profit.ascending
    sortDescendingByProfit: profit.descending
    sortAscendingByPurchaseDate: date.ascending
    sortDescendingByPurchaseDate: date.descending

    SortFrame {
        id: frame
        SortRow { id: profit; key: "sort_profit"; glyph: "trending-up" }
        SortRow { id: date; key: "sort_purchase_date"; glyph: "calendar" }
    }
}
