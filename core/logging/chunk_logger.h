#pragma once
#include <QStringList>

namespace Core {

// Logs long texts in pieces, since phones cut long lines.
struct ChunkLogger {
    static constexpr int CHUNK_SIZE = 300;

    static void PrintInChunks(const QString& tag, const QString& text);
    // In UTF-16 units; a piece is shorter where a character would be split.
    static QStringList PrepareChunks(const QString& text, int maxChunkSize);
};

}  // namespace Core
