import Bank.Layouts
import Bank
import Engine.Ui

LootboxesGroup {
    contentParent: cards
    loader: waiting
    layoutElement: size
    loadFailed: failed
    lootboxPrefab: BankLootboxCard {}
    components: [VerticalGroup { spacing: 12 }, LayoutElement { id: size }]

    SectionHeading { key: "bank_lootboxes_title" }
    VerticalGroup { id: cards; spacing: 24 }
    SectionFailed { id: failed }
    CoinRowLoader { id: waiting }
}
