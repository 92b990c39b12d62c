import Property.Layouts
import UI.Layouts
import Engine.Ui
import Property
import UI

// Everybody who owns shares of the venue.
ShareholdersInfo {
    active: false
    expandButton: frame.tap
    expandedImage: frame.arrow
    collapsedImage: frame.arrowUp
    body: frame.column
    title: frame.title
    countText: frame.info
    pool: rows.list
    listElement: room
    captions: captions
    nobody: nobody
    shareholderRecord: ShareholderRow {}

    SectionFrame {
        id: frame
        glyph: "account-multiple"
        tap.objectName: "shareholdersHead"
        column.padding: 18
        column.paddingBottom: 0

        Node {
            components: LayoutElement { id: room }
            RowList {
                id: rows
                objectName: "shareholdersList"
                stretch: true
                movementType: ScrollView.Clamped
                components: [Mask {}, DragHandler {}, ScrollConflictManager {}]
            }
            StyledPanel {
                id: captions
                anchorMin: "0,1"
                anchorMax: "1,1"
                offsetMin: "0,-84"
                offsetMax: "0,0"
                style: Style.BgLayer01
                components: HorizontalGroup { paddingLeft: 24; paddingRight: 156; align: Group.MiddleLeft }
                Caption { key: "venue_card_player"; style: TextStyle.SmallSoft }
                TranslatableText { key: "venue_card_shares"; style: TextStyle.SmallSoft; wrap: false }
            }
            TranslatableText { id: nobody; stretch: true; key: "venue_card_no_shareholders"; style: TextStyle.BodySoft; align: Label.Center }
        }
    }
}
