import Market.Layouts
import Gallery

MarketPageScreen {
    page: MarketPageScreen.Messages
    MessagesTabs {}
}
