#pragma once
#include "engine/ui/text/markup.h"

#include <QRectF>
#include <QString>
#include <QTextLayout>

#include <limits>
#include <memory>

namespace Engine {

// What decides how wide letters are and where lines break.
struct TextFormat {
    int size = 34;
    int weight = 400;
    bool italic = false;
    bool tabularDigits = false;
    bool wrap = true;  // without it a line that is too long is cut, and ends with "…"
    qreal lineSpacing = 1;
    Qt::Alignment alignment = Qt::AlignLeft;  // the same side in right-to-left paragraphs; none: where they begin
    QString family;
    friend bool operator==(const TextFormat&, const TextFormat&) = default;
};

// A text with its lines broken. Measuring and drawing use the same one, so they always agree.
class TextShape {
public:
    static constexpr qreal UNLIMITED = 1e6;

    TextShape(StyledText text, const TextFormat& format, qreal width = UNLIMITED);

    // The letters' own width, and the height of all lines.
    QSizeF size() const { return m_size; }
    // Whether no word had to be broken and nothing was cut.
    bool isWhole() const { return m_whole; }

    struct Line {
        QTextLine line;
        QPointF origin;      // of its paragraph, in the text
        int firstCharacter;  // of its paragraph
        qreal top, height, baseline;
    };
    const std::vector<Line>& lines() const { return m_lines; }
    // Index of the link at a place in the text, or -1.
    int linkAt(const QPointF& place) const;
    const StyledText& text() const { return m_text; }
    const TextFormat& format() const { return m_format; }

private:
    // Answers its length, which is another when it was cut.
    int addParagraph(int from, int length, qreal width);
    void cut(int from, int length);
    // Answers the paragraph's length with what it inserted.
    int keepNumbersTogether(int from, int length);
    QList<QTextLayout::FormatRange> fonts(int from, int length) const;

    StyledText m_text;  // as drawn: what was cut is gone
    TextFormat m_format;
    std::vector<std::unique_ptr<QTextLayout>> m_paragraphs;
    std::vector<Line> m_lines;
    QSizeF m_size;
    bool m_whole = true;
};

}  // namespace Engine
