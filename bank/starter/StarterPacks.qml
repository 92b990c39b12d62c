import Bank.Layouts
import Bank
import Engine.Ui

StarterPackGroup {
    contentParent: cards
    loader: waiting
    layoutElement: size
    timerText: time.label
    starterPackPrefab: StarterPackCard {}
    components: [VerticalGroup { spacing: 12 }, LayoutElement { id: size }]

    SectionHeading { key: "bank_starter_title"; TimeLeft { id: time } }
    GridGroup { id: cards; cellSize: "320x624"; spacing: "24x24"; constraint: GridGroup.FixedColumnCount; constraintCount: 3; expandWidth: true }
    CoinRowLoader { id: waiting }
}
