/*
 * Bundles a material, a colour and a size into one comparable value, using the enums of
 * style_ids.h.
 */
#pragma once
#include "core/config/look/style_ids.h"

namespace Core {

// One text look.
struct FontID {
    FontID() = default;
    // Colour comes before size in the arguments, though Size is declared before Color; the
    // initialisers follow the declaration.
    constexpr FontID(TextMaterialStyle material, TextColorStyle color, TextSizeStyle size)
        : Material(material), Size(size), Color(color)
    {
    }

    TextMaterialStyle Material = TextMaterialStyle::HeaderNormalPrimary;
    TextSizeStyle Size = TextSizeStyle::Mini;
    TextColorStyle Color = TextColorStyle::Primary;

    friend bool operator==(const FontID&, const FontID&) = default;
    static void Fields(auto& model, auto& field)
    {
        field.text("Material", model.Material);
        field.text("Size", model.Size);
        field.text("Color", model.Color);
    }
};

}  // namespace Core
