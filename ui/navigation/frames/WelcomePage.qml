import Engine.Ui
import UI

// The common look of the first screens: the town under the game's name, and before it a sheet with one question.
//     WelcomePage { titleKey: "terms_title"; textKey: "terms_text"; BigButton { ... } }
StyledPanel {
    property alias titleKey: title.key
    property alias textKey: text.key
    default property alias body: answers.data
    stretch: true
    style: Style.DarkBox

    Image {
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        sizeDelta: "169x200"
        anchoredPosition: "0,-200"
        picture: "assets_loader/loader_emblem"
    }
    Image {
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        sizeDelta: "692x95"
        anchoredPosition: "0,-378"
        picture: "assets_loader/loader_name"
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,0"
        pivot: "0.5,0"
        components: VerticalGroup { fitHeight: true }

        Image {
            picture: "assets_loader/loader_town"
            shape: Image.Covering
            components: LayoutElement { preferredHeight: 760 }
        }
        StyledPanel {
            radiusTopLeft: Radius.Sheet
            radiusTopRight: Radius.Sheet
            style: Style.BgLayer01
            components: VerticalGroup { padding: 72; paddingTop: 66; spacing: 30 }

            TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
            TranslatableText { id: text; style: TextStyle.BodySoft; textSize: Style.Big; align: Label.Center }
            Node { components: LayoutElement { preferredHeight: 6 } }
            VerticalGroup { id: answers; spacing: 30 }
        }
    }
}
