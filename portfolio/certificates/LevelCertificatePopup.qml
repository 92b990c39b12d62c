import Portfolio
import Portfolio.Layouts

LevelPropertyCertificatePopup {
    view: frame

    CertificateFrame { id: frame; titleKey: "certificate_level_title" }
}
