/*
 * Defines a text look as a combination of material, colour and size, each an enum with fixed
 * numbers. A default FontID has the number 0 in all three parts, and two looks are equal when all
 * three match. Fields hands the parts to a visitor, so one list of names serves whatever walks
 * through the struct.
 */
#pragma once
#include <QtGlobal>

// Names of text looks, resolved by the layout in use. Written by number into assets, so the numbers are their identity.
namespace Config::UI {

enum class TextSizeStyle : qint32 { Mini = 0, Small = 50, Normal = 100, BiggerNormal = 151, Big = 150, Large = 200 };

enum class TextColorStyle : qint32 {
    Primary = 0,
    Neutral = 50,
    DarkNeutral = 51,
    LightNeutral = 52,
    Positive = 100,
    Negative = 150,
    Promo = 200,
    Dark = 250,
    Highlight = 300,
    CoinsGradient = 350,
};
// One past the highest number, CoinsGradient = 350; it must grow when a higher value is added.
constexpr int enumNamesEnd(TextColorStyle) { return 351; }

enum class TextMaterialStyle : qint32 {
    HeaderNormalPrimary = 0,
    HeaderSpecialPrimary = 1,
    HeaderSpecialNegative = 2,
    HaderNormalPrimaryOutlineShadow = 4,
    BodyUppercase = 50,
    BodyDefault = 51,
    BodyStrikethrough = 52,
    BodyBold = 53,
    BodyItallic = 54,
    Badge = 65,
    ButtonUppercase = 75,
    ButtonDefault = 80,
    PromoOutline1 = 100,
    PromoOutline2 = 101,
    Dropshadow = 150,
    Trend = 200,
    PremiumHeaderGlow = 250,
    PremiumHeaderDropdhadow = 251,
    PremiumHeaderDropdhadowOutline = 252,
    BodyUppercaseBold = 300,
};
// BodyUppercaseBold = 300 is the highest, hence 301.
constexpr int enumNamesEnd(TextMaterialStyle) { return 301; }

// One text look.
struct FontID {
    FontID() = default;
    // The arguments come as material, colour, size, while the members are declared as Material,
    // Size, Color.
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

}  // namespace Config::UI
