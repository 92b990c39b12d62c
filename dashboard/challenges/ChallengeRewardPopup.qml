import Dashboard
import Rewards.Layouts

ChallengeRewardView {
    caseArea: chest
    titleText: title.text
    closeButton: close
    showAllRewards: rewards
    claimButton: claim

    Backdrop { id: dim; alpha: 0 }
    ChestArea { id: chest; background: dim; bottomTextTrigger: tap }
    TapArea { id: tap; hint.key: "claim_chest_tap_to_open_label" }
    AllRewardsStep {
        id: rewards
        StageButton { id: claim; key: "action_claim" }
    }
    StageTitle { id: title }
    StageCloseButton { id: close }
}
