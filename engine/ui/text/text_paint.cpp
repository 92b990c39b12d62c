/*
 * Draws a shaped text into images at a given number of device pixels for each unit of the text.
 * paintText() gathers lines into groups, and Painter::piece() draws each group from back to front:
 * shadow, glow, outline, then line by line the letters and their sprites. The glyphs for all of
 * these come from forEachRun(), which cuts the spans of the text to the lines. The painter holds
 * only references to the shape and the look, so both must outlive it.
 */
#include "engine/ui/text/text_paint.h"

#include "engine/ui/text/sprite_room.h"
#include "engine/ui/text/text_shape.h"

#include <QGlyphRun>
#include <QPainter>
#include <QPainterPath>
#include <QRawFont>

#include <cmath>

namespace Engine {
namespace {

// Limits the lines of a piece, not its image, which also gets the margins for overhang and
// effects.
constexpr qreal PIECE_HEIGHT = 1024;  // device pixels

// At t = 0 this is a, at t = 1 it is b. Channels are rounded: halfway from 0 to 255 is 128.
QColor mixed(const QColor& a, const QColor& b, qreal t)
{
    const auto mix = [t](int from, int to) { return int(std::lround(from + (to - from) * t)); };
    return QColor(mix(a.red(), b.red()), mix(a.green(), b.green()), mix(a.blue(), b.blue()), mix(a.alpha(), b.alpha()));
}

QImage cornersImage(const CornerColors& colors)
{
    constexpr int SIDE = 64;
    QImage image(SIDE, SIDE, QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < SIDE; ++y) {
        // Divided by one less than the side, so that the outermost pixels have exactly the corner
        // colours.
        const qreal down = qreal(y) / (SIDE - 1);
        const QColor left = mixed(colors[0], colors[2], down);
        const QColor right = mixed(colors[1], colors[3], down);
        for (int x = 0; x < SIDE; ++x)
            image.setPixel(x, y, qPremultiply(mixed(left, right, qreal(x) / (SIDE - 1)).rgba()));
    }
    return image;
}

// Three passes of a box are close to a bell.
void blur(QImage& image, int radius)
{
    if (radius < 1)
        return;
    const int width = image.width();
    const int height = image.height();
    // Bytes are reached by step within a line and by lineStep between lines, so the same code
    // blurs rows and columns. It counts one byte for each pixel and therefore fits only images
    // such as Alpha8.
    const auto pass = [&](int count, int lines, qsizetype step, qsizetype lineStep) {
        std::vector<uchar> line;
        // A copy of the old values: they are still to be subtracted after their pixels have been
        // overwritten.
        line.resize(std::size_t(count));
        for (int i = 0; i < lines; ++i) {
            uchar* const start = image.bits() + i * lineStep;
            for (int k = 0; k < count; ++k)
                line[std::size_t(k)] = start[k * step];
            // A running sum over the pixels from k - radius to k + radius. With radius 1 the row 0
            // 0 90 0 0 becomes 0 30 30 30 0. Outside the image counts as zero, so shades fade
            // towards its edge.
            int sum = 0;
            for (int k = 0; k < std::min(radius, count); ++k)
                sum += line[std::size_t(k)];
            for (int k = 0; k < count; ++k) {
                if (k + radius < count)
                    sum += line[std::size_t(k + radius)];
                if (k - radius - 1 >= 0)
                    sum -= line[std::size_t(k - radius - 1)];
                start[k * step] = uchar(sum / (2 * radius + 1));
            }
        }
    };
    for (int i = 0; i < 3; ++i) {
        pass(width, height, 1, image.bytesPerLine());
        pass(height, width, image.bytesPerLine(), 1);
    }
}

class Painter {
public:
    Painter(const TextShape& shape, const TextLook& look, qreal resolution)
        : m_shape(shape), m_look(look), m_resolution(resolution)
    {
    }

    // Draws the lines from first up to, but not including, last.
    TextPicture piece(std::size_t first, std::size_t last) const
    {
        const auto& lines = m_shape.lines();
        QRectF bounds;
        for (std::size_t i = first; i < last; ++i) {
            const QRectF natural = lines[i].line.naturalTextRect();
            // Slanted, accented and Arabic letters reach over their line.
            const qreal over = m_shape.format().size * 0.4;
            bounds |=
                QRectF(natural.x() - over, lines[i].top - over, natural.width() + 2 * over, lines[i].height + 2 * over);
        }
        const qreal reach = m_look.reach();
        bounds.adjust(-reach, -reach, reach, reach);
        // Rounded outwards to whole pixels, so no edge is cut. The corner may be negative; place()
        // moves it to the image's origin.
        const QRect pixels = QRectF(bounds.topLeft() * m_resolution, bounds.size() * m_resolution).toAlignedRect();
        if (pixels.isEmpty())
            return {};
        QImage image(pixels.size(), QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::transparent);
        QPainter painter(&image);
        painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
        // With neither softness nor offset a shadow would lie exactly under the letters, so it is
        // left out. Its offset counts upwards and the painter's y downwards, hence the changed
        // sign.
        if (m_look.shadowColor.alpha() > 0 && (m_look.shadow > 0 || !m_look.shadowOffset.isNull()))
            soft(painter, pixels, first, last, m_look.shadow, m_look.shadowColor,
                 QPointF(m_look.shadowOffset.x(), -m_look.shadowOffset.y()), 1);
        if (m_look.glow > 0 && m_look.glowColor.alpha() > 0)
            soft(painter, pixels, first, last, m_look.glow, m_look.glowColor, {}, 2);
        // Only now, because soft() lays finished pixel images at the origin and would have them
        // moved and scaled a second time.
        place(painter, pixels);
        // Outlines of all lines come before any letters, so that none covers the letters of a
        // neighbouring line.
        if (m_look.outline > 0)
            outlines(painter, first, last, m_look.outlineColor);
        for (std::size_t i = first; i < last; ++i)
            letters(painter, pixels.size(), lines[i]);
        painter.end();  // or the pixels would be copied
        // Computed back from the whole pixels, not from the bounds, so that image and place match
        // in size.
        return {image, QRectF(QPointF(pixels.topLeft()) / m_resolution, QSizeF(pixels.size()) / m_resolution)};
    }

private:
    void place(QPainter& painter, const QRect& pixels) const
    {
        // The scale, though set last, acts on a point first. With resolution 2 and a left edge of
        // -6, x = 10 lands on pixel 20 + 6 = 26.
        painter.translate(-pixels.topLeft());
        painter.scale(m_resolution, m_resolution);
    }

    // A blurred copy of the letters in one colour.
    void soft(QPainter& painter, const QRect& pixels, std::size_t first, std::size_t last, qreal radius,
              const QColor& color, const QPointF& offset, int strength) const
    {
        QImage mask(pixels.size(), QImage::Format_Alpha8);
        mask.fill(0);
        QPainter shades(&mask);
        shades.setRenderHint(QPainter::Antialiasing);
        place(shades, pixels);
        shades.translate(offset);
        shades.setPen(Qt::black);
        // With the outline in the mask, the shade begins at the outer edge of the letters and not
        // beneath their border.
        outlines(shades, first, last, Qt::black);
        forEachRun(first, last,
                   [&](const TextSpan&, const QGlyphRun& run, const QPointF& at) { shades.drawGlyphRun(at, run); });
        shades.end();
        // Each of the three passes spreads by this much, together by about the radius: 4 at
        // resolution 1.5 is 6 pixels, so 2 for each pass.
        blur(mask, int(std::lround(radius * m_resolution / 3)));
        QImage tinted(mask.size(), QImage::Format_ARGB32_Premultiplied);
        tinted.fill(color);
        QPainter cut(&tinted);
        // Keeps the colour only as far as the mask is opaque.
        cut.setCompositionMode(QPainter::CompositionMode_DestinationIn);
        cut.drawImage(0, 0, mask);
        cut.end();
        // Laying it twice makes it denser: an opacity of 0.5 becomes 0.75.
        for (int i = 0; i < strength; ++i)
            painter.drawImage(0, 0, tinted);
    }

    template <class F>
    void forEachRun(std::size_t first, std::size_t last, const F& visit) const
    {
        for (std::size_t i = first; i < last; ++i)
            forEachRun(m_shape.lines()[i], visit);
    }

    template <class F>
    void forEachRun(const TextShape::Line& line, const F& visit) const
    {
        const int start = line.line.textStart();
        const int end = start + line.line.textLength();
        for (const TextSpan& span : m_shape.text().spans) {
            // Spans count from the start of the text, lines from firstCharacter. A span from 12
            // with length 6, in a line with firstCharacter 10 and the characters 0 to 4, gives 2
            // to 5 here; the rest falls to the next line.
            const int from = std::max(span.from - line.firstCharacter, start);
            const int to = std::min(span.from + span.length - line.firstCharacter, end);
            // The character that stands for a sprite must not appear as a shape, so such spans are
            // passed over here and drawn by sprites().
            if (from >= to || !span.sprite.isNull())
                continue;
            const QList<QGlyphRun> runs = line.line.glyphRuns(from, to - from);
            for (const QGlyphRun& run : runs)
                visit(span, run, line.origin);
        }
    }

    void outlines(QPainter& painter, std::size_t first, std::size_t last, const QColor& color) const
    {
        if (m_look.outline <= 0)
            return;
        QPainterPath path;
        forEachRun(first, last, [&](const TextSpan&, const QGlyphRun& run, const QPointF& at) {
            const QRawFont font = run.rawFont();
            const QList<quint32> glyphs = run.glyphIndexes();
            const QList<QPointF> positions = run.positions();
            for (int i = 0; i < glyphs.size(); ++i)
                path.addPath(font.pathForGlyph(glyphs[i]).translated(positions[i] + at));
        });
        path.setFillRule(Qt::WindingFill);
        // The pen runs along the middle of the edge, so only half its width lies outside. The
        // inner half is covered when the letters are drawn.
        painter.strokePath(path, QPen(color, 2 * m_look.outline, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    }

    void letters(QPainter& painter, const QSize& pixels, const TextShape::Line& line) const
    {
        const QRectF natural(line.line.naturalTextRect().x(), line.top, line.line.naturalTextRect().width(),
                             line.height);
        forEachRun(line, [&](const TextSpan& span, const QGlyphRun& run, const QPointF& at) {
            QColor color = span.color.value_or(m_look.color);
            // Replaces the alpha of the colour, rather than multiplying it.
            if (span.alpha)
                color.setAlphaF(float(*span.alpha));
            // The span's own gradient wins, even over its own colour. A colour without a gradient
            // keeps the label's gradient away.
            const auto& gradient = span.gradient ? span.gradient : span.color ? std::nullopt : m_look.gradient;
            const auto draw = [&](QPainter& target, const QColor& ink) {
                target.setPen(ink);
                target.drawGlyphRun(at, run);
                if (span.strike || m_look.strike)
                    strikeOut(target, run.boundingRect().translated(at), line.baseline, ink);
            };
            if (!gradient) {
                draw(painter, color);
                return;
            }
            // The letters are first drawn white on a layer of their own; SourceIn then swaps the
            // white for the gradient and keeps the soft edges. The strike is drawn along with them
            // and gets the gradient too.
            QImage layer(pixels, QImage::Format_ARGB32_Premultiplied);
            layer.fill(Qt::transparent);
            QPainter colored(&layer);
            colored.setRenderHint(QPainter::Antialiasing);
            colored.setTransform(painter.transform());
            draw(colored, Qt::white);
            colored.setCompositionMode(QPainter::CompositionMode_SourceIn);
            colored.setRenderHint(QPainter::SmoothPixmapTransform);
            // From the top of the capitals to the line: the letters themselves show all of it.
            const qreal size = m_shape.format().size;
            // With size 20 and baseline 30 this runs from 15.2 to 30.4, just below the line.
            QRectF area(natural.x(), line.baseline - size * 0.74, natural.width(), size * 0.76);
            // The label's gradient stretches over the whole line, one from a tag over each run of
            // glyphs.
            if (span.gradient) {
                const QRectF own = run.boundingRect().translated(at);
                area.setLeft(own.left());
                area.setRight(own.right());
            }
            const QRectF all = colored.transform().inverted().mapRect(QRectF(QPointF(0, 0), QSizeF(pixels)));
            const QImage corners = cornersImage(*gradient);
            // Beyond the area its edges go on.
            const QRectF wide(area.left() - area.width(), area.top() - area.height(), area.width() * 3,
                              area.height() * 3);
            // The middle third is the gradient itself, the others repeat its nearest edge pixel: x
            // = 10 reads column 0, 100 reads 36 and 150 reads 63. Letters that reach out of the
            // area would otherwise stay white. The 64 and 63 here depend on SIDE in cornersImage()
            // and must change with it.
            QImage spread(corners.width() * 3, corners.height() * 3, corners.format());
            for (int y = 0; y < spread.height(); ++y) {
                for (int x = 0; x < spread.width(); ++x)
                    spread.setPixel(x, y, corners.pixel(std::clamp(x - 64, 0, 63), std::clamp(y - 64, 0, 63)));
            }
            colored.setClipRect(all);
            colored.drawImage(wide, spread);
            colored.end();
            painter.save();
            // The layer is already in device pixels, so it is laid without the transform. Of the
            // plain colour only the alpha counts here, on top of the gradient's own.
            painter.resetTransform();
            painter.setOpacity(color.alphaF());
            painter.drawImage(0, 0, layer);
            painter.restore();
        });
        sprites(painter, line);
    }

    void strikeOut(QPainter& painter, const QRectF& letters, qreal baseline, const QColor& ink) const
    {
        const qreal size = m_shape.format().size;
        // Never thinner than one unit: size 10 would give 0.65 and gets 1, size 40 gives 2.6.
        painter.fillRect(QRectF(letters.left(), baseline - size * 0.3, letters.width(), std::max(size * 0.065, 1.0)),
                         ink);
    }

    void sprites(QPainter& painter, const TextShape::Line& line) const
    {
        for (const TextSpan& span : m_shape.text().spans) {
            const int at = span.from - line.firstCharacter;
            if (span.sprite.isNull() || at < line.line.textStart()
                || at >= line.line.textStart() + line.line.textLength())
                continue;
            // The character's own place: where the direction changes, the next one need not stand beside it.
            const QList<QGlyphRun> runs = line.line.glyphRuns(at, 1);
            if (runs.isEmpty() || runs.first().positions().isEmpty())
                continue;
            const qreal size = m_shape.format().size;
            const qreal left = runs.first().positions().first().x() + line.origin.x() + SpriteRoom::GAP * size;
            const QSizeF own = span.sprite.size();
            const qreal height = SpriteRoom::HEIGHT * size;
            // In the middle of the capitals.
            const QRectF target(left, line.baseline - size * 0.364 - height / 2, height * own.width() / own.height(),
                                height);
            const QSizeF whole = span.sprite.texture.size();
            const qreal scale = height * m_resolution / own.height();
            const QImage image = span.sprite.texture.image(scale);
            // Measured on the image that came back, so the cut below fits whatever size it has.
            const QSizeF ratio(image.width() / whole.width(), image.height() / whole.height());
            const QRectF& rect = span.sprite.rect;
            // Sprite rectangles count from the bottom of the texture, images from the top: in a
            // height of 100, a sprite from 10 to 30 begins at row 70.
            const QRect source(qRound(rect.x() * ratio.width()),
                               qRound((whole.height() - rect.bottom()) * ratio.height()),
                               qRound(rect.width() * ratio.width()), qRound(rect.height() * ratio.height()));
            // At least one pixel each way, as scaling to nothing would leave no image to draw.
            const QSize shown = (target.size() * m_resolution).toSize().expandedTo(QSize(1, 1));
            const QImage small = image.copy(source).scaled(shown, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
            // A sprite follows the alpha of its span but not its colour. The opacity is set back
            // for what the same painter draws next.
            painter.setOpacity(span.alpha.value_or(1));
            painter.drawImage(target, small);
            painter.setOpacity(1);
        }
    }

    const TextShape& m_shape;
    const TextLook& m_look;
    qreal m_resolution;
};

}  // namespace

qreal TextLook::reach() const
{
    // Glow and shadow lie over each other, so only the larger counts, while the outline widens
    // both. Outline 2, glow 6 and shadow 3 with offset (4, -1) give 2 + max(6, 7) = 9. piece()
    // grows its image by this, so an effect that is not counted here would be cut off.
    const qreal shaded =
        shadowColor.alpha() > 0 ? shadow + std::max(std::abs(shadowOffset.x()), std::abs(shadowOffset.y())) : 0;
    return outline + std::max(glow, shaded);
}

std::vector<TextPicture> paintText(const TextShape& shape, const TextLook& look, qreal resolution)
{
    std::vector<TextPicture> pieces;
    const Painter painter(shape, look, resolution);
    const auto& lines = shape.lines();
    for (std::size_t first = 0; first < lines.size();) {
        std::size_t last = first + 1;
        while (last < lines.size()
               && (lines[last].top + lines[last].height - lines[first].top) * resolution < PIECE_HEIGHT)
            ++last;
        if (TextPicture piece = painter.piece(first, last); !piece.image.isNull())
            pieces.push_back(std::move(piece));
        first = last;
    }
    return pieces;
}

}  // namespace Engine
