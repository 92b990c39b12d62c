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

namespace Property {

// The venue whose shareholders are listed: what an offer for its shares must know.
struct ListedVenue {
    QString VenueId;
    QString Name;
    Game::Venues::Address Address;
    std::optional<qint64> Level;
    std::optional<qint32> Valuation;
    qint64 ShareValue = 0;
    QString CollectionID;
    QString CategoryID;
    QString CategoryNameID;
    // Where a profile that a row opens leads back to.
    Game::ScreenIdentifier ScreenToGoBackTo = Game::ScreenIdentifier::MapScreen;
    Game::ScreenPayloadPtr ScreenToGoBackToPayload;
    bool IsSpecial = false;

    bool HasPremiumRows() const;
};

// One shareholder: a tap opens the profile, the button makes an offer or says why it cannot. Its layout is
// ShareholderRow.
class ShareholderRecord : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerAvatar, avatar)
    LAYOUT_PART(UI::EmojiExtendedText, userName)
    LAYOUT_PART(UI::ExtendedText, sharesAmount)
    LAYOUT_PART(Engine::Button, makeOfferButton)
    LAYOUT_PART(Engine::Icon, makeOfferButtonIcon)
    LAYOUT_PART(Engine::Behaviour, loader)  // until it is known whether the player may make offers
    LAYOUT_PART(Engine::Button, otherPlayerProfileButton)
    LAYOUT_PART(UI::StyledPanel, imageStyleLayout)

public:
    static constexpr QLatin1String LEVEL_TIP_KEY{"marketplace_locked_label"};

    struct Payload {
        ListedVenue Venue;
        Game::Portfolio::ShareHolder Holder;
        bool IsPlayerListItem = false;
        Core::ColorStyleID ColorStyleID = Core::ColorStyleID::BgLayer01;
    };

    using Behaviour::Behaviour;

    void Init(const Payload& payload, Engine::CancellationToken ct);

protected:
    void onCreated() override;

private:
    void setOfferButton();
    void openOffer();
    void openPlayerProfile();

    Payload payload;
    std::optional<Game::Offers::OfferLocks> locks;
    Engine::Slot followedLocks;
};

}  // namespace Property
