import UI.Layouts
import Engine.Map
import Engine.Ui
import Map

PositionMarker {
    objectName: "playerPin"
    sizeDelta: "160x200"
    pivot: "0.5,0.05"
    visibilityTrigger: place
    pooledObject: pooled
    collider: area
    markerIcon: sign
    components: [
        WorldPlace { id: place; unitsPerWorldUnit: 94; order: 3 },
        Collider { id: area; yields: true },
        PooledObject { id: pooled; poolName: "PlayerPin" }
    ]

    Image {
        id: sign
        stretch: true
        picture: "assets_markers_combined/pin_player"
        FramedAvatar {
            anchorMin: "0.5,1"
            anchorMax: "0.5,1"
            sizeDelta: "140x140"
            anchoredPosition: "0,-78"
            showFrame: false
            components: OwnAvatar {}
        }
    }
}
