import Engine.Ui
import UI

// Covers what lies behind the phone's bars and notches, where sheets slide in from. It stands once, above all screens.
Canvas {
    order: 99
    components: [
        WholeWindow {},
        SafeAreaBackgroundAdjust {
            topBackground: top
            bottomBackground: bottom
            leftBackground: left
            rightBackground: right
            topBarOffset: 0
        }
    ]
    StyledPanel { id: left; anchorMin: "0,0"; anchorMax: "0,1"; pivot: "0,0.5"; sizeDelta: "0x0"; style: Style.Header }
    StyledPanel { id: right; anchorMin: "1,0"; anchorMax: "1,1"; pivot: "1,0.5"; sizeDelta: "0x0"; style: Style.Header }
    StyledPanel { id: top; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; sizeDelta: "0x0"; style: Style.Header }
    StyledPanel { id: bottom; anchorMin: "0,0"; anchorMax: "1,0"; pivot: "0.5,0"; sizeDelta: "0x0"; style: Style.HeaderLight }
}
