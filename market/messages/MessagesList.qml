import UI.Layouts
import Engine.Ui
import Market
import UI

// The common look of the messages' tabs: room for the header, a picture with a few words, the title, then the rows.
MessagesListParts {
    property alias glyph: sign.glyph
    property alias titleKey: title.key
    property alias aboutKey: about.key
    property alias spanKey: span.key
    property alias empty: nothing
    property alias conflict: conflict

    stretch: true
    objectPool: pool
    topPositionParent: chip
    titleTransform: title
    emptyList: nothing
    loadFailed: failed
    loader: waiting

    CustomScrollRect {
        objectName: "messages"
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,0"
        offsetMax: "-36,0"
        horizontal: false
        content: rows
        components: [CustomObjectPoolD { id: pool }, ScrollConflictManager { id: conflict }]
        Node {
            id: rows
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            StyledPanel {
                anchorMin: "0,1"
                anchorMax: "1,1"
                offsetMin: "0,-546"
                offsetMax: "0,-282"
                radius: Radius.Card
                style: Style.HyperlinkButtonPressedHighlight
                components: HorizontalGroup { padding: 48; spacing: 42; align: Group.MiddleLeft }
                StyledIcon { id: sign; width: 144; height: 144; style: Style.PremiumBackground03 }
                TranslatableText { id: about; style: TextStyle.BodyOnDark; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 } }
            }
            TranslatableText {
                id: title
                anchorMin: "0,1"
                anchorMax: "1,1"
                offsetMin: "12,-642"
                offsetMax: "0,-570"
                style: TextStyle.Title
                wrap: false
            }
        }
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,0"
        offsetMax: "0,-642"
        Node { id: waiting; stretch: true; components: ListLoadingIndicator {} }
        NothingHere { id: nothing }
        LoadFailed { id: failed }
    }
    StyledPanel {
        id: chip
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        pivot: "0.5,1"
        anchoredPosition: "0,-250"
        sizeDelta: "360x60"
        radius: Radius.Round
        style: Style.BgLayer01
        shadow: 12
        shadowDrop: 3
        catchesPointers: false
        components: HorizontalGroup { paddingLeft: 30; paddingRight: 30; fitWidth: true; align: Group.MiddleCenter }
        TranslatableText { id: span; style: TextStyle.Small; wrap: false; catchesPointers: false }
    }
}
