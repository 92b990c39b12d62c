import Map.Layouts
import UI.Layouts
import Engine.Ui
import Map
import UI

ARNearbyVenuesCanvas {
    arScene: ARScene {}
    sceneParent: view
    closeButton: close
    noPosition: lost

    StyledPanel { id: view; stretch: true; style: Style.HeaderTint }
    TranslatableText { id: lost; active: false; stretch: true; margin: 120; key: "ar_no_position"; style: TextStyle.Heading; align: Label.Center }
    StyledPanel {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "36,-192"
        offsetMax: "-36,-36"
        radius: Radius.Sheet
        style: Style.Header
        shadow: 30
        shadowDrop: 10
        TranslatableText {
            anchorMin: "0,0.45"
            anchorMax: "1,1"
            offsetMin: "42,0"
            offsetMax: "-156,-18"
            key: "ar_title"
            style: TextStyle.HeadingOnDark
            wrap: false
        }
        TranslatableText {
            anchorMin: "0,0"
            anchorMax: "1,0.5"
            offsetMin: "42,18"
            offsetMax: "-156,0"
            key: "ar_no_camera"
            style: TextStyle.SmallOnDark
        }
        RoundButton { id: close; anchorMin: "1,0.5"; anchorMax: "1,0.5"; anchoredPosition: "-84,0"; glyph: "close" }
    }
}
