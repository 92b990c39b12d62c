// Every basic widget in each of its states, for those who work on them.
import Engine.Ui

Canvas {
    Panel { stretch: true; color: "#EEF3FA" }

    VerticalGroup {
        stretch: true

        Panel {
            height: 190
            colorTop: "#1D3557"
            colorBottom: "#27527F"
            shadow: 30
            shadowDrop: 8
            components: HorizontalGroup { padding: 36; paddingTop: 48; spacing: 24; align: Group.MiddleLeft }
            Icon { width: 72; height: 72; glyph: "palette"; color: "#F2B134" }
            Label { text: "Widgets"; fontSize: 56; weight: 800; color: "white"; components: LayoutElement { flexibleWidth: 1 } }
            Panel {
                height: 72
                radius: 36
                colorTop: "#FFD05E"
                colorBottom: "#F2B134"
                components: HorizontalGroup { padding: 12; paddingRight: 30; spacing: 12; align: Group.MiddleLeft }
                Icon { width: 48; height: 48; glyph: "coin"; color: "#14213D" }
                Label { text: "12,480"; fontSize: 34; weight: 700; tabularDigits: true }
            }
        }

        ScrollView {
            components: LayoutElement { flexibleHeight: 1 }
            horizontal: false
            content: samples

            VerticalGroup {
                id: samples
                anchorMin: "0,1"
                anchorMax: "1,1"
                fitHeight: true
                padding: 36
                spacing: 36

                // Texts
                Panel {
                    radius: 36
                    shadow: 28
                    shadowDrop: 10
                    components: VerticalGroup { padding: 36; spacing: 18 }
                    Label { text: "Riverside Bakery"; fontSize: 42; weight: 700 }
                    Label {
                        text: "Rent of <b>1,250</b> a day, <color=#1FA971>+12%</color> since <i>Monday</i>, <s>900</s> before. <sprite name=\"1f3e0\"> Owned by <link=\"owner\"><color=#27527F><b>Ana 🧑‍🚀</b></color></link>, who has owned it since the very first day of the town."
                        color: "#5B6B8C"
                    }
                    HorizontalGroup {
                        spacing: 24
                        expandWidth: true
                        Label { text: "LEVEL UP"; color: "white"; fontSize: 56; weight: 800; colorTop: "#FFD76E"; colorBottom: "#E8912D"; outline: 5; outlineColor: "#7A3E0C"; shadow: 6; shadowOffset: "0,-6"; shadowColor: "#60000000" }
                        Label { text: "Premium"; fontSize: 56; weight: 800; color: "white"; glow: 24; glowColor: "#7B5CD6"; align: Label.Center }
                        Label { text: "Trend"; upperCase: true; fontSize: 56; weight: 800; color: "#FF6B4A"; align: Label.Right }
                    }
                    HorizontalGroup {
                        spacing: 36
                        expandWidth: true
                        Label { text: "1,111,111\n9,876,540"; tabularDigits: true; fontSize: 42; weight: 600 }
                        Label { text: "مرحبا بكم في المدينة 123"; align: Label.Left }
                        Label { text: "ברוכים הבאים"; align: Label.Left }
                    }
                    HorizontalGroup {
                        spacing: 24
                        expandWidth: true
                        Panel {
                            height: 84; radius: 18; color: "#EEF3FA"
                            Label { margin: 12; wrap: false; text: "The Grand Old Theatre of the Northern Harbour" }
                        }
                        Panel {
                            height: 84; radius: 18; color: "#EEF3FA"
                            Label { margin: 12; fit: true; minFontSize: 18; maxFontSize: 42; text: "The Grand Old Theatre of the Northern Harbour" }
                        }
                    }
                }

                // Surfaces
                HorizontalGroup {
                    spacing: 24
                    expandWidth: true
                    Panel {
                        height: 120; radius: 28; colorTop: "#2BC487"; colorBottom: "#1FA971"; shadow: 18; shadowDrop: 8; shadowColor: "#591FA971"
                        Label { stretch: true; text: "Buy"; align: Label.Center; color: "white"; fontSize: 42; weight: 700 }
                    }
                    Panel {
                        height: 120; radius: 28; color: "#17875A"
                        Label { stretch: true; text: "Pressed"; align: Label.Center; color: "white"; fontSize: 42; weight: 700 }
                    }
                    Panel {
                        height: 120; radius: 28; borderWidth: 4; borderColor: "#1FA971"
                        Label { stretch: true; text: "Later"; align: Label.Center; color: "#1FA971"; fontSize: 42; weight: 700 }
                    }
                    Panel {
                        height: 120; radius: 0; radiusTopLeft: 60; radiusBottomRight: 60
                        colorTopLeft: "#FF6B4A"; colorTopRight: "#F2B134"; colorBottomLeft: "#7B5CD6"; colorBottomRight: "#27527F"
                    }
                }

                // Pictures
                Panel {
                    radius: 36
                    shadow: 28
                    shadowDrop: 10
                    components: HorizontalGroup { padding: 36; spacing: 24; align: Group.MiddleLeft }
                    Image { width: 200; height: 160; picture: "qrc:/engine/art/shop.svg" }
                    Panel { width: 160; height: 160; radius: 80; picture: "qrc:/engine/art/shop.svg"; shape: Image.Covering; borderWidth: 8; borderColor: "#F2B134" }
                    Image { width: 120; height: 160; picture: "qrc:/engine/art/shop.svg"; keepAspect: true; color: "#B0C4FF" }
                    Image {
                        width: 230; height: 130; picture: "qrc:/engine/art/bubble.svg"; shape: Image.Sliced; sliceBorder: 34
                        Label { stretch: true; text: "Hello!"; align: Label.Center; color: "white"; weight: 700 }
                    }
                    Panel {
                        width: 130; height: 130; radius: 65; hollow: true; borderWidth: 18; borderColor: "#D8E1F0"
                        Panel { stretch: true; radius: 65; hollow: true; borderWidth: 18; borderColor: "#1FA971"; fillMethod: Image.Radial; fillOrigin: Image.FromTop; fillAmount: 0.7 }
                    }
                }

                // Progress
                HorizontalGroup {
                    spacing: 24
                    expandWidth: true
                    Panel {
                        height: 36; radius: 18; color: "#D8E1F0"
                        Panel { stretch: true; radius: 18; colorTop: "#2BC487"; colorBottom: "#1FA971"; fillMethod: Image.Horizontal; fillOrigin: Image.FromLeft; fillAmount: 0.62 }
                    }
                    Panel {
                        height: 36; radius: 18; color: "#D8E1F0"
                        Panel { stretch: true; radius: 18; color: "#F2B134"; fillMethod: Image.Horizontal; fillOrigin: Image.FromLeft; fillAmount: 0.04 }
                    }
                }

                // Icons, a masked card and a chart
                HorizontalGroup {
                    spacing: 24
                    expandWidth: true
                    Panel {
                        radius: 36
                        height: 330
                        shadow: 28
                        shadowDrop: 10
                        GridGroup {
                            stretch: true
                            cellSize: "84x84"
                            spacing: "18x24"
                            align: Group.MiddleCenter
                            constraint: GridGroup.FixedColumnCount
                            constraintCount: 3
                            Icon { glyph: "home"; color: "#1FA971" }
                            Icon { glyph: "map-marker"; color: "#FF6B4A" }
                            Icon { glyph: "lock"; color: "#27527F" }
                            Icon { glyph: "trophy"; color: "#F2B134" }
                            Icon { glyph: "star"; color: "#7B5CD6" }
                            Icon { glyph: "gift"; color: "#D64550" }
                        }
                    }
                    Panel {
                        height: 330
                        radius: 36
                        components: Mask { shape: Mask.Shaped }
                        Image { stretch: true; picture: "qrc:/engine/art/shop.svg"; shape: Image.Covering }
                        Panel {
                            anchorMin: "0,0"; anchorMax: "1,0"; offsetMin: "0,0"; offsetMax: "0,96"
                            color: "#B314213D"
                            Label { stretch: true; text: "Masked"; color: "white"; align: Label.Center; weight: 700 }
                        }
                    }
                    Panel {
                        height: 330
                        radius: 36
                        shadow: 28
                        shadowDrop: 10
                        LineChart { margin: 30; values: [12, 15, 14, 18, 17, 23] }
                    }
                }

                ControlSamples {}
            }
        }
    }
}
