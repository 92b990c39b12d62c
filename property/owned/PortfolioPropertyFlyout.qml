import Portfolio.Layouts
import Property.Layouts
import Property
import UI

PortfolioPropertyFlyout {
    propertyInfo: about
    sharesInfo: holding
    profitInfo: profit
    paperworkSection: paperwork
    buyInfo: buying
    upgradesInfo: upgrades
    propertyValueInfo: worth
    tiersInfo: leader
    shareholdersInfo: holders
    components: FlyoutAudioListener {}

    CardFrame {
        PropertyBlock { id: about; sharesKey: "venue_card_your_shares" }
        SharesValueSection { id: holding }
        ProfitSection { id: profit }
        PaperworkSection { id: paperwork; active: false }
        BuySection { id: buying }
        UpgradesSection { id: upgrades; active: false }
        ValueBlock { id: worth }
        TopShareholderBox { id: leader }
        ShareholdersSection { id: holders }
    }
}
