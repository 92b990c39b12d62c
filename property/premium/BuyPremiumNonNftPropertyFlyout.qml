import Property
import Property.Layouts

BuyPremiumNonNftPropertyCard {
    premiumInfo: about
    lootboxInfo: cases
    propertyValueInfo: worth
    tiersInfo: leader
    shareholdersInfo: holders

    CardFrame {
        PremiumBlock { id: about }
        LootboxSection { id: cases }
        ValueBlock { id: worth }
        TopShareholderBox { id: leader; look: ShareholdersTiersInfo.Premium }
        ShareholdersSection { id: holders }
    }
}
