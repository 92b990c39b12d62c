import Core
import Engine.Ui
import UI

// A card of 480 by 640: its picture, a tag at the top and a caption at the bottom.
Image {
    property alias loader: loader
    property alias tagBox: tagBox
    property alias tagText: tagText
    property alias captionBox: captionBox
    property alias captionText: captionText

    stretch: true
    catchesPointers: false
    components: RuntimeTextureBundleLoader { id: loader }

    StyledPanel {
        id: tagBox
        active: false
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        sizeDelta: "330x88"
        anchoredPosition: "0,-84"
        radius: Radius.Round
        style: Style.DarkBox
        catchesPointers: false

        TranslatableText {
            id: tagText
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "26,8"
            offsetMax: "-26,-8"
            style: TextStyle.HeadingOnDark
            textSize: Style.Large
            align: Label.Center
            wrap: false
            catchesPointers: false
        }
    }
    StyledPanel {
        id: captionBox
        active: false
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "16,16"
        offsetMax: "-16,172"
        radiusBottomLeft: Radius.Sheet
        radiusBottomRight: Radius.Sheet
        style: Style.BgLayer01
        catchesPointers: false

        TranslatableText {
            id: captionText
            stretch: true
            margin: 18
            style: TextStyle.Title
            textMaterial: Style.BodyBold
            align: Label.Center
            catchesPointers: false
        }
    }
}
