import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PropertyCertificatePopup {
    view: frame
    paperworkStatus: status
    timerText: time
    finishButton: finish
    coinsText: finish.caption

    CertificateFrame {
        id: frame
        titleKey: "certificate_title"

        StyledPanel {
            id: status
            radius: Radius.Button
            style: Style.CoinsTint
            components: HorizontalGroup { padding: 21; paddingRight: 30; spacing: 18; align: Group.MiddleLeft }

            Image { width: 60; height: 60; keepAspect: true; picture: "ic_text_currencies/paperwork" }
            TranslatableText {
                key: "paperwork_title"
                style: TextStyle.BodyBold
                wrap: false
                components: LayoutElement { flexibleWidth: 1 }
            }
            ExtendedText { id: time; style: TextStyle.Heading; textColor: Style.Dark; wrap: false }
        }
        BigButton { id: finish }
    }
}
