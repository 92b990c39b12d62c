import Engine.Ui
import UI

// The first picture of the game: its town and its name, and a light that runs while everything arrives. It is built in, so
// it is there before any artwork was loaded.
Node {
    property alias runner: runner
    stretch: true

    StyledPanel { stretch: true; style: Style.DarkBox }
    Image {
        picture: "qrc:/Startup/loader_emblem.svg"
        keepAspect: true
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "280x280"
        anchoredPosition: "0,560"
    }
    Image {
        picture: "qrc:/Startup/loader_name.svg"
        keepAspect: true
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "840x180"
        anchoredPosition: "0,320"
    }
    TranslatableText {
        key: "splash_motto"
        style: TextStyle.BodyOnDark
        align: Label.Center
        anchorMin: "0,0.5"
        anchorMax: "1,0.5"
        sizeDelta: "0x72"
        anchoredPosition: "0,190"
    }
    Image {
        picture: "qrc:/Startup/loader_town.svg"
        shape: Image.Covering
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "0,0"
        offsetMax: "0,760"
    }
    StyledPanel {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "480x12"
        anchoredPosition: "0,70"
        radius: Radius.Round
        style: Style.LabelBackground
        StyledPanel { id: runner; stretch: true; radius: Radius.Round; style: Style.BundleBadge }
    }
}
