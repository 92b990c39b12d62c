import Property.Layouts
import Engine.Ui
import UI

// The look of a CardSection: a head that opens and closes it, with a sign, a title and an amount, and a column below.
Node {
    default property alias rows: column.data
    property alias glyph: disc.glyph
    property alias disc: disc
    property alias title: title
    property alias info: info
    property alias ground: ground
    property alias headArt: headArt.data
    property alias tap: tap
    property alias column: column
    property alias arrow: down
    property alias arrowUp: up
    property alias arrowRoom: arrowRoom

    stretch: true

    data: [
        CardGround { id: ground },
        Node {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-132"
            offsetMax: "0,0"

            Node { id: headArt; stretch: true }
            Button {
                id: tap
                stretch: true
                components: ButtonAudioListener {}
                Node {
                    anchorMin: "1,0.5"
                    anchorMax: "1,0.5"
                    offsetMin: "-84,-30"
                    offsetMax: "-24,30"
                    StyledIcon { id: down; stretch: true; glyph: "chevron-down"; style: Style.BgBarInactive; catchesPointers: false }
                    StyledIcon { id: up; stretch: true; glyph: "chevron-up"; style: Style.BgBarInactive; catchesPointers: false }
                }
            }
            SignDisc { id: disc }
            HorizontalGroup {
                anchorMin: "0,0"
                anchorMax: "1,1"
                offsetMin: "132,12"
                offsetMax: "-36,-12"
                spacing: 18
                align: Group.MiddleLeft
                TranslatableText {
                    id: title
                    style: TextStyle.BodyBold
                    catchesPointers: false
                    components: LayoutElement { preferredWidth: 1; flexibleWidth: 1 }
                }
                ExtendedText { id: info; style: TextStyle.Heading; align: Label.Right; wrap: false; catchesPointers: false }
                Node { id: arrowRoom; width: 42 }
            }
        },
        Node {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-132"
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
    ]
}
