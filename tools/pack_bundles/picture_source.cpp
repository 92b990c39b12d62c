/*
 * Turns picture files and emoji into pictures at the resolution a bundle wants. Both ways look up
 * the picture's settings in the index by its name, with defaults where it has none, and a size
 * given there goes before the size for the whole bundle. SVG drawings are rendered directly at the
 * final size, while other pictures and emoji exist as pixels first and are then scaled.
 */
#include "tools/pack_bundles/picture_source.h"

#include "engine/async/main_loop.h"

#include <QFileInfo>
#include <QFontInfo>
#include <QPainter>
#include <QSvgRenderer>

namespace {

QImage drawSvg(QSvgRenderer& drawing, const QSize& size)
{
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    drawing.render(&painter, QRectF(QPointF(0, 0), QSizeF(size)));
    return image;
}

// The smallest part of the picture that holds all that can be seen.
QRect seenPart(const QImage& image)
{
    // Begins empty and grows by each visible pixel. It stays empty when there is none, which
    // drawEmoji takes for a missing emoji.
    QRect seen;
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            if (qAlpha(image.pixel(x, y)) > 0)
                seen |= QRect(x, y, 1, 1);
        }
    }
    return seen;
}

}  // namespace

DrawnPicture drawPicture(const QString& path, const BundleIndex& index)
{
    DrawnPicture picture;
    // Only the last ending is cut off: star.big.svg is named star.big.
    picture.name = QFileInfo(path).completeBaseName();
    picture.look = index.Pictures.value(picture.name);

    const bool isDrawing = path.endsWith(QLatin1String(".svg"));
    QSvgRenderer drawing;
    QImage source;
    if (isDrawing ? !drawing.load(path) : !source.load(path))
        throw Engine::Error(path + QStringLiteral(" is no picture"));
    const QSizeF own = isDrawing ? drawing.viewBoxF().size() : QSizeF(source.size());
    const double longest = std::max(own.width(), own.height());
    if (longest <= 0)
        throw Engine::Error(path + QStringLiteral(" has no size"));
    const int wanted = picture.look.Size > 0 ? picture.look.Size : index.Size;
    // The size applies to the longest side: 200 x 100 with 128 wanted gives 0.64, hence 128 x 64.
    // The index's Scale counts only when no size is given.
    const double scale = wanted > 0 ? wanted / longest : index.Scale;
    // Very thin pictures keep at least one pixel: 1000 x 2 at 0.128 would round to 128 x 0 and
    // becomes 128 x 1.
    const QSize size = (own * scale).toSize().expandedTo(QSize(1, 1));

    picture.image =
        isDrawing ? drawSvg(drawing, size) : source.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    picture.image.setDotsPerMeterX(0);  // would differ from display to display
    picture.image.setDotsPerMeterY(0);
    // From units of the drawing to pixels of the image: 40 at a scale of 0.64 becomes 26. The
    // pivot is a fraction of the picture and needs no change.
    for (double& side : picture.look.Border)
        side = std::round(side * scale);
    return picture;
}

DrawnPicture drawEmoji(const QString& name, const QString& emoji, const BundleIndex& index)
{
    QFont font(QStringLiteral("Noto Color Emoji"));
    font.setPixelSize(109);  // the size of the pictures in the font
    // Qt puts another font in place of a missing one without an error, so the font actually found
    // is compared.
    if (QFontInfo(font).family() != font.family())
        throw Engine::Error(font.family() + QStringLiteral(" is not installed"));
    QImage image(256, 256, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setFont(font);
    painter.drawText(image.rect(), Qt::AlignCenter, emoji);
    painter.end();
    const QRect seen = seenPart(image);
    if (seen.isEmpty())
        throw Engine::Error(QStringLiteral("There is no emoji for '%1'").arg(name));

    DrawnPicture picture{.name = name, .image = image.copy(seen), .look = index.Pictures.value(name)};
    const int wanted = picture.look.Size > 0 ? picture.look.Size : index.Size;
    // Fits the emoji into a square and keeps its shape: 120 x 100 with 60 wanted becomes 60 x 50.
    // Without a size it stays as drawn; the index's Scale is not used here.
    if (wanted > 0)
        picture.image = picture.image.scaled(wanted, wanted, Qt::KeepAspectRatio, Qt::SmoothTransformation);
    return picture;
}
