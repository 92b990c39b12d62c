import Market.Layouts
import Property.Layouts
import Engine.Ui
import Market
import UI

BiddersInfo {
    active: false
    biddersParent: rows
    noBids: nobody
    bidderElement: BidderRow {}
    components: VerticalGroup { padding: 36; spacing: 18 }

    CardGround {}
    TranslatableText { key: "auction_top_bids"; style: TextStyle.Heading }
    TranslatableText { id: nobody; key: "auction_no_bids"; style: TextStyle.BodySoft }
    VerticalGroup { id: rows; spacing: 12 }
}
