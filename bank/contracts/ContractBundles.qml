import Bank.Layouts
import UI.Layouts
import Bank
import Engine.Ui
import UI

ContractBundlesGroup {
    container: cards
    itemPrefab: ContractCard {}
    loadFailed: failed
    components: VerticalGroup { spacing: 24 }

    SectionHeading { key: "bank_contracts_title" }
    HorizontalGroup {
        paddingLeft: 12
        paddingRight: 12
        TranslatableText { key: "bank_contracts_text"; style: TextStyle.BodySoft; components: LayoutElement { flexibleWidth: 1 } }
    }
    StyledPanel {
        height: 96
        radius: Radius.Button
        style: Style.HeaderTint
        components: HorizontalGroup { paddingLeft: 30; spacing: 12; expandWidth: true; align: Group.MiddleLeft }

        TranslatableText { key: "bank_contracts_owned"; style: TextStyle.BodySoft; wrap: false }
        ContractDisplay { objectName: "ownedTier1"; tier: 1; wrap: false }
        ContractDisplay { tier: 2; wrap: false }
        ContractDisplay { tier: 3; wrap: false }
        ContractDisplay { tier: 4; wrap: false }
        ContractDisplay { tier: 5; wrap: false }
    }
    LoadFailed { id: failed; stretch: false; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1; preferredHeight: 840 } }
    GridGroup {
        id: cards
        cellSize: "320x408"
        spacing: "24x24"
        constraint: GridGroup.FixedColumnCount
        constraintCount: 3
        expandWidth: true
    }
}
