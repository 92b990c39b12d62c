import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

EmployeeElement {
    portrait: picture
    button: tap
    buyButton: buy
    priceText: buy.caption
    hiredMark: hired
    hoursText: hours
    assistantName: title
    components: LayoutElement { preferredHeight: 228 }

    Button {
        id: tap
        objectName: "employee"
        stretch: true
        pressedScale: 0.98
        components: ButtonAudioListener {}

        StyledPanel {
            stretch: true
            radius: Radius.Card
            style: Style.Card
            components: HorizontalGroup { padding: 24; paddingRight: 36; spacing: 30; align: Group.MiddleLeft }

            Portrait { id: picture; width: 180; height: 180 }
            VerticalGroup {
                spacing: 3
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { id: title; style: TextStyle.Heading; wrap: false }
                TranslatableText { id: hours; style: TextStyle.BodyBold; textColor: Style.Positive; wrap: false }
                TranslatableText { key: "offline_income"; style: TextStyle.SmallSoft; wrap: false }
            }
            StyledIcon { id: hired; width: 84; height: 84; glyph: "check-circle"; style: Style.Good }
            BigButton {
                id: buy
                objectName: "hireButton"
                width: 300
                key: "employee_hire_button"
                caption.offsetMin: "12,12"
                caption.offsetMax: "-12,0"
            }
        }
    }
}
