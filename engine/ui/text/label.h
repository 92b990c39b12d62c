#pragma once
#include "engine/ui/layout/layout_size.h"
#include "engine/ui/look/graphic.h"
#include "engine/ui/text/text_paint.h"
#include "engine/ui/text/text_shape.h"

namespace Engine {

// A text. Its letters are drawn at the resolution of the screen; the lines break where preferredSize() said they would.
class Label : public Engine::Graphic, public LayoutSize {
    Q_OBJECT
    QML_ELEMENT
    // With the tags of Markup.
    Q_PROPERTY(QString text READ text WRITE setText NOTIFY textChanged)
    Q_PROPERTY(bool markup READ hasMarkup WRITE setMarkup FINAL)
    // Emoji read back as sprite tags.
    Q_PROPERTY(bool emojiTags READ hasEmojiTags WRITE setEmojiTags FINAL)
    Q_PROPERTY(qreal fontSize READ fontSize WRITE setFontSize FINAL)
    // With fitting, the largest size between these at which the text fits the label.
    Q_PROPERTY(bool fit READ fits WRITE setFit FINAL)
    Q_PROPERTY(qreal minFontSize READ minFontSize WRITE setMinFontSize FINAL)
    Q_PROPERTY(qreal maxFontSize READ maxFontSize WRITE setMaxFontSize FINAL)
    Q_PROPERTY(QString font READ font WRITE setFont FINAL)
    // 100 to 900; bold is 700.
    Q_PROPERTY(int weight READ weight WRITE setWeight FINAL)
    Q_PROPERTY(bool bold READ isBold WRITE setBold FINAL)
    Q_PROPERTY(bool italic READ isItalic WRITE setItalic FINAL)
    Q_PROPERTY(bool upperCase READ isUpperCase WRITE setUpperCase FINAL)
    Q_PROPERTY(bool strikeThrough READ isStrikeThrough WRITE setStrikeThrough FINAL)
    // All digits equally wide, for figures that change or stand in columns.
    Q_PROPERTY(bool tabularDigits READ hasTabularDigits WRITE setTabularDigits FINAL)
    Q_PROPERTY(Align align READ align WRITE setAlign FINAL)
    Q_PROPERTY(VerticalAlign verticalAlign READ verticalAlign WRITE setVerticalAlign FINAL)
    // Without it the text stays on its line and ends with "…" when the label is too narrow.
    Q_PROPERTY(bool wrap READ wraps WRITE setWrap FINAL)
    Q_PROPERTY(qreal lineSpacing READ lineSpacing WRITE setLineSpacing FINAL)
    // The label is as wide or high as its text.
    Q_PROPERTY(bool fitWidth READ fitsWidth WRITE setFitWidth FINAL)
    Q_PROPERTY(bool fitHeight READ fitsHeight WRITE setFitHeight FINAL)

    // Colours at the corners of every line, multiplied by `color`; a side sets its two corners. None by default.
    Q_PROPERTY(QColor colorTop READ colorTopLeft WRITE setColorTop FINAL)
    Q_PROPERTY(QColor colorBottom READ colorBottomLeft WRITE setColorBottom FINAL)
    Q_PROPERTY(QColor colorTopLeft READ colorTopLeft WRITE setColorTopLeft FINAL)
    Q_PROPERTY(QColor colorTopRight READ colorTopRight WRITE setColorTopRight FINAL)
    Q_PROPERTY(QColor colorBottomLeft READ colorBottomLeft WRITE setColorBottomLeft FINAL)
    Q_PROPERTY(QColor colorBottomRight READ colorBottomRight WRITE setColorBottomRight FINAL)
    Q_PROPERTY(qreal outline READ outline WRITE setOutline FINAL)
    Q_PROPERTY(QColor outlineColor READ outlineColor WRITE setOutlineColor FINAL)
    Q_PROPERTY(qreal glow READ glow WRITE setGlow FINAL)
    Q_PROPERTY(QColor glowColor READ glowColor WRITE setGlowColor FINAL)
    Q_PROPERTY(qreal shadow READ shadow WRITE setShadow FINAL)
    Q_PROPERTY(QPointF shadowOffset READ shadowOffset WRITE setShadowOffset FINAL)
    Q_PROPERTY(QColor shadowColor READ shadowColor WRITE setShadowColor FINAL)

public:
    // Layouts are not mirrored, so Left is left in right-to-left text, too; its lines begin at Leading.
    enum Align { Left, Center, Right, Justified, Leading };
    Q_ENUM(Align)
    enum VerticalAlign { Top, Middle, Bottom };
    Q_ENUM(VerticalAlign)

    explicit Label(QQuickItem* parent = nullptr);
    ~Label() override;

    virtual QString text() const { return m_isWithheld ? QString() : m_text; }
    // Raises textChanged every time, also for the text that it has.
    virtual void setText(const QString& text);
    // As if it had no text, whatever is written meanwhile: for a loader in its place.
    void setWithheld(bool withheld);

    // The size that the text takes in a label no larger than this, with the line breaks of the drawing. A negative
    // length is no limit.
    QSizeF preferredSize(qreal width = -1, qreal height = -1) const;
    QSizeF preferredSizeOf(const QString& text, qreal width = -1, qreal height = -1) const;
    int lineCount() const;
    // What is seen, without tags.
    QString shownText() const;
    // The id of the link at a place in the item (Qt's coordinates), or null.
    QString linkAt(const QPointF& local) const;

    bool hasMarkup() const { return m_markup; }
    void setMarkup(bool markup) { changeText(m_markup, markup); }
    bool hasEmojiTags() const { return m_emojiTags; }
    void setEmojiTags(bool tags);
    qreal fontSize() const { return m_fontSize; }
    void setFontSize(qreal size) { changeText(m_fontSize, size); }
    bool fits() const { return m_fit; }
    void setFit(bool fit) { changeText(m_fit, fit); }
    qreal minFontSize() const { return m_minFontSize; }
    void setMinFontSize(qreal size) { changeText(m_minFontSize, size); }
    qreal maxFontSize() const { return m_maxFontSize; }
    void setMaxFontSize(qreal size) { changeText(m_maxFontSize, size); }
    QString font() const { return m_format.family; }
    void setFont(const QString& family) { changeText(m_format.family, family); }
    int weight() const { return m_format.weight; }
    void setWeight(int weight) { changeText(m_format.weight, weight); }
    bool isBold() const { return m_format.weight >= 700; }
    void setBold(bool bold) { setWeight(bold ? 700 : 400); }
    bool isItalic() const { return m_format.italic; }
    void setItalic(bool italic) { changeText(m_format.italic, italic); }
    bool isUpperCase() const { return m_upperCase; }
    void setUpperCase(bool upper) { changeText(m_upperCase, upper); }
    bool isStrikeThrough() const { return m_look.strike; }
    void setStrikeThrough(bool strike) { changeLook(m_look.strike, strike); }
    bool hasTabularDigits() const { return m_format.tabularDigits; }
    void setTabularDigits(bool tabular) { changeText(m_format.tabularDigits, tabular); }
    Align align() const { return m_align; }
    void setAlign(Align align) { changeText(m_align, align); }
    VerticalAlign verticalAlign() const { return m_verticalAlign; }
    void setVerticalAlign(VerticalAlign align) { changeLook(m_verticalAlign, align); }
    bool wraps() const { return m_format.wrap; }
    void setWrap(bool wrap) { changeText(m_format.wrap, wrap); }
    qreal lineSpacing() const { return m_format.lineSpacing; }
    void setLineSpacing(qreal spacing) { changeText(m_format.lineSpacing, spacing); }
    bool fitsWidth() const { return m_fitWidth; }
    void setFitWidth(bool fit) { changeText(m_fitWidth, fit); }
    bool fitsHeight() const { return m_fitHeight; }
    void setFitHeight(bool fit) { changeText(m_fitHeight, fit); }

    const std::optional<CornerColors>& gradient() const { return m_look.gradient; }
    void setGradient(const std::optional<CornerColors>& colors) { changeLook(m_look.gradient, colors); }
    QColor cornerColor(std::size_t corner) const
    {
        return m_look.gradient ? m_look.gradient->at(corner) : QColor(Qt::white);
    }
    // White corners are no gradient.
    void setCornerColor(std::size_t corner, const QColor& color);
    QColor colorTopLeft() const { return cornerColor(0); }
    QColor colorTopRight() const { return cornerColor(1); }
    QColor colorBottomLeft() const { return cornerColor(2); }
    QColor colorBottomRight() const { return cornerColor(3); }
    void setColorTopLeft(const QColor& color) { setCornerColor(0, color); }
    void setColorTopRight(const QColor& color) { setCornerColor(1, color); }
    void setColorBottomLeft(const QColor& color) { setCornerColor(2, color); }
    void setColorBottomRight(const QColor& color) { setCornerColor(3, color); }
    void setColorTop(const QColor& color)
    {
        setCornerColor(0, color);
        setCornerColor(1, color);
    }
    void setColorBottom(const QColor& color)
    {
        setCornerColor(2, color);
        setCornerColor(3, color);
    }
    qreal outline() const { return m_look.outline; }
    void setOutline(qreal width) { changeLook(m_look.outline, width); }
    QColor outlineColor() const { return m_look.outlineColor; }
    void setOutlineColor(const QColor& color) { changeLook(m_look.outlineColor, color); }
    qreal glow() const { return m_look.glow; }
    void setGlow(qreal reach) { changeLook(m_look.glow, reach); }
    QColor glowColor() const { return m_look.glowColor; }
    void setGlowColor(const QColor& color) { changeLook(m_look.glowColor, color); }
    qreal shadow() const { return m_look.shadow; }
    void setShadow(qreal softness) { changeLook(m_look.shadow, softness); }
    // To the right and up.
    QPointF shadowOffset() const { return m_look.shadowOffset; }
    void setShadowOffset(const QPointF& offset) { changeLook(m_look.shadowOffset, offset); }
    QColor shadowColor() const { return m_look.shadowColor; }
    void setShadowColor(const QColor& color) { changeLook(m_look.shadowColor, color); }

    AxisSize layoutSize(Axis axis) const override;
    bool isGroup() const override { return m_fitWidth || m_fitHeight; }
    void layoutChildren() override;

Q_SIGNALS:
    void textChanged(const QString& text);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void recolour() override;
    void resolutionChanged() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    struct Cache;
    template <class T>
    void changeText(T& member, const T& value)
    {
        if (member == value)
            return;
        member = value;
        textIsNew();
    }
    template <class T>
    void changeLook(T& member, const T& value)
    {
        if (member == value)
            return;
        member = value;
        lookIsNew();
    }
    void textIsNew();
    void lookIsNew();
    StyledText styled(const QString& text) const;
    const StyledText& styled() const;
    std::unique_ptr<TextShape> shaped(const StyledText& text, qreal width, qreal height) const;
    const TextShape& shape() const;
    // Where the text begins in the item.
    QPointF textOrigin() const;
    bool isTinted() const;

    QString m_text;
    TextFormat m_format;
    TextLook m_look;
    std::unique_ptr<Cache> m_cache;
    qreal m_fontSize = 34;
    qreal m_minFontSize = 18;
    qreal m_maxFontSize = 72;
    Align m_align = Left;
    VerticalAlign m_verticalAlign = Middle;
    bool m_isWithheld = false;
    bool m_markup = true;
    bool m_emojiTags = false;
    bool m_fit = false;
    bool m_upperCase = false;
    bool m_fitWidth = false;
    bool m_fitHeight = false;
};

}  // namespace Engine
