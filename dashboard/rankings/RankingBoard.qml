import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

RankingScreenTab {
    stretch: true
    scrollConflictManager: conflict
    objectPool: pool
    rowTemplate: RankingRow {}
    playerRanking: pinned
    topHolder: upper
    bottomHolder: lower
    headerAnimation: leaving
    beamText: title
    loader: loading
    emptyList: nothing
    loadFailed: failed

    CanvasGroup {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "48,-108"
        offsetMax: "-48,0"
        // No board is as long as that: the list doesn't reach up here, and without the title there would be a gap.
        components: ContentHeaderAnimation { id: leaving; animatedContent: beam; yAnimationThreshold: 1000000 }
        Node {
            id: beam
            stretch: true
            TranslatableText { id: title; anchorMin: "0,0"; anchorMax: "0.6,1"; margin: 0; style: TextStyle.Title; wrap: false }
            TranslatableText { anchorMin: "0.6,0"; anchorMax: "1,1"; margin: 0; key: "dashboard_empire_value"; style: TextStyle.SmallSoft; align: Label.Right; wrap: false }
        }
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,36"
        offsetMax: "-36,-108"

        CustomScrollRect {
            objectName: "board"
            stretch: true
            horizontal: false
            content: rows
            components: [CustomObjectPoolD { id: pool }, ScrollConflictManager { id: conflict }, Mask {}]
            Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1" }
        }
        Node { id: upper; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; sizeDelta: "0x156" }
        Node {
            id: lower
            anchorMin: "0,0"
            anchorMax: "1,0"
            pivot: "0.5,0"
            sizeDelta: "0x156"
            RankingRow { id: pinned; objectName: "ownPlace"; active: false }
        }
        Node { id: loading; stretch: true; components: ListLoadingIndicator {} }
        NothingHere { id: nothing; glyph: "trophy"; titleKey: "ranking_empty_title"; textKey: "ranking_empty_text" }
        LoadFailed { id: failed }
    }
}
