/*
 * Keeps the timing, scale and alpha values of the button animation and one sprite reference for
 * each highlight shape. SpritesShape pairs the references with their enum values for lookup by
 * shape, and Check covers only the references, since a number is not counted as missing.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "core/config/look/style_ids.h"
#include "engine/config/config_file.h"

#include <QMap>

namespace Core {

// How buttons that ask for attention shine and grow. Durations are seconds.
class ButtonAnimationConfig : public Engine::ConfigFile {
public:
    float LoopTime = 2.5f;
    float ShineImageDuration = 1;
    float UpScaleDuration = 0.25f;
    float FinalScale = 1.25f;
    float HighlightDuration = 0.25f;
    float FinalAlpha = 0.75f;
    AssetType CircleHighlightShape;
    AssetType SquareHighlightShape;

    // The map is built anew at each call, so it reflects the members as they are then.
    QMap<HighlightShape, AssetType> SpritesShape() const
    {
        return {{HighlightShape::Circle, CircleHighlightShape}, {HighlightShape::Square, SquareHighlightShape}};
    }
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("LoopTime", model.LoopTime);
        field("ShineImageDuration", model.ShineImageDuration);
        field("UpScaleDuration", model.UpScaleDuration);
        field("FinalScale", model.FinalScale);
        field("HighlightDuration", model.HighlightDuration);
        field("FinalAlpha", model.FinalAlpha);
        field("CircleHighlightShape", model.CircleHighlightShape);
        field("SquareHighlightShape", model.SquareHighlightShape);
    }
};

}  // namespace Core
