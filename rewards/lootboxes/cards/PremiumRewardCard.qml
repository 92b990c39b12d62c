import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

LootboxPremiumVenueRewardCard {
    objectName: "rewardCard"
    stretch: true
    content: sides
    highLight: sides.glow
    backSideImage: sides.back
    frontSide: sides.front
    shimmerImage: sides.shine
    venueLook: look
    shares: won.text
    components: PremiumVenueLook { id: look; venueName: title; venueIcon: icon; backgroundImage: picture }

    RewardCardSides {
        id: sides

        StyledPanel { stretch: true; radius: Radius.Sheet; style: Style.PremiumBackground03 }
        CardBackground { id: picture; stretch: true; margin: 20; picture.radius: Radius.Sheet; placeholder.radius: Radius.Sheet }
        WonSharesTag { id: won }
        StyledPanel {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "16,16"
            offsetMax: "-16,172"
            radiusBottomLeft: Radius.Sheet
            radiusBottomRight: Radius.Sheet
            style: Style.PremiumBackground03

            ExtendedText { id: title; stretch: true; margin: 18; style: TextStyle.Heading; align: Label.Center }
        }
        ListPremiumIcon { id: icon; anchorMin: "0.5,0"; anchorMax: "0.5,0"; width: 120; height: 132; anchoredPosition: "0,210" }
    }
}
