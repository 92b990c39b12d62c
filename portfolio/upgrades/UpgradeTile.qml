import Portfolio.Layouts
import Core
import Engine.Ui
import Portfolio
import UI

UpgradeToBuy {
    button: tap
    incomeUpgrade: bonus
    textureBundleLoader: picture
    backgroundImg: ground
    upgradeIcon: bought
    backgroundGlow: ring
    indicatorGlow: sale

    Button {
        id: tap
        stretch: true
        pressedScale: 0.95
        components: ButtonAudioListener {}

        StyledPanel {
            id: ground
            stretch: true
            radius: Radius.Button
            style: Style.Card
            borderWidth: 4
            borderStyle: Style.Line
        }
        DiscountIndicator {
            id: ring
            active: false
            stretch: true
            backgroundGlow: glow

            StyledPanel {
                id: glow
                stretch: true
                radius: Radius.Button
                style: Style.PremiumBackground03
                catchesPointers: false
            }
        }
        StyledPanel {
            anchorMin: "0.5,1"
            anchorMax: "0.5,1"
            offsetMin: "-72,-162"
            offsetMax: "72,-18"
            radius: Radius.Round
            style: Style.RaisedCard

            Image { stretch: true; margin: 21; keepAspect: true; components: RuntimeTextureBundleLoader { id: picture } }
        }
        StyledPanel {
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            offsetMin: "-66,15"
            offsetMax: "66,63"
            radius: Radius.Round
            style: Style.RaisedCard

            ExtendedText { id: bonus; stretch: true; align: Label.Center; wrap: false }
        }
        StyledPanel {
            id: bought
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-54,-54"
            offsetMax: "9,9"
            radius: Radius.Round
            style: Style.Good
            borderWidth: 5
            borderStyle: Style.Card

            StyledIcon { stretch: true; margin: 12; glyph: "check"; style: Style.Card }
        }
        SaleTag { id: sale }
    }
}
