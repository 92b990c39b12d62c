import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import Nearby
import UI

// Lies over the whole map screen, outside of the controls that it fades.
AgentRelocateUI {
    stretch: true
    relocateButton: send
    relocationStatusButton: status
    confirmRelocationDialog: dialog
    relocationSpeedUpDialog: speedUp
    cardSlot: card

    Node {
        anchorMin: "0.5,0"
        anchorMax: "0.5,0"
        offsetMin: "-240,222"
        offsetMax: "240,354"
        BigButton { id: send; active: false; stretch: true; key: "agent_relocate_button" }
        SecondaryButton { id: status; active: false; stretch: true; key: "agent_status_button" }
    }
    VerticalGroup {
        anchorMin: "0,0"
        anchorMax: "1,0"
        pivot: "0.5,0"
        offsetMin: "36,48"
        offsetMax: "-36,600"
        spacing: 24
        fitHeight: true

        VerticalGroup { id: card }
        ConfirmRelocationDialog {
            id: dialog
            active: false
            confirmBtn: confirm
            cancelBtn: cancel
            relocationDurationText: duration
            components: VerticalGroup {}

            StyledPanel {
                radius: Radius.Sheet
                style: Style.BgLayer01
                shadow: 36
                shadowDrop: 8
                components: VerticalGroup { padding: 42; spacing: 30 }

                HorizontalGroup {
                    spacing: 30
                    align: Group.MiddleLeft
                    AgentBadge { width: 132; height: 132 }
                    VerticalGroup {
                        components: LayoutElement { flexibleWidth: 1 }
                        TranslatableText { key: "agent_relocation_time"; style: TextStyle.BodySoft; wrap: false }
                        ExtendedText { id: duration; style: TextStyle.Figure; tabularDigits: true; wrap: false }
                    }
                }
                TranslatableText { key: "agent_relocation_hint"; style: TextStyle.Body }
                HorizontalGroup {
                    spacing: 24
                    SecondaryButton {
                        id: cancel
                        key: "agent_relocation_cancel"
                        components: LayoutElement { preferredWidth: 0; flexibleWidth: 2 }
                    }
                    BigButton {
                        id: confirm
                        key: "agent_relocation_confirm"
                        components: LayoutElement { preferredWidth: 0; flexibleWidth: 3 }
                    }
                }
            }
        }
        MapAgentRelocationSpeedUp {
            id: speedUp
            active: false
            adSpeedUpButton: offers.advert
            coinFinish: offers.finish
            adsSpeedUpText: offers.saving
            coinsFinishText: offers.price
            travelTimeText: offers.time
            closeButton: close
            components: VerticalGroup {}

            SpeedUpOffers { id: offers }
            RoundButton {
                id: close
                objectName: "closeSpeedUp"
                anchorMin: "1,1"
                anchorMax: "1,1"
                anchoredPosition: "-102,-108"
                glyph: "close"
                style: Style.BgLayer03
                components: LayoutElement { ignoreLayout: true }
            }
        }
    }
}
