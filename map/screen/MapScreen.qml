import Map.Layouts
import Nearby.Layouts
import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Map
import UI

// The map itself lies below this screen: see MapController.
MapScreenCanvas {
    loadingScreen: loading
    locationDialogs: dialogs
    beginSequence: opening
    mapFadingUIContainer: fading
    agentRelocateUI: agent
    trendInfoContent: trend
    openPromotedLootboxesButton: lootboxes
    tasksButton: tasks
    filterButton: filter
    filterMark: filterDot
    goToRankingButton: ranking
    goToAuctionButton: auction
    auctionLoader: auctionWaits
    landPopupButton: lands
    arModeButton: ar
    components: [UISequence {}, BeginSequence { id: opening }, InitialLoader {}]

    Node {
        stretch: true
        components: [CanvasGroup {}, FadingTransition { id: fading }]

        PositionIndicators {}
        CreditLine { anchoredPosition: "-10,384" }

        HorizontalGroup {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "36,-360"
            offsetMax: "-168,-192"
            spacing: 12
            controlWidth: false
            controlHeight: false
            components: [
                StarterPacksButton { button: starter; itemIcon: starter.icon; itemLabelText: starter.label },
                PromoButton { button: promo; itemIcon: promo.icon; itemLabelText: promo.label }
            ]
            TrendWidget { id: trend }
            OfferBadge { id: starter; objectName: "starterPacksButton"; active: false }
            OfferBadge { id: promo; objectName: "promoButton"; active: false }
            LootboxButton { id: lootboxes }
        }
        VerticalGroup {
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-156,-854"
            offsetMax: "-36,-192"
            spacing: 42
            controlWidth: false
            controlHeight: false

            MapButton { id: ranking; glyph: "trophy"; key: "map_button_ranking" }
            MapButton {
                id: auction
                glyph: "gavel"
                key: "map_button_market"
                DefaultLoader { id: auctionWaits; active: false }
            }
            MapButton { objectName: "inventoryButton"; glyph: "cards"; key: "map_button_inventory"; components: InventoryButton {} }
            MapButton {
                objectName: "tasksButton"
                active: false
                glyph: "clipboard-check"
                key: "map_button_tasks"
                components: TasksButton { id: tasks; notificationParent: badge; notification: count; imageLoadingIndicator: waiting }
                DefaultLoader { id: waiting }
                StyledPanel {
                    id: badge
                    anchorMin: "1,1"
                    anchorMax: "1,1"
                    sizeDelta: "54x54"
                    anchoredPosition: "-12,-12"
                    radius: Radius.Round
                    style: Style.Bad
                    borderWidth: 5
                    borderStyle: Style.Card
                    ExtendedText { id: count; stretch: true; style: TextStyle.Badge; textSize: Style.Mini; align: Label.Center; wrap: false }
                }
            }
        }

        VerticalGroup {
            anchorMin: "0,0"
            anchorMax: "0,0"
            offsetMin: "36,252"
            offsetMax: "156,716"
            spacing: 42
            align: Group.LowerLeft
            controlWidth: false
            controlHeight: false

            MapButton { id: ar; active: false; glyph: "cube-outline"; key: "map_button_ar" }
            MapButton { id: lands; glyph: "earth"; key: "map_button_lands" }
            MapButton {
                id: filter
                glyph: "filter"
                key: "map_button_filter"
                components: IdleShimmerCompositeButton { autoPlay: false; shineImage: shine }
                Node { stretch: true; margin: 18; components: Mask {} Shine { id: shine } }
                StyledPanel {
                    id: filterDot
                    active: false
                    anchorMin: "1,1"
                    anchorMax: "1,1"
                    sizeDelta: "42x42"
                    anchoredPosition: "-15,-15"
                    radius: Radius.Round
                    style: Style.Promotion
                    borderWidth: 5
                    borderStyle: Style.Card
                }
            }
        }

        RoundButton {
            objectName: "resetMapRotationButton"
            anchorMin: "1,0"
            anchorMax: "1,0"
            anchoredPosition: "-96,624"
            components: ResetMapRotationButton { needle: needle }
            StyledIcon {
                id: needle
                anchorMin: "0.5,0.5"
                anchorMax: "0.5,0.5"
                sizeDelta: "64x64"
                anchoredPosition: "0,4"
                glyph: "navigation"
                style: Style.Bad
            }
        }
        RoundButton {
            objectName: "switch2d3dButton"
            anchorMin: "1,0"
            anchorMax: "1,0"
            anchoredPosition: "-96,480"
            components: Switch2d3dButton { icon2d: flat; icon3d: tilted }
            TranslatableText { id: flat; stretch: true; key: "map_button_flat"; style: TextStyle.Heading; textColor: Style.Dark; align: Label.Center }
            TranslatableText { id: tilted; active: false; stretch: true; key: "map_button_tilted"; style: TextStyle.Heading; textColor: Style.Dark; align: Label.Center }
        }
        RoundButton {
            objectName: "switchAgentButton"
            anchorMin: "1,0"
            anchorMax: "1,0"
            width: 156
            height: 156
            anchoredPosition: "-108,306"
            face.radius: Radius.Round
            components: SwitchAgentButton { agentIcon: briefcase; playerAvatar: portrait }
            Image { id: briefcase; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "20,22"; offsetMax: "-20,-14"; keepAspect: true; picture: "assets_markers_combined/pin_agent" }
            FramedAvatar { id: portrait; active: false; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "0,4"; offsetMax: "0,4"; showFrame: false; components: OwnAvatar {} }
        }
    }
    AgentOverlay { id: agent }

    StyledPanel {
        stretch: true
        style: Style.Page
        components: [MapLoadingUI { id: loading; cover: fade }, CanvasGroup { id: fade }]
        Image {
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "160x200"
            anchoredPosition: "0,150"
            picture: "assets_markers_combined/pin_player"
            DefaultLoader { anchoredPosition: "0,22" }
        }
        TranslatableText { stretch: true; key: "map_finding_you"; style: TextStyle.BodySoft; align: Label.Center }
    }
    LocationDialogs { id: dialogs }
    TopBar {}
}
