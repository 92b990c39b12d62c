/*
 * Keeps one texture reference for each Locking::ButtonType and offers them as a map. The separate
 * members are what Fields names and Check examines, while Types derives the map from them. A new
 * button type therefore needs a member, an entry in Fields and a row in Types.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "core/config/look/locking_names.h"
#include "engine/config/config_file.h"

#include <QMap>

namespace Core {

// The faces of buttons that change with their state.
class SpriteButtonConfig : public Engine::ConfigFile {
public:
    using ButtonType = Locking::ButtonType;

    AssetType PromoRectangleTexture;
    AssetType PromoCircleTexture;
    AssetType PositiveCircleTexture;
    AssetType PositveSquareTexture;  // sic
    AssetType PositiveRectangleTexture;
    AssetType LockedTexture;
    AssetType LockedSquareTexture;
    AssetType NegativeRectangleTexture;
    AssetType PrizeRectangleTexture;

    // Made on first use, then always the same.
    const QMap<ButtonType, AssetType>& Types() const;
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("PromoRectangleTexture", model.PromoRectangleTexture);
        field("PromoCircleTexture", model.PromoCircleTexture);
        field("PositiveCircleTexture", model.PositiveCircleTexture);
        // The string carries the member's own spelling, and Check reports it in that form.
        field("PositveSquareTexture", model.PositveSquareTexture);
        field("PositiveRectangleTexture", model.PositiveRectangleTexture);
        field("LockedTexture", model.LockedTexture);
        field("LockedSquareTexture", model.LockedSquareTexture);
        field("NegativeRectangleTexture", model.NegativeRectangleTexture);
        field("PrizeRectangleTexture", model.PrizeRectangleTexture);
    }

private:
    // Mutable because the const Types fills it; it is not listed in Fields, so Check does not see
    // it.
    mutable QMap<ButtonType, AssetType> m_types;
};

}  // namespace Core
