import UI.Layouts
import Engine.Ui
import UI

RateUsPopup {
    closeButton: frame.closeButton
    rateButton: rate

    PopupFrame {
        id: frame
        Image {
            picture: "assets_markers_combined/stars_5"
            keepAspect: true
            components: LayoutElement { preferredHeight: 132 }
        }
        TranslatableText { key: "rate_us_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "rate_us_text"; style: TextStyle.BodySoft; align: Label.Center }
        BigButton { id: rate; key: "banner_rate_button" }
    }
}
