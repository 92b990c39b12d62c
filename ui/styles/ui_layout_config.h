#pragma once
#include "core/config/look/style_ids.h"
#include "engine/config/config_file.h"

#include <QColor>
#include <QList>

#include <array>
#include <optional>

namespace UI {

// A colour of an asset: "#RRGGBB", "#RRGGBBAA" or a name.
struct StyleColor {
    QColor Color = Qt::white;
    operator QColor() const { return Color; }
    static StyleColor fromText(const QString& text);
    QString toText() const;
};

struct ColorStyle {
    Core::ColorStyleID ID = Core::ColorStyleID::BgLayer01;
    StyleColor Value;
    static void Fields(auto& model, auto& field)
    {
        field.text("ID", model.ID);
        field("Value", model.Value);
    }
};

// Distances from the four sides; below 0 a thing reaches over them.
struct MarginStyle {
    Core::MarginStyleID ID = Core::MarginStyleID::None;
    float Left = 0;
    float Right = 0;
    float Top = 0;
    float Bottom = 0;
    static void Fields(auto& model, auto& field)
    {
        field.text("ID", model.ID);
        field("Left", model.Left);
        field("Right", model.Right);
        field("Top", model.Top);
        field("Bottom", model.Bottom);
    }
};

struct FontSize {
    Core::TextSizeStyle Style = Core::TextSizeStyle::Normal;
    float MaxFont = 0;
    float DefaultFont = 0;
    float MinFont = 0;
    bool AutoSize = false;
    static void Fields(auto& model, auto& field)
    {
        field.text("Style", model.Style);
        field("MaxFont", model.MaxFont);
        field("DefaultFont", model.DefaultFont);
        field("MinFont", model.MinFont);
        field("AutoSize", model.AutoSize);
    }
};

struct ColorGradient {
    StyleColor TopLeft;
    StyleColor TopRight;
    StyleColor BottomLeft;
    StyleColor BottomRight;
    std::array<QColor, 4> Corners() const { return {TopLeft, TopRight, BottomLeft, BottomRight}; }
    static void Fields(auto& model, auto& field)
    {
        field("TopLeft", model.TopLeft);
        field("TopRight", model.TopRight);
        field("BottomLeft", model.BottomLeft);
        field("BottomRight", model.BottomRight);
    }
};

struct FontColor {
    Core::TextColorStyle Style = Core::TextColorStyle::Primary;
    StyleColor Value;
    std::optional<ColorGradient> Gradient;
    static void Fields(auto& model, auto& field)
    {
        field.text("Style", model.Style);
        field("Value", model.Value);
        field("Gradient", model.Gradient);
    }
};

// A family, empty for that of all texts, in one of its weights (100 to 900).
struct FontAsset {
    QString Family;
    int Weight = 400;
    static void Fields(auto& model, auto& field)
    {
        field("Family", model.Family);
        field("Weight", model.Weight);
    }
};

// What surrounds the letters. Lengths are those of a text of 100 units.
struct TextMaterial {
    float Outline = 0;
    StyleColor OutlineColor;
    float Glow = 0;
    StyleColor GlowColor;
    float Shadow = 0;
    float ShadowDrop = 0;
    StyleColor ShadowColor{Qt::transparent};
    static void Fields(auto& model, auto& field)
    {
        field("Outline", model.Outline);
        field("OutlineColor", model.OutlineColor);
        field("Glow", model.Glow);
        field("GlowColor", model.GlowColor);
        field("Shadow", model.Shadow);
        field("ShadowDrop", model.ShadowDrop);
        field("ShadowColor", model.ShadowColor);
    }
};

struct FontStyles {
    bool Bold = false;
    bool Italic = false;
    bool Uppercase = false;
    bool Strikethrough = false;
    static void Fields(auto& model, auto& field)
    {
        field("Bold", model.Bold);
        field("Italic", model.Italic);
        field("Uppercase", model.Uppercase);
        field("Strikethrough", model.Strikethrough);
    }
};

struct FontMaterial {
    Core::TextMaterialStyle Style = Core::TextMaterialStyle::BodyDefault;
    std::optional<FontAsset> Asset;        // else the layout's own
    std::optional<TextMaterial> Material;  // else the layout's own
    FontStyles FontStyle;
    // Its letters have this colour where others are `Primary`: those on a button's coloured ground, for one.
    std::optional<StyleColor> OnColor;
    static void Fields(auto& model, auto& field)
    {
        field.text("Style", model.Style);
        field("Asset", model.Asset);
        field("Material", model.Material);
        field("FontStyle", model.FontStyle);
        field("OnColor", model.OnColor);
    }
};

// One look of the whole interface: what each name of a colour, margin or text look stands for. Of two entries with one
// name the first counts.
class UILayoutConfig : public Engine::ConfigFile {
public:
    const FontAsset& DefaultTextFont() const { return defaultTextFont; }
    const TextMaterial& DefaultTextMaterial() const { return defaultTextMaterial; }
    const QList<ColorStyle>& Colors() const { return colors; }
    const QList<UI::FontSize>& FontSize() const { return fontSize; }
    const QList<FontColor>& FontColors() const { return fontColors; }
    const QList<UI::FontMaterial>& FontMaterial() const { return fontMaterial; }
    const QList<MarginStyle>& MarginStyles() const { return marginStyles; }

    // Nothing, with an error in the log, when there is no such entry.
    std::optional<ColorStyle> GetColorStyle(Core::ColorStyleID id) const;
    std::optional<MarginStyle> GetMarginStyle(Core::MarginStyleID id) const;
    std::optional<UI::FontMaterial> GetTextMaterial(Core::TextMaterialStyle style) const;
    std::optional<FontColor> GetTextColor(Core::TextColorStyle style) const;
    std::optional<UI::FontSize> GetTextSize(Core::TextSizeStyle style) const;

    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("defaultTextFont", model.defaultTextFont);
        field("defaultTextMaterial", model.defaultTextMaterial);
        field("colors", model.colors);
        field("fontSize", model.fontSize);
        field("fontColors", model.fontColors);
        field("fontMaterial", model.fontMaterial);
        field("marginStyles", model.marginStyles);
    }

private:
    FontAsset defaultTextFont;
    TextMaterial defaultTextMaterial;
    QList<ColorStyle> colors;
    QList<UI::FontSize> fontSize;
    QList<FontColor> fontColors;
    QList<UI::FontMaterial> fontMaterial;
    QList<MarginStyle> marginStyles;
};

}  // namespace UI
