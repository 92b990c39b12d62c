import Bank.Layouts
import UI.Layouts
import Bank
import Engine.Ui
import UI

BankPopup {
    leftCoinPack: fitting
    mediumCoinPack: medium
    exitButton: frame.closeButton
    loader: waiting
    missingText: missing
    storeNotice: notice

    PopupFrame {
        id: frame
        card.style: Style.Page

        TranslatableText { key: "missing_coins_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { id: missing; key: "missing_coins_text"; style: TextStyle.BodySoft; align: Label.Center }
        HorizontalGroup {
            height: 540
            spacing: 36
            align: Group.MiddleCenter

            CoinBundleItem { id: fitting; active: false; width: 390; height: 540 }
            CoinBundleItem { id: medium; active: false; width: 390; height: 540 }
            VerticalGroup {
                id: notice
                active: false
                spacing: 24
                StyledIcon { height: 180; glyph: "cart-off"; style: Style.SoftInk }
                TranslatableText { key: "store_unavailable"; style: TextStyle.Body; align: Label.Center }
            }
            CoinRowLoader { id: waiting }
        }
    }
}
