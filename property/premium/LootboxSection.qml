import Property.Layouts
import Rewards.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

// The cases in which shares of a premium venue can be won.
LootboxInfo {
    active: false
    expandButton: frame.tap
    expandedImage: frame.arrow
    collapsedImage: frame.arrowUp
    body: frame.column
    expanderHeader: art
    expandHeader: frame.title
    lootboxesTabGroup: LootboxPages { stretch: true; tabContentPrefab: LootboxOfferPage {} }
    room: room
    unavailableObject: notice
    failed: failed

    SectionFrame {
        id: frame
        glyph: "briefcase"
        tap.objectName: "lootboxHead"
        title.style: TextStyle.Heading
        arrow.style: Style.DarkBox
        arrowUp.style: Style.DarkBox
        column.padding: 0
        headArt: Image {
            stretch: true
            shape: Image.Sliced
            catchesPointers: false
            components: RuntimeTextureBundleLoader { id: art; automaticMultiplier: false }
        }

        Node {
            components: LayoutElement { id: room }
            TranslatableText { id: notice; stretch: true; margin: 48; key: "venue_card_no_cases"; style: TextStyle.BodySoft; align: Label.Center }
            LoadFailed { id: failed }
        }
    }
}
