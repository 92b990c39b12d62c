import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

LootboxRewardPopUp {
    loader: curtain.loader
    loadingCloseButton: curtain.closeButton
    lootboxStepShowChest: chest
    lootboxStepRewardsCollection: collection
    lootboxStepRewardsSummary: summary

    Backdrop { id: dim; alpha: 0.7 }
    LoadingCurtain { id: curtain }
    RewardCardKinds { id: kinds }
    ShowChestStep { id: chest; background: dim }
    LootboxStepRewardsCollection {
        id: collection
        active: false
        stretch: true
        cardsContainer: spot
        cardMaker: kinds
        rewardBackgroungFlare: rays
        claimRewardButton: claim
        claimPremiumVenueRewardButton: claimPremium

        Flare { id: rays; anchoredPosition: "0,60" }
        Node { id: spot; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "576x768"; anchoredPosition: "0,60" }
        StageButton { id: claim; active: false; key: "action_claim" }
        StageButton { id: claimPremium; active: false; key: "lootbox_claim_premium"; style: Style.BundleBadge }
    }
    LootboxStepRewardsSummary {
        id: summary
        active: false
        stretch: true
        titleContainer: title
        cardsContainer: cards
        cardMaker: kinds
        closeButton: close
        purchaseSection: again
        purchaseText: offer
        purchaseButton: buy
        lootboxRewardChancesButton: chances

        StageTitle {
            id: title
            text.key: "preview_prizes_popup_title_label"

            ChancesButton { id: chances; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; anchoredPosition: "-450,0" }
        }
        CardRows { id: cards; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "1008x1080"; anchoredPosition: "0,72"; widestCard: 420 }
        VerticalGroup {
            id: again
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "720x240"
            anchoredPosition: "0,-720"
            spacing: 24
            align: Group.MiddleCenter

            TranslatableText { id: offer; style: TextStyle.HeadingOnDark; align: Label.Center }
            StoreButton { id: buy }
        }
        StageCloseButton { id: close }
    }
}
