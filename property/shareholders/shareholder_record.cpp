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

namespace UI::Widget::ShareholdersExpander {

bool ListedVenue::hasPremiumRows() const { return IsSpecial && CollectionID != NFT::NFTConfig::COLLECTION_PREMIUM; }

void ShareholderRecord::onCreated()
{
    Behaviour::onCreated();
    makeOfferButton->onClick.add({this, &ShareholderRecord::OpenOffer});
    otherPlayerProfileButton->onClick.add({this, &ShareholderRecord::OpenPlayerProfile});
}

void ShareholderRecord::Init(const Payload& newPayload, Engine::CancellationToken ct)
{
    using Config::UI::ColorStyleID;
    payload = newPayload;
    const Models::Leaderboards::Player& player = payload.Holder.Player;
    userName->setOutsideText(player.Name);
    avatar->LoadAvatar(player.PrimaryAvatarUrl(), ct, player.Level);
    sharesAmount->setText(Amounts::shares(payload.Holder.Shares));
    const ColorStyleID own =
        payload.Venue.hasPremiumRows() ? ColorStyleID::PremiumBackground03 : ColorStyleID::MainHighlight;
    imageStyleLayout->SetStyle(payload.IsPlayerListItem ? own : payload.ColorStyleID);
    locks.reset();
    const auto follow = [this](const Models::Offers::OfferLocks& now) {
        locks = now;
        SetOfferButton();
    };
    followedLocks =
        Models::Offers::OfferLocks::ofVenuesIn(payload.Venue.CollectionID).subscribe(follow).untilHidden(this);
    if (!locks)
        SetOfferButton();
}

void ShareholderRecord::SetOfferButton()
{
    const bool isLocked = locks && !locks->tipKey(LEVEL_TIP_KEY).isEmpty();
    makeOfferButton->setActive(!payload.IsPlayerListItem);
    makeOfferButton->setInteractable(locks.has_value());
    loader->setActive(!locks);
    makeOfferButtonIcon->setGlyph(isLocked ? QStringLiteral("lock") : QStringLiteral("swap-horizontal"));
    ::Utils::Extensions::ButtonExtensions::Lock(makeOfferButton, isLocked);
}

void ShareholderRecord::OpenOffer()
{
    if (const QString key = locks->tipKey(LEVEL_TIP_KEY); !key.isEmpty()) {
        showTip(key, filledWith(locks->UnlockLevel), makeOfferButton, {{400, 200}, {-250, 125}});
        return;
    }
    const ListedVenue& venue = payload.Venue;
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::MakeOfferPopup,
        std::make_shared<New::Offers::MakeOfferPayload>(venue.VenueId, venue.CollectionID, venue.CategoryNameID,
                                                        venue.CategoryID, venue.Name, venue.Address, venue.Valuation,
                                                        venue.Level, venue.ShareValue, payload.Holder));
}

void ShareholderRecord::OpenPlayerProfile()
{
    const auto profile = std::make_shared<Screens::Profile::ProfileScreenPayload>(
        payload.Holder.Player.ID, payload.Venue.ScreenToGoBackTo, payload.Venue.ScreenToGoBackToPayload);
    ScreensController::Instance()->OpenScreen(payload.IsPlayerListItem ? ScreenIdentifier::ProfileScreen
                                                                       : ScreenIdentifier::OtherPlayerProfileScreen,
                                              profile);
}

}  // namespace UI::Widget::ShareholdersExpander
