import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

UnlockCategoryCard {
    background: face.ground
    venueIcon: icon
    categoryName: caption

    CardCanvas {
        TintedCardFace { id: face }
        ListVenueIcon { id: icon; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; width: 300; height: 330; anchoredPosition: "0,72" }
        StyledPanel {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "16,16"
            offsetMax: "-16,172"
            radiusBottomLeft: Radius.Sheet
            radiusBottomRight: Radius.Sheet
            style: Style.BgLayer01

            TranslatableText { id: caption; stretch: true; margin: 6; style: TextStyle.Title; align: Label.Center }
        }
    }
}
