import Market.Layouts
import UI.Layouts
import Gallery
import UI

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
