import Engine.Ui
import UI

// What one share of a case's venue earns.
StyledPanel {
    property alias amount: amount

    height: 96
    radius: Radius.Button
    style: Style.MainHighlight
    components: HorizontalGroup { paddingLeft: 36; paddingRight: 36; spacing: 24; align: Group.MiddleLeft }

    TranslatableText { key: "lootbox_profit_per_share"; style: TextStyle.Body; components: LayoutElement { flexibleWidth: 1 } }
    ExtendedText { id: amount; style: TextStyle.Heading; wrap: false }
}
