import Dashboard.Layouts
import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

Skill {
    button: row
    plusButton: plus
    plusText: plus.caption
    background: tile
    icon: card
    titleText: title
    infoText: info
    statusText: status
    levelBar: bar
    backgroundGlow: rowGlow
    indicatorGlow: cardGlow
    components: VerticalGroup {}

    Button {
        id: row
        pressedScale: 0.98
        components: [ButtonAudioListener {}, HorizontalGroup { padding: 24; paddingRight: 30; spacing: 30; align: Group.MiddleLeft }]

        Image {
            stretch: true
            shape: Image.Sliced
            components: [RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false }, LayoutElement { ignoreLayout: true }]
            DiscountGlow { id: rowGlow }
        }
        Image {
            width: 138
            height: 184
            keepAspect: true
            components: RuntimeTextureBundleLoader { id: card }
            DiscountGlow { id: cardGlow; radius: Radius.Chip }
        }
        VerticalGroup {
            spacing: 6
            align: Group.MiddleLeft
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

            TranslatableText { id: title; style: TextStyle.Heading; wrap: false }
            TranslatableText { id: info; style: TextStyle.SmallSoft }
            HorizontalGroup {
                paddingTop: 6
                spacing: 18
                align: Group.MiddleLeft
                ProgressBar { id: bar; components: LayoutElement { flexibleWidth: 1 } }
                ExtendedText { id: status; style: TextStyle.Number; wrap: false }
            }
        }
        PriceButton {
            id: plus
            width: 156
            caption.offsetMin: "12,12"
            caption.offsetMax: "-12,0"
            caption.textSize: Style.Large
        }
    }
}
