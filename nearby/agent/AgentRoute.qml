import Engine.Map
import Nearby

// The agent's route, in the layout of the map:  AgentRoute { map: town }
AgentPath {
    lineRenderer: line

    WorldLine { id: line; lineWidth: 14 }
}
