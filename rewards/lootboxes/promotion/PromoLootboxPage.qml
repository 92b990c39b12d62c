import Rewards.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Rewards
import UI

PromoLootboxTabContent {
    closeButton: close
    venueLook: look
    tierHighLight: highlight
    chestTextureLoader: chest
    estimatedProfitBox: profit
    estimatedProfitText: profit.amount
    promoDurationBox: clock
    promoDurationText: timeLeft
    chestsChanceText: chance
    chestsAmount: amount
    lootboxRewardChancesButton: chances
    openVenueCardButton: venue
    nextTabButton: next
    previousTabButton: previous
    buyButton: buy
    components: PremiumVenueLook { id: look; venueName: title; venueIcon: icon; backgroundImage: picture }

    StyledPanel {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "900x1464"
        radius: Radius.Sheet
        style: Style.BgLayer01

        Panel {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-804"
            offsetMax: "0,0"
            radiusTopLeft: Radius.Sheet
            radiusTopRight: Radius.Sheet
            components: RuntimeTextureBundleLoader { id: highlight }
        }
        Button {
            id: venue
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "24,-780"
            offsetMax: "-24,-24"
            pressedScale: 0.98
            components: ButtonAudioListener {}

            CardBackground { id: picture; stretch: true; picture.radius: Radius.Card; placeholder.radius: Radius.Card }
            StyledPanel {
                anchorMin: "0,0"
                anchorMax: "1,0"
                offsetMin: "0,0"
                offsetMax: "0,204"
                radiusBottomLeft: Radius.Card
                radiusBottomRight: Radius.Card
                style: Style.PopupDarkBackground
                components: HorizontalGroup { paddingLeft: 24; paddingRight: 24; spacing: 24; align: Group.MiddleLeft }

                ListPremiumIcon { id: icon }
                VerticalGroup {
                    align: Group.MiddleLeft
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

                    TranslatableText { id: chance; style: TextStyle.BodyOnDark }
                    ExtendedText { id: title; style: TextStyle.HeadingOnDark; textSize: Style.Large; wrap: false }
                }
                StyledIcon { width: 60; height: 60; glyph: "chevron-right" }
            }
        }
        StyledPanel {
            id: clock
            anchorMin: "0,1"
            anchorMax: "0,1"
            sizeDelta: "336x72"
            anchoredPosition: "216,-84"
            radius: Radius.Round
            style: Style.BundleBadge
            components: HorizontalGroup { spacing: 12; align: Group.MiddleCenter }

            StyledIcon { width: 42; height: 42; glyph: "timer-sand" }
            ExtendedText { id: timeLeft; style: TextStyle.ButtonAsWritten; textSize: Style.Normal; wrap: false; tabularDigits: true }
        }
        VerticalGroup {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "48,48"
            offsetMax: "-48,-816"
            spacing: 30
            align: Group.MiddleCenter

            HorizontalGroup {
                spacing: 30
                align: Group.MiddleLeft

                Image { width: 288; height: 288; components: RuntimeTextureBundleLoader { id: chest } }
                VerticalGroup {
                    spacing: 6
                    align: Group.MiddleLeft
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

                    TranslatableText { key: "super_rare_case"; style: TextStyle.BodySoft }
                    TranslatableText { id: amount; style: TextStyle.Title }
                }
                ChancesButton { id: chances }
            }
            ProfitPerShare { id: profit }
            StoreButton { id: buy }
        }
        RoundButton { id: previous; anchorMin: "0,1"; anchorMax: "0,1"; width: 108; height: 108; anchoredPosition: "-12,-360"; glyph: "chevron-left" }
        RoundButton { id: next; anchorMin: "1,1"; anchorMax: "1,1"; width: 108; height: 108; anchoredPosition: "12,-360"; glyph: "chevron-right" }
        RoundButton { id: close; anchorMin: "1,1"; anchorMax: "1,1"; width: 108; height: 108; anchoredPosition: "-18,-6"; glyph: "close" }
    }
}
