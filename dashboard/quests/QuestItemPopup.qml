import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

QuestItemPopup {
    background: picture
    icon: sign
    titleText: title
    infoText: info
    hintText: hint
    closeButton: frame.closeButton
    goToButton: go

    PopupFrame {
        id: frame

        Image {
            height: 420
            keepAspect: true
            components: RuntimeTextureBundleLoader { id: picture }
            Image { stretch: true; margin: 66; keepAspect: true; components: RuntimeTextureBundleLoader { id: sign } }
        }
        TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
        TranslatableText { id: info; style: TextStyle.Body; align: Label.Center }
        StyledPanel {
            radius: Radius.Button
            style: Style.CoinsTint
            components: HorizontalGroup { padding: 30; spacing: 24; align: Group.MiddleLeft }
            StyledIcon { width: 66; height: 66; glyph: "lightbulb"; style: Style.Coins }
            TranslatableText { id: hint; style: TextStyle.Small; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 } }
        }
        BigButton { id: go; key: "quest_go_button" }
    }
}
