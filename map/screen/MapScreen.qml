import Engine.Map
import Engine.Ui
import Map
import UI
import UI.Layouts

MapScreenCanvas {
    root: town
    map: town
    camera: camera
    playerPin: pin
    loadingScreen: loading
    gpsDialog: trouble

    MapView { id: town; stretch: true }
    Camera { id: camera }
    Node {
        sizeDelta: "160x200"
        pivot: "0.5,0.05"
        components: WorldPlace { id: pin }
        Image {
            stretch: true
            picture: "assets_markers_combined/pin_player"
            catchesPointers: false
            StyledIcon {
                anchorMin: "0.5,1"
                anchorMax: "0.5,1"
                sizeDelta: "84x84"
                anchoredPosition: "0,-78"
                glyph: "walk"
                style: Style.DefaultButtonPressedHighlight
                catchesPointers: false
            }
        }
    }
    // Above what stands on the map.
    Canvas {
        order: 1
        stretch: true

        StyledPanel {
            stretch: true
            style: Style.BgLayer03
            components: [MapLoadingUI { id: loading; cover: fade }, CanvasGroup { id: fade }]
            TranslatableText { stretch: true; key: "map_finding_you"; style: TextStyle.BodySoft; align: Label.Center }
        }
        LocationDialogs { id: trouble }
    }
    TopBar {
        cashButton.interactable: false
        influenceButton.interactable: false
        coinsButton.interactable: false
    }
}
