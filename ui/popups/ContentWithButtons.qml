import UI.Layouts
import Engine.Ui
import UI

ContentPopup {
    contentFrame: room
    buttonsFrame: buttons
    backgroundButton: behind
    buttonTemplate: BigButton { id: button; components: PopupButon { text: button.caption } }

    Button {
        id: behind
        stretch: true
        StyledPanel { stretch: true; style: Style.PopupDarkBackground }
    }
    StyledPanel {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "936x0"
        radius: Radius.Sheet
        style: Style.BgLayer01
        shadow: 72
        shadowDrop: 24
        components: VerticalGroup {
            fitHeight: true
            padding: 60
            spacing: 36
            controlWidth: false
            align: Group.UpperCenter
        }
        Node { id: room }
        HorizontalGroup { id: buttons; width: 816; spacing: 24; expandWidth: true }
    }
}
