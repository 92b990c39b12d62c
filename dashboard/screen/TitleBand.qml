import Engine.Ui
import UI

// The dark top of a screen, with its title. Its lower end has room for a bar of tabs.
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
        anchorMax: "0.55,1"
        offsetMin: "48,-180"
        offsetMax: "0,-72"
        style: TextStyle.HeadingOnDark
        textSize: Style.Large
        wrap: false
    }
}
