import UI.Layouts
import Engine.Ui
import Nearby
import UI

// The current trend, on the map. It shows itself at its first Set.
TrendInfoContent {
    active: false
    width: 348
    height: 144
    button: tap
    venueIcon: icon
    venueBackground: ground
    timerText: time
    trendValue: value

    Button {
        id: tap
        objectName: "trendButton"
        stretch: true
        pressedScale: 0.95
        components: ButtonAudioListener {}

        StyledPanel { stretch: true; radius: Radius.Card; style: Style.BgLayer01; shadow: 24; shadowDrop: 6 }
        Panel {
            id: ground
            anchorMin: "0,0"
            anchorMax: "0,1"
            offsetMin: "0,0"
            offsetMax: "138,0"
            radiusTopLeft: Radius.Card
            radiusBottomLeft: Radius.Card
            StyledPanel { stretch: true; margin: 9; radius: Radius.Button; style: Style.BgLayer01; opacity: 0.7 }
            ListVenueIcon { id: icon; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; scale: 0.68 }
        }
        VerticalGroup {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "156,6"
            offsetMax: "-12,-6"
            align: Group.MiddleLeft
            TranslatableText { key: "trend_widget_label"; style: TextStyle.SmallSoft; textSize: Style.Mini; wrap: false }
            ExtendedText { id: value; style: TextStyle.Heading; textMaterial: Style.Trend; wrap: false }
            ExtendedText { id: time; style: TextStyle.Small; tabularDigits: true; wrap: false }
        }
    }
}
