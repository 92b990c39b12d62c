#pragma once
#include "engine/ui/text/label.h"
#include "ui/styles/text_style.h"

namespace UI::Styles {

// A text that looks as the layout in use says: font, size, colour, outline and letters' case come from its style alone.
// Base of all texts of the game. The style is applied when the object is made, and at each SetStyle.
class TextStyleLayout : public Engine::Label {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use TranslatableText, or ExtendedText for texts that code writes")
    // All three below at once. One that a layout names beside it holds over it.
    Q_PROPERTY(UI::Styles::TextStyle style READ namedStyle WRITE setNamedStyle FINAL)
    Q_PROPERTY(Config::UI::TextMaterialStyle textMaterial READ textMaterial WRITE setTextMaterial FINAL)
    Q_PROPERTY(Config::UI::TextColorStyle textColor READ textColor WRITE setTextColor FINAL)
    Q_PROPERTY(Config::UI::TextSizeStyle textSize READ textSize WRITE setTextSize FINAL)

public:
    using Engine::Label::Label;

    // Nothing changes unless the layout knows all three.
    void SetStyle(const Config::UI::FontID& style);
    void SetStyle(Config::UI::TextMaterialStyle material, Config::UI::TextColorStyle color,
                  Config::UI::TextSizeStyle size)
    {
        SetStyle({material, color, size});
    }
    const Config::UI::FontID& style() const { return m_style; }

    // The last one that was set by its name.
    TextStyle namedStyle() const { return m_namedStyle; }
    void setNamedStyle(TextStyle style);
    Config::UI::TextMaterialStyle textMaterial() const { return m_style.Material; }
    void setTextMaterial(Config::UI::TextMaterialStyle material);
    Config::UI::TextColorStyle textColor() const { return m_style.Color; }
    void setTextColor(Config::UI::TextColorStyle color);
    Config::UI::TextSizeStyle textSize() const { return m_style.Size; }
    void setTextSize(Config::UI::TextSizeStyle size);

protected:
    void classBegin() override;
    void componentComplete() override;
    void onCreated() override;

private:
    void change(const Config::UI::FontID& style);
    bool apply(const Config::UI::FontID& style);

    Config::UI::FontID m_style{Config::UI::TextMaterialStyle::BodyDefault, Config::UI::TextColorStyle::Primary,
                               Config::UI::TextSizeStyle::Normal};
    TextStyle m_namedStyle = TextStyle::Body;
    // What the layout names by itself. Its values arrive in no fixed order.
    std::optional<Config::UI::TextMaterialStyle> m_writtenMaterial;
    std::optional<Config::UI::TextColorStyle> m_writtenColor;
    std::optional<Config::UI::TextSizeStyle> m_writtenSize;
    bool m_loading = false;
    bool m_applied = false;
};

}  // namespace UI::Styles
