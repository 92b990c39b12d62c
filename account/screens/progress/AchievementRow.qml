import UI.Layouts
import Account
import Core
import Engine.Ui
import UI

AchievementElement {
    height: 240
    loaderBackground: tile
    spriteImg: badge
    title: name
    content: description
    status: count
    progressBar: bar
    stars: earned

    Image {
        stretch: true
        shape: Image.Sliced
        components: [
            RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false },
            HorizontalGroup { padding: 30; spacing: 30; align: Group.MiddleLeft }
        ]

        StyledPanel { stretch: true; radius: Radius.Card; hollow: true; borderWidth: 6; borderStyle: Style.Card; components: LayoutElement { ignoreLayout: true } }
        Image { width: 156; height: 156; keepAspect: true; components: RuntimeTextureBundleLoader { id: badge } }
        VerticalGroup {
            spacing: 6
            align: Group.MiddleLeft
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

            HorizontalGroup {
                align: Group.MiddleLeft
                TranslatableText { id: name; style: TextStyle.Heading; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
                Node {
                    width: 162
                    height: 54
                    HorizontalGroup {
                        stretch: true
                        StyledIcon { width: 54; height: 54; glyph: "star"; style: Style.Line }
                        StyledIcon { width: 54; height: 54; glyph: "star"; style: Style.Line }
                        StyledIcon { width: 54; height: 54; glyph: "star"; style: Style.Line }
                    }
                    HorizontalGroup {
                        id: earned
                        stretch: true
                        StyledIcon { width: 54; height: 54; glyph: "star"; style: Style.Coins }
                        StyledIcon { width: 54; height: 54; glyph: "star"; style: Style.Coins }
                        StyledIcon { width: 54; height: 54; glyph: "star"; style: Style.Coins }
                    }
                }
            }
            TranslatableText { id: description; style: TextStyle.SmallSoft }
            HorizontalGroup {
                paddingTop: 6
                spacing: 18
                align: Group.MiddleLeft
                ProgressBar { id: bar; style: Style.Coins; components: LayoutElement { flexibleWidth: 1 } }
                TranslatableText { id: count; style: TextStyle.Number; wrap: false }
            }
        }
    }
}
