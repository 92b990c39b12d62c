#include "core/logging/chunk_logger.h"

#include "engine/text/characters.h"
#include "engine/text/logging.h"
#include "server/request/exchange_text.h"

namespace Core {

void ChunkLogger::PrintInChunks(const QString& tag, const QString& text)
{
    // Before it is cut: half a secret is no longer known as one.
    const QStringList chunks = PrepareChunks(Server::withoutSecrets(text), CHUNK_SIZE);
    for (qsizetype i = 0; i < chunks.size(); ++i)
        Engine::Log::info("{0}:chunk:{1}: {2}", tag, i, chunks[i]);
}

QStringList ChunkLogger::PrepareChunks(const QString& text, int maxChunkSize)
{
    QStringList chunks;
    for (qsizetype at = 0; at < text.size() && maxChunkSize > 0;) {
        QString chunk = Engine::cutText(text.mid(at, maxChunkSize + 1), maxChunkSize);
        if (chunk.isEmpty())  // one character longer than a piece
            chunk = text.mid(at, maxChunkSize);
        at += chunk.size();
        chunks += chunk;
    }
    return chunks;
}

}  // namespace Core
