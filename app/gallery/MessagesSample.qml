import Gallery
import Market.Layouts

MarketPageScreen {
    page: MarketPageScreen.Messages
    MessagesTabs {}
}
