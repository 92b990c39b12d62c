import UI.Layouts
import Engine.Ui
import UI

// A card with a picture that leads elsewhere, by its button or by a tap anywhere on it.
Node {
    property alias ground: ground
    property alias action: action
    property alias title: title
    property alias picture: art.picture
    property alias tint: behind.style
    property alias titleKey: title.key
    property alias textKey: text.key
    property alias actionKey: action.key

    stretch: true

    Button {
        id: ground
        stretch: true
        components: ButtonAudioListener {}

        StyledPanel {
            stretch: true
            radius: Radius.Card
            style: Style.Card
            components: HorizontalGroup { padding: 24; paddingRight: 30; spacing: 30; align: Group.MiddleLeft }

            StyledPanel {
                id: behind
                width: 252
                height: 252
                radius: Radius.Button
                Image { id: art; stretch: true; margin: 18; keepAspect: true }
            }
            VerticalGroup {
                spacing: 9
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                TranslatableText { id: title; style: TextStyle.Heading; wrap: false }
                TranslatableText { id: text; style: TextStyle.SmallSoft }
                Node {
                    height: 114
                    SecondaryButton { id: action; y: 12; width: 336; height: 102 }
                }
            }
        }
    }
}
