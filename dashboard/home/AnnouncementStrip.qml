import Dashboard
import Engine.Ui
import UI

AnouncementsContent {
    objectName: "announcements"
    title: heading
    infoText: words
    closeButton: close
    components: VerticalGroup {}

    StyledPanel {
        radius: Radius.Card
        style: Style.GoodTint
        components: HorizontalGroup { padding: 30; paddingRight: 12; spacing: 24 }

        StyledIcon { width: 72; height: 72; glyph: "bullhorn"; style: Style.ActionPressed }
        VerticalGroup {
            spacing: 6
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
            TranslatableText { id: heading; objectName: "announcementTitle"; style: TextStyle.BodyBold }
            TranslatableText { id: words; style: TextStyle.Small }
        }
        Button {
            id: close
            objectName: "closeAnnouncement"
            width: 96
            height: 72
            pressedScale: 0.9
            components: ButtonAudioListener {}
            StyledIcon { stretch: true; margin: 12; glyph: "close"; style: Style.SoftInk }
        }
    }
}
