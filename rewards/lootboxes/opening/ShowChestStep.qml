import Rewards.Layouts
import Engine.Ui
import Rewards
import UI

LootboxStepShowChest {
    active: false
    stretch: true
    popupTitle: title
    bottomTextTrigger: tap
    bottomText: tap.hint
    pendingChestsToOpen: counter
    pendingChestsToOpenAmountText: count
    chestContainer: container
    chest: jumping
    closedChest: closed
    openedChest: opened
    openedChestGlow: glow
    lootboxPickRewardCardSection: pick
    multipleChestSection: all
    openAllProgressionButton: hold

    TapArea { id: tap }
    CanvasGroup {
        id: container
        catchPointers: false
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "720x652"
        anchoredPosition: "0,-132"

        Flare { sizeDelta: "1700x1700" }
        Node {
            id: jumping
            stretch: true

            Image { id: closed; stretch: true; picture: "assets_chests/case_closed" }
            Image {
                id: opened
                stretch: true
                picture: "assets_chests/case_opened"

                Image { id: glow; anchorMin: "0.5,0.66"; anchorMax: "0.5,0.66"; sizeDelta: "720x600"; picture: "assets_chests/treasure_glow" }
            }
        }
        StyledPanel {
            id: counter
            anchorMin: "1,0"
            anchorMax: "1,0"
            sizeDelta: "156x108"
            anchoredPosition: "-48,72"
            radius: Radius.Round
            style: Style.BundleBadge
            borderWidth: 8
            borderStyle: Style.BgLayer01

            ExtendedText { id: count; stretch: true; style: TextStyle.HeadingOnDark; textSize: Style.Large; align: Label.Center; wrap: false }
        }
    }
    StageTitle { id: title; text.key: "super_rare_case" }
    LootboxPickRewardCard {
        id: pick
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "1008x432"
        anchoredPosition: "0,396"
        cardsGrid: covered
        rewardCardPrefab: ChestCard {}

        CardRows { id: covered; stretch: true }
    }
    Node {
        id: all
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "660x168"
        anchoredPosition: "0,-756"

        HoldProgressionButton {
            id: hold
            stretch: true
            buttonProgression: ring
            speedupIcon: arrows

            StyledPanel {
                stretch: true
                radius: Radius.Round
                style: Style.HyperlinkButtonPressedHighlight
                components: HorizontalGroup { paddingLeft: 12; paddingRight: 36; spacing: 24; align: Group.MiddleLeft }

                StyledPanel {
                    width: 144
                    height: 144
                    radius: Radius.Round
                    style: Style.DarkBox

                    StyledPanel {
                        id: ring
                        stretch: true
                        radius: Radius.Round
                        hollow: true
                        borderWidth: 16
                        borderStyle: Style.DefaultButtonPressedHighlight
                        fillMethod: Image.Radial
                        fillOrigin: Image.FromTop
                        fillAmount: 0
                    }
                    StyledIcon { id: arrows; stretch: true; margin: 36; glyph: "fast-forward" }
                }
                TranslatableText {
                    key: "lootbox_hold_to_open_all"
                    style: TextStyle.HeadingOnDark
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                }
            }
        }
    }
}
