import Rewards.Layouts
import Engine.Ui
import Rewards

LootboxPromoPopUp {
    loader: curtain.loader
    loadingCloseButton: curtain.closeButton
    lootboxesTabsGroup: pages

    Backdrop {}
    LoadingCurtain { id: curtain }
    LootboxPages {
        id: pages
        anchorMin: "0,0.5"
        anchorMax: "1,0.5"
        offsetMin: "0,-828"
        offsetMax: "0,828"
        tabContentPrefab: PromoLootboxPage {}
    }
}
