import Market
import Market.Layouts
import Property.Layouts
import UI

AuctionCard {
    propertyInfo: about
    ownedSharesInfo: worth
    auctionInfo: bid
    biddersInfo: bidders
    components: FlyoutAudioListener {}

    CardFrame {
        PropertyBlock { id: about; sharesKey: "auction_shares_on_sale" }
        SharesValueSection { id: worth }
        BidSection { id: bid }
        BiddersSection { id: bidders }
    }
}
