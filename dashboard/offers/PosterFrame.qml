import UI.Layouts
import Engine.Ui
import UI

// A popup that is one tall picture from the web, with its buttons below.
PopupFrame {
    property alias picture: picture

    StyledPanel {
        id: poster
        radius: Radius.Card
        style: Style.HeaderTint
        components: LayoutElement { preferredHeight: 1050 }
        Panel { stretch: true; radius: Radius.Card; components: [RemotePicture { id: picture; frame: poster }, ImageLoadingIndicator {}] }
    }
}
