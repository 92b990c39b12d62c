#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/map/venue.h"
#include "game/market/auction.h"
#include "ui/icons/venue_icon.h"
#include "ui/styles/image_style_layout.h"
#include "ui/text/extended_text.h"

namespace UI::Screens::Marketplace {

// The ground of a row's price.
class AuctionColorScheme : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Config::UI::ColorStyleID priceBackgroundColorStyleID MEMBER priceBackgroundColorStyleID FINAL)
    Q_PROPERTY(double backgroundColorAlpha MEMBER backgroundColorAlpha FINAL)

public:
    Config::UI::ColorStyleID priceBackgroundColorStyleID = Config::UI::ColorStyleID::BgLayer01;
    double backgroundColorAlpha = 1;
};

// One auction in a list; its colours tell how the player stands in it. A tap opens its card. Its layout is AuctionRow.
class AuctionElement : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, background)
    LAYOUT_PART(Engine::Behaviour, details)  // all that a row without data leaves out
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::Styles::StyledPanel, priceBackground)
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(UI::ExtendedText, venuePlace)
    LAYOUT_PART(UI::ExtendedText, sharesValue)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(UI::ExtendedText, price)
    LAYOUT_PART(UI::ExtendedText, bidders)
    LAYOUT_PART(UI::ExtendedText, timeLeft)
    LAYOUT_PART(Engine::Button, ctaButton)
    LAYOUT_PART(UI::Screens::Marketplace::AuctionColorScheme, defaultColorScheme)
    LAYOUT_PART(UI::Screens::Marketplace::AuctionColorScheme, playersPropertyColorScheme)
    LAYOUT_PART(UI::Screens::Marketplace::AuctionColorScheme, bidWinningColorScheme)
    LAYOUT_PART(UI::Screens::Marketplace::AuctionColorScheme, bidLoosingColorScheme)  // sic

public:
    using AuctionElementType = Models::Marketplace::Standing;

    using Button::Button;

    // Without one of them the row stays empty, and a tap does nothing.
    void SetData(std::optional<Models::Marketplace::Auction> newAuction, std::optional<Models::Venues::Venue> newVenue);
    void Tick();
    void OpenAuctionFlyout();

    const std::optional<Models::Marketplace::Auction>& ShownAuction() const { return auction; }

protected:
    void onCreated() override;

private:
    void showType(AuctionElementType type);
    void showIcon();

    std::optional<Models::Marketplace::Auction> auction;
    std::optional<Models::Venues::Venue> venue;
};

}  // namespace UI::Screens::Marketplace
