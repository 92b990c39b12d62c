import Nearby.Layouts
import Engine.Map
import Engine.Ui
import Map

MapController {
    objectName: "Map"
    order: -10
    components: WholeWindow {}
    map: town
    cameraMovement: movement
    markersController: markers
    agentPath: route

    TownView { id: town; stretch: true }
    Camera { id: eye }
    QuadCameraMovement { id: movement; map: town; camera: eye }
    AgentRoute { id: route; map: town }
    // Markers belong to the map: a finger that begins on one still drags it.
    MarkersController { id: markers; stretch: true; map: town; components: CanvasGroup { catchPointers: false } }
}
