import UI.Layouts
import Engine.Ui
import UI

// An advert button whose text brings its own sign.
AdButton {
    property alias caption: tap.caption

    button: tap
    buttonText: tap.caption
    components: LayoutElement { preferredHeight: 132; preferredWidth: 100; flexibleWidth: 1 }

    BigButton {
        id: tap
        stretch: true
        interactable: false
        style: Style.HeaderLight
        caption.style: TextStyle.ButtonAsWritten
        caption.offsetMin: "18,12"
        caption.offsetMax: "-18,0"
    }
}
