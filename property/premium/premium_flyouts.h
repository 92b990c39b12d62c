#pragma once
#include "game/property/premium_payloads.h"
#include "property/card/property_flyout.h"
#include "property/owned/profit_value_info.h"
#include "property/premium/lootbox_info.h"
#include "property/premium/premium_info.h"
#include "property/sale/shares_value_info.h"

namespace Property {

// Base of the four cards of premium venues, whose shares are won in cases and not bought. The payload tells the kind of
// venue: one with a record at the premium service has the artwork of its tier, the others bring their picture's
// address.
class PremiumFlyout : public Property::PropertyFlyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the cards of premium venues")
    LAYOUT_PART(Property::PremiumInfo, premiumInfo)
    LAYOUT_PART(Property::LootboxInfo, lootboxInfo)
    OPTIONAL_PART(Core::RuntimeTextureBundleLoader, topHeader)
    OPTIONAL_PART(Core::RuntimeTextureBundleLoader, backgroundGradient)

public:
    using PropertyFlyout::PropertyFlyout;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void follow() override;
    // As analytics knows the card.
    virtual Platform::SourceScreen source() const = 0;

private:
    const Game::PremiumNftPayload* nft() const { return dynamic_cast<const Game::PremiumNftPayload*>(payload.get()); }
    void setContentBasedOnPremiumTier(qint32 tier);
    Game::PremiumVenueIconPayload getIcon() const;
};

// A premium venue of which the player has no shares.
class BuyPremiumPropertyFlyout : public Property::PremiumFlyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using PremiumFlyout::PremiumFlyout;
    int Identifier() const override;

protected:
    Parameters openingParameters() const override;
    Platform::SourceScreen source() const override;
};

class BuyPremiumNonNftPropertyFlyout : public Property::BuyPremiumPropertyFlyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using BuyPremiumPropertyFlyout::BuyPremiumPropertyFlyout;
    int Identifier() const override;
};

// A premium venue of which the player has shares.
class PortfolioPremiumPropertyFlyout : public Property::PremiumFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Property::SharesValueInfo, sharesValueInfo)
    LAYOUT_PART(Property::ProfitValueInfo, profitInfo)

public:
    using PremiumFlyout::PremiumFlyout;
    int Identifier() const override;

protected:
    void follow() override;
    Parameters openingParameters() const override;
    Platform::SourceScreen source() const override;
};

class PortfolioPremiumNonNftPropertyFlyout : public Property::PortfolioPremiumPropertyFlyout {
    Q_OBJECT
    QML_ELEMENT

public:
    using PortfolioPremiumPropertyFlyout::PortfolioPremiumPropertyFlyout;
    int Identifier() const override;
};

}  // namespace Property
