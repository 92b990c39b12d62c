import Engine.Ui
import Market
import Platform
import UI

AnnouncementListItem {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x180"
    date: time
    content: words
    background: ground

    StyledPanel {
        id: ground
        stretch: true
        radius: Radius.Card
        components: VerticalGroup { padding: 30; spacing: 12 }
        ExtendedText { id: time; style: TextStyle.SmallSoft }
        TranslatableText { id: words; active: false; style: TextStyle.Body; components: LinkOpener {} }
    }
}
