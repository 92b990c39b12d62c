#pragma once
#include "core/config/look/font_id.h"

namespace Config::UI {

// Text looks that code sets again and again.
struct UILayoutUtils {
    using Material = TextMaterialStyle;
    using Color = TextColorStyle;
    using Size = TextSizeStyle;
    static constexpr FontID BodySmallInfoPrimary{Material::BodyDefault, Color::Primary, Size::Small};
    static constexpr FontID BodyInfoPrimary{Material::BodyDefault, Color::Primary, Size::Normal};
    static constexpr FontID BodySmallInfoNeutral{Material::BodyDefault, Color::Neutral, Size::Small};
    static constexpr FontID ButtonPrimary{Material::ButtonUppercase, Color::Primary, Size::Big};
    static constexpr FontID ButtonPrimaryNoUppercase{Material::ButtonDefault, Color::Primary, Size::Big};
    static constexpr FontID BodyNumbersPrimary{Material::BodyDefault, Color::Primary, Size::Big};
    static constexpr FontID BodyInfoNegative{Material::BodyDefault, Color::Negative, Size::Normal};
    static constexpr FontID BodyInfoPositive{Material::BodyDefault, Color::Positive, Size::Normal};
    static constexpr FontID BodyNumberNegative{Material::BodyDefault, Color::Negative, Size::Big};
    static constexpr FontID TrendNumbersPrimary{Material::BodyDefault, Color::Highlight, Size::Big};
};

}  // namespace Config::UI
