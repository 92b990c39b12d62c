import Engine.Ui
import UI

// A button in the header of TabPages, with a sign of the icon font or the pictures of its entry.
Toggle {
    property alias glyph: sign.glyph
    height: 96
    pressedScale: 0.95
    components: [
        TabButton { background: ground; textureLoader: loader },
        LayoutElement { flexibleWidth: 1 }
    ]
    StyledPanel { id: ground; stretch: true; radius: Radius.Button; style: Style.MainHighlight }
    StyledIcon {
        id: sign
        stretch: true
        margin: 18
        style: Style.HyperlinkButtonPressedHighlight
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: loader }
    }
}
