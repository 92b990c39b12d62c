import UI
import UI.Layouts

// Closes a screen that has no navigation bar, from where the bar would be. It needs the lowest 180 units.
RoundButton {
    anchorMin: "0.5,0"
    anchorMax: "0.5,0"
    anchoredPosition: "0,96"
    glyph: "close"
    style: Style.DarkBox
    iconStyle: Style.BgLayer01
}
