import Core
import Engine.Ui
import Market
import UI

ActivityListItem {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x180"
    icon: picture
    loaderBackground: tile
    title: heading
    dateTime: date
    message: words

    Image {
        stretch: true
        shape: Image.Sliced
        components: RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false }
    }
    Image {
        id: picture
        anchorMin: "0,0.5"
        anchorMax: "0,0.5"
        offsetMin: "42,-60"
        offsetMax: "162,60"
        keepAspect: true
    }
    VerticalGroup {
        stretch: true
        paddingLeft: 204
        paddingRight: 30
        spacing: 3
        align: Group.MiddleLeft
        TranslatableText { id: heading; active: false; style: TextStyle.BodyBold }
        TranslatableText { id: words; active: false; style: TextStyle.Body }
        ExtendedText { id: date; style: TextStyle.SmallSoft }
    }
}
