import Property.Layouts
import Engine.Ui
import Property
import UI

// What all shares of a venue are worth.
PropertyValueInfo {
    active: false
    height: 132
    valueText: amount

    CardGround {}
    SignDisc { glyph: "domain" }
    HorizontalGroup {
        stretch: true
        paddingLeft: 132
        paddingRight: 36
        spacing: 18
        align: Group.MiddleLeft
        Caption { key: "venue_card_total_value"; style: TextStyle.BodyBold }
        ExtendedText { id: amount; style: TextStyle.Heading; wrap: false }
    }
}
