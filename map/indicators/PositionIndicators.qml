import Map.Layouts
import UI.Layouts
import Engine.Ui
import Map
import UI

MapMarkerPositionIndicatorsController {
    stretch: true
    playerPositionIndicator: player
    agentPositionIndicator: agent

    // Between the map's buttons above and below.
    Node { id: west; anchorMin: "0,0"; anchorMax: "0,1"; offsetMin: "6,750"; offsetMax: "138,-420" }
    Node { id: east; anchorMin: "1,0"; anchorMax: "1,1"; offsetMin: "-138,730"; offsetMax: "-6,-860" }
    PositionIndicator {
        id: agent
        westItemsContainer: west
        eastItemsContainer: east
        style: Style.Influence
        tipStyle: Style.Influence
        StyledIcon { stretch: true; margin: 22; glyph: "briefcase"; style: Style.Card }
    }
    PositionIndicator {
        id: player
        westItemsContainer: west
        eastItemsContainer: east
        style: Style.Action
        tipStyle: Style.Action
        FramedAvatar { stretch: true; margin: -3; showFrame: false; components: OwnAvatar {} }
    }
}
