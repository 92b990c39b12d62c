#pragma once
#include "game/property/premium_payloads.h"
#include "property/card/property_flyout.h"
#include "property/owned/profit_value_info.h"
#include "property/premium/lootbox_info.h"
#include "property/premium/premium_info.h"
#include "property/sale/shares_value_info.h"

namespace UI::New::Property {

// Base of the four cards of premium venues, whose shares are won in cases and not bought. The payload tells the kind of
// venue: one with a record at the premium service has the artwork of its tier, the others bring their picture's
// address.
class PremiumFlyout : public UI::New::Property::PropertyFlyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the cards of premium venues")
    LAYOUT_PART(UI::New::Property::PremiumInfo, premiumInfo)
    LAYOUT_PART(UI::New::LootboxInfo, lootboxInfo)
    OPTIONAL_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, topHeader)
    OPTIONAL_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, backgroundGradient)

public:
    using PropertyFlyout::PropertyFlyout;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void Follow() override;
    // As analytics knows the card.
    virtual GameServices::Analytics::SourceScreen source() const = 0;

private:
    const PremiumNftPayload* nft() const { return dynamic_cast<const PremiumNftPayload*>(payload.get()); }
    void SetContentBasedOnPremiumTier(qint32 tier);
    UI::PremiumVenueIconPayload GetIcon() const;
};

// A premium venue of which the player has no shares.
class BuyPremiumPropertyFlyout : public UI::New::Property::PremiumFlyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using PremiumFlyout::PremiumFlyout;
    int Identifier() const override;

protected:
    Parameters OpeningParameters() const override;
    GameServices::Analytics::SourceScreen source() const override;
};

class BuyPremiumNonNftPropertyFlyout : public UI::New::Property::BuyPremiumPropertyFlyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using BuyPremiumPropertyFlyout::BuyPremiumPropertyFlyout;
    int Identifier() const override;
};

// A premium venue of which the player has shares.
class PortfolioPremiumPropertyFlyout : public UI::New::Property::PremiumFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::SharesValueInfo, sharesValueInfo)
    LAYOUT_PART(UI::New::ProfitValueInfo, profitInfo)

public:
    using PremiumFlyout::PremiumFlyout;
    int Identifier() const override;

protected:
    void Follow() override;
    Parameters OpeningParameters() const override;
    GameServices::Analytics::SourceScreen source() const override;
};

class PortfolioPremiumNonNftPropertyFlyout : public UI::New::Property::PortfolioPremiumPropertyFlyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using PortfolioPremiumPropertyFlyout::PortfolioPremiumPropertyFlyout;
    int Identifier() const override;
};

}  // namespace UI::New::Property
