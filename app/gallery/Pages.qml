import Gallery.Layouts
import UI.Layouts
import Engine.Ui
import Gallery
import UI

PagesScreen {
    StyledPanel {
        stretch: true
        style: Style.BgLayer03
        StyledPanel { anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "0,-168"; offsetMax: "0,0"; style: Style.DarkBox }
        Node {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-180"
            TabPages {
                tabsList: [
                    TabEntry {
                        tabButton: IconTabButton { objectName: "buttonsTab"; glyph: "cursor-pointer" }
                        content: ButtonsPage {}
                    },
                    TabEntry {
                        tabButton: IconTabButton { objectName: "textsTab"; glyph: "format-size" }
                        content: TextsPage {}
                    },
                    TabEntry {
                        tabButton: IconTabButton { objectName: "iconsTab"; glyph: "hexagon" }
                        content: IconsPage {}
                    },
                    TabEntry {
                        tabButton: IconTabButton { objectName: "framesTab"; glyph: "window-restore" }
                        content: FramesPage {}
                    }
                ]
            }
        }
    }
    TopBar { coinsButton.interactable: false; components: Sample { kind: Sample.Amounts } }
}
