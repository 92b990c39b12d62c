import Gallery
import Market.Layouts
import UI
import UI.Layouts

MarketPageScreen {
    page: MarketPageScreen.Auctions
    StyledPanel {
        stretch: true
        style: Style.BgLayer03
        TabPages {
            tabsList: TabEntry {
                tabButton: IconTabButton { glyph: "gavel" }
                content: AuctionsPage {}
            }
        }
    }
}
