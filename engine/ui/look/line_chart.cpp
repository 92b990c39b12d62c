/*
 * Paints a chart into an image and shows that image as one textured rectangle. Points gather by
 * named series; a repaint finds the bounds of all series together, picks round levels around them,
 * then draws the level lines and, over them, each series as a line above a fading area, with a dot
 * at its last point. Adding or clearing points asks for no repaint, while the setters do.
 */
#include "engine/ui/look/line_chart.h"

#include "engine/ui/look/paint_node.h"
#include "engine/ui/text/fonts.h"

#include <QFontMetricsF>
#include <QPainter>
#include <QPainterPath>

#include <cmath>

namespace Engine {
namespace {

// Level lines at round numbers: 1, 2 or 5 times a power of ten apart, about four of them.
struct Levels {
    qreal step = 1;
    qreal low = 0;
    qreal high = 1;

    // Rounds a third of the span up to 1, 2, 5 or 10 times its power of ten. Values from 3 to 47
    // span 44; a third is 14.7, so the step is 20 and the levels run from 0 to 60. Equal values
    // take their own size as the span, at least 1, which keeps zero out of the logarithm.
    Levels(qreal least, qreal most)
    {
        const qreal span = most > least ? most - least : std::max(std::abs(most), 1.0);
        const qreal power = std::pow(10, std::floor(std::log10(span / 3)));
        const qreal rough = span / 3 / power;
        step = (rough <= 1 ? 1 : rough <= 2 ? 2 : rough <= 5 ? 5 : 10) * power;
        low = std::floor(least / step) * step;
        // At least one step above low, since paint() divides by the difference. Without points
        // both bounds are 0, and the levels become 0 and 0.5.
        high = std::max(std::ceil(most / step) * step, low + step);
    }
};

}  // namespace

LineChart::LineChart(QQuickItem* parent) : Graphic(parent) { setColor(QColor(0x7B, 0x5C, 0xD6)); }

void LineChart::clear(const QString& series) { m_series.remove(series); }
void LineChart::add(const QString& series, qreal x, qreal y) { m_series[series] += QPointF(x, y); }

void LineChart::setLineWidth(qreal width)
{
    m_lineWidth = width;
    update();
}

void LineChart::setGridColor(const QColor& color)
{
    m_gridColor = color;
    update();
}

void LineChart::setTextColor(const QColor& color)
{
    m_textColor = color;
    update();
}

void LineChart::setFontSize(qreal size)
{
    m_fontSize = size;
    update();
}

QList<qreal> LineChart::values() const
{
    QList<qreal> all;
    for (const QPointF& point : points(QString()))
        all += point.y();
    return all;
}

void LineChart::setValues(const QList<qreal>& values)
{
    // Starts over, as add() only appends; the place in the list becomes x.
    clear({});
    for (qsizetype i = 0; i < values.size(); ++i)
        add({}, qreal(i), values[i]);
    update();
}

QImage LineChart::paint() const
{
    // At least one pixel each way, because QPainter can't draw on an empty image.
    const QSize pixels = (size() * resolution()).toSize().expandedTo(QSize(1, 1));
    QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(pixels.width() / width(), pixels.height() / height());

    QRectF bounds;
    for (const QList<QPointF>& series : m_series) {
        for (const QPointF& point : series) {
            // The tiny size keeps the rectangle from being null, so that the next points widen it
            // instead of starting it again.
            if (bounds.isNull())
                bounds = QRectF(point, QSizeF(1e-9, 1e-9));
            bounds.setLeft(std::min(bounds.left(), point.x()));
            bounds.setRight(std::max(bounds.right(), point.x()));
            bounds.setTop(std::min(bounds.top(), point.y()));
            bounds.setBottom(std::max(bounds.bottom(), point.y()));
        }
    }
    // Here top is the smallest value and bottom the largest; place() turns them over for the
    // screen.
    const Levels levels(bounds.top(), bounds.bottom());
    const QFont font = Fonts::font(int(std::lround(m_fontSize)));
    const QFontMetricsF metrics(font);
    const auto name = [](qreal level) { return QString::number(level, 'g', 6); };
    qreal widest = 0;
    // Half a step of slack keeps the highest level when repeated additions overshoot it slightly.
    for (qreal level = levels.low; level <= levels.high + levels.step / 2; level += levels.step)
        widest = std::max(widest, metrics.horizontalAdvance(name(level)));

    const qreal dot = m_lineWidth * 1.6;
    // Leaves room for the widest label at the left, half a line of text above and below, and the
    // dot at the right end.
    const QRectF area(widest + m_fontSize / 2, m_fontSize / 2 + dot, width() - widest - m_fontSize / 2 - 2 * dot,
                      height() - m_fontSize - 2 * dot);
    const auto place = [&](const QPointF& point) {
        // Points that all share one x stand in the middle, without a division by zero.
        const qreal across = bounds.width() > 1e-6 ? (point.x() - bounds.left()) / bounds.width() : 0.5;
        const qreal up = (point.y() - levels.low) / (levels.high - levels.low);
        return QPointF(area.left() + across * area.width(), area.bottom() - up * area.height());
    };
    painter.setFont(font);
    for (qreal level = levels.low; level <= levels.high + levels.step / 2; level += levels.step) {
        const qreal y = place({0, level}).y();
        painter.setPen(QPen(m_gridColor, 2));
        painter.drawLine(QPointF(area.left(), y), QPointF(width(), y));
        painter.setPen(m_textColor);
        // Steps added up from a negative low may miss zero by a tiny fraction, which would be
        // printed as such.
        const QString text = name(std::abs(level) < levels.step / 2 ? 0 : level);
        painter.drawText(QPointF(widest - metrics.horizontalAdvance(text), y + metrics.capHeight() / 2), text);
    }
    for (const QList<QPointF>& series : m_series) {
        if (series.isEmpty())
            continue;
        QPainterPath line(place(series.front()));
        for (const QPointF& point : series)
            line.lineTo(place(point));
        QPainterPath below = line;
        below.lineTo(place(series.back()).x(), area.bottom());
        below.lineTo(place(series.front()).x(), area.bottom());
        QLinearGradient shade(0, area.top(), 0, area.bottom());
        QColor faint = color();
        faint.setAlphaF(color().alphaF() * 0.28f);
        shade.setColorAt(0, faint);
        faint.setAlpha(0);
        shade.setColorAt(1, faint);
        painter.fillPath(below, shade);
        painter.strokePath(line, QPen(color(), m_lineWidth, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.setPen(QPen(color(), m_lineWidth * 0.8));
        painter.setBrush(Qt::white);
        painter.drawEllipse(place(series.back()), dot, dot);
        painter.setBrush(Qt::NoBrush);
    }
    return image;
}

QSGNode* LineChart::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // paint() divides by both sides, so an empty item must not reach it.
    if (width() <= 0 || height() <= 0) {
        delete old;
        return nullptr;
    }
    auto* const node = old ? static_cast<PaintNode*>(old) : new PaintNode;
    Mesh mesh;
    mesh.addRect(QRectF(QPointF(0, 0), size()), QRectF(0, 0, 1, 1), {255, 255, 255, 255});
    node->show(mesh, uploadedOnce(window(), paint()));
    return node;
}

}  // namespace Engine
