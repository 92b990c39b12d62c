#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/market/offer.h"
#include "ui/countdown/countdown.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace Market {

// An offer that waits for the player's answer; a tap opens it. Its layout is OfferRow, as wide as its list's content.
class OfferListItem : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, loaderBackground)
    LAYOUT_PART(Engine::Behaviour, details)  // all that a row without data leaves out
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(UI::ExtendedText, propertyAddress)
    LAYOUT_PART(UI::TranslatableText, propertyValue)
    LAYOUT_PART(UI::ExtendedText, timeLeft)

public:
    struct Payload {
        Game::Offers::Offer Offer;
        QString CollectionID;
        QString CategoryNameID;  // "category.cafe"
        qint32 Index = 0;        // in the list as it was fetched
    };

    using Button::Button;

    // None without a venue. One whose category the game's balance does not know has a plain icon.
    static std::optional<Payload> PayloadOf(const Game::Offers::Offer& offer, qint32 index);

    // Without a payload the row stays empty, and a tap does nothing.
    void SetData(std::optional<Payload> newPayload);
    void ClickOffer();

protected:
    void onCreated() override;

private:
    std::optional<Payload> payload;
    UI::Countdown countdown;
};

}  // namespace Market
