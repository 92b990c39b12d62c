import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

OtherPlayerPortfolioListFlyout {
    portfolioElement: OthersRow {}
    customObjectPoolD: pool
    closeBtn: close
    playerName: owner
    noProperties: empty
    loadingOverlay: loading
    components: ContentFlyoutAudioListener {}

    Sheet {
        HorizontalGroup {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "60,-156"
            offsetMax: "-36,-12"
            spacing: 24
            align: Group.MiddleLeft

            VerticalGroup {
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { key: "portfolio_of_player"; style: TextStyle.BodySoft; wrap: false }
                EmojiExtendedText { id: owner; style: TextStyle.Title; wrap: false }
            }
            RoundButton { id: close; width: 108; height: 108; glyph: "close" }
        }
        SheetList {
            objectName: "othersProperties"
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-156"
            content: rows
            components: CustomObjectPoolD { id: pool }

            Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1" }
        }
        Node { id: loading; stretch: true; components: ListLoadingIndicator {} }
        NothingHere { id: empty; glyph: "briefcase"; titleKey: "portfolio_of_player_empty"; textKey: "portfolio_of_player_empty_info" }
    }
}
