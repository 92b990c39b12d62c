import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

LootboxVenueRewardCard {
    objectName: "rewardCard"
    stretch: true
    content: sides
    highLight: sides.glow
    backSideImage: sides.back
    frontSide: sides.front
    shimmerImage: sides.shine
    venueColorBackround: face.ground
    category: kind
    level: levelNumber
    venueIcon: icon
    shares: won.text
    propertyName: venueName
    adders: address

    RewardCardSides {
        id: sides

        TintedCardFace { id: face }
        ListVenueIcon { id: icon; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; width: 240; height: 264; anchoredPosition: "0,48" }
        WonSharesTag { id: won }
        StyledPanel {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "16,16"
            offsetMax: "-16,216"
            radiusBottomLeft: Radius.Sheet
            radiusBottomRight: Radius.Sheet
            style: Style.BgLayer01
            components: VerticalGroup { padding: 12; spacing: 4; align: Group.MiddleCenter }

            ExtendedText { id: venueName; style: TextStyle.Heading; align: Label.Center; wrap: false }
            HorizontalGroup {
                spacing: 9
                align: Group.MiddleCenter

                TranslatableText { id: kind; style: TextStyle.Small; wrap: false }
                StyledIcon { width: 30; height: 30; glyph: "arrow-up-bold-circle"; style: Style.BgBarPositive }
                ExtendedText { id: levelNumber; style: TextStyle.Small; wrap: false }
            }
            ExtendedText { id: address; style: TextStyle.SmallSoft; align: Label.Center; wrap: false }
        }
    }
}
