import Core
import Dashboard
import Engine.Ui
import UI

SupportTicketElement {
    title: heading
    description: words
    loader: tile
    button: row
    components: VerticalGroup {}

    Button {
        id: row
        pressedScale: 0.98
        components: [ButtonAudioListener {}, VerticalGroup {}]

        Image {
            shape: Image.Sliced
            components: [
                RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false },
                HorizontalGroup { padding: 30; paddingLeft: 42; spacing: 24; align: Group.MiddleLeft }
            ]
            StyledPanel { stretch: true; radius: Radius.Card; hollow: true; borderWidth: 6; borderStyle: Style.Card; components: LayoutElement { ignoreLayout: true } }
            VerticalGroup {
                spacing: 6
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                TranslatableText { id: heading; style: TextStyle.Heading }
                TranslatableText { id: words; style: TextStyle.BodySoft }
            }
            StyledIcon { width: 60; height: 60; glyph: "chevron-right"; style: Style.BgBarInactive }
        }
    }
}
