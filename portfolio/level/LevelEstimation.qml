import Portfolio.Layouts
import Engine.Ui
import Portfolio
import UI

LevelUpEstimationsContent {
    property alias titleKey: title.key

    currentLevelText: level
    nextLevelText: nextLevel
    currentValueText: value
    estimatedValueText: nextValue
    estimatedParent: next
    indicator: arrow
    components: VerticalGroup {}

    Well {
        TranslatableText { id: title; style: TextStyle.BodyBold; wrap: false }
        HorizontalGroup {
            align: Group.MiddleLeft

            VerticalGroup {
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { id: level; style: TextStyle.SmallSoft; wrap: false }
                ExtendedText { id: value; style: TextStyle.Heading; wrap: false }
            }
            StyledIcon { id: arrow; width: 72; height: 72; glyph: "chevron-double-right"; style: Style.Good }
            VerticalGroup {
                id: next
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { id: nextLevel; style: TextStyle.SmallSoft; align: Label.Right; wrap: false }
                ExtendedText { id: nextValue; style: TextStyle.Heading; textColor: Style.Positive; align: Label.Right; wrap: false }
            }
        }
    }
}
