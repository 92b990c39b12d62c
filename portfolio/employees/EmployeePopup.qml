import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

EmployeePopup {
    progressInfo: hours
    portrait: picture
    hireEmployeeButton: hire
    hirePriceText: hire.caption
    closeButton: frame.closeButton
    translatableTitle: title
    translatableInfo: info

    PopupFrame {
        id: frame

        Portrait { id: picture; components: LayoutElement { preferredHeight: 360 } }
        VerticalGroup {
            spacing: 12

            TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
            TranslatableText { id: info; style: TextStyle.BodySoft; align: Label.Center }
        }
        Well { HoursGain { id: hours } }
        BigButton { id: hire }
    }
}
