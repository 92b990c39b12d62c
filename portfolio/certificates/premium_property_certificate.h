#pragma once
#include "engine/object/layout_part.h"
#include "portfolio/certificates/certificate_popup.h"
#include "ui/backgrounds/downloadable_background.h"
#include "ui/icons/premium_venue_icon.h"

namespace UI::Popups {

// After a lootbox gave shares of a premium venue.
class PremiumPropertyCertificate : public UI::Popups::CertificatePopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PremiumVenueIcon, venueIcon)
    LAYOUT_PART(UI::New::DownloadableBackground, downloadableBackground)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, backgroundTexture)

public:
    using Payload = PremiumCertificatePayload;

    using CertificatePopup::CertificatePopup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void OnPopupClosed() override;

private:
    std::function<void()> m_onClose;
};

}  // namespace UI::Popups
