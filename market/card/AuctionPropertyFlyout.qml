import Market.Layouts
import Property.Layouts
import Engine.Ui
import Market
import Platform
import UI

AuctionPropertyFlyout {
    propertyInfo: about
    ownedSharesInfo: worth
    auctionInfo: bid
    biddersInfo: bidders
    components: [
        FlyoutAudioListener {},
        InputFieldMover { rectTransformToShow: bid; emptyBottomSpace: keyboardRoom; scrollRect: frame.list }
    ]

    CardFrame {
        id: frame
        PropertyBlock { id: about; sharesKey: "auction_shares_on_sale" }
        SharesValueSection { id: worth }
        BidSection { id: bid }
        BiddersSection { id: bidders }
        Node { components: LayoutElement { id: keyboardRoom; preferredHeight: 0 } }
    }
}
