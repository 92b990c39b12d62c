#pragma once
#include "engine/ui/look/graphic.h"

namespace Engine {

// Lines through points, one for each named series, over a few level lines with their values. `color` is that of the
// lines.
class LineChart : public Engine::Graphic {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal lineWidth READ lineWidth WRITE setLineWidth FINAL)
    Q_PROPERTY(QColor gridColor READ gridColor WRITE setGridColor FINAL)
    Q_PROPERTY(QColor textColor READ textColor WRITE setTextColor FINAL)
    Q_PROPERTY(qreal fontSize READ fontSize WRITE setFontSize FINAL)
    // A first series, for layouts.
    Q_PROPERTY(QList<qreal> values READ values WRITE setValues FINAL)

public:
    explicit LineChart(QQuickItem* parent = nullptr);

    // The drawing follows with redraw().
    void clear(const QString& series);
    void add(const QString& series, qreal x, qreal y);
    void redraw() { update(); }
    QList<QPointF> points(const QString& series) const { return m_series.value(series); }

    qreal lineWidth() const { return m_lineWidth; }
    void setLineWidth(qreal width);
    QColor gridColor() const { return m_gridColor; }
    void setGridColor(const QColor& color);
    QColor textColor() const { return m_textColor; }
    void setTextColor(const QColor& color);
    qreal fontSize() const { return m_fontSize; }
    void setFontSize(qreal size);
    QList<qreal> values() const;
    void setValues(const QList<qreal>& values);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    QImage paint() const;

    QMap<QString, QList<QPointF>> m_series;
    QColor m_gridColor{0xD8, 0xE1, 0xF0};
    QColor m_textColor{0x5B, 0x6B, 0x8C};
    qreal m_lineWidth = 6;
    qreal m_fontSize = 28;
};

}  // namespace Engine
