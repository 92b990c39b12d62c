import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import Nearby
import UI

LandsListPopup {
    objectPool: lands.list
    closeButton: frame.closeButton
    emptyListInfo: empty
    loadFailed: failed
    loader: loading
    listSize: room
    venueItemPrefab: VenueToBuyRow {}

    PopupFrame {
        id: frame
        card.style: Style.BgLayer03

        TranslatableText { key: "lands_list_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "lands_list_info"; style: TextStyle.BodySoft; align: Label.Center }
        Node {
            components: LayoutElement { id: room }
            RowList { id: lands; stretch: true }
            Node { id: loading; active: false; stretch: true; components: ListLoadingIndicator {} }
            NothingHere { id: empty; glyph: "flag-variant"; titleKey: "lands_list_empty_title"; textKey: "lands_list_empty" }
            LoadFailed { id: failed }
        }
    }
}
