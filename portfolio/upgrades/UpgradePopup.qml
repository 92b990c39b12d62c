import Portfolio.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Portfolio
import UI

UpgradePopup {
    upgradeNameText: title
    priceText: buy.caption
    incomeUpgrade: bonus
    backgroundImage: ground
    buyUpgradeButton: buy
    backButton: frame.closeButton
    textureBundleLoader: picture
    discountObj: sale
    cardPlace: place

    PopupFrame {
        id: frame

        Panel {
            id: ground
            radius: Radius.Card
            components: LayoutElement { preferredHeight: 336 }

            StyledPanel {
                anchorMin: "0.5,0.5"
                anchorMax: "0.5,0.5"
                sizeDelta: "252x252"
                radius: Radius.Round
                style: Style.RaisedCard

                Image { stretch: true; margin: 36; keepAspect: true; components: RuntimeTextureBundleLoader { id: picture } }
            }
            SaleTag { id: sale }
        }
        TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
        Well {
            ExtendedText { id: bonus; style: TextStyle.Figure; textColor: Style.Positive; align: Label.Center; wrap: false }
            TranslatableText { key: "upgrade_more_rent"; style: TextStyle.SmallSoft; align: Label.Center }
        }
        VerticalGroup {
            spacing: 24

            VerticalGroup { id: place }
            PriceButton { id: buy; objectName: "buyUpgradeButton" }
        }
    }
}
