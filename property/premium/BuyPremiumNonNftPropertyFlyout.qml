import Property.Layouts
import Property
import UI

BuyPremiumNonNftPropertyFlyout {
    premiumInfo: about
    lootboxInfo: cases
    propertyValueInfo: worth
    tiersInfo: leader
    shareholdersInfo: holders
    components: FlyoutAudioListener {}

    CardFrame {
        PremiumBlock { id: about }
        LootboxSection { id: cases }
        ValueBlock { id: worth }
        TopShareholderBox { id: leader; look: ShareholdersTiersInfo.Premium }
        ShareholdersSection { id: holders }
    }
}
