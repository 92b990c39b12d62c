import Property.Layouts
import Property
import UI

BuyPropertyFlyout {
    propertyInfo: about
    activeTrendInfo: trend
    buyInfo: buying
    propertyValueInfo: worth
    tiersInfo: leader
    shareholdersInfo: holders
    components: FlyoutAudioListener {}

    CardFrame {
        PropertyBlock { id: about; sharesKey: "venue_card_shares_for_sale" }
        TrendBadge { id: trend }
        BuySection { id: buying }
        ValueBlock { id: worth }
        TopShareholderBox { id: leader }
        ShareholdersSection { id: holders }
    }
}
