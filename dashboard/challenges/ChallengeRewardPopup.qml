import Rewards.Layouts
import Dashboard
import Engine.Ui
import UI

ChallengeRewardPopup {
    caseArea: chest
    titleText: title.text
    closeButton: close
    showAllRewards: rewards
    claimButton: claim

    Backdrop {
        id: dim
        alpha: 0

        // There is no top bar to keep in sight.
        StyledPanel { anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "0,-168"; offsetMax: "0,0"; style: Style.DarkBox }
    }
    ChestArea { id: chest; background: dim; bottomTextTrigger: tap }
    TapArea { id: tap; hint.key: "claim_chest_tap_to_open_label" }
    AllRewardsStep {
        id: rewards
        StageButton { id: claim; key: "action_claim" }
    }
    StageTitle { id: title }
    StageCloseButton { id: close }
}
