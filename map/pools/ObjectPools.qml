import Map.Layouts
import Map

// The markers that wait for the map.
ObjectPoolManager {
    components: [
        MarkersPool { poolSize: 10; marker: BuildingMarker {} },
        MarkersPool { poolSize: 35; marker: VenueMarker {} },
        MarkersPool { poolSize: 10; marker: AreaMarker {} },
        MarkersPool { poolSize: 10; marker: NonNftPremiumMarker {} },
        MarkersPool { frame: 2; poolSize: 2; marker: PlayerPin {} },
        MarkersPool { frame: 2; poolSize: 2; marker: AgentPin {} },
        MarkersPool { frame: 2; poolSize: 1; marker: RouteStart {} },
        MarkersPool { frame: 2; poolSize: 1; marker: RouteEnd {} },
        MarkersPool { frame: 3; poolSize: 3; marker: ChestMarker {} }
    ]
}
