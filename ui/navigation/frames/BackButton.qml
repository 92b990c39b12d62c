import UI.Layouts
import Engine.Ui

// Leaves a screen, from its upper left corner.
RoundButton {
    anchorMin: "0,1"
    anchorMax: "0,1"
    anchoredPosition: "108,-120"
    glyph: "arrow-left"
}
