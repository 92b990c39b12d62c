import Map.Layouts
import Tutorial.Layouts
import Engine.Map
import Engine.Ui
import Map
import Tutorial
import UI

TutorialMap {
    id: view
    objectName: "TutorialMap"
    order: -10
    components: WholeWindow {}
    map: town
    cameraMovement: movement

    TownView { id: town; stretch: true }
    Camera { id: eye }
    QuadCameraMovement { id: movement; map: town; camera: eye }
    Node {
        stretch: true
        TutorialPinMarker {
            tutorialMap: view
            worldPlace: place
            sizeDelta: "160x200"
            pivot: "0.5,0.05"
            components: WorldPlace { id: place; unitsPerWorldUnit: 7 }
            Image {
                stretch: true
                picture: "assets_markers_combined/pin_player"
                StoryHero { anchorMin: "0.5,1"; anchorMax: "0.5,1"; sizeDelta: "128x128"; anchoredPosition: "0,-78" }
            }
        }
    }
    Node {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        pivot: "0.5,0"
        sizeDelta: "220x295"
        anchoredPosition: "0,0"
        MarkerStem {}
        StoryVenueIcon { anchorMin: "0.5,1"; anchorMax: "0.5,1"; pivot: "0.5,1"; sizeDelta: "220x242"; anchoredPosition: "0,0" }
    }
}
