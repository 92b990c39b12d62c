import UI.Layouts
import Engine.Ui
import Property
import UI

// The frame of every venue card: a beam in the collection's colour with the name, and a column of sections that
// scrolls. A BaseFlyout finds its parts by itself.
//     CardFrame { PropertyBlock { id: about } ValueBlock { id: worth } }
Sheet {
    default property alias sections: known.data
    property alias list: list
    // Cover the beam and the fading colour below it, for cards with artwork of their own.
    property alias glow: glow
    property alias beamArt: beamArt.data
    property alias gradientArt: gradientArt.data

    handle.style: Style.Card
    handle.opacity: 0.6
    body: [
        SheetList {
            id: list
            objectName: "cardList"
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-108"
            content: column
            components: Mask {}

            StyledPanel {
                id: glow
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                offsetMin: "0,-420"
                offsetMax: "0,0"
                style: Style.DarkBox
                catchesPointers: false
                components: ScrolledGradient { image: glow; scrollRect: list }
                Node { id: gradientArt; stretch: true }
            }
            VerticalGroup {
                id: column
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                fitHeight: true
                padding: 36
                paddingTop: 12
                paddingBottom: 96
                spacing: 24
                components: CanvasGroup { id: veil }

                VerticalGroup { id: known; spacing: 24 }
                Node { id: late; active: false; components: [LayoutElement { preferredHeight: 240 }, ListLoadingIndicator {}] }
                LoadFailed { id: sorry; stretch: false; components: LayoutElement { preferredHeight: 768 } }
            }
        },
        CardBody {
            stretch: true
            sections: veil
            loader: waiting
            lateLoader: late
            failure: sorry

            Node { id: waiting; active: false; stretch: true; components: ListLoadingIndicator {} }
        },
        StyledPanel {
            id: beam
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-110"
            offsetMax: "0,72"
            radiusTopLeft: Radius.Sheet
            radiusTopRight: Radius.Sheet
            style: Style.DarkBox
            components: [TopBeam { title: name; closeButton: close }, TopHandlerMover {}]

            Node { components: TopMask { image: beam } }
            Node { id: beamArt; stretch: true }
            ExtendedText {
                id: name
                anchorMin: "0,0"
                anchorMax: "1,0"
                offsetMin: "48,12"
                offsetMax: "-156,108"
                style: TextStyle.Title
                textMaterial: Style.Dropshadow
                catchesPointers: false
            }
            Button {
                id: close
                anchorMin: "1,0"
                anchorMax: "1,0"
                offsetMin: "-132,6"
                offsetMax: "-36,102"
                pressedScale: 0.92
                components: ButtonAudioListener {}
                StyledPanel { stretch: true; margin: 6; radius: Radius.Round; style: Style.DarkBox }
                StyledIcon { stretch: true; margin: 22; glyph: "close"; style: Style.BgLayer01; catchesPointers: false }
            }
        }
    ]
}
