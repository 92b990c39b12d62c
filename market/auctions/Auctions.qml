import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

// The list of auctions. Its host places the buttons for sorting and filtering.
AuctionList {
    objectPool: rows.list
    auctionElement: AuctionRow {}
    noAuctions: nothing
    loadFailed: failed
    loadingIndicator: loader
    scrollUpButton: up

    RowList { id: rows; objectName: "auctions"; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "36,0"; offsetMax: "-36,0" }
    Node { stretch: true; components: ListLoadingIndicator { id: loader } }
    NothingHere { id: nothing; glyph: "gavel"; titleKey: "auctions_empty_title"; textKey: "auctions_empty_text" }
    LoadFailed { id: failed }
    ScrollUpButton { id: up }
}
