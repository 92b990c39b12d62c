import Bank.Layouts
import Bank

CoinsForAdsContent {
    height: 192
    adButton: video
    backgroundButton: row.card
    coinsCostText: row.line
    watchedCounter: row.note

    ShopRow {
        id: row
        picture: "ic_text_currencies/coins"
        titleKey: "bank_free_coins_title"
        VideoButton { id: video; buttonName: "watchAdForCoins" }
    }
}
