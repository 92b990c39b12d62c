/*
 * Presents shares of a premium venue on the common certificate, with its own icon, gradient and
 * card picture. It writes the holding into the shared view itself instead of calling ShowVenue,
 * because the texts differ and the parts of ordinary venues are not wanted. The payload may bring
 * a callback, which is kept while the popup is open and run when it has closed.
 */
#include "portfolio/certificates/premium_property_certificate.h"

#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/map/nft_config.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/text/amounts.h"

namespace Portfolio {

int PremiumPropertyCertificate::Identifier() const { return Game::PopupIdentifier::PremiumPropertyCertificatePopup; }

void PremiumPropertyCertificate::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    using Logger = Platform::AnalyticsLogger;
    CertificatePopup::OnInstantiated(payload, sortOrder);
    const auto venue = accept<Payload>(payload);
    // Nothing is logged as displayed and no callback is kept for a payload of another kind.
    if (!venue)
        return;
    m_onClose = venue->OnCloseCallback;
    const qint64 shares = venue->Shares.OwnedShares;
    const auto orEmpty = [](const QString& text) { return text.isNull() ? QStringLiteral("") : text; };
    Logger::LogEvent(Logger::Events::PREMIUM_CERTIFICATE_OF_OWNERSHIP_DISPLAYED,
                     {{Logger::EventParams::VENUE_ID, orEmpty(venue->ID)},
                      {Logger::EventParams::VENUE_NAME, orEmpty(venue->Name)},
                      {Logger::EventParams::VENUE_SHARES, shares}});

    view->propertyName->SetOutsideText(venue->Name);
    view->propertySharesValueText->setText(venue->NewValuation ? UI::Amounts::shortCash(*venue->NewValuation) : "-");
    // The number is put in without grouping: 1500 shares become 1500 in green after the icon.
    view->sharesText->setText(UI::StringUtils::IconShares + QStringLiteral("<color=#00FF0A>%1</color>").arg(shares));
    view->portfolioButton->setActive(venue->ShowPortfolioButton);
    // Without the config the gradient is not loaded, and the rest of the certificate is still
    // filled.
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::PremiumPropertyConfig>())
        backgroundTexture->LoadSprite(config->PremiumPropertyAssetsByTier(venue->NftTier).GradientCertificate);
    venueIcon->Setup({.CollectionID = venue->CollectionID,
                      .CategoryNameID = venue->CategoryNameID,
                      .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(venue->ID),
                      .Tier = venue->NftTier,
                      .IsArea = Game::NFTConfig::CATEGORIES_AREAs.contains(venue->CategoryNameID),
                      .Shares = shares});
    // A card address in the payload goes first; the ID and category serve only when there is none.
    if (venue->CardUrl.isEmpty())
        downloadableBackground->Initialize(venue->ID, venue->CategoryNameID);
    else
        downloadableBackground->Initialize(venue->CardUrl);
    // The answer is not read here, and the request carries the popup's token.
    service<Game::IPlayerService>()->GetPlayerSummary(CTS().token());
}

void PremiumPropertyCertificate::onPopupClosed()
{
    // Calling an empty std::function throws, and the payload need not bring a callback.
    if (m_onClose)
        m_onClose();
}

}  // namespace Portfolio
