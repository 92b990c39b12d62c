/*
 * Translates a named text style into the material, colour and size that a text is drawn with. Some
 * names take a ready preset, the others spell the three out here. Names may share one look, so
 * changing a case affects only its own name, while changing a preset reaches whatever else uses
 * it.
 */
#include "ui/styles/text_style.h"

#include "ui/styles/ui_layout_utils.h"

namespace UI {

Core::FontID fontOf(TextStyle style)
{
    using Presets = UILayoutUtils;
    using Material = Core::TextMaterialStyle;
    using Color = Core::TextColorStyle;
    using Size = Core::TextSizeStyle;
    // Without a default label, compilers can warn when a new name has no case.
    switch (style) {
    case TextStyle::Title:
        return {Material::HeaderNormalPrimary, Color::Primary, Size::Large};
    case TextStyle::Heading:
        return {Material::HeaderNormalPrimary, Color::Primary, Size::Big};
    case TextStyle::HeadingOnDark:
        return {Material::HeaderNormalPrimary, Color::LightNeutral, Size::Big};
    case TextStyle::Figure:
        // The same look as Title, under a name of its own; BodyBold and Number are such a pair
        // too.
        return {Material::HeaderNormalPrimary, Color::Primary, Size::Large};
    case TextStyle::Body:
        return Presets::BodyInfoPrimary;
    case TextStyle::BodyBold:
        return {Material::BodyBold, Color::Primary, Size::Normal};
    case TextStyle::BodySoft:
        return {Material::BodyDefault, Color::Neutral, Size::Normal};
    case TextStyle::BodyOnDark:
        return {Material::BodyDefault, Color::LightNeutral, Size::Normal};
    case TextStyle::BodyPositive:
        return Presets::BodyInfoPositive;
    case TextStyle::BodyNegative:
        return Presets::BodyInfoNegative;
    case TextStyle::Small:
        return Presets::BodySmallInfoPrimary;
    case TextStyle::SmallSoft:
        return Presets::BodySmallInfoNeutral;
    case TextStyle::SmallOnDark:
        return {Material::BodyDefault, Color::LightNeutral, Size::Small};
    case TextStyle::Number:
        return {Material::BodyBold, Color::Primary, Size::Normal};
    case TextStyle::NumberNegative:
        return {Material::BodyBold, Color::Negative, Size::Normal};
    case TextStyle::Button:
        return Presets::ButtonPrimary;
    case TextStyle::ButtonAsWritten:
        return Presets::ButtonPrimaryNoUppercase;
    case TextStyle::TextButton:
        return {Material::BodyBold, Color::Dark, Size::Normal};
    case TextStyle::Badge:
        return {Material::Badge, Color::Primary, Size::Small};
    }
    // Reached only by a value outside the named ones, for instance a cast number.
    return Presets::BodyInfoPrimary;
}

}  // namespace UI
