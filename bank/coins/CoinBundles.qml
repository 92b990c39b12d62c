import Bank.Layouts
import Bank
import Engine.Ui

BundlesGroup {
    contentParent: cards
    loader: waiting
    layoutElement: size
    bundlePrefab: CoinBundleItem {}
    components: [VerticalGroup { spacing: 24 }, LayoutElement { id: size }]

    SectionHeading { key: "bank_coins_title" }
    GridGroup { id: cards; cellSize: "320x480"; spacing: "24x30"; constraint: GridGroup.FixedColumnCount; constraintCount: 3; expandWidth: true }
    CoinRowLoader { id: waiting }
}
