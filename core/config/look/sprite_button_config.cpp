/*
 * Assembles the textures of the buttons into a map by ButtonType and reports those that are empty.
 */
#include "core/config/look/sprite_button_config.h"

#include "core/config/look/missing_fields.h"

namespace Core {

const QMap<SpriteButtonConfig::ButtonType, AssetType>& SpriteButtonConfig::Types() const
{
    // An empty map marks the first call: once filled it holds nine entries, even when textures are
    // empty. Textures have to be set before that call, as the copies are not refreshed.
    if (m_types.isEmpty()) {
        m_types = {
            {ButtonType::PositiveRectangle, PositiveRectangleTexture},
            {ButtonType::PositiveSquare, PositveSquareTexture},
            {ButtonType::PositiveCircle, PositiveCircleTexture},
            {ButtonType::PromoRectangle, PromoRectangleTexture},
            {ButtonType::PromoCircle, PromoCircleTexture},
            {ButtonType::LockedTexture, LockedTexture},
            {ButtonType::LockedSquareTexture, LockedSquareTexture},
            {ButtonType::NegativeRectangle, NegativeRectangleTexture},
            {ButtonType::PrizeRectangle, PrizeRectangleTexture},
        };
    }
    return m_types;
}

void SpriteButtonConfig::Check() const
{
    for (const QString& field : MissingFields::Of(*this))
        report(QStringLiteral("null AssetType for %1 defined").arg(field));
}

}  // namespace Core
