import Property.Layouts
import Property
import UI

PortfolioPremiumNonNftPropertyFlyout {
    premiumInfo: about
    lootboxInfo: cases
    sharesValueInfo: holding
    profitInfo: profit
    propertyValueInfo: worth
    tiersInfo: leader
    shareholdersInfo: holders
    components: FlyoutAudioListener {}

    CardFrame {
        PremiumBlock { id: about }
        SharesValueSection { id: holding }
        ProfitSection { id: profit }
        LootboxSection { id: cases }
        ValueBlock { id: worth }
        TopShareholderBox { id: leader; look: ShareholdersTiersInfo.Premium }
        ShareholdersSection { id: holders }
    }
}
