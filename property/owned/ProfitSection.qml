import Property.Layouts
import Engine.Ui
import Property
import UI

// What the player's shares earn in a day, and how that comes about.
ProfitValueInfo {
    active: false
    expandButton: frame.tap
    expandedImage: frame.arrow
    collapsedImage: frame.arrowUp
    arrowRoom: frame.arrowRoom
    body: frame.column
    title: frame.title
    info: frame.info
    openTitle: heading
    lineBorder: StyledPanel { height: 3; style: Style.LabelBackground }
    profitText: ProfitText {
        label: words
        value: amount
        height: 54
        components: HorizontalGroup { spacing: 18; align: Group.MiddleLeft }
        Caption { id: words }
        ExtendedText { id: amount; wrap: false; tabularDigits: true }
    }

    SectionFrame {
        id: frame
        glyph: "chart-line"
        tap.objectName: "profitHead"
        column.spacing: 12
        headArt: TranslatableText {
            id: heading
            active: false
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "132,0"
            offsetMax: "-96,0"
            key: "venue_card_profit_details"
            style: TextStyle.BodyBold
        }
    }
}
