import Engine.Ui
import Rewards
import Rewards.Layouts
import UI
import UI.Layouts

LevelUpPopupView {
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
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "1008x1800"

        Flare { anchoredPosition: "0,660"; sizeDelta: "1200x1200" }
        FramedAvatar { id: avatar; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; width: 336; height: 336; anchoredPosition: "0,672" }
        StageTitle { id: title; anchoredPosition: "0,420"; text.key: "level_up_title" }
        TranslatableText {
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "936x60"
            anchoredPosition: "0,300"
            key: "level_up_unlocked"
            style: TextStyle.HeadingOnDark
            align: Label.Center
        }
        ScrollView {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "0,396"
            offsetMax: "0,1146"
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
                components: LayoutElement { minHeight: 750 }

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
