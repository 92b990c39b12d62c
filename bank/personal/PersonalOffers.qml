import Bank.Layouts
import Bank
import Engine.Ui

PersonalizedOffersGroup {
    contentParent: cards
    loader: waiting
    layoutElement: size
    loadFailed: failed
    components: [VerticalGroup { spacing: 12 }, LayoutElement { id: size }]

    SectionHeading { key: "bank_offers_title" }
    VerticalGroup { id: cards; spacing: 24 }
    SectionFailed { id: failed }
    CoinRowLoader { id: waiting }
}
