import Engine.Object
import Engine.Ui

Slider {
    height: 96
    track: way
    fill: amount
    handle: grip
    graphic: amount
    disabledLook: ControlLook { tint: "#B9C5D8"; show: [dull] }

    Panel {
        anchorMin: "0,0.5"
        anchorMax: "1,0.5"
        offsetMin: "12,-12"
        offsetMax: "-12,12"
        radius: 12
        color: "#D3DDEC"
    }
    Node {
        id: way
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,0"
        offsetMax: "-36,0"
        Panel {
            id: amount
            anchorMin: "0,0.5"
            anchorMax: "0,0.5"
            offsetMin: "-24,-12"
            offsetMax: "-30,12"
            radius: 12
            radiusTopRight: 0
            radiusBottomRight: 0
            color: "#1FA971"
        }
        Panel {
            id: grip
            anchorMin: "0,0.5"
            anchorMax: "0,0.5"
            offsetMin: "-36,-36"
            offsetMax: "36,36"
            radius: 36
            color: "#FFFFFF"
            borderWidth: 10
            borderColor: "#1FA971"
            shadow: 14
            shadowDrop: 6
            Panel { id: dull; stretch: true; radius: 36; color: "#FFFFFF"; borderWidth: 10; borderColor: "#B9C5D8" }
        }
    }
}
