import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

QuestsScreenCanvas {
    prizeLabel: label
    cashPrizeText: cash.amount
    coinPrizeText: coins.amount
    exitButton: exit
    progressSlider: bar
    sliderText: count
    contentParent: rows
    questItemPrefab: QuestRow {}
    body: quest
    loader: loading
    emptyPage: nothing
    loadFailed: failed

    StyledPanel {
        stretch: true
        style: Style.Page

        TitleBand { titleKey: "begginer_task_title" }
        Node {
            id: quest
            active: false
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "36,0"
            offsetMax: "-36,-204"

            ScrollView {
                objectName: "tasks"
                anchorMin: "0,0"
                anchorMax: "1,1"
                offsetMax: "0,-384"
                horizontal: false
                content: rows
                components: Mask {}
                VerticalGroup { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; fitHeight: true; paddingBottom: 36; spacing: 18 }
            }
            StyledPanel {
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                sizeDelta: "0x354"
                radius: Radius.Card
                style: Style.Card
                shadow: 24
                shadowDrop: 8
                components: HorizontalGroup { padding: 36; spacing: 36; align: Group.MiddleLeft }

                Image { width: 252; height: 252; keepAspect: true; picture: "assets_challenges/challenge_locked_chest" }
                VerticalGroup {
                    spacing: 18
                    align: Group.MiddleLeft
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

                    TranslatableText { id: label; style: TextStyle.BodyBold }
                    HorizontalGroup {
                        spacing: 18
                        PrizeAmount { id: coins; height: 96; style: Style.CoinsTint }
                        PrizeAmount { id: cash; height: 96; style: Style.GoodTint }
                    }
                    HorizontalGroup {
                        spacing: 18
                        align: Group.MiddleLeft
                        ProgressBar { id: bar; components: LayoutElement { flexibleWidth: 1 } }
                        ExtendedText { id: count; style: TextStyle.Number; wrap: false }
                    }
                }
            }
        }
        Node { id: loading; active: false; stretch: true; components: ListLoadingIndicator {} }
        NothingHere { id: nothing; glyph: "clipboard-check"; titleKey: "challenge_empty_title"; textKey: "challenge_empty_text" }
        LoadFailed { id: failed }
        BackButton { id: exit }
    }
}
