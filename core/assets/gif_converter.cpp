/*
 * Turns the bytes of a GIF into sprites and delays and keeps the result by name in a store that
 * lasts as long as the program. LoadGifSprite looks there first and calls decode for an unknown
 * name or a forced swap. Decoding fills a fresh object that enters the store only when complete,
 * so a refusal leaves the store as it was.
 */
#include "core/assets/gif_converter.h"

#include "engine/text/logging.h"

#include <QBuffer>
#include <QImageReader>

#include <map>

namespace Core {
namespace {

using Engine::Texture;

// Why the bytes are not taken, or nothing.
QString decode(const QByteArray& bytes, GifData& gif)
{
    if (bytes.size() > Texture::MAX_BYTES)
        return QStringLiteral("it has %1 bytes").arg(bytes.size());
    QBuffer buffer;
    buffer.setData(bytes);
    buffer.open(QIODevice::ReadOnly);
    QImageReader reader(&buffer, "gif");
    if (!reader.canRead())
        return QStringLiteral("it is no GIF");
    const QSize size = Engine::gifSize(bytes);
    if (size.isEmpty() || size.width() > Texture::MAX_SIDE || size.height() > Texture::MAX_SIDE)
        return QStringLiteral("it has %1 x %2 pixels").arg(size.width()).arg(size.height());
    constexpr qint64 FRAME_ITSELF = 1 << 16;  // so that tiny ones are not countless
    // Counts 4 bytes a pixel plus 65536 a frame: at 100 x 100 that is 105536, so 2543 frames fit
    // into 268435456 and the next is refused before it is decoded.
    const qint64 frameBytes = qint64(size.width()) * size.height() * 4 + FRAME_ITSELF;
    while (reader.canRead()) {
        if (frameBytes * qint64(gif.Frames.size() + 1) > GifConverter::MAX_DECODED_BYTES)
            return QStringLiteral("it has too many frames");
        const QImage frame = reader.read();
        if (frame.isNull())
            return reader.errorString();
        gif.Frames.emplace_back(Texture::fromImage(frame));
        // Grows in step with Frames, since GifImage reads both lists with one index; 100 ms become
        // 0.1.
        gif.Delays.push_back(float(reader.nextImageDelay()) / 1000);
    }
    return {};
}

}  // namespace

std::shared_ptr<const GifData> GifConverter::LoadGifSprite(const QString& name, const QByteArray& bytes, bool forceSwap)
{
    static std::map<QString, std::shared_ptr<const GifData>> gifSprites;
    if (const auto known = gifSprites.find(name); known != gifSprites.end() && !forceSwap)
        return known->second;
    const auto gif = std::make_shared<GifData>();
    if (const QString error = decode(bytes, *gif); !error.isEmpty()) {
        Engine::Log::error("GIF {0}: {1}", name, error);
        return nullptr;
    }
    return gifSprites[name] = gif;
}

}  // namespace Core
