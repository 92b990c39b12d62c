import UI.Layouts
import UI

// Floats over the lower end of a list that has been scrolled far.
RoundButton {
    active: false
    anchorMin: "0.5,0"
    anchorMax: "0.5,0"
    anchoredPosition: "0,252"
    glyph: "arrow-up"
    style: Style.DarkBox
    iconStyle: Style.BgLayer01
}
