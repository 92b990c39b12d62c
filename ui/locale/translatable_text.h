/*
 * Declares the text elements that layouts use for translated text, one over ExtendedText and one
 * over ExtendedWorldText. Each inherits the displayed text from one base and the key from the
 * other, and its overrides connect the two. A key from a layout is only stored and gets translated
 * on enabling, while SetKey from code translates at once.
 */
#pragma once
#include "ui/locale/text_translatable.h"

namespace UI {

// The text of the interface that has a key:
//     TranslatableText { key: "buy_shares_label"; style: TextStyle.Heading }
//
//     label->SetKey("offer_value_label_key", [=](const QString& text) { return StringFormat(text, value); });
class TranslatableText : public UI::ExtendedText, public TextTranslatable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString key READ Key WRITE bindKey FINAL)
    Q_PROPERTY(UI::StringUtils::TextSizeChange textSizeChange MEMBER textSizeChange FINAL)

public:
    using ExtendedText::ExtendedText;

    // The qualified call reaches the string that the base holds; an unqualified one would call
    // this override again without end.
    QString text() const override { return ExtendedText::text(); }
    void setText(const QString& text) override;
    void SetColor(const QColor& color) override { setColor(color); }
    qreal PreferredHeight() const { return preferredSize(width()).height(); }
    QSizeF GetPreferredValues(qreal width, qreal height) const { return preferredSize(width, height); }

protected:
    // sizeChange is the textSizeChange that the layout sets as a property; UpdateText passes it
    // along with each translation.
    void updateLocalization(const QString& textValue, StringUtils::TextSizeChange sizeChange) override;
    QString nameInLog() const override { return name(); }
    void onEnabled() override;
    void onDisabled() override;

private:
    // From the layout: translated when it is enabled.
    void bindKey(const QString& key) { stringKey = key; }
};

// The same on the map.
class TranslatableWorldText : public UI::ExtendedWorldText, public TextTranslatable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString key READ Key WRITE bindKey FINAL)
    Q_PROPERTY(UI::StringUtils::TextSizeChange textSizeChange MEMBER textSizeChange FINAL)

public:
    using ExtendedWorldText::ExtendedWorldText;

    QString text() const override { return ExtendedWorldText::text(); }
    void setText(const QString& text) override;
    void SetColor(const QColor& color) override { setColor(color); }

protected:
    void updateLocalization(const QString& textValue, StringUtils::TextSizeChange sizeChange) override;
    QString nameInLog() const override { return name(); }
    void onEnabled() override;
    void onDisabled() override;

private:
    // Only stores the key: the new text shows at the next UpdateText, for example the one that
    // enabling causes.
    void bindKey(const QString& key) { stringKey = key; }
};

}  // namespace UI
