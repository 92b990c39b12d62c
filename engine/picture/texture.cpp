/*
 * Takes pictures from encoded bytes, raw pixels, images or drawings, and hands out their pixels on
 * demand. Encoded bytes go through fromPacked(), which checks length, format, size and JPEG passes
 * before a pixel is decoded. fromEncoded() adds a check of what a PNG has packed and decodes at
 * once, while a packed texture is decoded by the first image(). Drawings are rendered in image(),
 * too. Copies share one Data, whose mutex guards pixels, drawing and packed bytes, so destroy()
 * empties all copies.
 */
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
#include <zlib.h>

namespace Engine {

// id and size are set before the Data is shared and then stay, so they are read without the lock.
// The pixels, the drawing and the packed bytes later change only under it; destroyed is atomic
// because isNull() looks at it without locking.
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

// Counted up before use: the first texture gets 1, and 0 stays for null ones.
std::atomic<quint64> lastId = 0;

Texture refuse(QString* error, const QString& why)
{
    if (error)
        *error = why;
    return {};
}

constexpr qsizetype SIGNATURE = 8;
constexpr qsizetype PART_HEAD = 8;    // length and name
constexpr qsizetype PART_FRAME = 12;  // with the checksum at its end

// Those of a PNG, each with its frame. None for other formats.
std::vector<QByteArrayView> partsOf(const QByteArray& bytes)
{
    std::vector<QByteArrayView> parts;
    if (!bytes.startsWith("\x89PNG\r\n\x1a\n"))
        return parts;
    for (QByteArrayView rest = QByteArrayView(bytes).sliced(SIGNATURE); rest.size() >= PART_FRAME;) {
        // The length field counts only the contents, so the frame is added: an IHDR with 13 bytes
        // makes a part of 25. A part that claims more than is left ends with the data, and a rest
        // shorter than a frame is dropped.
        const qsizetype size = std::min(rest.size(), PART_FRAME + qFromBigEndian<quint32>(rest.data()));
        parts.push_back(rest.first(size));
        rest = rest.sliced(size);
    }
    return parts;
}

QByteArrayView nameOf(QByteArrayView part) { return part.sliced(4, 4); }

// Without the remarks of a PNG: the reader unpacks them, a thousandfold, before it tells the size.
QByteArray pictureAlone(const QByteArray& bytes)
{
    static const QList<QByteArrayView> needed{"IHDR", "PLTE", "tRNS", "IDAT", "IEND"};
    const std::vector<QByteArrayView> parts = partsOf(bytes);
    if (parts.empty())
        return bytes;
    QByteArray alone = bytes.left(SIGNATURE);
    alone.reserve(bytes.size());
    for (const QByteArrayView part : parts) {
        if (needed.contains(nameOf(part)))
            alone.append(part);
    }
    return alone;
}

// Whether more is packed in a PNG than its pixels: the reader would unpack that, too, before it is done.
bool isOverfull(const QByteArray& bytes, const QSize& size)
{
    constexpr qint64 WIDEST_PIXEL = 8;
    // For 100 x 50 pixels this is 8 * 101 * 57 = 46056 bytes, more than the 40050 of plain rows
    // with 16-bit RGBA and a filter byte each.
    const auto most = uLong(WIDEST_PIXEL * (size.width() + 1) * (size.height() + 7));
    QByteArray pixels(1 << 16, Qt::Uninitialized);
    z_stream stream{};
    int state = inflateInit(&stream);
    // The IDAT parts carry one zlib stream together, so the inflate state lives on from part to
    // part. Other formats have no parts, and the answer is false.
    for (const QByteArrayView part : partsOf(bytes)) {
        if (nameOf(part) != "IDAT")
            continue;
        stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(part.data() + PART_HEAD));
        stream.avail_in = uInt(part.size() - PART_FRAME);
        // Only the count matters, so each round overwrites the buffer. Stopping at the bound keeps
        // the output to one buffer beyond it, however much is packed.
        while (state == Z_OK && stream.avail_in > 0 && stream.total_out <= most) {
            stream.next_out = reinterpret_cast<Bytef*>(pixels.data());
            stream.avail_out = uInt(pixels.size());
            state = inflate(&stream, Z_NO_FLUSH);
        }
    }
    inflateEnd(&stream);
    return stream.total_out > most;
}

constexpr int MAX_PASSES = 100;

// How often a JPEG goes over its pixels: a few bytes are enough to make the reader do so once more.
int passes(const QByteArray& jpeg)
{
    enum Marker : uchar { Stuffed = 0x00, Temporary = 0x01, Restart = 0xd0, Begin = 0xd8, End, Pass, Filling = 0xff };
    int count = 0;
    for (qsizetype at = 0; (at = jpeg.indexOf('\xff', at)) >= 0 && at + 4 <= jpeg.size();) {
        const auto marker = uchar(jpeg[++at]);
        if (marker == Filling)
            continue;
        if (marker == End)
            break;
        count += marker == Pass;
        const bool isAlone = marker <= Temporary || (marker >= Restart && marker <= Begin);
        // Here at is on the marker. A length counts its own two bytes, hence the least of 2. With
        // a length of 17 the search goes on 18 bytes further, so an 0xff inside the segment is not
        // taken for a marker.
        at += isAlone ? 1 : 1 + std::max<int>(2, qFromBigEndian<quint16>(jpeg.constData() + at + 1));
    }
    return count;
}

struct Decoder {
    QBuffer buffer;
    QImageReader reader;

    explicit Decoder(const QByteArray& bytes)
    {
        buffer.setData(pictureAlone(bytes));
        buffer.open(QIODevice::ReadOnly);
        reader.setDevice(&buffer);
        reader.setAutoTransform(true);
    }
    QSize size() const { return reader.format() == "gif" ? gifSize(buffer.data()) : reader.size(); }
    QImage pixels(int most = Texture::MAX_SIDE)
    {
        const QSize own = size();
        // The shorter side comes down to the limit: 4000 x 2000 with 1000 is read as 2000 x 1000.
        // Smaller pictures keep their size.
        if (std::min(own.width(), own.height()) > most)
            reader.setScaledSize(own.scaled(most, most, Qt::KeepAspectRatioByExpanding));
        return reader.read().convertToFormat(QImage::Format_RGBA8888_Premultiplied);
    }
};

}  // namespace

QSize gifSize(const QByteArray& bytes)
{
    // Width and height lie in bytes 6 to 9. Too few bytes give an empty size, which fromPacked()
    // refuses.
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

Texture Texture::fromEncoded(const QByteArray& bytes, QString* error, int mostPixels)
{
    // Used for its checks and the size; the texture itself is dropped. When it is null, the error
    // is already set.
    const Texture packed = fromPacked(bytes, error);
    if (packed.isNull())
        return {};
    if (isOverfull(bytes, packed.size()))
        return refuse(error, QStringLiteral("The picture holds more than its pixels"));
    Decoder decoder(bytes);
    const QImage image = decoder.pixels(mostPixels);
    return image.isNull() ? refuse(error, decoder.reader.errorString()) : fromImage(image);
}

Texture Texture::fromPacked(const QByteArray& bytes, QString* error)
{
    if (bytes.size() > MAX_BYTES)
        return refuse(error, QStringLiteral("The picture has %1 bytes").arg(bytes.size()));
    const Decoder decoder(bytes);
    // Other formats that Qt knows may be drawings, which can point to files.
    static const QList<QByteArray> taken{"png", "jpeg", "gif", "bmp"};
    if (!taken.contains(decoder.reader.format()))
        return refuse(error, QStringLiteral("The bytes are no picture"));
    const QSize size = decoder.size();
    if (size.isEmpty() || size.width() > MAX_SIDE || size.height() > MAX_SIDE)
        return refuse(error, QStringLiteral("The picture has %1 x %2 pixels").arg(size.width()).arg(size.height()));
    if (decoder.reader.format() == "jpeg" && passes(bytes) > MAX_PASSES)
        return refuse(error, QStringLiteral("The picture takes too many passes"));
    // The pixels are still untried here: if decoding fails later, the texture keeps its size and
    // image() returns a null image.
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
    // The QImage only borrows the bytes. The conversion to another format in fromImage() copies
    // them, so the caller's array may go afterwards.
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
    // An unpack() that is decoding meanwhile finds this empty when it has the lock again, and
    // drops its pixels.
    m_data->packed.clear();
}

// Called with the lock, and lets go of it meanwhile: Qt spreads its conversions over the workers, and none of these may
// then be waiting here. One that finds another thread at it unpacks for itself.
void Texture::Data::unpack()
{
    const bool isWorker = QThreadPool::globalInstance()->contains(QThread::currentThread());
    while (isUnpacking && !isWorker)
        unpacked.wait(&mutex);
    // Empty when nothing was packed, when another thread has finished the work, or after
    // destroy().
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
    // The woken threads need the mutex, so they go on only after the pixels are stored below.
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
    // A drawing wanted at 8192 x 2048 is rendered at 4096 x 1024.
    if (wanted.width() > MAX_SIDE || wanted.height() > MAX_SIDE)
        wanted.scale(MAX_SIDE, MAX_SIDE, Qt::KeepAspectRatio);
    // Only the last size is kept, so asking for two sizes in turn renders the drawing every time.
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
