/*
 * Holds one set of gradients, headers and colour for each of four premium tiers and hands out the
 * set for a given tier. Two ways of counting meet here: the enum starts at 0, the backend at 1.
 * Both overloads end in the one that takes a number, so the fallback for unknown tiers is decided
 * in one place.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"

namespace Core {

// One less than the backend's number. Don't cast a backend tier to this type: 2 would become
// Tier3.
enum class PremiumPropertyTier : qint32 { Tier1 = 0, Tier2 = 1, Tier3 = 2, Tier4 = 3 };

// The look of one tier of premium venues.
struct PremiumPropertyAssetTypes {
    AssetType GradientBankSlot;
    AssetType GradientCertificate;
    AssetType GradientPremiumPopup;
    AssetType GradientPropCard;
    AssetType HeaderPropCardTop;
    AssetType HeaderPropCardBottom;
    AssetType HeaderPropCardTopCut;
    AssetType HeaderBankSlotPremium;
    AssetType HeaderPropCardTexture;
    QString TierColor;  // "#RRGGBB"; converts to QColor

    static void Fields(auto& model, auto& field)
    {
        field("GradientBankSlot", model.GradientBankSlot);
        field("GradientCertificate", model.GradientCertificate);
        field("GradientPremiumPopup", model.GradientPremiumPopup);
        field("GradientPropCard", model.GradientPropCard);
        field("HeaderPropCardTop", model.HeaderPropCardTop);
        field("HeaderPropCardBottom", model.HeaderPropCardBottom);
        field("HeaderPropCardTopCut", model.HeaderPropCardTopCut);
        field("HeaderBankSlotPremium", model.HeaderBankSlotPremium);
        field("HeaderPropCardTexture", model.HeaderPropCardTexture);
        field("TierColor", model.TierColor);
    }
};

class PremiumPropertyConfig : public Engine::ConfigFile {
public:
    // By the tier that the backend counts from 1; tiers without artwork show that of the first.
    const PremiumPropertyAssetTypes& PremiumPropertyAssetsByTier(qint32 tier) const;
    // Tier3 has the value 2, becomes 3 and so selects tier3Assets. Without the added 1, Tier2
    // would show the first tier's look.
    const PremiumPropertyAssetTypes& PremiumPropertyAssetsByTier(PremiumPropertyTier tier) const
    {
        return PremiumPropertyAssetsByTier(qint32(tier) + 1);
    }
    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("tier1Assets", model.tier1Assets);
        field("tier2Assets", model.tier2Assets);
        field("tier3Assets", model.tier3Assets);
        field("tier4Assets", model.tier4Assets);
    }

private:
    // Given out by reference, so what callers receive lives no longer than this config.
    PremiumPropertyAssetTypes tier1Assets;
    PremiumPropertyAssetTypes tier2Assets;
    PremiumPropertyAssetTypes tier3Assets;
    PremiumPropertyAssetTypes tier4Assets;
};

}  // namespace Core
