import Property.Layouts
import Property
import UI

BuyPremiumPropertyFlyout {
    premiumInfo: about
    lootboxInfo: cases
    propertyValueInfo: worth
    tiersInfo: leader
    shareholdersInfo: holders
    topHeader: frame.topHeader
    backgroundGradient: frame.backgroundGradient
    components: FlyoutAudioListener {}

    TierCardFrame {
        id: frame
        PremiumBlock { id: about }
        LootboxSection { id: cases }
        ValueBlock { id: worth }
        TopShareholderBox { id: leader; look: ShareholdersTiersInfo.Premium }
        ShareholdersSection { id: holders }
    }
}
