#pragma once
#include "engine/reactive/subscription.h"
#include "engine/ui/input/button.h"
#include "game/map/venue.h"
#include "game/market/offer_locks.h"
#include "game/navigation/payload.h"
#include "game/navigation/screen_identifiers.h"
#include "game/property/shareholders.h"
#include "ui/avatars/player_avatar.h"
#include "ui/styles/image_style_layout.h"
#include "ui/text/extended_text.h"

namespace UI::Widget::ShareholdersExpander {

// The venue whose shareholders are listed: what an offer for its shares must know.
struct ListedVenue {
    QString VenueId;
    QString Name;
    Models::Venues::Address Address;
    std::optional<qint64> Level;
    std::optional<qint32> Valuation;
    qint64 ShareValue = 0;
    QString CollectionID;
    QString CategoryID;
    QString CategoryNameID;
    // Where a profile that a row opens leads back to.
    UI::ScreenIdentifier ScreenToGoBackTo = UI::ScreenIdentifier::MapScreen;
    ScreenPayloadPtr ScreenToGoBackToPayload;
    bool IsSpecial = false;

    bool hasPremiumRows() const;
};

// One shareholder: a tap opens the profile, the button makes an offer or says why it cannot. Its layout is
// ShareholderRow.
class ShareholderRecord : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Widget::Avatars::PlayerAvatar, avatar)
    LAYOUT_PART(UI::EmojiExtendedText, userName)
    LAYOUT_PART(UI::ExtendedText, sharesAmount)
    LAYOUT_PART(Engine::Button, makeOfferButton)
    LAYOUT_PART(Engine::Icon, makeOfferButtonIcon)
    LAYOUT_PART(Engine::Behaviour, loader)  // until it is known whether the player may make offers
    LAYOUT_PART(Engine::Button, otherPlayerProfileButton)
    LAYOUT_PART(UI::Styles::StyledPanel, imageStyleLayout)

public:
    static constexpr QLatin1String LEVEL_TIP_KEY{"marketplace_locked_label"};

    struct Payload {
        ListedVenue Venue;
        Models::Portfolio::ShareHolder Holder;
        bool IsPlayerListItem = false;
        Config::UI::ColorStyleID ColorStyleID = Config::UI::ColorStyleID::BgLayer01;
    };

    using Behaviour::Behaviour;

    void Init(const Payload& payload, Engine::CancellationToken ct);

protected:
    void onCreated() override;

private:
    void SetOfferButton();
    void OpenOffer();
    void OpenPlayerProfile();

    Payload payload;
    std::optional<Models::Offers::OfferLocks> locks;
    Engine::Slot followedLocks;
};

}  // namespace UI::Widget::ShareholdersExpander
