/*
 * Fills one row of the shareholder list and handles its two buttons. Init stores the payload,
 * draws the holder and follows the offer locks of the venue's collection; each change of the locks
 * goes through setOfferButton. The clicks read the same stored payload and locks, so Init has to
 * run before them.
 */
#include "property/shareholders/shareholder_record.h"

#include "core/utils/button_extensions.h"
#include "game/account/profile_payload.h"
#include "game/map/nft_config.h"
#include "game/market/make_offer_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Property {

// Special venues outside the premium collection get the premium row colours; a special venue
// inside it keeps the usual ones.
bool ListedVenue::HasPremiumRows() const { return IsSpecial && CollectionID != Game::NFTConfig::COLLECTION_PREMIUM; }

void ShareholderRecord::onCreated()
{
    Behaviour::onCreated();
    // The handlers are added here and not in Init, which can run many times on one row and would
    // add them again.
    makeOfferButton->onClick.add({this, &ShareholderRecord::openOffer});
    otherPlayerProfileButton->onClick.add({this, &ShareholderRecord::openPlayerProfile});
}

void ShareholderRecord::Init(const Payload& newPayload, Engine::CancellationToken ct)
{
    using Core::ColorStyleID;
    payload = newPayload;
    const Game::Leaderboards::Player& player = payload.Holder.Player;
    userName->SetOutsideText(player.Name);
    avatar->LoadAvatar(player.PrimaryAvatarUrl(), ct, player.Level);
    sharesAmount->setText(UI::Amounts::shares(payload.Holder.Shares));
    const ColorStyleID own =
        payload.Venue.HasPremiumRows() ? ColorStyleID::PremiumBackground03 : ColorStyleID::MainHighlight;
    imageStyleLayout->SetStyle(payload.IsPlayerListItem ? own : payload.ColorStyleID);
    // Forgets the locks of the holder shown before. This must come before subscribing, since
    // follow may be called during the subscription and its value would otherwise be wiped.
    locks.reset();
    const auto follow = [this](const Game::Offers::OfferLocks& now) {
        locks = now;
        setOfferButton();
    };
    followedLocks =
        Game::Offers::OfferLocks::OfVenuesIn(payload.Venue.CollectionID).subscribe(follow).untilHidden(this);
    // If follow has not yet been called, the button still has to be drawn in its waiting state,
    // with the loader on.
    if (!locks)
        setOfferButton();
}

void ShareholderRecord::setOfferButton()
{
    // A locked button keeps its interactable state from the line below, because openOffer answers
    // the click with the reason. Only unknown locks make it uninteractable here.
    const bool isLocked = locks && !locks->TipKey(LEVEL_TIP_KEY).isEmpty();
    makeOfferButton->setActive(!payload.IsPlayerListItem);
    makeOfferButton->setInteractable(locks.has_value());
    loader->setActive(!locks);
    makeOfferButtonIcon->setGlyph(isLocked ? QStringLiteral("lock") : QStringLiteral("swap-horizontal"));
    Core::ButtonExtensions::setLocked(makeOfferButton, isLocked);
}

void ShareholderRecord::openOffer()
{
    // The locks are read without a test for a value: setOfferButton makes the button interactable
    // only when they are there.
    if (const QString key = locks->TipKey(LEVEL_TIP_KEY); !key.isEmpty()) {
        UI::showTip(key, UI::filledWith(locks->UnlockLevel), makeOfferButton, {{400, 200}, {-250, 125}});
        return;
    }
    const ListedVenue& venue = payload.Venue;
    const auto offer = std::make_shared<Game::MakeOfferPayload>(venue.ShareValue, payload.Holder);
    offer->VenueID = venue.VenueId;
    offer->CollectionID = venue.CollectionID;
    offer->CategoryNameID = venue.CategoryNameID;
    offer->CategoryID = venue.CategoryID;
    offer->VenueName = venue.Name;
    offer->Address = venue.Address;
    offer->Valuation = venue.Valuation;
    offer->Level = venue.Level;
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::MakeOfferPopup, offer);
}

void ShareholderRecord::openPlayerProfile()
{
    // Whose account is gone has no profile.
    if (payload.Holder.Player.ID.isEmpty())
        return;
    const auto profile = std::make_shared<Game::ProfileScreenPayload>(
        payload.Holder.Player.ID, payload.Venue.ScreenToGoBackTo, payload.Venue.ScreenToGoBackToPayload);
    // The player's own row leads to his own profile screen, all others to the screen for other
    // players.
    UI::ScreensController::Instance()->OpenScreen(payload.IsPlayerListItem
                                                      ? Game::ScreenIdentifier::ProfileScreen
                                                      : Game::ScreenIdentifier::OtherPlayerProfileScreen,
                                                  profile);
}

}  // namespace Property
