#pragma once
#include "engine/ui/text/markup.h"

#include <QImage>
#include <QPointF>
#include <QRectF>

namespace Engine {

class TextShape;

// What a text looks like beside its letters.
struct TextLook {
    QColor color = Qt::white;              // of characters that have none of their own
    std::optional<CornerColors> gradient;  // for each line
    bool strike = false;
    qreal outline = 0;  // its width around the letters
    QColor outlineColor;
    qreal glow = 0;  // how far it reaches
    QColor glowColor;
    qreal shadow = 0;      // how soft it is
    QPointF shadowOffset;  // to the right and up
    QColor shadowColor = Qt::transparent;

    // How far anything may reach over the letters.
    qreal reach() const;
};

// A piece of a text, drawn for one resolution.
struct TextPicture {
    QImage image;
    QRectF place;  // in the text
};

// Long texts come in several pieces.
std::vector<TextPicture> paintText(const TextShape& shape, const TextLook& look, qreal resolution);

}  // namespace Engine
