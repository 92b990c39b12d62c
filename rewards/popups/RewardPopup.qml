import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

RewardPopup {
    titleText: title
    messageText: message
    labelText: label
    buttonText: claim.caption
    amountText: face.captionText
    icon: face.loader
    claimButton: claim
    closeButton: frame.closeButton

    PopupFrame {
        id: frame

        VerticalGroup {
            spacing: 6

            TranslatableText { id: label; style: TextStyle.Heading; textMaterial: Style.Trend; textSize: Style.Normal; align: Label.Center }
            TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
        }
        CardShowcase { CardCanvas { CardFace { id: face; captionBox.active: true; captionText.objectName: "amountText" } } }
        TranslatableText { id: message; style: TextStyle.BodySoft; align: Label.Center }
        ShiningButton { id: claim }
    }
}
