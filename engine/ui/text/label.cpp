/*
 * Draws a text that can wrap, shrink to fit, size its own item and carry colours and effects.
 * Markup becomes a StyledText, shaped() breaks it into lines, and updatePaintNode() has them
 * painted into pictures that its nodes show. The cache keeps these stages: textIsNew() drops it
 * whole, while lookIsNew() only asks for new pictures. styled() must run before the shape or the
 * measurements are read, since it empties the cache when the fonts have changed.
 */
#include "engine/ui/text/label.h"

#include "engine/ui/look/paint_node.h"
#include "engine/ui/text/emoji.h"
#include "engine/ui/text/fonts.h"

#include <QLocale>

#include <cmath>

namespace Engine {

namespace {

// Keeps the alpha of the first colour. 200 by 100 gives 78, rounded down; white changes nothing.
QColor multiplied(const QColor& a, const QColor& b)
{
    return QColor(a.red() * b.red() / 255, a.green() * b.green() / 255, a.blue() * b.blue() / 255, a.alpha());
}

// The beginning of a longer text, with dots in place of the rest.
StyledText beginning(StyledText text, int length)
{
    // A cut inside a surrogate pair would leave half a character. The length must lie within the
    // text.
    if (text.text[length].isLowSurrogate())
        --length;
    text.text = text.text.left(length) + QChar(0x2026);
    // Counts on spans in order, the first from 0, so that one is left. With a length of 5 and
    // spans from 0, 4 and 9, the third goes and the second gets 5 + 1 - 4 = 2 characters, the dots
    // included.
    std::erase_if(text.spans, [&](const TextSpan& span) { return span.from > length; });
    TextSpan& last = text.spans.back();
    last.length = length + 1 - last.from;
    // The dots keep the style of this span, but must be drawn as a letter.
    last.sprite = {};
    return text;
}

// Where the last line ends that begins above a height, if others follow it.
std::optional<int> endAbove(const TextShape& shape, qreal height)
{
    const auto& lines = shape.lines();
    // With tops at 0, 40 and 80 and a height of 70, the second line is the last. If even the first
    // begins too low, there is no line to end at.
    const auto below = std::ranges::find_if(lines, [&](const TextShape::Line& line) { return line.top >= height; });
    if (below == lines.begin() || below == lines.end())
        return {};
    const TextShape::Line& last = below[-1];
    return last.firstCharacter + last.line.textStart() + last.line.textLength();
}

}  // namespace

// What the const methods work out and keep. Assigning an empty one makes everything anew.
struct Label::Cache {
    std::optional<StyledText> text;
    std::unique_ptr<TextShape> shape;
    QSizeF shapedFor;
    int fonts = 0;  // the generation of the fonts that it was measured with
    std::vector<std::pair<QSizeF, QSizeF>> measured;
    bool repaint = true;
};

Label::Label(QQuickItem* parent) : Graphic(parent), m_cache(std::make_unique<Cache>())
{
    setColor(QColor(0x14, 0x21, 0x3D));
}

// Defined here because the unique_ptr can delete a Cache only where the struct is complete.
Label::~Label() = default;

void Label::setText(const QString& text)
{
    const QString kept = m_emojiTags ? Emoji::withTags(text) : text;
    // Compared as kept, with its tags, so that setting the same emoji again costs no new layout.
    if (m_text != kept) {
        m_text = kept;
        textIsNew();
    }
    Q_EMIT textChanged(Label::text());
}

void Label::setWithheld(bool withheld)
{
    // m_text is untouched and setText() goes on changing it, so the latest text appears once this
    // is lifted.
    changeText(m_isWithheld, withheld);
    Q_EMIT textChanged(Label::text());
}

void Label::setEmojiTags(bool tags)
{
    // Turning this off leaves the tags that the text already has.
    m_emojiTags = tags;
    if (tags)
        changeText(m_text, Emoji::withTags(m_text));
}

void Label::setCornerColor(std::size_t corner, const QColor& color)
{
    const CornerColors white{Qt::white, Qt::white, Qt::white, Qt::white};
    // Without a gradient the other corners start white. Once all four are white again, the
    // gradient is dropped.
    CornerColors colors = m_look.gradient.value_or(white);
    colors[corner] = color;
    setGradient(colors == white ? std::nullopt : std::optional(colors));
}

// For changes that can move letters. The cache is emptied first, so that whoever then asks for the
// size gets a new one.
void Label::textIsNew()
{
    *m_cache = {};
    update();
    requestLayout();
    layoutSizeChanged(this);
}

// For changes that leave the lines as they are: shape and measurements stay valid.
void Label::lookIsNew()
{
    m_cache->repaint = true;
    update();
}

void Label::recolour()
{
    // A tint is set on the vertices at every updatePaintNode(). Otherwise the colour is inside the
    // pictures.
    if (!isTinted())
        m_cache->repaint = true;
    update();
}

void Label::resolutionChanged() { lookIsNew(); }

void Label::geometryChange(const QRectF& now, const QRectF& before)
{
    Graphic::geometryChange(now, before);
    // Only the width decides where lines break, and so how high the label must be. shape() notices
    // a new size by itself.
    if (now.size() != before.size() && m_fitHeight && now.width() != before.width())
        requestLayout();
}

StyledText Label::styled(const QString& text) const
{
    StyledText made = m_markup ? Markup::parse(text) : Markup::literal(text);
    // The common capital of ß is SS, two letters, which would shift all later spans.
    if (m_upperCase) {
        // Character by character, so that the spans keep their places.
        for (QChar& c : made.text)
            c = c == u'ß' ? QChar(u'ẞ') : c.toUpper();
    }
    return made;
}

const StyledText& Label::styled() const
{
    if (m_cache->fonts != Fonts::generation()) {
        *m_cache = {};
        m_cache->fonts = Fonts::generation();
    }
    // Named with its class, so an override of text() does not change what is drawn.
    if (!m_cache->text)
        m_cache->text = styled(Label::text());
    return *m_cache->text;
}

std::unique_ptr<TextShape> Label::shaped(const StyledText& text, qreal width, qreal height) const
{
    constexpr qreal SLACK = 0.1;
    // The slack keeps a rounding error from breaking a line that just fits.
    const qreal room = width < 0 ? TextShape::UNLIMITED : width + SLACK;
    TextFormat format = m_format;
    // Indexed by Align, so both must keep the same order.
    constexpr std::array<Qt::Alignment, 5> SIDES{Qt::AlignLeft, Qt::AlignHCenter, Qt::AlignRight, Qt::AlignJustify, {}};
    format.alignment = SIDES[std::size_t(m_align)];
    format.size = int(std::lround(m_fit ? m_maxFontSize : m_fontSize));
    auto shape = std::make_unique<TextShape>(text, format, room);
    if (!m_fit)
        return shape;
    const auto fitting = [&](const TextShape& tried) {
        return tried.isWhole() && tried.size().width() <= room
               && (height < 0 || tried.size().height() <= height + SLACK);
    };
    if (fitting(*shape))
        return shape;
    int low = int(std::lround(std::min(m_minFontSize, m_maxFontSize)));
    int high = format.size;
    format.size = low;
    // The smallest size is taken even if the text does not fit at it.
    shape = std::make_unique<TextShape>(text, format, room);
    // Halves the gap: shape always has the size low, and high is known not to fit. Between 18 and
    // 72 it tries 45 first, then 31 or 58, and ends after at most six tries.
    while (high - low > 1) {
        format.size = (low + high) / 2;
        auto tried = std::make_unique<TextShape>(text, format, room);
        if (fitting(*tried)) {
            low = format.size;
            shape = std::move(tried);
        } else {
            high = format.size;
        }
    }
    return shape;
}

const TextShape& Label::shape() const
{
    const StyledText& text = styled();
    if (!m_cache->shape || m_cache->shapedFor != size()) {
        m_cache->shape = shaped(text, width(), m_fitHeight ? -1 : height());
        // No line begins below the label, or an endless name from outside would cover all that is there.
        constexpr int ROOM_FOR_DOTS = 2;
        // If the last line that may stay ends at 40, 38 characters and the dots remain. The new
        // text can break differently, so it is checked again.
        while (const auto end = m_fitHeight ? std::nullopt : endAbove(*m_cache->shape, height()))
            m_cache->shape =
                shaped(beginning(m_cache->shape->text(), std::max(*end - ROOM_FOR_DOTS, 0)), width(), height());
        m_cache->shapedFor = size();
        m_cache->repaint = true;
    }
    return *m_cache->shape;
}

QSizeF Label::preferredSize(qreal width, qreal height) const
{
    const StyledText& text = styled();
    // What fits on its line needs no second look.
    if (width >= 0 && !m_fit) {
        // Measured without limits, so this call does not come back here.
        const QSizeF natural = preferredSize();
        if (natural.width() <= width)
            return natural;
    }
    const QSizeF asked(width, height);
    for (const auto& [limits, found] : m_cache->measured) {
        if (limits == asked)
            return found;
    }
    const QSizeF exact = shaped(text, width, height)->size();
    // Whole units, so that a label of this size never breaks a line that was measured whole.
    const QSizeF found(std::ceil(exact.width()), std::ceil(exact.height()));
    // Holds at most four answers, enough for a layout that asks for the same few limits again.
    if (m_cache->measured.size() > 3)
        m_cache->measured.clear();
    m_cache->measured.emplace_back(asked, found);
    return found;
}

// Measures another text with this label's settings, past the cache, which belongs to its own text.
QSizeF Label::preferredSizeOf(const QString& text, qreal width, qreal height) const
{
    const QSizeF exact = shaped(styled(text), width, height)->size();
    return {std::ceil(exact.width()), std::ceil(exact.height())};
}

int Label::lineCount() const { return int(shape().lines().size()); }
QString Label::shownText() const { return styled().text; }

QPointF Label::textOrigin() const
{
    // In a height of 100, a text of 40 begins at 0, 30 or 60. For a text higher than the label
    // this is negative, and Middle lets it stand out evenly at both ends.
    const qreal free = height() - shape().size().height();
    return {0, m_verticalAlign == Top ? 0 : m_verticalAlign == Middle ? free / 2 : free};
}

QString Label::linkAt(const QPointF& local) const
{
    const int link = shape().linkAt(local - textOrigin());
    // The index belongs to the text of the shape, which may have been shortened.
    return link < 0 ? QString() : shape().text().links[link];
}

AxisSize Label::layoutSize(Axis axis) const
{
    if (axis == Axis::Horizontal)
        return {-1, preferredSize().width(), -1};
    // Depends on the present width, so the width must be settled before the height is asked for.
    return {-1, preferredSize(width()).height(), -1};
}

void Label::layoutChildren()
{
    const QSizeF wanted = preferredSize(m_fitWidth ? -1 : width());
    const QSizeF before = sizeDelta();
    // The delta grows by what is lacking: 20 for a wanted width of 100 at 80. Once the size is
    // right nothing is set, and the layout comes to rest.
    const QSizeF grown(m_fitWidth ? wanted.width() - width() : 0, m_fitHeight ? wanted.height() - height() : 0);
    if (!grown.isNull())
        setSizeDelta(before + grown);
}

// One colour for all: the letters are drawn white, and another colour costs nothing.
bool Label::isTinted() const
{
    // These have colours of their own, which a tint would change too. A gradient is no hindrance,
    // as it is multiplied by the colour anyway.
    if (m_look.outline > 0 || m_look.glow > 0 || m_look.shadowColor.alpha() > 0)
        return false;
    const StyledText& text = styled();
    return std::all_of(text.spans.begin(), text.spans.end(),
                       [](const TextSpan& span) { return !span.color && !span.gradient && span.sprite.isNull(); });
}

QSGNode* Label::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // Comes before the test of repaint, which a new shape sets.
    const TextShape& text = shape();
    if (width() <= 0 || height() <= 0 || color().alpha() == 0) {
        delete old;
        m_cache->repaint = true;
        return nullptr;
    }
    const bool tinted = isTinted();
    const auto tint = packed(tinted ? color() : QColor(255, 255, 255, color().alpha()));
    const QPointF origin = textOrigin();
    // One node a piece; each keeps its place in the text, for another colour or height.
    struct Piece : PaintNode {
        QRectF place;
        GpuTexture texture;
    };
    if (!old)
        old = new QSGNode;
    if (!old->firstChild() || m_cache->repaint) {
        TextLook look = m_look;
        look.color = color();
        // The alpha is already in the tint and would count twice.
        look.color.setAlpha(255);
        if (tinted || look.gradient)
            look.color = Qt::white;
        // Here the tint is white, so the colour has to go into the corners themselves.
        if (!tinted && look.gradient) {
            for (QColor& corner : *look.gradient)
                corner = multiplied(corner, color());
        }
        // Nodes are used again: the renderer sorts everything anew when some come or go.
        QSGNode* next = old->firstChild();
        for (const TextPicture& picture : paintText(text, look, resolution())) {
            // The cast holds because only pieces are ever appended to this node.
            auto* const piece = next ? static_cast<Piece*>(next) : new Piece;
            if (!next)
                old->appendChildNode(piece);
            piece->place = picture.place;
            piece->texture = uploadedOnce(window(), picture.image);
            next = piece->nextSibling();
        }
        // Fewer pictures than before: next moves on before its node is deleted, which also takes
        // it out of the parent.
        while (next)
            delete std::exchange(next, next->nextSibling());
        m_cache->repaint = false;
    }
    // Runs every time, so a new tint or origin reaches the old pictures without painting them
    // again.
    for (QSGNode* child = old->firstChild(); child; child = child->nextSibling()) {
        auto* const piece = static_cast<Piece*>(child);
        Mesh mesh;
        mesh.addRect(piece->place.translated(origin), QRectF(0, 0, 1, 1), tint);
        for (Vertex& vertex : mesh.vertices)
            vertex.snap = 1;
        piece->show(mesh, piece->texture);
    }
    return old;
}

}  // namespace Engine
