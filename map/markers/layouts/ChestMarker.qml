import Core
import Engine.Map
import Engine.Ui
import Map
import UI

// Its place is the player's, so it is drawn beside that place.
ChestMarkerView {
    objectName: "chestMarker"
    sizeDelta: "180x180"
    pivot: "-0.42,0.2"
    visibilityTrigger: place
    pooledObject: pooled
    collider: area
    markerIcon: sign
    gifSprite: closed
    openedSprite: opened
    timerLabel: timer
    timerText: left
    components: [
        WorldPlace { id: place; unitsPerWorldUnit: 104; order: 1 },
        Collider { id: area },
        PooledObject { id: pooled; poolName: "ChestMarker" },
        ChestAudioListener {}
    ]

    Node {
        id: sign
        stretch: true
        Node {
            id: closed
            stretch: true
            Image {
                stretch: true
                keepAspect: true
                components: [GifImage {}, GifBundleLoader { fullName: "Bundles/assets_chests/chest_waiting.gif" }]
            }
        }
        Image { id: opened; active: false; stretch: true; keepAspect: true; picture: "assets_chests/chest_opened" }
        StyledPanel {
            id: timer
            active: false
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            sizeDelta: "180x54"
            anchoredPosition: "0,-12"
            radius: Radius.Round
            style: Style.Header
            ExtendedWorldText { id: left; stretch: true; style: TextStyle.SmallOnDark; align: Label.Center; wrap: false }
        }
    }
}
