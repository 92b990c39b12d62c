import Portfolio.Layouts
import Property.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

// What a venue is, with the level-up inside it.
ExpandablePropertyInfo {
    active: false
    expandButton: frame.tap
    expandedImage: frame.arrow
    collapsedImage: frame.arrowUp
    body: frame.column
    nameText: name
    categoryText: frame.title
    sharesText: frame.info
    addressText: address
    venueIcon: icon
    levelImage: art
    inactiveExpandButton: refusing
    infoButton: help
    optionsContent: options
    levelButton: levelUp
    content: room
    levelUpContent: LevelUpSection {}

    SectionFrame {
        id: frame
        disc.active: false
        headArt: [
            ListVenueIcon { id: icon; x: 24; y: 18; width: 87; height: 96 },
            Button { id: refusing; active: false; stretch: true }
        ]

        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft
            Image { width: 132; height: 132; keepAspect: true; components: RuntimeTextureBundleLoader { id: art } }
            VerticalGroup {
                components: LayoutElement { preferredWidth: 1; flexibleWidth: 1 }
                ExtendedText { id: name; style: TextStyle.Heading; wrap: false }
                ExtendedText { id: address; style: TextStyle.BodySoft; wrap: false }
            }
            RoundButton { id: help; width: 96; height: 96; glyph: "help"; style: Style.BgLayer03 }
        }
        VerticalGroup { id: options; BigButton { id: levelUp; key: "venue_card_level_up" } }
        VerticalGroup { id: room }
    }
}
