#pragma once
#include "engine/ui/text/label.h"
#include "ui/styles/text_style.h"

namespace UI {

// A text that looks as the layout in use says: font, size, colour, outline and letters' case come from its style alone.
// Base of all texts of the game. The style is applied when the object is made, and at each SetStyle.
class TextStyleLayout : public Engine::Label {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use TranslatableText, or ExtendedText for texts that code writes")
    // All three below at once. One that a layout names beside it holds over it.
    Q_PROPERTY(UI::TextStyle style READ NamedStyle WRITE SetNamedStyle FINAL)
    Q_PROPERTY(Core::TextMaterialStyle textMaterial READ TextMaterial WRITE SetTextMaterial FINAL)
    Q_PROPERTY(Core::TextColorStyle textColor READ TextColor WRITE SetTextColor FINAL)
    Q_PROPERTY(Core::TextSizeStyle textSize READ TextSize WRITE SetTextSize FINAL)

public:
    using Engine::Label::Label;

    // Nothing changes unless the layout knows all three.
    void SetStyle(const Core::FontID& style);
    void SetStyle(Core::TextMaterialStyle material, Core::TextColorStyle color, Core::TextSizeStyle size)
    {
        SetStyle({material, color, size});
    }
    const Core::FontID& Style() const { return m_style; }

    // The last one that was set by its name.
    TextStyle NamedStyle() const { return m_namedStyle; }
    void SetNamedStyle(TextStyle style);
    Core::TextMaterialStyle TextMaterial() const { return m_style.Material; }
    void SetTextMaterial(Core::TextMaterialStyle material);
    Core::TextColorStyle TextColor() const { return m_style.Color; }
    void SetTextColor(Core::TextColorStyle color);
    Core::TextSizeStyle TextSize() const { return m_style.Size; }
    void SetTextSize(Core::TextSizeStyle size);

protected:
    void classBegin() override;
    void componentComplete() override;
    void onCreated() override;

private:
    void change(const Core::FontID& style);
    bool apply(const Core::FontID& style);

    Core::FontID m_style{Core::TextMaterialStyle::BodyDefault, Core::TextColorStyle::Primary,
                         Core::TextSizeStyle::Normal};
    TextStyle m_namedStyle = TextStyle::Body;
    // What the layout names by itself. Its values arrive in no fixed order.
    std::optional<Core::TextMaterialStyle> m_writtenMaterial;
    std::optional<Core::TextColorStyle> m_writtenColor;
    std::optional<Core::TextSizeStyle> m_writtenSize;
    bool m_loading = false;
    bool m_applied = false;
};

}  // namespace UI
