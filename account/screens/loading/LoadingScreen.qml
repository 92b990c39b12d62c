import Account
import Engine.Ui
import UI

// Looks like the splash that it follows, so that nothing jumps.
LoadingScreenCanvas {
    root: page
    content: LoadingContent {
        stretch: true
        progressSlider: progress
        percentageText: percentage

        Slider {
            id: progress
            interactable: false
            fill: fill
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "720x30"
            anchoredPosition: "0,70"
            StyledPanel { stretch: true; radius: Radius.Round; style: Style.HyperlinkButtonPressedHighlight }
            StyledPanel { id: fill; stretch: true; radius: Radius.Round; style: Style.BgBarPositive }
        }
        ExtendedText {
            id: percentage
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "720x72"
            anchoredPosition: "0,0"
            style: TextStyle.BodyOnDark
            align: Label.Center
            tabularDigits: true
        }
    }

    StyledPanel {
        id: page
        stretch: true
        style: Style.DarkBox

        Image {
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "237x280"
            anchoredPosition: "0,560"
            picture: "assets_loader/loader_emblem"
        }
        Image {
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "840x115"
            anchoredPosition: "0,320"
            picture: "assets_loader/loader_name"
        }
        TranslatableText {
            anchorMin: "0,0.5"
            anchorMax: "1,0.5"
            sizeDelta: "0x72"
            anchoredPosition: "0,190"
            key: "splash_motto"
            style: TextStyle.BodyOnDark
            align: Label.Center
        }
        Image {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "0,0"
            offsetMax: "0,760"
            shape: Image.Covering
            picture: "assets_loader/loader_town"
        }
    }
}
