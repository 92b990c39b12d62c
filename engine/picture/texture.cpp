#include "engine/picture/texture.h"

#include <QBuffer>
#include <QImageReader>
#include <QMutex>
#include <QPainter>
#include <QSvgRenderer>
#include <QThreadPool>
#include <QWaitCondition>
#include <QtEndian>

#include <atomic>

namespace Engine {

struct Texture::Data {
    quint64 id = 0;
    QSize size;
    QImage image;  // of a drawing: the last one that was asked for
    QByteArray svg;
    QByteArray packed;  // until the pixels are asked for
    bool isUnpacking = false;
    QWaitCondition unpacked;
    QMutex mutex;  // drawings are drawn by the thread that shows them
    std::atomic<bool> destroyed = false;

    void unpack();
};

namespace {

std::atomic<quint64> lastId = 0;

Texture refuse(QString* error, const QString& why)
{
    if (error)
        *error = why;
    return {};
}

struct Decoder {
    QBuffer buffer;
    QImageReader reader;

    explicit Decoder(const QByteArray& bytes)
    {
        buffer.setData(bytes);
        buffer.open(QIODevice::ReadOnly);
        reader.setDevice(&buffer);
        reader.setAutoTransform(true);
    }
    QSize size() const { return reader.format() == "gif" ? gifSize(buffer.data()) : reader.size(); }
    QImage pixels() { return reader.read().convertToFormat(QImage::Format_RGBA8888_Premultiplied); }
};

}  // namespace

QSize gifSize(const QByteArray& bytes)
{
    if (bytes.size() < 10)
        return {};
    return {qFromLittleEndian<quint16>(bytes.constData() + 6), qFromLittleEndian<quint16>(bytes.constData() + 8)};
}

Texture Texture::fromImage(const QImage& image)
{
    if (image.isNull())
        return {};
    auto data = std::make_shared<Data>();
    data->id = ++lastId;
    data->size = image.size();
    data->image = image.convertToFormat(QImage::Format_RGBA8888_Premultiplied);
    data->image.setDevicePixelRatio(1);
    return Texture(std::move(data));
}

Texture Texture::fromEncoded(const QByteArray& bytes, QString* error)
{
    if (fromPacked(bytes, error).isNull())
        return {};
    Decoder decoder(bytes);
    const QImage image = decoder.pixels();
    return image.isNull() ? refuse(error, decoder.reader.errorString()) : fromImage(image);
}

Texture Texture::fromPacked(const QByteArray& bytes, QString* error)
{
    if (bytes.size() > MAX_BYTES)
        return refuse(error, QStringLiteral("The picture has %1 bytes").arg(bytes.size()));
    const Decoder decoder(bytes);
    // Other formats that Qt knows may be drawings, which can point to files.
    static const QList<QByteArray> taken{"png", "jpeg", "jpg", "webp", "gif", "bmp"};
    if (!taken.contains(decoder.reader.format()))
        return refuse(error, QStringLiteral("The bytes are no picture"));
    const QSize size = decoder.size();
    if (size.isEmpty() || size.width() > MAX_SIDE || size.height() > MAX_SIDE)
        return refuse(error, QStringLiteral("The picture has %1 x %2 pixels").arg(size.width()).arg(size.height()));
    auto data = std::make_shared<Data>();
    data->id = ++lastId;
    data->size = size;
    data->packed = bytes;
    return Texture(std::move(data));
}

Texture Texture::fromPixels(const QSize& size, const QByteArray& rgba)
{
    if (size.isEmpty() || size.width() > MAX_SIDE || size.height() > MAX_SIDE
        || rgba.size() != qsizetype(size.width()) * size.height() * 4)
        return {};
    return fromImage(QImage(reinterpret_cast<const uchar*>(rgba.constData()), size.width(), size.height(),
                            size.width() * 4, QImage::Format_RGBA8888));
}

Texture Texture::fromSvg(const QByteArray& svg, const QSize& size)
{
    const QSvgRenderer renderer(svg);
    const QSize own = size.isEmpty() ? renderer.defaultSize() : size;
    if (!renderer.isValid() || own.isEmpty())
        return {};
    auto data = std::make_shared<Data>();
    data->id = ++lastId;
    data->size = own;
    data->svg = svg;
    return Texture(std::move(data));
}

bool Texture::isNull() const { return !m_data || m_data->destroyed; }
QSize Texture::size() const { return isNull() ? QSize() : m_data->size; }
quint64 Texture::id() const { return isNull() ? 0 : m_data->id; }
bool Texture::isDrawing() const { return !isNull() && !m_data->svg.isEmpty(); }

void Texture::destroy()
{
    if (isNull())
        return;
    const QMutexLocker lock(&m_data->mutex);
    m_data->destroyed = true;
    m_data->image = {};
    m_data->svg.clear();
    m_data->packed.clear();
}

// Called with the lock, and lets go of it meanwhile: Qt spreads its conversions over the workers, and none of these may
// then be waiting here. One that finds another thread at it unpacks for itself.
void Texture::Data::unpack()
{
    const bool isWorker = QThreadPool::globalInstance()->contains(QThread::currentThread());
    while (isUnpacking && !isWorker)
        unpacked.wait(&mutex);
    if (packed.isEmpty())
        return;
    // A copy: they may lie in a bundle that is unloaded meanwhile.
    const QByteArray bytes(packed.constData(), packed.size());
    isUnpacking = true;
    mutex.unlock();
    Decoder decoder(bytes);
    const QImage pixels = decoder.pixels();
    mutex.lock();
    isUnpacking = false;
    unpacked.wakeAll();
    if (packed.isEmpty())
        return;
    packed.clear();
    image = pixels;
    if (image.isNull())
        qCritical("A picture cannot be unpacked: %s", qUtf8Printable(decoder.reader.errorString()));
}

QImage Texture::image(qreal scale) const
{
    if (isNull())
        return {};
    const QMutexLocker lock(&m_data->mutex);
    m_data->unpack();
    if (m_data->svg.isEmpty())
        return m_data->image;
    QSize wanted = (QSizeF(m_data->size) * scale).toSize().expandedTo(QSize(1, 1));
    if (wanted.width() > MAX_SIDE || wanted.height() > MAX_SIDE)
        wanted.scale(MAX_SIDE, MAX_SIDE, Qt::KeepAspectRatio);
    if (m_data->image.size() != wanted) {
        QImage drawn(wanted, QImage::Format_ARGB32_Premultiplied);
        drawn.fill(Qt::transparent);
        QPainter painter(&drawn);
        QSvgRenderer(m_data->svg).render(&painter);
        painter.end();
        m_data->image = drawn;
    }
    return m_data->image;
}

}  // namespace Engine
