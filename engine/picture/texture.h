#pragma once
#include <QByteArray>
#include <QImage>
#include <QSize>
#include <QString>

#include <memory>

namespace Engine {

// Pixels that pictures are drawn from. Copies share them.
// A texture is empty when its picture could not be read, and from destroy() on, which frees the pixels of all copies.
// Made on any thread; destroyed on the main thread.
class Texture {
public:
    // The largest picture that is taken from outside. Checked before anything is decoded.
    static constexpr qsizetype MAX_BYTES = 16 * 1024 * 1024;
    static constexpr int MAX_SIDE = 4096;

    Texture() = default;
    // PNG, JPEG, GIF (its first frame) or BMP. `error` says why there is none. A picture whose shorter side has more
    // than `mostPixels` is made smaller while it is read.
    static Texture fromEncoded(const QByteArray& bytes, QString* error = nullptr, int mostPixels = MAX_SIDE);
    // The same for bytes that are known to be whole: only the size is read now, the pixels when they are first needed.
    static Texture fromPacked(const QByteArray& bytes, QString* error = nullptr);
    // Four bytes a pixel: red, green, blue, alpha (not multiplied); the uppermost row first.
    static Texture fromPixels(const QSize& size, const QByteArray& rgba);
    static Texture fromImage(const QImage& image);
    // Our own drawings only: the format can point to files. Drawn anew for every size at which it is shown; `size` is
    // the one that it reports, by default the drawing's own.
    static Texture fromSvg(const QByteArray& svg, const QSize& size = {});

    bool isNull() const;
    QSize size() const;
    int width() const { return size().width(); }
    int height() const { return size().height(); }
    void destroy();

    // The pixels, for drawings at about `scale` times their size. Premultiplied.
    QImage image(qreal scale = 1) const;
    bool isDrawing() const;
    // The same for copies of one texture only. 0 for none.
    quint64 id() const;
    friend bool operator==(const Texture& a, const Texture& b) { return a.id() == b.id(); }

private:
    struct Data;
    explicit Texture(std::shared_ptr<Data> data) : m_data(std::move(data)) {}
    std::shared_ptr<Data> m_data;
};

// Of the whole animation. Qt's reader would tell the size of the first frame's own part, which may be smaller.
QSize gifSize(const QByteArray& bytes);

}  // namespace Engine
