import UI.Layouts
import UI

// The button at the right end of a ShopRow.
BigButton {
    stretch: true
    caption.textSize: Style.Normal
    caption.wrap: true
    caption.offsetMin: "12,12"
    caption.offsetMax: "-12,0"
}
