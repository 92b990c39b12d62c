/*
 * Declares the card shown in the marker popup, with a shared base and two variants. The base owns
 * the buttons, the name and the shares, and leaves the icon and the background to show in the
 * derived class. The popup hands over data through SetUI and listens to OnClosed.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "map/popup/marker_popup_payload.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/icons/venue_icon.h"
#include "ui/styles/image_style_layout.h"

namespace Map {

// The card of the marker popup: a venue's name, its free shares, and the way to its card unless it is locked.
class MarkerContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use the near or the premium content")
    LAYOUT_PART(Engine::Button, viewButton)
    LAYOUT_PART(Engine::Button, lockedTipButton)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(Engine::Graphic, backgroundImage)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(UI::StyledPanel, sharesBg)

public:
    static constexpr QLatin1String LOCKED_VENUE_KEY{"tooltip_locked_venues_need_level"};
    static constexpr QPointF LOCKED_INFO_OFFSET{0, -135};
    static constexpr QSizeF LOCKED_INFO_SIZE{600, 156};

    using Engine::Behaviour::Behaviour;
    // May be called again for another venue, since it replaces the payload that the buttons use.
    void SetUI(const std::shared_ptr<MarkerPopupContentPayload>& payload);

    // Raised by the close button and also after the view button's action.
    Engine::Event<> OnClosed;

protected:
    void onCreated() override;
    // Called last in SetUI, when the common parts are filled.
    virtual void show(const PropertyMarkerData& data) = 0;

private:
    void showShares(const PropertyMarkerData& data);
    void showTipInfo();
    void onViewOpened();
    void onClosedClicked() { OnClosed(); }

    // Null until the first SetUI; shared, so the data lasts as long as the card may need it for a
    // click.
    std::shared_ptr<MarkerPopupContentPayload> basePayload;
};

// Adds the level line, which gives the required level while the venue is locked, and tints the
// background by collection.
class NearMarkerContent : public Map::MarkerContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, level)

public:
    using MarkerContent::MarkerContent;

private:
    void show(const PropertyMarkerData& data) override;
};

// Takes its header and background colour from the config of the venue's tier.
class PremiumMarkerContent : public Map::MarkerContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PremiumIconBase, premiumVenueIcon)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, premiumHeader)

public:
    static constexpr QLatin1String ASSETS_PREMIUM{"assets_premium"};
    static constexpr QLatin1String NON_NFT_HEADER{"header_bankSlot_prem_t5"};

    using MarkerContent::MarkerContent;

private:
    void show(const PropertyMarkerData& data) override;
};

}  // namespace Map
