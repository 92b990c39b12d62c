import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

CollectRentPopup {
    remainingRentText: amount
    titleText: title
    descText: description
    backButton: frame.closeButton
    collectRentButton: collect
    adButton: advert

    PopupFrame {
        id: frame

        Emblem { picture: "ic_text_currencies/cash" }
        VerticalGroup {
            spacing: 12

            TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
            TranslatableText { id: description; style: TextStyle.BodySoft; align: Label.Center }
        }
        Well {
            ExtendedText { id: amount; style: TextStyle.Figure; textColor: Style.Positive; align: Label.Center; wrap: false }
        }
        VerticalGroup {
            spacing: 24

            VideoButton { id: advert; caption.style: TextStyle.Button; components: CanvasGroup {} }
            BigButton { id: collect; key: "action_collect_all" }
        }
    }
}
