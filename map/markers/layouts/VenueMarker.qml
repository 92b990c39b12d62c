import UI.Layouts
import Engine.Map
import Engine.Ui
import Map

PropertyMarker {
    objectName: "marker"
    sizeDelta: "160x240"
    pivot: "0.5,0"
    visibilityTrigger: place
    pooledObject: pooled
    collider: area
    markerIcon: sign
    venueIcon: icon
    components: [
        WorldPlace { id: place; unitsPerWorldUnit: 14 },
        Collider { id: area },
        PooledObject { id: pooled; poolName: "VenueMarker" }
    ]

    Node {
        id: sign
        active: false
        stretch: true
        MarkerStem {}
        MapVenueIcon { id: icon; anchorMin: "0.5,1"; anchorMax: "0.5,1"; pivot: "0.5,1"; anchoredPosition: "0,0" }
    }
}
