import UI.Layouts
import Engine.Ui
import Nearby
import UI

// The tab of a trend. Selected, it stands out of the coloured page like the tab of a folder.
Toggle {
    property alias key: label.key

    components: [
        TrendTabButton {
            background: ground
            venueIcon: icon
            trendValue: value
            unknownTrendIcon: unknown
            trentTimerContainer: timer
            trendTImer: time
            buttonTitle: label
            showTooltipButton: tip
            titleTextKey: "trends_title_near_you"
        },
        LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
    ]

    Panel { id: ground; stretch: true; radiusTopLeft: Radius.Sheet; radiusTopRight: Radius.Sheet }
    StyledPanel {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "12,12"
        offsetMax: "-12,-12"
        radius: Radius.Card
        style: Style.BgLayer01

        TranslatableText {
            id: label
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "12,-66"
            offsetMax: "-12,-12"
            style: TextStyle.Body
            align: Label.Center
            wrap: false
        }
        ListVenueIcon { id: icon; active: false; anchorMin: "0.5,1"; anchorMax: "0.5,1"; anchoredPosition: "0,-153" }
        StyledPanel {
            id: unknown
            anchorMin: "0.5,1"
            anchorMax: "0.5,1"
            offsetMin: "-69,-222"
            offsetMax: "69,-84"
            radius: Radius.Round
            style: Style.LabelBackground
            StyledIcon { stretch: true; margin: 30; glyph: "help"; style: Style.CloseButtonPressedHighlight }
        }
        VerticalGroup {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "12,6"
            offsetMax: "-12,-240"
            align: Group.UpperCenter
            ExtendedText { id: value; style: TextStyle.Heading; textMaterial: Style.Trend; align: Label.Center; wrap: false }
            HorizontalGroup {
                id: timer
                active: false
                spacing: 6
                align: Group.MiddleCenter
                StyledIcon { width: 30; height: 30; glyph: "clock"; style: Style.CloseButtonPressedHighlight }
                ExtendedText { id: time; style: TextStyle.SmallSoft; tabularDigits: true; wrap: false }
            }
        }
        Button {
            id: tip
            active: false
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-72,-132"
            offsetMax: "-12,-72"
            pressedScale: 0.9
            StyledIcon { stretch: true; margin: 6; glyph: "information"; style: Style.BgBarInactive }
        }
    }
}
