import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import Nearby
import UI

// Whose venues the nearby list shows, and the switch between player and agent.
AgentToggleNearBuy {
    property alias avatar: face
    property alias relocate: send

    prevButton: previous
    nextButton: next
    playerToggle: player
    agentToggle: agent
    agentTitle: title
    agentDescription: description
    components: SwappableFlyoutHeader { defaultHeader: ofPlayer; relocateAgentHeader: ofAgent; relocateAgentButton: send }

    Node {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-180"
        offsetMax: "0,-12"

        Node {
            id: ofPlayer
            stretch: true
            FramedAvatar { id: face; anchorMin: "0,0.5"; anchorMax: "0,0.5"; anchoredPosition: "84,0" }
        }
        Node {
            id: ofAgent
            stretch: true
            AgentBadge { anchorMin: "0,0"; anchorMax: "0,1"; offsetMin: "12,12"; offsetMax: "156,-12" }
            RoundButton {
                id: send
                objectName: "listRelocateButton"
                anchorMin: "1,0.5"
                anchorMax: "1,0.5"
                anchoredPosition: "-60,0"
                glyph: "send"
                style: Style.BgBarPositive
                iconStyle: Style.BgLayer01
            }
        }
        VerticalGroup {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "192,0"
            offsetMax: "-144,0"
            spacing: 6
            align: Group.MiddleLeft
            TranslatableText { id: title; key: "agent_off_title"; style: TextStyle.Title; wrap: false }
            TranslatableText { id: description; key: "agent_turn_on"; style: TextStyle.SmallSoft }
        }
    }
    StyledPanel {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "0,0"
        offsetMax: "0,120"
        radius: Radius.Card
        style: Style.BgLayer01
        components: [HorizontalGroup { padding: 12; spacing: 12; align: Group.MiddleCenter }, ToggleGroup { id: sides }]

        Button {
            id: previous
            width: 96
            height: 96
            pressedScale: 0.9
            StyledIcon { stretch: true; margin: 18; glyph: "chevron-left"; style: Style.CloseButtonPressedHighlight }
        }
        SideToggle { id: player; group: sides; checked: true; glyph: "walk"; key: "nearby_side_player" }
        SideToggle { id: agent; group: sides; glyph: "briefcase"; key: "nearby_side_agent" }
        Button {
            id: next
            width: 96
            height: 96
            pressedScale: 0.9
            StyledIcon { stretch: true; margin: 18; glyph: "chevron-right"; style: Style.CloseButtonPressedHighlight }
        }
    }
}
