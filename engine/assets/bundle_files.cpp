/*
 * Walks the directory tree inside a Qt resource file and gathers its files by path, without
 * copying their contents. Reads go through part, which checks the range and, rather than stopping,
 * sets m_failed and answers with nothing. The walk looks at that flag after each node and gives up
 * the whole bundle once it is set. The views that come out point into the caller's bytes, which
 * must live as long as they are used.
 */
#include "engine/assets/bundle_files.h"

#include <QtEndian>

#include <vector>

namespace Engine {
namespace {

// Far more than any bundle has. They also end a tree that leads back into itself.
constexpr int MOST_NODES = 20'000;
constexpr qsizetype LONGEST_PATH = 250;

// Numbers from any place of the bytes; 0 from beyond their end, which is remembered.
class BundleReader {
public:
    explicit BundleReader(QByteArrayView bytes) : m_bytes(bytes) {}

    std::optional<BundleFiles> read()
    {
        enum { Plain = 0, Folder = 2 };  // other files are compressed
        constexpr quint64 NODE_SIZE = 14;
        struct Children {
            quint64 first;
            quint32 count;
            QString path;
        };
        if (!m_bytes.startsWith("qres") || number<quint32>(4) != 1)
            return {};
        const quint64 tree = number<quint32>(8);
        const quint64 data = number<quint32>(12);
        m_names = number<quint32>(16);
        if (number<quint16>(tree + 4) != Folder)
            return {};
        BundleFiles files;
        // A stack of its own instead of recursion, so a deep tree cannot use up the call stack.
        // The root's path is empty, so paths begin without a slash, as in "folder/file".
        std::vector<Children> folders{{number<quint32>(tree + 10), number<quint32>(tree + 6), {}}};
        int nodes = 0;
        while (!folders.empty()) {
            const Children folder = std::move(folders.back());
            folders.pop_back();
            for (quint32 i = 0; i < folder.count; ++i) {
                // Reckoned in 64 bits, so large offsets cannot wrap round. With the tree at 100
                // and the first child 1, child 2 lies at 100 + 3 * 14 = 142.
                const quint64 node = tree + (folder.first + i) * NODE_SIZE;
                const QString path = folder.path + name(number<quint32>(node));
                const quint16 kind = number<quint16>(node + 4);
                if (++nodes > MOST_NODES || path.size() > LONGEST_PATH)
                    return {};
                if (kind == Folder)
                    folders.push_back({number<quint32>(node + 10), number<quint32>(node + 6), path + u'/'});
                else if (kind == Plain)
                    files.insert(path, content(data + number<quint32>(node + 10)));
                else
                    return {};
                // A failed read gives 0, which is also the value of Plain, so only this flag tells
                // a broken node from a file.
                if (m_failed)
                    return {};
            }
        }
        // Still needed after the loop: when the root's child count lies beyond the end it reads as
        // 0, and the loop finds nothing to do.
        return m_failed ? std::nullopt : std::optional(files);
    }

private:
    QByteArrayView part(quint64 from, quint64 size)
    {
        const auto all = quint64(m_bytes.size());
        // Compares with what is left behind `from`, because from + size could overflow.
        if (from > all || size > all - from) {
            m_failed = true;
            return {};
        }
        return m_bytes.sliced(qsizetype(from), qsizetype(size));
    }
    template <class T>
    T number(quint64 at)
    {
        const QByteArrayView bytes = part(at, sizeof(T));
        return bytes.isEmpty() ? T(0) : qFromBigEndian<T>(bytes.data());
    }
    QString name(quint32 offset)
    {
        // Behind the length stands a hash.
        const quint16 length = number<quint16>(m_names + offset);
        // Two bytes of length and four of hash come before the letters, which take two bytes each:
        // a name of 5 letters fills bytes 6 to 15 of its entry.
        const QByteArrayView letters = part(m_names + offset + 6, quint64(length) * 2);
        QString text(letters.size() / 2, Qt::Uninitialized);
        qFromBigEndian<quint16>(letters.data(), text.size(), text.data());
        return text;
    }
    QByteArrayView content(quint64 at) { return part(at + 4, number<quint32>(at)); }

    QByteArrayView m_bytes;
    quint64 m_names = 0;
    bool m_failed = false;
};

}  // namespace

std::optional<BundleFiles> readBundle(QByteArrayView bytes) { return BundleReader(bytes).read(); }

}  // namespace Engine
