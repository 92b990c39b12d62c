import Engine.Map
import Engine.Ui
import Map

AgentPathPointMarker {
    objectName: "routeEnd"
    sizeDelta: "96x120"
    pivot: "0.27,0.07"
    visibilityTrigger: place
    pooledObject: pooled
    markerIcon: sign
    components: [WorldPlace { id: place; unitsPerWorldUnit: 34; order: 4 }, PooledObject { id: pooled; poolName: "RouteEnd" }]

    Image { id: sign; stretch: true; picture: "assets_markers_combined/route_end" }
}
