import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

ChestRewardPopup {
    chestArea: chest
    titleText: title.text
    bottomText: tap.hint
    closeButton: close
    openedChestSpot: spot
    pickStage: pick
    previewStage: preview

    Backdrop { id: dim; alpha: 0 }
    Node { id: spot; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "340x340"; anchoredPosition: "0,456" }
    ChestArea { id: chest; background: dim; bottomTextTrigger: tap }
    TapArea { id: tap }
    StageTitle { id: title }
    PickRewardChestStage {
        id: pick
        active: false
        stretch: true
        chestRewardsParent: covered
        priceText: coins.caption
        openText: advice
        adButton: advert
        coinsButton: coins
        buttonsParent: payments
        freeClaimObj: hand
        priceLoader: pricing
        claimStage: claiming
        chestRewardPrefab: ChestCard {}

        CardRows { id: covered; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "1008x720"; anchoredPosition: "0,-96" }
        TranslatableText {
            id: advice
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "900x120"
            anchoredPosition: "0,-552"
            style: TextStyle.HeadingOnDark
            align: Label.Center
        }
        StyledIcon {
            id: hand
            active: false
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "132x132"
            anchoredPosition: "0,-690"
            glyph: "cursor-pointer"
            style: Style.PremiumBackground03
        }
        DefaultLoader { id: pricing; active: false; anchoredPosition: "0,-690" }
        HorizontalGroup {
            id: payments
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "1008x132"
            anchoredPosition: "0,-708"
            spacing: 24
            align: Group.MiddleCenter

            AdvertButton { id: advert; width: 480 }
            BigButton { id: coins; width: 420 }
        }
        ClaimRewardChestStage {
            id: claiming
            active: false
            stretch: true
            claimRewardSpot: middle
            flareObject: rays
            claimButton: claim
            closeButton: close

            Backdrop { bar.active: false }
            Flare { id: rays; anchoredPosition: "0,60" }
            Node { id: middle; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "576x768"; anchoredPosition: "0,60" }
            StageButton { id: claim; key: "action_claim" }
        }
    }
    PreviewChestStage {
        id: preview
        active: false
        stretch: true
        chestRewardsParent: picked
        infoText: comeBack
        timerText: timer
        components: CanvasGroup { catchPointers: false }

        CardRows { id: picked; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "1008x1020"; anchoredPosition: "0,96"; widestCard: 420 }
        VerticalGroup {
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "900x240"
            anchoredPosition: "0,-600"
            spacing: 12
            align: Group.MiddleCenter

            TranslatableText { id: comeBack; style: TextStyle.BodyOnDark; textSize: Style.Big; align: Label.Center }
            ExtendedText { id: timer; style: TextStyle.HeadingOnDark; textSize: Style.Large; align: Label.Center; tabularDigits: true }
        }
    }
    StageCloseButton { id: close }
}
