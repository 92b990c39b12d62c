import UI.Layouts
import Engine.Ui
import Nearby
import UI

TrendListItem {
    objectName: "trendRow"
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "-72x192"
    venueIcon: icon
    propertyName: name
    propertyLocation: place
    actionButton: action
    agentIcon: send
    buyIcon: buy
    lockText: lock
    background: ground

    StyledPanel {
        id: ground
        stretch: true
        radius: Radius.Card
        components: HorizontalGroup { paddingLeft: 24; paddingRight: 30; spacing: 24; align: Group.MiddleLeft }

        ListVenueIcon { id: icon }
        VerticalGroup {
            spacing: 6
            align: Group.MiddleLeft
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
            ExtendedText { id: name; style: TextStyle.Heading; textSize: Style.BiggerNormal; wrap: false }
            ExtendedText { id: place; style: TextStyle.SmallSoft; wrap: false }
        }
        ExtendedText { id: lock; active: false; style: TextStyle.BodyBold; textColor: Style.Positive; align: Label.Right; wrap: false }
        Button {
            id: action
            width: 252
            height: 108
            pressedScale: 0.95
            disabledLook: ControlLook { opacity: 0.4 }
            components: ButtonAudioListener {}

            RaisedPanel {
                id: buy
                stretch: true
                style: Style.BgBarPositive
                components: HorizontalGroup { padding: 12; paddingBottom: 21; spacing: 9; align: Group.MiddleCenter }
                StyledIcon { width: 48; height: 48; glyph: "cart"; style: Style.BgLayer01 }
                TranslatableText { key: "trends_row_buy"; style: TextStyle.ButtonAsWritten; textSize: Style.Normal; wrap: false }
            }
            RaisedPanel {
                id: send
                stretch: true
                style: Style.HyperlinkButtonPressedHighlight
                components: HorizontalGroup { padding: 12; paddingBottom: 21; spacing: 9; align: Group.MiddleCenter }
                StyledIcon { width: 48; height: 48; glyph: "briefcase"; style: Style.BgLayer01 }
                TranslatableText { key: "trends_row_send"; style: TextStyle.ButtonAsWritten; textSize: Style.Normal; wrap: false }
            }
        }
    }
}
