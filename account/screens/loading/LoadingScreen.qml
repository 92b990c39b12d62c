import Account
import Engine.Ui
import UI

LoadingScreenCanvas {
    root: page
    content: LoadingContent {
        stretch: true
        progressSlider: progress
        percentageText: percentage

        VerticalGroup {
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            pivot: "0.5,0"
            sizeDelta: "840x0"
            anchoredPosition: "0,210"
            fitHeight: true
            spacing: 30

            ExtendedText { id: percentage; style: TextStyle.HeadingOnDark; align: Label.Center; tabularDigits: true }
            Slider {
                id: progress
                interactable: false
                fill: fill
                components: LayoutElement { preferredHeight: 36 }
                StyledPanel { stretch: true; radius: 18; style: Style.DarkBox }
                StyledPanel { id: fill; stretch: true; radius: 18; style: Style.BgBarPositive }
            }
            TranslatableText { key: "loading_text"; style: TextStyle.BodyOnDark; align: Label.Center }
        }
    }

    StyledPanel {
        id: page
        stretch: true
        style: Style.HyperlinkButtonPressedHighlight

        Image {
            anchorMin: "0.5,1"
            anchorMax: "0.5,1"
            sizeDelta: "764x105"
            anchoredPosition: "0,-300"
            picture: "assets_loader/loader_name"
        }
        Image {
            anchorMin: "0,0"
            anchorMax: "1,0"
            pivot: "0.5,0"
            sizeDelta: "0x760"
            anchoredPosition: "0,560"
            shape: Image.Covering
            picture: "assets_loader/loader_town"
        }
    }
}
