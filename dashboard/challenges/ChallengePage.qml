import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

QuestTab {
    stretch: true
    closeButton: close
    body: challenge
    emptyPage: nothing
    content: rows
    challengeListItem: ChallengeTaskRow {}
    challengeTitle: title
    challengeProgress: progress
    timer: ending
    timerText: timeLeft

    Node {
        id: challenge
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,0"
        offsetMax: "-36,-348"

        ScrollView {
            objectName: "tasks"
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMax: "0,-480"
            horizontal: false
            passesCrossingDrags: false
            content: rows
            components: Mask {}
            VerticalGroup { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; fitHeight: true; paddingBottom: 36; spacing: 18 }
        }
        QuestChallengeProgress {
            id: progress
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            sizeDelta: "0x456"
            playerPoints: points
            progressSlider: bar
            rewardParent: chests
            chestPrefab: ChallengeChest {}

            StyledPanel { stretch: true; radius: Radius.Card; style: Style.Card }
            TranslatableText { id: title; x: 36; y: 24; width: 660; height: 66; style: TextStyle.Title; wrap: false }
            HorizontalGroup {
                id: ending
                x: 36
                y: 99
                width: 660
                height: 48
                spacing: 12
                align: Group.MiddleLeft
                components: ReadingOrder {}
                TranslatableText { key: "challenge_ends_label"; style: TextStyle.SmallSoft; wrap: false }
                ExtendedText { id: timeLeft; style: TextStyle.Small; tabularDigits: true; wrap: false }
            }
            StyledPanel {
                anchorMin: "1,1"
                anchorMax: "1,1"
                offsetMin: "-276,-126"
                offsetMax: "-30,-30"
                radius: Radius.Round
                style: Style.CoinsTint
                components: HorizontalGroup { spacing: 12; align: Group.MiddleCenter }
                StyledIcon { width: 66; height: 66; glyph: "star"; style: Style.Coins }
                ExtendedText { id: points; style: TextStyle.Heading; wrap: false }
            }
            // Placed so that each quarter of the bar ends under a chest.
            ProgressBar { id: bar; anchorMin: "0.5,0"; anchorMax: "0.5,0"; sizeDelta: "813x30"; anchoredPosition: "-24,96"; style: Style.Coins }
            Node { id: chests; anchorMin: "0.5,0"; anchorMax: "0.5,0"; sizeDelta: "780x264"; anchoredPosition: "78,156" }
        }
    }
    NothingHere { id: nothing; glyph: "calendar-blank"; titleKey: "challenge_empty_title"; textKey: "challenge_empty_text" }
    BackButton { id: close }
}
