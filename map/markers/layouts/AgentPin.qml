import Engine.Map
import Engine.Ui
import Map

PositionMarker {
    objectName: "agentPin"
    sizeDelta: "160x200"
    pivot: "0.5,0.05"
    visibilityTrigger: place
    pooledObject: pooled
    collider: area
    markerIcon: sign
    components: [
        WorldPlace { id: place; unitsPerWorldUnit: 94; order: 2 },
        Collider { id: area; yields: true },
        PooledObject { id: pooled; poolName: "AgentPin" }
    ]

    Image {
        id: sign
        stretch: true
        picture: "assets_markers_combined/pin_agent"
    }
}
