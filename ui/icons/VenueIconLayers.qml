import UI.Layouts
import Engine.Ui
import UI

// The pictures of a venue's icon. They follow its size, which is 10 wide to 11 high.
Node {
    property alias collection: hexagon.loader
    property alias category: symbol.loader
    property alias stars: rating.loader
    property alias level: badge.loader
    property alias topLeft: decoration.loader
    property alias levelText: number

    stretch: true
    IconLayer { id: hexagon; stretch: true }
    IconLayer { id: symbol; anchorMin: "0.25,0.3"; anchorMax: "0.75,0.76"; margin: 0 }
    IconLayer { id: rating; anchorMin: "0,0.02"; anchorMax: "1,0.24"; margin: 0 }
    IconLayer { id: decoration; anchorMin: "-0.04,0.66"; anchorMax: "0.34,1"; margin: 0 }
    IconLayer {
        id: badge
        anchorMin: "0.6,0.7"
        anchorMax: "1.06,0.97"
        margin: 0
        ExtendedText {
            id: number
            stretch: true
            style: TextStyle.Badge
            align: Label.Center
            wrap: false
            catchesPointers: false
        }
    }
}
