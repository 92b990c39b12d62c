import Engine.Object
import Engine.Ui

Canvas {
    Panel {
        stretch: true
        color: "#EEF3FA"

        VerticalGroup {
            stretch: true
            margin: 36
            spacing: 36

            Label { text: "Widgets"; fontSize: 56; weight: 800 }
            Panel {
                height: 220
                radius: 36
                shadow: 30
                shadowDrop: 12
                Label { stretch: true; margin: 36; text: "A card with <b>bold</b>, <i>italic</i>, <color=#1FA971>green</color> and <s>struck</s> words 🎉" }
            }
            HorizontalGroup {
                height: 120
                spacing: 24
                Icon { glyph: "home"; width: 96; height: 96; color: "#1FA971" }
                Icon { glyph: "map-marker"; width: 96; height: 96; color: "#FF6B4A" }
                Icon { glyph: "lock"; width: 96; height: 96; color: "#1D3557" }
            }
        }
    }
}
