/*
 * Declares the certificate for premium venues, which takes the owner, the buttons and the text
 * fields from the common view and adds parts of its own.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "portfolio/certificates/certificate_popup.h"
#include "ui/backgrounds/downloadable_background.h"
#include "ui/icons/premium_venue_icon.h"

namespace Portfolio {

// After a lootbox gave shares of a premium venue.
class PremiumPropertyCertificate : public Portfolio::CertificatePopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PremiumVenueIcon, venueIcon)
    LAYOUT_PART(UI::DownloadableBackground, downloadableBackground)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, backgroundTexture)

public:
    using Payload = Game::PremiumCertificatePayload;

    using CertificatePopup::CertificatePopup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onPopupClosed() override;

private:
    // Set from the payload in OnInstantiated and run by onPopupClosed. It stays empty when the
    // payload was of another kind.
    std::function<void()> m_onClose;
};

}  // namespace Portfolio
