import Gallery.Layouts
import UI.Layouts
import Gallery
import UI

Page {
    Card {
        title: "Sheets"
        SecondaryButton { text: "10,000 venues"; components: Opener { opens: Opener.Venues } }
        ExtendedText { text: "The top bar's cash and influence open the transaction sheet."; style: TextStyle.BodySoft }
    }
    Card {
        title: "Popups"
        Line {
            SecondaryButton { text: "Content"; components: Opener { opens: Opener.Content; content: Note {} } }
            SecondaryButton { text: "Rate us"; components: Opener { opens: Opener.RateUs } }
        }
        Line {
            SecondaryButton { text: "Toast"; components: Opener { opens: Opener.Toast } }
            SecondaryButton { text: "Tip"; components: Opener { opens: Opener.Tip } }
        }
    }
    Card {
        title: "Price"
        PriceInput { components: Sample { kind: Sample.Price } }
    }
    Card {
        title: "Bursts"
        BigButton { text: "Collect"; components: Opener { opens: Opener.Burst } }
    }
    Card {
        title: "Pages of the market"
        Line {
            SecondaryButton { text: "Messages"; components: MarketOpener { opens: MarketPageScreen.Messages } }
            SecondaryButton { text: "Auctions"; components: MarketOpener { opens: MarketPageScreen.Auctions } }
        }
    }
}
