/*
 * Splits a styled text at line feeds, lays out every paragraph with QTextLayout and stacks the
 * lines with their baselines. The constructor does all of it; afterwards the shape is only read.
 * addParagraph() may change m_text, by direction signs or by dots for a cut end, and moves the
 * spans along, so positions hold for m_text as it is now. fonts() turns spans into one paragraph's
 * formats, and linkAt() leads from a place back to a span.
 */
#include "engine/ui/text/text_shape.h"

#include "engine/ui/text/fonts.h"
#include "engine/ui/text/sprite_room.h"

#include <QFontMetricsF>
#include <QRegularExpression>
#include <QTextCharFormat>

namespace Engine {
namespace {

constexpr QChar DOTS(0x2026);
// Letters of other scripts reach further up and down than Latin ones; their lines stand this much further apart.
constexpr qreal TALL_SCRIPT_SPACING = 1.15;

QTextLayout::FormatRange range(int from, int length, const QFont& font)
{
    QTextLayout::FormatRange made;
    made.start = from;
    made.length = length;
    made.format.setFont(font);
    return made;
}

QFont spaced(QFont font, qreal extra)
{
    font.setLetterSpacing(QFont::AbsoluteSpacing, extra);
    return font;
}

bool isDigit(QChar c) { return c >= u'0' && c <= u'9'; }

// All digits as wide as the widest, each in the middle of its place: the space that a digit lacks is put half behind
// the character before it and half behind itself.
void addTabularDigits(QList<QTextLayout::FormatRange>& ranges, QStringView text, int from, int start, const QFont& font)
{
    // With a widest digit of 10 and a "1" of 6, the "1" lacks 4. In "a11" the "a" gets 2 behind
    // it, the first "1" 2 + 2 = 4 and the last one 2, as a place outside the stretch counts as no
    // digit.
    const QFontMetricsF metrics(font);
    std::array<qreal, 10> lacks{};
    qreal widest = 0;
    for (int digit = 0; digit < 10; ++digit)
        widest = std::max(widest, lacks[std::size_t(digit)] = metrics.horizontalAdvance(QChar(u'0' + digit)));
    for (qreal& width : lacks)
        width = widest - width;
    const auto half = [&](qsizetype at) {
        return at >= 0 && at < text.size() && isDigit(text[at]) ? lacks[std::size_t(text[at].unicode() - u'0')] / 2 : 0;
    };
    for (qsizetype i = 0; i < text.size(); ++i) {
        // Formats count from the paragraph's start: paragraph at 20, stretch at 25, character 2
        // give 7. The range brings a whole font, so the given one must already be as bold or
        // italic as the span.
        if (const qreal extra = half(i) + half(i + 1); extra > 0.01)
            ranges += range(int(from - start + i), 1, spaced(font, extra));
    }
}

}  // namespace

TextShape::TextShape(StyledText text, const TextFormat& format, qreal width) : m_text(std::move(text)), m_format(format)
{
    // What does not wrap is one line, whatever breaks a name from outside brings.
    if (!m_format.wrap)
        m_text.text.replace(u'\n', u' ');
    int from = 0;
    for (;;) {
        const auto end = int(m_text.text.indexOf(u'\n', from));
        const int length = (end < 0 ? int(m_text.text.size()) : end) - from;
        // The length comes back because signs or dots may have changed it; + 1 steps over the line
        // feed. An empty text still makes one paragraph, of length 0.
        from += addParagraph(from, length, std::max(width, 0.0)) + 1;
        if (end < 0)
            break;
    }
}

QList<QTextLayout::FormatRange> TextShape::fonts(int from, int length) const
{
    QList<QTextLayout::FormatRange> ranges;
    // This search and the break below need the spans in ascending order; cut() and
    // keepNumbersTogether() preserve it.
    const auto first = std::ranges::partition_point(
        m_text.spans, [&](const TextSpan& span) { return span.from + span.length <= from; });
    for (const TextSpan& span : std::ranges::subrange(first, m_text.spans.end())) {
        const int start = std::max(span.from, from);
        const int end = std::min(span.from + span.length, from + length);
        if (span.from >= from + length)
            break;
        if (start >= end)
            continue;
        const int weight = span.bold ? std::max(m_format.weight, int(QFont::Bold)) : m_format.weight;
        const QFont font = Fonts::font(m_format.size, weight, m_format.italic || span.italic, m_format.family);
        if (!span.sprite.isNull()) {
            const qreal height = m_format.size * SpriteRoom::HEIGHT;
            const qreal wide = height * span.sprite.size().width() / span.sprite.size().height();
            const qreal own = QFontMetricsF(font).horizontalAdvance(m_text.text[span.from]);
            // Spacing brings the advance of the sprite's one character to the sprite's width with
            // a gap on both sides: sprite 30, gaps 2 each, character 20 give 14.
            ranges += range(start - from, 1, spaced(font, wide + 2 * SpriteRoom::GAP * m_format.size - own));
            continue;
        }
        if (span.bold || span.italic)
            ranges += range(start - from, end - start, font);
        if (m_format.tabularDigits)
            addTabularDigits(ranges, QStringView(m_text.text).mid(start, end - start), start, from, font);
    }
    return ranges;
}

// Puts dots in place of a stretch of characters.
void TextShape::cut(int from, int length)
{
    // One character replaces the stretch, so what follows moves by 1 - length. With from 5 and
    // length 4, a span from 2 to 13 becomes 2 to 5, the dots 5 to 6 and the rest 6 to 10.
    m_text.text.replace(from, length, DOTS);
    std::vector<TextSpan> kept;
    TextSpan dots;
    for (TextSpan span : m_text.spans) {
        if (span.from >= from)
            continue;
        // The last span that begins before the cut lends the dots its look and link, but not its
        // sprite.
        dots = span;
        span.length = std::min(span.length, from - span.from);
        kept.push_back(span);
    }
    dots.from = from;
    dots.length = 1;
    dots.sprite = {};
    kept.push_back(dots);
    for (TextSpan span : m_text.spans) {
        const int end = span.from + span.length;
        const int start = std::max(span.from, from + length);
        if (end <= start)
            continue;
        span.from = start - length + 1;
        span.length = end - start;
        kept.push_back(span);
    }
    m_text.spans = std::move(kept);
}

// Among words that run from right to left, a number's signs and the sprite before it would change sides. Before a time,
// as in "3 h", a sprite stands for all of it.
int TextShape::keepNumbersTogether(int from, int length)
{
    // Finds a sign or the sprite's U+25A0 before a number or a U+2068 isolate. "-5" matches; in
    // "3-5" and "3 - 5" the hyphen follows a number and does not.
    static const QRegularExpression number(
        QStringLiteral("(?:(?<![\\p{L}\\d])(?<![\\d\u2069] )[~+−-]\u25A0?|\u25A0(?!\\d++\u00A0\\p{L}))"
                       "[ \u00A0]?(?:\\d[\\d.,]*|\u2068[^\u2069]*\u2069)(?:\u00A0?%)?"));
    const auto insert = [this](int at, QChar sign) {
        m_text.text.insert(at, sign);
        for (TextSpan& span : m_text.spans) {
            if (span.from >= at)
                ++span.from;
            else if (span.from + span.length > at)
                ++span.length;
        }
    };
    int end = from + length;
    for (int at = from;;) {
        const QRegularExpressionMatch found = number.match(m_text.text, at);
        if (!found.hasMatch() || found.capturedEnd() > end)
            return end - from;
        // The closing sign goes in first, while the start is still right. A match from 4 to 7 gets
        // its signs at 7 and 4, and the search goes on at 9.
        insert(int(found.capturedEnd()), QChar(0x2069));
        insert(int(found.capturedStart()), QChar(0x2066));
        at = int(found.capturedEnd()) + 2;
        end += 2;
    }
}

int TextShape::addParagraph(int from, int length, qreal width)
{
    const bool rightToLeft = QStringView(m_text.text).mid(from, length).isRightToLeft();
    if (rightToLeft)
        length = keepNumbersTogether(from, length);
    const QFont font = Fonts::font(m_format.size, m_format.weight, m_format.italic, m_format.family);
    auto layout = std::make_unique<QTextLayout>(m_text.text.mid(from, length), font);
    layout->setCacheEnabled(true);
    QTextOption option;
    option.setWrapMode(m_format.wrap ? QTextOption::WrapAtWordBoundaryOrAnywhere : QTextOption::NoWrap);
    option.setTextDirection(rightToLeft ? Qt::RightToLeft : Qt::LeftToRight);
    const Qt::Alignment beginning = rightToLeft ? Qt::AlignRight : Qt::AlignLeft;
    option.setAlignment((m_format.alignment ? m_format.alignment : beginning) | Qt::AlignAbsolute);
    layout->setTextOption(option);
    layout->setFormats(fonts(from, length));

    const QFontMetricsF metrics(font);
    const auto breakLines = [&] {
        layout->beginLayout();
        for (QTextLine line = layout->createLine(); line.isValid(); line = layout->createLine())
            line.setLineWidth(width);
        layout->endLayout();
    };
    breakLines();
    if (!m_format.wrap && layout->lineCount() == 1 && layout->lineAt(0).naturalTextWidth() > width + 0.01) {
        // Cut it where the dots still fit.
        const qreal room = std::max(0.0, width - metrics.horizontalAdvance(DOTS));
        const QTextLine line = layout->lineAt(0);
        int kept = 0;
        // Cursor positions keep a letter and its accents together. Letters 10 wide, a width of 45
        // and dots of 10 leave room for 35, so three letters stay. The distance is absolute
        // because x falls in right-to-left text; at the end there is no further position, hence
        // the break.
        for (int at = 0; at <= length; at = layout->nextCursorPosition(at)) {
            int position = at;
            const qreal reach = std::abs(line.cursorToX(&position) - line.cursorToX(0));
            if (reach > room)
                break;
            kept = at;
            if (at == length)
                break;
        }
        cut(from + kept, length - kept);
        length = kept + 1;
        // The cut has changed the spans too, so formats and lines are made anew.
        layout->setText(m_text.text.mid(from, length));
        layout->setFormats(fonts(from, length));
        breakLines();
        m_whole = false;
    }

    if (rightToLeft && m_format.alignment == Qt::AlignLeft && layout->lineCount() > 1) {
        // The block stays where the layout wants it, and its lines begin at its right edge.
        qreal edge = 0;
        for (int i = 0; i < layout->lineCount(); ++i)
            edge = std::max(edge, layout->lineAt(i).naturalTextWidth());
        for (int i = 0; i < layout->lineCount(); ++i) {
            QTextLine line = layout->lineAt(i);
            // If the lines are 100 and 80 wide, the second moves right by 20.
            line.setPosition(line.position() + QPointF(edge - line.naturalTextRect().right(), 0));
        }
    }

    qreal top = m_size.height();
    for (int i = 0; i < layout->lineCount(); ++i) {
        const QTextLine line = layout->lineAt(i);
        // A line is as high in every language, whatever room a fallback font asks for; spacing counts between lines.
        const qreal height = metrics.height();
        const qreal spacing =
            m_format.lineSpacing * (line.height() > height * TALL_SCRIPT_SPACING ? TALL_SCRIPT_SPACING : 1);
        // The first line of the whole text takes the plain height. Height 40, descent 8 and
        // spacing 1.2 put the first baseline at 32 and the second at 40 + 48 - 8 = 80.
        const qreal step = m_lines.empty() ? height : height * spacing;
        const qreal baseline = top + step - metrics.descent();
        // Drawing adds the line's y and ascent to the origin; taking both away here lands it on
        // the baseline.
        m_lines.push_back({line, QPointF(0, baseline - line.ascent() - line.y()), from, top, step, baseline});
        top += step;
        m_size.setWidth(std::max(m_size.width(), line.naturalTextWidth()));
        if (i > 0) {
            const QChar before = layout->text()[line.textStart() - 1];
            const bool word = before.isLetterOrNumber() && layout->text()[line.textStart()].isLetterOrNumber();
            // Scripts without spaces may break between any two letters.
            if (word && before.unicode() < 0x2E80)
                m_whole = false;
        }
    }
    m_size.setHeight(top);
    // The lines in m_lines refer to this layout, so it must live as long as they do.
    m_paragraphs.push_back(std::move(layout));
    return length;
}

int TextShape::linkAt(const QPointF& place) const
{
    for (const Line& line : m_lines) {
        if (place.y() < line.top || place.y() >= line.top + line.height)
            continue;
        const QRectF natural = line.line.naturalTextRect();
        if (place.x() < natural.left() || place.x() > natural.right())
            return -1;
        for (const TextSpan& span : m_text.spans) {
            if (span.link < 0)
                continue;
            // Counts from the paragraph and clips to the line: paragraph at 20, line from 10 with
            // 15 characters, span from 28 to 38 give 10 to 18.
            const int from = std::max(span.from - line.firstCharacter, line.line.textStart());
            const int to =
                std::min(span.from + span.length - line.firstCharacter, line.line.textStart() + line.line.textLength());
            if (from >= to)
                continue;
            const auto [low, high] = std::minmax(line.line.cursorToX(from), line.line.cursorToX(to));
            if (place.x() >= low && place.x() < high)
                return span.link;
        }
    }
    return -1;
}

}  // namespace Engine
