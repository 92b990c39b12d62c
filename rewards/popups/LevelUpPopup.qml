import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

LevelUpPopup {
    titleText: title.text
    claimButton: claim
    doubleRewardButton: advert
    doubleButtonText: hint
    choices: buttons
    gridUnlockableParent: grid
    playerAvatar: avatar
    gridSizeFitter: fitter
    unlockCategoryCard: UnlockCategoryTile {}
    unlockCardWithInfo: UnlockCardWithInfo {
        runtimeTexture: face.loader
        translatableTM: face.captionText

        CardCanvas { CardFace { id: face; captionBox.active: true } }
    }

    Backdrop {}
    Node {
        anchorMin: "0.5,0"
        anchorMax: "0.5,1"
        offsetMin: "-504,60"
        offsetMax: "504,-156"

        Flare { anchorMin: "0.5,1"; anchorMax: "0.5,1"; anchoredPosition: "0,-150"; sizeDelta: "1200x1200"; alpha: 0.7 }
        FramedAvatar { id: avatar; anchorMin: "0.5,1"; anchorMax: "0.5,1"; width: 288; height: 288; levelSize: Style.Big; anchoredPosition: "0,-144" }
        StageTitle { id: title; anchorMin: "0.5,1"; anchorMax: "0.5,1"; anchoredPosition: "0,-366"; text.key: "level_up_title" }
        TranslatableText {
            anchorMin: "0.5,1"
            anchorMax: "0.5,1"
            sizeDelta: "936x60"
            anchoredPosition: "0,-480"
            key: "level_up_unlocked"
            style: TextStyle.HeadingOnDark
            align: Label.Center
        }
        ScrollView {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,372"
            offsetMax: "0,-534"
            horizontal: false
            content: page
            components: Mask {}

            VerticalGroup {
                id: page
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                fitHeight: true
                align: Group.MiddleCenter
                components: LayoutElement { minHeight: 798 }

                Node {
                    id: grid
                    components: [
                        GridGroup { constraint: GridGroup.FixedColumnCount; constraintCount: 4; spacing: "18x18"; align: Group.UpperCenter },
                        LayoutElement {},
                        GridSizeFitter { id: fitter; item: cell; keepCellAspectRatio: true; toggleConstraint: true; widthConstraint: 1008 }
                    ]
                }
            }
            Node { id: cell; active: false; width: 240; height: 320 }
        }
        VerticalGroup {
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            sizeDelta: "720x372"
            anchoredPosition: "0,186"
            spacing: 24
            align: Group.LowerCenter
            components: CanvasGroup { id: buttons }

            TranslatableText { id: hint; style: TextStyle.BodyOnDark; align: Label.Center }
            AdvertButton { id: advert }
            BigButton { id: claim; key: "action_claim" }
        }
    }
}
