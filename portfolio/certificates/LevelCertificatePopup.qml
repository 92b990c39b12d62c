import Portfolio.Layouts
import Portfolio

LevelPropertyCertificatePopup {
    view: frame

    CertificateFrame { id: frame; titleKey: "certificate_level_title" }
}
