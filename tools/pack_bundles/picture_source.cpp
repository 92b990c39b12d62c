#include "picture_source.h"

#include "mainloop.h"

#include <QFileInfo>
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

}  // namespace

DrawnPicture drawPicture(const QString& path, const BundleIndex& index)
{
    DrawnPicture picture;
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
    const double scale = wanted > 0 ? wanted / longest : index.Scale;
    const QSize size = (own * scale).toSize().expandedTo(QSize(1, 1));

    picture.image = isDrawing ? drawSvg(drawing, size)
                              : source.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    picture.image.setDotsPerMeterX(0);  // would differ from display to display
    picture.image.setDotsPerMeterY(0);
    for (double& side : picture.look.Border)
        side = std::round(side * scale);
    return picture;
}
