/*
 * Turns a style of material, colour and size into the settings of a label. While the layout is
 * loading, the setters that go through change() only collect values; componentComplete() merges
 * them and applies the result. Afterwards each setter applies at once, and a style that the layout
 * does not fully know leaves the old one in place.
 */
#include "ui/styles/text_style_layout.h"

#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI {

using namespace Core;

void TextStyleLayout::SetStyle(const Core::FontID& style)
{
    if (apply(style))
        m_style = style;
}

void TextStyleLayout::SetNamedStyle(TextStyle style)
{
    m_namedStyle = style;
    change(fontOf(style));
}

void TextStyleLayout::SetTextMaterial(Core::TextMaterialStyle material)
{
    m_writtenMaterial = material;
    change({material, m_style.Color, m_style.Size});
}

void TextStyleLayout::SetTextColor(Core::TextColorStyle color)
{
    m_writtenColor = color;
    change({m_style.Material, color, m_style.Size});
}

void TextStyleLayout::SetTextSize(Core::TextSizeStyle size)
{
    m_writtenSize = size;
    change({m_style.Material, m_style.Color, size});
}

void TextStyleLayout::change(const Core::FontID& style)
{
    if (m_loading)
        m_style = style;
    else
        SetStyle(style);
}

void TextStyleLayout::classBegin()
{
    Label::classBegin();
    m_loading = true;
}

// Hidden texts are measured too, so the style does not wait for the object to be created.
void TextStyleLayout::componentComplete()
{
    m_loading = false;
    // A part written on its own wins over the named style, whichever is set first: a named style
    // set after a colour replaces m_style, and the written colour is put back here.
    m_style = {m_writtenMaterial.value_or(m_style.Material), m_writtenColor.value_or(m_style.Color),
               m_writtenSize.value_or(m_style.Size)};
    apply(m_style);
    Label::componentComplete();
}

void TextStyleLayout::onCreated()
{
    Label::onCreated();
    // For a label that had no componentComplete(), such as one made from C++.
    if (!m_applied)
        apply(m_style);
}

bool TextStyleLayout::apply(const Core::FontID& style)
{
    const UILayoutConfig& layout = UILayoutProvider::Current();
    m_applied = true;
    const std::optional<FontMaterial> material = layout.GetTextMaterial(style.Material);
    const std::optional<FontColor> color = layout.GetTextColor(style.Color);
    const std::optional<FontSize> size = layout.GetTextSize(style.Size);
    // All three are looked up before the first setter, so a failure does not leave a half changed
    // look.
    if (!material || !color || !size)
        return false;

    const bool onColor = material->OnColor && style.Color == Core::TextColorStyle::Primary;
    setColor(onColor ? *material->OnColor : color->Value);
    // Without a gradient, the one of an earlier style has to be cleared.
    setGradient(color->Gradient ? std::optional(color->Gradient->Corners()) : std::nullopt);

    setFit(size->AutoSize);
    setFontSize(size->DefaultFont);
    setMaxFontSize(size->MaxFont);
    setMinFontSize(size->MinFont);

    const FontAsset& font = material->Asset ? *material->Asset : layout.DefaultTextFont();
    setFont(font.Family);
    // Bold raises the weight to at least 700: 400 becomes 700, 800 stays.
    setWeight(material->FontStyle.Bold ? std::max(700, font.Weight) : font.Weight);
    setItalic(material->FontStyle.Italic);
    setUpperCase(material->FontStyle.Uppercase);
    setStrikeThrough(material->FontStyle.Strikethrough);
    // For figures; in sentences and names, digits of one width would only leave gaps.
    if (!wraps() && !hasEmojiTags())
        setTabularDigits(true);

    const auto& around = material->Material ? *material->Material : layout.DefaultTextMaterial();
    // Outline, glow and shadow are given for a font size of 100; at 200 an outline of 3 becomes 6.
    const qreal scale = size->DefaultFont / 100;
    setOutline(around.Outline * scale);
    setOutlineColor(around.OutlineColor);
    setGlow(around.Glow * scale);
    setGlowColor(around.GlowColor);
    setShadow(around.Shadow * scale);
    setShadowOffset(QPointF(0, -around.ShadowDrop * scale));
    setShadowColor(around.ShadowColor);
    return true;
}

}  // namespace UI
