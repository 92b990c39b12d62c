import Portfolio.Layouts
import Engine.Ui
import Portfolio
import UI

UpgradesInfo {
    upgradesCount: title
    contentParent: tiles
    loader: veil
    upgradeItem: UpgradeTile {}
    components: VerticalGroup {}

    StyledPanel {
        radius: Radius.Card
        style: Style.Card
        shadow: 18
        shadowDrop: 6
        components: VerticalGroup { padding: 36; spacing: 30 }

        TranslatableText { id: title; key: "propertycard_upgrades_list_label"; style: TextStyle.Heading; wrap: false }
        GridGroup { id: tiles; cellSize: "210x240"; spacing: "24x24"; align: Group.UpperCenter }
        Panel {
            id: veil
            active: false
            stretch: true
            radius: Radius.Card
            alpha: 0.6
            components: [LayoutElement { ignoreLayout: true }, ListLoadingIndicator {}]
        }
    }
}
