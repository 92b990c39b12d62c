import Engine.Ui
import UI

// The dark top of a screen, with its title. Its left end has room for a BackButton, its lower end for a bar of tabs.
StyledPanel {
    property alias titleKey: title.key

    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x276"
    style: Style.Header
    radiusBottomLeft: Radius.Sheet
    radiusBottomRight: Radius.Sheet

    TranslatableText {
        id: title
        anchorMin: "0,1"
        anchorMax: "0.72,1"
        offsetMin: "204,-180"
        offsetMax: "0,-60"
        style: TextStyle.HeadingOnDark
        textSize: Style.Large
        wrap: false
    }
}
