import UI.Layouts
import Core
import Engine.Ui
import UI

// The ground, icon, name and place of a property's row. What is written in it fills the room beside the icon.
Image {
    property alias ground: ground
    property alias icon: icon
    property alias premiumIcon: premiumIcon
    property alias title: title
    property alias place: place
    property alias titleBox: titleBox
    default property alias body: room.data

    anchorMin: "0,0"
    anchorMax: "1,1"
    offsetMin: "36,3"
    offsetMax: "-36,-3"
    shape: Image.Sliced
    components: RuntimeTextureBundleLoader { id: ground; automaticMultiplier: false }

    ListVenueIcon { id: icon; anchorMin: "0,0.5"; anchorMax: "0,0.5"; sizeDelta: "150x165"; anchoredPosition: "108,0" }
    ListPremiumIcon { id: premiumIcon; anchorMin: "0,0.5"; anchorMax: "0,0.5"; sizeDelta: "150x165"; anchoredPosition: "108,0" }
    Node {
        id: room
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "210,24"
        offsetMax: "-30,-24"

        VerticalGroup {
            id: titleBox
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-96"
            offsetMax: "-282,0"

            ExtendedText { id: title; style: TextStyle.Heading; textSize: Style.BiggerNormal; wrap: false }
            ExtendedText { id: place; style: TextStyle.SmallSoft; wrap: false }
        }
    }
}
