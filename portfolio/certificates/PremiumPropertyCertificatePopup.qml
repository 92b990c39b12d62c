import Portfolio.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Portfolio
import UI

PremiumPropertyCertificate {
    view: frame
    venueIcon: icon
    downloadableBackground: picture
    backgroundTexture: tier

    CertificateFrame {
        id: frame
        titleKey: "certificate_title"
        bannerHeight: 520
        sharesFact.groundStyle: Style.Header
        worthFact.groundStyle: Style.Header
        worthFact.value.style: TextStyle.HeadingOnDark
        art: [
            Panel { stretch: true; radius: Radius.Card; components: RuntimeTextureBundleLoader { id: tier } },
            CardBackground {
                id: picture
                stretch: true
                margin: 15
                picture.radius: Radius.Button
                placeholder.radius: Radius.Button
            },
            ListPremiumIcon { id: icon; anchorMin: "0.5,0"; anchorMax: "0.5,0"; sizeDelta: "150x165"; anchoredPosition: "0,60" }
        ]
    }
}
