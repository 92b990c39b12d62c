import UI
import UI.Layouts

// The button at the right end of a ShopRow.
BigButton {
    stretch: true
    caption.style: TextStyle.Badge
    caption.wrap: true
    caption.offsetMin: "12,12"
    caption.offsetMax: "-12,0"
}
