/*
 * Names fixed combinations of material, colour and size, in that order, as compile-time constants.
 * Each is a whole FontID, fit for TextStyleLayout::SetStyle(), which changes nothing unless the
 * layout in use knows all three parts.
 */
#pragma once
#include "core/config/look/font_id.h"

namespace UI {

// Text looks that code sets again and again.
struct UILayoutUtils {
    using Material = Core::TextMaterialStyle;
    using Color = Core::TextColorStyle;
    using Size = Core::TextSizeStyle;
    static constexpr Core::FontID BodySmallInfoPrimary{Material::BodyDefault, Color::Primary, Size::Small};
    static constexpr Core::FontID BodyInfoPrimary{Material::BodyDefault, Color::Primary, Size::Normal};
    static constexpr Core::FontID BodySmallInfoNeutral{Material::BodyDefault, Color::Neutral, Size::Small};
    static constexpr Core::FontID ButtonPrimary{Material::ButtonUppercase, Color::Primary, Size::Big};
    // Differs from ButtonPrimary in the material alone; the letters' case comes from there.
    static constexpr Core::FontID ButtonPrimaryNoUppercase{Material::ButtonDefault, Color::Primary, Size::Big};
    static constexpr Core::FontID BodyNumbersPrimary{Material::BodyDefault, Color::Primary, Size::Big};
    static constexpr Core::FontID BodyInfoNegative{Material::BodyDefault, Color::Negative, Size::Normal};
    static constexpr Core::FontID BodyInfoPositive{Material::BodyDefault, Color::Positive, Size::Normal};
    static constexpr Core::FontID BodyNumberNegative{Material::BodyDefault, Color::Negative, Size::Big};
    // Its colour is `Highlight`, while the other names here that end in Primary take
    // Color::Primary.
    static constexpr Core::FontID TrendNumbersPrimary{Material::BodyDefault, Color::Highlight, Size::Big};
};

}  // namespace UI
