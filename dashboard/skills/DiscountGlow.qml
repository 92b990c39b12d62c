import UI

// The pulsing ring around what is cheaper for a while.
DiscountIndicator {
    property alias radius: ring.radius

    active: false
    stretch: true
    backgroundGlow: ring

    StyledPanel {
        id: ring
        stretch: true
        radius: Radius.Card
        hollow: true
        borderWidth: 6
        borderStyle: Style.Promotion
        catchesPointers: false
    }
}
