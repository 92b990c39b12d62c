import Map.Layouts
import UI.Layouts
import Engine.Map
import Engine.Ui
import Map
import UI

VenueMarkerSpawner {
    objectName: "arScene"
    stretch: true
    arCamera: eye
    ground: lawn
    markersParent: markers
    compass: points
    venueMarker: ARVenueMarker {
        objectName: "marker"
        sizeDelta: "280x300"
        pivot: "0.5,0.3"
        vicon: icon
        venueName: title
        distance: metres
        components: [WorldPlace { unitsPerWorldUnit: 170 }, ButtonAudioListener {}]
        ListVenueIcon { id: icon; anchorMin: "0.5,1"; anchorMax: "0.5,1"; sizeDelta: "190x209"; anchoredPosition: "0,-105" }
        StyledPanel {
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            pivot: "0.5,0"
            radius: Radius.Button
            style: Style.Card
            shadow: 18
            shadowDrop: 6
            components: VerticalGroup { padding: 12; spacing: 3; align: Group.MiddleCenter; fitWidth: true; fitHeight: true }
            ExtendedText { id: title; style: TextStyle.BodyBold; textSize: Style.Small; align: Label.Center; wrap: false; components: LayoutElement {} }
            TranslatableText { id: metres; style: TextStyle.SmallSoft; align: Label.Center; wrap: false }
        }
    }
    chestMarker: Button {
        objectName: "chestMarker"
        sizeDelta: "300x300"
        components: [WorldPlace { unitsPerWorldUnit: 330; order: 1 }, ButtonAudioListener {}]
        Image { stretch: true; keepAspect: true; picture: "assets_chests/chest_closed" }
    }

    Camera { id: eye; forMap: false; fieldOfView: 65 }
    StyledPanel { stretch: true; style: Style.HeaderTint }
    StyledPanel { id: lawn; anchorMin: "0,0"; anchorMax: "1,0.5"; margin: 0; style: Style.GoodTint }
    Node {
        id: points
        stretch: true
        CompassPoint { key: "ar_north" }
        CompassPoint { key: "ar_east" }
        CompassPoint { key: "ar_south" }
        CompassPoint { key: "ar_west" }
    }
    Node { id: markers; stretch: true }
}
