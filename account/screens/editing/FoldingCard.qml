import Engine.Ui
import UI

// The look of a ProfileSection: a head of 144, and below it what is written in the card.
StyledPanel {
    property alias glyph: sign.glyph
    property alias titleKey: title.key
    property alias info: info
    property alias tap: tap
    property alias opens: opens
    property alias closes: closes
    property alias column: column
    default property alias things: column.data

    stretch: true
    radius: Radius.Card
    style: Style.Card

    HorizontalGroup {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "36,-144"
        offsetMax: "-108,0"
        spacing: 24
        align: Group.MiddleLeft

        StyledIcon { id: sign; width: 72; height: 66; style: Style.HeaderLight }
        TranslatableText { id: title; style: TextStyle.Heading; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
        ExtendedText { id: info; style: TextStyle.Heading; wrap: false }
    }
    Button {
        id: tap
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-144"
        offsetMax: "0,0"
        components: ButtonAudioListener {}

        Panel { stretch: true; alpha: 0 }
        Node {
            anchorMin: "1,0.5"
            anchorMax: "1,0.5"
            offsetMin: "-96,-30"
            offsetMax: "-36,30"
            StyledIcon { id: opens; stretch: true; glyph: "chevron-down"; style: Style.SoftInk }
            StyledIcon { id: closes; stretch: true; glyph: "chevron-up"; style: Style.SoftInk }
        }
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,0"
        offsetMax: "0,-144"
        components: Mask {}

        VerticalGroup {
            id: column
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            fitHeight: true
            padding: 36
            paddingTop: 0
            spacing: 24
        }
    }
}
