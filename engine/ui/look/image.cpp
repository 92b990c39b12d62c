/*
 * Finds pictures by name and turns a sprite into a mesh: stretched, fitted, covering or sliced,
 * then cut to the fill amount. Setters store a value and ask for an update; updatePaintNode()
 * later builds the mesh from span(), buildMesh() and cutToFill() and hands it to the node with a
 * texture. Masks take the same path through buildMask(). The list of finders, the files already
 * read and the set of textures being unpacked are shared by all images.
 */
#include "engine/ui/look/image.h"

#include "engine/async/background.h"
#include "engine/ui/look/paint_node.h"
#include "engine/ui/text/sprite_sheets.h"

#include <QFile>
#include <QSet>
#include <QtMath>

namespace Engine {
namespace {

std::vector<Image::Finder>& finders()
{
    // Made on first use, so that addFinder() works even while other globals are still being set
    // up.
    static std::vector<Image::Finder> list;
    return list;
}

// A picture file in the program, read once.
Sprite shipped(const QString& name)
{
    static QHash<QString, Sprite> known;
    const auto found = known.constFind(name);
    if (found != known.constEnd())
        return *found;
    // QFile knows resources as ":/a.png", so "qrc:/a.png" loses its first three characters.
    QFile file(name.startsWith(QLatin1String("qrc:/")) ? name.mid(3) : name);
    Sprite sprite;
    if (file.open(QIODevice::ReadOnly)) {
        const QByteArray bytes = file.readAll();
        sprite =
            Sprite(name.endsWith(QLatin1String(".svg")) ? Texture::fromSvg(bytes) : Texture::fromEncoded(bytes), name);
    }
    // A file that could not be opened is kept as a null sprite too, and is not tried again.
    return *known.insert(name, sprite);
}

// A sheet gets many pictures at once. Workers unpack them side by side, so that its first drawing need not do so in
// turn.
void unpackAhead(const Texture& texture)
{
    static QSet<quint64> begun;
    if (texture.isNull() || texture.isDrawing() || begun.contains(texture.id()))
        return;
    begun.insert(texture.id());
    // The worker holds its own copy of the texture, as the caller's may be gone by the time it
    // runs.
    Detail::runOnWorker([texture] { texture.image(); });
}

}  // namespace

Image::Image(QQuickItem* parent) : Graphic(parent) {}

template <class T>
void Image::change(T& member, const T& value)
{
    if (member == value)
        return;
    member = value;
    update();
}

void Image::setSprite(const Sprite& sprite)
{
    if (m_sprite == sprite)
        return;
    m_sprite = sprite;
    // A sprite set directly has no picture name; setPicture() puts its own name in afterwards.
    m_picture.clear();
    unpackAhead(sprite.texture);
    update();
    Q_EMIT spriteChanged();
}

void Image::setPicture(const QString& name)
{
    const Sprite sprite = name.isEmpty() ? Sprite() : find(name);
    if (!name.isEmpty() && sprite.isNull())
        qWarning("%s: there is no picture '%s'", qPrintable(this->name()), qPrintable(name));
    setSprite(sprite);
    // Must follow setSprite(), which clears the name. A name that was not found is kept as well,
    // with a null sprite.
    m_picture = name;
}

void Image::addFinder(Finder finder) { finders().push_back(std::move(finder)); }

Sprite Image::find(const QString& name)
{
    // The finder added last is asked first, so a later one can replace the pictures of an earlier
    // one.
    for (auto finder = finders().rbegin(); finder != finders().rend(); ++finder) {
        if (const Sprite sprite = (*finder)(name); !sprite.isNull())
            return sprite;
    }
    // Only the first slash parts sheet from sprite: "ui/small/star" is "small/star" in "ui".
    // Without a slash the index is -1, the sheet name is empty and the whole name is looked up.
    const qsizetype slash = name.indexOf(u'/');
    if (const Sprite known = SpriteSheets::find(name.left(std::max(slash, qsizetype(0))), name.mid(slash + 1));
        !known.isNull())
        return known;
    return name.startsWith(QLatin1String("qrc:/")) || name.startsWith(QLatin1String(":/")) ? shipped(name) : Sprite();
}

void Image::setShape(Shape shape) { change(m_shape, shape); }
void Image::setSliceBorder(qreal pixels) { change(m_sliceBorder, pixels); }
void Image::setBorderMultiplier(qreal multiplier) { change(m_borderMultiplier, multiplier); }
void Image::setKeepAspect(bool keep) { change(m_keepAspect, keep); }
void Image::setFillMethod(FillMethod method) { change(m_fillMethod, method); }
void Image::setFillOrigin(FillOrigin origin) { change(m_fillOrigin, origin); }
void Image::setFillClockwise(bool clockwise) { change(m_fillClockwise, clockwise); }

void Image::setFillAmount(qreal amount)
{
    const qreal clamped = std::clamp(amount, 0.0, 1.0);
    // Compared here as well as in change(), which does not tell whether it stored anything; the
    // signal must follow real changes only.
    if (m_fillAmount == clamped)
        return;
    change(m_fillAmount, clamped);
    Q_EMIT fillAmountChanged();
}

Image::Span Image::span() const
{
    QRectF target(QPointF(0, 0), size());
    if (m_sprite.isNull())
        return {target, QRectF(0, 0, 1, 1)};
    const QSizeF whole = m_sprite.texture.size();
    // The sprite's rect counts from the bottom of the texture, the source from its top. In a
    // texture 100 high, a rect at y 10 with height 20 ends at 30, so the source starts at 0.7 and
    // is 0.2 high.
    QRectF source(m_sprite.rect.x() / whole.width(), 1 - m_sprite.rect.bottom() / whole.height(),
                  m_sprite.rect.width() / whole.width(), m_sprite.rect.height() / whole.height());
    const QSizeF own = m_sprite.size();
    if (m_keepAspect && m_shape != Covering) {
        const QSizeF fitting = own.scaled(target.size(), Qt::KeepAspectRatio);
        target = QRectF(QPointF((width() - fitting.width()) / 2, (height() - fitting.height()) / 2), fitting);
    } else if (m_shape == Covering && !target.isEmpty()) {
        // The largest part of the sprite with the target's proportions, cut evenly on both sides.
        // A sprite of 200 by 100 in a square target shows 100 by 100, so a quarter of the source
        // goes at the left and at the right.
        const QSizeF shown = target.size().scaled(own, Qt::KeepAspectRatio);
        const qreal cutX = (1 - shown.width() / own.width()) / 2 * source.width();
        const qreal cutY = (1 - shown.height() / own.height()) / 2 * source.height();
        source.adjust(cutX, cutY, -cutX, -cutY);
    }
    return {target, source};
}

void Image::buildMesh(Mesh& mesh) const
{
    // The empty mesh makes updatePaintNode() drop the node.
    if (color().alpha() == 0)
        return;
    const auto [target, source] = span();
    const auto fill = packed(color());
    const QMarginsF border =
        m_sliceBorder < 0 ? m_sprite.border : QMarginsF(m_sliceBorder, m_sliceBorder, m_sliceBorder, m_sliceBorder);
    if (m_shape != Sliced || m_sprite.isNull() || border.isNull()) {
        mesh.addRect(target, source, fill);
        cutToFill(mesh, target);
        return;
    }
    // Borders as large as at 100 pixels a unit; smaller when they would not fit.
    qreal scale = 100 / (m_sprite.pixelsPerUnit * std::max(m_borderMultiplier, 0.01));
    // One scale serves both directions, so corners keep their proportions. Borders of 30 and 30 in
    // a width of 40 allow at most 2/3, which makes each 20 wide and leaves no middle. The tiny
    // divisor covers an axis without borders.
    scale = std::min({scale, target.width() / std::max(border.left() + border.right(), 1e-6),
                      target.height() / std::max(border.top() + border.bottom(), 1e-6)});
    const QSizeF own = m_sprite.size();
    const std::array<qreal, 4> x{target.left(), target.left() + border.left() * scale,
                                 target.right() - border.right() * scale, target.right()};
    const std::array<qreal, 4> y{target.top(), target.top() + border.top() * scale,
                                 target.bottom() - border.bottom() * scale, target.bottom()};
    // Fractions of the sprite, not of the texture; the loop maps them into the source.
    const std::array<qreal, 4> u{0, border.left() / own.width(), 1 - border.right() / own.width(), 1};
    const std::array<qreal, 4> v{0, border.top() / own.height(), 1 - border.bottom() / own.height(), 1};
    for (std::size_t row = 0; row < 3; ++row) {
        for (std::size_t column = 0; column < 3; ++column) {
            const QRectF part(source.x() + u[column] * source.width(), source.y() + v[row] * source.height(),
                              (u[column + 1] - u[column]) * source.width(), (v[row + 1] - v[row]) * source.height());
            mesh.addRect(QRectF(QPointF(x[column], y[row]), QPointF(x[column + 1], y[row + 1])), part, fill);
        }
    }
    cutToFill(mesh, target);
}

void Image::buildMask(Mesh& mesh) const
{
    const auto [target, source] = span();
    // White whatever the colour is, so a transparent image still gives a mask shape, and unsliced
    // even where the shape is Sliced.
    mesh.addRect(target, source, {255, 255, 255, 255});
    for (Vertex& vertex : mesh.vertices) {
        vertex.fromCentreX = vertex.u;
        vertex.fromCentreY = vertex.v;
    }
    cutToFill(mesh, target);
}

void Image::cutToFill(Mesh& mesh, const QRectF& area) const
{
    if (m_fillMethod == Whole || m_fillAmount >= 1)
        return;
    // Nothing is left of the mesh, so an image is not drawn and a mask has no area.
    if (m_fillAmount <= 0) {
        mesh = Mesh();
        return;
    }
    // The three numbers are a, b and c of a*x + b*y + c, which is positive on the side that stays.
    // From the left, a width of 200 filled to 0.25 gives -x + 50.
    if (m_fillMethod == Horizontal) {
        if (m_fillOrigin == FromRight)
            mesh.clip(1, 0, -(area.right() - area.width() * m_fillAmount));
        else
            mesh.clip(-1, 0, area.left() + area.width() * m_fillAmount);
        return;
    }
    if (m_fillMethod == Vertical) {
        if (m_fillOrigin == FromTop)
            mesh.clip(0, -1, area.top() + area.height() * m_fillAmount);
        else
            mesh.clip(0, 1, -(area.bottom() - area.height() * m_fillAmount));
        return;
    }
    // A half circle is the meeting of half planes through the middle; more than that is two of them.
    const QPointF middle = area.center();
    const qreal turn = m_fillClockwise ? 1 : -1;
    // Origin 0 starts at the bottom (90), 1 at the right (0), 2 at the top (-90) and 3 at the left
    // (-180).
    const qreal start = 90 - 90 * m_fillOrigin;  // degrees clockwise from the right, on the screen
    const auto keepBeyond = [&](Mesh& part, qreal degrees, qreal side) {
        const qreal angle = qDegreesToRadians(degrees);
        // The normal of the ray at this angle, pointing the way the fill turns. Side 1 keeps the
        // half that comes after the ray, side -1 the half before it.
        const qreal a = -std::sin(angle) * side * turn;
        const qreal b = std::cos(angle) * side * turn;
        // The last number makes the line pass through the middle.
        part.clip(a, b, -(a * middle.x() + b * middle.y()));
    };
    const qreal sweep = 360 * m_fillAmount;
    // A copy, because the uncut mesh is needed again for a sweep of more than 180 degrees.
    Mesh first = mesh;
    keepBeyond(first, start, 1);
    // At 0.25 the sweep is 90: what lies after the start and before the end. At exactly 180 the
    // first cut alone is enough.
    if (sweep < 180)
        keepBeyond(first, start + turn * sweep, -1);
    // At 0.75 the sweep is 270: the first half stays whole, and the other half is kept up to the
    // end ray, which adds 90 degrees.
    if (sweep > 180) {
        keepBeyond(mesh, start, -1);
        keepBeyond(mesh, start + turn * sweep, -1);
        first.append(mesh);
    }
    mesh = std::move(first);
}

QSGNode* Image::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    Mesh mesh;
    buildMesh(mesh);
    if (mesh.isEmpty()) {
        // The scene graph leaves the old node to this method, so it is deleted before null is
        // returned.
        delete old;
        return nullptr;
    }
    auto* const node = old ? static_cast<PaintNode*>(old) : new PaintNode;
    // Drawings are made for the size at which they are shown.
    const auto resolutionHere = [&] {
        // The larger stretch of the two counts, so that neither direction is blurred: a rect of 50
        // by 50 shown at 100 by 80 gives 2, and 3 at resolution 1.5. Sliced uses the resolution
        // alone, as its borders do not grow with the item.
        const qreal shown =
            std::max(width() / std::max(m_sprite.rect.width(), 1.0), height() / std::max(m_sprite.rect.height(), 1.0));
        return resolution() * (m_shape == Sliced ? 1 : shown);
    };
    // Without a sprite a white pixel carries the colour, which makes a plain filled rectangle.
    node->show(mesh, m_sprite.isNull() ? whitePixel(window()) : uploaded(window(), m_sprite.texture, resolutionHere()));
    return node;
}

}  // namespace Engine
