import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PortfolioContentFlyout {
    sortingButton: listButtons.sort
    filteringButton: listButtons.filter
    portfolioElement: OwnedRow {}
    customObjectPoolD: pool
    loadingOverlay: loading
    noPropertiesOverlay: empty
    buyVenuesButton: buy
    loadFailed: failed
    noPropertiesMatchingFilters: noMatch
    empireValueRect: empire
    empireValueText: empireValue
    rentUIElementRect: rent
    contentHeaderAnimation: header
    functionalButtons: listButtons
    components: ContentFlyoutAudioListener {}

    Sheet {
        SheetList {
            objectName: "properties"
            stretch: true
            content: rows
            components: CustomObjectPoolD { id: pool }

            Node {
                id: rows
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"

                VerticalGroup {
                    id: empire
                    anchorMin: "0,1"
                    anchorMax: "1,1"
                    offsetMin: "60,-168"
                    offsetMax: "-60,0"
                    paddingTop: 18

                    TranslatableText { key: "portfolio_empire_value"; style: TextStyle.BodySoft; wrap: false }
                    ExtendedText { id: empireValue; style: TextStyle.Title; wrap: false }
                }
                RentBlock { id: rent; anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "36,-558"; offsetMax: "-36,-168" }
                Node {
                    anchorMin: "0,1"
                    anchorMax: "1,1"
                    offsetMin: "0,-1300"
                    offsetMax: "0,-560"

                    NothingHere { id: noMatch; glyph: "filter-remove"; titleKey: "portfolio_no_match_title"; textKey: "portfolio_no_match" }
                }
            }
        }
        // The buttons sink out of the way while the player reads on.
        Node {
            stretch: true
            components: [
                CanvasGroup {},
                ContentHeaderAnimation { id: header; animatedContent: floating; hiddenHeaderAnchors: "-0.2,0.8" }
            ]

            Node { id: floating; stretch: true; FlyoutListButtons { id: listButtons } }
        }
        StyledPanel { id: loading; stretch: true; style: Style.Page; components: ListLoadingIndicator {} }
        LoadFailed { id: failed; backdrop.active: true; paddingBottom: 280 }
        StyledPanel {
            id: empty
            active: false
            stretch: true
            style: Style.Page
            components: VerticalGroup { padding: 120; paddingBottom: 280; spacing: 36; align: Group.MiddleCenter }

            Image {
                picture: "assets_levelup_building_default/default.004.6x"
                keepAspect: true
                components: LayoutElement { preferredHeight: 480 }
            }
            TranslatableText { key: "portfolio_empty_title"; style: TextStyle.Title; align: Label.Center }
            TranslatableText { key: "portfolio_empty_info"; style: TextStyle.BodySoft; align: Label.Center }
            ShiningButton { id: buy; key: "portfolio_empty_button" }
        }
    }
}
