import Property.Layouts
import Engine.Ui
import Property
import UI

// Tells that the venue's category is the trend: how much cheaper it is, and for how long.
TrendInfo {
    active: false
    height: 108
    trendText: discount
    timeLeftText: left

    CardGround { style: Style.Promotion }
    HorizontalGroup {
        stretch: true
        paddingLeft: 36
        paddingRight: 36
        spacing: 18
        align: Group.MiddleLeft
        StyledIcon { width: 60; height: 60; glyph: "fire"; style: Style.BgLayer01 }
        ExtendedText { id: discount; style: TextStyle.HeadingOnDark; wrap: false }
        Caption { key: "venue_card_on_trend"; style: TextStyle.BodyOnDark }
        StyledIcon { width: 42; height: 42; glyph: "clock"; style: Style.BgLayer01 }
        ExtendedText { id: left; style: TextStyle.BodyOnDark; wrap: false; tabularDigits: true }
    }
}
