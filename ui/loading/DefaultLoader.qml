import Engine.Ui
import UI

// A ring on a light disc, in the middle of what loads; so it is seen on every ground.
StyledPanel {
    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "84x84"
    radius: Radius.Round
    style: Style.BgLayer01
    shadow: 12
    shadowDrop: 3
    catchesPointers: false
    components: LayoutElement { ignoreLayout: true }

    StyledPanel { stretch: true; margin: 10; radius: Radius.Round; hollow: true; borderWidth: 9; borderStyle: Style.Line; catchesPointers: false }
    Image {
        anchorMin: "0,0"
        anchorMax: "1,1"
        margin: 10
        alpha: 0
        catchesPointers: false
        fillMethod: Image.Radial
        fillOrigin: Image.FromTop
        fillClockwise: false
        components: [DefaultLoadable { fill: ring }, Mask { shape: Mask.Shaped }]
        StyledPanel {
            id: ring
            stretch: true
            radius: Radius.Round
            hollow: true
            borderWidth: 9
            borderStyle: Style.BgBarPositive
            fillMethod: Image.Radial
            fillOrigin: Image.FromTop
            fillAmount: 0
            catchesPointers: false
        }
    }
}
