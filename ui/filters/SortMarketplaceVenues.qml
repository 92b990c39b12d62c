import UI.Layouts
import UI

SortMarketplaceVenuesPopup {
    closePopupButton: frame.closeButton
    clearSortsButton: frame.clearButton
    group: frame.group
    sortAscendingName: frame.nameUp
    sortDescendingName: frame.nameDown
    sortAscendingBySharesAmount: frame.sharesUp
    sortDescendingBySharesAmount: frame.sharesDown
    sortAscendingByValue: frame.valueUp
    sortDescendingByValue: frame.valueDown
    sortAscendingByBidPrice: bid.ascending
    sortDescendingByBidPrice: bid.descending
    sortAscendingByAuctionEnd: end.ascending
    sortDescendingByAuctionEnd: end.descending

    SortFrame {
        id: frame
        SortRow { id: bid; key: "sort_bid_price"; glyph: "gavel" }
        SortRow { id: end; key: "sort_auction_end"; glyph: "timer" }
    }
}
