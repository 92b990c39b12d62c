import Property.Layouts
import Engine.Ui
import Property
import UI

// A venue's category and level on one line.
TopHeader {
    height: 72
    categoryText: category
    levelText: level
    components: [HorizontalGroup { spacing: 12; align: Group.MiddleRight }, ReadingOrder {}]

    Caption { id: category; active: false }
    TranslatableText { key: "venue_card_level"; style: TextStyle.BodySoft; wrap: false }
    ExtendedText { id: level; style: TextStyle.BodyBold; wrap: false }
}
