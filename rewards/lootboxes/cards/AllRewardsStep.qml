import Rewards.Layouts
import Engine.Ui
import Rewards

ShowAllRewardsStep {
    active: false
    stretch: true
    gridParent: cards
    cardPrefab: PlainRewardCard {}

    Flare { alpha: 0.6 }
    CardRows { id: cards; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "1008x1020"; anchoredPosition: "0,60"; widestCard: 420 }
}
