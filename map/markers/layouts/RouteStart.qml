import Engine.Map
import Engine.Ui
import Map

AgentPathPointMarker {
    objectName: "routeStart"
    sizeDelta: "64x64"
    pivot: "0.5,0.5"
    visibilityTrigger: place
    pooledObject: pooled
    markerIcon: sign
    components: [WorldPlace { id: place; unitsPerWorldUnit: 48; order: 1 }, PooledObject { id: pooled; poolName: "RouteStart" }]

    Image { id: sign; stretch: true; picture: "assets_markers_combined/route_start" }
}
