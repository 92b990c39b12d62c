import UI.Layouts
import Engine.Ui
import UI

// The head of the profile and registration screens. What is written in it stands in a row above the player.
StyledPanel {
    property alias avatar: avatar
    property alias nameText: name
    property alias countryText: country
    default property alias heading: row.data

    style: Style.Header
    radiusBottomLeft: Radius.Sheet
    radiusBottomRight: Radius.Sheet
    components: VerticalGroup { padding: 48; paddingTop: 60; spacing: 24 }

    HorizontalGroup { id: row; height: 120; spacing: 36; align: Group.MiddleLeft }
    HorizontalGroup {
        spacing: 36
        align: Group.MiddleLeft

        FramedAvatar { id: avatar; width: 264; height: 264; levelSize: Style.BiggerNormal }
        VerticalGroup {
            spacing: 6
            align: Group.MiddleLeft
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

            EmojiExtendedText { id: name; style: TextStyle.Figure; textColor: Style.LightNeutral; wrap: false }
            ExtendedText { id: country; style: TextStyle.BodyOnDark; wrap: false }
        }
    }
}
