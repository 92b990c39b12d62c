/*
 * Fills the frame that certificates share and sends its two buttons to the right place. A derived
 * popup's OnInstantiated calls the base one and then accept, which casts the payload and runs
 * begin, so the owner is asked for before the venue is filled in. Clicks go through the virtual
 * leave and leaveForPortfolio, so a derived popup can change where a button leads without
 * connecting it again.
 */
#include "portfolio/certificates/certificate_popup.h"

#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/map/map_screen_payload.h"
#include "game/map/venue.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/collection_tint.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Portfolio {

void CertificateView::ShowOwner(const Engine::CancellationToken& token)
{
    // This runs for each profile the model gives until the view is hidden, so a changed name or
    // level is shown too. The token lets the avatar's loading be cancelled with the popup.
    const auto show = [this, token](const Game::Profile::PlayerProfile& profile) {
        playerName->SetOutsideText(profile.Name);
        playerAvatar->LoadAvatar(profile.PrimaryAvatarUrl(), token, profile.Level);
    };
    service<Game::IPlayerService>()->PlayerProfileModel().subscribe(show).untilHidden(this);
}

void CertificateView::ShowVenue(const Game::CertificatePayload& venue, const QString& categoryKey,
                                std::optional<qint64> value)
{
    // The premium certificate does not call ShowVenue, so there these parts are not switched on.
    for (Engine::Behaviour* part :
         std::initializer_list<Behaviour*>{venueIcon, categoryText, propertyAddress, levelFact})
        part->setActive(true);
    propertyName->SetOutsideText(venue.Name);
    // Only a missing value counts as unknown; a value of 0 is still written as an amount.
    propertySharesValueText->setText(value ? UI::Amounts::shortCash(*value) : UI::UNKNOWN);
    sharesText->setText(UI::Amounts::shares(venue.Shares.OwnedShares, Core::TextColorStyle::Positive));
    propertyAddress->SetOutsideText(
        Game::Venues::Address{{.City = venue.City, .Country = venue.Country}}.GetShortAddress());
    categoryText->SetKey(Core::textKey(categoryKey));
    // Without a level the text is left empty, while the icon below is given 0.
    levelText->setText(venue.Level ? QString::number(*venue.Level) : QString());
    venueIcon->Setup({.CollectionID = venue.CollectionID,
                      .CategoryNameID = venue.CategoryNameID,
                      .Level = venue.Level.value_or(0),
                      .Valuation = venue.Valuation});

    UI::tintByCollection(backgroundImage, venue.CollectionID);
}

void CertificatePopup::onCreated()
{
    Popup::onCreated();
    view->closeButton->onClick.add([this] { leave(); });
    view->portfolioButton->onClick.add([this] { leaveForPortfolio(); });
}

void CertificatePopup::begin(bool hasPayload)
{
    // A wrong payload does not close the popup. The buttons are connected in onCreated, so the
    // player can still leave.
    if (hasPayload)
        view->ShowOwner(CTS().token());
    else
        Engine::Log::error("Wrong payload data inside property certificate popup");
}

void CertificatePopup::openPortfolio()
{
    const auto list = std::make_shared<Game::MapScreenPayload>(Game::MapContext::Portfolio, Game::FocusTarget::Player);
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen, list);
}

int LevelPropertyCertificatePopup::Identifier() const { return Game::PopupIdentifier::LevelCertificatePopup; }

void LevelPropertyCertificatePopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    CertificatePopup::OnInstantiated(payload, sortOrder);
    if (const auto venue = accept<Payload>(payload))
        view->ShowVenue(*venue, venue->CategoryNameID, venue->NewValuation);
}

void LevelPropertyCertificatePopup::leaveForPortfolio()
{
    // With the portfolio list as the current flyout, closing is enough to get there; otherwise the
    // map is opened in its portfolio context.
    if (UI::ScreensController::Instance()->CurrentFlyoutReference().ID() == Game::FlyoutIdentifier::PortfolioListFlyout)
        Close();
    else
        openPortfolio();
}

}  // namespace Portfolio
