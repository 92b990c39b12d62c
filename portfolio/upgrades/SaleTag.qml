import UI

// Pulses at the upper left corner of what is cheaper for a while.
DiscountIndicator {
    active: false
    anchorMin: "0,1"
    anchorMax: "0,1"
    offsetMin: "-12,-54"
    offsetMax: "54,12"
    backgroundGlow: halo

    StyledPanel { id: halo; stretch: true; margin: -9; radius: Radius.Round; style: Style.PremiumBackground03; catchesPointers: false }
    StyledPanel {
        stretch: true
        radius: Radius.Round
        style: Style.Promotion
        catchesPointers: false

        StyledIcon { stretch: true; margin: 12; glyph: "percent"; style: Style.Card; catchesPointers: false }
    }
}
