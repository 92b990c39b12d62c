/*
 * Declares a list row for an auction, together with the colour schemes that its layout supplies
 * for the standings. SetData has to come first, because until then the row holds a default auction
 * and venue, and Tick or a tap would work with those. After that, calls of Tick alone move the
 * countdown on.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/map/venue.h"
#include "game/market/auction.h"
#include "ui/icons/venue_icon.h"
#include "ui/styles/image_style_layout.h"
#include "ui/text/extended_text.h"

namespace Market {

// The ground of a row's price.
class AuctionColorScheme : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::ColorStyleID priceBackgroundColorStyleID MEMBER priceBackgroundColorStyleID FINAL)
    Q_PROPERTY(double backgroundColorAlpha MEMBER backgroundColorAlpha FINAL)

public:
    Core::ColorStyleID priceBackgroundColorStyleID = Core::ColorStyleID::BgLayer01;
    double backgroundColorAlpha = 1;
};

// One auction in a list; its colours tell how the player stands in it. A tap opens its card. Its layout is AuctionRow.
class AuctionElement : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, background)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::StyledPanel, priceBackground)
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(UI::ExtendedText, venuePlace)
    LAYOUT_PART(UI::ExtendedText, sharesValue)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(UI::ExtendedText, price)
    LAYOUT_PART(UI::ExtendedText, bidders)
    LAYOUT_PART(UI::ExtendedText, timeLeft)
    LAYOUT_PART(Engine::Button, ctaButton)
    LAYOUT_PART(Market::AuctionColorScheme, defaultColorScheme)
    LAYOUT_PART(Market::AuctionColorScheme, playersPropertyColorScheme)
    LAYOUT_PART(Market::AuctionColorScheme, bidWinningColorScheme)
    LAYOUT_PART(Market::AuctionColorScheme, bidLoosingColorScheme)  // sic

public:
    using AuctionElementType = Game::Standing;

    using Button::Button;

    // Can be called again with another auction: texts, colours and icon are all set anew, so
    // nothing of the previous one stays on the row.
    void SetData(const Game::Auction& newAuction, const Game::Venues::Venue& newVenue);
    // Works out the time from the end date at each call and counts nothing down, so a missed call
    // does no lasting harm.
    void Tick();
    void OpenAuctionFlyout();

    const Game::Auction& ShownAuction() const { return auction; }

protected:
    void onCreated() override;

private:
    void showType(AuctionElementType type);
    void showIcon();

    // Held by value, so the row does not depend on how long the arguments of SetData live.
    Game::Auction auction;
    Game::Venues::Venue venue;
};

}  // namespace Market
