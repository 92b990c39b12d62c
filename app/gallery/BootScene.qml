import App
import Engine.Map
import Engine.Object
import Engine.Ui

BootScene {
    stretch: true
    town: town
    camera: camera
    splash: splash
    runner: runner
    widgetsPage: WidgetsPage { order: 1; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "0,228" }
    widgetsButton: widgetsButton
    mapButton: mapButton

    MapView { id: town; stretch: true; active: false }
    Camera { id: camera }

    Canvas {
        order: 2

        Button {
            id: widgetsButton
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            sizeDelta: "420x120"
            anchoredPosition: "0,132"
            pressedScale: 0.96
            components: [
                Panel { radius: 60; colorTop: "#27B57C"; colorBottom: "#1FA971"; shadow: 30; shadowDrop: 10 },
                HorizontalGroup { spacing: 18; align: Group.MiddleCenter }
            ]
            Icon { width: 54; height: 54; glyph: "palette"; color: "white" }
            Label { text: "Widgets"; fontSize: 42; weight: 700; color: "white" }
        }
        Button {
            id: mapButton
            active: false
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            sizeDelta: "420x120"
            anchoredPosition: "0,132"
            pressedScale: 0.96
            components: [
                Panel { radius: 60; colorTop: "#2B5A8F"; colorBottom: "#1D3557"; shadow: 30; shadowDrop: 10 },
                HorizontalGroup { spacing: 18; align: Group.MiddleCenter }
            ]
            Icon { width: 54; height: 54; glyph: "map"; color: "white" }
            Label { text: "Map"; fontSize: 42; weight: 700; color: "white" }
        }
    }

    Canvas {
        order: 3
        components: CanvasGroup { id: splash }

        Panel { stretch: true; colorTop: "#1D3557"; colorBottom: "#2F6596" }

        // A street of houses under a coin of a sun.
        Node {
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "660x520"
            anchoredPosition: "0,330"

            Panel { x: 420; y: 0; width: 170; height: 170; radius: 85; colorTop: "#FFD05E"; colorBottom: "#F2B134" }

            Panel { x: 20; y: 210; width: 150; height: 310; radiusTopLeft: 24; radiusTopRight: 24; color: "#7B5CD6" }
            Panel { x: 95; y: 210; width: 75; height: 310; radiusTopRight: 24; color: "#6A4CC2" }
            Panel { x: 186; y: 90; width: 170; height: 430; radiusTopLeft: 24; radiusTopRight: 24; color: "#F7FAFF" }
            Panel { x: 271; y: 90; width: 85; height: 430; radiusTopRight: 24; color: "#DCE6F5" }
            Panel { x: 372; y: 260; width: 130; height: 260; radiusTopLeft: 24; radiusTopRight: 24; color: "#FF6B4A" }
            Panel { x: 437; y: 260; width: 65; height: 260; radiusTopRight: 24; color: "#E9573A" }
            Panel { x: 518; y: 170; width: 122; height: 350; radiusTopLeft: 24; radiusTopRight: 24; color: "#27B57C" }
            Panel { x: 579; y: 170; width: 61; height: 350; radiusTopRight: 24; color: "#1FA971" }

            Panel { x: 48; y: 250; width: 34; height: 46; radius: 8; color: "#FFD05E" }
            Panel { x: 108; y: 250; width: 34; height: 46; radius: 8; color: "#FFD05E" }
            Panel { x: 48; y: 330; width: 34; height: 46; radius: 8; color: "#FFD05E" }
            Panel { x: 218; y: 136; width: 38; height: 50; radius: 8; color: "#27527F" }
            Panel { x: 286; y: 136; width: 38; height: 50; radius: 8; color: "#27527F" }
            Panel { x: 218; y: 226; width: 38; height: 50; radius: 8; color: "#27527F" }
            Panel { x: 286; y: 226; width: 38; height: 50; radius: 8; color: "#FFD05E" }
            Panel { x: 218; y: 316; width: 38; height: 50; radius: 8; color: "#27527F" }
            Panel { x: 286; y: 316; width: 38; height: 50; radius: 8; color: "#27527F" }
            Panel { x: 398; y: 304; width: 30; height: 42; radius: 8; color: "#FFE3DB" }
            Panel { x: 448; y: 304; width: 30; height: 42; radius: 8; color: "#FFE3DB" }
            Panel { x: 544; y: 214; width: 30; height: 42; radius: 8; color: "#D9F5E8" }
            Panel { x: 590; y: 214; width: 30; height: 42; radius: 8; color: "#D9F5E8" }
            Panel { x: 544; y: 290; width: 30; height: 42; radius: 8; color: "#D9F5E8" }

            Panel { x: -60; y: 508; width: 780; height: 24; radius: 12; color: "#14213D" }
        }

        Label {
            text: "Block by Block"
            fontSize: 108
            weight: 800
            color: "white"
            align: Label.Center
            anchorMin: "0,0.5"
            anchorMax: "1,0.5"
            sizeDelta: "0x140"
            anchoredPosition: "0,-60"
        }
        Label {
            text: "Own the streets you walk"
            fontSize: 42
            color: "#BCD3EA"
            align: Label.Center
            anchorMin: "0,0.5"
            anchorMax: "1,0.5"
            sizeDelta: "0x60"
            anchoredPosition: "0,-160"
        }

        Panel {
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            sizeDelta: "480x12"
            anchoredPosition: "0,300"
            radius: 6
            color: "#3D6F9F"
            Panel { id: runner; stretch: true; radius: 6; color: "#FFD05E" }
        }
        Label {
            text: "Loading…"
            fontSize: 34
            color: "#BCD3EA"
            align: Label.Center
            anchorMin: "0,0"
            anchorMax: "1,0"
            sizeDelta: "0x60"
            anchoredPosition: "0,240"
        }
    }
}
