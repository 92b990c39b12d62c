import Rewards.Layouts
import Engine.Ui
import Rewards

LootboxRewardCard {
    objectName: "rewardCard"
    stretch: true
    content: sides
    highLight: sides.glow
    backSideImage: sides.back
    frontSide: sides.front
    shimmerImage: sides.shine
    cardImage: face.loader
    topTextBox: face.tagBox
    topText: face.tagText
    bottomBox: face.captionBox
    bottomText: face.captionText

    RewardCardSides { id: sides; CardFace { id: face; tagBox.sizeDelta: "420x96" } }
}
