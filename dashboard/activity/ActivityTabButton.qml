import UI.Layouts
import Dashboard
import Engine.Ui
import UI

IconTabButton {
    glyph: "bell"
    components: ActivitiesTabButton { notificationsCounter: badge; notificationsCounterText: count }

    StyledPanel {
        id: badge
        active: false
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        anchoredPosition: "42,-22"
        sizeDelta: "54x54"
        radius: Radius.Round
        style: Style.Bad
        borderWidth: 5
        borderStyle: Style.Card
        catchesPointers: false
        // Round for one digit, and longer for many.
        components: HorizontalGroup { paddingLeft: 12; paddingRight: 12; align: Group.MiddleCenter; fitWidth: true }
        ExtendedText {
            id: count
            style: TextStyle.Badge
            align: Label.Center
            wrap: false
            catchesPointers: false
            components: LayoutElement { minWidth: 30 }
        }
    }
}
