#pragma once
#include "engine/reactive/event.h"
#include "ui/styles/text_style_layout.h"

namespace UI {

// Marks the texts of the interface.
class IExtendedText {
public:
    virtual ~IExtendedText() = default;
};

// A text that code writes: amounts, names, countdowns. Its tags are drawn (see Engine::Markup), so whatever comes from
// outside goes through SetOutsideText(), or through Engine::Markup::plain() when it is joined with others.
class ExtendedText : public UI::TextStyleLayout, public IExtendedText {
    Q_OBJECT
    QML_ELEMENT

public:
    using TextStyleLayout::TextStyleLayout;

    // Also for the text that it has.
    Engine::Event<const QString&> OnTextUpdated;

    void setText(const QString& text) override;
    void SetOutsideText(const QString& text);
};

// For texts that players typed: their emoji are drawn, and read back as sprite tags.
class EmojiExtendedText : public UI::TextStyleLayout, public IExtendedText {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit EmojiExtendedText(QQuickItem* parent = nullptr);

    // Of all such texts.
    static Engine::Event<const QString&>& OnTextUpdate();

    void setText(const QString& text) override;
    void SetOutsideText(const QString& text);
};

// A text on the map.
class ExtendedWorldText : public UI::TextStyleLayout {
    Q_OBJECT
    QML_ELEMENT

public:
    using TextStyleLayout::TextStyleLayout;
};

}  // namespace UI
