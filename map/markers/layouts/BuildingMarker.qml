import UI.Layouts
import Engine.Map
import Engine.Ui
import Map

BuildingMarkerView {
    objectName: "buildingMarker"
    sizeDelta: "160x240"
    pivot: "0.5,0"
    visibilityTrigger: place
    pooledObject: pooled
    collider: area
    markerIcon: sign
    venueIcon: icon
    meshFilter: model
    buildingTrigger: footprint
    components: [
        WorldPlace { id: place; unitsPerWorldUnit: 90 },
        Collider { id: area },
        PooledObject { id: pooled; poolName: "BuildingMarker" }
    ]

    Node {
        id: sign
        active: false
        stretch: true
        MarkerStem {}
        MapPremiumIcon { id: icon; anchorMin: "0.5,1"; anchorMax: "0.5,1"; pivot: "0.5,1"; anchoredPosition: "0,0" }
    }
    WorldModel { id: model }
    Node { active: false; components: [WorldPlace {}, Collider { id: footprint }] }
}
