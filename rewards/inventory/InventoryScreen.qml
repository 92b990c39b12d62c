import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

InventoryScreenCanvas {
    closeButton: close
    loader: loading
    emptyObj: empty
    loadFailed: failed
    scroll: list
    gridSizeFitter: fitter
    gridParent: grid
    inventoryCard: InventoryTile {}

    StyledPanel {
        stretch: true
        style: Style.BgLayer03

        ScrollView {
            id: list
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMax: "0,-228"
            horizontal: false
            content: page
            components: Mask {}

            VerticalGroup {
                id: page
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                fitHeight: true
                paddingTop: 84
                paddingBottom: 240
                align: Group.UpperCenter

                Node {
                    id: grid
                    components: [
                        GridGroup { constraint: GridGroup.FixedColumnCount; constraintCount: 3; spacing: "24x24"; align: Group.UpperCenter },
                        LayoutElement {},
                        GridSizeFitter { id: fitter; item: cell; keepCellAspectRatio: true; totalMargins: 48; toggleConstraint: true; widthConstraint: 1080 }
                    ]
                }
            }
            Node { id: cell; active: false; width: 320; height: 500 }
        }
        VerticalGroup {
            id: empty
            active: false
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "840x720"
            spacing: 24
            align: Group.MiddleCenter

            Image { width: 400; height: 362; picture: "assets_chests/chest_closed" }
            TranslatableText { key: "inventory_empty_title"; style: TextStyle.Heading; align: Label.Center }
            TranslatableText { key: "inventory_empty_info"; style: TextStyle.BodySoft; align: Label.Center }
        }
        LoadFailed { id: failed }
        ListLoader { id: loading; active: false }
        TitleBand {
            titleKey: "inventory_title"

            TranslatableText {
                anchorMin: "0,0"
                anchorMax: "1,0"
                offsetMin: "48,24"
                offsetMax: "-48,84"
                key: "inventory_hint"
                style: TextStyle.BodyOnDark
                wrap: false
            }
            BackButton { id: close }
        }
    }
}
